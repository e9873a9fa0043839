/*
 * Asks for the second factor and signs an addition, a modification or a removal of a contact. The
 * response of the earlier request is read into entrega, and the shared signing component runs the
 * dialogue according to ajustes. When the customer signs, operacion picks the endpoint and the
 * success message from the kind of change.
 */
import { Component, inject } from '@angular/core';
import { evenIfRefused } from '../core/http/outcome';
import { screenParams } from '../core/navigation/navigation.service';
import { asText } from '../core/popup/safe-html';
import { PantallaFirmaComponent, AjustesFirma, clavesComo, irAlInicio, leerDesafio, leerRespuesta } from '../segundo-factor';
import { CelularWhatsappResource } from './celular-whatsapp.resource';
import { celularAMostrar } from './contacto';
import { DatosCelularComponent } from './datos-celular.component';

const LISTA = 'banca.celular.whatsapp';
/**
 * Password and mobile code are sent under the one name clave, while the coordinates keep their own
 * names.
 */
const NOMBRES = { claveIngreso: 'clave', claveMovil: 'clave', coordenadaA: 'coordenadaA', coordenadaB: 'coordenadaB' } as const;

/**
 * Signs a change of the contacts. The change has no operation number: the bank applies the signature to the last change that
 * this session requested.
 */
@Component({
  imports: [DatosCelularComponent, PantallaFirmaComponent],
  template: `
    <app-pantalla-firma titulo="Firmar" tituloResultado="Resultado de la operación" [ajustes]="ajustes" [entrega]="entrega">
      @if (cambio; as cambio) {
        <ng-template #detalle><app-datos-celular [cambio]="cambio" /></ng-template>
      }
    </app-pantalla-firma>
  `,
})
export class SegundoFactorWspCtrl {
  private readonly resource = inject(CelularWhatsappResource);
  private readonly params = screenParams<'banca.celular.segundoFactor'>();

  readonly entrega = leerDesafio(this.params.response);
  /**
   * A removal has no phone form data, so cambio is undefined and the template leaves out the
   * detail.
   */
  readonly cambio = 'baja' in this.params.cambio ? undefined : this.params.cambio;

  readonly ajustes: AjustesFirma = {
    boton: 'Firmar',
    botonEmpresa: 'Firmar',
    cancelar: { state: LISTA },
    salidas: [{ texto: 'Volver a celular whatsapp', state: LISTA }, irAlInicio],
    consulta: { texto: 'Celulares Whatsapp', state: LISTA },
    cvv: 'sinBoton',
    solicitarFirma: null,
    // Runs with the factor the customer entered and its type. exito is the message if the bank
    // accepts; an answer with an error gives the bank's own text instead.
    firmar: async (factor, tipo) => {
      const { firmar, exito } = this.operacion;
      return leerRespuesta(await evenIfRefused(firmar(clavesComo(NOMBRES, tipo, factor))), exito);
    },
  };

  /**
   * The key baja marks a removal and is tested first, as the other two kinds have a telefono and
   * are told apart by persona. In the message the name is escaped and the number masked, for
   * example 5411****8901.
   */
  private get operacion() {
    const { cambio } = this.params;
    const { firmarAltaContacto, firmarUpdateContacto, firmarBajaContacto } = this.resource;
    if ('baja' in cambio) {
      const quien = asText(`${cambio.baja.nombre ?? ''} ${celularAMostrar(cambio.baja)}`);
      return { firmar: firmarBajaContacto, exito: `Se elimino el celular whatsapp de ${quien} exitosamente ` };
    }
    return { firmar: cambio.persona ? firmarAltaContacto : firmarUpdateContacto, exito: 'Se actualizo el celular whatsapp exitosamente' };
  }
}
