import { readAmount } from '../../core/money';
import { Cifra, DatosDeEntrega, PedidoCanje, Rango, Recompensa, Rubro, conocida } from '../programas.resource';
import { PREFIJO_SUBE, esNumeroSube } from './validacion-sube';

const RUBRO_TRANSPORTE = 16;

const sinEntrega: Required<DatosDeEntrega> = {
  calle: '', calle1: '', calle2: '', altura: '', piso: '', dto: '', cp: '', localidad: '', provincia: '', codArea: '', telefono: '',
}; // prettier-ignore

/** No limit if the figure is unknown: the bank checks it. */
const tope = (cifra: Cifra): number => (conocida(cifra) ? readAmount(cifra) : Infinity);

/** A search and its results, so that going back to them needs no request. */
export interface Catalogo {
  /** The member's points. */
  puntos?: Cifra;
  rubro: Rubro;
  rango: Rango;
  recompensas: Recompensa[];
}

/** The exchange of points for a reward, while the member prepares it. */
export class Canje {
  cantidad: number | null = 1;
  /** The number of the SUBE card, without `PREFIJO_SUBE`. */
  tarjeta = '';

  constructor(
    readonly catalogo: Catalogo,
    readonly recompensa: Recompensa,
  ) {}

  /** A transport reward is loaded on a SUBE card, always one at a time. */
  get esTransporte(): boolean {
    return Number(this.catalogo.rubro.idRubro) === RUBRO_TRANSPORTE;
  }

  get completo(): boolean {
    return this.esTransporte ? esNumeroSube(this.tarjeta) : Number.isInteger(this.cantidad) && Number(this.cantidad) >= 1;
  }

  get puntosNecesarios(): number {
    return readAmount(this.recompensa.valorPuntos) * Number(this.cantidad);
  }

  get hayStock(): boolean {
    return Number(this.cantidad) <= tope(this.recompensa.stock);
  }

  get alcanzan(): boolean {
    return this.cantidad !== 0 && this.puntosNecesarios <= tope(this.catalogo.puntos);
  }

  pedido(entrega?: DatosDeEntrega): PedidoCanje {
    const { idRecompensa, idTipoRecompensa, datosAdicionales } = this.recompensa;
    const sube = entrega ? undefined : datosAdicionales?.[0];
    return {
      ...(entrega ?? sinEntrega),
      codigoSube: sube?.codigo ?? '',
      codigoTarjeta: sube ? PREFIJO_SUBE + this.tarjeta : '',
      idRecompensa,
      idTipoRecompensa,
      rubro: this.catalogo.rubro.nombre,
      cantidad: Number(this.cantidad),
    };
  }
}
