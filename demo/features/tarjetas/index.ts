/*
 * Sets up the card features on one shared `Api` and `Bank`: it grants a permission, adds two demo
 * customers and a note, then registers the credit, debit and cabal handlers.
 */
import type { Api, Bank } from '../../ground';
import { cabal } from './cabal';
import { cartera } from './cartera';
import { credito } from './credito';
import { debito } from './debito';

export function tarjetas(api: Api, bank: Bank): void {
  bank.permitir({ saldosMovimientos: ['ingresar'] });
  // Empties both lists in the stored wallet, so this customer's request for debit cards ends in
  // `noData`.
  Object.assign(cartera(bank.persona('39100001', 'Nora Quiroga', 'No tiene tarjetas').cliente), { creditos: [], debitos: [] });
  bank.persona('39100002', 'Omar Ledesma', 'Con los cambios y la reposición de tarjetas deshabilitados', {
    respuesta: { componentesDeshabilitados: ['cambioClaseTarjetaDebito', 'solicitudResposicionTarjeta', 'consultarDisponibles'] },
  });
  bank.notas.push('Todas las tarjetas, también las que faltan habilitar, vencen en 12/30 y tienen el código 123.');

  credito(api, bank);
  debito(api, bank);
  cabal(api, bank);
}
