/*
 * Shows a priced fund operation as rows, lets the customer confirm it, and asks the bank to create
 * it. The form hands over the operation, the declaration and the way back as inputs. The entry in
 * `tiposOperacion` for the operation's type supplies the title, the permission prefix and the name
 * of the creating method, so one component serves both types. After creation the bank's answer and
 * a second set of rows go to the signing screen.
 */
import { Component, EventEmitter, Input, OnInit, Output, inject } from '@angular/core';
import { evenIfRefused } from '../../core/http/outcome';
import { BackButton } from '../../core/navigation/back-button';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConFirma, ConfirmacionComponent, Firmantes } from '../../shared/confirmacion/confirmacion.component';
import { Fila, FilasComponent } from '../../shared/dato/filas.component';
import type { Declaracion } from '../comun/declaracion';
import { DeclaracionComponent } from '../comun/declaracion.component';
import { PantallaInversion } from '../comun/pantalla-inversion';
import { OperacionFondo, datosOperacion, filasDe, tiposOperacion } from './operacion-fondo';

/** Shows a purchase ("suscripción") or a sale ("rescate") of fund units for confirmation, in place of its form, and creates it. */
@Component({
  selector: 'app-verificar-fondo',
  imports: [ConfirmacionComponent, DeclaracionComponent, FilasComponent, ScreenComponent],
  template: `
    <app-screen [titulo]="tipo.titulo" [volver]="volver">
      <app-confirmacion [editar]="volverAlFormulario" [cancelar]="volver" [confirmar]="generarOperacion" [firmantes]="firmantes">
        <app-filas [filas]="filas" />
        <section debajo class="tarjeta">
          <p class="suave" aria-hidden="true">
            Las operaciones con Fondos Comunes de Inversión se incluirán en el resumen mensual de Inversiones en Custodia que se publica a
            través de nuestra Banca Internet.
          </p>
          <app-declaracion [de]="declaracion" [pantalla]="operacion.tipo" />
        </section>
      </app-confirmacion>
    </app-screen>
  `,
})
export class VerificarFondoComponent extends PantallaInversion implements OnInit {
  @Input({ required: true }) operacion!: OperacionFondo;
  @Input({ required: true }) declaracion!: Declaracion;
  @Input({ required: true }) volver!: () => void;
  @Output() readonly editar = new EventEmitter<void>();

  filas: Fila[] = [];
  /**
   * An arrow function in a field, because the template passes it on as a value and it must keep
   * its `this`.
   */
  readonly volverAlFormulario = () => this.editar.emit();

  constructor() {
    super();
    const button = inject(BackButton);
    // The back arrow discards the operation instead of returning to the form, so the customer is asked first.
    button.whileShown(button.typed, () => true);
  }

  get tipo() {
    return tiposOperacion[this.operacion.tipo];
  }

  /**
   * The rows are built here because the inputs aren't set yet when the constructor runs.
   */
  ngOnInit(): void {
    this.filas = filasDe(this.operacion, { conEstimado: true });
  }

  /**
   * The prefix depends on the type: a subscription gives `suscribirFondos/sign` and
   * `suscribirFondos/sendToSign`.
   */
  get firmantes(): Firmantes {
    const { componente } = this.tipo;
    return { firmar: `${componente}/sign`, enviarFirma: `${componente}/sendToSign`, textoEnviar: 'Enviar a la Firma' };
  }

  readonly generarOperacion = oneAtATime(async (conFirma: ConFirma) => {
    // The method is looked up by name, so a rescue confirmed with 's' calls `crearRescateFCI` with
    // `conFirma` true. Any other value sends false.
    const creacion = this.comitentes[this.tipo.crear]({ conFirma: conFirma === 's', ...datosOperacion(this.operacion) });
    try {
      const operacion = await this.whileShown(evenIfRefused(creacion));
      // Built anew rather than reusing `filas`, as the signing screen must not get the estimated
      // amount of a rescue.
      const detalle = filasDe(this.operacion, { conEstimado: false });
      this.navigation.go('banca.cuentaComitente.segundoFactorFCI', { tipo: this.operacion.tipo, operacion, detalle });
    } catch (fallo) {
      this.avisar(fallo);
    }
  });
}
