/*
 * Builds the address of a Google map picture with a marker on the given place, using the host and
 * the key from the settings.
 */
import { Component, Input } from '@angular/core';
import { SETTINGS } from '../../../settings';

/**
 * Already encoded for an address: `%7C` is the `|` between the parts of a style rule. The rules
 * hide labels and icons that would distract from the streets.
 */
const VIEW = [
  'center=&zoom=16&scale=2&size=400x400&maptype=roadmap',
  'style=feature:poi%7Celement:labels.text%7Cvisibility:off',
  'style=feature:poi.business%7Cvisibility:off',
  'style=feature:road%7Celement:labels.icon%7Cvisibility:off',
  'style=feature:transit%7Cvisibility:off',
].join('&');

/** A picture of the streets around a place. */
@Component({ selector: 'static-map', template: '<img [src]="address" alt="Mapa de Google" />' })
export class StaticMapComponent {
  @Input({ required: true }) latitud!: string | number;
  @Input({ required: true }) longitud!: string | number;

  /**
   * Worked out at each change detection. Equal coordinates give the same text, so the image is not
   * loaded again.
   */
  get address(): string {
    const { staticMapHost, staticMapKey } = SETTINGS;
    const marker = `${this.latitud},${this.longitud}`;
    return `${staticMapHost}/maps/api/staticmap?${VIEW}&key=${staticMapKey}&format=png&visual_refresh=true&markers=${marker}`;
  }
}
