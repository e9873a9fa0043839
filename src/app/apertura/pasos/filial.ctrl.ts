/*
 * Choice of the branch for the account. The branches are requested with the applicant's position,
 * if there is one, and sorted by distance. `lista` narrows them by tab and `encontradas` by the
 * search text, both on each read. A change of tab, text or filter clears `elegida`, and
 * `continuar` confirms the chosen branch before the mobile number is validated.
 */
import { Component, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { Filtro } from '../../shared/filter/filtro';
import { ConvertDistancePipe, calculateDistanceFilter } from '../../shared/formats/distancias';
import { FormsModule } from '../../shared/form/forms.module';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { BuscadorComponent } from '../../shared/list/buscador.component';
import { buscar } from '../../shared/list/buscar';
import { Listado } from '../../shared/list/listado';
import { TandasComponent } from '../../shared/list/tandas.component';
import { VacioComponent } from '../../shared/list/vacio.component';
import { porDistancia } from '../../shared/lugares/cercanos';
import { DistanciaComponent } from '../../shared/lugares/distancia.component';
import { FilialesService, Sucursal } from '../../shared/lugares/filiales.service';
import { LocationService } from '../../shared/lugares/location.service';
import { pausa } from '../../shared/pausa';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { TabsComponent } from '../../shared/tabs/tabs.component';
import { Paso, paramsDelPaso } from '../paso';
import { domicilioDe } from '../reglas';

const CERCANAS = 'Cercanas a vos';
const SIN_LISTA = 'Algo salió mal - Ocurrió un error interno a la hora de buscar filiales. Por favor, intentalo más tarde.';

@Component({
  imports: [
    BuscadorComponent,
    ConvertDistancePipe,
    DistanciaComponent,
    FormsModule,
    IconComponent,
    LeidoComponent,
    ModalComponent,
    ProgressbarComponent,
    ScreenComponent,
    TabsComponent,
    TandasComponent,
    VacioComponent,
  ],
  templateUrl: './views/filial.html',
  styles: '.vacio { padding-block: 8px }',
})
export class SeleccionFilialCtrl extends Paso {
  private readonly location = inject(LocationService);
  private readonly filiales = inject(FilialesService);
  /** True for an applicant who only waits for an adviser's call. The chosen branch is then not sent to the bank. */
  readonly soloContacto = paramsDelPaso<'seleccion-filial'>().soloContacto;
  readonly domicilioDe = domicilioDe;
  readonly tabs = [CERCANAS, 'Ver todas'];
  /**
   * Only lowers the flag that `teclear` raises. The results don't wait for it, as `encontradas` is
   * computed from the current `texto`.
   */
  private readonly busqueda = pausa(400, () => (this.buscando = false));
  readonly filtro = new Filtro({ km: '5' });
  /**
   * Keep the injected services above this line, as loading needs them. `sinUbicacion` is
   * initialised below, which does no harm: `pedirLista` sets it only after an `await`.
   */
  readonly todas = new Listado(() => this.pedirLista().then(porDistancia)).pedirSiFalta();
  sinUbicacion = false;
  tab = CERCANAS;
  texto = '';
  buscando = false;
  elegida?: Sucursal;

  readonly continuar = this.accion(async () => {
    const { flujo } = this;
    // This exit comes before `elegida` is read, so it works without a chosen branch. The lines
    // below need one.
    if (this.soloContacto) return flujo.hacia('cuentas-comerciales.contacto-confirmacion');
    const { id, _id, description, businessPK, localidad, provincia, calleDomicilio, numeroDomicilio } = this.elegida!;
    const filial = { descripcion: description, businessPK, localidad, provincia, calle: calleDomicilio, numero: numeroDomicilio };
    // `_id` is used only if `id` is null or undefined. The next screen waits for this
    // confirmation, and a failure keeps the applicant here.
    await flujo.filial.confirmar(filial, id ?? _id);
    return flujo.hacia(`${flujo.raiz}.validacion-celular`);
  });

  get sinLista(): string | undefined {
    // Undefined unless loading has failed, so an empty list isn't reported as an error. The
    // failure's own reason goes before the general text.
    return this.todas.estado === 'fallido' ? (this.todas.motivo ?? SIN_LISTA) : undefined;
  }

  get enCercanas(): boolean {
    return this.tab === CERCANAS;
  }

  /** The branches of the current tab, not yet filtered by the search text. */
  get lista(): Sucursal[] {
    // The distance limit applies only to the nearby tab; the other one gives every loaded branch.
    return this.enCercanas ? calculateDistanceFilter(this.todas.items, this.filtro.vigente.km) : this.todas.items;
  }

  get encontradas(): Sucursal[] {
    return buscar(this.lista, this.texto);
  }

  elegirTab(tab: string): void {
    this.tab = tab;
    // The chosen branch may be absent from the new tab's list, and `continuar` would then confirm
    // one that the applicant no longer sees.
    this.elegida = undefined;
  }

  teclear(): void {
    this.elegida = undefined;
    this.buscando = true;
    this.busqueda.empezar();
  }

  filtrar(): void {
    this.filtro.aplicar();
    // The distance has an effect only in the nearby tab, so applying the filter also switches to
    // it and clears the choice.
    this.elegirTab(CERCANAS);
  }

  private async pedirLista(): Promise<Sucursal[]> {
    let posicion = await this.esperar(this.location.getLocation());
    // Some flows ask for the position a second time, but not more often. Without a position the
    // branches are still requested: `sinUbicacion` records it, and the service gets undefined
    // instead of the failed position.
    if (posicion.locationNotFound && this.flujo.filial.pideUbicacionOtraVez) posicion = await this.esperar(this.location.getLocation());
    this.sinUbicacion = !!posicion.locationNotFound;
    return this.filiales.getAllSucursales(this.sinUbicacion ? undefined : posicion);
  }
}
