/*
 * Rejects a received DEBIN with the reason the customer selects. The DEBIN arrives as `debinData`;
 * success opens the result screen with a rejection flag, while a failure gives a notice and leaves
 * the customer here to try again.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { FormsModule } from '../../shared/form/forms.module';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { AvisosDebin } from '../avisos-debin.service';
import { DebinResource } from '../debin.resource';

@Component({
  imports: [FormsModule, ScreenComponent, SelectorComponent],
  templateUrl: './views/rechazo-debin.html',
})
export class RechazoDebinCtrl {
  private readonly resource = inject(DebinResource);
  private readonly avisos = inject(AvisosDebin);
  private readonly whileShown = whileShown();
  private readonly debin = screenParams<'banca.motivoRechazoDebin'>().debinData;
  private readonly navigation = inject(NavigationService);

  readonly motivos = [
    { value: '10', title: 'Rechaza' },
    { value: '11', title: 'Desconoce el DEBIN' },
  ];
  /**
   * Undefined until the customer selects a reason; `rechazarDebin` then sends "10", the first
   * entry of `motivos`.
   */
  motivo?: string;

  readonly volver = () => this.navigation.go('banca.solicitudRecibidaDesdeAceptacion', { debin: this.debin });

  readonly rechazarDebin = oneAtATime(() => {
    const { comprador, idDebin, importeValue: monto } = this.debin;
    const rechazo = this.resource.rechazarDebin({ idCuentaOrigen: comprador?.idCuentaBanca, idDebin, monto, motivo: this.motivo ?? '10' });
    // The failure handler is the second argument of `then`, so it covers only the request and not
    // an error thrown by the navigation. After a refusal the returned promise still resolves.
    return this.whileShown(rechazo).then(
      () => this.navigation.go('banca.debinCreado', { debinData: { rechazoDebin: true } }),
      (fallo) => void this.avisos.mostrarAviso(fallo),
    );
  });
}
