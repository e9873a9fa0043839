import { Renderer2, RendererFactory2, inject } from '@angular/core';
import { wholeAmounts } from '../money';

/** What shows a value by itself. The style sheet draws it smaller where its longest word would not fit, by the letters of it. */
const VALUES = 'dd, .cifra, .registro-importe, .lineas > .suave';

export function tellLetters(place: Element | null): void {
  const value = place?.closest<HTMLElement>(VALUES);
  if (!value) return;
  const words = wholeAmounts(value.textContent).split(/[ \n]/);
  value.style.setProperty('--letras', String(Math.max(1, ...words.map(({ length }) => length))));
}

/** Whatever a template draws keeps its amounts on one line, so that none has to see to it. */
export function drawWholeAmounts(): void {
  const renderer = Object.getPrototypeOf(inject(RendererFactory2).createRenderer(null, null)) as Renderer2;
  const { createText, setValue } = renderer;
  renderer.createText = function (text: string) {
    return createText.call(this, wholeAmounts(text)) as Text;
  };
  renderer.setValue = function (node: Text, text) {
    setValue.call(this, node, wholeAmounts(text));
    tellLetters(node.parentElement);
  };
}
