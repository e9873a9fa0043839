import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';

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

export interface Tyc {
  titulo?: string;
  /** Each is an item written as JSON. */
  terminosYCondiciones: string[];
}

@Injectable({ providedIn: 'root' })
export class ContratarProductoService {
  private readonly api = inject(Api);

  readonly getListContratarProducto = this.api.get<void, Producto[]>('/privado/contratar-producto/list');
  readonly getTyc = this.api.get<{ nombre: string }, Tyc>('/privado/contratar-producto/tyc/:nombre');
}
