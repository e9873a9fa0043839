import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import type { RespuestaCreacion } from '../../segundo-factor';
import type { Numero } from '../cuentas-comitentes.resource';

/** An exchange with the bank's prices. It is sent back complete, including fields that the application doesn't use. */
export interface CompraVenta {
  /** The quote divided by ten: 146.55 means 1465.50. */
  cotizacion?: Numero;
  /** This field and the next three as shown: "1.234,56". */
  importePesos?: string;
  importeOperacionMonex?: string;
  impuestoPercepcionRg?: string;
  percepcionRg5430?: string;
  /** A number with a decimal point; as text it may have blanks before or after it. */
  impuestoPais?: Numero;
  /** Added by the application: the quote, with a decimal comma. */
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

/** The customer's special quote, if there is one. It applies to amounts up to `importeCalificado` dollars. */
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
