/*
 * Turns the answer to a login or a password change into the screen the session opens with.
 * `firstScreen` asks `termsScreen` before its own rules, so unsigned terms win over them.
 * `PrimerIngresoService` calls `termsScreen` by itself and keeps the result to hold other screens
 * back, so a change there affects both.
 */
import type { StateName } from '../navigation/states';
import type { Mandatos } from '../user/user.model';
import type { LoginAnswer } from './login.resource';

/** The first screen of a company that still has to sign the terms. */
export function termsScreen({ tipo, debeFirmarTyC, firmaItem, firmaPrimerIngreso }: LoginAnswer): StateName | undefined {
  if (String(tipo) !== '2') return undefined;
  // Without a `firmaItem` the result is 'inactivo'.
  if (debeFirmarTyC) return `banca.primer-ingreso.tyc-${firmaItem?.estadoSegunfoFactor === 'ACTIVO' ? 'activo' : 'inactivo'}`;
  if (!firmaPrimerIngreso) return undefined;
  return `banca.primer-ingreso.tyc-${firmaPrimerIngreso.operadorAptoFirma ? 'inactivo' : 'firmantes-pendientes'}`;
}

/** Where a session begins: the first rule that applies decides. */
export function firstScreen(answer: LoginAnswer, after: 'login' | 'cambioClave'): [state: StateName, params?: object] {
  const { cuentas, onboardingNuevaCuenta } = answer;
  const tipo = String(answer.tipo);
  const terms = termsScreen(answer);

  if (terms) return [terms];
  // An answer without `cuentas` gets this screen only after a login; after 'cambioClave' it falls
  // through to the next rule, which passes on `mensajeCuentas`.
  if (onboardingNuevaCuenta && onboardingNuevaCuenta.visto !== true && (cuentas || after === 'login')) {
    return ['banca.adhesion.vincularCuentas'];
  }
  if (!cuentas) return ['banca.cuentas', { login: true, mensaje: answer.mensajeCuentas }];
  if (tipo === '1' || (tipo === 'persona' && after === 'cambioClave')) return ['migrado'];
  if (tipo !== 'persona' && after === 'login' && hayMandatos(answer.alertaMandatos)) return ['mandatos'];
  return ['banca.cuentas', { login: true }];
}

const hayMandatos = (mandatos?: Mandatos | null) => !!(mandatos?.mandatosVencidos?.length || mandatos?.mandatosProximos?.length);
