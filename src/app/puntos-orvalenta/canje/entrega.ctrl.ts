/*
 * Collects the delivery details of a reward and sends the exchange with them. The provinces come
 * from the bank and fill the selector, while the form writes into `datosCanje`. Sending is left to
 * the base class.
 */
import { Component } from '@angular/core';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { SelectorComponent } from '../../shared/selector/selector.component';
import type { DatosDeEntrega } from '../programas.resource';
import { PasoDeCanje } from './paso-de-canje';

/** Sends digits as a number. Texts such as the floor "PB" stay as they are, and so do numbers too long for JavaScript. */
function comoNumero(escrito?: string | number): string | number | undefined {
  const texto = escrito?.toString().trim();
  // "12" becomes 12 and "011" becomes 11, while an empty or missing value stays as it is. Fifteen
  // digits are below the largest integer that a number holds exactly.
  return /^-?\d{1,15}$/.test(texto ?? '') ? Number(texto) : texto;
}

@Component({ imports: [NumberValidationDirective, FormsModule, ScreenComponent, SelectorComponent], templateUrl: '../views/entrega.html' })
export class EntregaCtrl extends PasoDeCanje {
  /**
   * `resource` can be used here because the fields of the base class are set before these.
   */
  readonly provincias = new Listado(async () => (await this.resource.getProvincias())?.provincias).pedirSiFalta();
  readonly datosCanje: DatosDeEntrega = { telefono: '' };

  get opciones() {
    return this.provincias.items.map(({ businessPK, description }) => ({ value: businessPK, title: description }));
  }

  readonly continuar = oneAtATime(() => {
    const { piso = '', codArea, telefono } = this.datosCanje;
    // The converted values come after the spread so that they replace the typed ones.
    return this.enviar({ ...this.datosCanje, piso: comoNumero(piso), codArea: comoNumero(codArea), telefono: comoNumero(telefono) });
  });
}
