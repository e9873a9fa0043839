/*
 * Holds the table of test applicants for account opening, in which each named case carries the
 * flags, products or messages that steer the bank's answers. The keys of the table yield `CUITS`
 * by position, and `CUITS` in turn yields `HISTORIAS`, the map that handlers search by CUIT. The
 * objects are built once at import and shared by all procedures of the same CUIT, so a handler
 * must not change them.
 */
import type { Mensaje, Producto } from '../../../src/app/apertura/apertura.model';
import { cuit } from '../../ground';

/** How the bank treats an applicant. A CUIT that is not listed here has no special case. */
export interface Historia {
  /**
   * Printed beside the CUIT in the bank's notes by `apertura`.
   */
  muestra: string;
  /**
   * Without it, the offer in individual.ts falls back to `CAJA` alone.
   */
  productos?: Producto[];
  /** Set if the applicant already has a savings account: the bank's answer to the request for another one. */
  solicitud?: { solicitudActiva: boolean; solicitudEnFecha: boolean };
  tarjetas?: boolean;
  sinCuil?: boolean;
  /**
   * Both values leave the document step undone; `parcial` also sets `lecturaParcial` in the
   * answer.
   */
  documento?: 'ilegible' | 'parcial';
  /**
   * Fails the life test and also the later form and status requests, so an individual procedure
   * stops before `producto`.
   */
  sinVida?: boolean;
  aFilial?: boolean;
  /** If set, the CUIT check answers with this message, and the application shows it in place of the form. */
  mensaje?: Mensaje;
  pendiente?: boolean;
  dosDomicilios?: boolean;
  ciiu?: string;
  estado?: Mensaje;
  /** The applicant sees `estado` only after an identity check. */
  reservado?: boolean;
}

export const CAJA = {
  id: 4,
  codigo: 60016000,
  tipo: 'CA',
  descripcion: 'Caja de Ahorros',
  detalle: 'Para tus ahorros y tus pagos de cada día.',
};
const VARIOS = [
  { id: 1, codigo: 60016035, tipo: 'CA', descripcion: 'Cuenta Sueldo', detalle: 'Para cobrar tus haberes.' },
  { id: 2, codigo: 60016025, tipo: 'CA', descripcion: 'Cuenta Gratuita Universal', detalle: 'Si no tenés cuenta en ningún banco.' },
  { id: 3, codigo: 60016009, tipo: 'CA', descripcion: 'Cuenta Jóvenes', detalle: 'De 13 a 17 años.' },
  CAJA,
];

/**
 * `{accesoChat}` has no `$`, so it stays in the text as a literal marker, while `${mensaje}` is
 * filled in here.
 */
const informativo = (codigo: string, mensaje: string): Historia => ({
  muestra: `Aviso ${codigo}`,
  mensaje: { tipoMensaje: 'INFORMATIVO', codigo, titulo: 'No podemos continuar', mensaje: `${mensaje} Consultá con la {accesoChat}.` },
});
/**
 * Fills `estado` and not `mensaje`, so the CUIT check in individual.ts still opens a procedure for
 * these applicants.
 */
const estado = (codigo: string, titulo: string, mensaje: string): Historia => ({
  muestra: `Ver estado: ${codigo}`,
  estado: { codigo, titulo, mensaje },
});

export const APROBADA = estado('OBCC-63', 'Tu cuenta está abierta', 'Ya podés operar con tu cuenta corriente.');
export const SIN_TRAMITE = estado('OBCC-57', 'No encontramos tu trámite', 'No hay solicitudes para ese CUIT.');
/**
 * Two entries below spread this object; their own `muestra` must come after the spread, or this
 * one would win.
 */
const enAnalisis = estado('OBCC-60', 'Estamos analizando tu solicitud', 'Te avisaremos por correo electrónico.');

/**
 * The position of an entry decides its CUIT. Add new ones at the end, since an insertion shifts
 * the CUIT of those after it.
 */
const historias = {
  simple: { muestra: 'Sin novedades, en las dos aperturas' },
  sueldo: {
    muestra: 'Varios productos, ya tiene cuenta, sin CUIL',
    productos: VARIOS,
    sinCuil: true,
    solicitud: { solicitudActiva: false, solicitudEnFecha: false },
  },
  socio: { muestra: 'Ya usa la banca, y tiene tarjetas', tarjetas: true },
  conTarjetas: { muestra: 'Tiene tarjetas', tarjetas: true },
  repite: {
    muestra: 'Ya tiene caja de ahorros, puede pedir otra',
    productos: VARIOS,
    solicitud: { solicitudActiva: true, solicitudEnFecha: true },
  },
  reciente: { muestra: 'Abrió una cuenta hace poco', solicitud: { solicitudActiva: true, solicitudEnFecha: false } },
  ilegible: { muestra: 'DNI ilegible', documento: 'ilegible' },
  parcial: { muestra: 'DNI leído en parte', documento: 'parcial' },
  sinVida: { muestra: 'No pasa la prueba de vida', sinVida: true },
  aFilial: { muestra: 'Debe ir a una filial', aFilial: true },
  exito: {
    muestra: 'Trámite ya terminado',
    mensaje: { tipoMensaje: 'EXITO', titulo: 'Tu cuenta ya está abierta', mensaje: 'Ya podés ingresar a tu banca.' },
  },
  vencido: informativo('OB-TBD', 'Tu trámite anterior venció.'),
  enCurso: informativo('OB-81', 'Tenés un trámite en curso en una filial.'),
  observado: informativo('OB-64', 'Tu solicitud fue observada.'),
  enCursoCc: informativo('OBCC-6', 'Tenés una solicitud en análisis.'),
  vencidoCc: informativo('OBCC-7', 'Tu solicitud anterior venció.'),
  rechazadoCc: informativo('OBCC-9', 'Tu solicitud fue rechazada.'),
  observadoCc: informativo('OBCC-67', 'Tu solicitud fue observada.'),
  pendiente: { ...enAnalisis, muestra: 'Comercial pendiente; Ver estado: OBCC-60', pendiente: true },
  completo: { muestra: 'Comercial con dos domicilios y actividad conocida', dosDomicilios: true, ciiu: 'G471120' },
  caduco: estado('OBCC-65', 'Tu trámite venció', 'Podés iniciar uno nuevo.'),
  reservado: { ...enAnalisis, muestra: 'Ver estado, tras validar la identidad', reservado: true },
} satisfies Record<string, Historia>;

/**
 * Counts up from the first key: `simple` gets number 46190001, `sueldo` 46190002. The cast
 * restores the key names that `Object.fromEntries` loses.
 */
export const CUITS = Object.fromEntries(Object.keys(historias).map((nombre, i) => [nombre, cuit('27', String(46_190_001 + i))])) as Record<
  keyof typeof historias,
  string
>;
/**
 * The cast to `'simple'` only satisfies the type check; the lookup uses the real key.
 */
export const HISTORIAS = new Map<string, Historia>(
  Object.entries(historias).map(([nombre, historia]) => [CUITS[nombre as 'simple'], historia]),
);

/**
 * In individual.ts the comparison is exact, so the street `falsa` in lower case passes.
 */
export const RECHAZADOS = { calle: 'Falsa', codigoPostal: '9999', empleador: cuit('30', '70000001'), clave: 'abcd1234' };
