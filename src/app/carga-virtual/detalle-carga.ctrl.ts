/*
 * Shows the finished top-up and creates it once the customer confirms. The displayed texts are
 * computed from carga on creation, with the same helpers that build the request body, so what is
 * shown and what is sent agree. After the creation, entrega holds the outcome and the signature
 * step takes over. Until then the customer can go back to edit or cancel.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { Entrega, SegundoFactorCtrl, AjustesFirma, crearOperacion, irAlInicio } from '../segundo-factor';
import { TarjetaDebito } from '../shared/adhesiones/tarjeta-debito';
import { ConFirma, ConfirmacionComponent } from '../shared/confirmacion/confirmacion.component';
import { CuentaTextoComponent } from '../shared/cuenta/cuenta-texto.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { InformacionComponent } from '../shared/informacion/informacion.component';
import { cuerpoDe, esTelefonoNuevo, identificadorDe, montoDe, sinMonto } from './carga';
import { CargaVirtualResource } from './carga-virtual.resource';

const inicio = 'banca.cargavirtual.inicio';
/** A company whose top-ups take effect only after the customer holds their travel card (Sube) to a terminal. */
const EMPRESA_CON_TERMINAL = '618';

/** Shows a top-up for confirmation, and creates it. Then the signature replaces the data on the same screen. */
@Component({
  imports: [ConfirmacionComponent, CuentaTextoComponent, DatoComponent, InformacionComponent, ScreenComponent, SegundoFactorCtrl],
  templateUrl: './views/detalle-carga.html',
})
export class DetalleCargaCtrl {
  private readonly resource = inject(CargaVirtualResource);
  private readonly tarjeta = inject(TarjetaDebito);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  private readonly params = screenParams<'banca.cargavirtual.adhesionCarga-detalle'>();

  readonly carga = this.params.carga;
  readonly titulo = this.params.nueva ? 'Adhesión de carga' : 'Cargar';
  readonly boton = this.params.nueva ? 'Adherir' : 'Cargar';
  readonly identificador = identificadorDe(this.carga);
  /**
   * False unless a new phone is being entered. With area code '11' and number '456789' it reads
   * '11 15 - 456789', while identificador, the value sent to the bank, is '11456789'.
   */
  readonly telefono = esTelefonoNuevo(this.carga) && `${this.carga.codigoLocal} 15 - ${this.carga.nroTelefono}`;
  readonly monto = montoDe(this.carga);
  /**
   * String lets the comparison hold even if the bank sends the code as a number.
   */
  readonly conTerminal = String(this.carga.empresa.codigoEmpresa) === EMPRESA_CON_TERMINAL;
  entrega?: Entrega;

  /**
   * Reads boton, so it has to stay below that field.
   */
  readonly ajustes: AjustesFirma = {
    boton: this.boton,
    cancelar: { state: inicio },
    salidas: [
      { texto: 'Volver', state: inicio },
      { ...irAlInicio, texto: 'Ir al Inicio' },
    ],
    salidasActivacion: [{ texto: 'Otra carga', state: inicio }, irAlInicio],
    codigoOperacion: CONST_CORE.codigoOperacion.CARGA_VIRTUAL,
    comprobanteAlActivar: true,
  };

  /**
   * With 's' the bank saves the top-up and also asks for the signature; otherwise it only saves.
   * The card number is awaited before the request is made, because it is part of the body. The
   * running request goes to crearOperacion as a promise, and entrega is set only when that
   * resolves, so a rejection leaves the data on screen.
   */
  readonly crear = oneAtATime(async (conFirma: ConFirma) => {
    const save = conFirma === 's' ? this.resource.saveAndGetSegundoFactor : this.resource.saveOnly;
    const creacion = save(cuerpoDe(this.carga, await this.tarjeta.numero));
    this.entrega = await this.whileShown(crearOperacion(creacion, { tarjetaBloqueada: true }));
  });

  /** The way back after a refusal. It asks no question, because there is nothing left to lose. */
  readonly volver = () => this.navigation.go(inicio);

  /**
   * Returns to the form with the data intact. The target state decides whether the identifier
   * counts as new, so nueva is not passed.
   */
  readonly editar = () => {
    const { carga, nueva } = this.params;
    this.navigation.go(nueva ? 'banca.cargavirtual.adhesionCarga' : 'banca.cargavirtual.cargar', { carga });
  };

  /**
   * Clears amount and account in a copy. This screen's own carga keeps them, and the list receives
   * an object without them.
   */
  readonly cancelar = () => this.navigation.go('banca.cargavirtual.listado', { carga: { ...this.carga, ...sinMonto } });
}
