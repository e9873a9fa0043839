import { inject } from '@angular/core';
import { logFailure } from '../../core/log';
import { UserService } from '../../core/user/user.service';
import { itemsDe } from '../../shared/list/listas';
import { DdjjService, DeclaracionJurada, ParrafoDdjj, tipoAdherente } from '../../shared/resources/ddjj.service';

/** The sworn statement of a screen, as a field of its controller. It is only shown: the screen works without it. */
export class Declaracion {
  private readonly service = inject(DdjjService);
  private readonly user = inject(UserService).user;

  ddjj?: DeclaracionJurada['ddjj'];
  parrafos: ParrafoDdjj[] = [];
  cargando = false;

  async cargar(tipoInversion: 'fci' | 'compra' | 'venta'): Promise<void> {
    this.cargando = true;
    try {
      const { ddjj, parrafos } = await this.service.procesarDDJJ(tipoInversion, tipoAdherente(this.user));
      this.ddjj = ddjj;
      this.parrafos = itemsDe(parrafos);
    } catch (fallo) {
      logFailure('Sworn statement', fallo);
    }
    this.cargando = false;
  }

  /** The bank's text about a fund. It comes as one of the statement's paragraphs, sometimes as a hidden one. */
  textoDelFondo(codigo: string): string {
    const texto = (buscado: string) =>
      this.parrafos.filter((parrafo) => parrafo.texto && String(parrafo.codigo).toLowerCase() === buscado).at(-1)?.texto;
    return texto(String(codigo).toLowerCase()) ?? texto('otros') ?? '';
  }
}
