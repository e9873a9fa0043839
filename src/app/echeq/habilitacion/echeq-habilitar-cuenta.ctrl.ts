/*
 * Serves two states with one class: the list, where an account is chosen, and the confirmation,
 * where the request to enable it is made. The list state loads the accounts and splits them by
 * whether they are enabled; the confirmation loads nothing and relies on the account in its
 * parameters. `habilitar` and `editar` pass `cuenta` back and forth, so the choice survives the
 * way back. The request and the detail rows are both built from that field.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { Fila, FilasComponent } from '../../shared/dato/filas.component';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { listaDe } from '../../shared/list/listas';
import { ListadoComponent } from '../../shared/list/listado.component';
import { sinGuiones } from '../../shared/textos';
import { CuentaPorHabilitar, EcheqResource } from '../echeq.resource';
import { firmantes, generarOperacion } from '../firma/generar-operacion';
import { INICIO, MENU } from '../operacion';

export interface HabilitacionParams {
  cuenta?: CuentaPorHabilitar;
}

/**
 * Flattens the account and its branch into the request's field names. Branch 5 becomes '0005' and
 * a missing one '0000'; without `sucursalEmisora`, the other branch fields are undefined.
 */
const cuerpoDeHabilitacion = (cuenta: CuentaPorHabilitar) => ({
  idCuentaDidivi: cuenta.idCuentaDidivi,
  emisorCuit: cuenta.cuit,
  emisorRazonSocial: cuenta.razonSocial,
  idCuenta: cuenta.id,
  fechaAltaCuenta: cuenta.altaCuenta,
  detalleCuenta: cuenta.tipoYcuentaFormateada,
  emisorCodPostal: cuenta.codPostal,
  emisorCbu: sinGuiones(cuenta.cbu),
  emisorDomicilio: cuenta.domicilio,
  sucCodigo: String(cuenta.sucursal ?? '').padStart(4, '0'),
  sucCodPostal: cuenta.sucursalEmisora?.codPostal,
  sucDomicilio: cuenta.sucursalEmisora?.domicilio,
  sucNombre: cuenta.sucursalEmisora?.nombre,
  sucProvincia: cuenta.sucursalEmisora?.provincia,
});

/** Enables an account to issue eCheqs: the list of accounts, and the confirmation. */
@Component({
  imports: [ConfirmacionComponent, FilasComponent, FormsModule, IconComponent, ListadoComponent, ScreenComponent],
  templateUrl: '../views/echeq-habilitar-cuenta.html',
})
export class EcheqHabilitarCuentaCtrl {
  private readonly resource = inject(EcheqResource);
  private readonly navigation = inject(NavigationService);

  /**
   * Must be set before the constructor body runs, which decides by it whether to load the list.
   */
  readonly verifica = this.navigation.current === 'banca.echeq.habilitarCuentaDetalle';
  readonly firmantes = firmantes('habilitarCuentaEcheque/firmar', 'habilitarCuentaEcheque/enviarFirma');
  readonly sinCuentas = 'No hay cuentas disponibles para habilitar';
  readonly listado = new Listado<CuentaPorHabilitar>();
  cuentasHabilitadas: CuentaPorHabilitar[] = [];
  cuentasNoHabilitadas: CuentaPorHabilitar[] = [];
  cuenta = screenParams<'banca.echeq.habilitarCuenta'>().cuenta;

  constructor() {
    if (!this.verifica) void this.listado.cargar(() => this.pedir());
  }

  setCuenta(cuenta: CuentaPorHabilitar): void {
    // Choosing the same account again clears the choice. This compares object references, which is
    // why `pedir` swaps a restored account for its counterpart in the new list.
    this.cuenta = cuenta === this.cuenta ? undefined : cuenta;
  }

  readonly alMenu = () => this.navigation.go(MENU);
  readonly alInicio = () => this.navigation.go(INICIO);
  readonly habilitar = () => this.navigation.go('banca.echeq.habilitarCuentaDetalle', { cuenta: this.cuenta });
  readonly editar = () => this.navigation.go('banca.echeq.habilitarCuenta', { cuenta: this.cuenta });
  readonly datos = (): Fila[] => [['Cuenta', this.cuenta?.tipoYcuentaFormateada]];

  /**
   * Has to stay below `datos`, since field initializers run in order and `this.datos` is read here
   * at once. `crear` reads `cuenta` only when a button is pressed, and an account must be set by
   * then.
   */
  readonly generarOperacionHabilitarCuenta = generarOperacion('banca.echeq.habilitarCuenta-sf', {
    crear: (conFirma) => this.resource.generarOperacionHabilitarCuenta({ ...cuerpoDeHabilitacion(this.cuenta!), conFirma }),
    detalle: this.datos,
  });

  /**
   * Returns the whole list for `listado` and fills the two partial lists on the way.
   */
  private async pedir(): Promise<CuentaPorHabilitar[]> {
    const cuentas = listaDe((await this.resource.findCuentasPorHabilitar())?.cuentas);
    // Accepts the boolean true as well as the text 'true'; a missing value counts as not enabled.
    const habilitada = (cuenta: CuentaPorHabilitar) => String(cuenta.habilitada) === 'true';
    this.cuentasHabilitadas = cuentas.filter(habilitada);
    this.cuentasNoHabilitadas = cuentas.filter((cuenta) => !habilitada(cuenta));
    // Finds the earlier choice again by id among the accounts still to be enabled. If it has been
    // enabled meanwhile or is gone, the choice becomes undefined; without a choice, nothing is
    // searched.
    this.cuenta &&= this.cuentasNoHabilitadas.find(({ id }) => id === this.cuenta!.id);
    return cuentas;
  }
}
