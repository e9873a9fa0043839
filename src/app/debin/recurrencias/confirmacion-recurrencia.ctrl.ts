import { Component, inject } from '@angular/core';
import { outcome, refusal } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { RespuestaCreacion, crearOAvisar } from '../../segundo-factor';
import { ConFirma, ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { formatCuit } from '../../shared/formats/cuentas';
import { DiaPipe } from '../../shared/formats/fechas';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { TildeDirective } from '../../shared/list/tilde.directive';
import { AvisosDebin } from '../avisos-debin.service';
import { DebinResource } from '../debin.resource';
import { ACCIONES, esProgramado, importeDe, monedaDe } from './recurrencia';

/** Throws if the answer itself has no success code, even if the challenge in it has one: nothing was created. */
function conCodigo(respuesta?: RespuestaCreacion): RespuestaCreacion | undefined {
  if (outcome(respuesta) !== 'done') throw refusal(respuesta);
  return respuesta;
}

@Component({
  imports: [ConfirmacionComponent, DatoComponent, DiaPipe, InformacionComponent, ScreenComponent, TildeDirective],
  templateUrl: './views/confirmacion-recurrencia.html',
  styles: '.tilde { padding: 0 } .cuit { white-space: nowrap }',
})
export class ConfirmacionRecurrenciaCtrl {
  private readonly resource = inject(DebinResource);
  private readonly avisos = inject(AvisosDebin);
  private readonly navigation = inject(NavigationService);
  private readonly esPersona = inject(UserService).user.tipo === 'persona';
  private readonly crear = crearOAvisar((fallo) => this.avisos.mostrarAviso(fallo));
  private readonly params = screenParams<'banca.detallesOperacion'>();

  readonly datos = this.params.data;
  readonly accion = this.params.botonSeleccionado;
  readonly cuit = formatCuit(this.datos.cuit);
  readonly moneda = monedaDe(this.datos);
  readonly importe = importeDe(this.datos);
  readonly programado = esProgramado(this.datos);
  readonly autorizaCuotas = this.programado && this.accion === 'Autorizar';

  tipoBaja: '0' | '1' | null = null;
  btcTyCAutorizarProgramado = false;

  get incompleta(): boolean {
    if (this.accion === 'SolicitarBaja') return !this.tipoBaja;
    return this.autorizaCuotas && this.esPersona && !this.btcTyCAutorizarProgramado;
  }

  readonly volver = () => this.navigation.go('banca.autorizaRechazaRecurrencia');

  setTipoBaja(tipo: '0' | '1'): void {
    this.tipoBaja = this.tipoBaja === tipo ? null : tipo;
  }

  readonly llevarAFirmar = oneAtATime(async (conFirma: ConFirma) => {
    const { idPreautorizado, cuit, nombreCobrador, moneda, descripcion, concepto, prestacion, cbuComprador, cantCuotas, importe } =
      this.datos;
    const pedido = { idPreautorizado, cuit, nombreCobrador, moneda, descripcion, concepto, prestacion, cbuComprador };
    const cuerpo = { ...pedido, tipoBaja: this.tipoBaja, ...(this.programado && { cantCuotas, importe }), conFirma };
    const entrega = await this.crear(this.resource[ACCIONES[this.accion].llamada](cuerpo).then(conCodigo), { exigeCodigo: true });
    if (entrega) this.navigation.go('banca.debinRecurrencia-segundo-factor', { tipo: 'debinRecurrente', ...this.params, entrega });
  });
}
