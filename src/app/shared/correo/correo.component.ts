import { Component, Input } from '@angular/core';
import { InputBase } from '../form/input-base';
import { FormsModule } from '../form/forms.module';
import type { Listado } from '../list/listado';
import { Opcion, SelectorComponent } from '../selector/selector.component';
import { DIRECCION } from './direccion';

/** The choice of a registered mail address. A customer without one types an address; the value is empty until it is valid. */
@Component({
  selector: 'app-correo',
  imports: [FormsModule, SelectorComponent],
  templateUrl: './correo.html',
  host: { campo: '' },
  styles: ':host { overflow-wrap: anywhere }',
})
export class CorreoComponent extends InputBase<string> {
  @Input({ required: true }) titulo!: string;
  @Input({ required: true }) tituloLista!: string;
  @Input({ required: true }) correos!: Listado<{ email: string }>;
  /** What screen readers say of the field; by default its title. */
  @Input() etiqueta?: string;
  @Input() etiquetaCerrar?: string;
  /** Text for a customer without registered addresses. If it is set, no address can be typed. */
  @Input() vacio?: string;

  escrito = '';

  constructor() {
    super();
    this.control?.control?.addValidators(() => (this.invalido ? { correo: true } : null));
  }

  get opciones(): Opcion<string>[] {
    return this.correos.items.filter((correo) => correo.email).map(({ email }) => ({ value: email, title: email }));
  }

  get invalido(): boolean {
    return !!this.escrito && !this.value;
  }

  escribir(texto: string): void {
    this.escrito = texto;
    this.set(DIRECCION.test(texto) ? texto : '');
  }
}
