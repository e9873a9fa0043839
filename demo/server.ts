import type { Hono } from 'hono';
import * as features from './features';
import type { Bank } from './ground';
import { Api } from './ground/api';

/** Lets every feature add its customers, data and paths to the bank. `notas` has each feature's hints, which `start.ts` prints. */
export function createServer(bank: Bank): { server: Hono; notas: Map<string, string[]> } {
  const api = new Api(bank);
  const notas = new Map<string, string[]>();
  const cerrar = (grupo: string) => {
    for (const usuario of bank.usuarios) usuario.grupo ??= grupo;
    notas.set(grupo, bank.notas.splice(0));
  };
  cerrar('habituales');
  for (const [name, feature] of Object.entries(features)) {
    feature(api, bank);
    cerrar(name);
  }
  return { server: api.server(), notas };
}
