/*
 * Turns a product from the backend into the offer shown for it: icon, selling points, requirements
 * and documents to download. `claseDe` finds the product's class by its code, and `ofertaDe` joins
 * the texts held here with the links and file names in `PRODUCTOS`. A product with an unknown code
 * has neither class nor offer, and callers have to allow for undefined.
 */
import type { Producto } from '../apertura.model';
import type { Oferta } from '../flujo';
import { PRODUCTOS } from '../productos';

type Clase = keyof typeof PRODUCTOS;

const CON_TARJETA = 'y tarjeta Cabal Débito sin cargo.';
/**
 * These items are shared objects, not copies: changing one changes each list that holds it, and
 * `puntos` is in all four.
 */
const qr = { desc: 'Pagá con QR ', img: 'img/modo.svg', fin: '.' };
const retiros = { desc: 'Comprá y retirá dinero en el mismo lugar.' };
const puntos = { desc: 'Puntos Orvalenta: adherite y todos tus consumos suman puntos.' };
const beneficios = { desc: 'Beneficios Orvalenta: accede a ahorros en Supermercados y muchas promos.' };
const comunes = [qr, retiros, { desc: 'Hacé todas las operaciones desde el celular.' }, puntos, beneficios];

/**
 * `Record<Clase, ...>` ties this table to `PRODUCTOS`: a class added there does not compile until
 * it has its texts here. The first item of each class contains bold tags, so the texts have to be
 * rendered as HTML.
 */
const bloques: Record<Clase, Pick<Oferta, 'icono' | 'items' | 'requisitos'>> = {
  cgu: {
    icono: 'wallet',
    items: [{ desc: `<b>Cuenta Gratuita Universal</b> ${CON_TARJETA}` }, ...comunes],
    requisitos: 'No ser titular de una cuenta en cualquier entidad bancaria argentina y ser mayor de 18 años.',
  },
  cajaAhorroPesos: {
    icono: 'cash',
    items: [{ desc: `<b>Caja de Ahorros</b> ${CON_TARJETA}` }, ...comunes],
    requisitos: 'ser mayor de 18 años.',
  },
  cuentaSueldo: {
    icono: 'business',
    items: [{ desc: `<b>Cuenta sueldo</b> ${CON_TARJETA}` }, qr, retiros, puntos, beneficios],
    requisitos: 'trabajar en relación de dependencia, ser mayor de 18 años.',
  },
  cuentaAdolescente: {
    icono: 'star',
    items: [
      { desc: `<b>Caja de Ahorros</b> para menores de edad ${CON_TARJETA}` },
      { desc: 'Operá desde tu celular.' },
      { desc: 'Te ayudamos a administrar tu dinero.' },
      puntos,
    ],
    requisitos: 'tener entre 13 y 17 años.',
  },
};

/** Codes come as numbers and as texts. */
export const claseDe = (producto?: Producto): Clase | undefined =>
  (Object.keys(bloques) as Clase[]).find((clase) => PRODUCTOS[clase].codigo === Number(producto?.codigo));

export function ofertaDe(producto: Producto): Oferta | undefined {
  // The code is compared as a number, so '7' would match 7. A product without a code gives NaN,
  // which matches no class.
  const clase = claseDe(producto);
  if (!clase) return undefined;
  const { url, pdfTyC, pdfComisiones } = PRODUCTOS[clase];
  const docs = [
    { desc: 'Descargar los términos y condiciones', nombre: pdfTyC },
    { desc: 'Descargar Comisiones', nombre: pdfComisiones },
  ];
  // The class texts are spread last; they have no field in common with the ones before them.
  return { titulo: 'Abrí tu cuenta', url, docs, ...bloques[clase] };
}
