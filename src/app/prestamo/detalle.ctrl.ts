/*
 * Turns the offer and payment option from the route into a loan request, and keeps the outcome in
 * `entrega`. Customers arrive with an `opcion` from the instalments, or without one when they
 * accept the suggested plan. That difference decides three things: which option is requested,
 * whether the constructor asks the bank again for the receiving account, and where `editarCuotas`
 * leads.
 */
import { Component, inject } from '@angular/core';
import { SETTINGS } from '../../settings';
import { CONST_CORE } from '../core/config/const-core';
import { evenIfRefused } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { Entrega, SegundoFactorCtrl, AjustesFirma, crearOAvisar } from '../segundo-factor';
import { ConfirmacionComponent } from '../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { DocumentoLegalComponent } from '../shared/documento-legal/documento-legal.component';
import { enPesos } from '../shared/formats/importes';
import { avisos } from './calculo';
import { consultaDe, solicitudDe } from './prestamo';
import { PrestamoResource } from './prestamo.resource';
import { TasasComponent } from './tasas.component';

const INICIO = 'banca.prestamo.solicitud';

/** Shows the loan with its conditions, requests it, and has it signed. */
@Component({
  imports: [
    ConfirmacionComponent,
    DatoComponent,
    DocumentoLegalComponent,
    IconComponent,
    ScreenComponent,
    SegundoFactorCtrl,
    TasasComponent,
  ],
  templateUrl: './views/detalle.html',
})
export class PrestamoDetalleCtrl {
  private readonly resource = inject(PrestamoResource);
  private readonly navigation = inject(NavigationService);
  private readonly cuentas = inject(UserService).user.cuentas ?? [];
  private readonly whileShown = whileShown();
  private readonly avisos = avisos();
  private readonly crear = crearOAvisar((fallo) => this.avisos.informarFallo(fallo));
  readonly params = screenParams<'banca.prestamo.solicitud-detalle'>();

  readonly terminos = CONST_CORE.codTipoDocumento.TERMINOS_Y_CONDICIONES_PPA;
  readonly sitio = new URL(SETTINGS.publicSiteHost).host;
  readonly enPesos = enPesos;
  /**
   * The `!` relies on the rule that `opciones` is never empty. The start screen keeps it by
   * leaving the flow when no usable option remains.
   */
  readonly opcion = this.params.opcion ?? this.params.oferta.opciones.at(-1)!;
  /**
   * Undefined when the bank names an account that is not in the user's list. `continuar` copes
   * with that by sending the id itself.
   */
  cuenta = this.cuentaDe(this.params.data.maxima.idcuenta);
  titulo = 'Detalle';
  aceptaTyC = false;
  entrega?: Entrega;

  readonly ajustes: AjustesFirma = {
    boton: 'Solicitar',
    cancelar: { state: INICIO },
    salidas: [{ texto: 'Otro préstamo', state: INICIO }],
    codigoOperacion: CONST_CORE.codigoOperacion.PRESTAMO_AUTOMATICO,
    comprobanteAlActivar: true,
    // The title stays "Detalle" while the step is `creacion` and changes at the first result of
    // another step.
    alResultado: ({ paso }) => paso !== 'creacion' && (this.titulo = 'Solicitud Finalizada'),
  };

  constructor() {
    // An option picked on the instalments screen needs no second query: the account from `maxima`
    // stays.
    if (this.params.opcion) return;
    // Runs without being awaited, so the screen starts with the account from `maxima` and may
    // change it later. An answer without an account, or with one that the customer doesn't have,
    // leaves the earlier account in place. A failure is reported and changes nothing else.
    this.whileShown(this.resource.getPosibilidadDePago(consultaDe(this.params.oferta))).then(
      (respuesta) => (this.cuenta = this.cuentaDe(respuesta?.posibilidadDePagoDTO?.idcuenta) ?? this.cuenta),
      (fallo) => this.avisos.informarFallo(fallo),
    );
  }

  readonly editar = () => this.navigation.go('banca.prestamo.solicitud-prestamo', this.params);

  readonly editarCuotas = () => {
    // Leaves `opcion` out on the way back, so the instalments screen does not receive the old
    // choice.
    const { data, oferta, opcion } = this.params;
    if (opcion) this.navigation.go('banca.prestamo.solicitud-cuotas', { data, oferta });
    else this.editar();
  };

  readonly continuar = oneAtATime(async () => {
    // Sends the id of the account found, or else the id that came with `maxima`, even if it
    // matches no account of the user.
    const solicitud = solicitudDe(this.params.oferta, this.opcion, this.cuenta?.id ?? this.params.data.maxima.idcuenta);
    this.entrega = await this.crear(evenIfRefused(this.resource.solicitarProducto(solicitud)));
  });

  private cuentaDe(idCuenta?: string | number) {
    // Ids come as numbers or texts, so both sides are compared as text: 7 finds the account with
    // id "7".
    return this.cuentas.find(({ id }) => String(id) === String(idCuenta));
  }
}
