/*
 * Shows one credit card account in tabs. The constructor starts a single request, and `leer`
 * splits its answer into the account's own entry, its cards and its payments, which the tabs then
 * read. The account's type and the user decide which tabs appear and where the back button leads.
 * `aviso` chooses the message for an empty or failed list, unless a permission message has taken
 * its place.
 */
import { Component, inject } from '@angular/core';
import { listen } from '../../core/events/event.service';
import { errorBody } from '../../core/http/error-body';
import { reasonOf } from '../../core/http/outcome';
import { screenParams } from '../../core/navigation/navigation.service';
import { Pair, isSwitchedOff } from '../../core/permissions/permissions';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { DiaPipe } from '../../shared/formats/fechas';
import { ConSignoPipe } from '../../shared/formats/importes';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { Listado } from '../../shared/list/listado';
import { listaDe, itemsDe } from '../../shared/list/listas';
import { VacioComponent } from '../../shared/list/vacio.component';
import { TabsComponent } from '../../shared/tabs/tabs.component';
import { DebitosAutomaticosComponent } from '../cabal/consumos/debitos-automaticos.component';
import { DesplegableComponent } from '../desplegable.component';
import { PagarTarjetasComponent } from '../pagar-tarjetas.component';
import { recientes } from '../recientes';
import type { CuentaTarjeta, MovimientoTarjeta, TarjetaMovimientos, UltimosMovimientos } from '../tarjetas.model';
import { TarjetasResource } from '../tarjetas.resource';
import { HojasComponent } from './hojas.component';
import { MovimientoComponent } from './movimiento.component';
import { simboloDe, tituloDe } from './titulo';

export interface DetalleParams extends CuentaTarjeta {
  tab: 'ultimos' | 'autorizaciones' | 'debitos';
}

interface Tab {
  id: DetalleParams['tab'];
  texto: string;
  etiqueta?: string;
  pairs?: Pair[];
  /** Message for an empty list. A tab without it shows its own messages. */
  vacio?: string;
}

const TABS: Tab[] = [
  {
    id: 'ultimos',
    texto: 'Últimos mov.',
    etiqueta: 'Últimos movimientos',
    vacio: 'No se encontraron movimientos para la tarjeta seleccionada.',
  },
  {
    id: 'autorizaciones',
    texto: 'Autorizaciones',
    pairs: ['saldosMovimientos/ingresar'],
    vacio: 'No se encontraron autorizaciones para la tarjeta seleccionada.',
  },
  { id: 'debitos', texto: 'Deb. Autom.', etiqueta: 'Débitos Automáticos' },
];
/**
 * The keys match the values of `tipo` in the account.
 */
const MARCAS = { visa: 'VISA', masterCard: 'MasterCard', cabal: 'CABAL' };

/** The detail of a credit card account: movements, authorisations and automatic debits of its cards. */
@Component({
  imports: [
    ConSignoPipe,
    DebitosAutomaticosComponent,
    DesplegableComponent,
    DiaPipe,
    HojasComponent,
    HtmlDirective,
    InformacionComponent,
    LeidoComponent,
    MovimientoComponent,
    PagarTarjetasComponent,
    ScreenComponent,
    TabsComponent,
    VacioComponent,
  ],
  templateUrl: './views/detalle-tarjetas.html',
  styles:
    'h2 { font-size: 26px } .registro-importe { text-align: right } .total { gap: 0; color: var(--tema); text-align: center } .total span { white-space: nowrap }',
})
export class DetalleTarjetasCtrl {
  private readonly user = inject(UserService).user;
  readonly cuenta: DetalleParams = screenParams<'banca.tarjetas-detalle.ultimos'>();
  /**
   * Two values cover three types: a `masterCard` account is requested as 'cabal' too.
   */
  private readonly cuentaRest = this.cuenta.tipo === 'visa' ? 'visa' : 'cabal';
  /**
   * Follows the requested type, so a person's `masterCard` account also counts here: it gets the
   * debits tab and goes back to the Cabal menu.
   */
  private readonly deCabal = this.cuentaRest === 'cabal' && this.user.tipo === 'persona';

  readonly marca = MARCAS[this.cuenta.tipo];
  readonly volver = this.deCabal ? 'banca.tarjeta-cabal-menu' : 'banca.tarjetas-listado';
  /**
   * Each tab's id looks up its own condition. 'ultimos' is always true, so the list is never empty
   * and the fallback to its first tab below is valid.
   */
  readonly tabs = TABS.filter(
    ({ id }) => ({ ultimos: true, autorizaciones: !isSwitchedOff(this.user, ['saldosMovimientos']), debitos: this.deCabal })[id],
  );
  /**
   * If the requested tab was filtered out, such as 'debitos' for a `visa` account, the first one
   * opens.
   */
  tab = this.tabs.find(({ id }) => id === this.cuenta.tab) ?? this.tabs[0];

  ultimosMovimientos: UltimosMovimientos = {};
  /** All entries of the answer. One of them is the account itself; `tarjetas` leaves it out. */
  readonly todas = new Listado<TarjetaMovimientos>();
  /**
   * Filled by `leer`, like `pagos`; both stay empty until the answer arrives.
   */
  tarjetas: TarjetaMovimientos[] = [];
  pagos: MovimientoTarjeta[] = [];
  abierta?: TarjetaMovimientos;
  mensajePermiso?: string;
  readonly tituloDe = tituloDe;
  readonly simboloDe = simboloDe;
  readonly recientes = recientes;
  readonly rows = itemsDe;

  constructor() {
    // Registered before the request starts, so that an event raised during it isn't missed.
    listen('access:noPermitidoTarjeta', (fallo) => (this.mensajePermiso = reasonOf(fallo)));
    // Taken out of the resource as a bare function, so it must not depend on `this`.
    const { getMovimientosCuenta } = inject(TarjetasResource);
    const { nroCuenta } = this.cuenta;
    // `leer` runs inside the loader: the cards and payments are set before `todas` receives its
    // entries.
    void this.todas.cargar(async () => this.leer(await getMovimientosCuenta({ tipo: this.cuentaRest, nroCuenta })));
  }

  /** The message that replaces the selected tab's list. A failed `getMovimientosCuenta` may have its reason in `mensajeError`. */
  get aviso(): string | undefined {
    const { id, vacio } = this.tab;
    // Payments count just for the 'ultimos' tab: with two payments and no cards, that tab has
    // content but 'autorizaciones' still shows its message.
    const hay = this.tarjetas.length || (id === 'ultimos' && this.pagos.length);
    if (!vacio || hay || this.mensajePermiso) return undefined;
    return this.todas.aviso(vacio, errorBody(this.todas.fallo)['mensajeError'] as string | undefined);
  }

  /**
   * Fills the screen's fields as a side effect and returns the full list for `todas`. An undefined
   * answer is read as an empty one.
   */
  private leer(respuesta: UltimosMovimientos = {}): TarjetaMovimientos[] {
    this.ultimosMovimientos = respuesta;
    const todas = listaDe(respuesta.tarjetas);
    // Compared as text, so the number 123 matches the string '123'.
    const propia = todas.find(({ numTarjeta }) => String(numTarjeta) === String(respuesta.idCuenta));
    // Adds at most one movement, the first of the account's own entry. This looks at the real
    // type, so a `masterCard` account adds none even though it is requested as 'cabal'.
    const ultimoPago = this.cuenta.tipo === 'cabal' ? itemsDe(propia?.movimientos).slice(0, 1) : [];
    this.pagos = [...recientes(respuesta.pagosAnteriores), ...ultimoPago];
    // Removes the entry by identity; if none matched the account, all of them stay as cards.
    this.tarjetas = todas.filter((tarjeta) => tarjeta !== propia);
    // A lone card opens by itself: an answer with the account's entry and one card leaves one
    // here. With several, the customer chooses.
    if (this.tarjetas.length === 1) this.abierta = this.tarjetas[0];
    return todas;
  }
}
