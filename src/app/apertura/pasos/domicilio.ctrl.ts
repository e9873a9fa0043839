import { Component } from '@angular/core';
import { reasonOf } from '../../core/http/outcome';
import { ScreenComponent } from '../../core/screen/screen.component';
import { latestOnly } from '../../shared/latest-only';
import { pausa } from '../../shared/pausa';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { Paso, paramsDelPaso } from '../paso';
import { CampoComponent } from '../piezas/campo.component';
import { ListaComponent } from '../piezas/lista.component';
import { OBLIGATORIO, opciones } from '../reglas';
import { LARGO_CALLE, SIN_NUMERO, direccionDe, esAdicional, esCodigoPostal, esNumero, esTexto } from './direccion';

const INCORRECTO = 'Formato incorrecto.';
const falta = (texto: string, valido: boolean) => (!texto.trim() ? OBLIGATORIO : valido ? undefined : INCORRECTO);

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
  private readonly ultima = latestOnly();
  readonly manual = this.params.manual;
  readonly hallada = direccionDe(this.params.address);
  readonly direccion = { ...this.hallada };
  readonly ingresoManual = this.flujo.hacia(`${this.flujo.raiz}.otro-domicilio-manual`, this.datos);
  readonly consultaPostal = pausa(800, () => this.verificar());
  readonly provincias = this.manual ? opciones(this.resource.getProvinces, 'idProvincia', 'nombre') : undefined;
  sinNumero = false;
  /** Whether postal code and province agree, where the bank says so. An answer that got lost is asked for again on the way on. */
  private veredicto: 'pendiente' | 'bien' | 'mal' | 'perdido' = this.flujo.domicilio.verificar ? 'pendiente' : 'bien';

  readonly continuar = this.accion(async () => {
    if (!this.valida) return undefined;
    if (this.veredicto === 'perdido') await this.verificar();
    return this.veredicto === 'bien' ? this.flujo.domicilio.guardar(this.direccion, this.datos) : undefined;
  });

  constructor() {
    super();
    if (this.manual) return;
    if (this.hallada.calle) void this.verificar();
    else void this.mostrar('calle').then(this.atras);
  }

  get rechazado(): boolean {
    return this.veredicto === 'mal';
  }

  /** Why there is no way on though nothing is missing. */
  get motivo(): string | undefined {
    if (!this.completa || this.veredicto !== 'pendiente') return undefined;
    return this.direccion.provincia
      ? 'Estamos verificando el código postal.'
      : 'No pudimos identificar la provincia de este domicilio. Probá con el Ingreso manual.';
  }

  get errores() {
    const { calle, numero, piso, depto, codigoPostal, ciudad } = this.direccion;
    const delMapa = codigoPostal === this.hallada.codigoPostal && codigoPostal.length <= 4;
    return {
      calle: this.manual ? falta(calle, esTexto(calle)) : undefined,
      ciudad: this.manual ? falta(ciudad, esTexto(ciudad)) : undefined,
      numero: falta(numero, esNumero(numero)),
      codigoPostal: falta(codigoPostal, delMapa || esCodigoPostal(codigoPostal)),
      piso: !esTexto(piso) && INCORRECTO,
      depto: !esTexto(depto) && INCORRECTO,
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
    return this.completa && ['bien', 'perdido'].includes(this.veredicto);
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
    this.olvidarVeredicto();
    if (esCodigoPostal(codigoPostal)) this.consultaPostal.empezar();
  }

  cambiarProvincia(idProvincia: string): void {
    Object.assign(this.direccion, { idProvincia, provincia: this.provincias?.items.find(({ value }) => value === idProvincia)?.title });
    this.olvidarVeredicto();
    void this.verificar();
  }

  private olvidarVeredicto(): void {
    this.consultaPostal.cancelar();
    this.ultima.drop();
    if (this.flujo.domicilio.verificar) this.veredicto = 'pendiente';
  }

  private async verificar(): Promise<void> {
    const { direccion } = this;
    const respuesta = direccion.provincia && /^\d+$/.test(direccion.codigoPostal) && this.flujo.domicilio.verificar?.(direccion);
    if (!respuesta) return;
    try {
      this.veredicto = (await this.ultima(respuesta)) ? 'bien' : 'mal';
    } catch (failure) {
      this.veredicto = reasonOf(failure) ? 'mal' : 'perdido';
      this.fallar(failure);
    }
  }
}
