import type { Producto } from './contratar-producto.service';

export interface Termino {
  texto?: string;
  /** The customer has to tick this term. */
  checkbox?: boolean;
  /** Unless this is true, the text and its checkbox are shown below the documents. */
  previo_pdf?: boolean;
  /** The text is shown above the documents, with its checkbox only if `previo_pdf` is true. */
  mostrar?: boolean;
  aceptada: boolean;
}

/** Throws if there are no terms or one can't be read: the customer must not accept incomplete terms. */
export function leerTerminos(textos: string[], { modulo }: Producto): Termino[] {
  if (!textos.length) throw new Error('The answer has no terms');
  const comoJson = JSON.stringify(String(modulo ?? '')).slice(1, -1);
  return textos.map((texto) => {
    const termino = JSON.parse(texto.replace('{0}', () => comoJson)) as Termino;
    return { ...termino, aceptada: !termino.checkbox };
  });
}

const entradas = (lista?: string) => (lista ? String(lista).split(';') : []).map((entrada) => entrada.trim());

export function documentosDe({ archivoPDF, leyendaPDF }: Producto): { nombre: string; archivo: string }[] {
  const archivos = entradas(archivoPDF);
  return entradas(leyendaPDF)
    .map((nombre, lugar) => ({ nombre, archivo: archivos[lugar] }))
    .filter(({ nombre, archivo }) => nombre && archivo);
}
