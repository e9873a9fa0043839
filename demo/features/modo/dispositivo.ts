import type { Contact } from '../../../src/platform/platform';

/** The data that a phone would give to the wallet. The browser loads this file too, so it imports nothing of the bank. */
export const agenda: Contact[] = [
  { displayName: 'Gloria (oficina)', phoneNumbers: ['+54 9 11 3055-5666'] },
  { displayName: 'Félix Luna', phoneNumbers: ['011 3033-3444', '4555-0000'] },
  { displayName: 'Elena Vidal', phoneNumbers: ['11 3011 1222'] },
  { displayName: 'Teo sin cuentas', phoneNumbers: ['1137171705'] },
  { displayName: 'Abuela Nélida', phoneNumbers: ['0341 455-0199'] },
  { phoneNumbers: ['11 5555-0142'] },
  { displayName: 'Sólo correo', phoneNumbers: [] },
];

export const QR_DEVOLUCION = 'DEVOLUCION';
