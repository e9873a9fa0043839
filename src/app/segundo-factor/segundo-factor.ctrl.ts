import { Component, ContentChild, Input, OnChanges, SimpleChanges, TemplateRef, inject } from '@angular/core';
import { oneAtATime } from '../core/one-at-a-time';
import { UserService } from '../core/user/user.service';
import { FactorComponent } from './factor.component';
import { FinalizarOperacionComponent } from './finalizar-operacion.component';
import type { Data2doFactor, DataTransferencia, Entrega, Resultado, SigningHost } from './host';
import { leerFallo, leerResultado } from './leer-resultado';
import type { ResultadoFirma } from './operaciones.resource';
import { OperacionesService } from './operaciones.service';

/**
 * Has an operation signed: asks for the factor, signs, offers the activation where it is a step of its own, and shows
 * what came of it. Persons sign and activate at once; a company's operation may need several signers.
 */
@Component({
  selector: 'app-segundo-factor',
  imports: [FactorComponent, FinalizarOperacionComponent],
  templateUrl: './views/templateSF.html',
  host: { class: 'formulario' },
})
export class SegundoFactorCtrl implements OnChanges {
  private readonly operaciones = inject(OperacionesService);
  private readonly esEmpresa = inject(UserService).user.tipo === 'empresa';

  @Input({ required: true }) host!: SigningHost;
  @Input({ required: true }) entrega!: Entrega;
  /** `<ng-template #detalle>` within the widget's tag: what the result tells of the operation. */
  @ContentChild('detalle') readonly detalle?: TemplateRef<unknown>;

  operacion: DataTransferencia = {};
  resultado?: Resultado;
  /** A company's operation that is signed but not activated. */
  puedeActivar = false;

  ngOnChanges({ entrega }: SimpleChanges): void {
    if (!entrega) return;
    this.operacion = this.entrega.operacion ?? {};
    this.resultado = 'mensaje' in this.entrega ? this.entrega : undefined;
    this.puedeActivar = false;
    if (this.operacion.activarOperacion) void this.activar();
  }

  readonly firmar = async (factor: Data2doFactor): Promise<void> => {
    const { host, operacion, operaciones } = this;
    const tipo = operacion.tipoSegundoFactor!;
    try {
      if (host.firmar) {
        const respuesta = await host.firmar(factor, tipo);
        if (respuesta) this.mostrar(leerResultado(respuesta), respuesta);
      } else if (this.esEmpresa) {
        const respuesta = await operaciones.firmar(operacion.idOperacion, tipo, factor);
        this.mostrar(leerResultado(respuesta), respuesta);
        this.puedeActivar = !!respuesta?.aptoActivacion && !this.resultado?.error;
      } else {
        const respuesta = await operaciones.firmarYActivar(operacion.idOperacion, tipo, factor);
        this.mostrar(conDetalle(leerResultado(respuesta)), respuesta);
      }
    } catch (failure) {
      this.mostrar(leerFallo(failure, !this.esEmpresa));
    }
  };

  readonly activar = oneAtATime(async () => {
    try {
      const respuesta = await this.operaciones.activar(this.operacion.idOperacion);
      this.mostrar(conDetalle(leerResultado(respuesta)), respuesta);
    } catch (failure) {
      this.mostrar(leerFallo(failure, true));
    }
  });

  private mostrar(resultado: Resultado, respuesta?: ResultadoFirma): void {
    this.puedeActivar = false;
    this.host.onResultado?.(resultado, respuesta);
    this.resultado = resultado;
  }
}

const conDetalle = (resultado: Resultado): Resultado => ({ ...resultado, detalle: resultado.icono === '0' });
