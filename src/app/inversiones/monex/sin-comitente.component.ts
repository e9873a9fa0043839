/*
 * Explains the missing account and offers two buttons, whose effects are both functions passed in
 * by the screen that opens the popup, so it neither navigates nor closes itself.
 */
import { Component, Input } from '@angular/core';
import { InformacionComponent } from '../../shared/informacion/informacion.component';

/** Popup for a customer who wants MEP dollars but has no custody account. */
@Component({
  selector: 'app-sin-comitente',
  imports: [InformacionComponent],
  host: { class: 'hoja' },
  template: `
    <header class="hoja-titulo fila-titulo"><h2>Aviso</h2></header>
    <app-informacion>Para realizar operaciones con Dolar MEP es necesario contar con una Cuenta Comitente registrada.</app-informacion>
    <button type="button" class="boton" (click)="solicitar()">Solicitud Cuenta Comitente</button>
    <button type="button" class="boton secundario" (click)="salir()">Salir</button>
  `,
})
export class SinComitenteComponent {
  /**
   * The menu's function only navigates. The popup closes when the menu is destroyed.
   */
  @Input({ required: true }) solicitar!: () => void;
  @Input({ required: true }) salir!: () => void;
}
