/*
 * Offers products that the customer asked for through another channel, together with their terms.
 * The first time a customer's list is built, each product gets an operation in `bank.operaciones`,
 * and the product keeps its id. From then on the list shows a product only while that operation is
 * pending, so whatever settles the operation also takes the product off the list.
 */
import type { ContratarProductoService as Service } from '../../src/app/contratar-producto/contratar-producto.service';
import { Api, Bank, Usuario, pendiente, stateOf } from '../ground';

const tarjeta = {
  descripcionProducto: 'Tarjeta Cabal Crédito',
  modulo: 'Cabal "Internacional"',
  tycArchivo: 'tarjeta.tyc.json',
  archivoPDF: 'ContratoTarjeta.pdf; ComisionesTarjeta.pdf',
  leyendaPDF: 'Contrato; Comisiones',
};
const paquete = { descripcionProducto: 'Módulo Orvalenta Pleno', modulo: 'Pleno', tycArchivo: 'modulo.json' };

/**
 * Each term is turned into its own JSON string, so the client has to parse them one by one. `{0}`
 * is sent unfilled.
 */
const terminos = [
  { texto: 'Estás por contratar el producto {0}, que pediste por otro canal.', checkbox: false, previo_pdf: true, mostrar: true },
  { texto: 'Declaro que mis datos personales están actualizados.', checkbox: true, previo_pdf: true, mostrar: true },
  { texto: 'Acepto las condiciones y comisiones de {0}.', checkbox: true, previo_pdf: false, mostrar: false },
].map((termino) => JSON.stringify(termino));

export function contratarProducto(api: Api, bank: Bank): void {
  const sinTerminos = bank.persona('31100003', 'Gastón Leiva', 'Producto precontratado con términos ilegibles');
  const productos = new Map([
    [bank.habituales.elena, [tarjeta, paquete]],
    [sinTerminos, [{ ...paquete, tycArchivo: 'ilegible.json' }]],
  ]);
  // Recording happens inside `stateOf` because it must run once per customer; in the request
  // handler it would add new operations at each visit.
  const precontratados = stateOf((usuario: Usuario) =>
    (productos.get(usuario) ?? []).map((producto) => {
      const atributos = { Producto: producto.descripcionProducto };
      const { id } = bank.operaciones.anotar(usuario, { tipo: 96, descripcion: 'CONTRATACION DE PRODUCTO', atributos });
      return { ...producto, operacionId: id };
    }),
  );

  api.get<Service['getListContratarProducto']>('/privado/contratar-producto/list', ({ usuario }) =>
    precontratados(usuario).filter(({ operacionId }) => bank.operaciones.de(usuario).some((op) => op.id === operacionId && pendiente(op))),
  );

  // The name is compared without the `.json` ending that `tycArchivo` carries. Forty characters of
  // the first term end inside its text, so that string cannot be parsed as JSON.
  api.get<Service['getTyc']>('/privado/contratar-producto/tyc/:nombre', ({ params }) => ({
    titulo: 'Términos y condiciones',
    terminosYCondiciones: params.nombre === 'ilegible' ? [terminos[0].slice(0, 40)] : terminos,
  }));
}
