/*
 * Types, pastes and corrects text in amount fields and in digit fields, and checks both what they
 * show and where the caret stands. Most tests come from tables: `textos` is crossed with the
 * screens in `campos`, and `camposDeCifras` with the keyboards in `teclados`. Each table row
 * brings an `entrar` function that takes the app to its screen, after which the test body is the
 * same for all rows. Tests at the end cover whole forms, pasted documents and prefixes.
 */
import { Locator } from '@playwright/test';
import { App, expect, test } from './app';

/**
 * Texts that customers type or paste, with the pesos and cents that they mean. Without `pesos`, the field must reject the text
 * with an error message.
 */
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

/**
 * Logs in and stops at the form with no account chosen. Tests that need an origin or a destination
 * choose it afterwards.
 */
const transferencia = async (app: App) => {
  await app.home('30111222');
  await app.menu('Acceso a transferencias', 'Transferencias Dentro de Banco Orvalenta', 'A Cuentas Propias');
};

/** One screen for each kind of amount field. */
const campos = [
  { donde: 'a transfer without an account', rotulo: 'Ingrese la parte entera a transferir', entrar: transferencia },
  {
    donde: 'a transfer above its limit',
    rotulo: 'Ingrese la parte entera a transferir',
    // The limit is lowered before the login, so the form loads the new one. It counts cents, so
    // 100_000 is 1.000 pesos and even the smallest valid amount in `textos`, 1.500, exceeds it.
    // The field must still show what the customer meant.
    entrar: async (app: App) => {
      app.bank.usuario('30111222')!.cliente.limites.$ = 100_000;
      await transferencia(app);
      await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
      // The limit appears after the account is chosen. Typing earlier would test the field without
      // it.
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

/**
 * Pastes through the real clipboard, because `fill` sets a value without a paste event and would
 * skip the field's handling of pasted text. What the field held is replaced.
 */
async function pegar(campo: Locator, texto: string): Promise<void> {
  const page = campo.page();
  // The browser refuses scripts access to the clipboard unless the context has been granted it.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.evaluate((texto) => navigator.clipboard.writeText(texto), texto);
  // Selects the whole content first. Callers paste several times into the same field, and without
  // this the texts would join.
  await campo.press('ControlOrMeta+A');
  await campo.press('ControlOrMeta+V');
}

/**
 * Sends key events one character at a time and inserts at the caret. Unlike `pegar`, it does not
 * clear the field, so callers empty it first.
 */
const teclear = (campo: Locator, texto: string) => campo.pressSequentially(texto);

/**
 * Types with a hardware keyboard and with a phone's keyboard. The phone's keys have no name, and their characters arrive by
 * composition.
 */
const teclados = {
  teclas: (campo: Locator) => (tecla: string) => campo.press(tecla),
  'un teléfono': (campo: Locator) => async (tecla: string) => {
    // A name of more than one letter, such as `Backspace`, is a key and is pressed as usual. A
    // single character goes through the composition below.
    if (tecla.length > 1) return campo.press(tecla);
    // DevTools sessions exist in Chromium alone, so tests that use this keyboard need that
    // browser.
    const devtools = await campo.page().context().newCDPSession(campo.page());
    // The event carries no `key`. A field that decides by the key's name cannot tell here which
    // digit is coming; the text arrives with the next two commands.
    await devtools.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', windowsVirtualKeyCode: 229 });
    // Shows the character as a composition in progress, with the caret behind it (position 1 of a
    // text of length 1). `insertText` then commits the same text in its place, so the character is
    // entered once.
    await devtools.send('Input.imeSetComposition', { text: tecla, selectionStart: 1, selectionEnd: 1 });
    await devtools.send('Input.insertText', { text: tecla });
    await devtools.detach();
  },
};

for (const { donde, rotulo, entrar, sinCentavos } of campos) {
  test(`an amount of ${donde} is what its customer means, typed or pasted`, async ({ app, page }) => {
    await entrar(app);
    const entero = page.getByLabel(rotulo);
    await expect(entero).toBeVisible();
    // Containers may be nested, and ancestors come before their descendants in document order. The
    // last one that holds the input is therefore the innermost, whose errors and cents belong to
    // this amount.
    const campo = page.locator('[campo]', { has: entero }).last();
    const centavos = campo.locator('.importe-decimal:visible');
    // `count()` does not wait, so it relies on the visibility check above. With a box of their
    // own, the cents are checked there; otherwise they are expected behind the comma of the single
    // box.
    const dosCajas = (await centavos.count()) > 0;
    for (const [texto, pesos, decimales] of textos) {
      for (const entrada of [teclear, pegar]) {
        await entero.fill('');
        await entrada(entero, texto);
        // Leaving the field is what gives the final format or the error, so the checks come after
        // it.
        await page.keyboard.press('Tab');
        // A text is refused if it has no meaning in the table, or if the field takes whole pesos
        // and the cents are not zero. In the loan, `1.500,50` is an error, but `25.000,00` is
        // accepted because `Number('00')` is 0.
        if (pesos === undefined || (sinCentavos && Number(decimales))) {
          await expect(campo.locator('.campo-error'), texto).toHaveText(/^Ingres/);
          continue;
        }
        // With one box, `1.500,50` stays whole and `25.000,00` becomes `25.000`, as zero cents are
        // dropped. With two boxes, this one holds the pesos alone.
        await expect(entero, texto).toHaveValue(pesos + (!dosCajas && Number(decimales) ? `,${decimales}` : ''));
        // A text without cents has `''` here, which falls through to the pattern: the box may stay
        // empty or show `00`.
        if (dosCajas) await expect(centavos, texto).toHaveValue(decimales || /^(00)?$/);
        await expect(campo.getByText('Ingres')).toBeHidden();
      }
    }
  });
}

test('an amount is corrected where the caret stands, and no point between its thousands gets in the way', async ({ app, page }) => {
  await transferencia(app);
  const entero = page.getByLabel('Ingrese la parte entera a transferir');
  // The start is always `12.500.000`, and `|` marks the caret. An edit removes the points and
  // leaving the field restores them. From 7, just behind the second point, Backspace must take the
  // digit before that point: `12500` becomes `1250`, the `000` stays, and Tab gives `1.250.000`.
  // The `x` is no edit, so the points remain.
  const correcciones: [desde: number, hasta: number, tecla: string, durante: string, despues: string][] = [
    [10, 10, 'Backspace', '1250000|', '1.250.000'],
    [6, 6, '7', '125007|000', '125.007.000'],
    [7, 7, 'Backspace', '1250|000', '1.250.000'],
    [2, 2, 'Delete', '12|00000', '1.200.000'],
    [3, 6, '9', '129|000', '129.000'],
    [6, 6, 'x', '12.500|.000', '12.500.000'],
  ];
  // Inside this loop `teclear` is one of the `teclados`, not the helper of the same name.
  for (const [teclado, teclear] of Object.entries(teclados))
    for (const [desde, hasta, tecla, durante, despues] of correcciones) {
      // Each case starts from a formatted value, because the positions in the table count the
      // points.
      await entero.fill('12500000');
      await page.keyboard.press('Tab');
      await expect(entero).toHaveValue('12.500.000');
      await entero.focus();
      await entero.evaluate((caja: HTMLInputElement, [desde, hasta]) => caja.setSelectionRange(desde, hasta), [desde, hasta]);
      await teclear(entero)(tecla);
      // Value and caret are read together and once, without retries, before Tab formats the text
      // and moves the focus.
      const conCursor = await entero.evaluate(({ value, selectionStart }: HTMLInputElement) => {
        return `${value.slice(0, selectionStart!)}|${value.slice(selectionStart!)}`;
      });
      expect(conCursor, `${tecla}, con ${teclado}`).toBe(durante);
      await page.keyboard.press('Tab');
      await expect(entero).toHaveValue(despues);
    }
});

test('a digit that a phone composes before the page is drawn stands where the caret was', async ({ app, page }) => {
  await transferencia(app);
  const entero = page.getByLabel('Ingrese la parte entera a transferir');
  await entero.fill('1250');
  // The caret now stands between the 5 and the 0 of `1250`. Backspace leaves `120`, and the 7 must
  // enter behind the 2: `1270`. A caret thrown to the end would give `1207`.
  await entero.press('ArrowLeft');
  const devtools = await page.context().newCDPSession(page);
  const backspace = { key: 'Backspace', windowsVirtualKeyCode: 8 };
  // Neither command waits for the other's answer, so the composition can reach the field before
  // the page has drawn the deletion.
  await Promise.all([
    devtools.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', ...backspace }),
    devtools.send('Input.imeSetComposition', { text: '7', selectionStart: 1, selectionEnd: 1 }),
  ]);
  // Lets one frame pass between composition and commit, so that a late redraw which moves the
  // caret or loses the digit shows up in the final value.
  await page.evaluate(() => new Promise(requestAnimationFrame));
  await devtools.send('Input.insertText', { text: '7' });
  await expect(entero).toHaveValue('1270');
});

test('a form tells what keeps it, sends itself at Enter, and is left without a word', async ({ app, page }) => {
  await transferencia(app);
  await app.tapInVain(app.button('Continuar'), 2);
  await expect(page.locator('[campo]', { hasText: 'Cuenta Origen' })).toContainText('Completar “Cuenta Origen” para continuar.');
  await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
  await app.choose('Cuenta Destino', 'Cuenta corriente en pesos');
  await page.getByLabel('parte entera').fill('0');
  await page.keyboard.press('Enter');
  await expect(page.locator('app-monto')).toContainText('mayor que cero');
  await page.getByLabel('parte entera').fill('1500,5');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Ingresar los centavos con dos cifras')).toBeVisible();
  // The key goes to whatever has the focus. The refused `1500,5` must therefore leave the caret
  // behind the 5 of the cents, where this 0 completes `1.500,50`.
  await page.keyboard.press('0');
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
  // Twelve digits have to stay twelve. Cut to eleven, the text would become `20111111112`, the
  // complete number of the step before, and name somebody else without an error.
  await pegar(cuit, '20-11111111-25');
  await expect(cuit).toHaveValue('201111111125');
  for (const [campo, valor] of Object.entries({ Nombre: 'Ema', Apellido: 'Gil', 'Núm. Documento': '30123456' }))
    await page.getByLabel(campo).fill(valor);
  await app.choose('Tipo de documento', 'Pasaporte Visado');
  // Every other field is filled, so Enter tries to send the form and must lead to the CUIT, the
  // one that keeps it.
  await page.getByLabel('Núm. Documento').press('Enter');
  await expect(cuit).toBeFocused();
  await expect(page.getByText('Ingresar los 11 dígitos')).toBeInViewport();
  const nombre = page.getByLabel('Nombre');
  // An invisible direction mark, and an accent as a character of its own behind the `e`. The field
  // must drop the first and join the second into a single `é`, or the comparison fails although
  // both look alike.
  await pegar(nombre, '\u202aJose\u0301');
  await expect(nombre).toHaveValue('José');
  await page.getByLabel('Núm. Documento').fill('123');
  await app.tap('Cancelar');
  await expect(app.button('+ Agregar Contacto')).toBeVisible();
  await app.tap('+ Agregar Contacto');
  await page.getByLabel('Núm. Documento').fill('123');
  // Going back with data in the form asks for confirmation, while “Cancelar”, with the same data a
  // few lines above, left at once.
  await app.back();
  await app.alert('¿Está seguro que desea abandonar la operación?', 'Si');
  await expect(app.screen('Cuentas')).toBeVisible();
  await expect(page.locator('ion-alert')).toHaveCount(0);
});

/**
 * Opens a screen that needs no login. It waits for the login screen before it leaves, and for its
 * button to go afterwards, so that later lookups do not find the fields of the login.
 */
const abrir = (estado: string) => async (app: App) => {
  await expect(app.button('Ingresar')).toBeVisible();
  await app.enter(estado, {});
  await expect(app.button('Ingresar')).toBeHidden();
};
const dentro = (estado: string) => async (app: App) => {
  await app.home('30111222');
  await app.enter(estado, {});
};

/**
 * The kinds of digit fields, with a value that fills them. In a full field with a mask, a typed digit replaces the next one;
 * other full fields ignore it.
 */
const camposDeCifras: { campo: string; lleno: string; entrar: (app: App) => Promise<void>; mascara?: true }[] = [
  { campo: 'Ingrese numero de documento', lleno: '12.345.678', mascara: true, entrar: abrir('alta-de-adherente.dni') },
  { campo: 'Ingrese su fecha de nacimiento', lleno: '15/06/1980', mascara: true, entrar: abrir('blanqueo-de-clave.dni') },
  { campo: 'Ingrese la fecha de vencimiento del plastico', lleno: '12/28', mascara: true, entrar: abrir('blanqueo-de-clave.dni') },
  { campo: 'Ingrese su clave cvv', lleno: '123', mascara: true, entrar: abrir('blanqueo-de-clave.dni') },
  { campo: 'Nro. documento', lleno: '123456789012345', entrar: async () => undefined },
  { campo: 'Contraseña', lleno: '12345678', entrar: async () => undefined },
  { campo: 'Ingrese su número celular.', lleno: '401234567', entrar: dentro('banca.clave-movil.certificacion-cel-ingreso-cel') },
  {
    campo: '11111111',
    lleno: '40123456',
    entrar: async (app) => {
      await app.home('20111222');
      await app.menu('Acceso a cheques electronicos', 'Cheques Físicos', 'Cheque Móvil', 'Autorizar Operaciones');
      await app.page.getByLabel('He leído y acepto').check();
      await app.tap('Continuar');
      // Waits for this step to arrive before entering the next state, so that a navigation still
      // under way cannot end on top of it.
      await expect(app.page.getByLabel('Ingrese su contraseña.')).toBeVisible();
      await app.enter('banca.cheques.constituirdeposito', {});
    },
  },
];

for (const { campo: rotulo, lleno, mascara, entrar } of camposDeCifras) {
  test(`a digit of "${lleno}" is corrected where it stands (${rotulo})`, async ({ app, page }) => {
    await entrar(app);
    // `campo` may be a placeholder or a label. Both are matched exactly, since a partial match
    // could find several fields.
    const campo = page.getByPlaceholder(rotulo, { exact: true }).or(page.getByLabel(rotulo, { exact: true }));
    // Positions that hold a digit, with separators left out: `12/28` gives 0, 1, 3 and 4.
    const lugares = [...lleno].flatMap((signo, lugar) => (/\d/.test(signo) ? [lugar] : []));
    // The full value with one digit changed: place 3 of `12/28` with a 7 is `12/78`.
    const con = (lugar: number, cifra: string) => lleno.slice(0, lugar) + cifra + lleno.slice(lugar + 1);
    const elegir = (desde: number, hasta = desde) =>
      campo.evaluate((caja: HTMLInputElement, [a, b]) => caja.setSelectionRange(a, b), [desde, hasta]);
    for (const [teclado, teclear] of Object.entries(teclados)) {
      const escribir = teclear(campo);
      await campo.fill('');
      // Only the digits are typed, so a field with a mask has to add its separators by itself.
      for (const cifra of lleno.replace(/\D/g, '')) await escribir(cifra);
      await expect(campo, `al final, con ${teclado}`).toHaveValue(lleno);
      for (const lugar of lugares) {
        // Ways to get ready to replace the digit at `lugar`. The first two delete it, from behind
        // or from in front; the others select it or just stand before it. All must end in the same
        // value once the new digit is typed.
        const maneras: Record<string, () => Promise<unknown>> = {
          retroceso: async () => {
            await elegir(lugar + 1);
            await escribir('Backspace');
          },
          supresión: async () => {
            await elegir(lugar);
            await escribir('Delete');
          },
          selección: () => elegir(lugar, lugar + 1),
          ...(mascara && { encima: () => elegir(lugar) }),
        };
        for (const [manera, preparar] of Object.entries(maneras)) {
          await campo.fill(lleno);
          await preparar();
          const donde = `${manera} en ${lugar}, con ${teclado}`;
          await escribir('7');
          // For place 1 of `12/28` this is `17/28`, and after the second correction `19/28`. A
          // caret that had jumped past the separator would change another digit.
          await expect(campo, donde).toHaveValue(con(lugar, '7'));
          // Backspace deletes the typed digit, because the caret stands behind it.
          await escribir('Backspace');
          await escribir('9');
          await expect(campo, `${donde}, otra vez`).toHaveValue(con(lugar, '9'));
        }
        // Fields with a mask have been through `encima`. The rest must ignore a digit typed into a
        // full value, and keep the caret where it was.
        if (mascara) continue;
        await campo.fill(lleno);
        await elegir(lugar);
        await escribir('7');
        await expect(campo, `lleno en ${lugar}, con ${teclado}`).toHaveValue(lleno);
        expect(await campo.evaluate((caja: HTMLInputElement) => caja.selectionStart)).toBe(lugar);
      }
    }
  });
}

test('what a customer enters whole, or with a prefix, is understood and sent as it shows', async ({ app, page }) => {
  await abrir('blanqueo-de-clave.dni')(app);
  const vence = page.getByLabel('vencimiento del plastico');
  for (const entrada of [pegar, teclear]) {
    await vence.fill('');
    // A month of one digit and a year of four are both understood: the month gains its zero and
    // the year keeps its last two digits.
    await entrada(vence, '5/2031');
    await expect(vence).toHaveValue('05/31');
  }
  await app.enter('login', {});
  await app.choose('Seleccione su banca', 'Banca Personal');
  await page.getByLabel('Cuadro chequeable').check();
  const usuario = page.getByRole('textbox', { name: 'Usuario' });
  // One space comes with the filled text and another from the keyboard; neither may stay in the
  // user name.
  await usuario.fill('gloria ');
  await usuario.press('Space');
  await expect(usuario).toHaveValue('gloria');
  await page.getByLabel('Cuadro chequeable').uncheck();

  await dentro('banca.clave-movil.certificacion-cel-ingreso-cel')(app);
  const [area, numero] = [page.getByLabel('código de área'), page.getByLabel('Ingrese su número celular')];
  // The 0 before the area code is dropped, so `0341` shows as `341`.
  await teclear(area, '0341');
  await teclear(numero, '154123456');
  await expect(area).toHaveValue('341');
  // Three deletions at the start take the `154` of `154123456`, and the typed 5 makes `5123456`.
  // This works because the field still shows its 15: had it vanished on entry, the same keys would
  // leave `53456`. What is sent is what shows.
  await numero.press('Home');
  await numero.press('Delete');
  await numero.press('Delete');
  await numero.press('Delete');
  await teclear(numero, '5');
  await app.tap('Continuar');
  expect(await app.sent('/privado/certificarCelular/generar-otp')).toMatchObject({ codigoAreaCelular: '341', numeroCelular: '5123456' });
});
