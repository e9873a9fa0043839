import { Component, inject } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { soloDigitos } from '../../shared/textos';
import { Paso, paramsDelPaso } from '../paso';
import { CampoComponent } from '../piezas/campo.component';
import { TramiteService } from '../tramite.service';

const VACIO = 'Este campo es obligatorio.';

/** The document's data by hand: after a reading that failed in part, or for the civil `registro` in place of any capture. */
@Component({
  selector: 'apertura-documento',
  imports: [CampoComponent, IconComponent, ProgressbarComponent, ScreenComponent],
  templateUrl: './views/documento.html',
  styles: '.ficha { flex: auto; padding-inline: 4px }',
})
export class DocumentoCtrl extends Paso {
  private readonly tramite = inject(TramiteService);
  private readonly identidad = this.flujo.identidad;
  readonly params = paramsDelPaso<'dni'>();
  readonly marco = this.params.registro
    ? this.identidad.registro
    : { progreso: 0, volver: this.sinPerder(() => this.identidad.volverDelFormulario(this.params)) };
  readonly generos = Object.entries({ F: 'Femenino', M: 'Masculino', X: 'No Binario' });
  readonly soloDigitos = soloDigitos;
  nroDocumento = '';
  nroTramite = '';
  idPersonaBiometria = '';
  genero = '';

  get errorDocumento(): string | undefined {
    if (!this.nroDocumento) return VACIO;
    return /^\d{7,9}$/.test(this.nroDocumento) ? undefined : 'Formato incorrecto. Por favor, ingresá de 7 a 9 dígitos.';
  }

  get errorTramite(): string | undefined {
    if (!this.nroTramite) return VACIO;
    return /^\d{11}$/.test(this.nroTramite) ? undefined : 'Formato incorrecto. Por favor, asegúrate de haber ingresado los 11 dígitos.';
  }

  readonly validar = this.accion(async () => {
    const { flujo, nroDocumento, nroTramite, genero, idPersonaBiometria } = this;
    if (!this.params.registro) {
      await this.resource.enviarBiometriaAlternoCa({ nroDocumento, nroTramite, genero });
      return flujo.hacia(`${flujo.raiz}.prueba-vida`);
    }
    const datos = { dni: nroDocumento, genero, numeroTramite: nroTramite, tipoCuenta: flujo.tipoCuenta, idPersonaBiometria };
    const tramite = await this.esperar(this.tramite.getRenaperData(datos));
    return tramite.errorIdentidad ? this.identidad.rechazada(tramite, {}) : this.identidad.validada();
  });
}
