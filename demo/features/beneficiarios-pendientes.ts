/*
 * Lets a company's signers add the beneficiaries that the bank proposes to their address book, or
 * discard them. The pending set belongs to the customer, so its operators share it, and both
 * actions take entries out through `sacar`. To confirm, the client first asks `firma` for a
 * challenge and an operation id, then sends both back with the chosen entries.
 */
import type {
  CuentaTerceroPendiente,
  TransferenciasTercerosService as Terceros,
} from '../../src/app/transferencias/transferencias.service';
import { Api, Bank, Cliente, Usuario, cbu, conGuiones, cuit, refuse, stateOf } from '../ground';
import { externos } from './transferencias';

const RUTA = '/privado/transferenciaCuentasTerceros';
const nombres = ['Transportes Paraná', 'Álvarez Hermanos', 'Ñandú Envases', 'Imprenta Colón', 'Distribuidora Norte', 'Metalúrgica Oeste'];

/**
 * Each customer starts with its own six entries, with ids 601 to 606.
 */
const pendientes = stateOf<Cliente, Set<CuentaTerceroPendiente>>(
  () => new Set(nombres.map((benficiario, i) => ({ id: 601 + i, benficiario, cbu: cbu('0720034', String(88_100 + i)) }))),
);

/** The beneficiaries that the bank proposes to a company. */
export function beneficiariosPendientes(api: Api, bank: Bank): void {
  const { cliente: molinos } = bank.habituales.bruno;
  const factor = 'TARJETA_COORDENADAS';
  bank.operador(molinos, '22000201', 'Mauro Leiva', 'Agenda beneficiarios con la contraseña en lugar de su tarjeta', {
    factor,
    byPass: true,
  });
  bank.operador(molinos, '22000202', 'Nélida Oro', 'Firmante con la tarjeta de coordenadas sin activar', {
    factor,
    factorImpedido: 'INACTIVO',
  });

  /** Removes the chosen beneficiaries from the list. */
  function sacar({ cliente, firmante }: Usuario, elegidos: CuentaTerceroPendiente[]): CuentaTerceroPendiente[] {
    // Throws before the list is touched, so an operator who cannot sign removes nothing.
    if (!firmante) refuse('El operador no está habilitado para firmar.');
    const lista = pendientes(cliente);
    // Matches by id because the request holds copies, and returns the bank's own entries. `delete`
    // runs inside the filter on a copied list; an entry that is already gone is skipped, so a
    // repeated request yields an empty array.
    return [...lista].filter((pendiente) => elegidos.some(({ id }) => id === pendiente['id']) && lista.delete(pendiente));
  }

  api.get<Terceros['transferenciaCuentasTerceros']>(`${RUTA}/TransferenciaCuentasTerceros`, ({ usuario }) => {
    const lista = [...pendientes(usuario.cliente)];
    return lista.length ? { listCuentaTercerosPendientesDTO: lista } : { errorMessage: 'No tenés beneficiarios pendientes por agendar.' };
  });

  api.post<Terceros['transferenciaCuentasTercerosEliminar']>(`${RUTA}/TransferenciaCuentasTercerosEliminar`, ({ usuario, body }) => {
    sacar(usuario, body.cuentasTercerosPendientes);
  });

  api.get<Terceros['tieneSegundoFactor']>(`${RUTA}/firma`, ({ usuario }) => ({
    ...bank.factor.solicitar(usuario),
    idOperacion: bank.operaciones.anotar(usuario, { tipo: 0, descripcion: 'ALTA DE BENEFICIARIOS', estado: 'Confirmada' }).id,
  }));

  api.post<Terceros['transferenciaCuentasTercerosConfirmar']>(`${RUTA}/TransferenciaCuentasTercerosConfirmar`, ({ usuario, body }) => {
    const operacion = bank.operaciones.buscarPendiente(usuario, body.operacion.idOperacion);
    // Signing comes before `sacar`, so a refusal here leaves the pending list as it was.
    bank.operaciones.firmarYActivar(usuario, operacion, body.operacion);
    // Inside the loop `cbu` is the entry's number and hides the imported function.
    for (const { id, benficiario: beneficiario, cbu } of sacar(usuario, body.beneficiarios)) {
      // Builds the CUIT from the id: entry 601 gets the number 70000601.
      const redes = { titular: beneficiario.toUpperCase(), cuit: cuit('30', `70000${id}`), banco: 'Banco Austral' };
      externos(usuario.cliente).push({
        idCuentaTercero: Number(id),
        beneficiario,
        cbu: conGuiones(cbu),
        tipoCuit: 1,
        cuit: redes.cuit,
        redes,
      });
    }
    return { errorCode: 0, errorMessage: 'Los beneficiarios fueron agregados a tu agenda.' };
  });
}
