/*
 * Drives the eCheq screens up to their signing requests and compares the path and body sent with
 * literal values. A request test mounts a controller with `pantalla`, calls its method with
 * `void`, and then answers through `responder`, which hands back the request that it matched. The
 * order matters: the method waits for that answer, so awaiting it first would block the test. What
 * follows the answer, a navigation or a popup, is read from the mocks afterwards.
 */
import { describe, expect, it } from 'vitest';
import { enviar, isHeldBack } from '../../../testing/app';
import { pantalla, unCheque } from '../../../testing/echeq';
import { EcheqAdhesionCtrl } from '../adhesion/echeq-adhesion.ctrl';
import { EcheqAnularCtrl } from '../anulacion/echeq-anular.ctrl';
import { EcheqDecisionCtrl } from '../decision/echeq-decision.ctrl';
import { EcheqEmitirCtrl } from '../emision/echeq-emitir.ctrl';
import { Emision, nuevaEmision } from '../emision/emision';
import { EcheqEndosarCtrl } from '../endoso/echeq-endosar.ctrl';
import { EcheqHabilitarCuentaCtrl } from '../habilitacion/echeq-habilitar-cuenta.ctrl';

/**
 * Answer to the create calls where the request is what counts; no assertion reads these two
 * values.
 */
const enviada = { idOperacion: 9, errorMessage: 'Enviada' };
/**
 * The number has hyphens on purpose: an issue must send it as 27200000019, an endorsement as
 * 27-20000001-9.
 */
const beneficiario = { benefCuitCuil: '27-20000001-9', benefCuitCuilTipo: 'CUIL', benefRazonSocial: 'Marta' };

// The button's 'n' has to arrive as the boolean false in both places, not as the letter.
it('the adhesion has its choice in the path and in the body', async () => {
  const { ctrl, responder } = await pantalla(EcheqAdhesionCtrl, 'banca.echeq.adhesionEcheq');
  void ctrl.generarOperacionFirmaTerminosYCondiciones('n');
  expect((await responder('/firmarTerminosYCondiciones/false', enviada)).body).toEqual({ conFirma: false });
});

it('an account is enabled with its holder and its branch', async () => {
  // Branch and holder have different postcodes and streets, so a mix-up between the `suc...` and
  // `emisor...` fields makes the comparison fail.
  const sucursalEmisora = { codPostal: '1004', domicilio: 'San Martín 1', nombre: 'Central', provincia: 'CF' };
  const titular = { cuit: '30', razonSocial: 'Molinos', codPostal: '1043', domicilio: 'Calle 2' };
  const cuenta = { id: '5', idCuentaDidivi: 6, tipoYcuentaFormateada: 'CC$ 1', cbu: '12-34', sucursal: 5, altaCuenta: 'ayer' };
  // The holder's data lies flat on the account, while the branch stays nested, as the controller
  // reads them.
  const params = { cuenta: { ...cuenta, ...titular, sucursalEmisora } };
  const { ctrl, responder } = await pantalla(EcheqHabilitarCuentaCtrl, 'banca.echeq.habilitarCuentaDetalle', params);
  void ctrl.generarOperacionHabilitarCuenta('s');
  // Branch 5 is padded to '0005' and the CBU '12-34' loses its hyphen. The choice appears in the
  // path alone: `toEqual` would fail if `conFirma` were still in the body.
  expect((await responder('/habilitarCuenta/true', enviada)).body).toEqual({
    idCuentaDidivi: 6, emisorCuit: '30', emisorRazonSocial: 'Molinos', idCuenta: '5', fechaAltaCuenta: 'ayer', detalleCuenta: 'CC$ 1',
    emisorCodPostal: '1043', emisorCbu: '1234', emisorDomicilio: 'Calle 2',
    sucCodigo: '0005', sucCodPostal: '1004', sucDomicilio: 'San Martín 1', sucNombre: 'Central', sucProvincia: 'CF',
  }); // prettier-ignore
});

describe('an issue', () => {
  // `nuevaEmision()` comes first so that the values after it win. The amount has a thousands group
  // and a zero in its cents, which shows up errors in either format: 1007.05 in the request,
  // 1.007,05 on screen.
  const cheque = {
    ...nuevaEmision(), ...beneficiario, cuenta: { id: '5', simboloMoneda: 'U$S' }, importe: 1007.05, concepto: { businessPK: 'VAR' },
    tipoCheque: 'ECHD', fechaPago: '2027-01-01', motivoPago: 'Factura 1', emailBeneficiario: '',
  } as Emision; // prettier-ignore

  it.each<[Partial<Emision>, string | undefined]>([
    [{ importe: 1 }, undefined],
    [{ importe: 0.99 }, 'Ingresar un monto de U$S 1,00 o más'],
    [{ benefCuitCuil: undefined, concepto: undefined }, 'Completar “Beneficiario” para continuar.'],
    [{ emailBeneficiario: `${'x'.repeat(150)}@a.com` }, 'Ingrese un correo electrónico de hasta 150 caracteres.'],
  ])('with %j lacks: %s', async (entrada, falta) => {
    const { screen } = await pantalla(EcheqEmitirCtrl, 'banca.echeq.emitir', { cheque: { ...cheque, ...entrada } });
    // With nothing lacking there is no message, so the optional chain gives the undefined of the
    // first row.
    expect((await enviar(screen))?.trim()).toBe(falta);
  });

  it('goes out as the bank wants it, and shows the currency of its account', async () => {
    const { ctrl, responder, navigation } = await pantalla(EcheqEmitirCtrl, 'banca.echeq.emitirDetalle', { cheque });
    void ctrl.generarOperacionEmitir('s');
    // The date turns from 2027-01-01 into 01/01/2027, the amount becomes text and an empty email
    // becomes null. The loop below then expects the same amount row on the confirmation and in the
    // detail handed to the signing screen.
    expect((await responder('/emitir/true', enviada)).body).toEqual({
      cuenta: '5', benefCuitCuilTipo: 'CUIL', benefCuitCuil: '27200000019', benefRazonSocial: 'Marta', importe: '1007.05', concepto: 'VAR',
      tipoCheque: 'ECHD', fechaPago: '01/01/2027', caracter: 'A la orden', modo: 'S', motivoPago: 'Factura 1', emailBeneficiario: null,
      nroOrden: '00001',
    }); // prettier-ignore
    for (const filas of [ctrl.datos, navigation.go.mock.calls[0][1].detalle])
      expect(filas).toContainEqual(['Importe', 'U$S 1.007,05', { monto: true }]);
  });
});

it('an endorsement keeps the hyphens of all three numbers', async () => {
  // `unCheque()` supplies the present beneficiary, and the `benef...` fields become the new one,
  // so the body must keep the two apart.
  const params = { cheque: { ...unCheque(), ...beneficiario } };
  const { ctrl, responder } = await pantalla(EcheqEndosarCtrl, 'banca.echeq.endosarDetalle', params);
  void ctrl.generarOperacionEndosar('n');
  expect((await responder('/endosar/false', enviada)).body).toEqual({
    nroCheque: '77', fechaPago: '10/05/2026', monto: 1234.56, cuitCuilCdiEmisor: '30-70000000-8', emisor: 'Aceros <b>SA</b>',
    tipoDocNuevoBeneficiario: 'CUIL', docNuevoBeneficiario: '27-20000001-9', nuevoBeneficiario: 'Marta',
    tipoDocBeneficiario: 'CUIT', docBeneficiario: '30-71234567-1', beneficiario: 'Molinos', cmc7: '0720011043000', chequeId: 'ABC',
  }); // prettier-ignore
});

describe('a cancellation', () => {
  // Mounts the confirmation anew for each case, with its account lookup still unanswered.
  const anular = () => pantalla(EcheqAnularCtrl, 'banca.echeq.anularDetalle', { cheque: { ...unCheque(), motivoAnulacion: 'Error' } });

  it('waits for the issuing account', async () => {
    const { ctrl, responder, botones } = await anular();
    // The second button stays held back until the lookup by CBU has brought an account, because
    // the request needs that account's id.
    expect(isHeldBack(botones('.botones')[1])).toBe(true);
    await responder('/cuentaPorCbu?cbu=0720034500000001234567', { cuenta: { id: '5' } });
    expect(isHeldBack(botones('.botones')[1])).toBe(false);
    void ctrl.generarOperacionAnular('s');
    // The looked-up id '5' goes out as the number 5. Unlike the endorsement, this request keeps
    // the date as 2026-05-10.
    expect((await responder('/anular/true', enviada)).body).toEqual({
      numeroCheque: '77', fechaPago: '2026-05-10', monto: 1234.56, emisorBeneficiario: 'Aceros <b>SA</b>', tipoDocEmisor: 'CUIT',
      cuitCuilCdi: '30-70000000-8', docEmisor: '30-70000000-8', cmc7: '0720011043000', idCheque: 'ABC', motivo: 'Error', cuentaEmisora: 5,
    }); // prettier-ignore
  });

  it.each([
    [{ mensaje: 'Sin cuenta' }, 400, 'Sin cuenta'],
    [{}, 200, 'Momentáneamente'],
  ])('after the lookup %j is not offered until that has been tried again', async (body, status, dicho) => {
    const { element, responder, botones } = await anular();
    // An answer with status 200 but no account must count as a failed lookup too, just like the
    // 400.
    await responder('/cuentaPorCbu', body, status);
    expect(element.textContent).toContain(dicho);
    // The first button found in `main` must be the retry, and `otros` must be empty: nothing else
    // may be pressed until an account is known.
    const [reintentar, ...otros] = botones('main');
    expect(otros).toEqual([]);
    reintentar.click();
    await responder('/cuentaPorCbu', { cuenta: { id: '5' } });
    expect(isHeldBack(botones('.botones')[1])).toBe(false);
  });
});

describe("a holder's decision", () => {
  // Presses the button with 's', answers the request, and returns the mounted screen together with
  // that request.
  async function decidir(body: object | null, status = 200) {
    const app = await pantalla(EcheqDecisionCtrl, 'banca.echeq.rechazarAcuerdo', { cheque: unCheque() });
    void app.ctrl.decidir('s');
    return { ...app, request: await app.responder('/rechazarAcuerdo/true', body, status) };
  }

  it('stays on its screen when the request fails', async () => {
    const { request, navigation, popups } = await decidir({ mensaje: 'No' }, 400);
    // Hyphens differ within one body: the beneficiary's document goes without them, `cuitCuilCdi`
    // with them.
    expect(request.body).toEqual({
      chequeId: 'ABC', beneficiarioDocumentoTipo: 'CUIT', beneficiarioDocumento: '30712345671', numeroCheque: '77',
      fechaPago: '10/05/2026', amount: 1234.56, solicitante: 'Aceros <b>SA</b>', cuitCuilCdi: '30-70000000-8',
    }); // prettier-ignore
    expect([navigation.go.mock.calls.length, popups.failure.mock.calls.length]).toEqual([0, 1]);
  });

  // These bodies arrive with status 200, the default of `decidir`. A refusal at the top level, a
  // nested one and an empty body must each reach the signing screen marked as an error.
  it.each([[{ errorCode: '-1', errorMessage: 'No' }], [{ crearResponse: { errorMessage: 'No' } }], [null]])(
    'answered %j is an error on the signing screen',
    async (body) => {
      // Takes the first navigation apart into its state and parameters; without a navigation, this
      // destructuring throws and the test fails.
      const [[state, { entrega }]] = (await decidir(body)).navigation.go.mock.calls;
      expect([state, entrega.error]).toEqual(['banca.echeq.rechazarAcuerdo-sf', true]);
    },
  );
});
