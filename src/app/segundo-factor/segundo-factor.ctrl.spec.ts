/*
 * Drives a signing screen inside a small host component: types and taps as a customer would,
 * answers the HTTP requests by hand and compares the texts that show. The settings, the operation
 * and the choice of templates live in module variables, set anew before each test and read when
 * the host is created, so a test has to assign them before it opens the screen. Opening it returns
 * helpers bound to that one screen. A request stays pending until the test answers it, and the
 * answering helper hands back the body that had been sent.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { settled, show, TestApp, testApp, typeInto } from '../../testing/app';
import { CONST_CORE } from '../core/config/const-core';
import { SqliteWrapService } from '../core/database/sqlite-wrap.service';
import { EventService } from '../core/events/event.service';
import type { TipoUsuario, UserSource } from '../core/user/user.model';
import { UserService } from '../core/user/user.service';
import {
  Entrega,
  PantallaFirmaComponent,
  AjustesFirma,
  fallida,
  irAlInicio,
  leerCreacion,
  leerRespuesta,
  leerResultado,
  leerVarios,
} from '.';

/**
 * The texts read from the screen are trimmed, so a message with blanks at its ends must be trimmed
 * before it is compared, as the tests do with `generico`.
 */
const { generico, comunicacionSF } = CONST_CORE.mensajeError;
const esperaFirma = 'La operación espera su firma en Operaciones Preparadas.';
/**
 * What a company sees when the answer to its signature got lost: the message with the place
 * changed to the prepared operations, the button that leads there, and the exit.
 */
const enPreparadas = [comunicacionSF.replace('Últimos Movimientos', 'Operaciones Preparadas'), 'Operaciones Preparadas', 'Ir al inicio'];
const otra = { texto: 'Otra transferencia', state: 'banca.transferencias.menu' } as const;
const conClave = { idOperacion: 7, tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' } as const;

/**
 * Changing a property of `ajustes` still takes effect while the screen is open, because the host
 * holds the same object. Assigning a new object to the variable then does not reach it.
 */
let ajustes: AjustesFirma;
let propias: boolean;
let entrega: Entrega | Promise<Entrega> | null;

@Component({
  imports: [PantallaFirmaComponent],
  template: `
    <app-pantalla-firma titulo="Firmar" tituloResultado="Resultado" [ajustes]="ajustes" [entrega]="entrega">
      <ng-template #detalle let-resultado>Su detalle {{ resultado.diaPago }}</ng-template>
      @if (propias) {
        <ng-template #mensaje let-resultado>Dice: {{ resultado.mensaje }}</ng-template>
        <ng-template #pie>Su pie</ng-template>
      }
    </app-pantalla-firma>
  `,
})
class Pantalla {
  /**
   * A template can read only members of its component, so the module variables are taken over
   * here, at the creation of the instance.
   */
  readonly ajustes = ajustes;
  readonly entrega = entrega;
  readonly propias = propias;
}

beforeEach(() => {
  // The two lists hold different exits, so the expected texts tell which list was used. A new
  // object and a new mock for each test keep changed settings and counted calls out of the next
  // one.
  ajustes = { salidas: [irAlInicio], salidasActivacion: [otra], alResultado: vi.fn() };
  entrega = { operacion: { ...conClave, tipoOperacion: 50 } };
  propias = false;
});

/** Opens the widget on its own screen. The returned functions wait until the screen is stable. */
async function widget(tipo: TipoUsuario, prepare: (app: TestApp) => unknown = () => undefined) {
  const app = testApp({ user: { tipo, token: 'abc', cuentas: [] } });
  // Runs once the test app exists but before the screen does, so that a test can store a seed,
  // replace the user or break the database before the widget looks at them.
  await prepare(app);
  const screen = await show(Pantalla);
  await settled();
  const element = screen.nativeElement.querySelector('main') as HTMLElement;
  return {
    ...app,
    // Read apart from the other texts, because the heading lies outside `main`, where `shown`
    // looks.
    title: () => screen.nativeElement.querySelector('h1').textContent,
    /** Every text that shows, in its order. */
    shown: () => {
      // Gives one entry per text node, not per element, and drops those with nothing but
      // whitespace. Hiding by CSS plays no part.
      const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
      const shown: string[] = [];
      while (texts.nextNode()) shown.push(texts.currentNode.textContent!.trim());
      return shown.filter(Boolean);
    },
    type: async (name: string, text: string) => {
      // Matches an input that has the name itself as well as one inside a component that carries
      // the name.
      const input = element.querySelector<HTMLInputElement>(`[name=${name}] input, input[name=${name}]`)!;
      typeInto(input, text);
      await screen.whenStable();
    },
    /** Types a code into the boxes. */
    enter: async (code: string) => {
      // Polls until the boxes are there, so a test need not know when they appear. The whole code
      // then goes into the first box.
      const first = await vi.waitUntil(() => element.querySelector<HTMLInputElement>('app-code-boxes input'));
      typeInto(first, code);
      await screen.whenStable();
    },
    refuse: (mensaje: string) => {
      // The event reaches the widget from outside any tap or request, so the change is rendered by
      // hand and `shown` can be read at once.
      TestBed.inject(EventService).broadcast('operations:invalidBusinessTime', { mensaje });
      screen.detectChanges();
    },
    tap: async (button: string) => {
      // An `aria-label` wins over the button's text. If no button has the name, the click throws
      // and the test fails at this point.
      const named = (found: Element) => (found.getAttribute('aria-label') ?? found.textContent.trim()) === button;
      [...element.querySelectorAll('button')].find(named)!.click();
      await screen.whenStable();
    },
    answer: async (path: string, body: object | null, status = 200) => {
      // Fails unless exactly one pending request has this ending, so a signature that was sent
      // twice is caught here. `/operaciones/firmar` does not match `/operaciones/firmarMultiples`,
      // as the ending must be complete.
      const sent = app.backend.expectOne(({ url }) => url.endsWith(path));
      // Status 0 stands for a request that got no response at all. It is raised as a network
      // error, and `body` is then ignored.
      if (status) sent.flush(body, { status, statusText: 'x' });
      else sent.error(new ProgressEvent('error'));
      await settled();
      await screen.whenStable();
      return sent.request.body;
    },
  };
}

/**
 * Goes as far as the tap that signs and leaves any request unanswered. It fills in `contrasena`,
 * so it suits only an operation whose factor is the login password.
 */
async function signing(tipo: TipoUsuario) {
  const signed = await widget(tipo);
  await signed.type('contrasena', 'clave123');
  await signed.tap(tipo === 'persona' ? 'Transferir' : 'Continuar');
  return signed;
}

/**
 * A person's single request also activates, so its answer is final. A company's answer may still
 * lead to "Activar".
 */
const pathOf = { persona: '/operaciones/firmarYActivar', empresa: '/operaciones/firmar' };

describe('a signature', () => {
  it.each<[TipoUsuario, object]>([
    ['persona', { mensaje: 'Hecha', icono: '0', imprimeComprobante: 'true' }],
    ['empresa', { mensaje: 'Firmada', icono: '0' }],
  ])('of a %s is sent once, however often the button is tapped', async (tipo, answer) => {
    const { tap, answer: reply, backend } = await signing(tipo);
    // The second tap comes while the first request is still pending. It must send nothing, or the
    // reply below would find two requests.
    await tap(tipo === 'persona' ? 'Transferir' : 'Continuar');
    expect(await reply(pathOf[tipo], answer)).toEqual({ ...conClave, claveIngreso: 'clave123' });
    // Takes the request for the balances out of the queue if there is one, without demanding it.
    // Left there, it would make `verify` fail.
    backend.match(({ url }) => url.endsWith('/privado/saldos'));
    backend.verify();
  });

  // Only `icono` 0, as text or number, brings a person's detail, and an error code overrides it:
  // with `codigoError` -1 the result is a failure despite `icono` "0". An empty answer counts as
  // lost, while a missing text with `icono` 0 gets a default sentence. A company's signature shows
  // neither detail nor receipt, and a refused one adds that the operation still waits for its
  // signature.
  it.each<[TipoUsuario, object | null, string[]]>([
    ['persona', { mensaje: 'Hecha', icono: '0' }, ['Hecha', 'Su detalle', 'Ir al inicio']],
    ['persona', { mensaje: 'Hecha', icono: '0', imprimeComprobante: 'true' }, ['Hecha', 'Comprobante', 'Su detalle', 'Ir al inicio']],
    ['persona', { mensaje: 'Sin saldo', icono: '1' }, ['Sin saldo', 'Ir al inicio']],
    ['persona', { mensaje: 'Hecha', icono: 0 }, ['Hecha', 'Su detalle', 'Ir al inicio']],
    ['persona', { mensaje: null, icono: 0 }, ['La operación se realizó con éxito.', 'Su detalle', 'Ir al inicio']],
    ['persona', { mensaje: 'En proceso', icono: '2', imprimeComprobante: 'false' }, ['En proceso', 'Ir al inicio']],
    ['persona', { mensaje: 'Sin marca' }, ['Sin marca', 'Ir al inicio']],
    ['persona', { codigoError: -1, mensaje: 'No', icono: '0' }, ['No', 'Ir al inicio']],
    ['persona', { errorMessage: 'No' }, ['No', 'Ir al inicio']],
    ['persona', null, [comunicacionSF, 'Ir al inicio']],
    ['empresa', null, enPreparadas],
    ['empresa', { mensaje: 'Firmada', icono: '0', aptoActivacion: true }, ['Firmada', 'Activar', 'Otra transferencia']],
    ['empresa', { mensaje: null, icono: 0 }, ['La operación fue firmada con éxito.', 'Ir al inicio']],
    ['empresa', { mensaje: 'Firmada', icono: '0', imprimeComprobante: 'true' }, ['Firmada', 'Ir al inicio']],
    ['empresa', { mensaje: 'Rechazada', icono: 1, aptoActivacion: true }, ['Rechazada', esperaFirma, 'Otra transferencia']],
  ])('of a %s answered with %o shows %o', async (tipo, body, expected) => {
    const { answer, shown } = await signing(tipo);
    await answer(pathOf[tipo], body);
    expect(shown()).toEqual(expected);
  });

  // With status 400 the bank's own message shows. With 0, 500 or 504 the outcome is unknown, and
  // the text from the gateway is not shown. For a company the code decides whether the operation
  // still waits: 103 and 152 add that sentence, 104 and 112 do not.
  it.each<[TipoUsuario, number, object, string[]]>([
    ['persona', 400, { codigoError: 104, mensaje: 'Ya firmada' }, ['Ya firmada', 'Ir al inicio']],
    ['persona', 400, { codigoError: 105, mensaje: 'Fecha vencida' }, ['Fecha vencida', 'Ir al inicio']],
    ['persona', 0, {}, [comunicacionSF, 'Ir al inicio']],
    ['persona', 504, { mensaje: 'Gateway Timeout' }, [comunicacionSF, 'Ir al inicio']],
    ['persona', 500, {}, [comunicacionSF, 'Ir al inicio']],
    ['empresa', 0, {}, enPreparadas],
    ['empresa', 400, { codigoError: 104, mensaje: 'Ya firmada' }, ['Ya firmada', 'Otra transferencia']],
    ['empresa', 400, { codigoError: 112, mensaje: 'Cancelada' }, ['Cancelada', 'Otra transferencia']],
    ['empresa', 400, { codigoError: 103, mensaje: 'Fuera de hora' }, ['Fuera de hora', esperaFirma, 'Otra transferencia']],
    ['empresa', 400, { codigoError: '152', mensaje: 'Clave errónea' }, ['Clave errónea', esperaFirma, 'Ir al inicio']],
  ])('of a %s that fails with %i %o shows %o', async (tipo, status, body, expected) => {
    const { answer, shown, backend } = await signing(tipo);
    await answer(pathOf[tipo], body, status);
    expect(shown()).toEqual(expected);
    // The feature hears of a failure once, with the error body in `fallo`, so it can react to the
    // code.
    expect(ajustes.alResultado).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ error: true, fallo: body }));
    // A person's lost answer may have moved money, so the balances are fetched once. A company's
    // lost signature shows the text with the other place, which differs from `comunicacionSF`, so
    // the expected number is 0.
    expect(backend.match(({ url }) => url.endsWith('/privado/saldos'))).toHaveLength(expected[0] === comunicacionSF ? 1 : 0);
    backend.verify();
  });

  // The code 152 in the body decides, not the status: a rejection that arrives with 200 is treated
  // like one with 400.
  it.each([200, 400])('that is rejected with status %i has the next challenge fetched, and is told once', async (status) => {
    const { answer, shown, popups } = await signing('persona');
    await answer(pathOf.persona, { codigoError: 152, mensaje: 'Clave errónea' }, status);
    // This answer has no `firma`, so there is no new challenge to show and the rejection stays as
    // the result.
    await answer('/operaciones/segundoFactor/7', { errorCode: 0 });
    expect(shown()).toEqual(['Clave errónea', 'Ir al inicio']);
    expect(popups.inform).not.toHaveBeenCalled();
  });

  it('that is rejected where the bank has no other challenge shows its result only', async () => {
    // `null` turns off the request for another challenge, and `verify` at the end proves that none
    // was sent.
    ajustes.solicitarFirma = null;
    const { answer, shown, backend, popups } = await signing('persona');
    await answer(pathOf.persona, { codigoError: 152, mensaje: 'Clave errónea' }, 400);
    expect(shown()).toEqual(['Clave errónea', 'Ir al inicio']);
    expect(popups.inform).not.toHaveBeenCalled();
    backend.verify();
  });

  it('of several operations shows what came of each and offers no activation', async () => {
    // The list takes precedence over the `idOperacion` that `conClave` brings along: the body that
    // is sent has only `idOperaciones`.
    entrega = { operacion: { ...conClave, idOperaciones: [7, 8] } };
    const { answer, shown } = await signing('empresa');
    const sent = await answer('/operaciones/firmarMultiples', [
      { mensaje: 'Una', icono: '0', aptoActivacion: true },
      { mensaje: 'Otra', icono: '1' },
    ]);
    expect(sent).toEqual({ idOperaciones: [7, 8], tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR', claveIngreso: 'clave123' });
    expect(shown()).toEqual(['Una', 'Otra', 'Ir al inicio']);
  });

  it('of several operations whose only result comes alone is done, and each that says nothing may be', async () => {
    entrega = { operacion: { ...conClave, idOperaciones: [7] } };
    const una = await signing('empresa');
    // The answer is an object, not a list. The service wraps and flattens it, `[{…}].flat()`, so
    // it is read as a list of one.
    await una.answer('/operaciones/firmarMultiples', { mensaje: 'Firmada', icono: '0' });
    expect(una.shown()).toEqual(['Firmada', 'Ir al inicio']);
    // A second screen in the same test needs a fresh test module. `entrega` and `ajustes` stay as
    // they were set above.
    TestBed.resetTestingModule();
    const varias = await signing('empresa');
    // The second entry has neither text nor code, so it may have gone through: it gets the text
    // for a lost answer and the button to the prepared operations.
    await varias.answer('/operaciones/firmarMultiples', [{ mensaje: 'Firmada' }, {}]);
    expect(varias.shown()).toEqual(['Firmada', ...enPreparadas]);
  });

  it('of several operations that is answered with none may have gone through', async () => {
    entrega = { operacion: { ...conClave, idOperaciones: [7, 8] } };
    const { answer, shown } = await signing('empresa');
    // `null` becomes an empty list, `[[]].flat()`, and the service then reads it like a signature
    // without an answer instead of reporting zero results.
    await answer('/operaciones/firmarMultiples', null);
    expect(shown()).toEqual([expect.stringContaining('Operaciones Preparadas'), 'Operaciones Preparadas', 'Ir al inicio']);
  });

  it('with a factor that the bank signs no operations with sends nothing, and is no success', async () => {
    // `clavesEnviadas` gives `undefined` for this factor, so the service returns a failure before
    // any request. `verify` also proves that no balances are fetched.
    entrega = { operacion: { idOperacion: 7, tipoSegundoFactor: 'TARJETA_CVV' } };
    const { enter, tap, backend, shown } = await widget('persona');
    await enter('012');
    await tap('Transferir');
    expect(shown()).toEqual([generico.trim(), 'Ir al inicio']);
    backend.verify();
  });
});

describe('a feature', () => {
  it('signs by its own call, whoever signs, and may go on by itself', async () => {
    // With "continua" the feature takes over: no result shows, the button stays, and the widget's
    // own request for a company is not sent.
    ajustes.firmar = vi.fn(async () => 'continua' as const);
    const { backend, shown } = await signing('empresa');
    expect(ajustes.firmar).toHaveBeenCalledWith({ contrasena: 'clave123' }, 'SIN_SEGUNDO_FACTOR');
    expect(shown()).toContain('Continuar');
    backend.verify();
  });

  it('answers its call with a new challenge, or with a result that has the balances fetched', async () => {
    const tarjeta = { tipoSegundoFactor: 'TARJETA_COORDENADAS', coordenadas: ['A1', 'B2'] };
    // The first call returns another operation, so the widget asks for the two cells of a card.
    // The second returns a result, which ends the signing.
    ajustes.firmar = vi
      .fn()
      .mockResolvedValueOnce({ operacion: tarjeta })
      .mockResolvedValueOnce(leerRespuesta({ errorCode: '0' }, 'Creada'));
    const { type, tap, shown, backend } = await signing('persona');
    await type('coordenadaA', '11');
    await type('coordenadaB', '22');
    await tap('Transferir');
    // The second call gets only the two cells. The password typed for the first challenge is not
    // carried over.
    expect(ajustes.firmar).toHaveBeenLastCalledWith({ coordenadaA: '11', coordenadaB: '22' }, 'TARJETA_COORDENADAS');
    expect(shown()).toEqual(['Creada', 'Su detalle', 'Ir al inicio']);
    backend.expectOne(({ url }) => url.endsWith('/privado/saldos'));
  });

  // The feature's own call would succeed in both rows. Without `cvv` the result is still the
  // general failure, so the setting is needed for a card's code to count.
  it.each<[AjustesFirma['cvv'], string]>([
    [undefined, generico.trim()],
    ['firma', 'Pagada'],
  ])('with cvv %s ends a card’s code on %s', async (cvv, expected) => {
    ajustes = { ...ajustes, cvv, firmar: async () => leerRespuesta({}, 'Pagada') };
    entrega = { operacion: { tipoSegundoFactor: 'TARJETA_CVV' } };
    const { enter, tap, shown } = await widget('empresa');
    await enter('012');
    await tap('Transferir');
    expect(shown()[0]).toBe(expected);
  });

  it('may withhold the activation and change text, exits and title', async () => {
    // Changes the result in place, which is enough for the screen to follow. `activable: false`
    // removes "Activar" although the bank allows it, and `titulo` comes before `tituloResultado`,
    // so the heading is "Listo" and not "Resultado".
    ajustes.alResultado = (resultado) =>
      Object.assign(resultado, { mensaje: 'Creada', activable: false, salidas: [irAlInicio], titulo: 'Listo' });
    const { answer, shown, title } = await signing('empresa');
    await answer(pathOf.empresa, { mensaje: 'Firmada', aptoActivacion: true });
    expect([title(), ...shown()]).toEqual(['Listo', 'Creada', 'Ir al inicio']);
  });

  it('hears of a result that is handed in, and may word the card and add below it', async () => {
    // A result in place of an operation shows at once. Its step is "creacion", for which the
    // screen keeps the title "Firmar". As it is a failure, the detail stays away while the foot
    // shows.
    entrega = fallida('creacion', 'Sin factor');
    propias = true;
    const { shown, title } = await widget('persona');
    expect([title(), ...shown()]).toEqual(['Firmar', 'Dice: Sin factor', 'Su pie', 'Ir al inicio']);
    expect(ajustes.alResultado).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ paso: 'creacion', error: true }));
  });
});

describe('the screen', () => {
  it('takes the result’s title once the signature is answered', async () => {
    const { answer, title } = await signing('persona');
    // The request is pending and there is no result yet, so `tituloActual` falls back to the first
    // title.
    expect(title()).toBe('Firmar');
    await answer(pathOf.persona, { mensaje: 'Hecha', icono: '0' });
    expect(title()).toBe('Resultado');
  });

  it('without its record leads to where "Cancelar" does', async () => {
    entrega = null;
    // Without `cancelar` the same case would lead to the home screen.
    ajustes.cancelar = otra;
    expect((await widget('persona')).navigation.go).toHaveBeenCalledWith(otra.state);
  });

  it('offers the way out while the challenge is on its way, be it the one that led here', async () => {
    // A promise that never settles keeps the widget waiting. No `cancelar` is set, so the button
    // goes back to the previous screen.
    entrega = new Promise(() => undefined);
    const { shown, tap, navigation } = await widget('persona');
    expect(shown()).toEqual([CONST_CORE.mensajes.loading, 'Cancelar']);
    await tap('Cancelar');
    expect(navigation.back).toHaveBeenCalledOnce();
  });

  it('shows why a challenge that it waited for did not come', async () => {
    // Rejects with the error that the HTTP client itself would give, so the bank's message is
    // found in its body.
    entrega = Promise.reject(new HttpErrorResponse({ status: 400, error: { mensaje: 'Ya firmada' } }));
    expect((await widget('empresa')).shown()).toEqual(['Ya firmada', 'Ir al inicio']);
  });
});

describe('an activation', () => {
  // Runs after the outer `beforeEach` and replaces its operation. With `activarOperacion` the
  // activation is sent on opening, so these tests answer it without a tap.
  beforeEach(() => (entrega = { operacion: { idOperacion: 7, tipoOperacion: 8, activarOperacion: true } }));

  it('shows the detail and has the balances fetched', async () => {
    const { answer, shown, backend } = await widget('empresa');
    // The bank offers a receipt, yet no button for it is expected: after an activation it also
    // takes `comprobanteAlActivar`.
    await answer('/operaciones/activar', { mensaje: 'Activada', icono: '0', imprimeComprobante: 'true' });
    expect(shown()).toEqual(['Activada', 'Su detalle', 'Ir al inicio']);
    backend.expectOne(({ url }) => url.endsWith('/privado/saldos'));
  });

  // One entry that is not refused is enough: "1" and "2" cause one fetch for the whole list, while
  // two refusals cause none.
  it.each([
    [['1', '2'], 1],
    [['1', '1'], 0],
  ])('of several, marked %o, has the balances fetched %i times', async (iconos, veces) => {
    const varios = iconos.map((icono) => leerResultado({ icono, mensaje: 'Dicho' }));
    entrega = leerVarios('final', varios);
    const { backend } = await widget('empresa');
    expect(backend.match(({ url }) => url.endsWith('/privado/saldos'))).toHaveLength(veces);
  });

  it('that is refused is told once', async () => {
    entrega = { operacion: conClave };
    const { answer, tap, shown, popups } = await signing('empresa');
    // There is no `icono` here, and the activation is offered all the same.
    await answer(pathOf.empresa, { mensaje: 'Firmada', aptoActivacion: true });
    await tap('Activar');
    await answer('/operaciones/activar', { codigoError: -1, mensaje: 'Sin saldo' }, 400);
    expect(popups.inform).not.toHaveBeenCalled();
    expect(shown()).toEqual(['Sin saldo', 'La operación espera su activación en Operaciones Preparadas.', 'Ir al inicio']);
  });

  it('whose payment date has passed asks for another, and activates again', async () => {
    // At 02:00 UTC on 1 January it is still 31 December for the bank, which is the day expected
    // below; a day taken from UTC would be wrong. Only `Date` is faked, so polling and other
    // timers keep running.
    vi.useFakeTimers({ now: new Date('2027-01-01T02:00:00Z'), toFake: ['Date'] });
    const { answer, tap, shown, backend, popups } = await widget('empresa');
    // The code 105 asks for a new date even with status 200. The test of the deletion sends it
    // with 400.
    await answer('/operaciones/activar', { codigoError: 105, mensaje: 'Fecha vencida' }, 200);
    expect(shown().slice(0, 2)).toEqual(['Fecha vencida', 'Debe ingresar una nueva Fecha de Pago']);
    await answer('/privado/feriados/20261231/20270330', []);
    await tap('Activar');
    // A refused date opens a popup and leaves the form in place, so the next tap sends the change
    // again.
    await answer('/operaciones/cambiarFecha', { errorCode: 3, errorMessage: 'Fecha inhábil' });
    expect(popups.failure).toHaveBeenCalledOnce();
    await tap('Activar');
    await answer('/operaciones/cambiarFecha', { codigoError: 105 }, 400);
    expect(shown()[0]).toBe('Fecha de pago expirada');
    expect(shown().slice(-2)).toEqual(['Activar', 'Cancelar']);
    await tap('Activar');
    // The day goes out as midnight UTC, whatever the hour, together with the number and kind of
    // the operation.
    expect(await answer('/operaciones/cambiarFecha', {})).toEqual({ id: 7, tipo: 8, diaPago: '2026-12-31T00:00:00.000Z' });
    await tap('Activar');
    await answer('/operaciones/activar', { mensaje: 'Activada', icono: '0' });
    // Once the bank has accepted the date, a further tap must not change it again.
    backend.expectNone(({ url }) => url.endsWith('/operaciones/cambiarFecha'));
    // The accepted day is added to the result, so the feature's template can read it as `diaPago`.
    expect(shown()).toEqual(['Activada', 'Fecha de Pago: 31/12/2026', 'Su detalle 2026-12-31', 'Ir al inicio']);
  });

  // The permission that `lugarDe` looks for as `modelosOrdenesFrecuentes/ingresar`.
  const log = { componente: 'modelosOrdenesFrecuentes', funcion: 'ingresar' };

  // The kind 183 is not looked up among the movements, so the log decides. With the permission the
  // text names the log. Without it, or with the component disabled, a company is sent to its
  // prepared operations, and a person to the latest movements, where no button to a place is
  // expected.
  it.each<[TipoUsuario, UserSource, ...expected: string[]]>([
    ['empresa', {}, 'si la operación ya no está allí', 'Operaciones Preparadas'],
    [
      'empresa',
      { funciones: [log] },
      'en “Registro de Operaciones”',
      'Si no está allí, espera su activación en Operaciones Preparadas.',
      'Registro de Operaciones',
    ],
    [
      'empresa',
      { funciones: [log], componentesDeshabilitados: [log.componente] },
      'si la operación ya no está allí',
      'Operaciones Preparadas',
    ],
    ['persona', { componentesDeshabilitados: [log.componente] }, 'Últimos Movimientos'],
  ])('that got lost leads a %s with %j to a place that shows it', async (tipo, user, texto, ...lugar) => {
    entrega = { operacion: { idOperacion: 7, tipoOperacion: 183, activarOperacion: true } };
    // Saves the user again with the row's permissions before the widget opens. `...user` comes
    // last, so it wins over the defaults.
    const { answer, shown } = await widget(tipo, () =>
      TestBed.inject(UserService).saveUserInformation({ tipo, token: 'abc', cuentas: [], ...user }),
    );
    await answer('/operaciones/activar', null, 0);
    expect(shown()).toEqual([expect.stringContaining(texto), ...lugar, 'Ir al inicio']);
  });

  it('whose payment date has passed is deleted where the feature allows it', async () => {
    ajustes.eliminable = true;
    const { answer, tap, shown } = await widget('empresa');
    await answer('/operaciones/activar', { codigoError: 105, mensaje: 'Fecha vencida' }, 400);
    await tap('Eliminar Operación');
    expect(await answer('/operaciones/eliminarOperacion', { mensaje: 'Eliminada' })).toEqual({ idOperacion: 7 });
    expect(shown()).toEqual(['Eliminada', 'Ir al inicio']);
  });
});

it('the receipt is shared from the phone, by the feature’s kind or else the operation’s own', async () => {
  entrega = { operacion: { idOperacion: 7, tipoOperacion: 8, activarOperacion: true } };
  // On the phone the button reads "Compartir comprobante" instead of "Comprobante".
  ajustes.comprobanteAlActivar = true;
  const { answer, tap, platform } = await widget('empresa', ({ platform }) => (platform.isNative = true));
  await answer('/operaciones/activar', { mensaje: 'Activada', icono: '0', imprimeComprobante: 'true' });
  await tap('Compartir comprobante');
  // Set while the screen is open: the kind is read at each tap. The first download uses the
  // operation's own 8, the second the feature's 10.
  ajustes.codigoOperacion = 10;
  await tap('Compartir comprobante');
  await vi.waitFor(() => expect(platform.called('files.share')).toHaveLength(2));
  const queries = platform.called('files.download').map(([url]) => String(url).split('?')[1]);
  expect(queries).toEqual(['idOperacion=7&codOperacion=8', 'idOperacion=7&codOperacion=10']);
});

describe('the mobile key', () => {
  /** The seed "12345678901234567890", encrypted with the key 0042. */
  const seed = '1f35f0f7e512cfe1a8053a742818189c567e974dce78315c0efde97c09422f26d117f02e97ee63ad2f57448ee5e75c';
  // A function, because the database service can be had only after `widget` has set up the test
  // app.
  const conSemilla = () => TestBed.inject(SqliteWrapService).saveSeed(true, seed, 0);
  beforeEach(() => (entrega = { operacion: { idOperacion: 7, tipoSegundoFactor: 'CLAVE_MOVIL' } }));

  it('of this device makes the code with the right 4 digits; with wrong ones nothing is sent', async () => {
    const { enter, tap, answer, backend, popups } = await widget('empresa', conSemilla);
    await enter('0043');
    await tap('Firmar');
    // The check of the digits may end after the screen is stable, so the test waits for the popup
    // before it proves that nothing was sent.
    await vi.waitFor(() => expect(popups.inform).toHaveBeenCalledWith('Contraseña de Clave Móvil incorrecta', 'Error de datos'));
    backend.verify();

    // The code depends on the time as well as on the seed. A clock that stands at 40 seconds gives
    // the same code in every run.
    vi.useFakeTimers({ now: 40_000, toFake: ['Date'] });
    await enter('0042');
    await tap('Firmar');
    // `answer` throws while the request has not been sent, and `waitFor` then tries again until
    // the code has been made.
    const body = await vi.waitFor(() => answer(pathOf.empresa, { mensaje: 'Firmada' }));
    expect(body).toEqual({ idOperacion: 7, tipoSegundoFactor: 'CLAVE_MOVIL', claveMovil: '287082' });
  });

  it('that has gone from this device gives way to a typed code', async () => {
    const { enter, tap, backend, shown } = await widget('persona', conSemilla);
    // Deleted after the widget has opened for the 4 digits, so the loss is noticed only when the
    // customer signs.
    await TestBed.inject(SqliteWrapService).deleteSeed();
    await enter('0042');
    await tap('Transferir');
    expect(shown()).toContain('Tengo la clave móvil en otro dispositivo');
    backend.verify();
  });

  it('of another device is typed: so it is, too, when the local database fails', async () => {
    const { enter, tap, answer, shown } = await widget('persona', ({ platform }) => {
      // A database that does not open must not block the signature: the widget offers the typed
      // code, as if the key were on another device.
      platform.openDatabase = () => Promise.reject(new Error('broken'));
    });
    expect(shown()).not.toContain('Transferir');
    await tap('Tengo la clave móvil en otro dispositivo');
    await enter('012345');
    await tap('Transferir');
    // The code stays a text, so its leading zero is kept.
    expect(await answer(pathOf.persona, { mensaje: 'Hecha' })).toMatchObject({ claveMovil: '012345' });
  });
});

// The answer has a success code but no text, so the outcome remains uncertain. A company is led to
// its prepared operations, unless the feature signs by its own call: then it gets the same text as
// a person.
it.each<[TipoUsuario, Partial<AjustesFirma>, ...shown: string[]]>([
  ['persona', {}, CONST_CORE.mensajeError.sinComunicacion, 'Ir al inicio'],
  ['empresa', {}, ...enPreparadas],
  ['empresa', { firmar: vi.fn() }, CONST_CORE.mensajeError.sinComunicacion, 'Ir al inicio'],
])('what a %s has created, by a code alone, shows with %o %s', async (tipo, propio, ...shown) => {
  Object.assign(ajustes, propio);
  entrega = leerCreacion({ errorCode: 0 });
  expect((await widget(tipo)).shown()).toEqual(shown);
});

it.each<[TipoUsuario, ...told: string[][]]>([['persona'], ['empresa', [esperaFirma, 'Aviso']]])(
  'what a %s leaves unsigned is told of where signers find it',
  async (tipo, ...told) => {
    const { popups } = await widget(tipo);
    // The reset destroys the screen, which is how the test leaves it. The popup must come then,
    // once for a company and not at all for a person, whose `told` is empty.
    TestBed.resetTestingModule();
    expect(popups.inform.mock.calls).toEqual(told);
  },
);

it('a refusal for the business hours ends an operation that waits for its factor, but undoes no success', async () => {
  const waiting = await widget('persona');
  waiting.refuse('Fuera de horario');
  expect(waiting.shown()).toEqual(['Fuera de horario', 'Ir al inicio']);

  TestBed.resetTestingModule();
  const signed = await signing('persona');
  await signed.answer(pathOf.persona, { mensaje: 'Hecha', icono: '0' });
  // The same event as above, but now a result shows already. If it replaced that result, a
  // completed transfer would look refused.
  signed.refuse('Fuera de horario');
  expect(signed.shown()).toEqual(['Hecha', 'Su detalle', 'Ir al inicio']);
});
