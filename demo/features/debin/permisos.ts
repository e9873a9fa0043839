/*
 * Handles standing permissions to debit an account: recurrences and preauthorizations. Lists are
 * filtered from the state kept for the client. A decision is mostly turned into an operation,
 * whose `alActivar` changes the listed object, so the next list shows the new status only after
 * activation. Rejecting a preauthorization is the exception and takes effect at once.
 */
import type { Id, Recurrencia } from '../../../src/app/debin/debin.model';
import type { DebinResource as Resource } from '../../../src/app/debin/debin.resource';
import { Api, Bank, dia, noData, refuse } from '../../ground';
import { cobradores, preautorizacionesDe, recurrenciasDe } from './pasado';

/**
 * Ids are compared strictly, so they must arrive as numbers: 7001 is found, the text '7001' is
 * not.
 */
const buscar = <T extends { idPreautorizado: Id }>(lista: T[], id: Id) =>
  lista.find(({ idPreautorizado }) => idPreautorizado === id) ?? refuse('La autorización no existe.');

export function recurrencias(api: Api, bank: Bank): void {
  api.post<Resource['getDebinsRecurrentes']>('/privado/debin/v2/consultarDebinesRecurrentes', ({ usuario, body }) => {
    // Dates are compared as text, which works only while both sides are written year first. No
    // match gives an empty list here, not `noData` as for preauthorizations.
    const preautorizacion = recurrenciasDe(usuario.cliente).filter(
      ({ estado, fechaCreacionStr = '' }) =>
        (!body.estado || estado === body.estado) && fechaCreacionStr >= body.fechaDesde && fechaCreacionStr <= body.fechaHasta,
    );
    return { errorCode: 0, debinesRecurrentes: { preautorizacion } };
  });

  // Registers one route for each kind of decision. `cambio` returns just the fields to overwrite;
  // the rest of the recurrence stays as it was.
  function accion(path: string, tipo: number, descripcion: string, cambio: (tipoBaja: string | null) => Partial<Recurrencia>) {
    api.post<Resource['autorizarDebinRecurrente']>(`/privado/debin/${path}/:conFirma`, ({ usuario, params, body }) => {
      const recurrencia = buscar(recurrenciasDe(usuario.cliente), body.idPreautorizado);
      // `cambio` runs on activation but uses the `tipoBaja` of the original request, so the choice
      // made then is the one applied.
      const alActivar = () => void Object.assign(recurrencia, cambio(body.tipoBaja));
      const atributos = { Cobra: recurrencia.nombreCobrador, Prestación: recurrencia.prestacion };
      return { errorCode: 0, ...bank.operaciones.crear(usuario, { tipo, descripcion, atributos, alActivar }, params.conFirma) };
    });
  }
  accion('autorizarDebinRecurrente', 135, 'AUTORIZACION DE RECURRENCIA', () => ({ estado: 'ACTIVA', autorizado: 'AUTORIZADO' }));
  // `estado` is left alone: the refusal is recorded in `autorizado` only.
  accion('rechazarDebinRecurrente', 136, 'RECHAZO DE RECURRENCIA', () => ({ autorizado: 'RECHAZADO' }));
  // '1' makes the end permanent; any other value, null included, gives plain INACTIVA.
  accion('solicitarBajaDebinRecurrente', 137, 'BAJA DE RECURRENCIA', (tipoBaja) => ({
    estado: tipoBaja === '1' ? 'INACTIVA DEFINITIVA' : 'INACTIVA',
  }));
}

export function preautorizaciones(api: Api, bank: Bank): void {
  api.post<Resource['preautorizacionesDebin']>('/privado/debin/findPreautorizaciones', ({ usuario, body }) => {
    // The starting items share one account and one date, so a single test decides for the whole
    // list. A range from five days ago to yesterday shows them, one that starts yesterday does
    // not.
    const enRango =
      bank.cuentaPropia(usuario, body.idCuenta) === usuario.cuentas[0] && body.fechaDesde <= dia(-2) && body.fechaHasta >= dia(-2);
    const preautorizaciones = preautorizacionesDe(usuario.cliente).filter(
      ({ estado }) => enRango && (!body.estado || estado === body.estado),
    );
    return preautorizaciones.length ? { preautorizaciones } : noData();
  });
  // The body is the CUIT itself and may arrive as a number, hence the conversion before comparing.
  api.post<Resource['findDatosVendedorDebin']>('/privado/debin/findDatosVendedor', ({ body }) => ({
    titular: (cobradores.find(({ cuit }) => cuit === String(body)) ?? refuse('El CUIT no corresponde a un vendedor adherido.')).titular,
  }));
  api.post<Resource['savePreautorizacion']>('/privado/debin/aceptarDebinPreautorizacion/:conFirma', ({ usuario, params, body }) => {
    const preautorizacion = buscar(preautorizacionesDe(usuario.cliente), body.idPreautorizado);
    // The status moves only when the operation is activated; until then the list keeps showing the
    // old one.
    const alActivar = () => void (preautorizacion.estado = 'ACTIVA');
    const atributos = { 'CUIT de quien cobra': preautorizacion.cuit, Descripción: preautorizacion.descripcion };
    return bank.operaciones.crear(usuario, { tipo: 27, descripcion: 'PREAUTORIZACION DE DEBIN', atributos, alActivar }, params.conFirma);
  });
  api.post<Resource['rechazarPreautorizacion']>('/privado/debin/rechazarPreautorizacion', ({ usuario, body }) => {
    const preautorizacion = buscar(preautorizacionesDe(usuario.cliente), body.idPreautorizado);
    // The final status depends on the starting point: an active permission is ended, while one in
    // any other status is rejected.
    preautorizacion.estado = preautorizacion.estado === 'ACTIVA' ? 'DADA DE BAJA' : 'RECHAZADA';
    return { errorCode: 0 };
  });
}
