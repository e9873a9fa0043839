const suma = (digitos: string, pesos: string) => [...digitos].reduce((total, d, i) => total + Number(d) * Number(pesos[i]), 0);

/** Adds the check digit: `cuit('27', '30111222')`. If that would be 10, the prefix changes, as at the tax office. */
export function cuit(prefijo: string, documento: string): string {
  const base = prefijo + documento.padStart(8, '0');
  const digito = (11 - (suma(base, '5432765432') % 11)) % 11;
  return digito < 10 ? base + digito : cuit(prefijo.startsWith('3') ? '33' : '23', documento);
}

/** Makes a CBU from the 7 digits of bank and branch and up to 13 digits of the account. If `sucursal` starts with "000", it is a CVU. */
export function cbu(sucursal: string, cuenta: string): string {
  const bloque = (digitos: string, pesos: string) => digitos + ((10 - (suma(digitos, pesos) % 10)) % 10);
  return bloque(sucursal, '7139713') + bloque(cuenta.padStart(13, '0'), '3971397139713');
}

/** A CUIT as "27-30111222-5", a CBU with a hyphen between its two blocks. */
export const conGuiones = (digitos: string): string =>
  digitos.length === 11 ? digitos.replace(/^(..)(.*)(.)$/, '$1-$2-$3') : digitos.replace(/^.{8}/, '$&-');
