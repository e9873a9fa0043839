import { Component, ViewChild, inject } from '@angular/core';
import { FormsModule, NgForm } from '@angular/forms';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { RedirectService } from '../../shared/form/redirect.service';
import { Listado } from '../../shared/list/listado';
import { SelectorComponent } from '../../shared/selector/selector.component';
import type { Entrega, Provincia } from '../programas.resource';
import { PasoDeCanje } from './paso-de-canje';

@Component({ imports: [NumberValidationDirective, FormsModule, ScreenComponent, SelectorComponent], templateUrl: '../views/entrega.html' })
export class EntregaCtrl extends PasoDeCanje {
  private readonly redirect = inject(RedirectService);
  private readonly provincias = new Listado<Provincia>();
  @ViewChild(NgForm) private readonly form?: NgForm;
  readonly datosCanje: Entrega = {};

  constructor() {
    super();
    void this.provincias.cargar(this.resource.getProvincias().then((answer) => answer?.provincias));
  }

  get opciones() {
    return this.provincias.items.map(({ businessPK, description }) => ({ value: businessPK, title: description }));
  }

  get completa(): boolean {
    const { calle, altura, provincia, localidad, cp } = this.datosCanje;
    return [calle, altura, provincia, localidad, cp].every((dato) => String(dato ?? '').trim());
  }

  readonly volver = () => this.redirect.mensajeRedirect('banca.puntosorvalenta.catalogo', this.form, { catalogo: this.canje.catalogo });

  /** A number field that was emptied holds null. */
  readonly continuar = oneAtATime(() => {
    const { piso, telefono, codArea } = this.datosCanje;
    return this.enviar({ ...this.datosCanje, piso: piso ?? '', telefono: telefono ?? '', codArea: codArea ?? undefined });
  });
}
