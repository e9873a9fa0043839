/*
 * Address form that starts from a place found by the search or from blank fields. The input is
 * kept in `direccion`; `errores`, `motivo` and `lugar` are computed from it on each read. If the
 * flow verifies postal codes, a new code or province renews `postal`, and `continuar` saves only
 * when its state is 'bien'. Otherwise the address is saved without that check.
 */
import { Component } from '@angular/core';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { Paso, paramsDelPaso } from '../paso';
import { CampoComponent } from '../piezas/campo.component';
import { opciones } from '../reglas';
import {
  LARGO_CALLE,
  SIN_NUMERO,
  codigoPostalDe,
  direccionDe,
  esAdicional,
  esCodigoPostal,
  esNumero,
  esTexto,
  sinBordes,
} from './direccion';
import { VerificacionPostal } from './verificacion-postal';

const INCORRECTO = 'Formato incorrecto.';
const SIN_SIGNOS = `${INCORRECTO} Usá solo letras, números y espacios.`;

/** Completes the address that the search has found. With `manual` the applicant types the whole address. */
@Component({
  imports: [CampoComponent, FormsModule, ProgressbarComponent, ScreenComponent, SelectorComponent],
  templateUrl: './views/domicilio.html',
  styles:
    '.altura { display: grid; grid-template-columns: 1fr 1fr; align-items: start; gap: 12px } .altura > :first-child { grid-column: 1 / -1 }',
})
export class DomicilioCtrl extends Paso {
  private readonly params = paramsDelPaso<'otro-domicilio-completar'>();
  private readonly datos = { user: this.params.user, producto: this.params.producto };
  readonly manual = this.params.manual;
  /**
   * Stays as the search delivered it, because `errores` compares the postal code with it. The
   * applicant edits the copy in `direccion`.
   */
  readonly hallada = direccionDe(this.params.address);
  /**
   * The found address itself is the key: choosing the same place again brings back the earlier
   * edits, while another place starts from its own data.
   */
  readonly direccion = this.recordar({ ...this.hallada }, JSON.stringify(this.hallada));
  readonly ingresoManual = this.flujo.hacia(`${this.flujo.raiz}.otro-domicilio-manual`, this.datos);
  readonly provincias = this.manual ? opciones(this.resource.getProvinces, 'idProvincia', 'nombre') : undefined;
  readonly codigoPostalDe = codigoPostalDe;
  readonly esTexto = esTexto;
  readonly sinSignos = SIN_SIGNOS;
  readonly SIN_NUMERO = SIN_NUMERO;
  readonly postal = this.verificacionPostal();

  readonly continuar = this.accion(async () => {
    const { flujo, postal, datos } = this;
    // A check that hasn't been requested yet runs now, and the state is read again afterwards.
    // With any state but 'bien' nothing is returned, so the applicant stays on this screen.
    if (postal?.estado === 'sinPedir') await postal.pedir();
    return !postal || postal.estado === 'bien' ? flujo.domicilio.guardar(sinBordes(this.direccion), datos) : undefined;
  });

  constructor() {
    super();
    if (this.manual) return;
    // A place without a street can't be completed here: a popup explains it, and closing the popup
    // goes back to the search. Otherwise the found postal code is checked at once, since the
    // applicant may leave it unchanged.
    if (!this.hallada.calle) void this.mostrar('calle').then(this.atras);
    else this.renovarPostal(true);
  }

  get sinNumero(): boolean {
    return this.direccion.numero === SIN_NUMERO;
  }

  /** The reason that blocks "Continuar" although no field has an error. */
  get motivo(): string | false {
    if (!this.postal) return false;
    // `renovarPostal` doesn't count the input as complete without a province, so this case needs
    // its own explanation.
    if (!this.direccion.provincia) return 'No pudimos identificar la provincia de este domicilio. Probá con el Ingreso manual.';
    return this.postal.estado === 'pendiente' && 'Estamos verificando el código postal.';
  }

  get errores() {
    const { calle, numero, codigoPostal, ciudad } = sinBordes(this.direccion);
    // A code from the map may be shorter than four digits and is accepted while unchanged. If the
    // map gave "190", then "190" has no format error, but a typed "191" does.
    const delMapa = codigoPostal === this.hallada.codigoPostal && codigoPostal.length <= 4;
    return {
      calle: !esTexto(calle) && SIN_SIGNOS,
      ciudad: !esTexto(ciudad) && SIN_SIGNOS,
      numero: !!numero && !esNumero(numero) && INCORRECTO,
      codigoPostal:
        codigoPostal && !delMapa && !esCodigoPostal(codigoPostal)
          ? INCORRECTO
          : this.postal?.estado === 'mal' && 'Código postal incorrecto.',
      adicional: this.errorAdicional,
    };
  }

  /** Maximum length of the additional data: the street uses a part of the same limit. */
  get lugar(): number {
    // A street of 28 characters leaves 7 of the 35. A street of 40 gives 0 instead of -5.
    return Math.max(0, LARGO_CALLE - this.direccion.calle.length);
  }

  private get errorAdicional(): string | false {
    const { adicional } = this.direccion;
    if (!esAdicional(adicional)) return `${INCORRECTO} Tené en cuenta los signos y símbolos permitidos: ,./"#&'+-`;
    return adicional.length > this.lugar && 'Corroborá la cantidad de caracteres ingresados.';
  }

  cambiarCodigoPostal(codigoPostal: string): void {
    this.direccion.codigoPostal = codigoPostal;
    this.renovarPostal();
  }

  cambiarProvincia(idProvincia: string): void {
    // Stores the name with the id, because `motivo` and `renovarPostal` look at the name. An id
    // that isn't in the list leaves the province undefined.
    Object.assign(this.direccion, { idProvincia, provincia: this.provincias?.items.find(({ value }) => value === idProvincia)?.title });
    this.renovarPostal(true);
  }

  private renovarPostal(enseguida = false): void {
    const { provincia, codigoPostal } = this.direccion;
    // Only a province together with a four-digit code is worth a check. `enseguida` is used for
    // input that is complete at once, such as a found address or a chosen province, and not while
    // a code is being typed.
    this.postal?.renovar(!!provincia && esCodigoPostal(codigoPostal));
    if (enseguida) this.postal?.enseguida();
  }

  /** Undefined in the individual opening, which doesn't check the postal code before it saves the address. */
  private verificacionPostal(): VerificacionPostal | undefined {
    const { verificar } = this.flujo.domicilio;
    // The function reads `direccion` when the check runs, so the bank gets the current input and
    // not that of the moment when the screen opened.
    return verificar && new VerificacionPostal(() => verificar(sinBordes(this.direccion)), this.fallar);
  }
}
