import { convertirATextoTipoIdent } from '../../shared/identificador/identificador';
import type { Beneficiario } from './beneficiario';

/** A beneficiary in another bank, and what was typed of the tax number that it was saved without. */
export interface ConIdentificador {
  cuentaDestino?: Partial<Beneficiario>;
  tipoIdentificador?: string;
  numIdentificador: string;
}

export const faltaTipo = ({ cuentaDestino }: ConIdentificador) => !!cuentaDestino && !Number(cuentaDestino.tipoCuit);
export const faltaNumero = ({ cuentaDestino }: ConIdentificador) => !!cuentaDestino && !cuentaDestino.cuit;

/** As it is sent. The beneficiary stays as it was saved, so that what was typed can still be corrected. */
export const identificadorDe = (datos: ConIdentificador) => ({
  tipoCuit: faltaTipo(datos) ? datos.tipoIdentificador : datos.cuentaDestino?.tipoCuit,
  idTributario: datos.cuentaDestino?.cuit || datos.numIdentificador,
});

/** "CUIT", "CUIL" or "CDI"; empty while there is none. */
export const nombreDelTipo = (datos: ConIdentificador) => convertirATextoTipoIdent(identificadorDe(datos).tipoCuit);
