/*
 * Lists the saved identifiers for one company and offers the actions on them: top up, show earlier
 * top-ups, edit the annotation and remove. The chosen category and company come from carga, and
 * clave combines them with the card number for the requests. Starting a top-up writes the
 * identifier into the same carga object and passes it to the form. Edits and removals change the
 * loaded list only after the bank has accepted them.
 */
import { Component, inject } from '@angular/core';
import { takeReason } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { SecurityDirective } from '../core/permissions/security.directive';
import { PopupService } from '../core/popup/popup.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { AdhesionComponent } from '../shared/adhesiones/adhesion.component';
import { pedirAnotacion } from '../shared/adhesiones/anotacion';
import { Fila, HistorialComponent } from '../shared/adhesiones/historial.component';
import { TarjetaDebito } from '../shared/adhesiones/tarjeta-debito';
import { enPesos, formatCurrency } from '../shared/formats/importes';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { TandasComponent } from '../shared/list/tandas.component';
import { VacioComponent } from '../shared/list/vacio.component';
import { sinIdentificador, sinMonto } from './carga';
import { Adhesion, CargaVirtualResource } from './carga-virtual.resource';

/**
 * 180 days in milliseconds, 15,552,000,000.
 */
const HISTORIAL_MS = 180 * 86_400_000;

/** The customer's adhesions to the chosen company: saved identifiers for further top-ups. */
@Component({
  imports: [
    AdhesionComponent,
    HistorialComponent,
    IconComponent,
    ListadoComponent,
    ScreenComponent,
    SecurityDirective,
    TandasComponent,
    VacioComponent,
  ],
  templateUrl: './views/listado-cargas.html',
})
export class ListadoCargasCtrl {
  private readonly resource = inject(CargaVirtualResource);
  private readonly tarjeta = inject(TarjetaDebito);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  readonly esPersona = inject(UserService).user.tipo === 'persona';
  readonly carga = screenParams<'banca.cargavirtual.listado'>().carga;
  readonly adhesiones = new Listado<Adhesion>();
  /** Error message if the list couldn't be requested again after a removal. */
  mensaje?: string;

  /**
   * Runs after all field initializers, including those written below it, so carga and the services
   * are ready for the first request.
   */
  constructor() {
    void this.adhesiones.cargar(() => this.pedirAdhesiones());
  }

  /**
   * An ordinary field, not a getter: it is computed once and needs esPersona to be declared above
   * it.
   */
  readonly sinAdhesiones = this.esPersona
    ? ''
    : 'Usted no posee adhesiones al servicio. Tenga en cuenta que para adherir deberá dirigirse a Banca Internet';

  /**
   * Clears what an earlier visit to the form may have left in the shared object. A leftover
   * codIdentificador would make a new phone in category "TP" count as a saved one, and the old
   * number would be sent instead.
   */
  nuevaAdhesion(): void {
    this.navigation.go('banca.cargavirtual.adhesionCarga-nueva', { carga: Object.assign(this.carga, sinIdentificador, sinMonto) });
  }

  /**
   * Area code and phone number may still hold older values. They do no harm, because
   * identificadorDe prefers codIdentificador once it is set.
   */
  cargar({ codigoUsuario, descripcionUsuario }: Adhesion): void {
    const carga = Object.assign(this.carga, { codIdentificador: codigoUsuario, anotacion: descripcionUsuario });
    this.navigation.go('banca.cargavirtual.cargar', { carga });
  }

  /**
   * The clock is read once, so the two timestamps are exactly 180 days apart. An answer without
   * top-ups gives an empty list, while a failed request rejects and is left to the caller.
   */
  async cargasEfectuadas({ codigoUsuario }: Adhesion): Promise<Fila[]> {
    const ahora = Date.now();
    const periodo = { fechaDesde: new Date(ahora - HISTORIAL_MS).toISOString(), fechaHasta: new Date(ahora).toISOString() };
    const respuesta = await this.resource.getCargasEfectuadas({ ...(await this.clave()), codigoUsuario, ...periodo });
    return (respuesta?.recargas?.recargas ?? []).map(({ fechaTransaccion, importe }) => ({
      celdas: [fechaTransaccion, enPesos(importe)],
      hablada: `Fecha de carga: ${fechaTransaccion ?? ''}. Importe de la carga: ${formatCurrency(importe)} pesos.`,
    }));
  }

  readonly editarAnotacion = oneAtATime(async (adhesion: Adhesion) => {
    const descripcionUsuario = await this.whileShown(pedirAnotacion(this.popups, adhesion.descripcionUsuario, { required: false }));
    // Undefined means that nothing is to be changed, while an empty string is a valid new
    // annotation. A plain falsy check would make it impossible to empty one.
    if (descripcionUsuario === undefined) return;
    // The category is left out, because this request does not take it.
    const { numeroTarjeta, codigoEmpresa } = await this.clave();
    try {
      await this.whileShown(
        this.resource.modificarAnotacion({ numeroTarjeta, codigoEmpresa, codigoUsuario: adhesion.codigoUsuario, descripcionUsuario }),
      );
      // Changed in place after the bank has accepted it, so the row shows the new text without
      // loading the list again. On failure the old text remains.
      adhesion.descripcionUsuario = descripcionUsuario;
    } catch (fallo) {
      void this.popups.failure(fallo, 'Hubo un error al cambiar la anotación', 'Error');
    }
  });

  /**
   * The steps depend on their order: confirm, remove at the bank, then update the list. A refusal
   * by the bank rejects before quitar is reached, so the adhesion stays visible. A failure in the
   * last step means something else: the removal has been done, and only the renewed list is
   * lacking, so it ends in mensaje.
   */
  readonly darDeBaja = oneAtATime(async ({ codigoUsuario }: Adhesion) => {
    const pregunta =
      '<p>Se eliminará la adhesión. Al hacerlo también dejará de visualizar los pagos históricos realizados.</p><p>¿Desea continuar?</p>';
    if (!(await this.whileShown(this.popups.confirm(pregunta, 'Dar de Baja', ['Cancelar', 'Continuar'])))) return;
    await this.whileShown(this.resource.eliminarAdhesion({ ...(await this.clave()), codigoUsuario }));
    // Removes the message of an earlier attempt, which would otherwise remain after a successful
    // one.
    this.mensaje = undefined;
    await this.adhesiones
      .quitar((adhesion) => adhesion.codigoUsuario === codigoUsuario, this.pedirAdhesiones())
      .catch((fallo) => (this.mensaje = takeReason(fallo)));
  });

  /** Leaves out adhesions without an identifier, because every action on them needs it. */
  private async pedirAdhesiones() {
    // A null or empty identifier is dropped. An empty answer gives undefined, not an empty list.
    return (await this.resource.getAdhesiones(await this.clave()))?.adhesiones?.filter(({ codigoUsuario }) => codigoUsuario);
  }

  /**
   * The part of the key that the adhesions share. An action on one of them adds its codigoUsuario.
   */
  private async clave() {
    const { rubro, empresa } = this.carga;
    return { numeroTarjeta: await this.tarjeta.numero, rubro: rubro.codigoRubro, codigoEmpresa: empresa.codigoEmpresa };
  }
}
