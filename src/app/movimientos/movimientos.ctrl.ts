/*
 * Shows an account's movements in two tabs, with its data and its state in parts that open on
 * demand. The constructor leaves for the accounts if this one can't be shown; otherwise it starts
 * loading the chosen tab and the state side by side. A change of tab goes through `mostrar` and
 * `pedir`, which turn the answer into days. The alias is looked up when the data is opened.
 */
import { Component, inject } from '@angular/core';
import { AliasService } from '../alias';
import { ModalComponent } from '../core/modal/modal.component';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { SecurityDirective } from '../core/permissions/security.directive';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { AccionesComponent } from '../shared/acciones/acciones.component';
import { BancaInternetComponent } from '../shared/banca-internet/banca-internet.component';
import { cuentaHablada, monedaHablada } from '../shared/cuenta/cuenta-texto.component';
import { CuentasResource, CuentasService } from '../shared/cuenta/cuentas.service';
import { FormatCurrencyPipe } from '../shared/formats/importes';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { exigirRespuesta } from '../shared/list/listas';
import { TabsComponent } from '../shared/tabs/tabs.component';
import { DatosCuentaComponent } from './datos-cuenta.component';
import { Dia, leerDia } from './dias';
import { EstadoCuentaComponent, FilaEstado, filasDe } from './estado-cuenta.component';
import { MovimientoResource } from './movimiento.resource';

/**
 * `accion` is at once the tab's name in the navigation parameters and the name of the
 * MovimientoResource request that loads it, so a change to one must reach the others.
 */
const pestanas = [
  { texto: 'Del día', accion: 'getUltimos', conUva: false },
  { texto: 'Anteriores', accion: 'mesAnterior', conUva: true },
] as const;
type Pestana = (typeof pestanas)[number];

/** If the first day has at least this many movements, a note below the list sends the customer to the internet banking for more. */
const TOPE = { persona: 120, empresa: 180 };

export interface MovimientosParams {
  idCuenta: string;
  pestana: Pestana['accion'];
}

/** An account's movements, its data and its state. */
@Component({
  imports: [
    AccionesComponent,
    BancaInternetComponent,
    DatosCuentaComponent,
    EstadoCuentaComponent,
    FormatCurrencyPipe,
    ListadoComponent,
    ModalComponent,
    ScreenComponent,
    SecurityDirective,
    TabsComponent,
  ],
  templateUrl: './views/movimientos.html',
  styleUrl: './views/movimientos.css',
})
export class MovimientosCtrl {
  private readonly resource = inject(MovimientoResource);
  private readonly aliases = inject(AliasService);
  private readonly user = inject(UserService).user;
  private readonly whileShown = whileShown();
  private readonly params = screenParams<'banca.movimientos.ultimos'>();

  readonly cuentaHablada = cuentaHablada;
  readonly monedaHablada = monedaHablada;
  readonly pestanas = pestanas;
  readonly cuenta = inject(CuentasService).get(this.params.idCuenta);
  readonly dias = new Listado<Dia>();
  readonly estado = new Listado<FilaEstado>();
  /**
   * A tab name that matches none falls back to the first tab.
   */
  pestana: Pestana = pestanas.find(({ accion }) => accion === this.params.pestana) ?? pestanas[0];
  saldoUva?: string;
  alias?: string;
  datosAbiertos = false;
  estadoAbierto = false;

  constructor() {
    // Covers an id that isn't found as well as an account without a CBU. The `return` is needed
    // because `go` doesn't end the constructor, and the requests below would still be sent.
    if (!this.cuenta?.cbu) {
      inject(NavigationService).go('banca.cuentas');
      return;
    }
    this.mostrar(this.pestana);
    const cuentas = inject(CuentasResource);
    const { id: idCuentas } = this.cuenta;
    // Has a list of its own, so the state can fail to load while the movements show, or the
    // reverse.
    void this.estado.cargar(async () => filasDe(await cuentas.get({ idCuentas })));
  }

  get hayMas(): boolean {
    // Looks at the first day alone. For a persona, a first day of 120 movements gives true, but
    // days of 10 and 500 give false. Without days the length counts as 0.
    return (this.dias.items[0]?.movimientos.length ?? 0) >= TOPE[this.user.tipo];
  }

  mostrar(pestana: Pestana): void {
    this.pestana = pestana;
    // A new load takes the place of the one before, so a late answer for the tab that was left
    // doesn't reach the list.
    void this.dias.cargar(() => this.pedir(pestana));
  }

  abrirEstado(): void {
    this.estado.pedirSiFalta();
    this.estadoAbierto = true;
  }

  readonly abrirDatos = oneAtATime(async () => {
    // The data opens after this answer, so that the alias is already there when it shows.
    const cuentas = await this.whileShown(this.aliases.obtenerListado());
    // Ids are compared as strings, so 7 and "7" match. An empty listing leaves the alias as it
    // was, whereas a filled one without this account sets it to undefined.
    if (cuentas.length) this.alias = cuentas.find(({ id }) => String(id) === String(this.params.idCuenta))?.alias;
    this.datosAbiertos = true;
  });

  private async pedir({ accion, conUva }: Pestana): Promise<Dia[]> {
    // `cuenta!` holds because the constructor returns before the first load when there is no
    // account.
    const { movimientosPorFecha, mostrarSaldoUva, saldoUva } = exigirRespuesta(await this.resource[accion]({ accountid: this.cuenta!.id }));
    // Only the second tab sets the balance and nothing clears it, so it is still there after a
    // return to the first.
    if (conUva && mostrarSaldoUva) this.saldoUva = saldoUva?.saldoActual;
    // An answer without days is valid and gives an empty list.
    return (movimientosPorFecha ?? []).map(leerDia);
  }
}
