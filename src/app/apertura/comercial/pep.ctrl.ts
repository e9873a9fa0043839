import { Component } from '@angular/core';
import { asDataUrl } from '../../../platform/data-url';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { Paso } from '../paso';
import { esTexto } from '../pasos/direccion';
import { CampoComponent } from '../piezas/campo.component';
import { PepComponent } from '../piezas/campos';
import { MesaDeAyudaComponent } from '../piezas/mesa-de-ayuda.component';

const MEGABYTE = 1_048_576;

@Component({
  selector: 'apertura-datos-pep',
  imports: [CampoComponent, IconComponent, MesaDeAyudaComponent, PepComponent, ProgressbarComponent, ScreenComponent],
  templateUrl: './views/pep.html',
})
export class DatosPepCcCtrl extends Paso {
  readonly goBack = this.flujo.hacia('cuentas-comerciales.corroborar-datos');
  readonly tipos = Object.entries({ 21: 'Por actuación propia', 22: 'Por actuación familiar' });
  pep = false;
  tipoPep = '';
  cargo = '';
  constancia?: File;
  private demasiadoGrande = false;

  get errorCargo(): string | undefined {
    const { cargo } = this;
    if (!cargo) return 'Campo obligatorio';
    if (cargo.length > 25) return 'Formato incorrecto: se admiten hasta 25 caracteres como máximo.';
    return esTexto(cargo.replaceAll('-', '')) && !/\s$/.test(cargo)
      ? undefined
      : 'Formato incorrecto: no se admiten caracteres especiales.';
  }

  get errorConstancia(): string | undefined {
    if (this.constancia) return undefined;
    return this.demasiadoGrande ? 'El tamaño no debe exceder 1 Mb' : 'El documento es obligatorio';
  }

  get etiqueta(): string {
    const nombre = this.constancia?.name ?? 'Subir Documento';
    return nombre.length > 20 ? `${nombre.slice(0, 20)}…` : nombre;
  }

  get valido(): boolean {
    return !this.pep || (!!this.tipoPep && !this.errorCargo && !this.errorConstancia);
  }

  responder(pep: boolean): void {
    Object.assign(this, { pep, tipoPep: '', cargo: '', constancia: undefined, demasiadoGrande: false });
  }

  onFileChange(campo: HTMLInputElement): void {
    const archivo = campo.files?.[0];
    this.demasiadoGrande = !!archivo && archivo.size > MEGABYTE;
    this.constancia = this.demasiadoGrande ? undefined : archivo;
    // Else choosing the same file again would be no change.
    campo.value = '';
  }

  readonly continuar = this.accion(async () => {
    const constanciaUIF = this.constancia ? await this.esperar(asDataUrl(this.constancia).catch(() => undefined)) : '';
    if (constanciaUIF === undefined) return (this.constancia = undefined);
    await this.resource.datosPep({
      pep: this.pep,
      relacionFamiliar: this.tipoPep,
      cargo: this.cargo,
      funcion: '',
      jerarquia: '',
      constanciaUIF,
    });
    return this.flujo.hacia('cuentas-comerciales.datos-laborales');
  });
}
