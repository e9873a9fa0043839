import type { User } from '../core/user/user.model';
import type { DetalleCBU } from './cuentas/terceros-externos.service';

/** Tax numbers above it are those of companies. */
const PERSONAS = 30_000_000_000;

/**
 * Whether the destination is the customer's own, where its holder's tax number decides it: "S" or "N". A company owns
 * what stands under its own number; a natural person no company's account.
 */
export function titularidad({ titulares }: DetalleCBU, user: User): 'S' | 'N' | undefined {
  const cuit = titulares?.[0]?.idTributario;
  if (!cuit) return undefined;
  const esPersonaJuridica = user.tipo === 'empresa' && Number(user.bupAdherenteTipoDocumento) >= 19;
  if (esPersonaJuridica) return Number(cuit) === Number(user.cuitEmpresa) ? 'S' : 'N';
  return Number(cuit) > PERSONAS ? 'N' : undefined;
}
