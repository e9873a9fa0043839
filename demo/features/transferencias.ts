/*
 * Registers the transfer handlers, together with the beneficiary lists and the destination lookup
 * that a client can use beforehand. Each transfer route describes its operation by type, text and
 * destination and passes it to one `crear`, which checks the origin account and the amount before
 * creating it. Beneficiaries in other banks are per-customer state that an update changes in
 * place. Those in this bank are not stored but worked out on each request from the accounts of
 * other customers.
 */
import type { CuentasBeneficiariosService as Beneficiarios } from '../../src/app/transferencias/cuentas/cuentas-beneficiarios.service';
import type { TercerosExternosService as Externos } from '../../src/app/transferencias/cuentas/terceros-externos.service';
import type {
  TransTercerosExtService as OtrosBancos,
  TransferenciasPropiasService as Propias,
  TransferenciasTercerosService as Terceros,
} from '../../src/app/transferencias/transferencias.service';
import { Api, Bank, Cliente, Cuenta, NuevaOperacion, Usuario } from '../ground';
import { cbu, conGuiones, cuentaVisible, cuit, diaDe, refuse, simbolo, stateOf, toCents } from '../ground';

/**
 * Only BRN has the flag set to true. ALQ leaves it out, so a client meets undefined as well as
 * false.
 */
const conceptos = [
  { businessPK: 'VAR', description: 'Varios', requiereAceptarCondiciones: false },
  { businessPK: 'ALQ', description: 'Alquileres' },
  { businessPK: 'FAC', description: 'Facturas', requiereAceptarCondiciones: false },
  { businessPK: 'BRH', description: 'Bienes registrables habitualistas', requiereAceptarCondiciones: false },
  { businessPK: 'BRN', description: 'Bienes registrables no habitualistas', requiereAceptarCondiciones: true },
];

/** A saved beneficiary in another bank. `redes` is what the interbank networks know about the account. */
interface Externo {
  /**
   * Numeric, while the update route receives it as text and converts it before comparing.
   */
  idCuentaTercero: number;
  /**
   * Null stands for a beneficiary saved without a name, as in 507.
   */
  beneficiario: string | null;
  /**
   * Held either as two blocks joined by a hyphen or, as in 504, without one. Lookups therefore
   * strip the hyphen from both sides.
   */
  cbu: string;
  cbuAlias?: string;
  tipoCuit?: number;
  cuit?: string;
  mail?: string;
  /**
   * Without it the detail lookup refuses the account, as for 506. Its own `cbu` is filled in only
   * when the networks report another CBU than the saved one, as for 505.
   */
  redes?: { titular: string; cuit: string; banco: string; cbu?: string };
}

/**
 * Gives the hyphenated form, the same shape that the update route writes.
 */
const clave = (sucursal: string, cuenta: string) => conGuiones(cbu(sucursal, cuenta));

/** A customer's saved beneficiaries in other banks. */
export const externos = stateOf<Cliente, Externo[]>(() => [
  {
    idCuentaTercero: 501, beneficiario: 'Marta Gil', cbu: clave('2850001', '3456789012345'), cbuAlias: 'MARTA.GIL.RIO', tipoCuit: 2,
    cuit: cuit('27', '20000001'), mail: 'marta.gil@example.com',
    redes: { titular: 'GIL MARTA ELENA', cuit: cuit('27', '20000001'), banco: 'Banco del Litoral' },
  },
  {
    idCuentaTercero: 502, beneficiario: 'Aceros del Sur', cbu: clave('0720034', '1234567'), tipoCuit: 1, cuit: cuit('30', '70000000'),
    redes: { titular: 'ACEROS DEL SUR S.A.', cuit: cuit('30', '70000000'), banco: 'Banco Austral' },
  },
  {
    idCuentaTercero: 503, beneficiario: 'Pedro Lamas', cbu: clave('0110045', '9876543'), tipoCuit: 0, cuit: '',
    redes: { titular: 'LAMAS PEDRO', cuit: cuit('20', '30000000'), banco: 'Banco de la Meseta' },
  },
  {
    idCuentaTercero: 504, beneficiario: 'Sofía Toledo', cbu: cbu('0000003', '1234567890'), cbuAlias: 'SOFI.TOLEDO.VIRTUAL', tipoCuit: 2,
    cuit: cuit('27', '31000000'), redes: { titular: 'TOLEDO SOFIA', cuit: cuit('27', '31000000'), banco: 'Billetera Andina' },
  },
  {
    idCuentaTercero: 505, beneficiario: 'Rosa Nieto', cbu: clave('2850001', '1'), tipoCuit: 2, cuit: cuit('27', '22000000'),
    redes: { titular: 'NIETO ROSA', cuit: cuit('27', '22000000'), banco: 'Banco del Litoral', cbu: clave('2850009', '2') },
  },
  { idCuentaTercero: 506, beneficiario: 'Tomás Vera', cbu: clave('0150000', '3') },
  { idCuentaTercero: 507, beneficiario: null, cbu: clave('0720034', '4'), redes: { titular: 'ORTIZ RAMON', cuit: cuit('20', '26000000'), banco: 'Banco Austral' } },
]); // prettier-ignore

export function transferencias(api: Api, bank: Bank): void {
  bank.permitir({
    trfCtasPropias: ['confeccionar', 'firmar', 'enviarFirma'],
    trfCtasTercerosMismoBanco: ['ingresar', 'confeccionar', 'firmar', 'enviarFirma'],
    transferenciaOnlineOtrosBancos: ['ingresar', 'confeccionar', 'sign', 'sendToSign'],
    trfOtrosBancos: ['Ingresar', 'ingresar', 'confeccionar', 'firmar', 'enviarFirma'],
    creditoDebin: ['ingresar', 'firmar', 'enviarFirma'],
  });

  // The saved beneficiaries in this bank are the accounts of the other usual customers.
  api.get('/privado/cuentas/terceros', ({ usuario }) => {
    // The set merges users who share a customer, so nobody's accounts are listed twice, and a
    // single delete takes out the requester's own customer.
    const otros = new Set(Object.values(bank.habituales).map(({ cliente }) => cliente));
    otros.delete(usuario.cliente);
    return { cuentasTerceros: [...otros].flatMap(({ cuentas }) => cuentas.map(beneficiario)) };
  });

  // Blanks `redes` on a copy of each beneficiary, so the client doesn't get the network data while
  // the stored entry keeps it for the detail lookup.
  const guardados = ({ cliente }: Usuario) => ({ cuentasTerceros: externos(cliente).map((externo) => ({ ...externo, redes: undefined })) });
  api.get<Externos['todas']>('/privado/cuentas/terceros/externas', ({ usuario }) => guardados(usuario));
  api.get<Beneficiarios['getCBUsTerceros']>('/privado/cuentas/cBUsTerceros/:tipoTransf', ({ usuario }) => guardados(usuario));

  api.get<Externos['update']>(
    '/privado/cuentas/terceros/externas/update/:idCuentaTercero/:cbuBloque1/:cbuBloque2',
    ({ usuario, params }) => {
      const externo = externos(usuario.cliente).find(({ idCuentaTercero }) => idCuentaTercero === Number(params.idCuentaTercero));
      // Once the saved CBU equals the one in `redes`, the detail lookup stops reporting a
      // difference. That comparison includes the hyphen, so the two blocks have to be joined in
      // the same way as `clave` does it.
      (externo ?? refuse('El beneficiario no existe.')).cbu = `${params.cbuBloque1}-${params.cbuBloque2}`;
    },
  );

  api.get<Externos['detalle']>('/privado/cuentas/terceros/externas/:cbu/:alias/:moneda', ({ usuario, params: { cbu = '', alias } }) => {
    // Saved beneficiaries are tried first, by CBU or by alias, because only they can carry a CBU
    // that differs from what the networks report.
    const guardado = externos(usuario.cliente).find((e) => e.cbu.replace('-', '') === cbu.replace('-', '') || e.cbuAlias === alias);
    // Otherwise the destination may be an account of this bank, looked up by CBU and then by
    // alias.
    const externo = guardado ?? enLasRedes(bank.cuenta(cbu) ?? bank.cuenta(alias));
    // Covers both an account found nowhere and a saved one that the networks don't know.
    if (!externo?.redes) refuse('El CBU o alias no existe o su cuenta está cerrada.');
    const { titular, cuit, banco, cbu: otro } = externo.redes;
    // For 505 the networks give another CBU, so this is true and the client gets the update
    // question. For 501 `redes` has no CBU and it stays false.
    const difiere = !!otro && otro !== externo.cbu;
    // `cbuCoelsa` prefers the CBU from the networks and falls back to the saved one. A `cuit` that
    // starts with 3 gives a `tipoPersona` of 'J', any other gives 'F'.
    return {
      detalleCBU: {
        titulares: [{ idTributario: Number(cuit), descripcion: titular }],
        descripcionBanco: banco,
        nroBanco: cbu.slice(0, 3),
        alias: externo.cbuAlias,
        cbuCoelsa: otro ?? externo.cbu,
        tipoCuenta: 'CA$',
        cuentaBancaria: cbu.slice(8),
        estado: 'ACTIVA',
        tipoPersona: cuit.startsWith('3') ? 'J' : 'F',
        alertaDifiereCBU: difiere,
        alertaMensaje: difiere ? `El CBU de ${externo.beneficiario} cambió. ¿Desea actualizarlo y continuar?` : undefined,
      },
    };
  });

  api.get('/privado/conceptos/:componente', () => ({ conceptos }));

  /** Creates a transfer of any kind. The kinds differ only in the destination. */
  function crear({ usuario, params, body }: Solicitud, operacion: NuevaOperacion) {
    const origen = bank.cuentaPropia(usuario, body.idCuentaOrigen);
    const importe = toCents(body.monto);
    // Written as a negation so that NaN is refused too; `importe <= 0` would let it through.
    if (!(importe > 0)) refuse('El monto no es válido.');
    // The limit is picked by the currency symbol of the origin account and must be in cents, like
    // `importe`. An amount equal to the limit passes.
    if (importe > usuario.cliente.limites[simbolo(origen)]) refuse('El monto supera el límite diario.');
    // Take the day as it is written: the text is in the bank's time, even if it ends in "Z".
    const diaPago = body.diaPago ? diaDe(String(body.diaPago).split('T')[0]) : undefined;
    // `operacion` is spread first, so the checked amount, origin and day win over fields of the
    // same name in it.
    return bank.operaciones.crear(usuario, { ...operacion, importe, origen, diaPago }, params.conFirma);
  }
  // Takes the possibly missing result of `bank.cuenta`. It runs while the arguments of `crear` are
  // being built, so an unknown destination is refused before the origin and the amount are
  // checked.
  const enElBanco = (destino: Cuenta | undefined) => {
    if (!destino) refuse('La cuenta destino no existe.');
    return { destino, atributos: { Beneficiario: destino.titular } };
  };
  // Passes no `destino`: the beneficiary and the CBU travel only as attributes of the operation.
  const enOtroBanco = ({ beneficiario, cbuDestino }: { beneficiario?: string; cbuDestino: string }) => ({
    atributos: { Beneficiario: beneficiario, CBU: cbuDestino },
  });

  api.post<Propias['save']>('/privado/transferencias/orvalenta/propias/:conFirma', (solicitud) =>
    crear(solicitud, { tipo: 1, descripcion: 'TRANSF. ENTRE CUENTAS PROPIAS', ...enElBanco(bank.cuenta(solicitud.body.idCuentaDestino)) }),
  );
  api.post<Terceros['save']>('/privado/transferencias/orvalenta/terceros/:conFirma', (solicitud) =>
    crear(solicitud, { tipo: 5, descripcion: 'TRANSF. A TERCEROS', ...enElBanco(bank.cuenta(solicitud.body.ctaDestinoFormateada)) }),
  );
  api.post<OtrosBancos['inmediata']>('/privado/transferencias/externas/inmediatas/:conFirma', (solicitud) =>
    crear(solicitud, { tipo: 50, descripcion: 'TRANSF. INMEDIATA', ...enOtroBanco(solicitud.body) }),
  );
  api.post<OtrosBancos['diferida']>('/privado/transferencias/externas/diferidas/:conFirma', (solicitud) =>
    crear(solicitud, { tipo: 8, descripcion: 'TRANSF. DIFERIDA', ...enOtroBanco(solicitud.body) }),
  );
  // Uses the same type 5 as an ordinary transfer to third parties, so only the description tells
  // them apart.
  api.post<Terceros['saveTransProveedor']>('/privado/transferencias/orvalenta/terceros/proveedores/:conFirma', (solicitud) =>
    crear(solicitud, { tipo: 5, descripcion: 'PAGO A PROVEEDORES', ...enElBanco(bank.cuenta(solicitud.body.ctaDestinoFormateada)) }),
  );
  // Likewise shares type 8 with the ordinary deferred transfer.
  api.post<OtrosBancos['diferidaProveedor']>('/privado/transferencias/externas/diferidas/proveedores/:conFirma', (solicitud) =>
    crear(solicitud, { tipo: 8, descripcion: 'PAGO A PROVEEDORES', ...enOtroBanco(solicitud.body) }),
  );
  api.post<OtrosBancos['crearDebinCredin']>('/privado/debin/crearDebinCredito/:conFirma', (solicitud) =>
    crear(solicitud, { tipo: 74, descripcion: 'CREDIN', ...enOtroBanco(solicitud.body) }),
  );
}

/**
 * The part of a request that `crear` needs whatever the kind of transfer; the fields for the
 * destination are read by the routes themselves.
 */
interface Solicitud {
  usuario: Usuario;
  params: { conFirma: string };
  /**
   * `diaPago` may be a number, which is why it goes through `String` before being split at the
   * 'T'.
   */
  body: { idCuentaOrigen: string; monto: string | number; diaPago?: string | number | null };
}

/** What the interbank networks know about an account of this bank. The alias is always the current one. */
function enLasRedes(cuenta?: Cuenta): Omit<Externo, 'idCuentaTercero'> | undefined {
  // Passing undefined on lets the detail lookup chain two searches and refuse in one place.
  if (!cuenta) return undefined;
  const { titular, cuit, cbu, alias } = cuenta;
  // `redes` gets no `cbu` here, so an account of this bank is never reported as having changed its
  // CBU.
  return { beneficiario: titular, cbu: conGuiones(cbu), cbuAlias: alias, redes: { titular, cuit, banco: 'Banco Orvalenta' } };
}

/** An account of this bank, as it shows among somebody's saved beneficiaries. */
export function beneficiario(cuenta: Cuenta) {
  const { id, banco, sucursal, numero, cbu, descripcionCorta } = cuentaVisible(cuenta);
  // The id is that of the account itself, turned into a number, unlike the separate numbering of
  // `externos`.
  return { idCuentaTercero: Number(id), beneficiario: cuenta.titular, tipoCuenta: descripcionCorta, banco, sucursal, numero, cbu };
}
