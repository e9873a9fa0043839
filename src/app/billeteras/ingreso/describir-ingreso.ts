/*
 * Translates the data of the deposit form into the settings with which the shared transfer
 * confirmation shows, creates and signs the operation. Nothing is sent while the settings are
 * built: the request goes out when `crear` is called. The same `data` object feeds the detail, the
 * request and the way back to the form.
 */
import { CONST_CORE } from '../../core/config/const-core';
import { irAlInicio } from '../../segundo-factor';
import type { Confirmacion } from '../../transferencias';
import type { BilleterasResource } from '../billeteras.resource';
import { DetalleIngresoComponent } from './detalle-ingreso.component';
import type { IngresoDinero } from './ingreso-dinero';

const titulo = 'Ingreso de Dinero';

/** Settings of the transfer confirmation for money from a linked account. Such a transfer is always signed immediately. */
export function describirIngreso(data: IngresoDinero, resource: BilleterasResource): Confirmacion {
  // Both accounts must have been chosen before this call, because destructuring a missing one
  // throws.
  const { consentimiento, cuenta } = data.origen!;
  const { id, tipo, sucursal, numero } = data.cuentaDestino!;
  return {
    titulo,
    tituloFirma: titulo,
    detalle: { component: DetalleIngresoComponent, inputs: { data } },
    // The amount and the note are read from `data` when this runs, but the accounts were fixed
    // above. `cuentaDidivi` joins its parts without a separator: 'CA', '12' and '345' give
    // 'CA12345'.
    crear: () =>
      resource.postIngresoDineroCbu({
        idConsCbuOrigen: cuenta.id,
        idCuentaDestino: id,
        monto: data.montoCompleto!,
        observacion: data.conceptoIngresado,
        nombreBancoOrigen: consentimiento.nombre,
        nroCuentaOrigen: cuenta.cbu,
        cuentaDidivi: [tipo, sucursal, numero].join(''),
        idconsentimiento: consentimiento.idConsentimiento,
      }),
    lectura: { cualquierEstado: true },
    rechazo: 'aviso',
    firmantes: { firmar: 'trfOtrosBancos/firmar', enviarFirma: 'trfOtrosBancos/enviarFirma' },
    ajustes: {
      codigoOperacion: CONST_CORE.codigoOperacion.CUENTA_PROPIA,
      salidas: [{ texto: 'Volver a Ingresar Dinero', state: 'banca.billeteras.menu' }, irAlInicio],
      alResultado: (resultado) => {
        // Tests for the key `operacion`, whatever its value. An error during creation without that
        // key keeps its own title and icon.
        const desafioRechazado = resultado.paso === 'creacion' && resultado.error && 'operacion' in resultado;
        if (desafioRechazado) Object.assign(resultado, { titulo: 'Firmar', icono: '2' });
      },
    },
    formulario: { state: 'banca.billeteras.ingresoDinero', params: { data } },
  };
}
