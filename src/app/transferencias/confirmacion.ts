import type { Type } from '@angular/core';
import type { StateName } from '../core/navigation/states';
import type { LecturaCreacion, RespuestaCreacion, SigningHost } from '../segundo-factor';
import type { ConFirma, Firmantes } from '../shared/confirmacion/confirmacion.component';

/** What a form tells the transfer confirmation of its operation. What is left out is as for a transfer. */
export interface Confirmacion {
  /** Its rows: a component that takes these inputs, and `hecha` once the money has moved. */
  detalle: { component: Type<unknown>; inputs: Record<string, unknown> };
  crear: (conFirma: ConFirma) => Promise<RespuestaCreacion>;
  lectura?: LecturaCreacion;
  /** A refused creation ends on the result card; "editable" keeps the way back there, "aviso" stays and tells in an alert. */
  rechazo?: 'editable' | 'aviso';
  firmantes: Firmantes;
  /** The kind of receipt, and what else differs in the signature and its result. */
  host: Partial<SigningHost>;

  /** Where "Editar" and the back arrow lead. */
  formulario: { state: StateName; params: object };
  /** Where a person's "Cancelar" and that of the signature lead. */
  menu?: StateName;
  /** Where a company's "Cancelar" leads; without it there is none. */
  menuEmpresa?: StateName;

  titulo?: string;
  tituloFirma?: string;
  /** Once a signature has been answered; the one before stays unless given. */
  tituloResultado?: string;
  /** What the fraud-detection collector calls the screen. */
  contexto?: string;
}
