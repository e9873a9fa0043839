import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';

/** A product that the customer ordered through another channel. Its operation exists already and waits for the signature. */
export interface Producto {
  operacionId: number;
  descripcionProducto?: string;
  tycArchivo?: string;
  /** Replaces "{0}" in the terms. */
  modulo?: string;
  /** The files of the documents, separated by ";". `leyendaPDF` has their captions in the same order. */
  archivoPDF?: string;
  leyendaPDF?: string;
}

interface Tyc {
  titulo?: string;
  /** Each text is a `Termino` as JSON. */
  terminosYCondiciones: string[];
}

/** Where the customer checks a cancellation whose answer was lost: cancelled products are no longer in this list. */
const PENDIENTES: Lookup = { texto: 'Productos por contratar', state: 'banca.contratarProducto.listado' };

@Injectable({ providedIn: 'root' })
export class ContratarProductoService {
  private readonly api = inject(Api);

  readonly getListContratarProducto = this.api.get<void, Producto[]>('/privado/contratar-producto/list');
  readonly getTyc = this.api.get<{ nombre: string }, Tyc>('/privado/contratar-producto/tyc/:nombre');
  readonly cancelar = this.api.act(this.api.post<{ idOperacion: number }, unknown>('/privado/operaciones/eliminarOperacion'), PENDIENTES);
}
