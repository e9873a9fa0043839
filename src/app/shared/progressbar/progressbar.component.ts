import { Component, Input } from '@angular/core';

/** Progress of a long procedure, from 0 to 100. */
@Component({
  selector: 'progressbar',
  template: '<progress class="progressBar" aria-label="Progreso" max="100" [value]="value"></progress>',
})
export class ProgressbarComponent {
  @Input({ required: true }) value!: string | number;
}
