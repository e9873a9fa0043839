import type { Type } from '@angular/core';
import type { StateName } from '../core/navigation/states';
import type { LecturaCreacion, RespuestaCreacion, AjustesFirma } from '../segundo-factor';
import type { ConFirma, Firmantes } from '../shared/confirmacion/confirmacion.component';

/** Describes an operation to the transfer confirmation. Omitted fields default to those of a transfer. */
export interface Confirmacion {
  /** Component that shows the operation's data, and its inputs. After a success it also gets the input `hecha`. */
  detalle: { component: Type<unknown>; inputs: Record<string, unknown> };
  crear: (conFirma: ConFirma) => Promise<RespuestaCreacion>;
  lectura?: LecturaCreacion;
  /**
   * By default a refused creation shows the result card. "editable" keeps the back arrow there; "aviso" shows an alert and
   * stays on the confirmation.
   */
  rechazo?: 'editable' | 'aviso';
  firmantes: Firmantes;
  /** Settings for the signature and its result, such as the code of the receipt. */
  ajustes: Partial<AjustesFirma>;

  /** Where "Editar" and the back arrow lead. */
  formulario: { state: StateName; params: object };
  /** Screen that "Cancelar" opens: for a person, and for everybody during the signature. */
  menu?: StateName;
  /** Screen that a company's "Cancelar" opens on the confirmation; without it the button is missing. */
  menuEmpresa?: StateName;

  titulo?: string;
  tituloFirma?: string;
  /** Title after the answer to a signature; by default the title doesn't change. */
  tituloResultado?: string;
  /** What the fraud-detection collector calls the screen. */
  contexto?: string;
}
