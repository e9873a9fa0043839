/*
 * Gives a new random hash on each request, so a stored one doesn't match.
 */
import { randomUUID } from 'node:crypto';
import type { Hono } from 'hono';

export function mesaAyuda(api: Hono): void {
  api.get('/privado/mesaayuda/findJsonHash', (c) => c.json({ jsonHash: randomUUID() }));
}
