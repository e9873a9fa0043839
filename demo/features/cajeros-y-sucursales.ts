/*
 * Serves cash machines near a point and single branches by id. The machine list is built once when
 * the module loads: one machine for each branch, followed by three fixed ones, and the handlers
 * only read it.
 */
import type { CajeroResource } from '../../src/app/cajeros-y-sucursales/cajeros/cajero.resource';
import { Api, aMenosDe, refuse, sucursales } from '../ground';

const completo = { reconoceCheques: true, tactil: true, braile: true, voice: true, lectoraChip: true, depositoSinTarjeta: true };

/**
 * The features depend on the parity of the branch id: 3 % 2 is 1, so branch 3 gets everything in
 * completo, while branch 4 gets only the chip reader.
 */
const propios = sucursales.map(({ id, calleDomicilio, numeroDomicilio, localidad, provincia, latitude, longitude }) => ({
  id, codigo: '9317', direccion: `${calleDomicilio} ${numeroDomicilio}`, ciudad: localidad, provincia, latitude, longitude,
  ...(id % 2 ? completo : { lectoraChip: true }),
})); // prettier-ignore

const deLaRed = (id: number, direccion: string, latitude: number, longitude: number) => ({
  id, codigo: '0011', direccion, ciudad: 'Buenos Aires', provincia: 'Capital Federal', latitude, longitude, multimedia: true,
}); // prettier-ignore

const todos = [
  ...propios,
  deLaRed(11, 'Florida 520', -34.6009, -58.3752),
  deLaRed(12, 'Av. Santa Fe 2100', -34.5955, -58.3975),
  deLaRed(13, 'Av. Cabildo 1900', -34.5632, -58.4553),
];

export function cajerosYSucursales(api: Api): void {
  api.get<CajeroResource['getByLocation']>('/publico/cajero/cercanos/:lat/:lon/:delta', ({ params }) => todos.filter(aMenosDe(params)));

  // The id in the path is text, so the branch id is turned into text before the strict comparison.
  api.get(
    '/publico/sucursales/:id',
    ({ params }) => sucursales.find(({ id }) => String(id) === params['id']) ?? refuse('La filial no existe.'),
  );
}
