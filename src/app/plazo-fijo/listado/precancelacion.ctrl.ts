import { Component, inject } from '@angular/core';
import { errorMessageOf } from '../../core/http/outcome';
import { screenParams } from '../../core/navigation/navigation.service';
import {
  PantallaFirmaComponent,
  RespuestaDesafio,
  AjustesFirma,
  irAlInicio,
  leerCreacion,
  leerDesafio,
  leerRespuesta,
} from '../../segundo-factor';
import { formatDay } from '../../shared/calendar/dates';
import { Fila, FilasComponent } from '../../shared/dato/filas.component';
import { PlazoFijoResource } from '../plazo-fijo.resource';
import { PlazoFijo, cuerpoPrecancelacion } from './plazo-fijo';

export interface PrecancelacionParams {
  data: PlazoFijo;
  /** The bank's answer that says which second factor to ask for, or why it refuses. */
  response?: RespuestaDesafio;
}

/** Signs an early cancellation. It isn't created first, as other operations are: a single request sends it with the second factor. */
@Component({
  imports: [FilasComponent, PantallaFirmaComponent],
  template: `
    <app-pantalla-firma titulo="Plazo Fijo" [ajustes]="ajustes" [entrega]="entrega">
      <ng-template #detalle><app-filas [filas]="filas" /></ng-template>
    </app-pantalla-firma>
  `,
})
export class SegundoFactorPlazoFijoCtrl {
  private readonly resource = inject(PlazoFijoResource);
  private readonly params = screenParams<'banca.plazofijo.segundoFactor'>();

  /** Without the bank's answer (`response`), the screen shows a communication error. */
  readonly entrega = this.params.response ? leerDesafio(this.params.response, {}, { exigeCodigo: true }) : leerCreacion();

  readonly ajustes: AjustesFirma = {
    boton: 'Firmar',
    cancelar: { state: 'banca.inversiones' },
    salidas: [{ texto: 'Volver a Plazo Fijos', state: 'banca.plazofijo.listado' }, irAlInicio],
    // After a lost answer, the customer checks the list of deposits, not the account: the money arrives there only days later.
    consulta: { texto: 'Plazos Fijos', state: 'banca.plazofijo.listado' },
    firmar: async (factor, tipo) => {
      const respuesta = await this.resource.precancelar(cuerpoPrecancelacion(this.params.data, factor, tipo));
      return leerRespuesta(respuesta, errorMessageOf(respuesta) ?? 'La solicitud de precancelación fue enviada con éxito');
    },
    alResultado: (resultado) => Object.assign(resultado, { detalle: resultado.paso !== 'creacion', comprobante: false }),
  };

  get filas(): Fila[] {
    const { nroOperacion, fechaVencimiento, fechaValor } = this.params.data;
    return [
      ['Tipo de Operación', 'Precancelar'],
      ['Nro. certificado', nroOperacion],
      ['Vencimiento', formatDay(fechaVencimiento)],
      ['Fecha de constitución', formatDay(fechaValor)],
    ];
  }
}
