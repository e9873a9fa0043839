/*
 * Registers on a Hono app the routes through which the demonstration bank serves transfers:
 * accounts, beneficiaries, limits, holidays and the creation of the operations. Beneficiaries in
 * this bank are worked out on each request from the accounts of the other customers, while those
 * in other banks come from a list made once per registration, which the update route changes.
 * Creating a transfer finds the origin among the customer's own accounts, checks the amount
 * against the limit and leaves the rest to bank.operaciones.
 */
import type { Context, Hono } from 'hono';
import { formatCents, toCents } from '../src/app/core/money';
import { Bank, refuse } from './bank';
import { cuentaVisible } from './login';
import type { Cuenta } from './usuarios';

/** How much may be transferred a day, in cents. */
const limites = { $: 50_000_000, U$S: 1_000_000 };

const conceptos = [
  { businessPK: 'VAR', description: 'Varios', requiereAceptarCondiciones: false },
  { businessPK: 'ALQ', description: 'Alquileres', requiereAceptarCondiciones: false },
  { businessPK: 'FAC', description: 'Facturas', requiereAceptarCondiciones: false },
  { businessPK: 'BRH', description: 'Bienes registrables habitualistas', requiereAceptarCondiciones: false },
  { businessPK: 'BRN', description: 'Bienes registrables no habitualistas', requiereAceptarCondiciones: true },
];

/** Bank holidays, as month and day. */
const feriados = ['0101', '0324', '0402', '0501', '0525', '0620', '0709', '1208', '1225'];

/** Somebody with an account in another bank, as saved by the customer, and as the interbank networks know it. */
interface Externo {
  idCuentaTercero: number;
  beneficiario: string;
  /**
   * Eight digits, a hyphen and fourteen digits, except in entry 504, whose 22 digits have no
   * hyphen; the lookup therefore ignores it.
   */
  cbu: string;
  cbuAlias?: string;
  tipoCuit?: number;
  cuit?: string;
  mail?: string;
  /**
   * Kept out of the lists the customer gets. Without it the lookup refuses the account, as for
   * 506, and its own cbu is set only where the networks know another number than the saved one.
   */
  redes?: { titular: string; cuit: string; banco: string; cbu?: string };
}

/**
 * A function and not a constant, because the update route writes into these objects: each
 * registration starts from a fresh list.
 */
const crearExternos = (): Externo[] => [
  {
    idCuentaTercero: 501, beneficiario: 'Marta Gil', cbu: '28500012-34567890123451', cbuAlias: 'MARTA.GIL.RIO', tipoCuit: 2, cuit: '27200000019',
    mail: 'marta.gil@example.com', redes: { titular: 'GIL MARTA ELENA', cuit: '27200000019', banco: 'Banco del Litoral' },
  },
  {
    idCuentaTercero: 502, beneficiario: 'Aceros del Sur', cbu: '07200345-00000012345678', tipoCuit: 1, cuit: '30700000008',
    redes: { titular: 'ACEROS DEL SUR S.A.', cuit: '30700000008', banco: 'Banco Austral' },
  },
  {
    idCuentaTercero: 503, beneficiario: 'Pedro Lamas', cbu: '01100456-00000098765432', tipoCuit: 0, cuit: '',
    redes: { titular: 'LAMAS PEDRO', cuit: '20300000003', banco: 'Banco de la Meseta' },
  },
  {
    idCuentaTercero: 504, beneficiario: 'Sofía Toledo', cbu: '0000003100012345678901', cbuAlias: 'SOFI.TOLEDO.VIRTUAL', tipoCuit: 2, cuit: '27310000006',
    redes: { titular: 'TOLEDO SOFIA', cuit: '27310000006', banco: 'Billetera Andina' },
  },
  {
    idCuentaTercero: 505, beneficiario: 'Rosa Nieto', cbu: '28500012-00000000000017', tipoCuit: 2, cuit: '27220000007',
    redes: { titular: 'NIETO ROSA', cuit: '27220000007', banco: 'Banco del Litoral', cbu: '28500099-00000000000024' },
  },
  { idCuentaTercero: 506, beneficiario: 'Tomás Vera', cbu: '01500001-00000000000031', tipoCuit: 2, cuit: '20250000007' },
]; // prettier-ignore

export function transferencias(api: Hono, bank: Bank): void {
  const externos = crearExternos();
  // JSON drops properties that are undefined, so redes doesn't reach the answer.
  const guardado = (externo: Externo) => ({ ...externo, redes: undefined });
  const digitos = (cbu: string) => cbu.replace('-', '');

  api.get('/privado/cuentas/terceros', (c) => c.json({ cuentasTerceros: deOtros(bank, c).map(beneficiario) }));
  api.get('/privado/cuentas/terceros/externas', (c) => c.json({ cuentasTerceros: externos.map(guardado) }));
  api.get('/privado/cuentas/cBUsTerceros/:tipo', (c) => c.json({ cuentasTerceros: externos.map(guardado) }));

  api.get('/privado/cuentas/terceros/externas/update/:id/:bloque1/:bloque2', (c) => {
    const { id, bloque1, bloque2 } = c.req.param();
    // Saves the number in its hyphenated form. For 505, the blocks 28500099 and 00000000000024
    // give exactly the number in redes, so the next lookup no longer reports a difference. The id
    // must be in the list.
    externos.find(({ idCuentaTercero }) => idCuentaTercero === Number(id))!.cbu = `${bloque1}-${bloque2}`;
    return c.json({});
  });

  api.get('/privado/cuentas/terceros/externas/:cbu/:alias/:moneda', (c) => {
    const { cbu, alias } = c.req.param();
    const externo = externos.find((e) => digitos(e.cbu) === digitos(cbu) || e.cbuAlias === alias);
    if (!externo?.redes) return refuse(c, 400, -1, 'El CBU o alias no existe o su cuenta está cerrada.');
    const { titular, cuit, banco, cbu: otro } = externo.redes;
    // Compared with the hyphen included, so both must be written alike. Where this is false,
    // alertaMensaje is undefined and disappears from the JSON.
    const difiere = !!otro && otro !== externo.cbu;
    return c.json({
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
    });
  });

  const propias = (c: Context) => c.json({ cuentas: bank.usuario(c).cuentas.map((cuenta) => ({ ...cuentaVisible(cuenta), opera: true })) });
  // These two patterns also match the shorter routes above, such as /privado/cuentas/terceros and
  // /privado/cuentas/terceros/externas. Hono tries handlers in the order of registration, so they
  // must stay below, or the customer's own accounts would be answered instead of the
  // beneficiaries.
  api.get('/privado/cuentas/:componente', propias);
  api.get('/privado/cuentas/:moneda/:componente', propias);
  api.get('/privado/conceptos/:componente', (c) => c.json({ conceptos }));
  api.get('/privado/contratos/limites/:componente', (c) =>
    c.json({ limites: Object.entries(limites).map(([monedaSimbolo, monto]) => ({ monedaSimbolo, monto: formatCents(monto) })) }),
  );
  api.get('/privado/feriados/:desde/:hasta', (c) => {
    const { desde, hasta } = c.req.param();
    // Dates are compared as yyyymmdd text, which sorts like the calendar. Only the years of the
    // two ends are tried, and the Set removes the doubles when both are the same year. From
    // 20261220 to 20270110 leaves 20270101 and 20261225, in that order, because the result follows
    // the list of holidays.
    const dias = feriados.flatMap((dia) => [desde.slice(0, 4) + dia, hasta.slice(0, 4) + dia]);
    const entre = [...new Set(dias)].filter((dia) => dia >= desde && dia <= hasta);
    return c.json(entre.map((dia) => ({ fecha: Date.parse(`${dia.replace(/(....)(..)(..)/, '$1-$2-$3')}T00:00:00-03:00`) })));
  });
  api.get('/privado/haberes/esCooperativaDeTrabajo', (c) => c.json({ esCooperativaDeTrabajo: false }));

  /** Every kind of transfer is created alike; they differ in whose account the money reaches. */
  const crear = (path: string, tipo: number, descripcion: string, destino: (solicitud: Record<string, string>) => Cuenta | undefined) =>
    api.post(`${path}/:conFirma`, async (c) => {
      const solicitud = await c.req.json();
      const usuario = bank.usuario(c);
      // Only the customer's own accounts are searched, so an id of somebody else's is refused like
      // an unknown one. Ids are text and compared strictly.
      const origen = usuario.cuentas.find(({ id }) => id === solicitud.idCuentaOrigen);
      if (!origen) return refuse(c, 400, -1, 'La cuenta origen no está habilitada para operar.');
      const importe = toCents(solicitud.monto);
      // An amount equal to the limit passes. Currency '1' takes the $ limit and any other the U$S
      // one, where 1_000_000 cents are 10,000.00.
      if (importe > limites[origen.moneda === '1' ? '$' : 'U$S']) return refuse(c, 400, -1, 'El monto supera el límite diario.');
      const diaPago = solicitud.diaPago ? new Date(solicitud.diaPago) : undefined;
      const operacion = { tipo, descripcion, importe, origen, destino: destino(solicitud), diaPago };
      // Both 's' and 'true' count as yes; any other text in the path means no.
      return c.json(bank.operaciones.crear(usuario, operacion, ['s', 'true'].includes(c.req.param('conFirma')!)));
    });
  crear('/privado/transferencias/orvalenta/propias', 1, 'TRANSF. ENTRE CUENTAS PROPIAS', (s) => bank.cuenta(s['idCuentaDestino']));
  crear('/privado/transferencias/orvalenta/terceros', 5, 'TRANSF. A TERCEROS', (s) => bank.cuenta(s['ctaDestinoFormateada']));
  crear('/privado/transferencias/externas/inmediatas', 50, 'TRANSF. INMEDIATA', () => undefined);
  crear('/privado/transferencias/externas/diferidas', 8, 'TRANSF. DIFERIDA', () => undefined);
  crear('/privado/debin/crearDebinCredito', 74, 'CREDIN', () => undefined);
}

/** The accounts of all other customers stand for the saved beneficiaries. */
function deOtros(bank: Bank, c: Context): Cuenta[] {
  const propias = bank.usuario(c).cuentas;
  // Operators of one company share the same account objects, which the Set reduces to one each.
  // The filter below also compares by identity, so copies of the accounts would not be recognised
  // as the customer's own.
  const todas = new Set(bank.usuarios.flatMap(({ cuentas }) => cuentas));
  return [...todas].filter((cuenta) => !propias.includes(cuenta));
}

function beneficiario(cuenta: Cuenta) {
  const { id, banco, sucursal, numero, cbu, descripcionCorta } = cuentaVisible(cuenta);
  return {
    idCuentaTercero: Number(id),
    beneficiario: cuenta.titular,
    tipoCuenta: descripcionCorta,
    banco,
    sucursal,
    numero,
    cbu,
    mail: '',
  };
}
