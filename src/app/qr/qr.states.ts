/*
 * Ties each screen name of the QR payment to a path, the type of its parameters and a dynamic
 * import, so that a controller's code loads only when it is asked for. The payment travels from
 * screen to screen as `pago`: the amount screens take a plain `Pago`, while polling, detail,
 * second factor and end take a `PagoElegido`, which already has a chosen method. Screens that
 * cannot work without their parameter name it in `needs`, with the scanner as the way out.
 */
import type { ErrorBody } from '../core/http/error-body';
import { State, screen } from '../core/navigation/states';
import type { Pago, PagoElegido } from './pago';
import type { WalletStatus } from './wallet-modo.service';

/**
 * Must stay equal to the `qr-scan` key below. The scanner takes no parameters, so it can open when
 * a payment's data is gone.
 */
const SCAN = 'qr-scan';

/** These states are outside `banca`, because the same screens work with and without a session. */
export const qrStates = {
  'qr-onboarding': new State<{ walletStatus: WalletStatus; showQRInstructions: boolean }>('screen', undefined, () =>
    import('./entrada/onboarding.ctrl').then((m) => m.QROnboardingCtrl),
  ),
  'qr-scan': screen('/qr-scan', () => import('./entrada/scan.ctrl').then((m) => m.QRScanCtrl)),
  // `qr` serves one visit only (`once`): going back to this screen opens the scanner instead.
  'qr-waiting': screen<{ qr: string }>('/qr-wait', () => import('./entrada/waiting.ctrl').then((m) => m.QRWaitingCtrl))
    .once('qr')
    .needs('qr', SCAN),
  'qr-error': screen<{ error?: ErrorBody; pago?: Pago }>('/qr-error', () => import('./entrada/error.ctrl').then((m) => m.QRErrorCtrl)),
  'modo-qr-open-amount': screen<{ pago: Pago }>('/modo-qr-open-amount', () =>
    import('./monto/open-amount.ctrl').then((m) => m.ModoQROpenAmountCtrl),
  ).needs('pago', SCAN),
  'modo-qr-amount': screen<{ pago: Pago }>('/modo-qr-amount', () => import('./monto/amount.ctrl').then((m) => m.ModoQRAmountCtrl)).needs(
    'pago',
    SCAN,
  ),
  'modo-payment-polling-sp-v2': screen<{ pago: PagoElegido }>('/modo-payment-polling-sp-v2', () =>
    import('./cobro/polling.ctrl').then((m) => m.ModoQRPaymentPollingCtrl),
  ).needs('pago', SCAN),
  'modo-payment-detail': screen<{ pago: PagoElegido }>('/modo-payment-detail', () =>
    import('./cobro/detail.ctrl').then((m) => m.ModoQRPaymentDetailCtrl),
  ).needs('pago', SCAN),
  'qr-modo-second-factor-payment': screen<{ pago: PagoElegido }>('/modo-qr-segundo-factor', () =>
    import('./cobro/second-factor.ctrl').then((m) => m.ModoQRSecondFactorPaymentCtrl),
  )
    .once('pago')
    .needs('pago', SCAN),
  'qr-modo-payment-end': screen<{ pago: PagoElegido; mensaje: string }>('/modo-payment-end', () =>
    import('./cobro/end.ctrl').then((m) => m.ModoQRPaymentEndCtrl),
  ).needs('pago', SCAN),
};
