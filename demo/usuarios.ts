/*
 * Builds the data of the demonstration customers: their accounts, permissions and the special
 * answers their login gives. crearUsuarios fills two templates, one for the operators of a single
 * company and one for persons, and each entry overrides what makes it different. The operators
 * hold the same array of accounts, so a change made through one shows for the others, while each
 * person gets separate accounts from crearCuentas. Some constants stand below the function that
 * reads them, so it may be called only after the module has loaded.
 */
import { avisosDelBanco, ofertasDelBanco } from './avisos';

export interface Movimiento {
  fecha: Date;
  descripcion: string;
  /** In cents; what left the account is negative. */
  importe: number;
}

export interface Cuenta {
  /**
   * Text made of the customer's base and the position counted from one: '111' is the first account
   * of base 11.
   */
  id: string;
  /**
   * '0' for the CC kinds and '1' for the CA kinds of descripcionCorta.
   */
  tipo: string;
  descripcionCorta: string;
  cuentaFormateada: string;
  /**
   * '2' where descripcionCorta ends in U$S, '1' otherwise.
   */
  moneda: '1' | '2';
  /** In cents. */
  saldo: number;
  cbu: string;
  alias: string;
  titular: string;
  cuit: string;
  /** Opened online, and not yet part of the customer's banking. */
  sinVincular?: boolean;
  movimientos: Movimiento[];
}

/**
 * How the customer confirms an operation. The first value doesn't rule out signing: by their
 * descriptions, the demonstration signers who have it use their password, unless factorImpedido is
 * set.
 */
export type Factor = 'SIN_SEGUNDO_FACTOR' | 'CLAVE_MOVIL' | 'TARJETA_COORDENADAS';

export interface Usuario {
  tipo: 'persona' | 'empresa';
  /** The company's adherent number. */
  numero?: string;
  dni: string;
  clave: string;
  usuario?: string;
  nombre: string;
  apellido: string;
  /** What shows in the table of demonstration users. */
  muestra: string;
  factor: Factor;
  /** Why the factor can't be used: not activated yet, or none at all. */
  factorImpedido?: 'INACTIVO' | 'NINGUNO';
  cuentas: Cuenta[];
  /** May sign what the company's operators prepare. */
  firmante: boolean;
  intentos: number;
  /** Refuses every login this way. */
  rechazo?: { codigoError: number; mensaje?: string; [field: string]: unknown };
  /** Goes into the login answer. */
  respuesta: Record<string, unknown>;
}

const CLAVE = 'clave123';

/** The demonstration customers: two operators of a company, two persons, and one customer for each way a login can go. */
export function crearUsuarios(): Usuario[] {
  const empresa = {
    razonSocial: 'Molinos del Litoral S.R.L.',
    cuitEmpresa: '30712345671',
    idDidiviEmpresa: '5501',
    esPersonaJuridica: true,
  };
  // Made once, outside operador, so that every operator gets this same array. Its ids are 111, 112
  // and 113.
  const cuentasEmpresa = crearCuentas(empresa.razonSocial, empresa.cuitEmpresa, '11', [
    ['CC$', 254_310_075],
    ['CA$', 18_500_000],
    ['CAU$S', 1_250_000],
  ]);
  // respuesta comes after the spread of more and merges three layers, the last one winning: the
  // company, the full permissions and the entry's own fields. Placed before the spread, it would
  // be replaced by the entry's respuesta and the company data would be lost. This is how the first
  // operator answers with 18 of the 23 permissions, without firmar and sign, and still with
  // razonSocial.
  const operador = (dni: string, nombre: string, apellido: string, muestra: string, more: Partial<Usuario> = {}): Usuario => ({
    tipo: 'empresa', numero: '100', dni, clave: CLAVE, nombre, apellido, muestra, factor: 'SIN_SEGUNDO_FACTOR', cuentas: cuentasEmpresa,
    firmante: true, intentos: 0, ...more, respuesta: { ...empresa, funciones: permisos, ...more.respuesta },
  }); // prettier-ignore
  const persona = (dni: string, nombre: string, apellido: string, muestra: string, more: Partial<Usuario> = {}): Usuario => ({
    tipo: 'persona', dni, clave: CLAVE, nombre, apellido, muestra, factor: 'SIN_SEGUNDO_FACTOR', firmante: true, intentos: 0,
    cuentas: crearCuentas(`${nombre} ${apellido}`, `27${dni}4`, dni.slice(-2), [['CA$', 84_520_050], ['CC$', 12_000_000], ['CAU$S', 310_000]]),
    ...more, respuesta: { ...more.respuesta },
  }); // prettier-ignore

  return [
    operador('20111222', 'Ana', 'Sosa', 'Prepara operaciones para la firma', {
      firmante: false,
      respuesta: { funciones: permisos.filter(({ funcion }) => funcion !== 'firmar' && funcion !== 'sign') },
    }),
    operador('20333444', 'Bruno', 'Paz', 'Firma con la contraseña'),
    operador('20555666', 'Carla', 'Ruiz', 'Firma con la tarjeta de coordenadas', { factor: 'TARJETA_COORDENADAS' }),
    operador('20777888', 'Diego', 'Mora', 'Firma con la clave móvil', { factor: 'CLAVE_MOVIL' }),
    persona('30111222', 'Elena', 'Vidal', 'Firma con la contraseña'),
    persona('30333444', 'Félix', 'Luna', 'Firma con la tarjeta de coordenadas', { factor: 'TARJETA_COORDENADAS' }),
    persona('30555666', 'Gloria', 'Ríos', 'Firma con la clave móvil; ingresa con usuario', { factor: 'CLAVE_MOVIL', usuario: 'gloria' }),
    persona('30777888', 'Hilda', 'Ponce', 'Tarjeta de coordenadas sin activar', {
      factor: 'TARJETA_COORDENADAS',
      factorImpedido: 'INACTIVO',
    }),
    persona('30999000', 'Iván', 'Salas', 'Sin segundo factor', { factorImpedido: 'NINGUNO' }),
    operador('21000001', 'Hugo', 'Bravo', 'Contraseña bloqueada', { rechazo: { codigoError: 151, mensaje: 'Su clave está bloqueada.' } }),
    operador('21000002', 'Inés', 'Costa', 'Contraseña vencida', {
      rechazo: {
        codigoError: 1,
        mensaje: 'Su clave ha expirado.',
        idAdherente: 100,
        idOperador: 2,
        numeroDocumento: '21000002',
        numeroAdherente: '100',
      },
    }),
    persona('31000001', 'Julia', 'Nieva', 'Primer ingreso', {
      rechazo: { codigoError: 4, mensaje: 'Debe cambiar su clave.', idAdherente: 301, idOperador: 1, numeroDocumento: '31000001' },
    }),
    persona('31000002', 'Kevin', 'Ojeda', 'Migrado a la nueva aplicación', {
      rechazo: { codigoError: 11, mensaje: 'Hola KEVIN OJEDA<br>Tu banca se mudó a la nueva aplicación.' },
    }),
    operador('21000003', 'Laura', 'Prado', 'Debe actualizar la aplicación', {
      rechazo: { codigoError: -6, androidValido: true, iOSActivo: true, wpActivo: true },
    }),
    operador('21000004', 'Mario', 'Quiroga', 'Banco fuera de servicio', { rechazo: { codigoError: -2 } }),
    operador('21000005', 'Nora', 'Rey', 'Mandatos vencidos y por vencer', {
      respuesta: {
        alertaMandatos: {
          mandatosVencidos: [mandato('Nora', 'Rey', '12/11/2026')],
          mandatosProximos: [mandato('Ana', 'Sosa', '15/01/2027')],
        },
      },
    }),
    operador('21000006', 'Oscar', 'Soto', 'Términos de una cuenta abierta en línea', {
      respuesta: {
        debeFirmarTyC: true,
        firmaItem: { estadoSegunfoFactor: 'ACTIVO' },
        onboardingDigital: { codigoProducto: '1005.3000', producto: 'Cuenta Corriente Comercial' },
      },
    }),
    operador('21000007', 'Pilar', 'Toro', 'Primera firma de la empresa: firma con la clave móvil', {
      factor: 'CLAVE_MOVIL',
      respuesta: { firmaPrimerIngreso: primeraFirma({ operadorAptoFirma: true, tieneCelularSeguro: true, tieneClaveMovil: true }) },
    }),
    operador('21000009', 'Tomás', 'Vera', 'Primera firma de la empresa: la otra firma que falta', {
      factor: 'CLAVE_MOVIL',
      respuesta: { firmaPrimerIngreso: primeraFirma({ operadorAptoFirma: true, tieneCelularSeguro: true, tieneClaveMovil: true }) },
    }),
    operador('21000008', 'Raúl', 'Urbina', 'Primera firma de la empresa: firman otros', {
      firmante: false,
      respuesta: { firmaPrimerIngreso: primeraFirma({ operadorAptoFirma: false }) },
    }),
    persona('31000004', 'Tania', 'Wilde', 'Avisos del banco', { respuesta: avisosDelBanco }),
    persona('31000005', 'Ulises', 'Yáñez', 'Oferta de un seguro y novedades', { respuesta: ofertasDelBanco }),
    persona('31000003', 'Sara', 'Vega', 'Cuenta nueva para vincular', {
      cuentas: crearCuentas('Sara Vega', '27310000034', '03', [['CC$', 9_300_000], ['CA$', 0]])
        .map((cuenta, i) => ({ ...cuenta, sinVincular: i === 1 })),
    }), // prettier-ignore
  ];
}

/**
 * Signing is called firmar in four of these components and sign in transferenciaOnlineOtrosBancos,
 * so whoever takes the right to sign away must filter both names. The names go out as written,
 * capitals included.
 */
const componentes = {
  saldosMovimientos: ['ingresar'],
  trfCtasPropias: ['confeccionar', 'firmar', 'enviarFirma'],
  trfCtasTercerosMismoBanco: ['ingresar', 'confeccionar', 'firmar', 'enviarFirma'],
  transferenciaOnlineOtrosBancos: ['ingresar', 'confeccionar', 'sign', 'sendToSign'],
  trfOtrosBancos: ['Ingresar', 'ingresar', 'confeccionar', 'firmar', 'enviarFirma'],
  creditoDebin: ['ingresar', 'firmar', 'enviarFirma'],
  pagoServicios: ['ingresar'],
  modelosOrdenesFrecuentes: ['ingresar'],
  consDebin: ['ingresar'],
};

/**
 * One entry for each pair, 23 in all, such as { componente: 'trfCtasPropias', funcion: 'firmar' }.
 */
const permisos = Object.entries(componentes).flatMap(([componente, funciones]) => funciones.map((funcion) => ({ componente, funcion })));

/**
 * The base must differ between customers, since ids, numbers and aliases are derived from it. No
 * more than three balances fit, because the alias takes its middle word from a list of three. Each
 * account gets a single movement equal to its balance, dated two days ago for the first and a day
 * earlier for each further one, so the history adds up to saldo.
 */
export function crearCuentas(titular: string, cuit: string, base: string, saldos: ['CC$' | 'CA$' | 'CAU$S', number][]): Cuenta[] {
  return saldos.map(([descripcionCorta, saldo], i) => {
    // For base 11 and position 0 this is 110450. It gives the account 947-001-110450/0 and, filled
    // up to 13 digits, the CBU 9470001500000001104500 with its 22 digits. A base of two digits
    // makes six already, so padStart acts only on a shorter one.
    const numero = `${base}${i}45${i}`.padStart(6, '0');
    return {
      id: `${base}${i + 1}`,
      tipo: descripcionCorta.startsWith('CC') ? '0' : '1',
      descripcionCorta,
      cuentaFormateada: `947-001-${numero}/${i}`,
      moneda: descripcionCorta.endsWith('U$S') ? '2' : '1',
      saldo,
      cbu: `94700015${numero.padStart(13, '0')}${i}`,
      alias: `${titular.split(' ')[0].toUpperCase()}.${['RIO', 'SOL', 'MAR'][i]}.${base}`,
      titular,
      cuit,
      movimientos: [{ fecha: new Date(Date.now() - (i + 2) * 86_400_000), descripcion: 'ACREDITACION', importe: saldo }],
    };
  });
}

/**
 * The dates are day/month/year text, as 15/01/2027 shows. The other fields are fixed, so the
 * document and the account stay the same whatever name is given.
 */
const mandato = (nombreOperador: string, apellidoOperador: string, fechaVencimiento: string) => ({
  nombreOperador, apellidoOperador, fechaVencimiento, nroCuenta: '947-001-011045/0', nroDocumento: '20111222', mesesProrroga: '6',
  tipoFirma: 'Conjunta', tipoCargo: 'Apoderado',
}); // prettier-ignore

const primeraFirma = (operador: object) => ({ idCuenta: 111, nroCuentaFormateada: '947-001-011045/0', ...operador });
