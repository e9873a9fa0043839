/*
 * Draws the MODO logo, centred, from a fixed image; it takes no inputs.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'modo-logo',
  template: '<img src="img/MODO-small.svg" alt="Logo MODO" width="112" height="40" />',
  styles: ':host { display: flex; justify-content: center }',
})
export class ModoLogoComponent {}
