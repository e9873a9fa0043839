/*
 * Shows the fixed message that ends an activation; `ActivacionClaveMovilCtrl` opens it when no
 * first login is in progress. It sends no request and reads no parameters, and its button leads to
 * the accounts.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { ResultComponent } from '../../shared/result/result.component';

@Component({
  imports: [InformacionComponent, ResultComponent, ScreenComponent],
  template: `
    <app-screen titulo="Activación Finalizada">
      <app-result icono="0" mensaje="<b>Activación exitosa.</b><br>Ya puede comenzar a operar con Clave Móvil." />
      <app-informacion>
        Recuerde que esta activación ha inhabilitado el uso de otros dispositivos, (Tarjeta de Coordenadas) o aplicación previamente
        instalada (Clave Móvil). En este caso recomendamos su desinstalación.
      </app-informacion>
      <button type="button" class="boton" (click)="navigation.go('banca.cuentas')">Ir al inicio</button>
    </app-screen>
  `,
})
export class ClaveMovilActivadaCtrl {
  /**
   * Not private, because the template calls `go` on it and Angular templates can't reach private
   * members.
   */
  readonly navigation = inject(NavigationService);
}
