/*
 * Collects a kind of cheque book and an account, then hands both to the confirmation screen
 * together with the lists it has loaded. The screen parameters seed every choice and list, so
 * parameters that already bring a type and an account spare the initial requests. The two choices
 * depend on each other: a new type can clear the account, and a new account reloads the authorised
 * people, so changes go through the methods and not straight to the fields.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { EcheqResource } from '../../echeq';
import { AutorizadosComponent, RetiroChequeraService } from '../../retiro-chequera';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { SolicitudResource, TipoChequera } from '../solicitud.resource';
import { chequeraDe } from './chequeras';

/**
 * Compared as text, because the `id` of a type may arrive as a number or a string: 1 and "1" are
 * both left out.
 */
const TIPO_NO_OFRECIDO = '1';
const TIPO_SIN_CANTIDAD = '4';

/** Asks for one cheque book, of paper or digital. */
@Component({
  imports: [
    AutorizadosComponent,
    CuentaComponent,
    FormsModule,
    InformacionComponent,
    ListadoComponent,
    ScreenComponent,
    SecurityDirective,
    SelectorComponent,
  ],
  templateUrl: './views/solicitud-chequera.html',
})
export class SolicitudChequeraCtrl {
  private readonly resource = inject(SolicitudResource);
  private readonly retiro = inject(RetiroChequeraService);
  private readonly echeq = inject(EcheqResource);
  private readonly params = screenParams<'banca.solicitudes.solicitudChequera'>();
  readonly navigation = inject(NavigationService);

  readonly isDigital = !!this.params.isDigital;
  readonly chequera = chequeraDe(this.params);
  readonly tiposSolicitud = new Listado(this.params.tiposSolicitud);
  readonly cuentas = new Listado(this.params.cuentasValidas);
  readonly autorizados = new Listado(this.params.autorizados);
  readonly todas = () => true;
  readonly sinCuentas = 'No posee Cuentas Corrientes para poder solicitar el tipo de Solicitud seleccionado.';
  solicitud = this.params.solicitud;
  cuenta = this.params.cuenta;

  constructor() {
    // Both must be present to skip the requests. With only one of them, the types and the accounts
    // are asked for again.
    if (this.solicitud && this.cuenta) return;
    // `chequera.tipos` is the name of a resource method, used here as a key, so paper and digital
    // books share this line.
    void this.tiposSolicitud.cargar(() => this.resource[this.chequera.tipos]());
    void this.cuentas.cargar(async () =>
      this.isDigital ? (await this.echeq.findCuentasHabilitadasEmision())?.cuentas : this.retiro.getCuentasCorrientes(),
    );
  }

  get tipos(): Opcion<TipoChequera>[] {
    return this.tiposSolicitud.items
      .filter(({ id }) => String(id) !== TIPO_NO_OFRECIDO)
      .map((tipo) => ({ value: tipo, title: tipo.descripcion }));
  }

  /**
   * The state is tested first because a list still loading has no items either, and the message
   * would then show too early.
   */
  get ningunaCuenta(): boolean {
    return this.cuentas.estado === 'cargado' && !this.cuentas.items.length;
  }

  /**
   * With accounts in the list, type 2 gives true and type 4 gives false; with no accounts both
   * give false.
   */
  get conCantidad(): boolean {
    return !!this.solicitud && String(this.solicitud.id) !== TIPO_SIN_CANTIDAD && !!this.cuentas.items.length;
  }

  elegirTipo(tipo: TipoChequera): void {
    // Has to run before `solicitud` is replaced, since it needs the old id. Ids are compared, not
    // objects, so choosing an equal copy of the type keeps the account, as does the first choice
    // of all.
    if (this.solicitud && this.solicitud.id !== tipo.id) this.setCuenta(undefined);
    this.solicitud = tipo;
  }

  setCuenta(cuenta?: CuentaPropia): void {
    this.cuenta = cuenta;
    // Also runs without an account or for a digital book, where it loads an empty list in place of
    // the previous account's people.
    void this.autorizados.cargar(async () => (cuenta && !this.isDigital ? this.retiro.findChequesAutorizados(cuenta.id) : []));
  }

  continuar(): void {
    // A type and an account must be chosen by now: the `!` marks check nothing at run time.
    this.navigation.go(this.chequera.confirmacion, {
      isDigital: this.isDigital,
      solicitud: this.solicitud!,
      cuenta: this.cuenta!,
      tiposSolicitud: this.tiposSolicitud.items,
      cuentasValidas: this.cuentas.items,
      autorizados: this.autorizados.items,
    });
  }
}
