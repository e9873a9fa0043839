/*
 * Takes the alias of an account through its whole life on the screens, once as a person and once
 * as a company operator, and compares the outcome with the accounts in the demonstration bank.
 * Each round opens with elegir and closes with terminar, which returns to the home screen, where
 * the next round starts.
 */
import { App, expect, test } from './app';

async function elegir(app: App, cuenta: number, accion: string): Promise<void> {
  await app.tap('Menú contextual', 'Administración Alias');
  await expect(app.screen('Administración de Alias')).toBeVisible();
  await app.button('Abrir menú contextua').nth(cuenta).click();
  await app.tap(accion);
}

async function firmarAlias(app: App, alias: string): Promise<void> {
  // Adds a space, as a phone's keyboard does after a word: the application must remove it.
  for (const campo of [0, 1]) await app.page.getByPlaceholder('Ingrese').nth(campo).pressSequentially(`${alias} `);
  await app.page.locator('alias-administracion [type=submit]').click();
  await app.sign();
}

async function terminar(app: App, mensaje: string): Promise<void> {
  await expect(app.page.getByText(mensaje)).toBeVisible();
  await app.tap('Ir al inicio');
  await expect(app.screen('Cuentas')).toBeVisible();
}

for (const [quien, dni] of Object.entries({ person: '30111222', company: '20555666' })) {
  test(`a ${quien} assigns an alias, is refused another’s, reassigns an own one and deletes it`, async ({ app }) => {
    // These must be the bank's own objects and not copies, so that the checks below see what the
    // screens changed.
    const [primera, , sinAlias] = (await app.home(dni)).cuentas;
    await elegir(app, 2, 'Asignar Alias');
    await firmarAlias(app, 'MIS.DOLARES');
    await terminar(app, 'El alias fue asignado con éxito.');

    await elegir(app, 0, 'Modificar Alias');
    await firmarAlias(app, app.bank.habituales.felix.cuentas[0].alias!);
    await terminar(app, 'El alias ya está en uso.');

    // Moves the alias given to the third account over to the first, which leaves the third with
    // none.
    await elegir(app, 0, 'Modificar Alias');
    await firmarAlias(app, 'MIS.DOLARES');
    await app.alert('¿Desea reasignarlo?', 'Reasignar');
    await terminar(app, 'El alias fue asignado con éxito.');
    expect([primera.alias, sinAlias.alias]).toEqual(['MIS.DOLARES', undefined]);

    await elegir(app, 0, 'Eliminar Alias');
    await app.alert('El Alias será eliminado', 'Continuar');
    await app.sign();
    await terminar(app, 'El alias fue eliminado con éxito.');
    expect(primera.alias).toBeUndefined();
  });
}
