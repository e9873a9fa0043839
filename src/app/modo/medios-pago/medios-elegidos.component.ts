/*
 * Draws the chosen cards and then the chosen accounts, just as they are received. It does no
 * filtering, so the caller must pass only the linked ones.
 */
import { Component, Input } from '@angular/core';
import { UltimosDigitosPipe } from '../../shared/formats/cuentas';
import { ImporteModoPipe, claseDeTarjeta } from '../../shared/formats/modo';
import { ImagenTarjetaComponent } from '../../shared/modo/imagen-tarjeta.component';
import type { TarjetaModo } from '../../shared/modo/medios';
import type { CuentaBilletera } from './medios-pago.service';

/** The cards and accounts that the wallet will have once the change is signed. */
@Component({
  selector: 'medios-elegidos',
  imports: [ImagenTarjetaComponent, ImporteModoPipe, UltimosDigitosPipe],
  host: { class: 'formulario' },
  template: `
    @for (tarjeta of tarjetas; track tarjeta) {
      <p class="extremos">
        <span class="lineas"
          ><span class="suave">{{ claseDeTarjeta(tarjeta) }}</span
          ><strong>{{ tarjeta.number | ultimosDigitos }}</strong></span
        >
        <imagen-tarjeta [tarjeta]="tarjeta" />
      </p>
    }
    @for (cuenta of cuentas; track cuenta) {
      <p class="lineas">
        <strong>{{ cuenta.tipoYcuentaFormateada }}</strong>
        <span class="suave">Filial: {{ cuenta.sucursalCode }} - {{ cuenta.sucursalDescription }}</span>
        <span class="suave">Saldo: {{ cuenta.saldo | importeModo }}</span>
      </p>
    }
  `,
})
export class MediosElegidosComponent {
  /**
   * Required, so a template that leaves it out doesn't compile; an empty list is fine and draws
   * nothing.
   */
  @Input({ required: true }) tarjetas!: TarjetaModo[];
  /**
   * Optional: a caller with cards alone can leave it out, and the loop then runs over an empty
   * list.
   */
  @Input() cuentas: CuentaBilletera[] = [];
  /**
   * Templates reach only members of their component, so the imported function is exposed as a
   * field.
   */
  readonly claseDeTarjeta = claseDeTarjeta;
}
