/*
 * One form with two uses, chosen by `params.registro`. Without it, `validar` sends the data as an
 * alternative to the picture and goes on to the proof of life; with it, the registry's answer
 * decides and `identidad` picks the next screen. The error getters only supply texts for the view:
 * `validar` doesn't consult them.
 */
import { Component, inject } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FichasComponent } from '../../shared/form/fichas.component';
import { FormsModule } from '../../shared/form/forms.module';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { soloDigitos } from '../../shared/textos';
import { Paso, paramsDelPaso } from '../paso';
import { CampoComponent } from '../piezas/campo.component';
import { TramiteService } from '../tramite.service';

/** Form for the data of a document that was read only in part. With `registro` no picture is needed: the civil registry checks the data. */
@Component({
  imports: [CampoComponent, FichasComponent, FormsModule, IconComponent, ProgressbarComponent, ScreenComponent],
  templateUrl: './views/documento.html',
})
export class DocumentoCtrl extends Paso {
  private readonly tramite = inject(TramiteService);
  private readonly identidad = this.flujo.identidad;
  readonly params = paramsDelPaso<'dni'>();
  /**
   * Progress and way back for the screen's frame. In the registry case both come from the flow;
   * otherwise the way back depends on the parameters this screen was opened with.
   */
  readonly marco = this.params.registro
    ? this.identidad.registro
    : { progreso: 0, volver: () => this.identidad.volverDelFormulario(this.params) };
  readonly generos = Object.entries({ F: 'Femenino', M: 'Masculino', X: 'No Binario' }).map(([value, title]) => ({ value, title }));
  readonly soloDigitos = soloDigitos;
  /**
   * Stored under this class as key, so both uses of the form share one object, and the typed data
   * are still there when the applicant returns.
   */
  readonly datos = this.recordar({ nroDocumento: '', nroTramite: '', idPersonaBiometria: '', genero: '' });

  get errorDocumento(): string | false {
    const { nroDocumento } = this.datos;
    // An empty field gives false, so no error shows before typing. Six digits give the message,
    // seven give false.
    return !!nroDocumento && !/^\d{7,9}$/.test(nroDocumento) && 'Formato incorrecto. Por favor, ingresá de 7 a 9 dígitos.';
  }

  get errorTramite(): string | false {
    const { nroTramite } = this.datos;
    return !!nroTramite && !/^\d{11}$/.test(nroTramite) && 'Formato incorrecto. Por favor, asegúrate de haber ingresado los 11 dígitos.';
  }

  readonly validar = this.accion(async () => {
    const { flujo } = this;
    const { nroDocumento, nroTramite, genero, idPersonaBiometria } = this.datos;
    if (!this.params.registro) {
      // The next screen is returned only after the bank has accepted the data; a rejection skips
      // that line and goes to `fallar`.
      await this.resource.enviarBiometriaAlternoCa({ nroDocumento, nroTramite, genero });
      return flujo.hacia(`${flujo.raiz}.prueba-vida`);
    }
    const datos = { dni: nroDocumento, genero, numeroTramite: nroTramite, tipoCuenta: flujo.tipoCuenta, idPersonaBiometria };
    const tramite = await this.esperar(this.tramite.getRenaperData(datos));
    // The registry can report an identity error in an answer that succeeds. `fallar` doesn't run
    // then, so the case must be told apart here.
    return tramite.errorIdentidad ? this.identidad.rechazada(tramite, {}) : this.identidad.validada();
  });
}
