/*
 * Drives the eCheq operations in `directas` from data: `params.tipo` picks a `Directa`, which
 * names the resource method to call, the body, the rows to show and the states to go to. One class
 * serves the form, the optional verification and the result, told apart by the current state and
 * by `params.resultado`. `continuar` opens the verification if the operation has one and otherwise
 * calls `enviar`, which turns the answer or the failure into the `resultado` that the next screen
 * receives.
 */
import { Component, inject } from '@angular/core';
import { Verdict, evenIfRefused, outcome, reasonOf, takeReason } from '../../core/http/outcome';
import { onBackButton } from '../../core/navigation/back-button';
import { screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { FilasComponent } from '../../shared/dato/filas.component';
import { ResultComponent } from '../../shared/result/result.component';
import { CuentaDepositoComponent } from '../campos/cuenta-deposito.component';
import { datosDelCheque } from '../campos/datos';
import { MotivoComponent } from '../campos/motivo.component';
import { EcheqResource } from '../echeq.resource';
import { INICIO, Operacion, OperacionParams } from '../operacion';
import { Directa, Ingresado, TipoDirecta, directas } from './directas';

export interface DirectaParams extends OperacionParams<Ingresado> {
  tipo: TipoDirecta;
  resultado?: { icono: '0' | '1' | '2'; mensaje?: string };
}

const fallido = (motivo: unknown) => ({ icono: '1', mensaje: takeReason(motivo) }) as const;

/**
 * An answer whose outcome isn't `done` is shown like a failed request, with icon '1', so receiving
 * an answer isn't enough to show icon '0'.
 */
const leer = (respuesta?: Verdict): DirectaParams['resultado'] =>
  outcome(respuesta) === 'done' ? { icono: '0', mensaje: reasonOf(respuesta) } : fallido(respuesta);

/** The screens of the operations that need no signature. */
@Component({
  imports: [ConfirmacionComponent, CuentaDepositoComponent, FilasComponent, MotivoComponent, ResultComponent, ScreenComponent],
  templateUrl: '../views/echeq-directa.html',
})
export class EcheqDirectaCtrl extends Operacion {
  private readonly resource = inject(EcheqResource);
  private readonly whileShown = whileShown();
  readonly params = screenParams<'banca.echeq.rescatar'>();

  readonly cheque = this.params.cheque;
  readonly directa: Directa = directas[this.params.tipo];
  /**
   * Stays false for an operation without `verificacion`, because the current state is then
   * compared with undefined.
   */
  readonly verifica = this.navigation.current === this.directa.verificacion?.state;
  readonly datos = (this.directa.datos ?? datosDelCheque)(this.cheque);
  /**
   * The cheque's rows come from `datosDelCheque` even when the operation has its own `datos`.
   * Without a verification no rows are added to them.
   */
  readonly datosEnviados = [...datosDelCheque(this.cheque), ...(this.directa.verificacion?.datos(this.cheque) ?? [])];

  readonly empezado = !!(this.cheque.motivo || this.cheque.cuenta);

  readonly volver = () => this.aLista(this.directa.lista);
  readonly editar = () => this.navigation.go(this.directa.formulario, this.params);
  /**
   * Use it only for operations with `verificacion`: the `!` silences the type check, and without
   * one this would throw.
   */
  readonly cancelar = () => this.navigation.go(this.directa.verificacion!.cancelar);
  readonly irAlInicio = () => this.navigation.go(this.directa.inicio ?? INICIO);

  constructor() {
    super();
    // With a result to show, the back button does the same as `volver` and doesn't reopen the
    // previous step. Field initializers run before this body, so `volver` is already set.
    if (this.params.resultado) onBackButton(this.volver);
  }

  readonly continuar = oneAtATime(() => {
    const { verificacion } = this.directa;
    return verificacion ? this.navigation.go(verificacion.state, this.params) : this.enviar();
  });

  /**
   * After an answer the list's cheques may be outdated, so they aren't passed back, and the list requests them again. If the
   * operation's request fails, they are passed back.
   */
  readonly enviar = oneAtATime(async () => {
    const { accion, cuerpo, resultado: state } = this.directa;
    const { cheque, tipo, filterState } = this.params;
    try {
      const respuesta = await this.whileShown(evenIfRefused(this.resource[accion](cuerpo(cheque))));
      // Only the fields named here go on after an answer, so a new field of `DirectaParams` that
      // the result needs must be added here too.
      this.navigation.go(state, { cheque, tipo, filterState, resultado: leer(respuesta) });
    } catch (fallo) {
      this.navigation.go(state, { ...this.params, resultado: fallido(fallo) });
    }
  });
}
