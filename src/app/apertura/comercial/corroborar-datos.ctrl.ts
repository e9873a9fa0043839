/*
 * Lets a commercial applicant confirm marital status and two addresses before sending them. The
 * list `domicilios` in the flow's data is the shared state: position 0 is the residence and
 * position 1 the legal address. It is filled from the server only when empty, changed by the
 * address screens through `FlujoComercial.domicilio.guardar`, and checked by `motivo`, which gives
 * a reason unless the list has exactly two entries.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { takeReason } from '../../core/http/outcome';
import { onBackButton } from '../../core/navigation/back-button';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { itemsDe } from '../../shared/list/listas';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import type { DomicilioComercial, Persona } from '../apertura.model';
import { Paso } from '../paso';
import { PersonaComponent } from '../piezas/campos';
import { MesaDeAyudaComponent } from '../piezas/mesa-de-ayuda.component';
import { enTitulo } from '../reglas';
import { FlujoComercial } from './flujo-comercial';

/** Marital status, residence and legal address. The address screens save an address in `FlujoComercial.datos` and return here. */
@Component({
  imports: [
    FormsModule,
    IconComponent,
    ListadoComponent,
    MesaDeAyudaComponent,
    NgTemplateOutlet,
    PersonaComponent,
    ProgressbarComponent,
    ScreenComponent,
  ],
  templateUrl: './views/corroborar-datos.html',
  styles: '.fila-titulo .boton { width: auto; padding-inline: 0 }',
})
export class CorroborarDatosCcCtrl extends Paso {
  readonly datos = inject(FlujoComercial).datos.verificarData;
  readonly enTitulo = enTitulo;
  /**
   * Undefined while the request runs. An empty reply becomes {}, so the view can tell "no data"
   * from "not loaded yet".
   */
  persona?: Persona;

  readonly goBack = this.flujo.hacia('cuentas-comerciales.validacion-celular');
  readonly registrados = new Listado(() => this.pedirDomicilios());
  sinNombre?: string;

  constructor() {
    super();
    onBackButton(this.goBack);
    this.cargar(
      this.resource.getDatosPersonaCc(),
      (persona) => (this.persona = persona ?? {}),
      (fallo) => (this.sinNombre = takeReason(fallo)),
    );
    // The residence may just have been edited, so the legal address is copied again to keep both
    // the same.
    if (this.datos.sameAddress) this.copiarResidencia();
    // Addresses already in the flow, loaded or edited, are not requested again.
    if (!this.datos.domicilios.length) this.registrados.pedirSiFalta();
  }

  /** What is wrong with the addresses. */
  get motivo(): string | undefined {
    // One address asks for the legal one, three ask the applicant to choose, and two give
    // undefined, meaning nothing is wrong.
    const { domicilios } = this.datos;
    if (domicilios.length === 2) return undefined;
    if (!domicilios.length) return 'Ingresá tu domicilio de residencia con Editar.';
    return domicilios.length > 2
      ? 'Tenemos más de dos domicilios tuyos. Editá tu domicilio legal, o indicá que es el mismo que el de residencia.'
      : 'Cargá tu domicilio legal, o indicá que es el mismo que el de residencia.';
  }

  alternarMismoDomicilio(): void {
    // While the option is on, the last entry is the copy. Removing it leaves the residence alone,
    // and `motivo` then asks for a legal address.
    if (this.datos.sameAddress) this.datos.domicilios.pop();
    else this.copiarResidencia();
    this.datos.sameAddress = !this.datos.sameAddress;
  }

  editar(tipoId: 1 | 2): void {
    // Must be set before the search opens: `guardar` uses it to pick the position to overwrite, 1
    // for the first entry and 2 for the second.
    this.datos.tipoId = tipoId;
    // Otherwise the address form still contains the address that was edited last.
    this.flujo.escrito.clear();
    this.navigation.go('cuentas-comerciales.otro-domicilio');
  }

  readonly continuar = this.accion(async () => {
    const { idEstadoCivil, domicilios } = this.datos;
    await this.resource.sendNewDomicilios({ idEstadoCivil, domicilios });
    return this.flujo.hacia('cuentas-comerciales.datos-laborales');
  });

  private copiarResidencia(): void {
    const [residencia] = this.datos.domicilios;
    // Needs a residence in the list. Any other entries are dropped, so three addresses become two:
    // the residence and its copy with `tipoId` 2.
    this.datos.domicilios = [residencia, { ...residencia, tipoId: 2 }];
  }

  private async pedirDomicilios(): Promise<DomicilioComercial[]> {
    // The type follows from the order of the reply: the first address gets 1, the residence, and
    // the second gets 2, the legal address.
    const domicilios = itemsDe(await this.resource.getDomiciliosCc()).map((domicilio, i) => ({ ...domicilio, tipoId: i + 1 }));
    // Keep an address that the applicant has entered during the request.
    if (!this.datos.domicilios.length) this.datos.domicilios = domicilios;
    // The list component receives what the server sent, even when the flow keeps the applicant's
    // own entry.
    return domicilios;
  }
}
