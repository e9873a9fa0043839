/*
 * Ends an attempt that could not go on, with one of two views. A notice says that no card is
 * waiting to be enabled; the general error screen shows a message chosen from the params. The
 * button of either view opens the card list.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ErrorScreenComponent } from '../../shared/error/error-screen.component';

/**
 * If several are set, `emptyCards` wins over the other two, and `fecha` wins over `mensaje`.
 */
export interface ErrorHabilitar {
  emptyCards?: boolean;
  /** The typed expiry date is not the card's. */
  fecha?: boolean;
  mensaje?: string;
}

/** The error screen of enabling a card and of reporting one as lost. */
@Component({
  imports: [ErrorScreenComponent, IconComponent, ScreenComponent],
  template: `
    @if (error.emptyCards) {
      <app-screen titulo="Habilitación de Plástico">
        <section class="tarjeta resultado">
          <app-icon name="card" role="img" aria-label="icono de tarjeta de débito" />
          <p>No tenés ninguna tarjeta pendiente de ser habilitada</p>
        </section>
        <button type="button" class="boton" (click)="volver()">Volver</button>
      </app-screen>
    } @else {
      <app-error-screen [mensaje]="mensaje" (volver)="volver()" />
    }
  `,
  styles: '.resultado > app-icon { color: var(--texto-suave) }',
})
export class HabilitarErrorCtrl {
  private readonly navigation = inject(NavigationService);
  /**
   * Without an `error` in the params the empty object leads to the general communication message.
   */
  readonly error: ErrorHabilitar = screenParams<'banca.habilitar-error'>().error ?? {};
  /**
   * `??` replaces a missing message, as when a failure has no reason, but an empty string would be
   * shown as it is.
   */
  readonly mensaje = this.error.fecha
    ? 'La fecha de vencimiento es inválida. Por favor, ingresala de nuevo.'
    : (this.error.mensaje ?? 'Error de comunicación – Volvé a intentar en unos minutos');

  /**
   * Goes to the list by name and not one step back, whichever screen raised the error.
   */
  volver(): void {
    this.navigation.go('banca.tarjetas-listado');
  }
}
