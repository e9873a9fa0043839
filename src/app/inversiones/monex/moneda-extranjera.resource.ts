import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import type { RespuestaCreacion } from '../../segundo-factor';
import type { Numero } from '../cuentas-comitentes.resource';

/** An exchange as the bank has priced it. It goes back whole, with the fields that nobody here reads. */
export interface CompraVenta {
  /** A tenth of the quote. */
  cotizacion?: Numero;
  /** These four as shown: "1.234,56". */
  importePesos?: string;
  importeOperacionMonex?: string;
  impuestoPercepcionRg?: string;
  percepcionRg5430?: string;
  /** With a decimal point, and perhaps blanks around it. */
  impuestoPais?: Numero;
  /** Ours: the quote, with a decimal comma. */
  cotizacionFormat?: string;
  [field: string]: unknown;
}

interface Pedido {
  /** In dollars. */
  monto: number;
  actividad: string;
  idCuentaOrigen: string;
  idCuentaDestino: string;
  /** "E" the special quote, "V" the reference. */
  tipoCotizacion: 'E' | 'V';
}

/** Absent unless one was granted; it holds for amounts up to `importeCalificado` dollars. */
type TasaEspecial = { cotizacion?: { cotEspecialPorUnidad: Numero; importeCalificado: Numero } };
type Validado = { compraVenta?: CompraVenta };

@Injectable({ providedIn: 'root' })
export class MonedaExtranjeraResource {
  private readonly api = inject(Api);

  readonly ingreso = this.api.get<void, unknown>('/privado/monex/ingreso');
  /** Each price with its sign: "$ 1.234,56". */
  readonly getTasas = this.api.get<void, { cotizacionDolar?: { cotizacionCompra?: boolean; precio: string }[] }>('/privado/monex/tasas');
  readonly validarHorario = this.api.get<void, unknown>('/privado/monex/validarHorario');
  readonly validadCuit = this.api.get<void, unknown>('/privado/monex/validar/cuit');
  readonly getTasaCompraEspecial = this.api.get<void, TasaEspecial>('/privado/monex/tasa/compra');
  readonly getTasaVentaEspecial = this.api.get<void, TasaEspecial>('/privado/monex/tasa/venta');
  readonly validarCompra = this.api.post<Pedido & { accesoACompra: true }, Validado>('/privado/monex/validar/compra');
  readonly validarVenta = this.api.post<Pedido, Validado>('/privado/monex/validar/venta');
  readonly crearYSolicitarFirmaMonex = this.api.create<{ tef: CompraVenta }, RespuestaCreacion>('/privado/monex/crear/true');
  readonly crearOperacionMonex = this.api.create<{ tef: CompraVenta }, RespuestaCreacion>('/privado/monex/crear/false');
  readonly comprar = this.api.get<void, unknown>('/privado/monex/compra');
}
