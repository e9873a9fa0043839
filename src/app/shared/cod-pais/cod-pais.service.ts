import { Injectable, inject } from '@angular/core';
import { Api, JSON_TYPE } from '../../core/http/api';

export interface Pais {
  /** Two letters, such as "AR". */
  paisId: string;
  paisDescripcion: string;
  /** The flag as text; may contain HTML entities. */
  paisBandera: string;
  /** The dialling code without "+". */
  paisCodigoMarcacion: string;
}

@Injectable({ providedIn: 'root' })
export class CodPaisService {
  readonly getCodPaises = inject(Api).get<void, Pais[]>('/privado/pais/obtenerPais', { headers: JSON_TYPE });
}
