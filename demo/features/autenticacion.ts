/*
 * Simulates the bank's extra identity checks by SMS, e-mail and debit card. Sending a code stores
 * it in `codigos`, and the check looks it up under the same key: the request id for beneficiaries,
 * the user object for the mobile key. Card checks need no earlier request, as they compare with
 * the user's own card. Passing a check for the mobile key also ends the device challenge.
 */
import type { AutenticacionResource as Autenticacion } from '../../src/app/autenticacion/autenticacion.resource';
import type { Api, Bank, Usuario } from '../ground';
import { identidadDe } from './identidad';

/**
 * `habilitarDispositivo` compares with this very object, so a successful check must return it and
 * not a copy.
 */
const passed = { errorCode: 0 };
const refused = { errorCode: -1, errorMessage: 'Los datos ingresados son incorrectos.' };

/** The identity challenges for adding a beneficiary and for activating the mobile key on a device. */
export function autenticacion(api: Api, bank: Bank): void {
  const codigos = new Map<unknown, string>();
  const solicitar = (destino: string) => {
    const idSolicitud = bank.nuevoId();
    codigos.set(idSolicitud, bank.enviarCodigo(destino));
    return { errorCode: 0, idSolicitud };
  };
  // An unknown key yields `undefined`, which equals no code string, so the answer is `refused`.
  const verificar = (clave: unknown, codigo: string) => (codigos.get(clave) === codigo ? passed : refused);
  // The stored expiry loses its slash before the comparison: `08/31` matches `0831`.
  const verificarTarjeta = ({ ficha: { tarjeta } }: Usuario, numero: string, cvv: string, fechaExp: string) =>
    tarjeta.numero === numero && tarjeta.cvv === cvv && tarjeta.vencimiento.replace('/', '') === fechaExp ? passed : refused;

  api.get<Autenticacion['parametria']>('/privado/beneficiario/parametria', ({ usuario: { ficha, byPass } }) => ({
    celularesSeguros: ficha.celulares.map(({ id, numero }) => ({ id, areaNumeroOfuscado: `****${numero.slice(-4)}` })),
    correoSeguro: ficha.correo,
    tarjetasDebitoActivas: [{ numero: ficha.tarjeta.numero }],
    cuentaRegresivaBM: 30,
    validacionConCodigoSeguridad: true,
    tieneByPassActivo: byPass,
  }));
  // The body names a phone only by id, and the number comes from the user's record. An unknown id
  // gets an error and no code is sent.
  api.post<Autenticacion['solicitudSms']>('/privado/beneficiario/V2/generarSolicitud/sms', ({ usuario, body }) => {
    const celular = usuario.ficha.celulares.find(({ id }) => id === body.idCelularSeguro);
    return celular ? solicitar(celular.numero) : { errorCode: -1, errorMessage: 'El celular no está habilitado.' };
  });
  api.post<Autenticacion['solicitudEmail']>('/privado/beneficiario/V2/generarSolicitud/correo', ({ body }) => solicitar(body.correo));
  // One check serves both media, since the request id alone leads to the code.
  for (const medio of ['sms', 'correo']) {
    api.post<Autenticacion['verificarSms']>(`/privado/beneficiario/verificar/${medio}`, ({ body }) =>
      verificar(body.idSolicitud, body.token),
    );
  }
  api.post<Autenticacion['verificarTarjeta']>('/privado/beneficiario/verificar/tarjeta', ({ usuario, body }) =>
    verificarTarjeta(usuario, body.nroTarjeta, body.__CVV__, body.fechaExp),
  );

  const habilitarDispositivo = (usuario: Usuario, respuesta: typeof passed) => {
    if (respuesta === passed) identidadDe(usuario).desafio = false;
    return respuesta;
  };
  api.get<Autenticacion['solicitarOTPCorreo']>('/privado/claveMovil/solicitarOTPByCorreo', ({ usuario }) => {
    // The client gets no request id here. A new code replaces the user's previous one, so only the
    // latest passes.
    codigos.set(usuario, bank.enviarCodigo(usuario.ficha.correo ?? usuario.nombre));
  });
  api.post<Autenticacion['validarSolicitudOTP']>('/privado/claveMovil/validarSolicitudOTP', ({ usuario, body }) =>
    habilitarDispositivo(usuario, verificar(usuario, body.otp)),
  );
  api.post<Autenticacion['validarSolicitudTarjetaCabal']>('/privado/claveMovil/validarSolicitudTarjetaCabal', ({ usuario, body }) =>
    habilitarDispositivo(usuario, verificarTarjeta(usuario, body.nroTarjeta, body.cvv, body.fechaExp)),
  );
}
