/*
 * Links the alias states to their screens, loaded by dynamic import.
 */
import { branch, screen } from '../core/navigation/states';
import type { RespuestaDesafio } from '../segundo-factor';
import type { CuentaAlias } from './alias.service';
import type { CambioAlias, SeleccionAlias } from './cambio-alias';

/**
 * The form and the signature cannot work without the selected account, so each declares its
 * parameter with `needs` and names the list beside it. The list can open with no parameters, since
 * `aliasList` is optional.
 */
export const aliasStates = {
  'banca.alias': branch('/alias'),
  'banca.alias.listado': screen<{ aliasList?: CuentaAlias[] }>('/lista', () => import('./alias.ctrl').then((m) => m.AliasCtrl)),
  'banca.alias.administracion': screen<{ data: SeleccionAlias }>('/', () =>
    import('./administracion-alias.ctrl').then((m) => m.AdministracionAliasCtrl),
  ).needs('data', 'banca.alias.listado'),
  'banca.alias.segundoFactor': screen<{ response: RespuestaDesafio; dataAlias: CambioAlias }>('/', () =>
    import('./segundo-factor-alias.ctrl').then((m) => m.SegundoFactorAliasCtrl),
  ).needs('dataAlias', 'banca.alias.listado'),
};
