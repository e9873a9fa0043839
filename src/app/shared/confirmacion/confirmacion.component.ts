import { Component, DoCheck, Input, OnDestroy, inject, signal } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { BackButton } from '../../core/navigation/back-button';
import type { Pair } from '../../core/permissions/permissions';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { UserService } from '../../core/user/user.service';

/** "s" asks for the signature at once, "n" leaves the operation to other signers. */
export type ConFirma = 's' | 'n';

/** A company's two buttons: the pair that each asks for, if any, or one of several, and what they read. */
export interface Firmantes {
  firmar?: Pair | Pair[];
  enviarFirma?: Pair | Pair[];
  textoFirmar?: string;
  textoEnviar?: string;
  /** A person gets the two as well. */
  paraTodos?: boolean;
}

/** The second half of a double tap on the form's button must not confirm what nobody has seen. */
const UNSEEN_MS = 400;

/**
 * What is about to be sent, once more. Its content is the card's; what is marked `debajo` stands between the card and
 * the buttons. A button shows only where it is given something to do.
 */
@Component({
  selector: 'app-confirmacion',
  imports: [IconComponent, SecurityDirective],
  templateUrl: './confirmacion.html',
  styleUrl: './confirmacion.css',
})
export class ConfirmacionComponent implements DoCheck, OnDestroy {
  private readonly hoja = inject(ModalComponent, { optional: true });
  readonly esPersona = inject(UserService).user.tipo === 'persona';

  /** The empty text leaves the card without its heading. */
  @Input() titulo = 'Verifique sus datos';
  @Input() etiquetaTitulo?: string;
  @Input() editar?: () => void;
  @Input() etiquetaEditar?: string;
  @Input() cancelar?: () => void;
  @Input() etiquetaCancelar?: string;
  /** Made with `oneAtATime`. */
  @Input() confirmar?: ((conFirma: ConFirma) => unknown) & { readonly busy: boolean };
  @Input() boton = 'Continuar';
  @Input() etiquetaBoton?: string;
  /** The one button asks for one of these. */
  @Input() pares?: Pair[];
  /** Without it a company gets the one button of a person. */
  @Input() firmantes?: Firmantes;
  /** Something is still to be accepted. */
  @Input() incompleta = false;
  /** What it is, for who taps a button meanwhile. */
  @Input() motivo?: string;

  readonly lista = (pares?: Pair | Pair[]) => pares && [pares].flat();
  readonly vista = signal(false);
  private visible = false;
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    const button = inject(BackButton);
    // The phone's button closes a sheet, and loses nothing.
    button.whileShown(button.unconfirmed, () => !this.hoja);
  }

  /** What a sheet holds is built long before the sheet opens. */
  ngDoCheck(): void {
    const visible = this.hoja?.open ?? true;
    if (visible === this.visible) return;
    this.visible = visible;
    this.vista.set(false);
    clearTimeout(this.timer);
    if (visible) this.timer = setTimeout(() => this.vista.set(true), UNSEEN_MS);
  }

  ngOnDestroy(): void {
    clearTimeout(this.timer);
  }
}
