/*
 * Turns a transfer into the description that the confirmation screen works from: what to show, how
 * to create and sign the operation, and where to go afterwards. What differs between kinds comes
 * mostly from the `tipos` table. The form data is passed by reference, so the details, the
 * creation and a return to the form all use one object.
 */
import { irAlInicio } from '../segundo-factor';
import { DetalleTransferenciaComponent } from './campos/detalle.component';
import type { Confirmacion } from './confirmacion';
import type { CreacionService } from './creacion.service';
import type { DatosTransferencia } from './datos-transferencia';
import { TipoTransferencia, tipos } from './tipos-transferencia';

/** Describes a transfer to the confirmation. */
export function describirTransferencia(
  tipoTransferencia: TipoTransferencia,
  data: DatosTransferencia,
  creacion: CreacionService,
): Confirmacion {
  const tipo = tipos[tipoTransferencia];
  const params = { data, tipoTransferencia };
  const confirmacion: Confirmacion = {
    detalle: { component: DetalleTransferenciaComponent, inputs: params },
    crear: (conFirma) => creacion[tipoTransferencia](data, conFirma),
    firmantes: tipo.firmantes,
    ajustes: {
      codigoOperacion: tipo.codigoOperacion,
      diaPago: data.diaPago,
      solicitarFirma: tipo.nuevaFirma ? undefined : null,
      // The day in the result replaces the one from the form; a result without a day leaves it as
      // it was.
      alResultado: ({ diaPago }) => (data.diaPago = diaPago ?? data.diaPago),
    },
    formulario: { state: tipo.formulario, params },
    menuEmpresa: tipoTransferencia === 'cuentaPropia' ? undefined : tipo.menu,
    tituloResultado: tipo.tituloResultado,
  };
  if (tipoTransferencia !== 'credin') return confirmacion;
  // An immediate credit is opened from the DEBIN menu, so its result returns there.
  const ajustes = { ...confirmacion.ajustes, salidas: [{ texto: 'Volver al Menú', state: tipo.menu } as const, irAlInicio] };
  return { ...confirmacion, ajustes, menu: tipo.menu, rechazo: 'editable', contexto: 'credinDetalle' };
}
