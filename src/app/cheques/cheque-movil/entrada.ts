/*
 * Decides whether a customer may enter the cheque screens and which one opens first. digitalizar()
 * starts a new deposit and checks the device and the bank's permission before it calls entrar(),
 * which can also be called directly for the other destinations. entrar() asks for the terms in one
 * way for companies and in another for persons, then opens either the terms or the destination.
 * For companies it also fills OperadorService and the camera settings on the way.
 */
import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { CONST_CORE } from '../../core/config/const-core';
import { evenIfRefused, takeReason } from '../../core/http/outcome';
import { NavigationService } from '../../core/navigation/navigation.service';
import { PopupService } from '../../core/popup/popup.service';
import { UserService } from '../../core/user/user.service';
import { CameraService } from '../../shared/camera/camera.service';
import { ChequesResource, Terminos } from '../cheques.resource';
import { DepositoService } from './deposito/deposito.service';
import { OperadorService } from './operador.service';

/** The screens that open only after the terms are accepted. */
export const DESTINOS = {
  constituirdeposito: 'banca.cheques.constituirdeposito',
  pendientes: 'banca.cheques.pendientes',
  digitalizados: 'banca.cheques.digitalizados',
} as const;

export type Origen = keyof typeof DESTINOS;

const { generico, genericoExtendido } = CONST_CORE.mensajeError;

/** The entry to "Cheque Móvil": requests the operator's permissions, and opens the terms first if they must be accepted. */
@Injectable({ providedIn: 'root' })
export class EntradaChequeMovil {
  private readonly resource = inject(ChequesResource);
  private readonly operador = inject(OperadorService);
  private readonly deposito = inject(DepositoService);
  private readonly camera = inject(CameraService);
  private readonly platform = inject(Platform);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly users = inject(UserService);

  async digitalizar(): Promise<void> {
    // Without this, both pictures of an earlier cheque would make DepositoService.capturar() skip
    // the capture and open the last picture screen.
    this.deposito.descartar();
    // parseFloat stops at the second dot: "4.2.2" gives 4.2 and is turned away, "4.4.2" gives 4.4
    // and goes on.
    if (this.platform.installedOn === 'android' && parseFloat((await this.platform.device()).version) < 4.3) {
      return void this.popups.inform('Esta funcionalidad no esta soportada para su versión de Android', '');
    }
    try {
      // entrar() reports its own failures, so the catch below is there for the permission request.
      if ((await this.resource.checkHabilitacionbyAdhType())?.habilitado) await this.entrar('constituirdeposito');
      else this.rechazar(genericoExtendido);
    } catch (fallo) {
      void this.popups.failure(fallo, generico, '');
    }
  }

  async entrar(origen: Origen): Promise<void> {
    try {
      const terminos = await (this.users.user.tipo === 'empresa' ? this.deEmpresa() : this.dePersona());
      // A refused company was already informed and sent to its accounts by rechazar(), so nothing
      // may be opened after that.
      if (!terminos) return;
      // The terms open only if there are accounts and the bank asks for acceptance. The origin
      // goes along so that the destination can still be found after the signature.
      if (terminos.cuentas && terminos.solicitarTerminosYCondiciones) this.navigation.go('banca.cheques.terminosYcondiciones', { origen });
      else this.navigation.go(DESTINOS[origen]);
    } catch (fallo) {
      void this.popups.failure(fallo, generico, '');
    }
  }

  private async deEmpresa(): Promise<Terminos | void> {
    const respuesta = await evenIfRefused(this.resource.getAccountsAndPermissions());
    if (respuesta?.errorMessage !== 'OK') return this.rechazar(takeReason(respuesta));
    const { imagenResolucionWidth: width, imagenResolucionHeight: height, imagenCompresion: compresion } = respuesta;
    const terminos = respuesta.cuentasPorOperador ?? {};
    this.camera.setRemoteSetting({ width, height, compresion });
    // This must happen before entrar() navigates: the form, the filter and the pending list read
    // the accounts or the administrator flag once, when they are created.
    this.operador.recordar(terminos);
    return terminos;
  }

  private async dePersona(): Promise<Terminos | undefined> {
    const respuesta = await this.resource.checkearTerminosYcondiciones();
    // An answer without terms becomes {}, which passes the check in entrar() and leads straight to
    // the destination. A missing answer stays undefined and stops there.
    return respuesta && (respuesta.terminosYCondiciones ?? {});
  }

  private rechazar(motivo: string): void {
    void this.popups.inform(motivo, '');
    this.navigation.go('banca.cuentas');
  }
}
