import { Component, Input, booleanAttribute } from '@angular/core';
import { today } from '../../shared/calendar/dates';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { RangoDiasComponent } from '../../shared/calendar/rango-dias.component';
import { FormsModule } from '../../shared/form/forms.module';
import type { Listado } from '../../shared/list/listado';
import { tieneId } from '../cuenta-debin';
import type { CuentaDebin } from '../debin.model';
import type { Criterio, EstadoFiltro } from './criterio';
import { DebinEstadoComponent } from './debin-estado.component';

/** The fields of the filter sheet. Status and account are only shown if their lists are given. */
@Component({
  selector: 'debin-campos-filtro',
  imports: [CuentaComponent, DebinEstadoComponent, FormsModule, RangoDiasComponent],
  templateUrl: './views/campos-filtro.html',
  host: { class: 'formulario' },
})
export class CamposFiltroComponent {
  readonly hoy = today();
  readonly tieneId = tieneId;

  @Input({ required: true }) criterio!: Criterio;
  @Input() minimo?: string;
  @Input({ transform: booleanAttribute }) desdeSinMaximo = false;
  @Input() estados?: EstadoFiltro[];
  @Input() tituloEstados = 'Seleccione un estado';
  @Input() cuentas?: Listado<CuentaDebin>;
  @Input() tituloCuentas?: string;
}
