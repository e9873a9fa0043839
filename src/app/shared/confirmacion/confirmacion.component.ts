import { Component, Input, inject } from '@angular/core';
import type { Pair } from '../../core/permissions/permissions';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { UserService } from '../../core/user/user.service';
import { FormsModule } from '../form/forms.module';
import { FormularioDirective } from '../form/formulario.directive';

/** "s" asks for the signature at once, "n" leaves the operation to other signers. */
export type ConFirma = 's' | 'n';

/** A company's two buttons: their texts, and the rights that they need. One right of an array is enough. */
export interface Firmantes {
  firmar?: Pair | Pair[];
  enviarFirma?: Pair | Pair[];
  textoFirmar?: string;
  textoEnviar?: string;
  /** Persons also get both buttons. */
  paraTodos?: boolean;
}

/**
 * Shows the data of an operation before it is sent. The content is inside the card; elements marked `debajo` are between the
 * card and the buttons. A button without an action is hidden.
 */
@Component({
  selector: 'app-confirmacion',
  imports: [FormsModule, IconComponent, SecurityDirective],
  // Passes fields in the content on to the form in the template.
  hostDirectives: [FormularioDirective],
  templateUrl: './confirmacion.html',
  styleUrl: './confirmacion.css',
})
export class ConfirmacionComponent {
  readonly esPersona = inject(UserService).user.tipo === 'persona';

  /** An empty text hides the heading. */
  @Input() titulo = 'Verifique sus datos';
  @Input() etiquetaTitulo?: string;
  @Input() editar?: () => void;
  @Input() etiquetaEditar?: string;
  @Input() cancelar?: () => void;
  @Input() etiquetaCancelar?: string;
  /** Must be wrapped in `oneAtATime`. */
  @Input() confirmar?: (conFirma: ConFirma) => unknown;
  @Input() boton = 'Continuar';
  @Input() etiquetaBoton?: string;
  /** The rights for the single button; one of them is enough. */
  @Input() pares?: Pair[];
  /** Without a value, a company also gets the single button. */
  @Input() firmantes?: Firmantes;
  /** The fields in the content show input from an earlier visit. */
  @Input() empezado = false;
  /** Why the buttons can't act yet, for example because the terms must be accepted first. */
  @Input() impide?: string | false | null;

  readonly lista = (pares?: Pair | Pair[]) => pares && [pares].flat();
}
