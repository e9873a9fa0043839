/*
 * Collects occupation, sector, income and the employer's CUIT, posts them and goes on to the
 * choice of branch. The product's class, taken from the screen params, sets the starting values: a
 * salary account and a young person's account begin with a preset occupation, and the latter also
 * with zero income. The setters and getters keep sector and error text in step with the current
 * fields, and `continuar` reads those fields when it runs.
 */
import { Component } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { soloDigitos } from '../../shared/textos';
import { Paso } from '../paso';
import { CampoComponent } from '../piezas/campo.component';
import { IngresosComponent } from '../piezas/campos';
import { CON_SECTOR, montoDe, opciones, reglaCuit } from '../reglas';
import { claseDe } from './ofertas';

/** The preset occupations of a salary account and of a young person's account. */
const OCUPACION_SUELDO = '007';
const OCUPACION_JOVEN = '010';

@Component({
  imports: [CampoComponent, FormsModule, IngresosComponent, ProgressbarComponent, ScreenComponent, SelectorComponent],
  templateUrl: './views/datos-laborales.html',
})
export class DatosLaboralesCtrl extends Paso {
  private readonly params = screenParams<'cuenta-gratuita-universal.datos-laborales'>();
  private readonly esCuit = reglaCuit();
  private readonly joven = claseDe(this.params.producto) === 'cuentaAdolescente';
  readonly sueldo = claseDe(this.params.producto) === 'cuentaSueldo';
  /**
   * A young person may declare no income, so the minimum drops to 0 to match the preset '$ 0'.
   */
  readonly minimo = this.joven ? 0 : 1;
  /**
   * The occupations arrive wrapped in an object, possibly an absent one, so they are unwrapped
   * here; the sectors arrive as a bare list and need no wrapper.
   */
  readonly ocupaciones = opciones(() => this.resource.getOccupations().then((lista) => lista?.ocupaciones), 'id', 'nombre');
  readonly sectores = opciones(this.resource.getSectors, 'id', 'nombreLargo');
  ocupacion: string = this.sueldo ? OCUPACION_SUELDO : this.joven ? OCUPACION_JOVEN : '';
  sector = '';
  ingresos = this.joven ? '$ 0' : '';
  cuitEmpleador = '';

  get conSector(): boolean {
    return CON_SECTOR.includes(this.ocupacion);
  }

  get errorEmpleador(): string | undefined {
    if (!this.cuitEmpleador) return undefined;
    // `numeroCuil` may carry hyphens, so it is reduced to digits first: '20-12345678-6' is
    // compared as '20123456786'. This check precedes the validity check because the applicant's
    // own number can be a valid CUIT.
    if (this.cuitEmpleador === soloDigitos(this.params.user?.numeroCuil)) {
      return 'El CUIT del empleador informado es el mismo que el del solicitante. Por favor, verificá ese dato para continuar.';
    }
    return this.esCuit(this.cuitEmpleador) ? undefined : 'El CUIT no es válido';
  }

  elegirOcupacion(ocupacion: string): void {
    // Choosing the same occupation again keeps the sector; a real change clears it, so a sector
    // picked for the former occupation is not sent.
    if (ocupacion === this.ocupacion) return;
    this.ocupacion = ocupacion;
    this.sector = '';
  }

  readonly continuar = this.accion(async () => {
    // The next screen is returned after the post succeeds; a rejection skips it. Blank sector and
    // employer are passed as undefined, not as empty text.
    await this.resource.confirmOccupation({
      idTramite: 0,
      ocupacionId: this.ocupacion,
      ingresosMensuales: montoDe(this.ingresos),
      sectorCIIU: this.sector || undefined,
      cuitEmpleador: this.cuitEmpleador || undefined,
    });
    return this.flujo.hacia('cuenta-gratuita-universal.seleccion-filial');
  });
}
