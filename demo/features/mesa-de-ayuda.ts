/*
 * Answers the help desk's hash request with a new random UUID each time, and all chat paths with
 * one fixed page.
 */
import { randomUUID } from 'node:crypto';
import type { Api } from '../ground';

export function mesaDeAyuda(api: Api): void {
  api.get('/privado/mesaayuda/findJsonHash', () => ({ jsonHash: randomUUID() }));
  api.page('/chat/*', (c) => c.html('<h1>Chat de la mesa de ayuda</h1>'));
}
