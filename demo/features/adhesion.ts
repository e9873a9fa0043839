/*
 * Sets up a customer with an account still to be linked, then serves the list of links and its
 * changes. The state is `sinVincular` on each account: the list shows it negated, the post writes
 * it and the function in `alIngresar` reads it.
 */
import type { AdhesionService as Adhesion } from '../../src/app/adhesion/adhesion.service';
import { Api, Bank, cuentaVisible, simbolo } from '../ground';

export function adhesion(api: Api, bank: Bank): void {
  const sara = bank.persona('31000003', 'Sara Vega', 'Cuenta nueva para vincular', { saldos: [['CC$', 9_300_000]] });
  bank.abrirCuenta(sara.cliente, 'CA$').sinVincular = true;
  // Reads the flags when called, not at set-up, so it yields an empty object once no account is
  // unlinked.
  bank.alIngresar.push(({ cuentas }) =>
    cuentas.some(({ sinVincular }) => sinVincular) ? { onboardingNuevaCuenta: { visto: false } } : {},
  );

  api.get<Adhesion['obtenerListado']>('/privado/adherentes/findCuentasVinculadasIndividuo', ({ usuario }) => ({
    listaCuentasVinculadasIndividuo: usuario.cuentas.map((cuenta) => ({
      id: cuenta.id,
      descripcion: cuentaVisible(cuenta).descripcionLarga,
      moneda: simbolo(cuenta),
      numero: cuenta.cuentaFormateada,
      vinculada: !cuenta.sinVincular,
    })),
  }));

  api.post<Adhesion['save']>('/privado/adherentes/vincularCuentasIndividuo', ({ usuario, body }) => {
    // The flag is the opposite of the request: `vinculada: false` stores true.
    for (const { id, vinculada } of body) bank.cuentaPropia(usuario, id).sinVincular = !vinculada;
    return { errorCode: 0 };
  });

  api.get<Adhesion['obtenerCUIT']>('/privado/adherentes/getCUIT', ({ usuario }) => ({ cuit: usuario.cliente.cuit }));
}
