/*
 * Serves prepaid top-ups: the customer's debit card, the catalogue of categories and companies,
 * the saved adhesions and the top-up itself. The routes that take a card number check it against
 * the one derived from the customer before they do anything else. A top-up only creates an
 * operation in the bank; its alActivar callback later calls cargar, which records it in the
 * adhesions that the other routes list, rename and delete.
 */
import type {
  Adhesion,
  Empresa,
  NuevaCarga,
  Recarga,
  CargaVirtualResource as Cargas,
} from '../../src/app/carga-virtual/carga-virtual.resource';
import type { TarjetaDebitoResource } from '../../src/app/shared/adhesiones/tarjeta-debito.resource';
import { Api, Bank, Cliente, Usuario, dia, formatCents, formatDay, hoy, noData, refuse, stateOf, toCents } from '../ground';

const SIN_TARJETA = '34120001';
const SIN_PASADO = '34120002';

/** True for the customer who starts without bills, adhesions, payment slips (VEP) and contributors (`contribuyentes`). */
export const sinPasado = ({ cuit }: Cliente) => cuit.includes(SIN_PASADO);

/**
 * The number is a fixed prefix plus the eight digits in the middle of the CUIT, so it needs no
 * storage: CUIT 20111111112 gives 5010410011111111. One document number has no card and is refused
 * here, which also stops every route that goes through exigirTarjeta.
 */
function tarjetaDe({ dni, cliente }: Usuario): string {
  return dni === SIN_TARJETA ? refuse('Usted no posee una tarjeta de débito habilitada.') : `50104100${cliente.cuit.slice(2, 10)}`;
}

/** Refuses the request if the debit card is not the customer's. */
export function exigirTarjeta(usuario: Usuario, numero: string): void {
  if (numero !== tarjetaDe(usuario)) refuse('La tarjeta de débito no es válida.');
}

const rubros = [
  { codigoRubro: 'TP', descripcionRubro: 'Telefonía prepaga' },
  { codigoRubro: 'TE', descripcionRubro: 'Transporte' },
  { codigoRubro: 'BI', descripcionRubro: 'Billeteras' },
  { codigoRubro: 'TV', descripcionRubro: 'Televisión prepaga' },
];

/**
 * Takes whole pesos and stores cents, with codes numbered from 01: fijos(500, 1500, 3000) gives 01
 * with 50000, 02 with 150000 and 03 with 300000. The leading zero is literal, so codes keep two
 * digits up to nine amounts.
 */
const fijos = (...pesos: number[]) => ({
  importesFijos: true,
  importesPosibles: pesos.map((monto, i) => ({ codigo: `0${i + 1}`, importe: monto * 100 })),
});

/**
 * Undefined is part of the type because the key comes from the request, which forces the reader to
 * handle an unknown category. The entries differ on purpose of shape: fixed amounts, an empty list
 * of amounts, or no amount fields at all.
 */
const empresas: Record<string, Empresa[] | undefined> = {
  TP: [
    { codigoEmpresa: '601', nombreEmpresa: 'Onda Móvil', ...fijos(500, 1500, 3000) },
    { codigoEmpresa: '602', nombreEmpresa: 'Telesur Prepago', importesFijos: false },
  ],
  TE: [{ codigoEmpresa: '618', nombreEmpresa: 'Tarjeta Sube', importesFijos: false, importesPosibles: [] }],
  BI: [{ codigoEmpresa: '640', nombreEmpresa: 'Billetera Andina' }],
  TV: [{ codigoEmpresa: '650', nombreEmpresa: 'Visión Satelital', ...fijos(800, 2400) }],
};

/**
 * The company and the top-ups are kept for the routes here; getAdhesiones leaves them out of its
 * answer.
 */
interface Adherida extends Adhesion {
  codigoEmpresa: string;
  recargas: Recarga[];
}

/**
 * The amount is in cents, so 150_000 stands for 1500 pesos.
 */
const recarga = (fecha: string, importe: number) => ({ fechaTransaccion: formatDay(fecha), importe: `$${formatCents(importe)}` });

/**
 * The routes and cargar change the returned array in place, so they depend on getting the same
 * array for a customer each time. Top-ups are listed newest first.
 */
const adhesiones = stateOf((cliente: Cliente): Adherida[] => sinPasado(cliente) ? [] : [
  { codigoEmpresa: '601', codigoUsuario: '1154846937', descripcionUsuario: 'Mi celular', recargas: [recarga(dia(-12), 150_000), recarga(dia(-41), 50_000)] },
  { codigoEmpresa: '601', codigoUsuario: '3414556677', recargas: [] },
  { codigoEmpresa: '618', codigoUsuario: '6061268012345678', descripcionUsuario: 'Colectivo', recargas: [recarga(dia(-5), 200_000)] },
]); // prettier-ignore

export function cargaVirtual(api: Api, bank: Bank): void {
  bank.permitir({ adhesionCargaCredito: ['ingresar'] });
  bank.persona(SIN_TARJETA, 'Nadia Ferrer', 'Sin tarjeta de débito');
  bank.persona(SIN_PASADO, 'Ramiro Godoy', 'Sin facturas, adhesiones ni contribuyentes');

  api.get<TarjetaDebitoResource['getTarjeta']>('/privado/cargaVirtual/tarjeta', ({ usuario }) => ({
    numeroTarjetaDebito: tarjetaDe(usuario),
  }));

  api.get<Cargas['getRubros']>('/privado/cargaVirtual/rubro/:numeroTarjeta', ({ usuario, params }) => {
    exigirTarjeta(usuario, params.numeroTarjeta);
    return { rubros };
  });

  api.get<Cargas['getEmpresas']>('/privado/cargaVirtual/empresas/:numeroTarjeta/:rubro', ({ usuario, params }) => {
    exigirTarjeta(usuario, params.numeroTarjeta);
    return { empresas: empresas[params.rubro] ?? noData() };
  });

  api.get<Cargas['getAdhesiones']>('/privado/cargaVirtual/adhesiones/:numeroTarjeta/:codigoEmpresa/:rubro', ({ usuario, params }) => {
    exigirTarjeta(usuario, params.numeroTarjeta);
    const suyas = adhesiones(usuario.cliente).filter(({ codigoEmpresa }) => codigoEmpresa === params.codigoEmpresa);
    if (!suyas.length) noData('No posee adhesiones para la empresa seleccionada.');
    // Copies just two fields, so the stored top-ups do not travel with the list.
    return { adhesiones: suyas.map(({ codigoUsuario, descripcionUsuario }) => ({ codigoUsuario, descripcionUsuario })) };
  });

  api.post<Cargas['modificarAnotacion']>('/privado/cargaVirtual/anotacionPersonal', ({ usuario, body }) => {
    // exigirAdhesion returns the stored object and not a copy, so this assignment is the whole
    // update.
    exigirAdhesion(usuario, body).descripcionUsuario = body.descripcionUsuario;
  });

  api.post<Cargas['getCargasEfectuadas']>('/privado/cargaVirtual/cargasEfectuadas', ({ usuario, body }) => {
    const { recargas } = exigirAdhesion(usuario, body);
    return recargas.length ? { recargas: { recargas } } : noData('No posee cargas efectuadas en el período.');
  });

  api.post<Cargas['eliminarAdhesion']>('/privado/cargaVirtual/eliminar', ({ usuario, body }) => {
    const suyas = adhesiones(usuario.cliente);
    // exigirAdhesion refuses a missing adhesion before splice runs. Without that, indexOf would
    // give -1 and splice would remove the last adhesion instead.
    suyas.splice(suyas.indexOf(exigirAdhesion(usuario, body)), 1);
  });

  // Both routes do the same work and differ in the letter, which is passed on to the operation.
  for (const conFirma of ['s', 'n']) {
    api.post<Cargas['saveOnly']>(`/privado/cargaVirtual/cargar/${conFirma}`, ({ usuario, body }) => {
      exigirTarjeta(usuario, body.numeroTarjetaDebito);
      const importe = toCents(body.monto);
      // Written as a negated comparison so that NaN is refused too; importe <= 0 would let it
      // through.
      if (!(importe > 0)) refuse('El monto no es válido.');
      const origen = bank.cuentaPropia(usuario, body.idCuentaOrigen);
      const atributos = { Empresa: body.nombreEmpresa, Identificador: body.numeroIdentificador ?? '-' };
      // Nothing is recorded yet. The adhesion changes when the operation runs this callback, so an
      // operation that is never activated leaves no trace in the list.
      const alActivar = () => cargar(usuario.cliente, body);
      return bank.operaciones.crear(usuario, { tipo: 54, descripcion: 'CARGA VIRTUAL', importe, origen, atributos, alActivar }, conFirma);
    });
  }
}

/**
 * The identifier alone is not the key: the same one may be saved for two companies.
 */
const buscar = (cliente: Cliente, empresa: string, identificador: string) =>
  adhesiones(cliente).find(({ codigoEmpresa, codigoUsuario }) => codigoEmpresa === empresa && codigoUsuario === identificador);

function exigirAdhesion(usuario: Usuario, clave: { numeroTarjeta: string; codigoEmpresa: string; codigoUsuario: string }): Adherida {
  exigirTarjeta(usuario, clave.numeroTarjeta);
  return buscar(usuario.cliente, clave.codigoEmpresa, clave.codigoUsuario) ?? refuse('La adhesión no existe.');
}

/** The first top-up saves its identifier as an adhesion. If the company asks for no identifier, the customer's CUIT is saved. */
function cargar(cliente: Cliente, { codigoEmpresa, numeroIdentificador, anotacionPersonal, monto }: NuevaCarga): void {
  // Uses || and not ??, so an empty identifier also falls back to the CUIT.
  const codigoUsuario = numeroIdentificador || cliente.cuit;
  const hecha = recarga(hoy(), toCents(monto));
  const adherida = buscar(cliente, codigoEmpresa, codigoUsuario);
  // Adding at the front keeps the newest top-up first. For an adhesion that exists, the note sent
  // with the top-up is ignored and the saved description stays.
  if (adherida) adherida.recargas.unshift(hecha);
  else adhesiones(cliente).push({ codigoEmpresa, codigoUsuario, descripcionUsuario: anotacionPersonal ?? '', recargas: [hecha] });
}
