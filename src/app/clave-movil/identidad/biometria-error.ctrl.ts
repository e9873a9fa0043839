import { Component, inject } from '@angular/core';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { CONSEJOS_DNI, ConsejosComponent } from '../../shared/biometria/consejos.component';
import type { Reintentar } from '../../shared/biometria/verificacion-externa';
import { MesaAyudaService } from '../../shared/mesa-de-ayuda/mesa-de-ayuda.service';
import { ResultComponent } from '../../shared/result/result.component';
import { PrimerIngresoEnCurso } from '../primer-ingreso-en-curso';

export interface BiometriaErrorParams {
  tramite?: { mensaje?: string; reintentar?: Reintentar | null };
  /** The check could not start: "Volver a intentar" opens the menu. */
  alMenu?: boolean;
}

/** Shown after a failed identity check. It works without a session too, for an applicant who opens a commercial account. */
@Component({
  imports: [ConsejosComponent, ResultComponent, ScreenComponent],
  template: `
    <app-screen titulo="Error de validación">
      <app-result icono="1" [mensaje]="params.tramite?.mensaje || 'Algo salió mal'" />
      <app-consejos [de]="consejos" />
      <button type="button" class="boton" (click)="reintentar()">Volver a intentar</button>
      <div class="botones">
        <button type="button" class="boton secundario" (click)="openWebsite()">Ayuda en línea</button>
        <button type="button" class="boton secundario" (click)="salir()">Salir</button>
      </div>
    </app-screen>
  `,
})
export class BiometriaErrorController {
  private readonly navigation = inject(NavigationService);
  private readonly primerIngreso = inject(PrimerIngresoEnCurso);
  private readonly mesaAyuda = inject(MesaAyudaService);

  readonly params = screenParams<'banca.clave-movil.certificacion-clavemovil-veritran-error'>();
  readonly consejos = CONSEJOS_DNI;
  private readonly origen = this.params.tramite?.reintentar;

  /** Always opens the help desk for persons, even for a company. */
  readonly openWebsite = oneAtATime(() => this.mesaAyuda.abrirChat('persona'));

  constructor() {
    if (this.origen === 'cuentas-comerciales') onBackButton(() => this.salir());
  }

  reintentar(): void {
    if (this.params.alMenu) this.primerIngreso.volver();
    else if (this.origen === 'cuentas-comerciales') this.salir();
    else if (this.origen === 'clavemovil') this.navigation.go('banca.clave-movil.info', { byPassAutomatico: true });
    else this.navigation.go('banca.clave-movil.certificar-biometria', { byPassAutomatico: true });
  }

  salir(): void {
    if (this.origen === 'cuentas-comerciales') this.navigation.go('login');
    else this.primerIngreso.salir('banca.cuentas');
  }
}
