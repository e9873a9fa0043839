/*
 * Tests what the home shows on entry and in which order of precedence: new version, migration,
 * insurance offer, wallet, pictures and contact form. Most tests call `mostrar`, with true when
 * the customer comes straight from the login, and then look at what was opened. The services
 * behind the notices are replaced by spies, or their requests are answered by the test backend.
 * The remaining tests drive single notices directly: where the migration notice leads, what the
 * contact form sends and when the proof of life is asked for.
 */
import { TestBed } from '@angular/core/testing';
import { describe, expect, it, vi } from 'vitest';
import { settled, show, testApp } from '../../testing/app';
import { AvisosService } from '../avisos';
import { ENV } from '../core/config/env';
import { SqliteWrapService } from '../core/database/sqlite-wrap.service';
import type { PopupButton } from '../core/popup/popup.service';
import type { UserSource } from '../core/user/user.model';
import { SegurosService } from '../seguros';
import { AvisosDeEntrada } from './avisos-de-entrada';
import { CuentasCtrl } from './cuentas.ctrl';
import { DatosContactoComponent } from './datos-contacto.component';
import { FeDeVidaComponent } from './fe-de-vida.component';
import { MigracionComponent } from './migracion.component';

/**
 * The two replaced services write their names into `shown`, so a test sees both which notices came
 * and in which order. Fields of `user` override the default kind and token.
 */
function entrada(user: UserSource) {
  const app = testApp({ user: { tipo: '1', token: 'abc', ...user }, providers: [AvisosDeEntrada] });
  const shown: string[] = [];
  vi.spyOn(TestBed.inject(SegurosService), 'mostrarAvisosSeguro').mockImplementation(async () => void shown.push('seguro'));
  vi.spyOn(TestBed.inject(AvisosService), 'mostrarAvisos').mockImplementation(async () => void shown.push('avisos'));
  return { ...app, shown, avisos: TestBed.inject(AvisosDeEntrada) };
}

// The third case sets `firmaPrimerIngreso`, and this alone holds back both the offer and the
// migration notice that `tienePopup` announces.
it.each<[string, UserSource, boolean, string[]]>([
  ['the offer, then the pictures', { mostrarPopupSeguros: true }, true, ['seguro', 'avisos']],
  ['no pictures on a later visit', { mostrarPopupSeguros: true }, false, ['seguro']],
  ['nothing before the first signature', { mostrarPopupSeguros: true, tienePopup: true, firmaPrimerIngreso: {} }, true, []],
])('the home shows %s: %o, straight from the login: %s', async (_, user, login, expected) => {
  const { avisos, shown } = entrada(user);
  await avisos.mostrar(login);
  // A second entry must add nothing: each expected name stands in the list only once.
  await avisos.mostrar(false);
  expect(shown).toEqual(expected);
});

// The campaign allows 3 visits. Seen 3 times, the notice is still due after 65 minutes but no
// longer after 122; seen 4 times, it is over the number and the pictures come instead.
it.each([
  [3, 65, true],
  [3, 122, false],
  [4, 65, false],
])(
  'the wallet’s notice, seen %d times and last %d minutes ago, takes the place of the pictures: %s',
  async (cantidadVistas, minutos, due) => {
    const campania = { nombre: '', activo: false, imagenes: [], modoMasivoActivo: true, modoMasivoCantidadVisitas: 3 };
    const { avisos, shown, popups } = entrada({ tipo: '2', puedeOperarModo: true, avisos: campania });
    // `ultimaVista` is in epoch milliseconds, hence 60,000 for each minute.
    const visto = { id: 1, nombreAviso: '', cantidadVistas, ultimaVista: Date.now() - minutos * 60_000 };
    vi.spyOn(TestBed.inject(AvisosService), 'getAvisoModo').mockResolvedValue(visto);
    await avisos.mostrar(true);
    expect([popups.show.mock.calls.length, shown]).toEqual(due ? [1, []] : [0, ['avisos']]);
  },
);

// If the request fails, the notice neither opens nor counts as viewed, and the pictures stay away
// too. They come only when the notice rests.
it.each([
  ['is due', 200, true, true, []],
  ['rests', 200, false, false, ['avisos']],
  ['can not be had', 400, true, false, []],
])('a migration notice that %s', async (_, status, canShow, opens, others) => {
  const { avisos, backend, shown } = entrada({ tienePopup: true });
  const database = TestBed.inject(SqliteWrapService);
  vi.spyOn(database, 'mp_hasToViewToday').mockResolvedValue({ canShow, isFirstTime: true });
  const marked = vi.spyOn(database, 'mp_markAsViewedToday').mockResolvedValue();
  // Not awaited, because the request it makes is answered only below.
  void avisos.mostrar(true);
  backend
    .expectOne(({ url }) => url.endsWith('/getPopup'))
    .flush({ clavesExternasPopupDTO: { id: 1, imagen: 'abc' } }, { status, statusText: '-' });
  await settled();
  // The notice is marked as viewed exactly when it opens: once or not at all.
  expect([!!avisos.migracion, marked.mock.calls.length, shown]).toEqual([opens, Number(opens), others]);
});

// The last two addresses are neither a web page nor a known screen: nothing opens, but the notice
// closes all the same.
it.each([
  ['https://banco.example/nueva', [['https://banco.example/nueva']], []],
  ['banca.resumen.inicio', [], [['banca.resumen.inicio']]],
  ['javascript:alert(1)', [], []],
  ['/vexobm', [], []],
])('a migration notice leads to %s only if that is a page or a screen', async (url, pages, screens) => {
  const { platform, navigation } = testApp();
  // Knows a single screen, so every other name counts as unknown.
  navigation.screenNamed.mockImplementation(async (state) => (state === 'banca.resumen.inicio' ? state : undefined));
  const aviso = TestBed.createComponent(MigracionComponent).componentInstance;
  aviso.aviso = { id: 1, businessPk: 'a', imagen: '', url };
  await aviso.seguir();
  expect([platform.called('pages.open'), navigation.go.mock.calls, aviso.abierto]).toEqual([pages, screens, false]);
});

it('on a phone the new version is offered at every entry until it is declined, also before the first signature', async () => {
  const { avisos, platform, popups } = entrada({ actualizaVersion: true, firmaPrimerIngreso: {} });
  // Looks up the button in the latest popup at the moment of the tap; the buttons are the third
  // argument of `ask`.
  const tap = (text: string) =>
    (popups.ask.mock.lastCall as unknown as PopupButton[][])[2].find((button) => button.text === text)!.onTap!();
  await avisos.mostrar(true);
  expect(popups.ask).not.toHaveBeenCalled();
  // Changes the same platform object that the service already uses, so the next entry counts as
  // one on an Android phone.
  Object.assign(platform, { isNative: true, isAndroid: true });
  await avisos.mostrar(true);
  tap('Si');
  expect(platform.called('pages.open')).toEqual([[ENV.stores.urlADR]]);
  await avisos.mostrar(false);
  tap('No');
  await avisos.mostrar(false);
  // Accepting doesn't end the offer: it comes again at the second entry on the phone. Declining
  // does, so the third adds no call.
  expect(popups.ask).toHaveBeenCalledTimes(2);
});

it('an offer that comes after the home was left does not open', async () => {
  const { backend, popups } = testApp({ user: { tipo: '1', token: 'abc', cuentas: [], mostrarPopupSeguros: true } });
  // The screen is destroyed while its request is still open; the answer arrives afterwards and
  // must change nothing.
  (await show(CuentasCtrl)).destroy();
  backend.expectOne(({ url }) => url.endsWith('/seguros/popup')).flush({ errorMessage: 'OK' });
  await settled();
  expect(popups.show).not.toHaveBeenCalled();
});

describe('the contact form', () => {
  // The form opens only for a person who comes from the login. An open first signature, set in all
  // cases, doesn't hold it back.
  it.each([
    ['login', '1', true],
    ['migrado', '1', false],
    ['login', '2', false],
  ])('after %s, for a customer of kind %s: %s', async (previous, tipo, opens) => {
    const { avisos, navigation } = entrada({ tipo, solicitarDatosContacto: true, firmaPrimerIngreso: {} });
    navigation.previous = previous;
    await avisos.mostrar(true);
    expect(avisos.datosContacto).toBe(opens);
  });

  it('sends only what differs, and tells why the bank refuses it', async () => {
    const datosContacto = { codAreaCelular: '011', numeroCelular: '55551234', empresaCelular: '2', empresaCelularDesc: 'Movistar' };
    const { backend, popups } = testApp({ user: { tipo: '1', token: 'abc', datosContacto } });
    const form = TestBed.createComponent(DatosContactoComponent).componentInstance;
    form.mail = 'ana@correo.com';
    const sent = form.enviar();
    const update = backend.expectOne(({ url }) => url.endsWith('/actualizarDatos'));
    // The area '011' goes out as the number 11 and the new e-mail with it; the unchanged number
    // and telephone company are left out.
    expect(update.request.body).toEqual({ codAreaCelular: 11, mail: 'ana@correo.com' });
    update.flush({ errorCode: 1, errorMessage: 'No' });
    await sent;
    // The form closes even after a refusal, and the reason is shown once.
    expect([form.abierto, popups.failure.mock.calls.length]).toEqual([false, 1]);
  });

  it('takes the area out of a whole number', () => {
    const { backend } = testApp({ user: { tipo: '1', token: 'abc', datosContacto: { codAreaCelular: '11' } } });
    const form = TestBed.createComponent(DatosContactoComponent).componentInstance;
    // The known area 11 is cut from the front of 1155551234, which leaves 55551234. The area
    // itself hasn't changed and isn't sent.
    form.celular = '1155551234';
    void form.enviar();
    expect(backend.expectOne(({ url }) => url.endsWith('/actualizarDatos')).request.body).toEqual({ numeroCelular: 55551234 });
  });
});

it('the proof of life, once said to be made, is not asked for again until the next month', async () => {
  const { popups } = testApp();
  // Answers the question at once with yes, as if the customer had confirmed.
  popups.ask.mockReturnValue({ close: vi.fn(), closed: Promise.resolve(true as never) });
  // Sets the clock and creates a new card, as a later visit would; what was confirmed must
  // therefore outlive the component.
  const tarjeta = async (now: string) => {
    vi.setSystemTime(now);
    const { componentInstance } = TestBed.createComponent(FeDeVidaComponent);
    await TestBed.inject(AvisosService).getAvisoFeVida();
    await settled();
    return componentInstance;
  };
  const primera = await tarjeta('2026-12-01T12:00-03:00');
  expect(primera.visible).toBe(true);
  await primera.yaLaHice({ checked: true });
  expect(primera.visible).toBe(false);
  // At this moment it is already January 1st, 02:00, in UTC. The card must stay hidden, so the
  // month may not be taken from UTC.
  expect((await tarjeta('2026-12-31T23:00-03:00')).visible).toBe(false);
  expect((await tarjeta('2027-01-01T01:00-03:00')).visible).toBe(true);
});
