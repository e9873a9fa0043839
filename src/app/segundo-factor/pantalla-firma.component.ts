import { Component, Input, OnInit, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { Entrega, Resultado, AjustesFirma, irAlInicio } from './ajustes';
import { Plantillas } from './plantillas';
import { SegundoFactorCtrl } from './segundo-factor.ctrl';

/** A screen that only signs an operation. */
@Component({
  selector: 'app-pantalla-firma',
  imports: [ScreenComponent, SegundoFactorCtrl],
  template: `
    <app-screen [titulo]="tituloActual" [volver]="volver">
      @if (entrega) {
        <app-segundo-factor [ajustes]="ajustes" [entrega]="entrega" [plantillas]="this" (mostrado)="resultado = $event" />
      }
    </app-screen>
  `,
})
export class PantallaFirmaComponent extends Plantillas implements OnInit {
  private readonly navigation = inject(NavigationService);

  @Input({ required: true }) ajustes!: AjustesFirma;
  /** Empty if the screen was opened without its data: then the screen that "Cancelar" leads to opens instead, by default the home. */
  @Input({ required: true }) entrega: Entrega | Promise<Entrega> | null | undefined;
  @Input({ required: true }) titulo!: string;
  /** Title after the answer to a signature, whether it succeeded or failed. */
  @Input() tituloResultado?: string;
  @Input() volver?: ScreenComponent['volver'];

  resultado?: Resultado;

  get tituloActual(): string {
    const { titulo, paso = 'creacion' } = this.resultado ?? {};
    return titulo || (paso !== 'creacion' && this.tituloResultado) || this.titulo;
  }

  ngOnInit(): void {
    if (!this.entrega) this.navigation.go((this.ajustes.cancelar ?? irAlInicio).state);
  }
}
