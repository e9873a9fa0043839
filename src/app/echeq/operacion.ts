import { inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import type { Cheque } from './cheque';
import type { FiltroCheques } from './lista/filtro-cheques';

export const MENU = 'banca.cheques.menuChequesElectronicos';
export const INICIO = 'banca.cuentas';
export const RECIBIDOS = 'banca.echeq.recibidos';
export const GENERADOS = 'banca.echeq.generados';

/** What a list hands to an operation and gets back from it. Without its cheques it asks the bank for them again. */
export interface ListaParams {
  filterState?: string;
  /** What its cheques were found by. */
  filtro?: FiltroCheques;
  chequesRecibidos?: Cheque[];
  chequesGenerados?: Cheque[];
}

/** The cheque is a copy of the list's record: what a form enters on it stays after "Editar", and ends with the operation. */
export interface OperacionParams<Ingresado = unknown> extends ListaParams {
  cheque: Cheque & Ingresado;
}

/** What every screen of an operation has: the ways out of it. */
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
