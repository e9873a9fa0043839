/*
 * Supplies the signing screen of an account request with its texts, its exits and the operation it
 * received as a parameter. The signing component does the work and hands each outcome to
 * `alResultado`, which adapts it by changing that same object.
 */
import { Component } from '@angular/core';
import { errorMessageOf } from '../../core/http/outcome';
import { screenParams } from '../../core/navigation/navigation.service';
import { PantallaFirmaComponent, Resultado, AjustesFirma, irAlInicio } from '../../segundo-factor';

const comitenteCreada: Partial<Resultado> = {
  mensaje:
    'Su cuenta comitente ha sido creada con éxito. A partir de ahora puede vincular otras cuentas (pasivas) a esta cuenta comitente.',
  salidas: [{ texto: 'Vincular cuentas', state: 'banca.cuentaComitente.consultaCC' }, irAlInicio],
};

@Component({
  imports: [PantallaFirmaComponent],
  template: `
    <app-pantalla-firma
      titulo="Confirmación de Solicitud"
      tituloResultado="Solicitud Finalizada"
      [ajustes]="ajustes"
      [entrega]="params.entrega"
    />
  `,
})
export class SolicitudSFCtrl {
  readonly params = screenParams<'banca.solicitudes.solicitud-sf'>();

  readonly ajustes: AjustesFirma = {
    boton: 'Solicitar',
    cancelar: { state: 'banca.inversiones' },
    salidas: [{ texto: 'Volver', state: 'banca.cuentas' }, irAlInicio],
    alResultado: (resultado) => {
      const { paso, error, fallo, mensaje, icono } = resultado;
      // A creation without error always takes icon "0", while a failed one keeps its own; the
      // message found in `fallo` wins over the current one. Only a custody account that ends well
      // gets the fixed text and the exit for linking accounts.
      if (paso === 'creacion') Object.assign(resultado, { icono: error ? icono : '0', mensaje: errorMessageOf(fallo) ?? mensaje });
      else if (this.params.comitente && paso === 'final' && !error) Object.assign(resultado, comitenteCreada);
    },
  };
}
