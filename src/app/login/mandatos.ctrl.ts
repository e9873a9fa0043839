import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import type { Mandato } from '../core/user/user.model';
import { UserService } from '../core/user/user.service';

/** Lists the company's operators whose mandates have expired or will expire soon. */
@Component({
  imports: [IconComponent, ScreenComponent],
  templateUrl: './views/mandatos.html',
  styleUrl: './views/mandatos.css',
})
export class MandatosCtrl {
  readonly navigation = inject(NavigationService);
  private readonly mandatos = inject(UserService).user.mandatos;
  readonly secciones = [
    { titulo: 'Operadores con Mandatos Vencidos', mandatos: this.mandatos?.mandatosVencidos ?? [] },
    { titulo: 'Operadores con Mandatos Próximos a Vencer', mandatos: this.mandatos?.mandatosProximos ?? [] },
  ].filter(({ mandatos }) => mandatos.length);
  abierto?: Mandato;

  alternar(mandato: Mandato): void {
    this.abierto = this.abierto === mandato ? undefined : mandato;
  }
}
