import { Component, Input } from '@angular/core';
import type { SentText } from '../../core/whole-amounts';

type Tono = 'bien' | 'mal' | 'espera';

/** By the beginnings of words, as the bank writes them in either gender and in full or short. The first that fits counts. */
const TONOS: [Tono, RegExp][] = [
  [
    'espera',
    /^(en (?!mora|vigen|termino)|(proxim[oa] )?(a|por|sin) \w+[aei]r\b)|\b(pend|parcial|procesami|a proceso|enviad|inici|solicita(d|ndo)|cread|program|retenid|demor|abiert|ingresad|agendad|presentad|observad|verifique)/,
  ],
  [
    'mal',
    /\b(no pagar|rech|anul|cancel|venc(?!er|im)|caduc|expir|repudi|fall|err|deneg|inhab|inact|des(hab|act|vinc|ist|estim|aprob|autor|iert)|bloq|baja\b|suspen|impag|devuelt|reversad|revertid|elimin|revocad|incumpl|moros|mora\b|atras|adeud|deud|inval|excedid|interrump|fracas|caid|extravi|robad|perdid|denunciad|incomplet|ilegib)/,
  ],
  [
    'bien',
    /\b(acred|acept|aprob|autoriz|pagad|pag[ao]\b|cobrad|activ|firmad|confirm|realiz|complet|exito|procesad|finaliz|termin|vigen|deposit|entregad|habilit|liquidad|cumplid|ejecutad|otorgad|transferid|abonad|vinculad|adher|acordad|regular|normal|negociad|renovad|fondos|saldo|garantia|certificad|concretad|efectuad|resuelt|emitid|recibid|admitid|canjead|debitad|verificad|al dia|ok\b)/,
  ],
];

/** What a status means to the customer; none for a text that says neither. */
export function tonoDe(estado: SentText): Tono | undefined {
  const texto = String(estado ?? '')
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .replace(/[\s_-]+/g, ' ')
    .trim();
  const tono = TONOS.find(([, palabras]) => palabras.test(texto))?.[0];
  if (tono === 'espera' || !/^(no|sin) /.test(texto)) return tono;
  return tono && (tono === 'bien' ? 'mal' : 'bien');
}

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
