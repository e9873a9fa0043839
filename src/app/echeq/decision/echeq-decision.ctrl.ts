/*
 * Shows a cheque with its issuer and sends the holder's yes or no to the bank. One class serves
 * four screens: the name of the current screen picks the texts and the resource method from a
 * table. The rows built for the confirmation are reused as the detail of the operation, so both
 * show the same data. The fields build on each other, so their order matters: screen name and
 * params first, then what is derived from them.
 */
import { Component, inject } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { FilasComponent } from '../../shared/dato/filas.component';
import { datosConEmisor } from '../campos/datos';
import { cuerpoDeDecision } from '../cuerpos';
import { EcheqResource } from '../echeq.resource';
import { firmantes, generarOperacion } from '../firma/generar-operacion';
import { Operacion } from '../operacion';

/**
 * The keys are screen names. `as const` keeps each `crear` a literal, so that the compiler can
 * check it as a method name of `EcheqResource`.
 */
const decisiones = {
  'banca.echeq.aceptarDevolucion': {
    nombre: 'Aceptar Devolución',
    boton: 'Aceptar Devolución',
    crear: 'generarOperacionAceptarDevolucion',
  },
  'banca.echeq.rechazarDevolucion': {
    nombre: 'Rechazar Devolución',
    boton: 'Rechazar Devolución',
    crear: 'generarOperacionRechazarDevolucion',
  },
  'banca.echeq.aceptarAcuerdo': { nombre: 'Aceptar Acuerdo', boton: 'Continuar', crear: 'generarOperacionAceptarAcuerdo' },
  'banca.echeq.rechazarAcuerdo': { nombre: 'Rechazar Acuerdo', boton: 'Continuar', crear: 'generarOperacionRechazarAcuerdo' },
} as const;

type Decision = keyof typeof decisiones;

/** Accepts or rejects an issuer's request: for the return of a cheque, or for an agreement ("acuerdo") about a rejected one. */
@Component({
  imports: [ConfirmacionComponent, FilasComponent, ScreenComponent],
  template: `
    <app-screen titulo="{{ decision.nombre }} Cheque Electrónico" [volver]="aRecibidos">
      <app-confirmacion titulo="" [boton]="decision.boton" [cancelar]="alInicio" [confirmar]="decidir" [firmantes]="firmantes">
        <app-filas [filas]="datos" />
      </app-confirmacion>
    </app-screen>
  `,
})
export class EcheqDecisionCtrl extends Operacion {
  private readonly resource = inject(EcheqResource);
  /**
   * The cast isn't checked at run time: a screen that opens this component needs an entry in
   * `decisiones`, or `decision` is undefined.
   */
  private readonly state = this.navigation.current as Decision;
  protected readonly params = screenParams<Decision>();

  readonly decision = decisiones[this.state];
  readonly datos = datosConEmisor(this.params.cheque);
  readonly firmantes = firmantes();

  /**
   * The name derives from the screen: 'banca.echeq.aceptarAcuerdo' gives
   * 'banca.echeq.aceptarAcuerdo-sf'.
   */
  readonly decidir = generarOperacion(`${this.state}-sf`, {
    // The four methods take the same body, so only the method name varies. `conFirma` comes from
    // the caller and is added last.
    crear: (conFirma) => this.resource[this.decision.crear]({ ...cuerpoDeDecision(this.params.cheque), conFirma }),
    detalle: () => this.datos,
  });
}
