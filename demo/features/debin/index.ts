/*
 * Sets up the DEBIN area: permissions, demo customers, the requests about adhesion, and the routes
 * of the neighbouring modules. An account's adhesion is its presence in the client's `adheridas`
 * set. `crearDebin` consults the same set, so a change made here decides from the next request
 * whether the account may collect.
 */
import type { DebinResource as Resource } from '../../../src/app/debin/debin.resource';
import { Api, Bank, cuentaVisible, ficha, refuse } from '../../ground';
import { debines } from './debines';
import { adheridas } from './pasado';
import { preautorizaciones, recurrencias } from './permisos';

export function debin(api: Api, bank: Bank): void {
  bank.permitir({
    admDebin: ['ingresar'],
    crearDebin: ['ingresar'],
    consDebin: ['ingresar'],
    aceptarDebin: ['ingresar', 'sign', 'sendToSign'],
    preAutoPendDebin: ['sign', 'sendToSign'],
  });

  // `correo` has to follow the spread, or the address in the sheet would win.
  const sinCorreo = (dni: string) => ({ ficha: { ...ficha(dni), correo: undefined } });
  // The set starts with the first account in it, so it must be cleared to have a customer with
  // none.
  adheridas(bank.persona('38130001', 'Nora Quiroga', 'Sin cuentas adheridas ni correo seguro', sinCorreo('38130001')).cliente).clear();
  const { cliente: todas } = bank.persona('38130002', 'Omar Ledesma', 'Todas sus cuentas adheridas');
  for (const cuenta of todas.cuentas) adheridas(todas).add(cuenta);
  bank.operador(bank.habituales.bruno.cliente, '28130003', 'Paula Funes', 'Sin correo seguro; no envía a la firma', {
    ...sinCorreo('28130003'),
    sinPermisos: ['sendToSign'],
  });
  const { elena, felix } = bank.habituales;
  bank.notas.push(`Pagador: CBU ${elena.cuentas[0].cbu}; con dos titulares: alias ${felix.cuentas[0].alias}`);

  api.get<Resource['findAdhesiones']>('/privado/debin/findAdhesiones', ({ usuario: { cliente } }) => ({
    cuentas: cliente.cuentas.map((cuenta) => {
      const visible = cuentaVisible(cuenta);
      // The fields set to undefined vanish from the JSON, which keeps the balance out of this
      // list.
      return { ...visible, opera: undefined, saldo: undefined, nombre: visible.descripcionLarga, adherida: adheridas(cliente).has(cuenta) };
    }),
  }));
  // null keeps the key in the JSON; undefined would drop it.
  api.get<Resource['findAdherente']>('/privado/debin/findAdherente', ({ usuario }) => ({
    adherenteDTO: { correoSeguro: usuario.ficha.correo ?? null },
  }));
  api.get<Resource['getDatosPersonales']>('/privado/debin/findDatosPersonales', () => ({}));
  api.post<Resource['modificacionDeAdhesionDebin']>('/privado/debin/modificar', ({ usuario, body }) => {
    const cuenta = bank.cuentaPropia(usuario, body.idCuenta);
    // 'BV' removes the account. Any other code adds it and needs an email in the request, even if
    // the customer has one on file.
    if (body.codigoModificacion === 'BV') adheridas(usuario.cliente).delete(cuenta);
    else if (body.email) adheridas(usuario.cliente).add(cuenta);
    else refuse('Debe informar un correo electrónico.');
    // This comes after the branches, so a refused request does not change the stored address.
    if (body.guardaEmail) usuario.ficha.correo = body.email!;
    return { errorCode: 0 };
  });

  debines(api, bank);
  recurrencias(api, bank);
  preautorizaciones(api, bank);
}
