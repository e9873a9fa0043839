/*
 * Closes the deposit with a result screen: the bank's message, the deposit's data and the ways
 * out. The message arrives as a screen parameter, while the data is still the object in
 * DepositoService, so the service must not be emptied before this screen is created. From here the
 * user starts another cheque, goes home or, where allowed, shares the data as text.
 */
import { Component, inject } from '@angular/core';
import { Platform } from '../../../../platform/platform';
import { formatAmount } from '../../../core/money';
import { NavigationService, screenParams } from '../../../core/navigation/navigation.service';
import { IconComponent } from '../../../core/screen/icon.component';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { ResultComponent } from '../../../shared/result/result.component';
import { frase } from '../../../shared/textos';
import { OperadorService } from '../operador.service';
import { DatosDepositoComponent } from './datos-deposito.component';
import { DepositoService } from './deposito.service';

@Component({
  imports: [DatosDepositoComponent, IconComponent, ResultComponent, ScreenComponent],
  template: `
    <app-screen titulo="Cheque Digitalizado">
      @if (compartible) {
        <button barra type="button" class="boton-barra" aria-label="Compartir" (click)="generarComprobanteOperacion()">
          <app-icon name="share" />
        </button>
      }
      <app-result icono="2" [mensaje]="mensajeEstado" />
      <app-datos-deposito class="tarjeta" [deposito]="deposito" />
      <button type="button" class="boton" (click)="service.goToNuevaCaptura()">Nueva Captura</button>
      <button type="button" class="boton secundario" (click)="goHome()">Ir al inicio</button>
    </app-screen>
  `,
})
export class ChequeDepositadoCtrl {
  private readonly platform = inject(Platform);
  private readonly navigation = inject(NavigationService);
  readonly service = inject(DepositoService);

  readonly mensajeEstado = screenParams<'banca.cheques.chequeDepositado'>().mensajeEstado;
  /**
   * The reference is taken once. When goHome() or goToNuevaCaptura() gives the service a new
   * object, this screen goes on showing the finished deposit until it is left.
   */
  readonly deposito = this.service.deposito;
  /** An operator can send the deposit's data to an administrator, who must authorize it. */
  readonly compartible = this.platform.installedOn === 'android' && !inject(OperadorService).esAdministrador;

  /**
   * Unlike goToNuevaCaptura(), which keeps the account and kind of operation, this drops
   * everything, pictures included.
   */
  goHome(): void {
    this.service.descartar();
    this.navigation.go('banca.cuentas');
  }

  generarComprobanteOperacion(): void {
    const { nroCheque, cuenta, tipoOperacion, monto } = this.deposito;
    // One line for each fact. Dots are removed from the formatted amount, so a text like 1.234,56
    // is shared as 1234,56.
    const lineas = [
      `Nro de cheque: ${nroCheque}`,
      frase`Cuenta de Depósito: ${cuenta?.tipoYcuentaFormateada}`,
      frase`Tipo de operación: ${tipoOperacion?.descripcion}`,
      `Monto: ${cuenta?.simboloMoneda} ${formatAmount(monto).replaceAll('.', '')}`,
    ];
    // A rejected share is ignored on purpose: the deposit is already made, and the screen stays as
    // it was.
    this.platform.pages.share(lineas.join('\n'), 'Deposito constituido').catch(() => undefined);
  }
}
