/*
 * Displays a DEBIN's data for several screens, which choose the variant through `vista`. It only
 * receives inputs and sends nothing back.
 */
import { Component, Input } from '@angular/core';
import { DatoComponent } from '../shared/dato/dato.component';
import { EstadoComponent } from '../shared/estado/estado.component';
import { DiaPipe, HoraPipe } from '../shared/formats/fechas';
import { conCentavos } from '../shared/formats/importes';
import { LeidoComponent } from '../shared/leido/leido.component';
import type { Debin, Lado } from './debin.model';
import { DisponiblePipe } from './formatos';

/** The rows of a DEBIN's data. They show the other party's name and the customer's own account. */
@Component({
  selector: 'debin-datos',
  imports: [DatoComponent, DiaPipe, DisponiblePipe, EstadoComponent, HoraPipe, LeidoComponent],
  templateUrl: './views/datos-debin.html',
  styles: ':host { display: contents }',
})
export class DatosDebinComponent {
  @Input({ required: true }) debin!: Debin;
  @Input({ required: true }) vista!: 'consulta' | 'aceptacion' | 'contracargo' | 'confirmacion';
  /**
   * Screens that omit the side, such as the two confirmations, show the DEBIN as seen by its
   * payer.
   */
  @Input() lado: Lado = 'C';
  /**
   * Templates can only reach class members, so the imported function is exposed here.
   */
  readonly conCentavos = conCentavos;
}
