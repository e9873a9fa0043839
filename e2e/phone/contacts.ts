import { agenda } from '../../demo/features/modo/dispositivo';
import { Phone, StandIn } from './phone';

/** The address book. Neither system tells of what an entry lacks. */
export const contacts = (phone: Phone): Record<string, StandIn> => ({
  'Contacts.requestPermissions': async () => ({ contacts: (await phone.ask('READ_CONTACTS', 'WRITE_CONTACTS')) ? 'granted' : 'denied' }),
  'Contacts.getContacts': () => ({
    contacts: agenda.map(({ displayName, phoneNumbers }, contactId) => ({
      contactId: String(contactId),
      name: displayName && { display: displayName },
      phones: phoneNumbers.length ? phoneNumbers.map((number) => ({ type: 'mobile', number })) : undefined,
    })),
  }),
});
