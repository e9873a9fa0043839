import { Component, Input } from '@angular/core';
import { InputBase } from '../form/input-base';
import { FormsModule } from '../form/forms.module';
import type { Listado } from '../list/listado';
import { Opcion, SelectorComponent } from '../selector/selector.component';
import { frase } from '../textos';
import { CuentaTextoComponent } from './cuenta-texto.component';
import type { CuentaPropia } from './cuentas-propias.service';

/** A field that opens the list of the customer's own accounts. The tag's content shows above the list. */
@Component({
  selector: 'app-cuenta',
  imports: [CuentaTextoComponent, FormsModule, SelectorComponent],
  templateUrl: './cuenta.html',
  host: { campo: '' },
})
export class CuentaComponent extends InputBase<Partial<CuentaPropia>> {
  @Input({ required: true }) titulo!: string;
  /** Title of the list; by default the field's title. */
  @Input() tituloLista?: string;
  /** What screen readers say of the field; by default its title. */
  @Input() etiqueta?: string;
  @Input() placeholder = 'Seleccione';
  @Input() etiquetaCerrar = 'salir';
  @Input({ required: true }) cuentas!: Listado<CuentaPropia>;
  /** Accounts to list; by default those that may be debited. */
  @Input() admite: (cuenta: CuentaPropia) => boolean = ({ opera }) => !!opera;
  /** Accounts that are listed but can't be chosen; the bank's reason is shown below them. */
  @Input() bloquea?: (cuenta: CuentaPropia) => boolean;
  /** Text below an account that can be chosen. */
  @Input() nota?: (cuenta: CuentaPropia) => string | undefined;
  /** What shows in place of an empty list. */
  @Input() vacio = 'No se encontraron cuentas.';
  /** `alAbrir` and `acepta` work as in `app-selector`. */
  @Input() alAbrir?: () => unknown;
  @Input() acepta?: (cuenta: CuentaPropia) => Promise<boolean>;

  get opciones(): Opcion<CuentaPropia>[] {
    return this.cuentas.items.filter(this.admite).map((cuenta) => ({
      value: cuenta,
      title: frase`${cuenta.nombre} ${cuenta.tipoYcuentaFormateada}`,
      detalle: this.bloquea?.(cuenta) ? cuenta.mensajeSolicitud : this.nota?.(cuenta),
      disabled: this.bloquea?.(cuenta),
    }));
  }
}
