/**
 * Reasons for reporting a debit card: `value` is sent, `title` is shown.
 */
export const TIPOS_DENUNCIA = [
  { value: '01', title: 'Robo o Hurto' },
  { value: '04', title: 'Extravío' },
];
