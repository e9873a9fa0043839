import { Component } from '@angular/core';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { Paso, paramsDelPaso } from '../paso';
import { CampoComponent } from '../piezas/campo.component';
import { ListaComponent } from '../piezas/lista.component';
import { OBLIGATORIO, opciones } from '../reglas';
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
const falta = (texto: string, valido: boolean, motivo = INCORRECTO) => (!texto ? OBLIGATORIO : valido ? undefined : motivo);

/** Completes the address that was found, or takes a whole one by hand. */
@Component({
  selector: 'apertura-domicilio',
  imports: [CampoComponent, ListaComponent, ProgressbarComponent, ScreenComponent],
  templateUrl: './views/domicilio.html',
  styles:
    '.altura { display: grid; grid-template-columns: 1fr 1fr; align-items: start; gap: 12px } .altura > :first-child { grid-column: 1 / -1 }',
})
export class DomicilioCtrl extends Paso {
  private readonly params = paramsDelPaso<'otro-domicilio-completar'>();
  private readonly datos = { user: this.params.user, producto: this.params.producto };
  readonly manual = this.params.manual;
  readonly hallada = direccionDe(this.params.address);
  readonly direccion = { ...this.hallada };
  readonly ingresoManual = this.flujo.hacia(`${this.flujo.raiz}.otro-domicilio-manual`, this.datos);
  readonly provincias = this.manual ? opciones(this.resource.getProvinces, 'idProvincia', 'nombre') : undefined;
  readonly codigoPostalDe = codigoPostalDe;
  readonly postal = this.verificacionPostal();
  sinNumero = false;

  readonly continuar = this.accion(async () => {
    const { flujo, postal, datos } = this;
    if (!this.valida) return undefined;
    if (postal?.estado === 'sinPedir') await postal.pedir();
    return !postal || postal.estado === 'bien' ? flujo.domicilio.guardar(sinBordes(this.direccion), datos) : undefined;
  });

  constructor() {
    super();
    if (this.manual) return;
    if (!this.hallada.calle) void this.mostrar('calle').then(this.atras);
    else this.renovarPostal(true);
  }

  /** Why there is no way on though nothing is missing. */
  get motivo(): string | undefined {
    if (!this.completa || !this.postal) return undefined;
    if (!this.direccion.provincia) return 'No pudimos identificar la provincia de este domicilio. Probá con el Ingreso manual.';
    return this.postal.estado === 'pendiente' ? 'Estamos verificando el código postal.' : undefined;
  }

  get errores() {
    const { calle, numero, piso, depto, codigoPostal, ciudad } = sinBordes(this.direccion);
    const delMapa = codigoPostal === this.hallada.codigoPostal && codigoPostal.length <= 4;
    return {
      calle: this.manual ? falta(calle, esTexto(calle), SIN_SIGNOS) : undefined,
      ciudad: this.manual ? falta(ciudad, esTexto(ciudad), SIN_SIGNOS) : undefined,
      numero: falta(numero, esNumero(numero)),
      codigoPostal: falta(codigoPostal, delMapa || esCodigoPostal(codigoPostal)),
      piso: !esTexto(piso) && SIN_SIGNOS,
      depto: !esTexto(depto) && SIN_SIGNOS,
    };
  }

  /** For the additional data. */
  get lugar(): number {
    return LARGO_CALLE - (this.errores.calle ? 0 : this.direccion.calle.length);
  }

  get adicional(): 'signos' | 'largo' | 'bien' {
    const { adicional } = this.direccion;
    if (!esAdicional(adicional)) return 'signos';
    return adicional && adicional.length > this.lugar ? 'largo' : 'bien';
  }

  get habilitado(): boolean {
    return this.completa && !this.motivo && this.postal?.estado !== 'mal';
  }

  /** By hand, a tap on the button is what makes the field that is being typed tell its fault. */
  private get completa(): boolean {
    const { calle, numero, codigoPostal, ciudad, idProvincia } = this.direccion;
    const campos = this.manual ? [calle, numero, codigoPostal, ciudad, idProvincia].every(Boolean) : !!calle && this.valida;
    return campos && this.adicional === 'bien';
  }

  /** A faulty floor or apartment is told, and sent all the same. */
  private get valida(): boolean {
    const { calle, numero, codigoPostal, ciudad } = this.errores;
    return !(calle || numero || codigoPostal || ciudad);
  }

  alternarSinNumero(): void {
    this.sinNumero = !this.sinNumero;
    this.direccion.numero = this.sinNumero ? SIN_NUMERO : '';
  }

  cambiarCodigoPostal(codigoPostal: string): void {
    this.direccion.codigoPostal = codigoPostal;
    this.renovarPostal();
  }

  cambiarProvincia(idProvincia: string): void {
    Object.assign(this.direccion, { idProvincia, provincia: this.provincias?.items.find(({ value }) => value === idProvincia)?.title });
    this.renovarPostal(true);
  }

  private renovarPostal(enseguida = false): void {
    const { provincia, codigoPostal } = this.direccion;
    this.postal?.renovar(!!provincia && esCodigoPostal(codigoPostal));
    if (enseguida) this.postal?.enseguida();
  }

  /** Where the bank is asked beforehand. */
  private verificacionPostal(): VerificacionPostal | undefined {
    const { verificar } = this.flujo.domicilio;
    return verificar && new VerificacionPostal(() => verificar(sinBordes(this.direccion)), this.fallar);
  }
}
