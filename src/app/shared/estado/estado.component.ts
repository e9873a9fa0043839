import { Component, Input } from '@angular/core';
import type { SentText } from '../../core/whole-amounts';

/**
 * The bank's statuses by their meaning. Others have no colour: "Autorizado", for example, can be a permission that was given or
 * a cheque that is not credited yet.
 */
const ESTADOS = {
  bien: 'Aceptada, Acreditado, Activa, Aprobado, Cheque Acordado, Cobrada, Pagado',
  // A signed operation must still be activated: no money has moved yet.
  espera: `Enviada a la Firma, En proceso de firma, Firmada, Confirmada, Pendiente, Pendiente de Autorización, Pendiente de cobro,
    En proceso, En procesamiento, Enviada a proceso, Enviada a Banco Destino, Enviada a la Cámara Compensadora, Retenida,
    Aceptada Parcialmente, Verifique Últimos Movimientos-Fallo en la comunicación, Iniciado, Creada, Creada sin adhesión,
    Activo-Pendiente, Con contracargo solicitado, Solicitando Acuerdo`,
  mal: `Rechazada, Anulada, Cancelada, Vencida, Eliminado, Inactiva, Inactiva definitiva, Inhabilitado, Dada de baja,
    Rechazo de cliente, Sin saldo, Error débito, Acuerdo Rechazado, Certificado de Rechazo Emitido, Orden No Pagar,
    Reprocesar por fecha inválida`,
};

type Tono = keyof typeof ESTADOS;

/** One key for all spellings of a status: ignores capitals, accents, underscores and gender. */
const clave = (estado: string) => estado.toLowerCase().normalize('NFD').replace(/[\W_]/g, '').replaceAll('a', 'o');

const TONOS = new Map(
  Object.entries(ESTADOS).flatMap(([tono, estados]) => estados.split(',').map((estado) => [clave(estado), tono as Tono])),
);

export const tonoDe = (estado: SentText): Tono | undefined => TONOS.get(clave(String(estado)));

/** The colour of a row of data, if its name starts with "Estado" or "Autorización". */
export const tonoDeDato = (dato: string, valor: unknown) => (/^(estado|autorización)/i.test(dato) ? tonoDe(String(valor)) : undefined);

/** A status in the colour of what it means. */
@Component({
  selector: 'app-estado',
  host: { class: 'registro-estado', '[attr.data-tono]': 'tonoDe(de)' },
  template: '<ng-content />{{ de }}',
})
export class EstadoComponent {
  readonly tonoDe = tonoDe;
  @Input({ required: true }) de: SentText;
}
