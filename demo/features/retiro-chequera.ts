/*
 * Lists the people who may collect chequebooks for an account, and adds or removes them. Each
 * account has its own list in autorizados, and a change request leaves that list untouched. It
 * creates an operation whose alActivar callback edits the list when the operation is activated.
 */
import type { Autorizado, RetiroChequeraService as Service } from '../../src/app/retiro-chequera';
import { Api, Bank, Cuenta, refuse, stateOf } from '../ground';

const tiposDocumento = [
  { businessPK: '01', shortDescription: 'DNI', description: 'Documento Nacional de Identidad' },
  { businessPK: '02', shortDescription: 'LE', description: 'Libreta de Enrolamiento' },
  { businessPK: '03', shortDescription: 'LC', description: 'Libreta Cívica' },
];

const autorizados = stateOf<Cuenta, Autorizado[]>(() => []);

function autorizado(apellidoNombre: string, idTipoDoc: string | number, nroDoc: string | number): Autorizado {
  // The match is strict on businessPK, so '01' gives DNI while the number 1 is refused.
  const tipo = tiposDocumento.find(({ businessPK }) => businessPK === idTipoDoc) ?? refuse('El tipo de documento no es válido.');
  return { apellidoNombre, idTipoDoc, tipoDoc: tipo.shortDescription, DescripciontipoDoc: tipo.description, nroDoc };
}

export function retiroChequera(api: Api, bank: Bank): void {
  autorizados(bank.habituales.bruno.cuentas[0]).push(autorizado('Ana Sosa', '01', 20111222), autorizado('Raul Ledesma', '02', '8123456'));

  api.get<Service['findTiposDocumento']>('/privado/retiroChequera/findTiposDocumento', () => tiposDocumento);

  api.post<Service['getAutorizados']>('/privado/retiroChequera/findChequesAutorizados', ({ usuario, body }) => {
    const lista = autorizados(bank.cuentaPropia(usuario, body.accountId));
    // An empty list is answered with an object that has no autorizados key.
    return lista.length ? { autorizados: lista } : {};
  });

  api.post<Service['generarAutorizado']>('/privado/retiroChequera/generarAutorizado', ({ usuario, body }) => {
    const origen = bank.cuentaPropia(usuario, body.accountId);
    const persona = autorizado(body.apellidoNombre, body.tipoDoc, body.nroDoc);
    const alActivar = () => {
      const lista = autorizados(origen);
      // Document numbers come as numbers or strings, as the two seeded people show, so both sides
      // are converted before comparing.
      const lugar = lista.findIndex(({ nroDoc }) => String(nroDoc) === String(persona.nroDoc));
      // The old entry goes first, so an ALTA for a listed document replaces it instead of adding a
      // duplicate.
      if (lugar >= 0) lista.splice(lugar, 1);
      if (body.accion === 'ALTA') lista.push(persona);
    };
    const atributos = { Autorizado: persona.apellidoNombre, Documento: `${persona.tipoDoc} ${persona.nroDoc}` };
    const descripcion = `${body.accion} DE AUTORIZADO A RETIRAR CHEQUERAS`;
    return bank.operaciones.crear(usuario, { tipo: 66, descripcion, origen, atributos, alActivar }, body.conFirma);
  });
}
