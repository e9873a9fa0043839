import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';

/** Agreed through another channel; its operation is prepared and waits for the customer. */
export interface Producto {
  operacionId: number;
  descripcionProducto?: string;
  tycArchivo?: string;
  /** Stands for "{0}" in the terms. */
  modulo?: string;
  /** Its documents and their captions, each separated by ";". */
  archivoPDF?: string;
  leyendaPDF?: string;
}

interface Tyc {
  titulo?: string;
  /** Each is an item written as JSON. */
  terminosYCondiciones: string[];
}

/** One that was contracted or cancelled is no longer among them. */
const PENDIENTES: Lookup = { texto: 'Productos por contratar', state: 'banca.contratarProducto.listado' };

@Injectable({ providedIn: 'root' })
export class ContratarProductoService {
  private readonly api = inject(Api);

  readonly getListContratarProducto = this.api.get<void, Producto[]>('/privado/contratar-producto/list');
  readonly getTyc = this.api.get<{ nombre: string }, Tyc>('/privado/contratar-producto/tyc/:nombre');
  readonly cancelar = this.api.act(this.api.post<{ idOperacion: number }, unknown>('/privado/operaciones/eliminarOperacion'), PENDIENTES);
}
