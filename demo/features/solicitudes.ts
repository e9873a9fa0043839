/*
 * Takes requests for chequebooks, dollar savings accounts and custody accounts, and lists the
 * accounts that can be linked to them. One customer is set up with an account that is refused and
 * another that can't be chosen, so those answers can be seen. The three kinds of request share one
 * route: operacion builds the description and the effect, and the route adds the source account.
 * Accounts are opened when the operation is activated, not when it is requested.
 */
import type { RespuestaCreacion } from '../../src/app/segundo-factor';
import type { CuentasPropiasResource as Propias } from '../../src/app/shared/cuenta/cuentas-propias.service';
import type { SolicitudResource as Resource, Solicitud } from '../../src/app/solicitudes/solicitud.resource';
import { Api, Bank, Cuenta, NuevaOperacion, Usuario, cuentaVisible, refuse } from '../ground';
import { abrirComitente } from './inversiones/comitentes';

const fisicas = [
  { id: 1, tipo: 'BOLETERA', descripcion: 'Boletera de depósitos' },
  { id: 2, tipo: 'COMUN 25', descripcion: 'Cheques comunes x 25', cantidad: 25 },
  { id: '3', tipo: 'CPD 50', descripcion: 'Cheques de pago diferido x 50', cantidad: 50 },
  { id: 4, tipo: 'CONTINUO', descripcion: 'Formulario continuo' },
];
/**
 * The ids continue after those of fisicas, so an id is unique across both lists.
 */
const digitales = [
  { id: 5, tipo: 'ECHEQ 50', descripcion: 'Chequera digital x 50', cantidad: 50 },
  { id: 6, tipo: 'ECHEQ 200', descripcion: 'Chequera digital x 200', cantidad: 200 },
];

export function solicitudes(api: Api, bank: Bank): void {
  bank.permitir({
    solicitudes: ['ingresar', 'confeccionar', 'firmar', 'enviarFirma'],
    solAperCuentaComitente: ['Ingresar', 'firma', 'enviarFirma'],
  });
  const hernan = bank.persona(
    '31100004',
    'Hernán Molina',
    'Sin correo ni cuenta corriente; una cuenta no apta y otra que no se puede elegir',
    {
      saldos: [['CA$', 5_000_000], ['CA$', 120_000], ['CA$', 0]], // prettier-ignore
    },
  );
  hernan.ficha.correo = undefined;
  // Picked by position: the second and third accounts. They are later compared by identity, so the
  // account objects must not be replaced by copies.
  const [, embargada, inactiva] = hernan.cuentas;

  /** `apta` is the value of `isAptoSolicitud` for accounts that can be chosen: `false` in the list for custody accounts. */
  const asociables = (cuentas: Cuenta[], apta: boolean) => ({
    cuentas: cuentas
      .filter(({ sinVincular }) => !sinVincular)
      .map((cuenta) => ({
        ...cuentaVisible(cuenta),
        ...(cuenta === inactiva ? { isAptoSolicitud: !apta, mensajeSolicitud: 'La cuenta está inactiva.' } : { isAptoSolicitud: apta }),
      })),
  });
  api.get<Propias['getAll']>('/privado/cuentas/solAperCuentaComitente', ({ usuario }) => asociables(usuario.cuentas, false));
  api.get<Propias['getAll']>('/privado/cuentas/pesos/solicitarAperturaCuentaDolar', ({ usuario }) => {
    const enPesos = usuario.cuentas.filter(({ moneda }) => moneda === '1');
    // Here true marks an account that can be chosen, the opposite of the custody list above, and
    // the inactive account gets false.
    return asociables(enPesos, true);
  });

  for (const apertura of ['Dolar', 'Comitente']) {
    api.get<Resource['aptoCuentaDolar']>(`/privado/solicitud/aptoSolicitudCuenta${apertura}/:id`, ({ usuario, params }) => {
      // Ownership is resolved first; only then is the account compared with the one under embargo.
      if (bank.cuentaPropia(usuario, params.id) !== embargada) return { errorCode: 0 };
      return refuse({ errorCode: -1, errorMessage: 'La cuenta registra un embargo y no puede asociarse.' });
    });
  }

  api.get<Resource['gettiposchequesfisicos']>('/privado/solicitud/gettiposchequesfisicos', () => fisicas);
  api.get<Resource['gettiposchequesdigitales']>('/privado/solicitud/gettiposchequesdigitales', () => digitales);

  api.post<(solicitud: Solicitud) => Promise<RespuestaCreacion>>('/privado/solicitud/solicitarCuenta', ({ usuario, body }) =>
    bank.operaciones.crear(usuario, { ...operacion(usuario, body), origen: bank.cuentaPropia(usuario, body.idCuenta) }, body.conFirma),
  );

  function operacion({ cliente }: Usuario, solicitud: Solicitud): NuevaOperacion {
    // The type is compared strictly, the number 3 for chequebooks and the string '2' for custody
    // accounts. Any other value goes on to the dollar account.
    if (solicitud.tipo === 3)
      return { tipo: 30, descripcion: 'SOLICITUD DE CHEQUERA', atributos: { Chequera: String(solicitud.descripcion) } };
    if (solicitud.tipo === '2') {
      const atributos = { Correo: solicitud.mail ?? refuse('Falta el correo.') };
      const descripcion = 'APERTURA DE CUENTA COMITENTE';
      // The source account comes from the activated operation. The route above sets origen, which
      // is what the non-null assertion relies on.
      return { tipo: 32, descripcion, atributos, alActivar: ({ origen }) => void abrirComitente(cliente, origen!) };
    }
    // A dollar account that still waits to be linked blocks a second request.
    if (cliente.cuentas.some(({ moneda, sinVincular }) => moneda === '2' && sinVincular)) {
      refuse({ codigoError: -1, errorMessage: 'Ya tiene una caja de ahorro en dólares pendiente de vinculación.' });
    }
    // The mark keeps the new account out of asociables and makes the check above refuse another
    // request.
    const alActivar = () => void (bank.abrirCuenta(cliente, 'CAU$S').sinVincular = true);
    return { tipo: 31, descripcion: 'APERTURA DE CAJA DE AHORRO EN DOLARES', alActivar };
  }
}
