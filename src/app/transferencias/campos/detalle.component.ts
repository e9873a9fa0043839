/*
 * Supplies the detail view with its data and with the conditions that depend on the kind and stage
 * of a transfer. The parent passes the record and its kind, and sets `hecha` once the operation is
 * done. The getters work from these inputs on every read and store nothing.
 */
import { Component, Input, booleanAttribute } from '@angular/core';
import { CuentaTextoComponent, monedaHablada } from '../../shared/cuenta/cuenta-texto.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DiaPipe } from '../../shared/formats/fechas';
import { FormatCurrencyPipe } from '../../shared/formats/importes';
import { LeidoComponent } from '../../shared/leido/leido.component';
import type { DatosTransferencia } from '../datos-transferencia';
import type { TipoTransferencia } from '../tipos-transferencia';
import { BeneficiarioTextoComponent } from './beneficiario-texto.component';

/** What is transferred, from where, to whom and when. */
@Component({
  imports: [BeneficiarioTextoComponent, CuentaTextoComponent, DatoComponent, DiaPipe, FormatCurrencyPipe, LeidoComponent],
  templateUrl: '../views/detalle.html',
})
export class DetalleTransferenciaComponent {
  @Input({ required: true }) data!: DatosTransferencia;
  /**
   * The getters compare this text; `breve` relies on supplier kinds ending in "Proveedor".
   */
  @Input({ required: true }) tipoTransferencia!: TipoTransferencia | 'terceroMismoBancoProveedor' | 'diferidaProveedor';
  /** The transfer has been made. */
  @Input({ transform: booleanAttribute }) hecha = false;
  readonly monedaHablada = monedaHablada;

  /**
   * The concept decides, not the kind: a record that carries one counts as going to another bank.
   */
  get aOtroBanco(): boolean {
    return !!this.data.concepto;
  }

  /**
   * Before the transfer is made, this holds for every kind but "inmediata" and "credin";
   * afterwards for "diferida" alone. So "cuentaPropia" gives true, then false once `hecha` is set.
   */
  get conFecha(): boolean {
    return this.tipoTransferencia === 'diferida' || (!this.hecha && !['inmediata', 'credin'].includes(this.tipoTransferencia));
  }

  /** A completed payment to a supplier hides "Concepto"; the typed description fills an empty "Observación". */
  get breve(): boolean {
    return this.hecha && this.tipoTransferencia.endsWith('Proveedor');
  }

  /**
   * Drops empty texts, such as the one that `mailsDe` returns for a beneficiary without an
   * address, and leaves `data.mails` as it is.
   */
  get mails(): string[] {
    return this.data.mails.filter(Boolean);
  }
}
