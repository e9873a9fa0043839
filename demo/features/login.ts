/*
 * Handles login, password change and logout, and sets up the users whose login ends in a special
 * way. Login checks identity, lock, password and the user's fixed refusal, in that order, and then
 * `sesion` opens the session and builds the answer. A password change leads to the same `sesion`.
 * The special users differ only in their data: `rechazo` replaces the answer with a refusal, and
 * `respuesta` overrides single fields of it.
 */
import type { LoginAnswer, LoginResource as Login } from '../../src/app/core/session/login.resource';
import { Api, Bank, Usuario, conGuiones, cuentaVisible, dia, fechaServidor, formatDay, instante, refuse } from '../ground';

export function login(api: Api, bank: Bank): void {
  crearClientes(bank);

  api.post<Login['save']>('/login/v2', ({ body: { numeroAdherente, numeroDocumento, clave, usuario: nombre } }) => {
    const incorrectos = 'Los datos ingresados son incorrectos.';
    const usuario = bank.usuario(numeroDocumento);
    // A missing number counts as '' on both sides, so a customer without one must log in without
    // one, and a numeric 100 matches '100'. An unknown user gets the same message as a wrong
    // password.
    if (!usuario || (usuario.cliente.numero ?? '') !== String(numeroAdherente ?? '')) refuse(incorrectos, 403);
    if (nombre && usuario.usuario !== nombre) refuse(incorrectos, 403);
    // Comes before the password check, so even the right password is refused after three failures.
    // The third failure still gets the ordinary message, and the next attempt gets this one.
    if (usuario.intentos >= 3) refuse({ codigoError: 151, mensaje: 'Su clave ha sido bloqueada.' }, 403);
    if (usuario.clave !== clave) {
      usuario.intentos++;
      refuse(incorrectos, 403);
    }
    usuario.intentos = 0;
    // The fixed refusal comes last, so these users must give their right password to see it.
    return usuario.rechazo ? refuse(usuario.rechazo, 403) : sesion(bank, usuario);
  });

  api.post<Login['cambioClave']>('/login/cambioclave', ({ body: { numeroDocumento, claveVieja, claveNueva, claveRep } }) => {
    const usuario = bank.usuario(numeroDocumento);
    if (!usuario || usuario.clave !== claveVieja) refuse('La clave actual es incorrecta.');
    if (claveNueva !== claveRep || claveNueva === claveVieja) refuse('La clave nueva debe ser distinta de la actual.');
    usuario.clave = claveNueva;
    // Clears the fixed refusal, so that a user who was refused for an expired or first password
    // can log in normally from now on.
    usuario.rechazo = undefined;
    return sesion(bank, usuario);
  });

  api.post('/login/getFlagLogin', () => ({ active: true }));

  api.get<Login['getMensajeBancamovil']>('/publico/getmensajebancamovil', () => ({
    mensaje: 'Tu banca personal se muda a la nueva aplicación Banca Orvalenta.',
  }));
  api.post('/publico/evento/estadistica', () => undefined);

  api.get<Login['logout']>('/privado/logout', ({ c }) => {
    // The session is stored under the value of the authorization header, so its deletion ends this
    // session and leaves the user's others alone.
    bank.sesiones.delete(c.req.header('authorization')!);
  });
}

/**
 * Builds the answer in layers: the fields for all users, the company fields for company users
 * only, and the overrides at the end.
 */
function sesion(bank: Bank, usuario: Usuario): LoginAnswer {
  const { cliente } = usuario;
  const empresa = {
    razonSocial: cliente.nombre,
    cuitEmpresa: cliente.cuit,
    cuitFormateado: conGuiones(cliente.cuit),
    esPersonaJuridica: cliente.tipoDocumento === '80',
    funciones: bank.permisosDe(usuario),
  };
  // `idDidiviEmpresa` is the eight digits of the CUIT between its two-digit prefix and its check
  // digit. Accounts marked `sinVincular` are left out, and an account's own `respuesta` replaces
  // its fields last.
  const deTodos: LoginAnswer = {
    tipo: usuario.tipo === 'persona' ? 1 : 2,
    token: bank.abrirSesion(usuario),
    idSesion: bank.nuevoId(),
    idDidiviEmpresa: cliente.cuit.slice(2, 10),
    nombreOperador: usuario.nombre,
    apellidoOperador: usuario.apellido,
    operadorFirmante: usuario.firmante,
    hasUsuario: !!usuario.usuario,
    bupAdherenteTipoDocumento: cliente.tipoDocumento,
    puedeOperarModo: true,
    ultimoIngreso: fechaServidor(instante(dia(-2), '10:32')),
    cuentas: usuario.cuentas
      .filter(({ sinVincular }) => !sinVincular)
      .map((cuenta) => ({ ...cuentaVisible(cuenta), cbu: conGuiones(cuenta.cbu), ...cuenta.respuesta })),
    ...(usuario.tipo === 'empresa' && empresa),
  };
  // Later sources win, so the order matters: fields that other features add on login replace the
  // common ones, and the user's own `respuesta` replaces both. This is how one user gets
  // `ultimoIngreso: null` in place of the date.
  return Object.assign(deTodos, ...bank.alIngresar.map((campos) => campos(usuario)), usuario.respuesta);
}

/** The users whose login has a special result. */
function crearClientes(bank: Bank): void {
  const { bruno, lucia, marcos, felix } = bank.habituales;
  const molinos = bruno.cliente;
  // The real bank's answers have irregularities like these.
  Object.assign(lucia.respuesta, { cuitEmpresa: Number(lucia.cliente.cuit), componentesDeshabilitados: [] });
  // Object.assign copies undefined and null too, so these values really replace the ones that
  // `sesion` has built.
  Object.assign(marcos.respuesta, { cuitEmpresa: undefined, cuitFormateado: undefined, ultimoIngreso: null });
  Object.assign(felix.respuesta, { tipo: '1', ultimoIngreso: { string: `${formatDay(dia(-1))} 08:53` } });
  // `dias` counts from today, so -44 gives a mandate that expired 44 days ago and 20 one that is
  // about to expire.
  const mandato = (nombreOperador: string, apellidoOperador: string, dias: number) => ({
    nombreOperador, apellidoOperador, fechaVencimiento: formatDay(dia(dias)), nroCuenta: molinos.cuentas[0].cuentaFormateada,
    nroDocumento: '20111222', mesesProrroga: '6', tipoFirma: 'Conjunta', tipoCargo: 'Apoderado',
  }); // prettier-ignore

  bank.operador(molinos, '21000001', 'Hugo Bravo', 'Contraseña bloqueada', {
    rechazo: { codigoError: '151', mensaje: 'Su clave está bloqueada.' },
  });
  // Unlike the blocked user's refusal, this one carries the ids of customer and operator. After
  // the password change this operator logs in like the others.
  bank.operador(molinos, '21000002', 'Inés Costa', 'Contraseña vencida', {
    rechazo: {
      codigoError: 1,
      mensaje: 'Su clave ha expirado.',
      idAdherente: 100,
      idOperador: 2,
      numeroDocumento: '21000002',
      numeroAdherente: '100',
    },
  });
  bank.operador(molinos, '21000003', 'Laura Prado', 'Debe actualizar la aplicación', {
    rechazo: { codigoError: -6, androidValido: true, iOSActivo: true, wpActivo: true },
  });
  bank.operador(molinos, '21000004', 'Mario Quiroga', 'Banco fuera de servicio', { rechazo: { codigoError: -2 } });
  bank.operador(molinos, '21000005', 'Nora Rey', 'Mandatos vencidos y por vencer', {
    respuesta: { alertaMandatos: { mandatosVencidos: [mandato('Nora', 'Rey', -44)], mandatosProximos: [mandato('Ana', 'Sosa', 20)] } },
  });
  bank.persona('31000001', 'Julia Nieva', 'Primer ingreso', {
    rechazo: { codigoError: '4', mensaje: 'Debe cambiar su clave.', idAdherente: 301, idOperador: 1, numeroDocumento: '31000001' },
  });
  bank.persona('31000002', 'Kevin Ojeda', 'Migrado a la nueva aplicación', {
    rechazo: { codigoError: 11, mensaje: 'Hola KEVIN OJEDA<br>Tu banca se mudó a la nueva aplicación.' },
  });
}
