import type { StateName } from '../navigation/states';
import type { Mandatos } from '../user/user.model';
import type { LoginAnswer } from './login.resource';

/** Where a session begins: the first rule that applies decides. */
export function firstScreen(answer: LoginAnswer, after: 'login' | 'cambioClave'): [state: StateName, params?: object] {
  const { cuentas, debeFirmarTyC, firmaItem, firmaPrimerIngreso, onboardingNuevaCuenta } = answer;
  const tipo = String(answer.tipo);

  if (tipo === '2' && debeFirmarTyC) {
    const segundoFactor = firmaItem?.estadoSegunfoFactor === 'ACTIVO' ? 'activo' : 'inactivo';
    return [`banca.primer-ingreso.tyc-${segundoFactor}`];
  }
  if (tipo === '2' && firmaPrimerIngreso) {
    return [`banca.primer-ingreso.tyc-${firmaPrimerIngreso.operadorAptoFirma ? 'inactivo' : 'firmantes-pendientes'}`];
  }
  if (onboardingNuevaCuenta && onboardingNuevaCuenta.visto !== true && (cuentas || after === 'login')) {
    return ['banca.adhesion.vincularCuentas'];
  }
  if (!cuentas) return ['banca.cuentas', { login: true, mensaje: answer.mensajeCuentas }];
  if (tipo === '1' || (tipo === 'persona' && after === 'cambioClave')) return ['migrado'];
  if (tipo !== 'persona' && after === 'login' && hayMandatos(answer.alertaMandatos)) return ['mandatos'];
  return ['banca.cuentas', { login: true }];
}

const hayMandatos = (mandatos?: Mandatos | null) => !!(mandatos?.mandatosVencidos?.length || mandatos?.mandatosProximos?.length);
