/*
 * Lets the customer confirm the card and its expiry date, creates the operation and moves on to
 * its signature. The chosen card brings its own `habilitar` function, so the same code serves
 * credit and debit, and the table row gives the names of the next and previous screens. A failure
 * reported by `crear` opens the error screen with its reason.
 */
import { Component, inject } from '@angular/core';
import { evenIfRefused, reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { crearOAvisar } from '../../segundo-factor';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { LECTURA } from '../firma/firmas';
import { titular } from '../titular';
import { ActivadaComponent } from './activada.component';
import { DueDate, HABILITACIONES, Pendiente, comoYYMM } from './habilitaciones';

export interface HabilitarDetalleParams {
  tipo: keyof typeof HABILITACIONES;
  /**
   * Holds functions, so the params must arrive as a live object; a copy through JSON would lose
   * `habilitar`.
   */
  card: Pendiente;
  dueDate: DueDate;
}

@Component({
  imports: [ConfirmacionComponent, DatoComponent, ScreenComponent],
  templateUrl: './views/habilitar-plastico-detalle.html',
})
export class HabilitarPlasticoDetalleCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly user = inject(UserService).user;
  private readonly crear = crearOAvisar((fallo) => this.navigation.go('banca.habilitar-error', { error: { mensaje: reasonOf(fallo) } }));
  readonly params: HabilitarDetalleParams = screenParams<'banca.habilitar-plastico-detalle'>();

  readonly habilitacion = HABILITACIONES[this.params.tipo];
  readonly titular = titular().toUpperCase();
  /**
   * Any user can go on with a debit card, but a credit card needs a user of type 'persona'.
   */
  readonly puedeContinuar = this.params.tipo === 'debito' || this.user.tipo === 'persona';

  /**
   * Wrapped in `oneAtATime` because a second run before the first ends would send the request
   * again.
   */
  readonly goSecondFactor = oneAtATime(async () => {
    const { tipo, card, dueDate } = this.params;
    // The source account is the first one of the user, or null if there is none. The date goes as
    // "YYMM", so 3 and 27 are sent as "2703".
    const entrega = await this.crear(evenIfRefused(card.habilitar(comoYYMM(dueDate), this.user.cuentas?.[0]?.id ?? null)), LECTURA);
    const detalle = { component: ActivadaComponent, inputs: { tipo } };
    // Without an `entrega` there is nothing to sign, so the screen does not move on.
    if (entrega) this.navigation.go(this.habilitacion.firma, { entrega, detalle });
  });

  readonly cancelar = () => this.navigation.go(this.habilitacion.lista);
}
