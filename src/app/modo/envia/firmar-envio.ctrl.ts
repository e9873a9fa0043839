/*
 * Has the customer sign the operation that the confirmation screen created, and words the outcome.
 * Whether there is a `cupon` selects one of two sets of texts, operation type and exits. The
 * challenge is read from the created operation and handed to the second factor component, whose
 * results come back through `alResultado` to be adjusted before they are shown.
 */
import { Component } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { Resultado, Salida, SegundoFactorCtrl, AjustesFirma } from '../../segundo-factor';
import { DatoComponent } from '../../shared/dato/dato.component';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { leerDesafioModo } from '../firma/desafio';
import type { EnvioCreado } from './envia.resource';
import { EnvioParams, destinatario, importe } from './envia.service';

export interface FirmarEnvioParams extends EnvioParams {
  dataFirmaYoperacion?: EnvioCreado;
  /**
   * True when the customer confirmed with `conFirma` set to "n"; the result then appears without
   * the MODO logo.
   */
  ocultarLogoModo: boolean;
}

const alInicio: Salida = { texto: 'Ir al inicio', state: 'banca.modo.home' };

/**
 * `tipoOperacion` is widened to `number` because `aceptacion` takes its type from this object and
 * holds a different code.
 */
const envio = {
  tipoOperacion: CONST_CORE.codigoOperacion.ENVIO_MODO as number,
  titulo: 'Confirmá el envío',
  exito: 'Envío exitoso',
  cuenta: 'Desde tu cuenta',
  salidas: [{ texto: 'Otro envío', state: 'banca.modo.envia.seleccionar-contactos' } as const, alInicio],
};

/**
 * Offers no exit to another transfer, since a request is paid just once from here and not chosen
 * from the contacts.
 */
const aceptacion: typeof envio = {
  tipoOperacion: CONST_CORE.codigoOperacion.PEDIDO_MODO,
  titulo: 'Confirmá la aceptación de pedido',
  exito: 'Aceptación de pedido exitoso',
  cuenta: 'Cuenta de origen',
  salidas: [alInicio],
};

/**
 * Contains markup, so it has to be shown as HTML for the bold words to appear.
 */
const faltaActivar =
  'Recuerde que para hacerla efectiva deberá activarla ingresando en <b>Operaciones preparadas</b> y allí en <b>Firmar operaciones.</b>';

/** Signs a transfer or the payment of a request. Both are operations of the bank, unlike the changes that `FirmaModoCtrl` signs. */
@Component({
  imports: [DatoComponent, ModoLogoComponent, ScreenComponent, SegundoFactorCtrl],
  templateUrl: './views/firmar-envio.html',
})
export class FirmarEnvioCtrl {
  readonly params: FirmarEnvioParams = screenParams<'banca.modo.envia.firmar-envio'>();
  private readonly creado = this.params.dataFirmaYoperacion;

  readonly clase = this.params.cupon ? aceptacion : envio;
  readonly destinatario = destinatario(this.params);
  readonly importe = importe(this.params);
  /**
   * The challenge can come nested in `solicitarFirmaResponse` or directly in the created
   * operation; the nested one goes first. The operation's id is always taken from the outer
   * object.
   */
  readonly entrega = leerDesafioModo(this.creado?.solicitarFirmaResponse ?? this.creado, {
    idOperacion: this.creado?.crearResponse?.idOperacion,
    tipoOperacion: this.clase.tipoOperacion,
  }).entrega;
  readonly ajustes: AjustesFirma = {
    boton: 'Firmar',
    botonEmpresa: 'Firmar',
    cancelar: { state: 'banca.modo.home', pregunta: true },
    salidas: this.clase.salidas,
    salidasActivacion: this.clase.salidas,
    comprobanteAlActivar: true,
    // Changes the result in place. One with an error keeps its own texts, so a failure is never
    // titled as a success. After the step "firma" the operation still has to be activated, which
    // the subtitle explains; only "final" gets the success title.
    alResultado: (resultado) => {
      if (resultado.error) return;
      if (resultado.paso === 'firma') resultado.subtitulo = faltaActivar;
      if (resultado.paso === 'final') resultado.titulo = this.clase.exito;
    },
  };
  resultado?: Resultado;

  /**
   * False until there is a result. An operation that still has to be activated doesn't show the
   * logo either, even with the icon "0".
   */
  get conLogo(): boolean {
    return this.resultado?.icono === '0' && !this.resultado.activable && !this.params.ocultarLogoModo;
  }
}
