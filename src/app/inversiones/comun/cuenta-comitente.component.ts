import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { PopupService } from '../../core/popup/popup.service';
import { rows } from '../../shared/list/rows';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import type { CuentaComitente, CuentasVinculadas } from '../cuentas-comitentes.resource';

/** A field that opens the list of custody accounts. Who picks a blocked one is told why, and is left with none. */
@Component({
  selector: 'app-cuenta-comitente',
  imports: [SelectorComponent],
  host: { class: 'campo' },
  template: `
    <span aria-hidden="true">{{ titulo }}</span>
    <app-selector
      titulo="Cuenta Comitente"
      placeholder="Seleccione"
      etiquetaCerrar="salir"
      [etiqueta]="titulo"
      [opciones]="opciones"
      [vacio]="vacio"
      [disabled]="disabled"
      [value]="numero ?? null"
      (elegir)="elegir($event)"
    />
  `,
})
export class CuentaComitenteComponent {
  private readonly popups = inject(PopupService);

  @Input({ required: true }) titulo!: string;
  /** The bank's answer that lists them. */
  @Input({ required: true }) de?: CuentasVinculadas;
  @Input() vacio = '';
  @Input() disabled = false;
  @Input() numero?: string;
  @Output() readonly numeroChange = new EventEmitter<string | undefined>();

  get opciones(): Opcion<string>[] {
    return this.cuentas.map(({ numero }) => ({ value: numero, title: numero }));
  }

  elegir(numero: string): void {
    const bloqueada = this.cuentas.some((cuenta) => cuenta.numero === numero && cuenta.bloqueda);
    this.numeroChange.emit(bloqueada ? undefined : numero);
    if (bloqueada) void this.popups.inform(this.de?.mensajeCuentaBloqueada || CONST_CORE.mensajeError.generico);
  }

  private get cuentas(): CuentaComitente[] {
    return rows(this.de?.cuentasComitentes);
  }
}
