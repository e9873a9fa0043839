import { ContentChild, Directive, TemplateRef } from '@angular/core';
import type { Resultado } from './host';

type Plantilla = TemplateRef<{ $implicit: Resultado }>;

/** What a host adds to the result, as `<ng-template #name let-resultado>` between the tags of the screen or the widget. */
@Directive()
export abstract class Plantillas {
  /** In place of the card with the bank's message. */
  @ContentChild('mensaje') readonly mensaje?: Plantilla;
  /** In a card, once the operation has gone through. */
  @ContentChild('detalle') readonly detalle?: Plantilla;
  /** Below that, whatever the result. */
  @ContentChild('pie') readonly pie?: Plantilla;
}
