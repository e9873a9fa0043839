/*
 * Collects the `pep` answer with its type, post and optional supporting document, and saves it
 * before the employment step. The input lives in one object kept by `recordar`, so it is still
 * there when the applicant goes back and returns. Changing the answer clears the details, and
 * `continuar` turns the file into a data URL for the request.
 */
import { Component } from '@angular/core';
import { asDataUrl } from '../../../platform/data-url';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FichasComponent } from '../../shared/form/fichas.component';
import { FormsModule } from '../../shared/form/forms.module';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { Paso } from '../paso';
import { esTexto } from '../pasos/direccion';
import { CampoComponent } from '../piezas/campo.component';
import { PepComponent } from '../piezas/campos';
import { MesaDeAyudaComponent } from '../piezas/mesa-de-ayuda.component';

const MEGABYTE = 1_048_576;

@Component({
  imports: [
    CampoComponent,
    FichasComponent,
    FormsModule,
    IconComponent,
    MesaDeAyudaComponent,
    PepComponent,
    ProgressbarComponent,
    ScreenComponent,
  ],
  templateUrl: './views/pep.html',
})
export class DatosPepCcCtrl extends Paso {
  readonly goBack = this.flujo.hacia('cuentas-comerciales.corroborar-datos');
  readonly tipos = [
    { value: '21', title: 'Por actuación propia' },
    { value: '22', title: 'Por actuación familiar' },
  ];
  readonly datos = this.recordar({ pep: false, tipo: '', cargo: '', constancia: undefined as File | undefined });
  demasiadoGrande = false;

  /**
   * False means the post is acceptable. 25 characters pass and 26 don't. Hyphens are removed
   * before the text check, so "Director-Adjunto" is judged as "DirectorAdjunto"; a trailing space
   * is refused.
   */
  get errorCargo(): string | false {
    const { cargo } = this.datos;
    if (cargo.length > 25) return 'Formato incorrecto: se admiten hasta 25 caracteres como máximo.';
    return (!esTexto(cargo.replaceAll('-', '')) || /\s$/.test(cargo)) && 'Formato incorrecto: no se admiten caracteres especiales.';
  }

  get etiqueta(): string {
    const nombre = this.datos.constancia?.name ?? 'Subir Documento';
    return nombre.length > 20 ? `${nombre.slice(0, 20)}…` : nombre;
  }

  responder(pep: boolean): void {
    this.demasiadoGrande = false;
    // Changes the remembered object in place, because a new object would not be the one that
    // `recordar` keeps.
    Object.assign(this.datos, { pep, tipo: '', cargo: '', constancia: undefined });
  }

  onFileChange(campo: HTMLInputElement): void {
    const archivo = campo.files?.[0];
    // A file of exactly 1,048,576 bytes is accepted; one byte more is dropped and sets the flag.
    // An empty selection clears both the flag and the earlier file.
    this.demasiadoGrande = !!archivo && archivo.size > MEGABYTE;
    this.datos.constancia = this.demasiadoGrande ? undefined : archivo;
    // Otherwise choosing the same file again would not fire a `change` event.
    campo.value = '';
  }

  readonly continuar = this.accion(async () => {
    const { pep, tipo, cargo, constancia } = this.datos;
    // Three outcomes: an empty string without a file, the data URL, or undefined if the file can't
    // be read. In the last case the next line drops the file and returns no destination, so
    // nothing is sent and the applicant stays here.
    const constanciaUIF = constancia ? await this.esperar(asDataUrl(constancia).catch(() => undefined)) : '';
    if (constanciaUIF === undefined) return (this.datos.constancia = undefined);
    await this.resource.datosPep({ pep, relacionFamiliar: tipo, cargo, funcion: '', jerarquia: '', constanciaUIF });
    return this.flujo.hacia('cuentas-comerciales.datos-laborales');
  });
}
