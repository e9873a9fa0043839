import { Locator } from '@playwright/test';
import { App, expect, test } from './app';

/** What customers type and paste, with the pesos and the cents that it means; without them it is refused with a word. */
const textos: [texto: string, pesos?: string, centavos?: string][] = [
  ['1.500,50', '1.500', '50'],
  ['1500,50', '1.500', '50'],
  ['1500.50', '1.500', '50'],
  ['$ 1.500,50', '1.500', '50'],
  ['25.000,00', '25.000', '00'],
  ['1.500', '1.500', ''],
  ['1500', '1.500', ''],
  ['1,500.50'],
  ['15 mil'],
];

const transferencia = async (app: App) => {
  await app.home('30111222');
  await app.menu('Acceso a transferencias', 'Transferencias Dentro de Banco Orvalenta', 'A Cuentas Propias');
};

/** The kinds of amount fields, each on a screen that has it. */
const campos = [
  { donde: 'a transfer without an account', rotulo: 'Ingrese la parte entera a transferir', entrar: transferencia },
  {
    donde: 'a transfer above its limit',
    rotulo: 'Ingrese la parte entera a transferir',
    entrar: async (app: App) => {
      app.bank.usuario('30111222')!.cliente.limites.$ = 100_000;
      await transferencia(app);
      await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
      await expect(app.page.getByText('Límite diario').first()).toBeVisible();
    },
  },
  {
    donde: 'a loan, in whole pesos',
    rotulo: 'Ingrese la parte entera del monto',
    sinCentavos: true,
    entrar: async (app: App) => {
      await app.home('30111222');
      await app.enter('banca.prestamo.solicitud', {});
    },
  },
  {
    donde: 'a filter',
    rotulo: 'Monto desde',
    entrar: async (app: App) => {
      await app.home('22111222');
      await app.menu('Acceso a tu registro de operaciones', 'Abrir filtro');
    },
  },
];

async function pegar(campo: Locator, texto: string): Promise<void> {
  const page = campo.page();
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.evaluate((texto) => navigator.clipboard.writeText(texto), texto);
  await campo.press('ControlOrMeta+A');
  await campo.press('ControlOrMeta+V');
}

const teclear = (campo: Locator, texto: string) => campo.pressSequentially(texto);

for (const { donde, rotulo, entrar, sinCentavos } of campos) {
  test(`an amount of ${donde} is what its customer means, typed or pasted`, async ({ app, page }) => {
    await entrar(app);
    const entero = page.getByLabel(rotulo);
    await expect(entero).toBeVisible();
    const campo = page.locator('[campo]', { has: entero }).last();
    const centavos = campo.locator('.importe-decimal:visible');
    const dosCajas = (await centavos.count()) > 0;
    for (const [texto, pesos, decimales] of textos) {
      for (const entrada of [teclear, pegar]) {
        await entero.fill('');
        await entrada(entero, texto);
        await page.keyboard.press('Tab');
        if (pesos === undefined || (sinCentavos && Number(decimales))) {
          await expect(campo.locator('.campo-error'), texto).toHaveText(/^Ingrese/);
          continue;
        }
        await expect(entero, texto).toHaveValue(pesos + (!dosCajas && Number(decimales) ? `,${decimales}` : ''));
        if (dosCajas) await expect(centavos, texto).toHaveValue(decimales || /^(00)?$/);
        await expect(campo.getByText('Ingrese')).toBeHidden();
      }
    }
  });
}

test('an amount is corrected where the caret stands, and no point between its thousands gets in the way', async ({ app, page }) => {
  await transferencia(app);
  const entero = page.getByLabel('Ingrese la parte entera a transferir');
  const correcciones: [desde: number, hasta: number, tecla: string, durante: string, despues: string][] = [
    [10, 10, 'Backspace', '1250000|', '1.250.000'],
    [6, 6, '7', '125007|000', '125.007.000'],
    [7, 7, 'Backspace', '1250|000', '1.250.000'],
    [2, 2, 'Delete', '12|00000', '1.200.000'],
    [3, 6, '9', '129|000', '129.000'],
    [6, 6, 'x', '12.500|.000', '12.500.000'],
  ];
  for (const [desde, hasta, tecla, durante, despues] of correcciones) {
    await entero.fill('12500000');
    await page.keyboard.press('Tab');
    await expect(entero).toHaveValue('12.500.000');
    await entero.focus();
    await entero.evaluate((caja: HTMLInputElement, [desde, hasta]) => caja.setSelectionRange(desde, hasta), [desde, hasta]);
    await entero.press(tecla);
    const conCursor = await entero.evaluate(({ value, selectionStart }: HTMLInputElement) => {
      return `${value.slice(0, selectionStart!)}|${value.slice(selectionStart!)}`;
    });
    expect(conCursor, tecla).toBe(durante);
    await page.keyboard.press('Tab');
    await expect(entero).toHaveValue(despues);
  }
});

test('a form tells what keeps it, sends itself at Enter, and is left without a word', async ({ app, page }) => {
  await transferencia(app);
  await app.button('Continuar').dblclick({ force: true });
  await expect(page.locator('[campo]', { hasText: 'Cuenta Origen' })).toContainText('Complete “Cuenta Origen” para continuar.');
  await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
  await app.choose('Cuenta Destino', 'Cuenta corriente en pesos');
  await page.getByLabel('parte entera').fill('0');
  await page.keyboard.press('Enter');
  await expect(page.locator('app-monto')).toContainText('mayor que cero');
  await page.getByLabel('parte entera').fill('1500,5');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Ingrese los centavos con dos cifras')).toBeVisible();
  await page.getByLabel('parte decimal').fill('50');
  await page.keyboard.press('Enter');
  await expect(page.getByText('$ 1.500,50')).toBeVisible();
});

test('a pasted document is cleaned, measured, and never cut to another', async ({ app, page }) => {
  await app.home('20333444');
  await app.menu('Celulares Whatsapp', 'Contacto Oficial', '+ Agregar Contacto');
  const cuit = page.getByLabel('CUIT/CUIL');
  await pegar(cuit, 'mi.alias');
  await expect(page.getByText('Debe ingresar sólo números')).toBeVisible();
  await pegar(cuit, '20-11111111-2');
  await expect(cuit).toHaveValue('20111111112');
  await pegar(cuit, '20-11111111-25');
  await expect(cuit).toHaveValue('201111111125');
  for (const [campo, valor] of Object.entries({ Nombre: 'Ema', Apellido: 'Gil', 'Num. documento': '30123456' }))
    await page.getByPlaceholder(campo).fill(valor);
  await app.choose('Tipo de documento', 'Pasaporte Visado');
  await page.getByPlaceholder('Num. documento').press('Enter');
  await expect(cuit).toBeFocused();
  await expect(page.getByText('Ingrese los 11 dígitos')).toBeInViewport();
  const nombre = page.getByPlaceholder('Nombre');
  await pegar(nombre, '\u202aJose\u0301');
  await expect(nombre).toHaveValue('José');
  await page.getByLabel('Núm. Documento').fill('123');
  await app.tap('Cancelar');
  await expect(app.button('+ Agregar Contacto')).toBeVisible();
  await app.tap('+ Agregar Contacto');
  await page.getByLabel('Núm. Documento').fill('123');
  await page.goBack();
  await app.alert('¿Está seguro que desea abandonar la operación?', 'Si');
  await expect(app.screen('Cuentas')).toBeVisible();
  await expect(page.locator('ion-alert')).toHaveCount(0);
});
