import { convertirATextoTipoIdent } from '../../shared/identificador/identificador';
import type { Beneficiario } from './beneficiario';

/** A beneficiary in another bank, and the parts of its tax number that weren't saved and that the customer typed. */
export interface ConIdentificador {
  cuentaDestino?: Partial<Beneficiario>;
  tipoIdentificador?: string;
  numIdentificador: string;
}

export const faltaTipo = ({ cuentaDestino }: ConIdentificador) => !!cuentaDestino && !Number(cuentaDestino.tipoCuit);
export const faltaNumero = ({ cuentaDestino }: ConIdentificador) => !!cuentaDestino && !cuentaDestino.cuit;

/** The tax number to send. The saved beneficiary doesn't change, so that the customer can still correct the typed number. */
export const identificadorDe = (datos: ConIdentificador) => ({
  tipoCuit: faltaTipo(datos) ? datos.tipoIdentificador : datos.cuentaDestino?.tipoCuit,
  idTributario: datos.cuentaDestino?.cuit || datos.numIdentificador,
});

/** "CUIT", "CUIL" or "CDI"; empty while the type of tax number is unknown. */
export const nombreDelTipo = (datos: ConIdentificador) => convertirATextoTipoIdent(identificadorDe(datos).tipoCuit);
