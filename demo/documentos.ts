/*
 * Turns data of the bank into PDF responses. The route chooses by `codOperacion` between a
 * statement of the customer's accounts and the receipt of one operation; each is a title with
 * lines of text that `pdf` converts to bytes and `file` wraps in a response. `documentoLegal` is a
 * handler of its own that takes the same path.
 */
import type { Context, Hono } from 'hono';
import { formatCents } from '../src/app/core/money';
import type { Bank } from './bank';
import type { Operacion } from './operaciones';
import { pdf } from './pdf';
import type { Cuenta, Usuario } from './usuarios';

/** What the bank hands out as PDF. */
export function documentos(api: Hono, bank: Bank): void {
  api.get('/privado/documentos/generarPdf', (c) => {
    const { idOperacion, codOperacion } = c.req.query();
    // Comes before the search, because a statement belongs to no operation. Query values are
    // strings, hence `'0'`.
    if (codOperacion === '0') return file(c, tenencias(bank.usuario(c)));
    // A missing id becomes `NaN`, which equals no id and leads to the 400 answer.
    const operacion = bank.operaciones.todas.find(({ id }) => id === Number(idOperacion));
    return operacion ? file(c, comprobante(operacion)) : c.json({ mensaje: 'La operación no tiene comprobante.' }, 400);
  });
}

/** Any legal document, by its file name. */
export const documentoLegal = (c: Context) => file(c, pdf(c.req.param('nombre') ?? '', ['Texto de muestra del Banco Orvalenta.']));

const tenencias = ({ nombre, apellido, cuentas }: Usuario) =>
  pdf('Tenencias y saldos', [
    `Cliente: ${nombre} ${apellido}`,
    ...cuentas.map((cuenta) => `${numero(cuenta)}: ${formatCents(cuenta.saldo)}`),
  ]);

/**
 * Spreading an empty array adds no line, so parts that the operation lacks leave no gap. An amount
 * of 0 counts as none.
 */
function comprobante({ id, descripcion, usuario, origen, destino, importe = 0 }: Operacion): Buffer {
  return pdf('Comprobante de operación', [
    `Número: ${id}`,
    `Operación: ${descripcion}`,
    `Operador: ${usuario.nombre} ${usuario.apellido}`,
    ...(origen ? [`Cuenta de origen: ${numero(origen)}`] : []),
    ...(destino ? [`Cuenta de destino: ${numero(destino)}, ${destino.titular}`] : []),
    ...(importe ? [`Importe: ${formatCents(importe)}`] : []),
  ]);
}

const numero = ({ descripcionCorta, cuentaFormateada }: Cuenta) => `${descripcionCorta} ${cuentaFormateada}`;

/**
 * Copies the bytes into an array of their own, since a Node buffer may be a view of a larger
 * shared pool.
 */
const file = (c: Context, body: Buffer) => c.body(new Uint8Array(body), 200, { 'Content-Type': 'application/pdf' });
