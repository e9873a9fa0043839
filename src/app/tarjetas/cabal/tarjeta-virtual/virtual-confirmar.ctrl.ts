/*
 * Shows the data of a virtual card before it is created and leads to three places. `confirmar`
 * waits for the signature request and hands its result, with the card's data, to the next screen.
 * `editar` returns to the form, and `cancelar` to the virtual card screen. The data comes from the
 * navigation parameters and isn't changed here.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../../core/navigation/navigation.service';
import { oneAtATime } from '../../../core/one-at-a-time';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { ConfirmacionComponent } from '../../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../../shared/dato/dato.component';
import { FormatAccountWithDashPipe, UltimosCuatroPipe } from '../../../shared/formats/cuentas';
import { LeidoComponent } from '../../../shared/leido/leido.component';
import { pedirFirma } from '../firmar';
import { PesosComponent } from '../pesos.component';

@Component({
  imports: [
    ConfirmacionComponent,
    DatoComponent,
    FormatAccountWithDashPipe,
    LeidoComponent,
    PesosComponent,
    ScreenComponent,
    UltimosCuatroPipe,
  ],
  templateUrl: './views/virtual-confirmar.html',
})
export class VirtualConfirmarCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly pedirFirma = pedirFirma();
  readonly params = screenParams<'banca.tarjeta-cabal-tvirtual-crear-confirmar'>();

  readonly confirmar = oneAtATime(async () => {
    // Must finish before navigating: if it rejects, the line below doesn't run and the customer
    // stays here.
    const entrega = await this.pedirFirma();
    this.navigation.go('banca.tarjeta-cabal-tvirtual-crear-sf', { tvirtual: this.params.tdata, entrega });
  });

  /**
   * The physical card goes back without the limit, so the form starts again from its own default.
   */
  readonly editar = () =>
    this.navigation.go('banca.tarjeta-cabal-tvirtual-crear', { tarjetaSeleccionada: this.params.tarjetaSeleccionada });
  readonly cancelar = () => this.navigation.go('banca.tarjeta-cabal-tvirtual');
}
