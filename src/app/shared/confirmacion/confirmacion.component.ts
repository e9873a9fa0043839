import { Component, Input, inject } from '@angular/core';
import type { Pair } from '../../core/permissions/permissions';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { UserService } from '../../core/user/user.service';
import { FormsModule } from '../form/forms.module';
import { FormularioDirective } from '../form/formulario.directive';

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

/**
 * What is about to be sent, once more. Its content is the card's; what is marked `debajo` stands between the card and
 * the buttons. A button shows only where it is given something to do.
 */
@Component({
  selector: 'app-confirmacion',
  imports: [FormsModule, IconComponent, SecurityDirective],
  // It may ask for a last thing between its tags.
  hostDirectives: [FormularioDirective],
  templateUrl: './confirmacion.html',
  styleUrl: './confirmacion.css',
})
export class ConfirmacionComponent {
  readonly esPersona = inject(UserService).user.tipo === 'persona';

  /** The empty text leaves the card without its heading. */
  @Input() titulo = 'Verifique sus datos';
  @Input() etiquetaTitulo?: string;
  @Input() editar?: () => void;
  @Input() etiquetaEditar?: string;
  @Input() cancelar?: () => void;
  @Input() etiquetaCancelar?: string;
  /** Made with `oneAtATime`. */
  @Input() confirmar?: (conFirma: ConFirma) => unknown;
  @Input() boton = 'Continuar';
  @Input() etiquetaBoton?: string;
  /** The one button asks for one of these. */
  @Input() pares?: Pair[];
  /** Without it a company gets the one button of a person. */
  @Input() firmantes?: Firmantes;
  /** Its own fields hold what was entered on an earlier visit. */
  @Input() empezado = false;
  /** Why the buttons can't act yet, such as something to be accepted. */
  @Input() impide?: string | false | null;

  readonly lista = (pares?: Pair | Pair[]) => pares && [pares].flat();
}
