import { User, esPersonaFisica } from '../core/user/user.model';
import { sinGuiones } from '../shared/textos';
import type { DetalleCBU } from './cuentas/terceros-externos.service';

/** Tax numbers above this one belong to companies. */
const PERSONAS = 30_000_000_000;

export const esSociedad = (user: User) => user.tipo === 'empresa' && !esPersonaFisica(user);

/**
 * Whether the customer owns the destination account ("S" or "N"), by its holder's tax number; `undefined` if the number
 * isn't enough to decide. A company owns the accounts under its own number; a natural person never owns a company's account.
 */
export function titularidad({ titulares }: DetalleCBU, user: User, adherenteCUIT?: string | number | null): 'S' | 'N' | undefined {
  const cuit = numero(titulares?.[0]?.idTributario);
  if (!cuit) return undefined;
  if (!esSociedad(user)) return cuit > PERSONAS ? 'N' : undefined;
  if (!numero(adherenteCUIT)) return undefined;
  return cuit === numero(adherenteCUIT) ? 'S' : 'N';
}

const numero = (cuit?: string | number | null) => Number(sinGuiones(cuit));
