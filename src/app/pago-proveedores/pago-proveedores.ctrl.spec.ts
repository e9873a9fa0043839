/*
 * Tests what the supplier payment form shows and sends, for accounts in this bank and in others.
 * Each test gets a form already filled by `abrir`. The first two then use the returned `enviar`,
 * which continues to the confirmation, creates the payment and gives back the request's body.
 */
import { expect, it } from 'vitest';
import { corriente, empleado, fechaPago } from '../../testing/pagos-de-empresa';
import { openScreen } from '../../testing/screen';
import type { Beneficiario, Confirmacion } from '../transferencias';
import { PagoProveedoresCtrl } from './pago-proveedores.ctrl';
import type { TipoProveedor } from './tipos-proveedor';

async function abrir(tipoTransferencia: TipoProveedor, destino: Beneficiario) {
  const app = await openScreen(PagoProveedoresCtrl, { params: { tipoTransferencia }, user: { tipo: 'empresa' } });
  const { ctrl } = app;
  ctrl.setCuentaOrigen(corriente);
  ctrl.setCuentaDestino(destino);
  ctrl.datos.montoCompleto = 500.5;
  // Writing to a plain field doesn't tell Angular to redraw, so the view is marked by hand.
  app.screen.changeDetectorRef.markForCheck();
  await app.answer('/fechaPago', { fechaPago });
  // Only the kind for other banks makes this further request, which gets an empty list.
  if (ctrl.otroBanco) await app.answer('/20990807', []);
  const enviar = async (path: string) => {
    await ctrl.continuar();
    // Does the confirmation screen's part: it takes the `confirmacion` from the last navigation
    // and calls its `crear`. The "s" comes back as the end of the request's path. The call isn't
    // awaited, since it needs the answer on the next line.
    void (app.navigation.go.mock.lastCall![1].confirmacion as Confirmacion).crear('s');
    return app.answer(path, {});
  };
  return { ...app, enviar };
}

it('in the bank it goes with the day of Buenos Aires, and above a limit that is only shown', async () => {
  const { enviar, answer, text, element } = await abrir('terceroMismoBancoProveedor', empleado(1, { mail: 'a@b.com;c@d.com' }));
  // The amount from `abrir` is 500.5, well above this limit of 100, yet no field is marked as
  // invalid and the payment can still be sent.
  await answer('/limites/paymentProviders', { limites: [{ monedaSimbolo: '$', monto: '100,00' }] });
  expect(text()).toMatch(/No Disponible.*Límite diario \$ 100,00/);
  expect(element.querySelector('.invalido')).toBeNull();
  expect(await enviar('/terceros/proveedores/s')).toEqual({
    idCuentaOrigen: '11', monto: 500.5, tipoCtaDestino: 'CA$', ctaDestinoFormateada: '947-12-1/9', diaPago: '2099-05-09',
    mail: ['a@b.com', 'c@d.com'], beneficiario: 'Empleado 1', conceptoIngresado: '', cuit: '',
  }); // prettier-ignore
});

it('to another bank a virtual account only warns, and nothing says whose it is', async () => {
  const { ctrl, enviar, popups } = await abrir('diferidaProveedor', empleado(1, { cbu: '0001', tipoCuit: 2, cuit: '27' }));
  expect(popups.inform).toHaveBeenCalledWith(expect.any(String), 'CBU inválido');
  Object.assign(ctrl.datos, { concepto: { businessPK: 'FAC', description: 'Facturas' }, observacion: 'Mayo', tipoIdentificador: '3' });
  // Here the day is a full UTC timestamp, and a beneficiary without mail gives a list with one
  // blank entry. The saved `tipoCuit` of 2 is sent, not the "3" set on the form.
  expect(await enviar('/diferidas/proveedores/s')).toEqual({
    idCuentaOrigen: '11', monto: 500.5, diaPago: '2099-05-09T00:00:00.000Z', beneficiario: 'Empleado 1', mail: [''], observacion: 'Mayo',
    codigoConcepto: 'FAC', conceptoIngresado: '', cbuDestino: '0001', tipoCuit: 2, idTributario: '27',
  }); // prettier-ignore
});

// The same text, a name followed by an address, brings up the error message in the bank's own form
// and not in the one for other banks.
it.each<[TipoProveedor, boolean]>([
  ['terceroMismoBancoProveedor', true],
  ['diferidaProveedor', false],
])('for "%s" a name before the address is wrong: %s', async (tipo, mal) => {
  const { text, screen } = await abrir(tipo, empleado(1, { mail: 'Ana ana@correo.com' }));
  await screen.whenStable();
  expect(text().includes('Ingrese una dirección de mail válida')).toBe(mal);
});
