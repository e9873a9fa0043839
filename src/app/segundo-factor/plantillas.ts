import { ContentChild, Directive, TemplateRef } from '@angular/core';
import type { Resultado } from './ajustes';

type Plantilla = TemplateRef<{ $implicit: Resultado }>;

/** Templates that a feature adds to the result: `<ng-template #name let-resultado>` between the tags of the screen or the widget. */
@Directive()
export abstract class Plantillas {
  /** Replaces the card that shows the bank's message. */
  @ContentChild('mensaje') readonly mensaje?: Plantilla;
  /** Shown in a card after a successful operation. */
  @ContentChild('detalle') readonly detalle?: Plantilla;
  /** Shown below the detail, for every result. */
  @ContentChild('pie') readonly pie?: Plantilla;
}
