/*
 * Supplies the identity screen with the mobile key's side of the check: the methods on offer, the
 * requests to the bank and the states to go to afterwards. Everything it decides comes from the
 * screen's parameters, and it keeps no state between calls. The screen asks `impedimento` before
 * `medios`, and calls `continuar` only after a passed check.
 */
import { Injectable, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { AutenticacionResource, Respuesta } from './autenticacion.resource';
import type { Desafio, Medio, Metodo, Tarjeta } from './desafio';

/** The identity challenge before a new device gets the mobile key. */
@Injectable()
export class DesafioClaveMovil implements Desafio {
  private readonly resource = inject(AutenticacionResource);
  private readonly navigation = inject(NavigationService);
  private readonly params = screenParams<'banca.autenticacion.tipos'>();

  readonly motivo = 'Detectamos que estás ingresando desde un nuevo dispositivo. Para habilitarlo deberás realizar una validación:';
  /**
   * Reads `params`, so it must be declared below it. With both flags off the list is empty.
   */
  readonly metodos: Metodo[] = [
    ...(this.params.otpCorreoHabilitado ? (['email'] as const) : []),
    ...(this.params.tarjetaCabalHabilitado ? (['tarjeta'] as const) : []),
  ];

  impedimento(metodo: Metodo): string | undefined {
    return metodo === 'email' && !this.params.correoOfuscado
      ? 'No posees ningún correo electrónico habilitado para el envío del código de verificación. Comunicate con tu filial para registrarlo.'
      : undefined;
  }

  medios(metodo: Metodo): Medio[] {
    // Returns exactly one entry, so the screen never shows a list to choose from. The `!` relies
    // on `impedimento` having stopped an e-mail without an address.
    return [{ nombre: metodo === 'email' ? this.params.correoOfuscado! : '' }];
  }

  async solicitarCodigo(): Promise<Respuesta> {
    await this.resource.solicitarOTPCorreo();
    // The bank's answer is not read: a request that doesn't throw counts as accepted, and a
    // failure passes to the caller.
    return { errorCode: 0 };
  }

  /**
   * The method is ignored, because codes for the mobile key come only by e-mail.
   */
  verificarCodigo(_: Metodo, otp: string): Promise<Respuesta> {
    return this.resource.validarSolicitudOTP({ otp });
  }

  verificarTarjeta(tarjeta: Tarjeta): Promise<Respuesta> {
    return this.resource.validarSolicitudTarjetaCabal(tarjeta);
  }

  /**
   * There is no transfer here, so there is no destination to forget.
   */
  olvidarDestino(): void {}

  continuar(): void {
    const { globalBioToken, tokenJWT, tieneByPassActivo } = this.params;
    // Without a biometric token the customer goes to the information screen; with one, straight to
    // the activation, which receives the token.
    if (!globalBioToken) this.navigation.go('banca.clave-movil.info', { byPassAutomatico: true });
    else {
      this.navigation.go('banca.clave-movil.activacion-celular', {
        tokenBiometria: globalBioToken,
        biometriaOk: true,
        tokenJWT,
        tieneByPassActivo,
      });
    }
  }

  salir(): void {
    const { primerIngreso, primerIngresoSF } = this.params;
    // `primerIngresoSF` counts only on a first entry: true leads to 'tyc-activo', false to
    // 'tyc-inactivo'.
    if (!primerIngreso) this.navigation.go('banca.seguridad-movil.menu');
    else this.navigation.go(`banca.primer-ingreso.tyc-${primerIngresoSF ? 'activo' : 'inactivo'}`);
  }
}
