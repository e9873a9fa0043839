/*
 * Supplies the loan screens with their alerts and with the step from a typed amount to its
 * instalments. `calculoDeCuotas` asks for the current proposals, then for the ways to pay the
 * amount, and opens the instalments screen only if there are some. Every other outcome ends in an
 * alert from `avisos`.
 */
import { inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { alreadyReported } from '../core/http/error-body';
import { reasonOf } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { whileShown } from '../core/while-shown';
import { Prestamo, consultaDe, opcionesDe } from './prestamo';
import { PrestamoResource, Propuesta } from './prestamo.resource';

/** The alerts of the loan screens. Needs an injection context. */
export function avisos() {
  const popups = inject(PopupService);
  // `||` replaces an empty text as well as a missing one with the generic message.
  const informar = (texto?: string, titulo = 'Informe') => popups.inform(texto || CONST_CORE.mensajeError.generico, titulo);
  // A failure that was already reported gets no second alert.
  return { informar, informarFallo: (fallo: unknown) => alreadyReported(fallo) || informar(reasonOf(fallo)) };
}

/** Returns the handler for a typed amount, which opens the instalments. Without `linea`, it uses the first credit line. */
export function calculoDeCuotas(data: Prestamo) {
  // Everything is injected here, not in the returned handler, which runs later, outside the
  // injection context.
  const resource = inject(PrestamoResource);
  const navigation = inject(NavigationService);
  const shown = whileShown();
  const { informar, informarFallo } = avisos();

  return oneAtATime(async (monto: number, linea?: Propuesta) => {
    try {
      const vigentes = await shown(resource.getPropuesta());
      const propuesta = linea ?? vigentes?.propuesta?.propuestas?.[0];
      if (!propuesta) return void informar(reasonOf(vigentes));
      const pedido = { idPropuesta: propuesta.idPropuesta, monto };
      const respuesta = await shown(resource.getPosibilidadDePago(consultaDe(pedido)));
      const posibilidad = respuesta?.posibilidadDePagoDTO;
      const opciones = opcionesDe(posibilidad);
      // The proposal and amount travel with the options, so the next screen knows what they were
      // worked out for.
      if (opciones.length) navigation.go('banca.prestamo.solicitud-cuotas', { data, oferta: { ...pedido, opciones } });
      else void informar(posibilidad?.descripcion || reasonOf(respuesta));
    } catch (fallo) {
      void informarFallo(fallo);
    }
  });
}
