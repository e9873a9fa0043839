import type { Entrega } from '../../segundo-factor';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { ListaParams } from '../consulta/volantes.ctrl';
import type { Volante } from '../vep.resource';

export interface PagoParams {
  pago: Volante;
  /** The list that the slip was picked from, to find it again on the way back. */
  lista: ListaParams;
  cuentaOrigen?: CuentaPropia;
}

export interface FirmaParams {
  pago: Volante;
  cuentaOrigen: CuentaPropia;
  entrega: Entrega;
}
