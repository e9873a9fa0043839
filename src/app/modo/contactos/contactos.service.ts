import { Injectable, inject } from '@angular/core';
import { ContactsError, Platform } from '../../../platform/platform';
import { refusal } from '../../core/http/outcome';
import { whileInSession } from '../../core/session/session-end';
import { leerLista } from '../../shared/list/listas';
import { soloDigitos, telefonoDe } from '../../shared/textos';
import { ModoEnviaResource } from '../envia/envia.resource';
import { ModoCoreService } from '../modo-core.service';

interface Invitacion {
  message?: string;
  link?: string;
}

/** What MODO knows about a phone number. */
export interface Contacto {
  modoUserPhoneNumber: {
    phoneNumber: string;
    /** Number to which money is sent; `phoneNumber` if it is missing. */
    normalizedPhoneNumber?: string;
    firstName?: string;
    lastName?: string;
    /** `onBoard`: the person uses MODO. `withAccounts`: the person also has accounts that receive money. */
    onBoard?: boolean;
    withAccounts?: boolean;
    bank?: { name?: string; imageUrl?: string };
    /** Set by this service: the name in the address book, or for frequent contacts the name that MODO has. */
    displayName?: string;
  };
  modoLinkResponse?: { signup?: Invitacion; linkAccounts?: Invitacion };
}

export const nombreDe = ({ modoUserPhoneNumber: { firstName, lastName } }: Contacto): string =>
  [firstName, lastName].filter(Boolean).join(' ');

/** Converts a phone number to MODO's format, however it was written. */
export const numeroModo = (numero: string): string => `+549${telefonoDe(soloDigitos(numero).replace(/^0?0?(54)?9?/, ''))}`;

const sinAgenda: Record<ContactsError['cause'], string> = {
  denied: 'No hay permisos para acceder a los contactos.',
  timeout: 'Se agotó el tiempo de espera para acceder a los contactos.',
  io: 'Error interno de lectura de los contactos.',
  unsupported: 'No es posible acceder a los contactos.',
  pending: 'No se pudo completar la operación para acceder a los contactos.',
  unknown: 'Hubo un error desconocido al acceder a los contactos',
};

/** Finds out which contacts use the wallet. The address book isn't stored. */
@Injectable({ providedIn: 'root' })
export class ModoContactosService {
  private readonly platform = inject(Platform);
  private readonly resource = inject(ModoEnviaResource);
  private readonly core = inject(ModoCoreService);
  private readonly whileInSession = whileInSession();

  /** Looks up each contact by its first number. Sorts by the character codes of the names; contacts without a name come last. */
  async getContactosMODO(): Promise<Contacto[]> {
    const agenda = await this.whileInSession(this.platform.contacts()).catch(({ cause }: ContactsError) =>
      Promise.reject(refusal({ mensaje: sinAgenda[cause] })),
    );
    if (!agenda.length) return [];
    const conNumero = agenda.flatMap(({ displayName, phoneNumbers: [primero] }) =>
      primero ? { displayName, numero: numeroModo(primero) } : [],
    );
    // Reversed, so that the first of two entries with the same number gives the name.
    const nombres = new Map([...conNumero].reverse().map(({ numero, displayName }) => [numero, displayName]));
    const contactos = await this.consultar(conNumero.map(({ numero }) => numero));
    for (const { modoUserPhoneNumber: usuario } of contactos) usuario.displayName = nombres.get(usuario.phoneNumber);
    const clave = ({ modoUserPhoneNumber }: Contacto) => modoUserPhoneNumber.displayName || '\uffff';
    return contactos.sort((a, b) => Number(clave(a) > clave(b)) - Number(clave(a) < clave(b)));
  }

  async getFrecuentes(): Promise<Contacto[]> {
    const contactos = await completos(this.resource.contactosFrecuentes({ modoRequestDTO: await this.core.getTokenBilleteraMODO() }));
    for (const contacto of contactos) {
      const { modoUserPhoneNumber: usuario } = contacto;
      // Money is sent to the number that the customer sees.
      usuario.normalizedPhoneNumber = usuario.phoneNumber || usuario.normalizedPhoneNumber;
      usuario.displayName = nombreDe(contacto);
    }
    return contactos;
  }

  consultar(numeros: string[]): Promise<Contacto[]> {
    return completos(this.resource.contactosEnvia({ phoneNumbers: numeros.map((phoneNumber) => ({ phoneNumber })) }));
  }
}

const completos = async (pedido: Promise<Contacto[]>) => (await leerLista(pedido)).filter(({ modoUserPhoneNumber }) => modoUserPhoneNumber);
