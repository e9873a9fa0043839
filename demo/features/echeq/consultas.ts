/*
 * Answers the read-only eCheq requests: the known states, the received and issued lists, and the
 * notification flags. Both lists start from the cheques on one side of the customer and pass
 * through `listar`, which filters, sorts and cuts them. Nothing is cached, so a change made by an
 * action shows in the next answer.
 */
import type { Context } from 'hono';
import type { Consulta, EcheqResource as Resource, ListaCheques } from '../../../src/app/echeq/echeq.resource';
import { Api, Bank } from '../../ground';
import { Echeq, echeqVisible, emitidosPor, recibidosPor } from './cartera';
import { LIMITE } from './pasado';

const soloConsultar = 'Sólo consultarlo.';

/** The states, each with what the holder and the issuer can do. */
const estados = [
  ['EMITIDO-PENDIENTE', '<b>Recibir</b> o <b>repudiar</b>.', '<b>Anular</b>.'],
  ['ACTIVO', '<b>Endosar</b>, <b>depositar</b> o <b>poner en custodia</b>.', 'Solicitar su <b>devoluci&oacute;n</b>.'],
  ['ACTIVO-PENDIENTE', '<b>Recibir</b> o <b>repudiar</b> el endoso.', soloConsultar],
  ['DEVOLUCION-PENDIENTE', 'Aceptar o rechazar la <b>devoluci&oacute;n</b>.', 'Anular el pedido de <b>devoluci&oacute;n</b>.'],
  ['RECHAZADO', 'Aceptar o rechazar un <b>acuerdo</b>.', 'Solicitar o anular un <b>acuerdo</b>.'],
  ['CUSTODIA', '<b>Rescatar</b>.', soloConsultar],
  ...['PAGADO', 'REPUDIADO', 'ANULADO', 'DEVUELTO'].map((estado) => [estado, soloConsultar, soloConsultar]),
].map(([descripcion, descripcionRecibido, descripcionEmitido]) => ({ descripcion, descripcionRecibido, descripcionEmitido }));

/**
 * Both ends are included. A bound left undefined takes the value of `dia` itself, so that side is
 * open. Comparing text works because year, month and day stand in that order.
 */
const entre = (dia: string, desde = dia, hasta = dia) => desde <= dia && dia <= hasta;

function listar(todos: Echeq[], consulta: Omit<Consulta, 'idCuenta'>, c: Context): ListaCheques {
  // The parameter may be repeated, so this reads all its values. It is undefined when absent, and
  // then no account filter applies.
  const cuentas = c.req.queries('idCuenta');
  // A cheque from another bank has no account and drops out once accounts are given. Filtering
  // yields a new array, so reversing it leaves the bank's list intact. As the sort is stable, the
  // reversal puts the last added first among cheques modified on the same day.
  const hallados = todos
    .filter(({ estado }) => estado === consulta.codigoEstado)
    .filter(({ emision }) => entre(emision, consulta.fechaEmisionDesde, consulta.fechaEmisionHasta))
    .filter(({ pago }) => entre(pago, consulta.fechaPagoDesde, consulta.fechaPagoHasta))
    .filter(({ beneficiario }) => !consulta.documento || beneficiario.cuit === consulta.documento)
    .filter(({ cuenta }) => !cuentas || cuentas.includes(cuenta?.id ?? ''))
    .reverse()
    .sort((a, b) => b.modificado.localeCompare(a.modificado));
  // An empty result is sent as undefined, not as an empty list. The flag compares the full count,
  // so exactly LIMITE cheques do not set it.
  return { cheques: hallados.length ? hallados.slice(0, LIMITE).map(echeqVisible) : undefined, excedeLimiteBM: hallados.length > LIMITE };
}

export function consultas(api: Api, bank: Bank): void {
  api.get<Resource['getEstados']>('/privado/echeq/findEstados', () => ({ estados }));

  api.get<Resource['getChequesRecibidos']>('/privado/echeq/chequesRecibidosV2', ({ usuario, params, c }) => ({
    ...listar(recibidosPor(bank, usuario.cliente), params, c),
    msgNoAptoEndoso: 'El cheque alcanzó la cantidad máxima de endosos.',
  }));

  api.get<Resource['getChequesGenerados']>('/privado/echeq/chequesEmitidosV2', ({ usuario, params, c }) =>
    listar(emitidosPor(bank, usuario.cliente), params, c),
  );

  api.get<Resource['getNotificaciones']>('/privado/echeq/getNotificaciones', ({ usuario: { cliente } }) => {
    const [recibidos, emitidos] = [recibidosPor(bank, cliente), emitidosPor(bank, cliente)];
    // The side matters as much as the state: a paid cheque counts as collected for its holder and
    // as paid for its issuer. Rejected cheques count on both sides.
    const hay = (lista: Echeq[], ...estados: string[]) => lista.some(({ estado }) => estados.includes(estado));
    return {
      notificaciones: {
        cobrados: hay(recibidos, 'PAGADO'),
        onp: recibidos.some(({ marcas }) => marcas.onp),
        pagados: hay(emitidos, 'PAGADO'),
        pedidosDevolucion: hay(recibidos, 'DEVOLUCION-PENDIENTE'),
        pendienteDeAdmitir: hay(recibidos, 'EMITIDO-PENDIENTE', 'ACTIVO-PENDIENTE'),
        rechazados: hay([...recibidos, ...emitidos], 'RECHAZADO'),
        repudiados: hay(emitidos, 'REPUDIADO'),
      },
    };
  });
}
