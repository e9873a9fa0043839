/*
 * Answers with PDF documents: a customer's balances, the receipt of one operation, or a sample
 * text under any requested file name. The first two share one route, where codOperacion chooses
 * between them.
 */
import { Api, Bank, Cuenta, Operacion, Usuario, formatCents, pdf, refuse, simbolo } from '../ground';

/** The documents that the bank sends as PDF. */
export function documentos(api: Api, bank: Bank): void {
  api.get('/privado/documentos/generarPdf', ({ usuario, params: { idOperacion, codOperacion } }) => {
    if (codOperacion === '0') return tenencias(usuario);
    // The search covers just the operations listed for this user, so an id outside that list ends
    // in the refusal below. The id arrives as text and must become a number for the strict
    // comparison.
    const operacion = bank.operaciones.de(usuario).find(({ id }) => id === Number(idOperacion));
    return comprobante(operacion ?? refuse({ mensaje: 'La operación no tiene comprobante.' }));
  });

  // Any legal document, by its file name.
  api.page('/vexobmbackendpdf/:nombre', (c) => pdf(c.req.param('nombre')!, ['Texto de muestra del Banco Orvalenta.']));
}

const tenencias = ({ cliente, cuentas }: Usuario) =>
  pdf('Tenencias y saldos', [`Cliente: ${cliente.nombre}`, ...cuentas.map((cuenta) => `${numero(cuenta)}: ${formatCents(cuenta.saldo)}`)]);

/**
 * Lines without data are left out: a missing account, a missing or zero amount, and attributes
 * with an empty value.
 */
function comprobante(operacion: Operacion): Response {
  const { id, descripcion, usuario, origen, destino, importe, atributos = {} } = operacion;
  return pdf('Comprobante de operación', [
    `Número: ${id}`,
    `Operación: ${descripcion}`,
    `Operador: ${usuario.nombre} ${usuario.apellido}`,
    ...(origen ? [`Cuenta de origen: ${numero(origen)}`] : []),
    ...(destino ? [`Cuenta de destino: ${numero(destino)}, ${destino.titular}`] : []),
    ...(importe ? [`Importe: ${simbolo(operacion)} ${formatCents(importe)}`] : []),
    ...Object.entries(atributos).flatMap(([titulo, valor]) => (valor ? `${titulo}: ${valor}` : [])),
  ]);
}

const numero = ({ descripcionCorta, cuentaFormateada }: Cuenta) => `${descripcionCorta} ${cuentaFormateada}`;
