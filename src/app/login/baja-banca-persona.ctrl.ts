import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { NuevaAppComponent } from '../shared/nueva-app/nueva-app.component';
import { MarcoIngresoComponent } from './marco-ingreso.component';

/** Tells a person that this application no longer serves persons. */
@Component({
  imports: [MarcoIngresoComponent, NuevaAppComponent],
  templateUrl: './views/baja-banca-persona.html',
})
export class BajaBancaPersona {
  readonly navigation = inject(NavigationService);
}
