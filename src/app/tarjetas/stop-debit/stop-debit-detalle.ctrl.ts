/*
 * Takes the debits chosen on the list, creates one operation for all of them and goes on to the
 * second factor with the result. The customer can also return to the list to change the choice, or
 * leave for the accounts. Nothing is sent to the bank until `continuar` runs.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { crearOperacion } from '../../segundo-factor';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { ConSignoPipe } from '../../shared/formats/importes';
import { LECTURA } from '../firma/firmas';
import { TarjetasResource } from '../tarjetas.resource';

/** Confirms one or several debits to stop. */
@Component({
  imports: [ConfirmacionComponent, ConSignoPipe, DatoComponent, ScreenComponent],
  templateUrl: './views/stop-debit-detalle.html',
  styles: 'dl + dl { padding-top: 12px; border-top: 1px solid var(--linea) }',
})
export class StopDebitDetalleCtrl {
  private readonly resource = inject(TarjetasResource);
  private readonly navigation = inject(NavigationService);
  private readonly user = inject(UserService).user;
  private readonly whileShown = whileShown();
  readonly reqDetalle = screenParams<'banca.tarjetas-stop-debit-detalle'>().reqDetalle;

  readonly continuar = oneAtATime(async () => {
    // Only the two identifying fields of each debit are sent. The origin is the first account
    // whose `moneda` is 1, as a number or a text: with currencies "2", "1", "1" the second account
    // is taken. Without a match, or without accounts, the id is 0. The call isn't awaited here;
    // `crearOperacion` receives its pending result.
    const creacion = this.resource.aceptarTyC({
      listaStopDebit: this.reqDetalle.map(({ id, cuentaTarjeta }) => ({ id, cuentaTarjeta })),
      idCuentaOrigen: this.user.cuentas?.find(({ moneda }) => Number(moneda) === 1)?.id ?? 0,
    });
    // `entrega` is what the next screen works with, so the navigation has to wait for it.
    const entrega = await this.whileShown(crearOperacion(creacion, LECTURA));
    this.navigation.go('banca.tarjetas-stop-debit-segundo-factor', { entrega });
  });

  /**
   * Hands over just the flag that keeps the list's notice from appearing again, not the debits
   * ticked before.
   */
  readonly editarStopDebit = () => this.navigation.go('banca.tarjetas-stop-debit', { editarStopDebit: true });
  readonly cancelar = () => this.navigation.go('banca.cuentas');
}
