import { Component, Input } from '@angular/core';
import { SentText, wholeAmounts } from '../../core/whole-amounts';
import { tonoDeDato } from '../estado/estado.component';

/** How many letters the longest word has, by which the style sheet makes it smaller before it breaks. An amount is one word. */
export const letrasDe = (texto: SentText): number =>
  Math.max(
    1,
    ...wholeAmounts(texto)
      .split(/[ \n]/)
      .map(({ length }) => length),
  );

/**
 * A row of a `<dl class="datos">`. `<div dato="Banco" [valor]="banco"></div>` is left out while it has no value;
 * without `valor` it shows what stands between its tags.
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

  /** 0 is a value; `false` is none, so that a condition may stand before it. */
  @Input() set valor(valor: string | number | false | null | undefined) {
    this.texto = valor || valor === 0 ? wholeAmounts(String(valor).trim()) : '';
    this.ausente = !this.texto;
    this.letras = letrasDe(this.texto);
  }
}
