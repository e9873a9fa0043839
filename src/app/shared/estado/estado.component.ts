import { Component, Input } from '@angular/core';
import type { SentText } from '../../core/whole-amounts';

/**
 * What the bank's statuses mean to the customer, each in either gender. Any other has no colour, nor has one that means
 * something else in each feature: "Autorizado" is a permission that was given, and a cheque that is not yet credited.
 */
const ESTADOS = {
  bien: 'Aceptada, Acreditado, Activa, Aprobado, Cheque Acordado, Cobrada, Pagado',
  // What is signed still has to be activated: no money has moved.
  espera: `Enviada a la Firma, En proceso de firma, Firmada, Confirmada, Pendiente, Pendiente de Autorización, Pendiente de cobro,
    En proceso, En procesamiento, Enviada a proceso, Enviada a Banco Destino, Enviada a la Cámara Compensadora, Retenida,
    Aceptada Parcialmente, Verifique Últimos Movimientos-Fallo en la comunicación, Iniciado, Creada, Creada sin adhesión,
    Activo-Pendiente, Con contracargo solicitado, Solicitando Acuerdo`,
  mal: `Rechazada, Anulada, Cancelada, Vencida, Eliminado, Inactiva, Inactiva definitiva, Inhabilitado, Dada de baja,
    Rechazo de cliente, Sin saldo, Error débito, Acuerdo Rechazado, Certificado de Rechazo Emitido, Orden No Pagar,
    Reprocesar por fecha inválida`,
};

type Tono = keyof typeof ESTADOS;

/** The same in capitals, without accents, with underscores and in the other gender. */
const clave = (estado: string) => estado.toLowerCase().normalize('NFD').replace(/[\W_]/g, '').replaceAll('a', 'o');

const TONOS = new Map(
  Object.entries(ESTADOS).flatMap(([tono, estados]) => estados.split(',').map((estado) => [clave(estado), tono as Tono])),
);

export const tonoDe = (estado: SentText): Tono | undefined => TONOS.get(clave(String(estado)));

/** For a row of an operation's data that is named for a status. */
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
