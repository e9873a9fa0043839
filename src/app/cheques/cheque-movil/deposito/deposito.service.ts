import { Injectable, inject } from '@angular/core';
import { toCents } from '../../../core/money';
import { NavigationService } from '../../../core/navigation/navigation.service';
import { PopupService } from '../../../core/popup/popup.service';
import { onSessionEnd } from '../../../core/session/session-end';
import type { CuentaPropia } from '../../../shared/cuenta/cuentas-propias.service';
import { ChequesResource, ParametrosDeposito, SolicitudDeposito } from '../../cheques.resource';

export const tiposOperacion = [
  { tipo: 'alDia', descripcion: 'Depósito de Cheque al Día', leyenda: 'presentado electrónicamente al cobro' },
  { tipo: 'diferido', descripcion: 'Custodia de Cheque Diferido', leyenda: 'presentado electrónicamente ante el Banco Orvalenta' },
] as const;

export type Lado = 'frente' | 'dorso';

/** Data URLs: the picture that is sent, and the bank's black-and-white rendering of that very picture, which is shown. */
interface Foto {
  color: string;
  blancoYNegro?: string;
}

export interface Deposito {
  tipoOperacion?: (typeof tiposOperacion)[number];
  cuenta?: CuentaPropia;
  nroCheque?: string;
  monto?: number | null;
  fotos: Partial<Record<Lado, Foto>>;
  /** True if the pictures come from the camera, false if they are imported. */
  fotoEnVivo?: boolean;
}

const base64 = (dataUrl: string) => dataUrl.slice(dataUrl.indexOf('base64,') + 'base64,'.length);

/** The cheque that is being deposited. It lives in memory only. */
@Injectable({ providedIn: 'root' })
export class DepositoService {
  private readonly resource = inject(ChequesResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);

  deposito: Deposito = { fotos: {} };
  /** The bank's limits for deposits, after the first request. */
  parametros?: ParametrosDeposito;

  constructor() {
    onSessionEnd(() => {
      this.descartar();
      this.parametros = undefined;
    });
  }

  get conAmbosLados(): boolean {
    return !!this.deposito.fotos.frente && !!this.deposito.fotos.dorso;
  }

  async pedirParametros(): Promise<ParametrosDeposito | undefined> {
    return (this.parametros ??= await this.resource.getParametrosDeposito());
  }

  descartar(): void {
    this.deposito = { fotos: {} };
  }

  /** Opens the screen for the pictures: the tips, or both pictures if they already exist. */
  capturar(camino: 'camara' | 'importar'): void {
    if (this.conAmbosLados) return this.navigation.go('banca.cheques.scanBackCheck');
    this.deposito.fotoEnVivo = camino === 'camara';
    void this.popups.inform(avisoDeLeyenda(this.deposito.tipoOperacion?.leyenda), '');
    this.navigation.go(camino === 'camara' ? 'banca.cheques.scanCheck' : 'banca.cheques.importFront');
  }

  /** The side keeps its new picture also when the conversion fails. */
  async ponerEnBlancoYNegro(lado: Lado, color: string): Promise<void> {
    const foto: Foto = (this.deposito.fotos[lado] = { color });
    const respuesta = await this.resource.getChequeByN({ cheque: base64(color) });
    if (!respuesta?.cheque) throw new Error('The answer has no picture');
    foto.blancoYNegro = `data:image/jpeg;base64,${respuesta.cheque}`;
  }

  /** Starts the deposit of another cheque, with the same account and kind of operation. */
  goToNuevaCaptura(): void {
    const { cuenta, tipoOperacion } = this.deposito;
    this.deposito = { cuenta, tipoOperacion, fotos: {} };
    this.navigation.go('banca.cheques.constituirdeposito');
  }
}

export function solicitudDe(
  { fotos, nroCheque, cuenta, tipoOperacion, monto, fotoEnVivo }: Deposito,
  autorizado: boolean,
): SolicitudDeposito {
  const centavos = String(toCents(monto));
  return {
    fotoFrente: base64(fotos.frente!.color),
    fotoDorso: base64(fotos.dorso!.color),
    nroCheque: nroCheque!,
    sucursalDestino: cuenta!.sucursal,
    cuentaDestino: cuenta!.id,
    tipoOp: tipoOperacion!.tipo,
    montoParteEntera: centavos.slice(0, -2),
    montoParteDecimal: centavos.slice(-2),
    autorizado,
    fotoEnVivo: !!fotoEnVivo,
  };
}

const avisoDeLeyenda = (leyenda = '') =>
  `Previo a la digitalización del cheque, deberá escribir sobre el frente y el dorso del mismo, el siguiente texto:<br><br>
  <mark>${leyenda.toUpperCase()}</mark><br><br>
  En caso de no contar con la mencionada aclaración, será motivo de rechazo y no se hará efectivo el depósito del mismo.`;
