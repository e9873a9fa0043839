/*
 * Confirms or replaces the mobile number before the code step. A different number is first sent to
 * the bank and then written into the shared `userContact`, which the code step reads. The settings
 * for the code are fetched last and travel along as parameters.
 */
import { Component } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { hashNumber } from '../../shared/formats/cuentas';
import { FormsModule } from '../../shared/form/forms.module';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import type { Celular } from '../apertura.model';
import { Paso } from '../paso';
import { CelularComponent } from '../piezas/campos';
import { MesaDeAyudaComponent } from '../piezas/mesa-de-ayuda.component';
import { numeroCompleto } from '../reglas';

/** Shows the mobile number that will receive the code. The applicant can still change it. */
@Component({
  imports: [CelularComponent, FormsModule, IconComponent, MesaDeAyudaComponent, ProgressbarComponent, ScreenComponent],
  templateUrl: './views/validacion-celular.html',
  styles: '.resultado > app-icon { color: var(--tema) }',
})
export class ValidacionCelularCtrl extends Paso {
  private readonly contacto = this.flujo.userContact;
  readonly numero = hashNumber(numeroCompleto(this.contacto));
  readonly nuevo = this.recordar<Celular>({ areaCode: '', cellPhone: '' });
  readonly goBack = this.flujo.hacia(`${this.flujo.raiz}.seleccion-filial`);
  /**
   * A local copy: changing the choice on screen leaves the shared contact as it is until
   * `continuar` runs.
   */
  sameNumber = this.contacto.sameNumber;

  readonly continuar = this.accion(async () => {
    const { flujo, contacto } = this;
    // Copied so that typing during the request can't make the stored number differ from the one
    // that was sent.
    const nuevo = { ...this.nuevo };
    if (!this.sameNumber && numeroCompleto(nuevo) !== numeroCompleto(contacto)) {
      await flujo.celular.modificar({ modificar: true, numeroCelular: nuevo.cellPhone, codigoArea: nuevo.areaCode });
      // Reached only after the change succeeded. If `getConfigOTP` then fails, the next tap finds
      // both numbers equal and doesn't send the change again.
      Object.assign(contacto, nuevo, { sameNumber: true });
    }
    return flujo.hacia(flujo.celular.codigo, { timerSettings: await this.resource.getConfigOTP() });
  });
}
