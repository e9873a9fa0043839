/*
 * Lists the registered contributors, removes them and leads to the form that adds one. The list
 * travels with the navigation: it is taken from `data` if an earlier screen loaded it, and handed
 * to the form so that it can come back from there. Otherwise `pedir` fetches it.
 */
import { Component, inject } from '@angular/core';
import { keepFromAlert } from '../../core/connectivity/untold';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { ViewcomponentDirective } from '../../core/permissions/viewcomponent.directive';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { TandasComponent } from '../../shared/list/tandas.component';
import { Contribuyente, VEPResource } from '../vep.resource';

/** The contributors whose slips the customer may consult and pay. */
@Component({
  imports: [IconComponent, ListadoComponent, ScreenComponent, SecurityDirective, TandasComponent, ViewcomponentDirective],
  templateUrl: '../views/contribuyentes.html',
})
export class ContribuyentesCtrl {
  private readonly resource = inject(VEPResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly data = screenParams<'banca.pagosVEP.VEP-AFIP-Contribuyentes'>().data;
  readonly navigation = inject(NavigationService);

  readonly contribuyentes = new Listado<Contribuyente>();

  constructor() {
    const cargados = this.data?.contribuyentesDisponibles;
    // An empty array counts as loaded, so a customer without contributors causes no second
    // request.
    void this.contribuyentes.cargar(async () => cargados ?? this.pedir());
  }

  nuevaAdhesion(): void {
    // Only a list that has finished loading is passed on. Anything else goes as `undefined`, so
    // that coming back requests the list again instead of taking a partial one as complete.
    const { estado, items } = this.contribuyentes;
    this.navigation.go('banca.pagosVEP.VEP-Adhesion', {
      data: { ...this.data, contribuyentesDisponibles: estado === 'cargado' ? items : undefined },
    });
  }

  readonly eliminar = oneAtATime(async ({ cuit, referencia }: Contribuyente) => {
    const seguro = this.popups.confirm('¿Desea eliminar el contribuyente?', 'Dar de Baja Contribuyente', ['Cancelar', 'Continuar']);
    if (!(await this.whileShown(seguro))) return;
    await this.whileShown(this.resource.bajaContribuyente({ cuit, referencia }));
    // The fresh list is requested after the removal has succeeded. The `catch` covers only this
    // refresh; a failed removal still reaches the caller.
    await this.contribuyentes.quitar((contribuyente) => contribuyente.cuit === cuit, this.pedir()).catch(keepFromAlert);
  });

  /**
   * `tipo: false` asks for the registered contributors; `ConsultaPagoVEPCtrl` uses `true` for the
   * customer's own entry.
   */
  private async pedir() {
    return (await this.resource.getContribuyentes({ tipo: false }))?.contribuyente;
  }
}
