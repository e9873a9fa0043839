/*
 * Holds what differs between the two reward programmes: the resource class that makes the
 * requests, and the texts and banner on screen. Shared screens receive a Clave, look up its entry
 * in programas and need no branches of their own for each programme. The record is constant data,
 * so the resource is stored as a class, which the user of the entry resolves through an injector.
 */
import type { Type } from '@angular/core';
import { MillasResource, ProgramaResource, PuntosOrvalentaResource } from './programas.resource';

/** The part of the state names that identifies the programme. */
export type Clave = 'puntosorvalenta' | 'millas';

interface Programa {
  nombre: string;
  /**
   * A class to look up, not an instance: BajaComponent passes it to Injector.get before it calls
   * baja().
   */
  resource: Type<ProgramaResource>;
  banner: string;
  presentacion: string[];
  etiquetaPreguntas: string;
  gracias: string[];
  /**
   * perdida completes the sentence "Al hacerlo perderá ...", so it needs its article. Without
   * exito, leaving the programme shows no success popup.
   */
  baja: { etiqueta: string; perdida: string; tituloRechazo: string; exito?: string };
}

/**
 * Record<Clave, Programa> makes the compiler demand an entry for a key that is added to Clave.
 */
export const programas: Record<Clave, Programa> = {
  puntosorvalenta: {
    nombre: 'Puntos Orvalenta',
    resource: PuntosOrvalentaResource,
    banner: 'img/bannerPuntos.svg',
    presentacion: [
      'El programa donde todos los consumos que realices con tus tarjetas Cabal o Visa Orvalenta suman puntos para canjear por premios exclusivos!',
      'Disfrutá, sumá y ganá!',
    ],
    etiquetaPreguntas: 'Menú contextual',
    gracias: [
      'Gracias por adherirse a Puntos Orvalenta.',
      'En 24 hs usted comenzará a acumular puntos con cada compra que realice con sus tarjetas Cabal Orvalenta.',
    ],
    baja: {
      etiqueta: 'Menú contextual',
      perdida: 'los puntos acumulados',
      tituloRechazo: 'Error',
      exito: 'La baja de la adhesión a Puntos Orvalenta se ha realizado correctamente',
    },
  },
  millas: {
    nombre: 'Aerolíneas Plus',
    resource: MillasResource,
    banner: 'img/bannerMillas.svg',
    presentacion: [
      'Cada vez que consuma con las Tarjetas de Crédito de Banco Orvalenta va a sumar millas, que se van acumulando en su cuenta personal y que podrá canjear por pasajes aéreos a destinos en todo el mundo.',
    ],
    etiquetaPreguntas: 'Preguntas frecuentes',
    gracias: [
      'Gracias por adherirse al programa de Aerolíneas Plus.',
      'Próximamente usted recibirá un correo electrónico confirmándole la adhesión.',
      'A partir de este momento comenzará a sumar millas con cada compra que realice con sus tarjetas del Banco Orvalenta.',
    ],
    baja: { etiqueta: 'Más información', perdida: 'las millas acumulados', tituloRechazo: 'Aviso' },
  },
};
