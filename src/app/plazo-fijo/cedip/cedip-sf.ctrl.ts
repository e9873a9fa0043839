import { Component } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import {
  Entrega,
  PantallaFirmaComponent,
  RespuestaCreacion,
  AjustesFirma,
  esResultado,
  irAlInicio,
  leerCreacion,
} from '../../segundo-factor';
import { FilasComponent } from '../../shared/dato/filas.component';
import { DetalleFinal, filasDelResultado } from './filas';

const titulos = {
  transmitirCedip: 'Activar Transmisión',
  admitirCedip: 'Admitir CEDIP',
  repudiarCedip: 'Repudiar CEDIP',
  anularCedip: 'Detalle',
  modificarAcreditacion: 'Resultado de la Modificación',
  depositarCedip: 'Resultado del Depósito',
};

export interface FirmaCedip {
  data: { nombre: keyof typeof titulos; detalleFinal: DetalleFinal };
  /** What the bank answered. */
  operacion?: RespuestaCreacion;
}

/** Reads the bank's answer. If the bank did or refused the step at once, without a signature, the result has an icon but no receipt. */
function leer(respuesta?: RespuestaCreacion): Entrega {
  const entrega = leerCreacion(respuesta, { directa: true });
  return esResultado(entrega) && !entrega.operacion && !respuesta?.solicitarFirmaResponse
    ? { ...entrega, icono: entrega.error ? '1' : '0', comprobante: false }
    : entrega;
}

/** The last screen of every operation on a certificate: the signature, if needed, and the result. */
@Component({
  imports: [FilasComponent, PantallaFirmaComponent],
  template: `
    <app-pantalla-firma volver="banca.inversiones" [titulo]="titulo" [ajustes]="ajustes" [entrega]="entrega">
      <ng-template #detalle><app-filas [filas]="filas" /></ng-template>
    </app-pantalla-firma>
  `,
})
export class CedipSfCtrl {
  private readonly params = screenParams<'banca.plazofijo.segundofactorcedip'>();

  readonly titulo = titulos[this.params.data.nombre];
  readonly filas = filasDelResultado(this.params.data.detalleFinal);
  readonly entrega = leer(this.params.operacion);
  readonly ajustes: AjustesFirma = {
    botonEmpresa: 'Firmar',
    cancelar: { state: 'banca.inversiones' },
    salidas: [{ texto: 'Volver', state: 'banca.plazofijo.cedip' }, irAlInicio],
    alResultado: (resultado) => (resultado.detalle = !resultado.error && !resultado.activable),
  };
}
