import { Component, Input } from '@angular/core';
import { SentText, wholeAmounts } from '../../core/whole-amounts';
import { tonoDeDato } from '../estado/estado.component';

/** Length of the longest word: the style sheet makes a long word smaller, so that it stays on one line. An amount counts as one word. */
export const letrasDe = (texto: SentText): number =>
  Math.max(
    1,
    ...wholeAmounts(texto)
      .split(/[ \n]/)
      .map(({ length }) => length),
  );

/**
 * A row of a `<dl class="datos">`. `<div dato="Banco" [valor]="banco"></div>` is hidden while it has no value; without
 * `valor` it shows its content.
 */
@Component({
  selector: 'div[dato]',
  host: { '[hidden]': 'ausente', '[style.--letras]': 'letras' },
  template: `
    <dt>{{ dato }}</dt>
    <dd [attr.data-tono]="tonoDeDato(dato, texto)">{{ texto }}<ng-content /></dd>
  `,
})
export class DatoComponent {
  readonly tonoDeDato = tonoDeDato;
  @Input({ required: true }) dato!: string;
  texto = '';
  ausente = false;
  letras = 1;

  /** 0 is shown. `false` counts as missing, so that `condition && value` can be passed. */
  @Input() set valor(valor: string | number | false | null | undefined) {
    this.texto = valor || valor === 0 ? wholeAmounts(String(valor).trim()) : '';
    this.ausente = !this.texto;
    this.letras = letrasDe(this.texto);
  }
}
