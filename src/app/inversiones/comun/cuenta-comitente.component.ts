/*
 * Offers the account numbers in `de` and holds the picked one as a form value. The selector gets
 * that value through `ngModel` and reports each choice to `elegir`, which decides what is really
 * set.
 */
import { Component, Input, inject } from '@angular/core';
import { PopupService } from '../../core/popup/popup.service';
import { InputBase } from '../../shared/form/input-base';
import { FormsModule } from '../../shared/form/forms.module';
import type { Listado } from '../../shared/list/listado';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import type { CuentaComitente } from '../cuentas-comitentes.resource';

/** A field that opens the list of custody accounts. Picking a blocked account shows the reason and clears the field. */
@Component({
  selector: 'app-cuenta-comitente',
  imports: [FormsModule, SelectorComponent],
  host: { campo: '' },
  template: `
    <span aria-hidden="true">{{ titulo }}</span>
    <app-selector
      titulo="Cuenta Comitente"
      etiquetaCerrar="salir"
      [etiqueta]="titulo"
      vacio="No se encontraron cuentas."
      [de]="de"
      [opciones]="opciones"
      [disabled]="disabled"
      [ngModel]="value"
      (ngModelChange)="elegir($event)"
    />
  `,
})
export class CuentaComitenteComponent extends InputBase<string | undefined> {
  private readonly popups = inject(PopupService);

  @Input({ required: true }) titulo!: string;
  @Input({ required: true }) de!: Listado<CuentaComitente>;
  /** The bank's message for a blocked account. */
  @Input() mensajeCuentaBloqueada?: string;

  /**
   * Worked out from `de.items` at each read, so it follows the list as it loads. Accounts without
   * a number are left out, because the number is both the value and the title.
   */
  get opciones(): Opcion<string>[] {
    return this.de.items.filter(({ numero }) => numero).map(({ numero }) => ({ value: numero, title: numero }));
  }

  elegir(numero: string): void {
    // Blocked accounts are offered like the others, so they are caught only here, once picked.
    const bloqueada = this.de.items.some((cuenta) => cuenta.numero === numero && cuenta.bloqueda);
    // An earlier valid choice is lost too: the field becomes undefined and doesn't go back to it.
    this.set(bloqueada ? undefined : numero);
    // `||` also replaces an empty message with the default text.
    if (bloqueada) void this.popups.inform(this.mensajeCuentaBloqueada || 'La cuenta comitente se encuentra bloqueada.');
  }
}
