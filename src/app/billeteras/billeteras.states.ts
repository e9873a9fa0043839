/*
 * Maps the state names of the wallet section to URL paths and to controllers that are imported on
 * demand. The type argument of a screen is the shape of its parameters, which its controller reads
 * back through `screenParams` under the same state name. Unlinking runs through three of these
 * states: a list of institutions, the question in `desasociacionCuentas`, and the result in
 * `desasociacionCuentasMultiChoice`.
 */
import { branch, screen } from '../core/navigation/states';
import type { Institucion } from './billeteras.resource';
import type { Desasociacion } from './consentimientos/desasociacion';
import type { IngresoDinero } from './ingreso/ingreso-dinero';

/**
 * Two states share this loader, so both paths open the same controller. The import runs when the
 * function is called, not when the table is built.
 */
const menu = () => import('./billeteras.ctrl').then((m) => m.BilleterasCtrl);

/**
 * Controllers use these keys as literal texts in `go`, so a renamed key must be changed there too.
 */
export const billeterasStates = {
  'banca.billeteras': branch('/billeteras'),
  'banca.billeteras.menu': screen('/menu', menu),
  'banca.billeteras.misCuentas': screen('/billeteraMisCuentas', menu),
  'banca.billeteras.ingresoDinero': screen<{ data?: IngresoDinero }>('/ingresoDinero', () =>
    import('./ingreso/ingreso-dinero.ctrl').then((m) => m.BilleterasIngresoDineroCtrl),
  ),
  'banca.billeteras.cuentasAsociadas': screen('/billeteraCuentasAsociadas', () =>
    import('./consentimientos/cuentas-asociadas.ctrl').then((m) => m.BilleterasbancaCuentasAsociadasCtrl),
  ),
  'banca.billeteras.otorgados': screen<{ consentimientosOtorgados: Institucion[] }>('/consentimientoOt', () =>
    import('./consentimientos/otorgados.ctrl').then((m) => m.BilleterasOtorgadosCtrl),
  ).needs('consentimientosOtorgados', 'banca.billeteras.misCuentas'),
  'banca.billeteras.sinCuentasAsociadas': screen('/sinCuentasAsociadas', () =>
    import('./consentimientos/sin-cuentas-asociadas.ctrl').then((m) => m.BilleterasSinCuentasAsociadasCtrl),
  ),
  'banca.billeteras.desasociacionCuentas': screen<Desasociacion>('/desasociacionCuentas', () =>
    import('./consentimientos/desasociacion-cuenta.ctrl').then((m) => m.BilleterasDesasociacionCuentaCtrl),
  ).needs('listaCuentasDesasociar', 'banca.billeteras.menu'),
  // This screen unlinks the accounts when it opens, so going back must not open it again.
  'banca.billeteras.desasociacionCuentasMultiChoice': screen<Desasociacion>('/desasociacionCuentaMultipleChoice', () =>
    import('./consentimientos/desasociacion-resultado.ctrl').then((m) => m.BilleterasDesasociacionCuentaMultipleChoiceCtrl),
  )
    .once('listaCuentasDesasociar')
    .needs('listaCuentasDesasociar', 'banca.billeteras.menu'),
};
