/*
 * Address search: typed text leads to suggestions after a pause, and the details of the chosen one
 * go to the screen that completes the address. `escribir` starts every round by clearing the
 * results of the previous one. The step's parameters travel along to both the completing and the
 * manual screen.
 */
import { Component, inject } from '@angular/core';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { latestOnly } from '../../shared/latest-only';
import { pausa } from '../../shared/pausa';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { Paso, paramsDelPaso } from '../paso';
import { CampoComponent } from '../piezas/campo.component';
import { LugaresService, Sugerencia } from './lugares.service';

@Component({
  imports: [CampoComponent, FormsModule, InformacionComponent, ProgressbarComponent, ScreenComponent],
  templateUrl: './views/otro-domicilio.html',
})
export class OtroDomicilioCtrl extends Paso {
  private readonly lugares = inject(LugaresService);
  private readonly params = paramsDelPaso<'otro-domicilio'>();
  private readonly ultima = latestOnly();
  /** Sent with all requests of this visit: the places service then bills them as one. */
  private readonly sesion = crypto.getRandomValues(new Uint32Array(3)).join('-');
  readonly busqueda = pausa(800, () => this.buscar());
  readonly ingresoManual = this.flujo.hacia(`${this.flujo.raiz}.otro-domicilio-manual`, this.params);
  texto = '';
  sugerencias: Sugerencia[] = [];
  elegida?: Sugerencia;
  sinResultados = false;

  escribir(texto: string): void {
    this.texto = texto;
    this.sugerencias = [];
    this.elegida = undefined;
    this.sinResultados = false;
    // Drops the request still under way; its answer would otherwise fill the list just cleared
    // with suggestions for the old text.
    this.ultima.drop();
    this.busqueda.empezar();
  }

  readonly continuar = this.accion(async () => {
    // Needs a chosen suggestion, which `escribir` removes as soon as the text changes.
    const address = await this.esperar(this.lugares.detallar(this.elegida!.place_id, this.sesion));
    if (address) return this.flujo.hacia(`${this.flujo.raiz}.otro-domicilio-completar`, { ...this.params, address });
    // `detallar` gives undefined instead of rejecting, so `fallar` doesn't run and the message has
    // to be shown here.
    void this.popups.inform('Se produjo un error al obtener los datos del domicillio. Intenta en unos minutos.');
    return undefined;
  });

  private async buscar(): Promise<void> {
    const texto = this.texto.trim();
    // Blank text is searched only in flows that ask for it. Otherwise `sinResultados` stays false,
    // and an empty field doesn't look like a search without results.
    if (!texto && !this.flujo.domicilio.buscaVacio) return;
    this.sugerencias = await this.ultima(this.lugares.sugerir(texto, this.sesion));
    // A failed request also gives an empty list, so it is shown in the same way as a search
    // without matches.
    this.sinResultados = !this.sugerencias.length;
  }
}
