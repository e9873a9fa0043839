import { Ng2StateDeclaration } from '@uirouter/angular';
import { adhesionStates } from './adhesion/adhesion.states';
import { administracionUsuarioStates } from './administracion-usuario/administracion-usuario.states';
import { altaDeAdherenteStates } from './alta-de-adherente/alta-de-adherente.states';
import { autenticacionStates } from './autenticacion/autenticacion.states';
import { blanqueoDeClaveStates } from './blanqueo-de-clave/blanqueo-de-clave.states';
import { claveMovilStates } from './clave-movil/clave-movil.states';
import { coreStates } from './core/core.states';
import { cuentasStates } from './cuentas/cuentas.states';
import { debinStates } from './debin/debin.states';
import { loginStates } from './login/login.states';
import { primerIngresoStates } from './primer-ingreso/primer-ingreso.states';
import { transferenciasStates } from './transferencias/transferencias.states';

/** Every screen there is. A screen's code loads when it is first entered; what stands here is only its name and address. */
export const states: Ng2StateDeclaration[] = [
  ...adhesionStates,
  ...administracionUsuarioStates,
  ...altaDeAdherenteStates,
  ...autenticacionStates,
  ...blanqueoDeClaveStates,
  ...claveMovilStates,
  ...coreStates,
  ...cuentasStates,
  ...debinStates,
  ...loginStates,
  ...primerIngresoStates,
  ...transferenciasStates,
];
