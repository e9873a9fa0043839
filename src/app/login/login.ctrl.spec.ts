/*
 * Drives the login controller without its template, against a fake backend and a replaced seed
 * database. The first group checks the request and the form's completeness, the second how
 * refusals are told or lead elsewhere. The last two tests cover the switch to personal banking,
 * which first asks the bank whether persons may log in. The open helper builds the common setup
 * for them all.
 */
import { TestBed } from '@angular/core/testing';
import { describe, expect, it, vi } from 'vitest';
import { settled, testApp } from '../../testing/app';
import { ENV } from '../core/config/env';
import { SqliteWrapService } from '../core/database/sqlite-wrap.service';
import { alreadyReported } from '../core/http/error-body';
import { screenIsHeld } from '../core/screen/guard';
import { LoginCtrl } from './login.ctrl';

/**
 * By default the device holds no seed; a test passes its own getSeed to change that.
 */
function open(getSeed: () => Promise<unknown> = async () => ({ rows: [] })) {
  const existsSeed = ({ rows }: { rows: unknown[] }) => rows.length > 0;
  const app = testApp({ providers: [{ provide: SqliteWrapService, useValue: { getSeed, existsSeed } }] });
  const ctrl = TestBed.createComponent(LoginCtrl).componentInstance;
  // Starts from a complete company form, so a test names just the fields that matter to it.
  const type = (typed: object) =>
    Object.assign(ctrl.form, { tipo: 'empresa', numero: '100', dni: '20333444', password: 'clave123' }, typed);
  /** Taps the button, and gives the request that went out. */
  const send = async () => {
    // Not awaited: login can't finish before the test has answered the request.
    void ctrl.login();
    return vi.waitFor(() => app.backend.expectOne(`${ENV.endpoint.url}/login/v2`));
  };
  const refuse = async (body: object) => {
    (await send()).flush(body, { status: 403, statusText: 'refused' });
    // Lets the work that follows the refusal run before the test looks at its effects.
    await settled();
  };
  return { ...app, ctrl, type, send, refuse };
}

describe('the login request', () => {
  it('of a phone tells who logs in, and from what', async () => {
    // One row, even an empty one, counts as a seed here, which is why semillaPresente is expected
    // to be true.
    const { platform, type, send } = open(async () => ({ rows: [{}] }));
    platform.isNative = platform.isAndroid = true;
    platform.answers['device'] = { uuid: 'u-1', platform: 'Android', version: '15', manufacturer: 'Acme', model: 'Uno', isVirtual: false };
    // The leading zero shows that the document goes out as a number: '05123456' becomes 5123456.
    type({ dni: '05123456' });
    expect((await send()).request.body).toEqual({
      numeroAdherente: 100, tipoDocumento: '01', numeroDocumento: 5123456, clave: 'clave123', usuario: null, version: '10.7',
      sdkVersionLink: '3.15.1.550', navegador: expect.stringContaining('/'), sistemaOperativo: 'Android/15', tecnologia: 'compilada',
      plataforma: 'u-1', conCrosswalk: false, semillaPresente: true, semillaMigrada: true, semillaMigracionErr: false,
      idDispositivo: undefined, customerSessionId: undefined, parametrosLink: 'Started', fabricante: 'Acme', modelo: 'Uno',
      esVirtual: false,
    }); // prettier-ignore
  });

  it('goes out although the device can not tell whether it holds a seed', async () => {
    // A failing read must not block the login; it is reported in semillaMigracionErr instead.
    const { type, send } = open(() => Promise.reject(new Error('closed')));
    type({});
    expect((await send()).request.body).toMatchObject({ semillaPresente: false, semillaMigrada: false, semillaMigracionErr: true });
  });

  // A company needs its number, a person does not, and a person with a user name needs at least
  // four characters of it.
  it.each([
    [{ numero: '' }, false],
    [{ dni: '0' }, false],
    [{ password: '' }, false],
    [{ tipo: 'persona', numero: '' }, true],
    [{ tipo: 'persona', hasUsuario: true, usuario: 'ana' }, false],
    [{ tipo: 'persona', hasUsuario: true, usuario: 'anas' }, true],
  ])('with %j is complete: %s', async (typed, complete) => {
    const { ctrl, type, popups, send, backend } = open();
    type(typed);
    if (complete) await send();
    else await ctrl.login();
    // Fails if a request is left over. For incomplete forms this proves that nothing was sent; for
    // complete ones expectOne has already taken the request.
    backend.verify();
    expect(popups.inform.mock.calls).toEqual(complete ? [] : [['Debe completar todos los datos.', 'Ingreso']]);
  });
});

describe('a refusal', () => {
  const persona = { tipo: 'persona', numero: '', tipoDocumento: '05', hasUsuario: true, usuario: 'gloria' };

  // The document type comes from the answer if it has one, otherwise from the form: the third row
  // keeps '05', while the fourth takes '01' although '05' was entered.
  it.each([
    [{}, { codigoError: 151 }, 'claveBloqueada', undefined],
    [{}, { codigoError: 1, idOperador: 2 }, 'cambioclave', { codigoError: 1, idOperador: 2, tipo: 'empresa', tipoDocumento: '01' }],
    [persona, { codigoError: 1 }, 'cambioclave', { codigoError: 1, tipo: 'persona', tipoDocumento: '05', usuario: 'gloria' }],
    [persona, { codigoError: 4, tipoDocumento: '01' }, 'cambioclave', { codigoError: 4, tipo: 'persona', tipoDocumento: '01' }],
    [persona, { codigoError: 11, mensaje: 'Hola ANA' }, 'migrado', { data: 'Hola ANA' }],
  ])('of %j with %j leads to %s', async (typed, answer, state, params) => {
    const { type, refuse, navigation } = open();
    type(typed);
    await refuse(answer);
    // Comparing the whole list of calls also proves that there was just one navigation, and that
    // the blocked-password screen gets no parameters.
    expect(navigation.go.mock.calls).toEqual([[state, ...(params ? [expect.objectContaining(params)] : [])]]);
  });

  // Code 4 appears in both tables: it leads a person to the password change, but a company stays
  // here and reads the message.
  it.each([
    [{ codigoError: 3, mensaje: 'Ambiguo' }, 'Ambiguo', 'Error de Login.'],
    [{ codigoError: 4, mensaje: 'Cambie su clave en la PC' }, 'Cambie su clave en la PC', 'Error.'],
    [{ codigoError: -2 }, expect.stringContaining('no se encuentra disponible'), 'Error de Login.'],
  ])('of a company with %j is told once, and the screen stays', async (answer, text, title) => {
    const { ctrl, type, refuse, navigation, popups } = open();
    type({});
    await refuse(answer);
    // The message may arrive through either popup method, so both are counted together.
    const told = () => [...popups.inform.mock.calls, ...popups.getAlert.mock.calls];
    await vi.waitUntil(() => told().length);
    // A single entry across both methods is what proves that the customer is told once.
    expect(told()).toEqual([[text, title]]);
    // The failure still reaches popups.failure, but marked as reported, so that it need not be
    // shown a second time.
    expect(alreadyReported(popups.failure.mock.lastCall?.at(0))).toBe(true);
    // The credentials are cleared to null, the same values as in sinCredenciales.
    expect(ctrl.form).toMatchObject({ numero: null, dni: null, password: null, usuario: null });
    expect(navigation.go).not.toHaveBeenCalled();
  });

  it('that no event tells of is told all the same', async () => {
    const { type, refuse, popups } = open();
    type({});
    await refuse({ codigoError: 77 });
    // Code 77 has no message of its own, so the failure must arrive unmarked for the general popup
    // to tell of it.
    expect(alreadyReported(popups.failure.mock.lastCall?.at(0))).toBe(false);
  });

  it('for an old version asks to update, or to go on in the browser while the store has none', async () => {
    const { platform, type, refuse, popups } = open();
    platform.isNative = platform.isAndroid = true;
    type({});
    await refuse({ codigoError: -6, androidValido: false });
    // Picks the text and the second button of the question; the title and the first button don't
    // matter here.
    const [text, , [, si]] = popups.ask.mock.lastCall as unknown as [string, string, { onTap: () => void }[]];
    expect(text).toContain('Google play');
    si.onTap();
    // With androidValido false, accepting opens the web version instead of the store.
    expect(platform.called('pages.open')).toEqual([[ENV.urlBMWeb.url]]);
  });
});

it('takes no tap until the bank has told whether persons may log in: it would log a company in', async () => {
  const { ctrl, backend } = open();
  // Left unawaited so that the next line sees the screen while the bank's answer is still pending.
  void ctrl.elegirBanca('persona');
  expect(screenIsHeld()).toBe(true);
  backend.expectOne(`${ENV.endpoint.url}/login/getFlagLogin`).flush({ data: { active: true } });
  await settled();
  // The hold ends and the type changes only after the flag has arrived.
  expect([screenIsHeld(), ctrl.form.tipo]).toEqual([false, 'persona']);
});

it('sends persons away while the bank has closed the login to them', async () => {
  const { ctrl, backend, navigation } = open();
  // Keeps the promise, because it can't settle until the flag request below is answered.
  const choose = ctrl.elegirBanca('persona');
  backend.expectOne(`${ENV.endpoint.url}/login/getFlagLogin`).flush({ data: { active: false } });
  await choose;
  expect(navigation.go).toHaveBeenCalledWith('bajaPersona');
  // The choice must not take effect: the form stays with companies.
  expect(ctrl.form.tipo).toBe('empresa');
});
