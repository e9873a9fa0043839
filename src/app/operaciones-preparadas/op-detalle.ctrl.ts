import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { Entrega, PantallaFirmaComponent, Resultado, SegundoFactorService, AjustesFirma, irAlInicio, leerDesafio } from '../segundo-factor';
import { dayOf } from '../shared/calendar/dates';
import { DatosOperacionComponent } from './datos-operacion.component';
import type { ListadoParams } from './operaciones-preparadas.ctrl';
import type { DetalleOperacion, OperacionPreparada } from './operaciones-preparadas.resource';

export interface DetalleParams extends ListadoParams {
  /** The details to show. */
  detalle?: DetalleOperacion;
  /** The operation to sign or activate. `operaciones` are the numbers of several to sign. */
  operacion?: OperacionPreparada;
  operaciones?: number[];
  firma?: boolean;
  activa?: boolean;
  /** The result of several operations that the list has activated. */
  resultado?: Resultado;
}

const LISTADO = 'banca.operacionespreparadas.listado';

/** The screen for every action of the list: details, signing, activating, and the results. */
@Component({
  imports: [DatosOperacionComponent, PantallaFirmaComponent, ScreenComponent],
  templateUrl: './views/op-detalle.html',
})
export class OpDetalleCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly segundoFactor = inject(SegundoFactorService);
  readonly params = screenParams<'banca.operacionespreparadas.detalle'>();
  /**
   * Reopens the list as it was. Exception: after signing from the list of pending signatures, open all operations,
   * because the signed ones are missing there.
   */
  private readonly regreso: ListadoParams =
    this.params.verificarFiltro === true && !this.params.detalle
      ? { filtroEstado: 'todas' }
      : { verificarFiltro: this.params.verificarFiltro, filtro: this.params.filtro, filtroEstado: this.params.filtroEstado };
  private readonly alListado = { texto: 'Volver', state: LISTADO, params: this.regreso } as const;

  readonly entrega = this.params.resultado ?? this.entregar();
  readonly ajustes: AjustesFirma = {
    cancelar: this.alListado,
    salidas: [this.alListado],
    salidasActivacion: [this.alListado, irAlInicio],
    eliminable: true,
    diaPago: dayOf(this.params.operacion?.fechaPago),
    alResultado: (resultado) => {
      resultado.comprobante = false;
      if (!resultado.varios && !this.params.resultado) return;
      const activar = { texto: 'Activar operaciones', state: LISTADO, params: { filtroEstado: 'activacion' } } as const;
      resultado.salidas = [...(this.params.firma ? [activar] : []), this.alListado, irAlInicio];
    },
  };

  get numeros(): string {
    const { operacion, operaciones = operacion ? [operacion.idOperacion] : [] } = this.params;
    return operaciones.join(', ');
  }

  readonly volver = () => this.navigation.go(LISTADO, this.regreso);

  private entregar(): Entrega | Promise<Entrega> | undefined {
    const { operacion, operaciones: idOperaciones, firma, activa } = this.params;
    if (firma && idOperaciones?.length) {
      return this.segundoFactor.getSegundoFactorMultiple(idOperaciones).then((desafio) => leerDesafio(desafio, { idOperaciones }));
    }
    if (!operacion) return undefined;
    const una = { idOperacion: operacion.idOperacion, tipoOperacion: operacion.tipoOperacion };
    if (firma) return this.segundoFactor.getSegundoFactor(una.idOperacion).then((desafio) => leerDesafio(desafio, una));
    return activa ? { operacion: { ...una, activarOperacion: true } } : undefined;
  }
}
