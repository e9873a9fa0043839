/*
 * Takes the amount for buying fund units and has the bank validate it. Accounts and funds are
 * requested as soon as the screen opens. On submission the amount is first compared with the
 * balance of the chosen linked account, and just an amount that passes is sent for validation
 * through the inherited `verificar`.
 */
import { Component, inject } from '@angular/core';
import { SETTINGS } from '../../../settings';
import { MediaService } from '../../core/media/media.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { SaldoService } from '../../shared/comprobaciones/saldo.service';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { MontoComponent } from '../../shared/monto/monto.component';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { CuentaComitenteComponent } from '../comun/cuenta-comitente.component';
import { controlEncuesta } from '../encuesta/control-encuesta';
import { FondoComunDeInversionCtrl } from './fondo-comun-de-inversion.ctrl';
import { PlainTextPipe } from './plain-text.pipe';
import { VerificarFondoComponent } from './verificar-fondo.component';

@Component({
  imports: [
    CuentaComitenteComponent,
    CuentaComponent,
    DatoComponent,
    FormsModule,
    HtmlDirective,
    InformacionComponent,
    MontoComponent,
    PlainTextPipe,
    ScreenComponent,
    SelectorComponent,
    VerificarFondoComponent,
  ],
  templateUrl: './views/suscribir-fci.html',
})
export class SuscribirFciCtrl extends FondoComunDeInversionCtrl {
  private readonly saldos = inject(SaldoService);
  readonly media = inject(MediaService);

  readonly paginas = SETTINGS.investorPages;
  /**
   * Null until an amount has been entered.
   */
  monto: number | null = null;

  constructor() {
    super('suscribir');
    // Neither load waits for the other, so the lists may arrive in either order.
    void this.cargarCuentas(controlEncuesta('banca.cuentaComitente.suscribir'));
    void this.cargarFondos();
  }

  /**
   * Needs an amount and a linked account, which the code takes for granted here. `oneAtATime`
   * wraps the whole sequence, message included. An amount above the balance ends with that
   * message, without a request to the bank.
   */
  readonly validarSuscripcion = oneAtATime(async () => {
    const importe = this.monto!;
    if (this.saldos.saldoInsuficiente(this.cuentaVinculada!.saldo, importe)) {
      await this.popups.inform('El importe a suscribir es mayor al saldo de la cuenta');
    } else {
      await this.verificar(importe, this.comitentes.validarSuscripcionFCI({ ...this.pedido, importe }));
    }
  });
}
