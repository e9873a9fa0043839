/*
 * Signs, activates, re-dates, deletes and looks up operations that already exist. Each route that
 * takes an operation id resolves it for the requesting user before acting, through buscarPendiente
 * where the operation must still be pending. Signing asks for the second factor between that
 * lookup and the signature.
 */
import type { OperacionesResource as Firmas } from '../../src/app/segundo-factor';
import { Api, Bank, hoy, instante, refuse } from '../ground';

/** The signing widget's calls, which are the same for the operations of every feature. */
export function segundoFactor(api: Api, { operaciones, factor }: Bank): void {
  api.post<Firmas['firmar']>('/privado/operaciones/firmar', ({ usuario, body }) => {
    const operacion = operaciones.buscarPendiente(usuario, body.idOperacion);
    factor.exigir(usuario, body);
    return operaciones.firmar(usuario, operacion);
  });

  api.post<Firmas['firmarMultiple']>('/privado/operaciones/firmarMultiples', ({ usuario, body }) => {
    // The whole batch is resolved before the factor is demanded and before the first signature, so
    // a lookup that fails leaves no operation of the batch signed.
    const varias = body.idOperaciones.map((id) => operaciones.buscarPendiente(usuario, id));
    factor.exigir(usuario, body);
    return varias.map((operacion) => operaciones.firmar(usuario, operacion));
  });

  api.post<Firmas['firmarYActivar']>('/privado/operaciones/firmarYActivar', ({ usuario, body }) =>
    operaciones.firmarYActivar(usuario, operaciones.buscarPendiente(usuario, body.idOperacion), body),
  );

  api.post<Firmas['activar']>('/privado/operaciones/activar', ({ usuario, body }) =>
    operaciones.activar(operaciones.buscar(usuario, body.idOperacion)),
  );

  api.post<Firmas['modificarFechaPago']>('/privado/operaciones/cambiarFecha', ({ usuario, body: { id, diaPago } }) => {
    const operacion = operaciones.buscarPendiente(usuario, id);
    const [dia] = diaPago.split('T');
    // Both values are year-month-day text, so comparing strings compares dates. '2030-05-10T00:00'
    // is cut to '2030-05-10', and today's date is still accepted.
    if (dia < hoy()) refuse({ codigoError: 111, mensaje: 'La fecha de pago ingresada no es válida.' });
    operacion.diaPago = dia;
  });

  api.post<Firmas['eliminarOperacion']>('/privado/operaciones/eliminarOperacion', ({ usuario, body }) => {
    operaciones.todas.splice(operaciones.todas.indexOf(operaciones.buscarPendiente(usuario, body.idOperacion)), 1);
    return { mensaje: 'La operación fue eliminada.' };
  });

  api.get('/privado/operaciones/segundoFactor/:id', ({ usuario, params }) => {
    // Called for its check alone; the operation found is not used.
    operaciones.buscarPendiente(usuario, params['id']);
    return factor.solicitar(usuario);
  });
  api.post('/privado/operaciones/segundoFactor', ({ usuario }) => factor.solicitar(usuario));

  api.get<Firmas['findComprobante']>('/privado/operaciones/findComprobante/:idOperacion', ({ usuario, params }) => {
    const { id, comprobante } = operaciones.buscar(usuario, params.idOperacion);
    // The spread comes last, so an idOperacion inside the receipt would replace the operation's
    // id.
    return { comprobante: { idOperacion: id, ...comprobante } };
  });

  api.get<Firmas['getFechaPago']>('/privado/operaciones/fechaPago', () => ({ fechaPago: instante(hoy()) }));
}
