/*
 * Lets the customer change the spending limit of one category at a time for the selected credit
 * card. The list is built from the limits the bank reports plus, where some are absent, the card's
 * remaining categories. `editar` opens a sheet with a working copy of the limit and its bounds,
 * and `aplicar` sends that copy and writes it to the row only after the request succeeds.
 */
import { Component, inject } from '@angular/core';
import { ModalComponent } from '../../../core/modal/modal.component';
import { readAmount } from '../../../core/money';
import { oneAtATime } from '../../../core/one-at-a-time';
import { PopupService } from '../../../core/popup/popup.service';
import { IconComponent } from '../../../core/screen/icon.component';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { DatoComponent } from '../../../shared/dato/dato.component';
import { DeslizadorComponent } from '../../../shared/deslizador/deslizador.component';
import { FormsModule } from '../../../shared/form/forms.module';
import { LeidoComponent } from '../../../shared/leido/leido.component';
import { itemsDe } from '../../../shared/list/listas';
import type { DeTarjeta, LimiteRubroCabal, Topes } from '../cabal.model';
import { contarFallo } from '../contar-fallo';
import { PesosComponent } from '../pesos.component';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { PorTarjeta, nombreDeRubro, porNumero } from './por-tarjeta';
import { RubrosComponent } from './rubros.component';

/**
 * At this many reported limits the list counts as complete, which spares the second request.
 */
const TODOS_LOS_RUBROS = 9;

/** Sets how much a credit card may spend in each category. No menu opens this screen. */
@Component({
  imports: [
    DatoComponent,
    DeslizadorComponent,
    FormsModule,
    IconComponent,
    LeidoComponent,
    ModalComponent,
    PesosComponent,
    RubrosComponent,
    ScreenComponent,
  ],
  templateUrl: './views/limite-tarjeta.html',
})
export class LimiteTarjetaCtrl {
  private readonly resource = inject(TarjetaCabalResource);
  private readonly popups = inject(PopupService);
  readonly nombreDeRubro = nombreDeRubro;

  readonly limites = new PorTarjeta<LimiteRubroCabal>(async ({ idTarjeta }, cuenta) =>
    (await this.pedirLimites({ ...cuenta, idTarjeta })).sort((a, b) => porNumero(a.idRubro, b.idRubro)),
  );
  /**
   * `limite` is the value being edited, apart from `rubro.limite`, so closing the sheet without
   * applying leaves the row as it was.
   */
  edicion?: { rubro: LimiteRubroCabal; limite: number; minimo: number; maximo: number };
  hojaAbierta = false;

  editar(rubro: LimiteRubroCabal): void {
    // An amount that can't be read becomes 0, so the bounds below are computed with numbers.
    const [limite, minimo, maximo] = [rubro.limite, rubro.limiteMinimo, rubro.limiteMaximo].map((monto) => readAmount(monto) || 0);
    // Brings the starting value within the bounds: a limit of 500 with bounds 1000 and 80000 opens
    // at 1000. If the bounds were reversed, the maximum would win.
    this.edicion = { rubro, limite: Math.min(Math.max(limite, minimo), maximo), minimo, maximo };
    this.hojaAbierta = true;
  }

  readonly aplicar = oneAtATime(async () => {
    // `editar` must have run first. Both values are read before the request, so they stay the same
    // while it is under way.
    const { rubro, limite } = this.edicion!;
    try {
      await this.limites.pedir(({ idTarjeta }, cuenta) =>
        this.resource.modificarLimite({ ...cuenta, idTarjeta, limite, idRubro: rubro.idRubro, rubroActivo: true }),
      );
      // Changes the row itself, so the new limit stays visible even if the reload that follows
      // fails.
      rubro.limite = limite;
      void this.popups.inform('Los límites fueron modificados exitosamente.', '');
      this.limites.renovar();
    } catch (fallo) {
      // No reload is needed here, since the row still has its former limit.
      contarFallo(this.popups, fallo, 'Ocurrió un error al modificar los límites');
    }
    // Reached after success and after a reported failure alike, so the sheet closes in both cases.
    this.hojaAbierta = false;
  });

  /** The bank lists only the categories that have a limit of their own. The others get `limiteMaximo` as their limit. */
  private async pedirLimites(tarjeta: DeTarjeta): Promise<LimiteRubroCabal[]> {
    const respuesta = (await this.resource.findLimites(tarjeta))?.limites;
    const propios = itemsDe(respuesta?.limites);
    if (propios.length === TODOS_LOS_RUBROS) return propios;

    // Failing to get the categories isn't fatal: the customer still sees the limits already
    // received. A failure of `findLimites` above does reach the list.
    const rubros = itemsDe((await this.resource.findRubroPorTarjeta(tarjeta).catch(() => undefined))?.rubros);
    // The general bounds count only if both are readable and not zero. Otherwise the bounds of the
    // first reported category are used for the ones to be added.
    const topes: Topes | undefined = readAmount(respuesta?.limiteMinimo) && readAmount(respuesta?.limiteMaximo) ? respuesta : propios[0];
    // Without bounds there are no reported limits either, as the first of them would have supplied
    // the bounds, so the empty list drops nothing.
    if (!topes) return [];
    const { limiteMinimo, limiteMaximo } = topes;
    // Ids are compared as text because they may be numbers or strings: 4 and "4" are the same
    // category and must not appear twice.
    const otros = rubros
      .filter(({ id }) => !propios.some(({ idRubro }) => String(idRubro) === String(id)))
      .map(({ id, descripcion }) => ({ idRubro: id, descripcionRubro: descripcion, limite: limiteMaximo, limiteMinimo, limiteMaximo }));
    return [...propios, ...otros];
  }
}
