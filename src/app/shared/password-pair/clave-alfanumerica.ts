/** Eight letters and digits, at least one of each. */
export const esAlfanumerica = (clave: string): boolean => /^(?=.*\d)(?=.*[a-z])[a-z\d]{8}$/i.test(clave);

/** Error messages for a first password and for its repetition. */
export const faltasDeClave = (nueva: string, repetida: string): [string[], string[]] => [
  faltas(nueva, esAlfanumerica(nueva), 'La clave debe contener 8 dígitos alfanuméricos.'),
  faltas(repetida, repetida === nueva, 'La clave ingresada debe ser igual a la del campo anterior.'),
];

function faltas(clave: string, valida: boolean, invalida: string): string[] {
  if (!clave) return ['Campo obligatorio.'];
  return [...(clave.length < 8 ? ['Formato Incorrecto. Por favor, ingresá 8 dígitos.'] : []), ...(valida ? [] : [invalida])];
}
