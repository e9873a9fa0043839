/*
 * Tests the two reward programmes behind one menu item: joining and leaving them, and redeeming
 * points. The first test uses one form helper for both programmes and leaves each before it goes
 * on. The second redeems two rewards in a row, one delivered to an address and one loaded on a
 * card, without going back to the menu between them. The bodies of the requests are compared in
 * full where the form gathers many fields.
 */
import { App, expect, test } from './app';

const MENU = 'Acceso a programa puntos y millas';
/**
 * Looks at the last match only, since a text can occur several times on a page and Playwright
 * refuses an ambiguous locator.
 */
const ver = (app: App, texto: string) => expect(app.page.getByText(texto).last()).toBeVisible();

/**
 * Starts from the catalogue and ends at the chosen reward. The range is fixed, so a reward must
 * cost between 1 and 5000 points to be found.
 */
async function buscar(app: App, rubro: string, premio: string): Promise<void> {
  await app.choose('Seleccione un rubro', rubro);
  await app.choose('Seleccione un rango', 'entre 1 y 5000');
  await app.tap('Buscar', premio);
}

test('a person joins and leaves both programmes', async ({ app, page }) => {
  // Needs a form that is still incomplete, because it first checks that joining is blocked without
  // an address and the accepted terms.
  const completar = async () => {
    await expect(app.button('Adherir')).toBeDisabled();
    await app.choose('Correo Electrónico', 'cliente30333444');
    await page.getByLabel('Acepto bases').check();
    await app.tap('Adherir');
    await ver(app, 'Gracias por adherirse');
  };
  await app.home('30333444');
  await app.menu(MENU, 'Puntos Orvalenta', 'Adherir');
  await page.getByLabel('Acepto recibir').check();
  await app.tap('Preferencias');
  await page.getByLabel('Viajes').check();
  await app.tap('Aceptar');
  await completar();
  // An interest is sent with its id and description, although only its label was ticked.
  expect(await app.sent('/privado/puntos/adherir')).toEqual({
    correo: 'cliente30333444@correo.example',
    aceptaComunicacion: true,
    intereses: [{ id: 3, descripcion: 'Viajes' }],
  });
  await app.tap('Puntos Orvalenta', 'Menú contextual', 'Dar de baja', 'Continuar');
  await app.alert('se ha realizado correctamente');
  await expect(app.screen('Cuentas')).toBeVisible();

  await app.menu(MENU, 'aerolineas plus', 'Preguntas frecuentes');
  await page.getByText('¿Tiene costo?').click();
  await ver(app, 'son gratuitas');
  await app.tap('Cerrar pantalla', 'Adherir', 'Ver Bases y Condiciones', 'Cerrar pantalla');
  await completar();
  await app.tap('Ir al inicio');
  // A member finds the way out under 'Más información', where 'Adherir' stood before joining.
  await app.menu(MENU, 'aerolineas plus', 'Más información', 'Dar de baja', 'Continuar');
  await expect(app.screen('Cuentas')).toBeVisible();
});

test('a member redeems a reward for an address and one for the transport card', async ({ app, page }) => {
  await app.home('30111222');
  await app.menu(MENU, 'Puntos Orvalenta', 'Canjear');
  await buscar(app, 'Hogar & Cocina', 'Pava eléctrica');
  await app.tap('Canjear', 'Editar');
  await page.getByLabel('Ingrese la cantidad deseada').fill('2');
  // The total follows the quantity: 8400 for two, so 4200 for each.
  await ver(app, '8400');
  await app.tap('Continuar');
  // `exact` keeps a short label such as 'Número' from matching a longer one.
  for (const campo of ['Calle', 'Número', 'Localidad', 'Código Postal']) await page.getByLabel(campo, { exact: true }).fill('9');
  await page.getByLabel('Piso').fill('PB');
  await page.getByLabel('Código de área').fill('341');
  await app.choose('Provincia', 'Santa Fe');
  await app.tap('Continuar', 'Catálogo');
  // Fields left empty travel as empty strings, the area code becomes a number, and the province is
  // sent as its code. The category keeps its HTML entity, although the list shows a plain &.
  expect(await app.sent('/privado/puntos/canjear')).toEqual({
    calle: '9', altura: '9', localidad: '9', cp: '9', provincia: '3', piso: 'PB', codArea: 341, telefono: '', codigoSube: '', codigoTarjeta: '',
    idRecompensa: 1, idTipoRecompensa: 3, rubro: 'Hogar &amp; Cocina', cantidad: 2,
  }); // prettier-ignore

  await buscar(app, 'Transporte', 'Carga SUBE');
  // Ten digits must leave the button disabled; the sixteen of the next number are accepted with
  // their spaces.
  await page.getByPlaceholder('XXXXXXXXXX').fill('1234567891');
  await expect(app.button('Canjear')).toBeDisabled();
  await page.getByPlaceholder('XXXXXXXXXX').fill('6061 2612 3456 7890');
  await app.tap('Canjear', 'Continuar');
  await ver(app, 'El canje se realizó con éxito.');
  await app.tap('Volver atrás');
  await ver(app, '2600');
});
