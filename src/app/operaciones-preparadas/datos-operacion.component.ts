/*
 * Turns an operation and its extra attributes into titled rows, in one of two forms chosen by
 * `registro`. The getters work the rows out from the inputs at each read, so nothing has to be
 * refreshed when an input changes. A row with an empty or false value stays hidden, which is how
 * the builders leave a row out.
 */
import { Component, Input, booleanAttribute } from '@angular/core';
import { HtmlDirective } from '../core/screen/html.directive';
import { formatDay } from '../shared/calendar/dates';
import { DatoComponent, letrasDe } from '../shared/dato/dato.component';
import { itemsDe } from '../shared/list/listas';
import { conMoneda, importe } from './operacion';
import type { DetalleOperacion, Operacion } from './operaciones-preparadas.resource';

/**
 * The debit account of a prepared operation is shown just for these codes; the log has no such
 * limit.
 */
const CUENTAS = ['CA$', 'CAU$S', 'CC$', 'CCU$S'];
/** The one kind of operation that credits its account. */
const ACREDITACION = '132';

/**
 * Gives a falsy value unless both parts are present, so half an account is never written.
 */
const cuenta = ({ tipoCuentaDebito, cuentaDebtio }: Operacion) => tipoCuentaDebito && cuentaDebtio && `${tipoCuentaDebito} ${cuentaDebtio}`;

const filasPreparada = (op: Operacion) => ({
  'Tipo de operación': op.descripcion,
  'Nro. de operación': op.idOperacion,
  'Fecha de Pago': formatDay(op.fechaPago),
  'Estado Operación': op.estadoDescripcion,
  'Motivo:': op.mostrarEstadoMensaje && op.estadoMensaje,
  'Cuenta débito:': CUENTAS.includes(op.tipoCuentaDebito ?? '') && cuenta(op),
  Monto: importe(op),
});

/**
 * Unlike the prepared form, this one fills gaps with '-' or 'N/D'. The type is compared as text,
 * so 132 and '132' both give "Cuenta crédito:".
 */
const filasRegistro = (op: Operacion) => ({
  'Tipo de operación': op.descripcion,
  'Nro de operación': op.idOperacion,
  'Fecha de pago': formatDay(op.fechaPago),
  'Estado de operación': op.estadoDescripcion,
  Motivo: op.mostrarEstadoMensaje && (op.estadoMensaje || '-'),
  [String(op.tipoOperacion) === ACREDITACION ? 'Cuenta crédito:' : 'Cuenta débito:']: cuenta(op) || 'N/D',
  Monto: conMoneda(op),
});

/** The rows of an operation that is prepared, or in the log. */
@Component({
  selector: 'app-datos-operacion',
  imports: [DatoComponent, HtmlDirective],
  templateUrl: './views/datos-operacion.html',
  host: { class: 'tarjeta' },
})
export class DatosOperacionComponent {
  @Input({ required: true }) detalle!: DetalleOperacion;
  @Input({ transform: booleanAttribute }) registro = false;

  readonly letrasDe = letrasDe;

  get filas() {
    const { operacion } = this.detalle;
    return operacion ? Object.entries(this.registro ? filasRegistro(operacion) : filasPreparada(operacion)) : [];
  }

  /**
   * '3' gives 3. A missing count gives NaN, for which every greater-than or less-than comparison
   * is false.
   */
  get cantidad(): number {
    return parseInt(String(this.detalle.cantidadTefs));
  }

  /**
   * Zero is a real value and is kept, although it is falsy. The log omits an attribute titled
   * exactly "Monto"; a prepared operation shows it beside its own amount.
   */
  get atributos() {
    const completos = itemsDe(this.detalle.atributos).filter((atributo) => atributo.titulo && (atributo.valor || atributo.valor === 0));
    return this.registro ? completos.filter(({ titulo }) => titulo !== 'Monto') : completos;
  }
}
