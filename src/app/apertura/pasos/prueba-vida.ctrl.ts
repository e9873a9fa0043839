/*
 * Runs the facial liveness step of an account application: one button captures the face, has it
 * checked and moves on. A capture that fails with a status, or a check that answers with
 * `errorIdentidad`, leads to the rejection path. A capture failure without a status only shows a
 * popup, so the applicant stays here and can tap again.
 */
import { Component, inject } from '@angular/core';
import type { CaptureFailure, FaceCapture } from '../../../platform/platform';
import { BiometriaService, SIN_CAMARA } from '../../shared/biometria/biometria.service';
import { AntesDeCapturarComponent } from '../../shared/biometria/consejos.component';
import { Paso, paramsDelPaso } from '../paso';
import { Pantalla, PantallaComponent } from '../piezas/pantalla.component';
import { idsDe, sinRostro } from '../reglas';
import { TramiteService } from '../tramite.service';

@Component({
  imports: [AntesDeCapturarComponent, PantallaComponent],
  template: '<apertura-pantalla [de]="pantalla"><app-antes-de-capturar captura="rostro" /></apertura-pantalla>',
})
export class PruebaVidaCtrl extends Paso {
  private readonly biometria = inject(BiometriaService);
  private readonly tramite = inject(TramiteService);
  private readonly params = paramsDelPaso<'prueba-vida'>();
  /** The face check was passed. If a later request fails, the next tap doesn't repeat the check. */
  private aprobada = false;

  readonly siguiente = this.accion(async () => {
    const { params, flujo } = this;
    if (this.aprobada) return flujo.identidad.validada();
    const ids = idsDe(params.tramite);
    let rostro: FaceCapture;
    try {
      rostro = await this.esperar(this.biometria.capturarPruebaBiometricaFacial());
    } catch (fallo) {
      // The default covers a failure object that has no status; it is still logged, but takes the
      // popup branch below.
      const { status = '' } = fallo as CaptureFailure;
      this.tramite.anotar(256, `Error de prueba de Vida: ${status}`);
      if (status) return flujo.identidad.rechazada(sinRostro(ids), params);
      return void this.popups.inform(SIN_CAMARA);
    }
    // If this request fails, `aprobada` stays false, so the next tap captures the face anew.
    const tramite = await this.esperar(this.biometria.validarPruebaDeVida({ ...rostro, tramite: ids, reintento: !!params.reintento }));
    if (tramite?.errorIdentidad) return flujo.identidad.rechazada(tramite, params);
    this.aprobada = true;
    return flujo.identidad.validada();
  });

  /**
   * Has to stay below `siguiente`, because fields are initialised in order and this one reads it.
   */
  readonly pantalla: Pantalla = { titulo: 'Abrí tu cuenta', volver: this.atras, botones: [{ texto: 'Siguiente', accion: this.siguiente }] };
}
