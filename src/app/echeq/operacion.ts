import { inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import type { Cheque } from './cheque';
import type { FiltroCheques } from './lista/filtro-cheques';

export const MENU = 'banca.cheques.menuChequesElectronicos';
export const INICIO = 'banca.cuentas';
export const RECIBIDOS = 'banca.echeq.recibidos';
export const GENERADOS = 'banca.echeq.generados';

/** Parameters that a list passes to an operation and gets back. If its cheques are missing, the list requests them again. */
export interface ListaParams {
  filterState?: string;
  /** The filter that the list's cheques match. */
  filtro?: FiltroCheques;
  chequesRecibidos?: Cheque[];
  chequesGenerados?: Cheque[];
}

/** `cheque` is a copy of the list's object: what the form adds to it is still there after "Editar", but never reaches the list. */
export interface OperacionParams<Ingresado = unknown> extends ListaParams {
  cheque: Cheque & Ingresado;
}

/** Base class for the screens of an operation: the ways to leave them. */
export abstract class Operacion {
  protected readonly navigation = inject(NavigationService);
  protected abstract readonly params: ListaParams;

  readonly alMenu = () => this.navigation.go(MENU);
  readonly alInicio = () => this.navigation.go(INICIO);
  readonly aRecibidos = () => this.aLista(RECIBIDOS);
  readonly aGenerados = () => this.aLista(GENERADOS);

  protected aLista(lista: typeof RECIBIDOS | typeof GENERADOS): void {
    const { filterState, filtro, chequesRecibidos, chequesGenerados } = this.params;
    this.navigation.go(lista, { filterState, filtro, chequesRecibidos, chequesGenerados });
  }
}
