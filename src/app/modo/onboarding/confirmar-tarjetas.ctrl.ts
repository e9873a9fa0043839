import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import type { TarjetaModo } from '../../shared/modo/medios';
import { MediosElegidosComponent } from '../medios-pago/medios-elegidos.component';
import { ModoMediosPagoService } from '../medios-pago/medios-pago.service';

@Component({
  imports: [ConfirmacionComponent, MediosElegidosComponent, ScreenComponent],
  template: `
    <app-screen titulo="Confirmar medios de pago" [volver]="volver">
      <app-confirmacion titulo="Verificá los datos" [editar]="volver" [confirmar]="continuar"
        ><medios-elegidos [tarjetas]="tarjetas"
      /></app-confirmacion>
    </app-screen>
  `,
})
export class ConfirmarTarjetasCtrl {
  private readonly medios = inject(ModoMediosPagoService);
  private readonly navigation = inject(NavigationService);

  readonly tarjetas: TarjetaModo[] = screenParams<'banca.modo.ob.confirmar-tarjetas'>().tarjetas;
  readonly volver = (): void => this.navigation.go('banca.modo.ob.seleccionar-tarjetas', { elegidas: this.tarjetas });

  readonly continuar = oneAtATime((): void => {
    this.medios.tarjetasOnboarding = this.tarjetas;
    this.navigation.go('banca.modo.ob.firmar-billetera');
  });
}
