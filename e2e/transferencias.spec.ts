/*
 * Makes transfers from login to result and compares what the screens say with what the bank behind
 * the tests holds. The table `tipos` describes the forms, `entrar` walks the menu to one of them,
 * and `completar` fills it in and continues to the next screen. A loop crosses the table with a
 * person and a company; the tests after it use single rows for signatures, refusals, beneficiaries
 * and dates. Amounts are typed as whole pesos but stand in cents in the bank's data.
 */
import { formatCents } from '../src/app/core/money';
import { App, expect, test } from './app';

/**
 * `persona` decides the way through login, form and signature, and `cuenta` is the number by which
 * the test finds the account in the bank to compare balances.
 */
const elena = { dni: '30111222', persona: true, cuenta: '301112221' };
const bruno = { dni: '20333444', persona: false, cuenta: '712345672' };

/** The kinds of transfers: the menu entries that lead to the form, how to fill in the destination, and the concept if the form has one. */
const tipos = [
  {
    nombre: 'to an own account',
    camino: ['Acceso a transferencias', 'Transferencias Dentro de Banco Orvalenta', 'A Cuentas Propias'],
    destino: async (app: App) => app.choose('Cuenta Destino', 'Cuenta corriente en pesos'),
  },
  {
    nombre: 'to another account in the bank',
    camino: ['Acceso a transferencias', 'Transferencias Dentro de Banco Orvalenta', 'A Cuentas de Terceros'],
    destino: async (app: App) => app.choose('Cuenta Destino', 'Félix Luna. Caja de ahorro en pesos'),
  },
  {
    nombre: 'to another bank at once',
    camino: ['Acceso a transferencias', 'Transferencias a otros bancos', 'Inmediatas'],
    destino: async (app: App) => app.choose('Cuenta Destino', 'Marta Gil'),
    concepto: 'Varios',
  },
  {
    nombre: 'to another bank on a chosen day',
    camino: ['Acceso a transferencias', 'Transferencias a otros bancos', 'Diferidas'],
    destino: async (app: App) => {
      await app.choose('Cuenta Destino', 'Pedro Lamas');
      await app.choose('Tipo de identificador', 'CUIL');
      await app.page.getByLabel('Número Identificador').fill('20300000003');
      await app.page.getByRole('button', { name: 'No', exact: true }).click();
    },
    concepto: 'Alquileres',
  },
  {
    nombre: 'as an immediate credit to a virtual account',
    camino: ['Acceso a tus pagos DEBIN', 'CREDIN'],
    // The second argument matters just here: a person is also asked about the ownership of the
    // destination, a company is not.
    destino: async (app: App, persona: boolean) => {
      await app.choose('Cuenta Destino', 'Sofía Toledo');
      if (persona) await app.choose('¿Sos titular?', 'No soy titular');
    },
    concepto: 'Facturas',
  },
];

/** Logs in and opens a form through the menu entries `camino`. */
async function entrar(app: App, quien: typeof elena, camino: string[]): Promise<void> {
  const { page } = app;
  await app.login(quien.dni);
  if (quien.persona) await page.getByRole('button', { name: 'Seguir con Orvalenta Móvil' }).click();
  await page.getByRole('button', { name: 'Menú lateral' }).click();
  // A name matches any button that contains it, so several may fit and the first is taken.
  for (const entrada of camino) await page.getByRole('button', { name: entrada }).first().click();
}

/**
 * Without options the customer counts as a company and the amount is 1500. A whole customer such
 * as `elena` may be passed as options: `persona` is taken from it, and the amount keeps its
 * default.
 */
async function completar(app: App, { destino, concepto }: (typeof tipos)[number], { persona = false, monto = '1500' } = {}): Promise<void> {
  await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
  await destino(app, persona);
  await app.page.getByLabel('Ingrese la parte entera a transferir').fill(monto);
  if (concepto) await app.choose('Concepto', concepto);
  await app.checkAccessibility();
  await app.page.getByRole('button', { name: 'Continuar' }).click();
}

for (const quien of [elena, bruno]) {
  for (const tipo of tipos) {
    test(`${quien.persona ? 'a person' : 'a company'} transfers ${tipo.nombre}`, async ({ app, page }) => {
      const cuenta = app.bank.cuenta(quien.cuenta)!;
      // The number is copied before the transfer, because `cuenta` is read again afterwards for
      // its new balance.
      const saldo = cuenta.saldo;
      await entrar(app, quien, tipo.camino);
      await completar(app, tipo, quien);
      await expect(page.getByText('Verifique sus datos')).toBeVisible();
      await app.checkAccessibility();
      // A person goes on with "Continuar" and ends with "Transferir" after the password; a company
      // signs with "Firmar" and "Continuar" and then needs a separate "Activar".
      await page.getByRole('button', { name: quien.persona ? 'Continuar' : 'Firmar' }).click();
      await page.getByLabel('Ingrese su contraseña.').fill('clave123');
      await page.getByRole('button', { name: quien.persona ? 'Transferir' : 'Continuar' }).click();
      if (!quien.persona) await page.getByRole('button', { name: 'Activar' }).click();
      await expect(page.getByText('La operación se realizó con éxito.')).toBeVisible();
      await app.checkAccessibility();

      // 1500 pesos are 150,000 cents, so a balance of 1,000,000 must end as 850,000.
      expect(cuenta.saldo).toBe(saldo - 150_000);
      await page.getByRole('button', { name: 'Ir al inicio' }).click();
      await expect(page.getByRole('button', { name: formatCents(cuenta.saldo) })).toBeVisible();
    });
  }
}

/**
 * Taken by position, with the second row skipped, so a change in the order of `tipos` changes what
 * the tests below use.
 */
const [propia, , inmediata, diferida] = tipos;

test('an operator who may not sign leaves a transfer to the signers', async ({ app, page }) => {
  await entrar(app, { dni: '20111222', persona: false, cuenta: '712345672' }, inmediata.camino);
  await completar(app, inmediata);
  await expect(page.getByRole('button', { name: 'Enviar a la firma' })).toBeEnabled();
  // The refusal leaves the operation on its screen: once the message is dismissed, it can still be
  // sent to the signers.
  await app.tapInVain(page.getByRole('button', { name: 'Firmar' }));
  await expect(page.getByText('Acceso denegado')).toBeVisible();
  await app.dismiss();
  await page.getByRole('button', { name: 'Enviar a la firma' }).click();
  await expect(page.getByText('La operación fue enviada a la firma.')).toBeVisible();
  expect(app.bank.operaciones.todas.at(-1)).toMatchObject({ estado: 'Enviada a la Firma', importe: 150_000 });
});

test('a transfer is changed before it is created, and the bank refuses what it can not make', async ({ app, page }) => {
  await entrar(app, bruno, propia.camino);
  await completar(app, propia, { monto: '600000' });
  await page.getByText('Saldo Insuficiente').waitFor();
  // The warning about the balance does not block: "Avanzar" goes on with the same amount, which is
  // why "Editar" can be tapped next.
  await app.dismiss('Avanzar');
  await page.getByRole('button', { name: 'Editar' }).click();
  const monto = page.getByLabel('Ingrese la parte entera a transferir');
  await expect(monto).toHaveValue('600.000');
  await monto.fill('500001');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await app.dismiss('Avanzar');
  await page.getByRole('button', { name: 'Firmar' }).click();
  await expect(page.getByText('El monto supera el límite diario.')).toBeVisible();
  await app.checkAccessibility();

  await page.getByRole('button', { name: 'Otra transferencia' }).click();
  // "Otra transferencia" opens the menu one level down, so the first entry of the path is left
  // out.
  for (const entrada of propia.camino.slice(1)) await page.getByRole('button', { name: entrada }).click();
  // 400000 passes the daily limit that stopped 500001, and is then refused for lack of balance,
  // but not until the activation.
  await completar(app, propia, { monto: '400000' });
  await app.dismiss('Avanzar');
  await page.getByRole('button', { name: 'Firmar' }).click();
  await page.getByLabel('Ingrese su contraseña.').fill('clave123');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.getByRole('button', { name: 'Activar' }).click();
  await expect(page.getByText('La cuenta no tiene saldo suficiente')).toBeVisible();
});

test('a destination that is unknown, virtual or without an answer is not kept', async ({ app, page }) => {
  await entrar(app, elena, inmediata.camino);
  await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
  await app.choose('Cuenta Destino', 'Tomás Vera');
  await expect(page.getByText('El CBU o alias no existe')).toBeVisible();
  await app.dismiss();
  // Status 0 stands for a request that gets no answer at all.
  await app.answer('/privado/cuentas/terceros/externas/*/*/*', { status: 0 });
  await app.choose('Cuenta Destino', 'Marta Gil');
  await app.dismiss();
  await expect(page.getByRole('button', { name: 'Cuenta Destino' })).toContainText('Seleccione');
  await app.choose('Cuenta Destino', 'Sofía Toledo');
  await app.dismiss('Continuar');
  await expect(app.screen('CREDIN')).toBeVisible();
});

test('a customer who does not want the key that a beneficiary now has leaves for the menu', async ({ app, page }) => {
  await entrar(app, elena, inmediata.camino);
  await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
  await app.choose('Cuenta Destino', 'Rosa Nieto');
  await expect(page.getByText('El CBU de Rosa Nieto cambió.')).toBeVisible();
  await app.dismiss('Cancelar');
  await expect(app.screen('A otros Bancos')).toBeVisible();
});

test('a beneficiary without a name can be paid, and the calendar opens again on the chosen day', async ({ app, page }) => {
  const guardado = { idCuentaTercero: 1, beneficiario: 'Marta Gil', cbu: '28500010', tipoCuit: 2, cuit: 27200000019 };
  const cuentasTerceros = [guardado, { ...guardado, idCuentaTercero: 2, beneficiario: null, cbu: '01100457' }];
  // Set before the login, so the form already finds this list when it asks for it.
  await app.answer('/privado/cuentas/terceros/externas', { status: 200, body: { cuentasTerceros } });
  await entrar(app, elena, diferida.camino);
  // The locator is evaluated at each use, so it finds days of the month then shown. Four days in a
  // row reach beyond a weekend, and days that can't be chosen are skipped.
  const dia = page.getByRole('button', { name: / 1[3-6] de /, disabled: false }).first();
  let elegido = '';
  const destino = async () => {
    await app.choose('Cuenta Destino', '01100457');
    await page.getByRole('button', { name: 'No', exact: true }).click();
    await page.getByRole('button', { name: 'Fecha' }).click();
    await page.getByRole('button', { name: 'Mes siguiente' }).click();
    // "Mes anterior" can be used once the calendar has turned the page; without this wait, `dia`
    // could pick a day of the current month.
    await expect(page.getByRole('button', { name: 'Mes anterior' })).toBeEnabled();
    elegido = (await dia.getAttribute('aria-label'))!;
    await dia.click();
    // Wait until the calendar is closed: it then returns the focus to the date field, which would disturb the next input.
    await expect(dia).toBeHidden();
  };
  // The row keeps its path and concept, and just the step for the destination is replaced.
  await completar(app, { ...diferida, destino });
  await page.getByRole('button', { name: 'Editar' }).click();
  await page.getByRole('button', { name: 'Fecha' }).click();
  await expect(page.getByRole('button', { name: elegido })).toBeVisible();
});
