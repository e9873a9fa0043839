/*
 * Searches for ATMs, branches and shops, books appointments and opens promotions in the browser,
 * the way a customer would. Each test starts from its own conditions, such as a known position, no
 * position, a fixed date or a foreign time zone, and sets them up before it opens the screen that
 * depends on them. Row counts taken before and after each filter show whether the filter worked.
 * The booking test also compares the request the app sent with the day that was chosen.
 */
import { destacada } from '../demo/features/promociones';
import { diaDe, diaHabil, dia, formatDay } from '../demo/ground';
import { App, expect, test } from './app';

const SIN_UBICACION = 'No se puede acceder a su ubicación';
const filas = (app: App) => app.page.locator('app-lugares .fila');
/**
 * Takes the last match, because `toBeVisible` fails when the text occurs more than once.
 */
const ver = (app: App, texto: string) => expect(app.page.getByText(texto).last()).toBeVisible();

/**
 * Must run before a screen asks for the position. The test without a login leaves it out and gets
 * the `SIN_UBICACION` alert instead.
 */
async function ubicar({ page }: App): Promise<void> {
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude: -34.6024, longitude: -58.3729 });
}

test('a customer finds ATMs and branches, and after the logout a promotion and its shops', async ({ app, page }) => {
  await ubicar(app);
  destacada(app.bank).ofrecida = true;
  await app.home('30111222');
  await app.menu('Acceso a buscadores', 'Ingreso a cajeros');
  await expect(filas(app)).toHaveCount(1);
  await app.tap('Filtro de cajeros');
  await page.getByLabel('Red Link').check();
  await page.getByRole('slider').fill('2');
  await app.tap('Filtrar');
  // The wider filter raises the count from 1 to 6, so a filter that is ignored can't pass.
  // `toHaveCount` retries, which also waits for the new rows.
  await expect(filas(app)).toHaveCount(6);
  await app.tap('Cajero de la calle San Martín');
  await ver(app, 'Apto para no videntes');
  await app.tap('Volver atrás');
  await page.getByPlaceholder('Buscar').fill('santa fe');
  await expect(filas(app)).toHaveCount(1);
  await app.tap('Volver a buscadores', 'Ingreso a filiales', 'calle San Martín');
  await ver(app, 'Horario: 10 a 15 hs.');
  await app.tap('Volver atrás', 'Volver a buscadores');

  await app.tap('Menú lateral', 'Salir');
  await app.dismiss('Si');
  await app.tap('20% de ahorro en supermercados', 'Ver Bases y Condiciones');
  await ver(app, 'No acumulable');
  await app.tap('Cerrar pantalla de bases', 'Volver atrás');
  // With a list, `toHaveText` demands exactly these two promotions in this order.
  await expect(page.locator('.lista-tarjetas strong')).toHaveText(['Miércoles de supermercado', 'Viajes en cuotas']);
  await app.tap('Volver atrás', 'Red de Comercios');
  await expect(filas(app)).toHaveCount(3);
  await app.tap('Parrilla Don Aurelio');
  await ver(app, 'Lunes, Martes y Jueves');
  await app.tap('Menú contextual');
  // The text must be encoded for the link: `%20` is a space and `%25` the percent sign, so the
  // mail begins with "Parrilla Don Aurelio 20%".
  await expect(page.getByRole('link', { name: 'Mail' })).toHaveAttribute('href', /body=Parrilla%20Don%20Aurelio%2020%25/);
  await app.tap('Cerrar pantalla');
  await app.button('Ver Legales').first().click();
  await ver(app, 'resumen siguiente');
  await app.tap('Cerrar pantalla', 'Volver atrás', 'Buscar por', 'Nombre de Comercio');
  // Part of the name is enough, and the accent, the ampersand and the lower-case "t" must still
  // find "Café & Tostadas".
  await page.getByLabel('Ingrese nombre del Comercio').fill('é & t');
  await app.tap('Café & Tostadas', 'Filtrar');
  // Unlike `toHaveText`, `toContainText` with a list also passes when there are further rows.
  await expect(filas(app)).toContainText(['Café & Tostadas']);
  await app.tap('Buscar por', 'Rubro');
  await expect(app.button('Subrubro')).toBeDisabled();
  // The anchor is needed: as a plain string, "Rubro" would also match "Subrubro", because names
  // are compared by substring and without regard to case.
  await page.getByRole('button', { name: /^Rubro:/ }).click();
  await app.tap('Gastronomía', 'Subrubro', 'Restaurantes', 'Provincia', 'Santa Fe', 'Localidad', 'Rosario', 'Filtrar');
  await expect(filas(app)).toContainText(['Parrilla del Río']);
});

test('before the login, help opens the chat and the ATMs are listed without a position', async ({ app, page }) => {
  await app.tap('Ingreso a información de ayuda');
  // Starts waiting before the tap, or else the chat could open before anyone listens for it.
  const [chat] = await Promise.all([page.context().waitForEvent('page'), app.tap('Ayuda en linea')]);
  await expect(chat).toHaveURL(/URLReferer=url_bi$/);
  await chat.close();
  await app.enter('cajerosysucursales.cajeros.listado', {});
  await app.alert(SIN_UBICACION);
  await expect(filas(app)).toHaveCount(1);
  await page.context().setOffline(true);
  await app.alert('No posee conexión a internet');
  await app.tap('Filtro de cajeros', 'Filtrar');
  await app.alert(SIN_UBICACION);
  await ver(app, 'No está conectado a internet');
});

test('in 2019 the home leads to the chances', async ({ app, page }) => {
  // Changes the date but lets timers run on. In November the screen tells of the month before,
  // October.
  await page.clock.setSystemTime('2019-11-15T12:00:00Z');
  await app.home('30111222');
  await app.tap('Turnos', 'Mostar detalle');
  await ver(app, 'Tus chances obtenidas en Octubre');
  await ver(app, 'Débitos automáticos');
});

test.describe(() => {
  // Tokyo is twelve hours ahead of Buenos Aires: at 15:00 there, it is already 3:00 of the next
  // day here. A date taken from the browser's zone could therefore be a day off.
  test.use({ timezoneId: 'Asia/Tokyo' });

  test('an appointment is booked for the day of the bank, listed and cancelled', async ({ app, page }) => {
    await ubicar(app);
    await app.home('30111222');
    await app.menu('Acceso a turnos para filiales', 'Solicitar Turno');
    await expect(filas(app)).toHaveCount(2);
    await app.tap('Lista');
    await expect(filas(app)).toHaveCount(4);
    await app.tap('Casa Central', 'Solicitar Turno', 'Tesoro', 'Cajas de seguridad');
    const fecha = diaHabil(dia(1));
    await app.chooseDay('Fecha de Turno', fecha);
    await app.tap('Hora de Turno');
    await expect(app.button('13:00 a 13:30')).toBeDisabled();
    await app.tap('11:00 a 11:30', 'Continuar');
    await ver(app, 'Verifique sus datos');
    await app.tap('Continuar');
    await ver(app, `es el día ${formatDay(fecha)}, en el horario de 11:00 a 11:30 hs.`);
    expect(diaDe(((await app.sent('/privado/turnosFiliales/generarTurnos')) as { fechaReserva: number }).fechaReserva)).toBe(fecha);

    await app.tap('Volver a buscadores', 'Turnos Vigentes');
    await expect(page.locator('li.tarjeta').last()).toContainText(formatDay(fecha));
    await app.button('Cancelar Turno').last().click();
    await app.alert('¿Está seguro?', 'Si');
    // Only the appointment that was there before remains. Waiting for this also keeps the next tap
    // from hitting the one just cancelled.
    await expect(app.button('Cancelar Turno')).toHaveCount(1);
    await app.tap('Cancelar Turno');
    await app.tap('Si');
    await app.alert('El turno ya no puede cancelarse.');
  });
});
