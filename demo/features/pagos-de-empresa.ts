/*
 * Serves a company's batch payments of salaries and cooperative surplus, together with the
 * beneficiary lists that feed them. Each payment route reshapes its body into a `Lote` and hands
 * it to `crear`, which validates the batch and registers one operation for the total. Lines passed
 * through `enElBanco` first carry an account of this bank and are credited; lines without an
 * account are only part of the debit. The employees and their accounts are created while the
 * routes are registered.
 */
import type { PagoExcedentesResource as Excedentes } from '../../src/app/pago-excedentes/pago-excedentes.resource';
import type { PagoHaberesResource as Haberes } from '../../src/app/pago-haberes/pago-haberes.resource';
import type { CuentasBeneficiariosService as Beneficiarios } from '../../src/app/transferencias/cuentas/cuentas-beneficiarios.service';
import { Beneficiario, numeroFormateado } from '../../src/app/transferencias/cuentas/beneficiario';
import type { TransferenciasTercerosService as Terceros } from '../../src/app/transferencias/transferencias.service';
import { Api, Bank, Cliente, Cuenta, Usuario, cbu, cuentaVisible, cuit, formatCents, refuse, simbolo, toCents } from '../ground';
import { beneficiario } from './transferencias';

/**
 * The position in this list drives the test data: both employee lists use it to build numbers and
 * to decide which fields are missing. Inserting a name in the middle shifts those cases to other
 * people.
 */
const nombres = [
  'Valeria Quiroga', 'Andrés Bustos', 'Micaela Farías', 'Joaquín Ledesma', 'Camila Arce', 'Ramiro Ibarra', 'Noelia Cabral',
  'Esteban Juárez', 'Paula Godoy', 'Lautaro Medina', 'Daniela Ojeda', 'Gustavo Pereyra', 'Inés Roldán', 'Facundo Suárez',
  'Teresa Villalba', 'Hernán Acosta', 'Silvia Navarro', 'Omar Zárate', 'Karina Duarte', 'Walter Escobar', 'Belén Herrera',
  'Ulises Maidana', 'Rocío Tello',
]; // prettier-ignore

/** Employees with an account in another bank. Some were saved without a CUIT or without its type. */
const enOtrosBancos: Beneficiario[] = nombres.map((nombre, i) => ({
  idCuentaTercero: 7100 + i,
  beneficiario: nombre,
  cbu: cbu(i === 3 ? '0000003' : '2850001', String(4_471_000 + i)),
  tipoCuit: [2, 0, 2][i] ?? 2,
  cuit: i === 1 || i === 2 ? '' : cuit('27', String(41_900_100 + i)),
  legajo: i % 3 ? undefined : 200 + i,
}));

/** One payment of a batch. `cuenta` is set if the beneficiary's account is in this bank. */
interface Linea {
  /**
   * Units as text that `Number` can read, with a decimal point.
   */
  monto: string;
  beneficiario: string | null;
  cuenta?: Cuenta;
}

/**
 * Payments of salaries and of a cooperative's surplus, and a company's beneficiaries. Payments to suppliers are in
 * `transferencias.ts`: for the bank they are transfers.
 */
export function pagosDeEmpresa(api: Api, bank: Bank): void {
  const funciones = ['ingresar', 'confeccionar', 'confirmar', 'firmar', 'enviarFirma'];
  bank.permitir({
    payroll: funciones,
    payrollOtherBanks: funciones,
    paymentProviders: funciones,
    paymentProvidersOther: funciones,
    pagoExcedentes: ['ingresar'],
  });

  // Kept as an object because the routes below recognise the cooperative by identity, not by its
  // number.
  const cooperativa = bank.empresa('1900', 'Cooperativa de Trabajo La Espiga Ltda.');
  bank.abrirCuenta(cooperativa, 'CC$', 9_500_000);
  bank.operador(cooperativa, '21900001', 'Nora Funes', 'Cooperativa de trabajo con dos cuentas corrientes: paga excedentes');
  bank.operador(cooperativa, '21900002', 'Saúl Ponce', 'Cooperativa de trabajo: sin segundo factor', { factorImpedido: 'NINGUNO' });
  api.get<Terceros['esCooperativaDeTrabajo']>('/privado/haberes/esCooperativaDeTrabajo', ({ usuario }) => ({
    esCooperativaDeTrabajo: usuario.cliente === cooperativa,
  }));

  /** These employees have an account in this bank and never log in. */
  const empleados = nombres.map((nombre, i) => {
    // Zero is enough, as these clients never start a payment; they only receive.
    const limites = { $: 0, U$S: 0 };
    const cliente: Cliente = { nombre, cuit: cuit('27', String(41_900_100 + i)), tipoDocumento: '01', cuentas: [], limites };
    bank.clientes.push(cliente);
    // The third employee is the only one with a dollar account, so including that account in a
    // batch paid from pesos triggers the currency refusal in `crear`.
    return bank.abrirCuenta(cliente, i === 2 ? 'CAU$S' : 'CA$');
  });
  // `map` passes the position as `i`, which decides the optional fields left out. Position 0 has
  // alias, CUIT and file number 100; position 6 has CUIT and file number 106 but no alias;
  // position 4 has no account type description.
  const empleado = (cuenta: Cuenta, i: number): Beneficiario => ({
    ...beneficiario(cuenta),
    descripcionTipoCuenta: i === 4 ? undefined : cuentaVisible(cuenta).descripcionLarga,
    cbuAlias: i % 4 ? undefined : cuenta.alias,
    cuit: i % 2 ? undefined : cuenta.cuit,
    legajo: i % 3 ? undefined : 100 + i,
  });
  // Cycles through a present, an empty and an undefined CUIT, so that screens meet all three. Only
  // every third supplier has a file number and mail, the latter with two addresses in one string.
  const proveedor = (cuenta: Cuenta, i: number): Beneficiario => ({
    ...beneficiario(cuenta),
    cuit: [cuenta.cuit, '', undefined][i % 3],
    legajo: i % 3 ? undefined : `P-${10 + i}`,
    mail: i % 3 ? '' : 'cobranzas@example.com;ventas@example.com',
  });

  api.get<Beneficiarios['cuentasTercerosGenerico']>('/privado/cuentas/cuentasTercerosGenerico/:tipoTransf', ({ usuario, params }) => {
    if (usuario.tipo === 'persona') return { cuentasTerceros: empleados.slice(0, 3).map(empleado) };
    // The company's own accounts follow the 23 employees, so their positions start at 23, and that
    // decides which optional fields they show.
    if (params.tipoTransf !== '2') return { cuentasTerceros: [...empleados, ...usuario.cuentas].map(empleado) };
    const { lucia, marcos, bruno } = bank.habituales;
    return { cuentasTerceros: [lucia, marcos, bruno].flatMap(({ cuentas }) => cuentas).map(proveedor) };
  });
  api.get<Beneficiarios['getCBUsTerceros']>('/privado/cuentas/cBUsTerceros/1', () => ({ cuentasTerceros: enOtrosBancos }));

  // Resolves the destination before the batch reaches `crear`, so one unknown account refuses the
  // whole batch.
  const enElBanco = (linea: Linea & Partial<Beneficiario>): Linea => ({
    ...linea,
    cuenta: bank.cuenta(numeroFormateado(linea)) ?? refuse('La cuenta destino no existe.'),
  });

  /** Debits the total once, and credits each account of this bank with its own amount. */
  function crear(usuario: Usuario, conFirma: string, lote: Lote) {
    const { tipo, descripcion, diaPago, lineas } = lote;
    const origen = bank.cuentaPropia(usuario, lote.idCuentaOrigen);
    // Amounts are compared as cents to keep decimals from spoiling the equality below: 1500.50 and
    // 499.50 give 150050 + 49950 = 200000, which matches a total of 2000.
    const centavos = (monto: string | number) => toCents(Number(monto));
    const importe = centavos(lote.montoTotal);
    const suma = lineas.reduce((total, { monto }) => total + centavos(monto), 0);
    // At most 20 payments, so selecting all 23 employees is refused. The comparison also fails for
    // NaN, which catches an amount that is not a number.
    if (lineas.length > 20 || !lineas.every(({ monto }) => centavos(monto) > 0)) refuse('El lote no es válido.');
    if (importe !== suma) refuse('El monto total no coincide con la suma de los pagos.');
    // The whole batch counts against the limit, in the currency of the account that pays.
    if (importe > usuario.cliente.limites[simbolo(origen)]) refuse('El monto supera el límite diario.');
    // Lines without an account of this bank have no currency to compare and are skipped.
    if (lineas.some(({ cuenta }) => cuenta && cuenta.moneda !== origen.moneda)) refuse('Las cuentas deben ser de igual moneda.');
    const creditos = lineas.flatMap(({ cuenta, monto }) => (cuenta ? [{ cuenta, importe: centavos(monto) }] : []));
    // With 100.00 to an account here and 50.00 elsewhere, the entries are -15000 and +10000: the
    // debit covers both payments, the credits only the first.
    const partidas = [{ cuenta: origen, importe: -importe }, ...creditos];
    // The number in front keeps the keys distinct; without it, two payments to the same
    // beneficiary would collapse into one entry.
    const atributos = Object.fromEntries(
      lineas.map(({ beneficiario, monto }, i) => [`${i + 1}. ${beneficiario}`, `${simbolo(origen)} ${formatCents(centavos(monto))}`]),
    );
    const operacion = { tipo, descripcion, importe, origen, partidas, diaPago, atributos, cantidad: lineas.length };
    return bank.operaciones.crear(usuario, operacion, conFirma);
  }

  const haberes = { tipo: 10, descripcion: 'PAGO DE HABERES' };
  // A single payment is a batch of one: the body serves as both header and line, and its own
  // amount is the total.
  api.post<Haberes['save']>('/privado/haberes/pago', ({ usuario, body }) =>
    crear(usuario, 's', { ...haberes, ...body, montoTotal: body.monto, diaPago: body.fechaPago, lineas: [enElBanco(body)] }),
  );
  api.post<Haberes['saveHaberes']>('/privado/haberes/pagoMismoBanco/:conFirma', ({ usuario, params, body }) =>
    crear(usuario, params.conFirma, { ...haberes, ...body, diaPago: body.fechaDePago, lineas: body.pagoHaberesDto.map(enElBanco) }),
  );
  // Type 8 has to follow the spread of `haberes`, which carries type 10. The lines skip
  // `enElBanco`, so `crear` makes no credits for them and checks no currency.
  api.post<Haberes['diferidaHaberes']>('/privado/haberes/pagoHaberesDiferido/:conFirma', ({ usuario, params, body }) =>
    crear(usuario, params.conFirma, { ...haberes, ...body, tipo: 8, lineas: body.pagoHaberesDiferidoDto }),
  );
  api.post<Excedentes['generarOperacionExcedentes']>('/privado/haberes/pagoExcedente/:conFirma', ({ usuario, params, body }) => {
    // Same identity test as the one behind `esCooperativaDeTrabajo`, repeated here so that the
    // refusal does not depend on the caller having asked first.
    if (usuario.cliente !== cooperativa) refuse('La operación sólo está habilitada para Cooperativas de Trabajo.');
    const lineas = body.pagoExcedenteDto.map(enElBanco);
    return crear(usuario, params.conFirma, { tipo: 10, descripcion: 'PAGO DE EXCEDENTE', ...body, diaPago: body.fechaDePago, lineas });
  });
}

/**
 * What `crear` needs from every route. The spread bodies supply the origin account, and the routes
 * rename their own date and total fields to these names where they differ.
 */
interface Lote {
  tipo: number;
  descripcion: string;
  idCuentaOrigen: string;
  montoTotal: string | number;
  diaPago?: string;
  lineas: Linea[];
}
