/*
 * Shows the address the applicant already has on file, collects marital status and CUIL, and sends
 * both with the address. The applicant and product come in as screen params; the two form fields
 * start from them and are read back through `datos` at the moment of a press. `confirmar` reshapes
 * the address and gives it to the flow, which posts it and leads on to the job data.
 * `otroDomicilio` posts nothing and carries the same `datos` to the screen for another address.
 */
import { Component, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { screenParams } from '../../core/navigation/navigation.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UtilTransferenciaService } from '../../shared/comprobaciones/util-transferencia.service';
import { formatCuit } from '../../shared/formats/cuentas';
import { FormsModule } from '../../shared/form/forms.module';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { sinSeparadores } from '../../shared/textos';
import type { Id, ParamsDatos } from '../apertura.model';
import { Paso } from '../paso';
import { SIN_NUMERO } from '../pasos/direccion';
import { CampoComponent } from '../piezas/campo.component';
import { PersonaComponent } from '../piezas/campos';
import { enTitulo } from '../reglas';
import { FlujoIndividual } from './flujo-individual';

@Component({
  imports: [CampoComponent, FormsModule, IconComponent, PersonaComponent, ProgressbarComponent, ScreenComponent],
  templateUrl: './views/corroborar-datos.html',
})
export class CorroborarDatosCtrl extends Paso {
  override readonly flujo = inject(FlujoIndividual);
  private readonly util = inject(UtilTransferenciaService);
  private readonly params = screenParams<'cuenta-gratuita-universal.corroborar-datos'>();
  readonly user = this.params.user ?? {};
  /**
   * A CUIL without the `existeCuilRenaper` flag does not count: the field then starts blank and
   * the applicant types it.
   */
  readonly conCuil = !!this.user.existeCuilRenaper && !!this.user.cuil;
  /** The iPhone's numeric keyboard has no hyphen. */
  readonly teclado = inject(Platform).isIOS ? 'text' : 'numeric';
  readonly enTitulo = enTitulo;
  /**
   * Only a value that comes down to exactly 11 digits is formatted; a shorter or longer one is
   * returned untouched.
   */
  readonly conGuiones = (cuil: string): string => (/^\d{11}$/.test(sinSeparadores(cuil)) ? formatCuit(sinSeparadores(cuil)) : cuil);
  idEstadoCivil: Id = '';
  numeroCuil = (this.conCuil && this.user.cuil) || '';

  get errorCuil(): string | undefined {
    const cuil = this.numeroCuil;
    // A blank field gives no message, so an untouched form shows no error.
    if (!cuil || this.util.validarCuit(cuil)) return undefined;
    // The shape decides the message: 2, 8 and 1 digits with hyphens but rejected by `validarCuit`
    // means a wrong number, while other rejected text gets the hint about the format.
    if (/^\d{2}-\d{8}-\d$/.test(cuil)) return 'El cuil no es válido.';
    return 'Formato incorrecto. Por favor, asegurate de haber ingresado los 11 dígitos de tu CUIL respetando los guiones.';
  }

  readonly confirmar = this.accion(async () => {
    const { ciudad, calle, numero, piso, depto, codPos, idProvincia } = this.user;
    // `String` makes the number 0 and the text '0' both become `SIN_NUMERO`.
    const calleNro = String(numero) === '0' ? SIN_NUMERO : numero;
    const domicilio = { ciudad, calle, calleNro, callePiso: piso, calleDto: depto, codPos, pciaCod: '', idProvincia: idProvincia ?? '' };
    return this.flujo.confirmarDomicilio(
      { conservaInfoRenaper: true, domAutocompletado: false, ...domicilio, datosAdicionales: '' },
      this.datos,
    );
  });

  otroDomicilio(): void {
    this.navigation.go('cuenta-gratuita-universal.otro-domicilio', this.datos);
  }

  private get datos(): ParamsDatos {
    const { idEstadoCivil, numeroCuil } = this;
    return { user: { idEstadoCivil, numeroCuil }, producto: this.params.producto };
  }
}
