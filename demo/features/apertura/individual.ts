/*
 * Serves the opening of an account by a person, from the CUIT check to the new account. The CUIT
 * check opens a procedure and hands out its token; later API requests carry it, and `tramiteDe`
 * refuses a step whose predecessors are missing. Handlers read `historia` to choose between
 * success and failure and mark finished steps in `hechos`, so a failure leaves the step open for
 * another try. The last step registers the user if needed and opens the account.
 */
import type { OnBoardingResource as R } from '../../../src/app/apertura/onboarding.resource';
import type { BiometriaResource } from '../../../src/app/shared/biometria/biometria.resource';
import { Api, Bank, conGuiones, refuse } from '../../ground';
import { CAJA, CUITS, RECHAZADOS } from './historias';
import { SOLICITANTE, abrir, anotar, corregir, emitirToken, historiaDe, tramiteDe } from './tramites';

const ALTA = '/onbording/alta';
/**
 * The same for every applicant: the token, not these identifiers, tells procedures apart.
 */
const IDS = { tramiteId: 7001, tokenBiometria: 'biometria', solicitudId: 9001 };
/**
 * Takes the eight digits between the prefix and the check digit, and drops leading zeros:
 * `27000001239` gives `123`. The CUIT must come without hyphens.
 */
const dniDe = (cuit: string) => String(Number(cuit.slice(2, 10)));

export function individual(api: Api, bank: Bank): void {
  // Registers this applicant as a user in advance, so that the last steps can find one with
  // `bank.usuario` and need no password.
  bank.persona(dniDe(CUITS.socio), 'Julieta Aranda', 'Pide otra cuenta sin ingresar');

  api.post<R['validateCuitOBCA']>(`${ALTA}/contacto-validacion-CUIT-CA`, ({ body: { cuit } }) => {
    const { mensaje } = historiaDe(cuit);
    // An applicant with a message gets no token and so cannot go on to later steps.
    return mensaje ? { mensaje } : { jwt: abrir(bank, 'individual', cuit), nuevoTramite: true };
  });

  api.post<BiometriaResource['validarDNIArg']>(`${ALTA}/v2/biometria/validarDni/uitemplate`, ({ c }) => {
    const tramite = tramiteDe(bank, c, 'documento');
    const { documento } = tramite.historia;
    // The token changes even if the reading fails, and the old one stops working, so the client
    // must go on with `jwt`.
    const respuesta = { ...IDS, jwt: emitirToken(bank, tramite) };
    if (!documento) tramite.hechos.set('documento', true);
    const fallo = { errorIdentidad: true, reintentar: true, lecturaParcial: documento === 'parcial', mensaje: 'No pudimos leer tu DNI.' };
    return documento ? { ...respuesta, ...fallo } : respuesta;
  });
  api.post(`${ALTA}/datos-formulario-CA`, anotar(bank, 'documento'));

  api.post<BiometriaResource['validarPruebaDeVida']>(`${ALTA}/biometria/pruebaVida`, ({ c }) => {
    const tramite = tramiteDe(bank, c, 'vida');
    if (tramite.historia.sinVida)
      return { ...IDS, errorIdentidad: true, reintentar: true, contacto: true, mensaje: 'No pudimos validar tu rostro.' };
    tramite.hechos.set('vida', true);
    return IDS;
  });
  for (const path of ['formulario', 'biometria/pruebaVida/estado']) {
    api.post(`${ALTA}/${path}`, ({ c }) => {
      const { historia, hechos } = tramiteDe(bank, c);
      if (historia.sinVida) return { ...IDS, errorIdentidad: true, mensaje: 'No pudimos validar tu identidad.' };
      // Marks the three steps together. `identidad` belongs to the other two kinds of procedure;
      // the extra keys change nothing, because `tramiteDe` checks only the steps of the
      // procedure's own kind.
      for (const paso of ['documento', 'vida', 'identidad'] as const) hechos.set(paso, true);
      return IDS;
    });
  }
  api.post<R['solicitarTurnoFilial']>(`${ALTA}/biometria/turnofilial`, ({ c }) => ({ url: `/sitio/turnos/${tramiteDe(bank, c).clase}` }));
  api.page('/sitio/turnos/:clase', (c) => c.html('<h1>Turnos en filiales</h1>'));

  api.get<R['validarTramite']>(`${ALTA}/tramite/validar`, ({ c }) => {
    const { cuit, historia } = tramiteDe(bank, c, 'producto');
    // `refuse` throws, so the applicant data below is not sent and `producto` stays undone.
    if (historia.aFilial) refuse({ codigoError: 2003, info: true, mensaje: 'Necesitamos verificar tus datos en persona.' });
    const cuenta = {
      descripcionLarga: 'Caja de Ahorros en pesos',
      cuentaFormateadaString: '947-001-004512/3',
      productoDeLaCuenta: String(CAJA.codigo),
    };
    // The existing account appears whenever `solicitud` is set, even with both flags false, as for
    // `sueldo`.
    return {
      ...SOLICITANTE,
      productos: historia.productos ?? [CAJA],
      cuentas: historia.solicitud && [cuenta],
      ...(!historia.sinCuil && { existeCuilRenaper: true, cuil: conGuiones(cuit) }),
      calle: 'AV. DE LOS MOLINOS', numero: '1250', piso: '4', depto: 'B', ciudad: 'ROSARIO', provincia: 'SANTA FE', idProvincia: 'S', codPos: '2000',
    }; // prettier-ignore
  });
  // Checks the order for `producto` without recording the step; an applicant with no earlier
  // account gets an empty object.
  api.post<R['validarSolicitudCa']>(`${ALTA}/validarSolicitudCA`, ({ c }) => tramiteDe(bank, c, 'producto').historia.solicitud ?? {});

  // Keeps the product on the procedure too, because the final answer returns it.
  api.post<R['altaProducto']>(`${ALTA}/producto`, (pedido) => {
    tramiteDe(bank, pedido.c).producto = pedido.body;
    return anotar(bank, 'producto')(pedido);
  });
  api.get(`${ALTA}/datos/documentos`, anotar(bank, 'terminos'));
  // `corregir` throws before `anotar` runs, so the step stays open and the applicant can send
  // another address.
  api.post<R['confirmAddress']>(`${ALTA}/domicilio`, (pedido) =>
    pedido.body.calle === RECHAZADOS.calle ? corregir('No pudimos validar el domicilio informado.') : anotar(bank, 'domicilio')(pedido),
  );
  api.post<R['confirmOccupation']>(`${ALTA}/ocupacion`, (pedido) =>
    pedido.body.cuitEmpleador === RECHAZADOS.empleador
      ? corregir('El CUIT no corresponde a un empleador.')
      : anotar(bank, 'ocupacion')(pedido),
  );
  api.post(`${ALTA}/sucursal`, anotar(bank, 'sucursal'));

  api.get<R['getTarjetasOBCA']>(`${ALTA}/ObtenerTarjetasActivas`, ({ c }) => {
    // Asking for `fin` demands that all earlier steps are done, but does not complete it.
    if (!tramiteDe(bank, c, 'fin').historia.tarjetas) return {};
    const listaTarjetas = [
      { ...SOLICITANTE, tipoTarjeta: 'debitoCabal', numero: '6042010000004821', fechaVto: '08/31' },
      { ...SOLICITANTE, tipoTarjeta: 'debitoCabalDiscover', numero: '6502720000007730', fechaVto: '02/32' },
    ];
    return { mensaje: 'Podés usar tus tarjetas con la nueva cuenta.', listaTarjetas };
  });
  api.get<R['existeAdherente']>(`${ALTA}/existencia-adherente-CA`, ({ c }) => ({
    existeAdherente: !!bank.usuario(dniDe(tramiteDe(bank, c, 'fin').cuit)),
  }));
  api.post(`${ALTA}/registroSeleccionTarjeta`, ({ c }) => void tramiteDe(bank, c, 'fin'));

  api.post<R['confirmPassword']>(`${ALTA}/usuario`, ({ c, body: { contrasenaKXT: clave } }) => {
    const { cuit, producto, hechos } = tramiteDe(bank, c, 'fin');
    const socio = bank.usuario(dniDe(cuit));
    // `tramiteDe` accepts a step that is already done, so this check is what stops a second
    // request from opening another account.
    if (hechos.has('fin')) corregir('Tu cuenta ya fue creada.');
    if (!socio && (!clave || clave === RECHAZADOS.clave)) corregir('Elegí una clave menos fácil de adivinar.');
    // An existing user keeps the same customer and gains an account. A new one starts with empty
    // `saldos`, and `abrirCuenta` adds the first.
    const { cliente } = socio ?? bank.persona(dniDe(cuit), 'Julieta Aranda', 'Abrió su cuenta', { clave, saldos: [] });
    const { cuentaFormateada, cbu } = bank.abrirCuenta(cliente, 'CA$');
    hechos.set('fin', true);
    const mensajes = [
      { icono: 'icon ion-card', mensaje: 'Tu <b>tarjeta de débito</b> llegará a tu domicilio.' },
      { icono: 'icon ion-email', mensaje: 'Te enviamos el contrato por correo electrónico.' },
    ];
    return { ...SOLICITANTE, cuit, cuentaFormateada, cbu, producto, mensajes };
  });
}
