/*
 * Assigns, moves and removes the aliases of accounts, with a signature for each change. Both
 * posting routes end in `cambiar`. Signing an alias that another account of the customer holds
 * changes nothing and returns a question; the client confirms through the reassigning route with
 * `reasigna` set.
 */
import type { AliasService as Service, FirmaAlias, RespuestaAlias } from '../../src/app/alias/alias.service';
import { Api, Bank, Usuario, cuentaVisible } from '../ground';

export function alias(api: Api, bank: Bank): void {
  bank.permitir({ admAliasCta: ['Ingresar'] });
  // Leaves these two customers with an account that has no alias.
  for (const { cuentas } of [bank.habituales.bruno, bank.habituales.elena]) cuentas[2].alias = undefined;

  api.get('/privado/administraralias/cuentas', ({ usuario }) => ({
    cuenta: usuario.cuentas
      .filter(({ sinVincular }) => !sinVincular)
      .map((cuenta) => ({ ...cuentaVisible(cuenta), idAlias: cuenta.alias && Number(cuenta.id), idCtaReasigna: cuenta.id })),
  }));

  api.get<Service['solicitarFirma']>('/privado/administraralias/solicitarFirma', ({ usuario, params }) => {
    bank.cuentaPropia(usuario, params.idCuenta);
    return bank.factor.solicitar(usuario);
  });

  // `reasigna` stands after the spread, so it overrides whatever the body says and this route
  // can't move an alias unasked.
  api.post<Service['firmar']>('/privado/administraralias/firmar', ({ usuario, body }) => cambiar(usuario, { ...body, reasigna: false }));
  api.post<Service['reasignar']>('/privado/administraralias/reasignar', ({ usuario, body }) => cambiar(usuario, body));

  function cambiar(usuario: Usuario, { accion, alias = '', idCuenta, reasigna, data2dofactor }: FirmaAlias): RespuestaAlias {
    bank.factor.exigir(usuario, data2dofactor);
    const cuenta = bank.cuentaPropia(usuario, idCuenta);
    // Removal needs no alias in the request, so it is settled before the search for an owner.
    if (accion === 3) {
      cuenta.alias = undefined;
      return { eliminarResponse: { errorCode: 0, mensaje: 'El alias fue eliminado con éxito.' } };
    }
    const duena = bank.cuenta(alias);
    // `includes` compares objects by identity: an owner outside the customer's own list means that
    // the alias is taken.
    if (duena && !usuario.cuentas.includes(duena)) {
      return { asignarResponse: { errorCode: 2, errorKeyMessage: 'El alias ya está en uso. Elija otro.' } };
    }
    if (duena && !reasigna) {
      const mensaje = `El alias pertenece a su cuenta ${duena.cuentaFormateada}. ¿Desea reasignarlo?`;
      return { asignarResponse: { errorCode: 0, reasigna: true, idAlias: Number(duena.id), mensaje } };
    }
    // Cleared before the alias is set, so that it doesn't name two accounts. The order also
    // matters if the owner is the target account itself: the other way round, its alias would be
    // lost.
    if (duena) duena.alias = undefined;
    cuenta.alias = alias;
    return { asignarResponse: { errorCode: 0, mensaje: 'El alias fue asignado con éxito.' } };
  }
}
