import { randomUUID } from 'node:crypto';
import type { Retorno } from '../../src/app/shared/biometria/verificacion-externa';
import { Api, Bank, refuse, stateOf } from '../ground';

const APROBADA = '000';
const salidas = { [APROBADA]: 'Aprobar', R01: 'Rechazar', S43: 'Abandonar (S43)' };

/** The number of each open identity check, by its token. */
const abiertas = stateOf<Bank, Map<string, string>>(() => new Map());

/** Starts a check. Its result must come with the same token. */
export function abrirVerificacion(bank: Bank): { url: string; token: string } {
  const [token, secuencia] = [randomUUID(), String(bank.nuevoId())];
  abiertas(bank).set(token, secuencia);
  return { url: `/sitio/identidad/${secuencia}`, token };
}

/** Refuses the request unless the external check with this token was passed. */
export function exigirVerificacion(bank: Bank, { token = '', codigo, secuencia }: Retorno & { token?: string }): void {
  if (abiertas(bank).get(token) !== secuencia) refuse('La validación de identidad no es válida o ha vencido.');
  if (codigo !== APROBADA) refuse('No pudimos validar tu identidad.');
}

/** The external page that checks somebody's identity. Here the tester chooses the result. */
export function identidadExterna(api: Api): void {
  const pagina = (contenido: string) =>
    `<!doctype html><meta name="viewport" content="width=device-width"><title>Verificación de identidad</title><h1>Verificación de identidad</h1>${contenido}`;
  api.page('/sitio/identidad/:sec{[0-9]+}', (c) => {
    const enlace = ([code, texto]: string[]) => `<p><a href="fin?code=${code}&terminalId=DEMO&sec=${c.req.param('sec')}">${texto}</a></p>`;
    return c.html(pagina(Object.entries(salidas).map(enlace).join('')));
  });
  api.page('/sitio/identidad/fin', (c) => c.html(pagina('<p>Ya podés volver a la aplicación.</p>')));
}
