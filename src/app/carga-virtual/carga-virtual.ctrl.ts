/*
 * Lets the customer choose a category and then a company, and passes both on as the start of a
 * top-up. The categories are requested on creation, the companies each time a category is chosen.
 * Both requests wait for the debit card number, which is part of their address.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { TarjetaDebito } from '../shared/adhesiones/tarjeta-debito';
import { FormsModule } from '../shared/form/forms.module';
import { InformacionComponent } from '../shared/informacion/informacion.component';
import { Listado } from '../shared/list/listado';
import { VacioComponent } from '../shared/list/vacio.component';
import { SelectorComponent } from '../shared/selector/selector.component';
import { CargaVirtualResource, Empresa, Rubro } from './carga-virtual.resource';

/** Where a top-up starts: a category, then one of its companies. */
@Component({
  imports: [FormsModule, InformacionComponent, ScreenComponent, SelectorComponent, VacioComponent],
  templateUrl: './views/carga-virtual.html',
})
export class CargaVirtualCtrl {
  private readonly resource = inject(CargaVirtualResource);
  private readonly navigation = inject(NavigationService);
  readonly tarjeta = inject(TarjetaDebito);
  readonly user = inject(UserService).user;

  readonly rubros = new Listado<Rubro>();
  readonly empresas = new Listado<Empresa>();
  rubro: Rubro | null = null;
  empresa: Empresa | null = null;

  constructor() {
    void this.rubros.cargar(() => this.pedirRubros());
  }

  /**
   * Each option carries the whole category as its value, so a selection gives elegirRubro the
   * object itself and no lookup by code is needed.
   */
  get opcionesRubro() {
    return this.rubros.items.map((value) => ({ value, title: value.descripcionRubro }));
  }

  get opcionesEmpresa() {
    return this.empresas.items.map((value) => ({ value, title: value.nombreEmpresa }));
  }

  /**
   * Drops the chosen company, since it belongs to the category that is about to change. Otherwise
   * a company of the old category could be sent on with a new one.
   */
  readonly abrirRubros = () => void (this.empresa = null);

  elegirRubro(rubro: Rubro): void {
    this.rubro = rubro;
    void this.empresas.cargar(() => this.pedirEmpresas(rubro));
  }

  /**
   * Both choices must have been made: the assertions only quiet the type checker, and a null would
   * travel on to the next screen.
   */
  continuar(): void {
    this.navigation.go('banca.cargavirtual.listado', { carga: { rubro: this.rubro!, empresa: this.empresa! } });
  }

  private async pedirRubros() {
    return (await this.resource.getRubros({ numeroTarjeta: await this.tarjeta.numero }))?.rubros;
  }

  /**
   * The code is renamed to rubro because that is the name of the placeholder in the request's
   * path. An empty answer gives undefined instead of a list.
   */
  private async pedirEmpresas({ codigoRubro: rubro }: Rubro) {
    return (await this.resource.getEmpresas({ numeroTarjeta: await this.tarjeta.numero, rubro }))?.empresas;
  }
}
