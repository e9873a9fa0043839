/*
 * Feeds records without a single usable value to the functions that write text for the customer,
 * and checks that the joined text never contains null, undefined or NaN.
 */
import { describe, expect, it } from 'vitest';
import { secciones } from './cuentas/tenencias-secciones';
import { compartir } from './movimientos/compartir';
import { cuentaHablada } from './shared/cuenta/cuenta-texto.component';
import { numeroFormateado } from './transferencias/cuentas/beneficiario';

describe.each([null, undefined])('a record whose every field is %s', (missing) => {
  // The proxy returns the missing value for whatever property is read, so no list of fields has to
  // be kept in step with the types.
  const record = new Proxy({}, { get: () => missing }) as never;
  const list = [record];

  it.each([
    ['a spoken account', () => cuentaHablada(record)],
    ["a payee's number", () => numeroFormateado(record)],
    ['a shared account', () => Object.values(compartir(record, record, 'UN.ALIAS'))],
    [
      "the year's holdings",
      () =>
        secciones({ saldosCuentas: list, plazosFijos: list, cuentaTitulos: list, prestamosBSPS: list }).flatMap(
          ({ registros }) => registros,
        ),
    ],
  ])("leaves no programmer's word in %s", (_, text) => {
    expect(String(text())).not.toMatch(/null|undefined|NaN/);
  });
});
