/*
 * Keeps the last list of certificates with its flags. `cargar` builds the query, passes the
 * request through `latestOnly` and lets `mostrar` replace the whole state; a failure sets the
 * message alone, unless it means that nothing was found, which counts as an empty list.
 */
import { foundNothing, reasonOrGeneric } from '../../core/http/outcome';
import { latestOnly } from '../../shared/latest-only';
import { rows } from '../../shared/list/rows';
import { Cedip, ConsultaCedips, FiltroCedips, RespuestaCedips, consulta } from './cedip';

/** The certificates on screen. They stay, with the state that they were asked for, until another list has come. */
export class Cartera {
  private readonly latestOnly = latestOnly();

  cedips: Cedip[] = [];
  estado = '';
  excedeLimiteBM = false;
  noCedip = false;
  error = '';

  constructor(private readonly pedir: (consulta: ConsultaCedips) => Promise<RespuestaCedips | undefined>) {}

  /** Whether the list has come. */
  async cargar(filtro: FiltroCedips): Promise<boolean> {
    try {
      this.mostrar(filtro.estado, await this.latestOnly(this.pedir(consulta(filtro))));
    } catch (failure) {
      if (foundNothing(failure)) this.mostrar(filtro.estado);
      else this.fallar(failure);
    }
    return !this.error;
  }

  fallar(failure: unknown): void {
    this.error = reasonOrGeneric(failure);
  }

  private mostrar(estado: string, { cedips, excedeLimiteBM }: RespuestaCedips = {}): void {
    this.estado = estado;
    this.cedips = rows(cedips);
    this.excedeLimiteBM = !!excedeLimiteBM;
    // True when the answer has no `cedips` field, as after a search that found nothing. An empty
    // array leaves it false.
    this.noCedip = !cedips;
    this.error = '';
  }
}
