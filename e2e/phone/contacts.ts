import { agenda } from '../../demo/features/modo/dispositivo';
import { Phone, StandIn } from './phone';

/** The address book. Both systems leave out the fields that a contact doesn't have. */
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
