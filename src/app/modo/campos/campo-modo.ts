import { Directive, Input, inject } from '@angular/core';
import { afterTap } from '../../core/typing/leave-field';
import { AL_ENVIAR, CampoDirective } from '../../shared/form/campo.directive';
import { InputBase } from '../../shared/form/input-base';

/** A text field of the wallet. At the registration its error message shows when the customer leaves the field, elsewhere during typing. */
@Directive()
export abstract class CampoModo<Uso extends string> extends InputBase<string> {
  private readonly campo = inject(CampoDirective);
  private dejado = false;

  @Input({ required: true }) uso!: Uso;

  constructor() {
    super();
    this.control!.control!.addValidators(() => (this.falta ? { [AL_ENVIAR]: this.falta } : null));
  }

  abstract get falta(): string | undefined;

  escribir(texto: string): void {
    this.set(texto);
    if (this.dejado || this.uso !== 'registro') this.campo.decir(this.falta);
  }

  dejar(): void {
    if (this.uso !== 'registro') return;
    this.dejado = true;
    afterTap(() => this.campo.decir(this.falta));
  }
}
