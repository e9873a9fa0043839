/*
 * Ties each signing state to its texts, to the request that carries the signed factor and to the
 * state that follows. The signing screen picks its entry by the current state and calls `firmar`
 * with the factor and its own parameters. Those same parameters then go on to `sigue`.
 */
import { inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import type { StateName } from '../../core/navigation/states';
import type { CuentaModo } from '../../shared/modo/medios';
import { ModoAdhesionService } from '../adhesion.service';
import { ModoCancelacionService, ReembolsoParams } from '../cancelacion/cancelacion.service';
import { Edicion, ModoMediosPagoService } from '../medios-pago/medios-pago.service';
import type { ModoFirmaDTO } from './desafio';

/** Parameters of each signing screen. */
export interface FirmaParams {
  'banca.modo.ob.firmar-billetera': object;
  'banca.modo.medios-pago.firmar': Edicion;
  'banca.modo.medios-pago.firmar-favorita': { cuenta: CuentaModo };
  'banca.modo.firmar-desvinculacion': object;
  'banca.modo.cancelacion.firmar-devolucion': ReembolsoParams;
}

/**
 * `Params` is what the signing state receives, so `firmar` gets its data from the navigation and
 * not from a shared field.
 */
export interface FirmaModo<Params> {
  titulo: string;
  boton: string;
  /** Screen that "Cancelar" opens; by default the wallet's home. */
  cancelar?: StateName;
  /** Sends the signed request. May use `inject`, but only before its first `await`. */
  firmar: (firma: ModoFirmaDTO, params: Params) => Promise<unknown>;
  /** The state that follows, with the same parameters. */
  sigue: StateName;
}

/**
 * The mapped type asks for one entry for each key of `FirmaParams`, and checks each `firmar`
 * against the parameters of its own state.
 */
export const firmas: { [State in keyof FirmaParams]: FirmaModo<FirmaParams[State]> } = {
  'banca.modo.ob.firmar-billetera': {
    titulo: 'Confirmar medios de pago',
    boton: 'Firmar',
    cancelar: 'banca.cuentas',
    firmar: async (firma) => {
      // Both services are taken here, ahead of the first `await`, because `inject` fails after it.
      const medios = inject(ModoMediosPagoService);
      const navigation = inject(NavigationService);
      await inject(ModoAdhesionService).validarFirma(firma);
      // The wallet is signed now, even if saving its payment methods fails: the customer must not go back.
      navigation.forgetWay();
      // Uses the choice kept during the registration, which the service clears only after a
      // success. A failure here also rejects `firmar`.
      await medios.guardarCuentasYTarjetasVEXOMODO();
    },
    sigue: 'banca.modo.exito.onboarding',
  },
  'banca.modo.medios-pago.firmar': {
    titulo: 'Modificar medios de pago',
    boton: 'Modificar',
    // Only one kind is edited at a time, so a filled `cuentas` means accounts and an empty one
    // means cards. Accounts also need the original list, since only the differences are sent;
    // cards are sent whole.
    firmar: (firma, { mediosPagoSrc, mediosPagoView: { cuentas, tarjetas } }) =>
      cuentas.length
        ? inject(ModoMediosPagoService).vincularDesvincularCuentas(mediosPagoSrc.cuentas, cuentas, firma)
        : inject(ModoMediosPagoService).vincularDesvincularTarjetas(tarjetas, firma),
    sigue: 'banca.modo.exito.medios-pago',
  },
  'banca.modo.medios-pago.firmar-favorita': {
    titulo: 'Modificar tu cuenta favorita',
    boton: 'Modificar',
    firmar: (firma, { cuenta }) => inject(ModoMediosPagoService).cambiarCuentaFavorita(cuenta, firma),
    sigue: 'banca.modo.exito.cambio-favorita',
  },
  'banca.modo.firmar-desvinculacion': {
    titulo: 'Desvincular billetera',
    boton: 'Firmar',
    firmar: (firma) => inject(ModoAdhesionService).desvincularBilletera(firma),
    sigue: 'banca.modo.exito.desvincular-billetera',
  },
  'banca.modo.cancelacion.firmar-devolucion': {
    titulo: 'Confirmar devolución',
    boton: 'Firmar',
    firmar: (firma, { pago, qr }) => inject(ModoCancelacionService).firmarCancelacion(pago, qr, firma),
    sigue: 'banca.modo.cancelacion.confirmada',
  },
};
