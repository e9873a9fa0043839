import { Component, inject } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { AntesDeCapturarComponent } from '../../shared/biometria/consejos.component';
import { VerificacionExterna } from '../../shared/biometria/verificacion-externa';
import { Paso } from '../paso';
import { Pantalla, PantallaComponent } from '../piezas/pantalla.component';
import { TramiteService } from '../tramite.service';

/** An outside page checks the identity of a commercial applicant. */
@Component({
  selector: 'apertura-captura-externa',
  imports: [AntesDeCapturarComponent, PantallaComponent],
  template: '<apertura-pantalla [de]="pantalla"><app-antes-de-capturar captura="dni" /></apertura-pantalla>',
})
export class CapturaDniCcCtrl extends Paso {
  private readonly tramite = inject(TramiteService);
  private readonly externa = new VerificacionExterna('cuentas-comerciales');
  private readonly producto = screenParams<'cuentas-comerciales.captura-dni'>().producto;

  readonly siguiente = this.accion(async () => {
    this.tramite.anotar(292, 'Inicio de lectura de DNI');
    if (!(await this.externa.permitirCamara())) return;
    // Without an address the check ends on its error screen.
    const pagina = await this.esperar(this.resource.getBiometriaData()).catch(() => undefined);
    await this.externa.abrir(pagina?.url, {
      validar: (retorno) => this.resource.validarTokenVeritran({ ...retorno, token: pagina?.token }),
      seguir: async () => (await this.esperar(this.flujo.identidad.validada()))(),
    });
  });

  readonly pantalla: Pantalla = {
    titulo: 'Abrí tu cuenta',
    volver: this.flujo.hacia('cuentas-comerciales.tyc', { producto: this.producto }),
    botones: [{ texto: 'Siguiente', accion: this.siguiente }],
  };
}
