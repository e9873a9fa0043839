import { Component, inject } from '@angular/core';
import type { CaptureFailure, FaceCapture } from '../../../platform/platform';
import { BiometriaService } from '../../shared/biometria/biometria.service';
import { AntesDeCapturarComponent } from '../../shared/biometria/consejos.component';
import { Paso, paramsDelPaso } from '../paso';
import { Pantalla, PantallaComponent } from '../piezas/pantalla.component';
import { idsDe, sinRostro } from '../reglas';
import { TramiteService } from '../tramite.service';

@Component({
  selector: 'apertura-prueba-vida',
  imports: [AntesDeCapturarComponent, PantallaComponent],
  template: '<apertura-pantalla [de]="pantalla"><app-antes-de-capturar captura="rostro" /></apertura-pantalla>',
})
export class PruebaVidaCtrl extends Paso {
  private readonly biometria = inject(BiometriaService);
  private readonly tramite = inject(TramiteService);
  private readonly params = paramsDelPaso<'prueba-vida'>();

  readonly siguiente = this.accion(async () => {
    const { params, flujo } = this;
    const ids = idsDe(params.tramite);
    let rostro: FaceCapture;
    try {
      rostro = await this.esperar(this.biometria.capturarPruebaBiometricaFacial());
    } catch (failure) {
      const { status = '' } = failure as CaptureFailure;
      this.tramite.anotar(256, `Error de prueba de Vida: ${status}`);
      return status ? flujo.identidad.rechazada(sinRostro(ids), params) : this.terminar();
    }
    const tramite = await this.esperar(this.biometria.validarPruebaDeVida({ ...rostro, tramite: ids, reintento: !!params.reintento }));
    return tramite?.errorIdentidad ? flujo.identidad.rechazada(tramite, params) : flujo.identidad.validada();
  });

  readonly pantalla: Pantalla = { titulo: 'Abrí tu cuenta', volver: this.atras, botones: [{ texto: 'Siguiente', accion: this.siguiente }] };
}
