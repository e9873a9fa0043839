/*
 * Sends a commercial applicant to an outside page that reads the identity document, then continues
 * with the flow's own validation. `siguiente` notes the start, opens the page through
 * `VerificacionExterna` and leaves the next step to the `seguir` callback. `aprobada` links the
 * two: it is set once the outside check has passed, and later taps go straight to
 * `identidad.validada`.
 */
import { Component, inject } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { AntesDeCapturarComponent } from '../../shared/biometria/consejos.component';
import { VerificacionExterna } from '../../shared/biometria/verificacion-externa';
import { conRespuesta } from '../onboarding.resource';
import { Paso } from '../paso';
import { Pantalla, PantallaComponent } from '../piezas/pantalla.component';
import { TramiteService } from '../tramite.service';

/** An outside page checks the identity of a commercial applicant. */
@Component({
  imports: [AntesDeCapturarComponent, PantallaComponent],
  template: '<apertura-pantalla [de]="pantalla"><app-antes-de-capturar captura="dni" /></apertura-pantalla>',
})
export class CapturaDniCcCtrl extends Paso {
  private readonly tramite = inject(TramiteService);
  private readonly externa = new VerificacionExterna('cuentas-comerciales');
  private readonly producto = screenParams<'cuentas-comerciales.captura-dni'>().producto;

  /** The check was passed. If a later request fails, the next tap doesn't repeat the check. */
  private aprobada = false;

  readonly siguiente = this.accion(async () => {
    if (this.aprobada) return this.flujo.identidad.validada();
    this.tramite.anotar(292, 'Inicio de lectura de DNI');
    await this.externa.abrir({
      // Camera permission comes first. If it is refused, the page isn't requested and the result
      // is undefined.
      pedir: async () => ((await this.externa.permitirCamara()) ? conRespuesta(this.pagina()) : undefined),
      validar: this.resource.validarTokenVeritran,
      seguir: this.accion(() => {
        // Set before the validation starts, so the flag holds even if that request fails.
        this.aprobada = true;
        return this.flujo.identidad.validada();
      }),
      sinRespuesta: this.fallar,
    });
    // No next screen yet: `seguir` decides it after the check.
    return undefined;
  });

  private async pagina() {
    const datos = await this.resource.getBiometriaData();
    // A reply without a URL can't be opened, so it is treated like no reply.
    return datos?.url ? datos : undefined;
  }

  readonly pantalla: Pantalla = {
    titulo: 'Abrí tu cuenta',
    volver: this.flujo.hacia('cuentas-comerciales.tyc', { producto: this.producto }),
    botones: [{ texto: 'Siguiente', accion: this.siguiente }],
  };
}
