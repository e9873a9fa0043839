/*
 * Lets the customer switch purchase categories on and off for one credit card, then saves the
 * changed ones together. `PorTarjeta` loads the cards and the selected card's categories; taps
 * alter those rows only in memory and mark them. `continuar` sends the marked rows, and afterwards
 * the list is fetched again whether the save worked or not.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../../core/navigation/navigation.service';
import { oneAtATime } from '../../../core/one-at-a-time';
import { PopupService } from '../../../core/popup/popup.service';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { FormsModule } from '../../../shared/form/forms.module';
import { listaDe } from '../../../shared/list/listas';
import type { RubroCabal } from '../cabal.model';
import { contarFallo } from '../contar-fallo';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { PorTarjeta, nombreDeRubro, porNumero } from './por-tarjeta';
import { RubrosComponent } from './rubros.component';

type Rubro = RubroCabal & { editado: boolean };

/** Blocks or allows a credit card's purchases by category. */
@Component({
  imports: [FormsModule, RubrosComponent, ScreenComponent],
  templateUrl: './views/bloqueo-tarjeta.html',
  styles: 'span { flex: 1 } .fila > input:last-child { flex: none }',
})
export class BloqueoTarjetaCtrl {
  private readonly resource = inject(TarjetaCabalResource);
  private readonly popups = inject(PopupService);
  readonly navigation = inject(NavigationService);
  readonly nombreDeRubro = nombreDeRubro;

  readonly rubros = new PorTarjeta<Rubro>(async ({ componente, idTarjeta }, { nroCuenta }) => {
    const respuesta = await this.resource.findRubroPorTarjeta({ nroCuenta, componente, idTarjeta });
    // Each row is a copy with its own mark. Forcing `activo` to a boolean matters later: a missing
    // value would otherwise be sent as the text "undefined".
    return listaDe(respuesta?.rubros).map((rubro) => ({ ...rubro, activo: !!rubro.activo, editado: false }));
  });

  get ordenados(): Rubro[] {
    // `sort` works in place, so a copy keeps the order of the loaded list untouched. Category "2"
    // comes before "10".
    return [...this.rubros.listado.items].sort((a, b) => porNumero(a.id, b.id));
  }

  get editados(): Rubro[] {
    return this.rubros.listado.items.filter(({ editado }) => editado);
  }

  alternar(rubro: Rubro): void {
    rubro.activo = !rubro.activo;
    // The mark records a tap, not a difference: after two taps `activo` is back where it began,
    // but the category is still sent.
    rubro.editado = true;
  }

  readonly continuar = oneAtATime(async () => {
    // The two lists are matched by position. Switching 3 on and 7 off gives ids [3, 7] and texts
    // ["true", "false"].
    const cambios = { idRubros: this.editados.map(({ id }) => id), activos: this.editados.map(({ activo }) => String(activo)) };
    try {
      await this.rubros.pedir(({ componente, idTarjeta }, { nroCuenta }) =>
        this.resource.bloquearRubro({ nroCuenta, componente, idTarjeta, ...cambios }),
      );
      // Marks go before the reload, because `renovar` keeps the present rows if its request fails,
      // and they would still count as unsaved.
      for (const rubro of this.editados) rubro.editado = false;
      void this.popups.inform('Se actualizaron los rubros correctamente.', '');
      this.rubros.renovar();
    } catch (fallo) {
      contarFallo(this.popups, fallo, 'Ocurrió un error al actualizar los rubros.');
      // A full load replaces the rows, so the customer's unsaved taps give way to what the bank
      // holds.
      this.rubros.cargar();
    }
  });
}
