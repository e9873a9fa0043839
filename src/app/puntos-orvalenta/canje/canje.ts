import { readAmount } from '../../core/money';
import { Cifra, DatosDeEntrega, PedidoCanje, Rango, Recompensa, Rubro, conocida } from '../programas.resource';
import { PREFIJO_SUBE, esNumeroSube } from './validacion-sube';

const RUBRO_TRANSPORTE = 16;

const sinEntrega: Required<DatosDeEntrega> = {
  calle: '', calle1: '', calle2: '', altura: '', piso: '', dto: '', cp: '', localidad: '', provincia: '', codArea: '', telefono: '',
}; // prettier-ignore

/** Where it could not be had, the bank decides. */
const tope = (cifra: Cifra): number => (conocida(cifra) ? readAmount(cifra) : Infinity);

/** A search and what it found: the way back to it asks for nothing. */
export interface Catalogo {
  /** What the member has. */
  puntos?: Cifra;
  rubro: Rubro;
  rango: Rango;
  recompensas: Recompensa[];
}

/** A reward on its way from the catalogue to the bank. */
export class Canje {
  cantidad: number | null = 1;
  /** The digits after the prefix. */
  tarjeta = '';

  constructor(
    readonly catalogo: Catalogo,
    readonly recompensa: Recompensa,
  ) {}

  /** Such a reward goes to a SUBE card, one at a time. */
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
