/*
 * Checks the MEP form from the typed amount to the created operation, with the bank's answers
 * supplied through `responder`. The first test takes four orders through validation and
 * confirmation and compares both request bodies. The others cover a change of currency and an
 * amount entered before the quote. Estimates depend on the bond's quote, so its answer is given
 * before they are expected to hold a number.
 */
import { By } from '@angular/platform-browser';
import { expect, it } from 'vitest';
import { enviar, isHeldBack, settled, typeInto } from '../../../testing/app';
import { cuenta, pantalla } from '../../../testing/inversiones';
import { DolarMepCtrl } from './dolar-mep.ctrl';
import { VerificarDolarMepComponent } from './verificar-dolar-mep.component';

const especie = { codigoInterno: 59, nombre: 'Bono', cotizacion: '1.250,00', fechaHoraCotizacion: 'hoy' };
const elegidas = { cuentaVinculada: cuenta('1', '$'), cuentaComitente: '10', monto: 100 };

// After the currency come `cantidadVETitulos`, `cantidadVN`, and the dollar and peso estimates.
// The bank's 7,00 is the amount to pay; the other one is computed from the quote: 100 pesos / 1250
// = 0,08 dollars in a purchase, 100 dollars * 1250 = 125000 pesos in a sale.
it.each([
  ['compra', 'Dólares', 0, 100, ['U$S 100,00', '$ 7,00']],
  ['compra', 'Pesos', 100, 0, ['U$S 0,08', '$ 7,00']],
  ['venta', 'Dólares', 100, 0, ['U$S 7,00', '$ 125.000,00']],
  ['venta', 'Pesos', 0, 100, ['U$S 7,00', '$ 100,00']],
] as const)('a %s typed in %s', async (tipoAccion, moneda, cantidadVETitulos, cantidadVN, estimados) => {
  const { ctrl, screen, responder } = await pantalla(DolarMepCtrl, { compro: tipoAccion === 'compra' });
  await responder(tipoAccion === 'compra' ? 'TitulosDolarMEP' : 'VentaDolarMEP', { especies: [especie] });
  Object.assign(ctrl, elegidas, { moneda });
  // Not awaited, because it can't finish until its request is answered below.
  void ctrl.validarOperacionDolarMep();
  const resultado = { importeCalculado: '7,00', conversationId: 'c' };
  const comun = { cuentaComitente: '10', precioVN: '1250,00', cantidadVETitulos, cantidadVN, tipoAccion };
  const validacion = await responder('/validarOperacionDolarMEP', { resultado });
  expect(validacion.body).toEqual({ ...comun, tipoCuenta: '1', sucursalCuenta: '001', numeroCuenta: '10', codInternoEspecie: '59' });

  const verificar: VerificarDolarMepComponent = screen.debugElement.query(By.directive(VerificarDolarMepComponent)).componentInstance;
  // Row 0 is the kind of operation; rows 1 and 2 hold dollars and pesos.
  expect(verificar.filas.slice(1, 3).map(([, valor]) => valor)).toEqual(estimados);
  // 'n' becomes `conFirma: false`, which shows up at the end of the requested path.
  void verificar.generarOperacionDolarMEP('n');
  const creacion = await responder('/crearOperacionDolarMEP/false');
  expect(creacion.body).toEqual({
    ...comun,
    ...resultado,
    idCuentaDebito: '1',
    fechaHoraCotizacion: 'hoy',
    nombreEspecie: 'Bono',
    codInternoEspecie: 59,
  });
});

it('another currency empties the field, also of what could not be read, and its estimate has the sign of the first', async () => {
  const { ctrl, screen, element, responder } = await pantalla(DolarMepCtrl, { compro: true });
  await responder('TitulosDolarMEP', { especies: [especie] });
  const campo = element.querySelector<HTMLInputElement>('app-monto input')!;
  const escribir = async (texto: string) => {
    typeInto(campo, texto);
    await settled();
    screen.detectChanges();
    return element.querySelector('app-estimado b')!.textContent;
  };
  expect(await escribir('100')).toBe('$ 125.000,00 *');
  await escribir('100,50');
  ctrl.setMoneda('Pesos');
  // The currency was changed from outside the template, so the view is marked before it is checked
  // again.
  screen.changeDetectorRef.markForCheck();
  screen.detectChanges();
  await settled();
  screen.detectChanges();
  expect(campo.value).toBe('');
  expect(await escribir('125000')).toBe('U$S 100,00 *');
});

it('what was typed before the quote came waits for it', async () => {
  const { ctrl, screen, element, responder } = await pantalla(DolarMepCtrl, { compro: true });
  Object.assign(ctrl, elegidas);
  screen.changeDetectorRef.markForCheck();
  expect(await enviar(screen)).toContain('Sin la cotización de referencia');
  expect(ctrl.estimado).toBeNaN();
  await responder('TitulosDolarMEP', { especies: [especie] });
  // The 100 entered earlier now gives 125000 pesos and the button is released, without typing
  // again.
  expect([ctrl.estimado, isHeldBack(element.querySelector('[type=submit]')!)]).toEqual([125_000, false]);
});
