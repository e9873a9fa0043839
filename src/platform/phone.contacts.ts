/*
 * Asks for permission, then reads names and telephone numbers, turning a failure of either step
 * into a `ContactsError` with a cause.
 */
import { Contacts } from '@capacitor-community/contacts';
import { asked } from './asked';
import type { Contact, ContactsError } from './platform';

const fail = (cause: ContactsError['cause']) => Promise.reject<never>({ cause } satisfies ContactsError);

export async function phoneContacts(): Promise<Contact[]> {
  const permission = await asked(Contacts.requestPermissions()).catch(({ code }) =>
    fail(code === 'UNIMPLEMENTED' ? 'unsupported' : 'unknown'),
  );
  if (!['granted', 'limited'].includes(permission.contacts)) return fail('denied');
  const { contacts } = await Contacts.getContacts({ projection: { name: true, phones: true } }).catch(() => fail('io'));
  return contacts.map(({ name, phones = [] }) => ({
    displayName: name?.display ?? undefined,
    phoneNumbers: phones.flatMap(({ number }) => number ?? []),
  }));
}
