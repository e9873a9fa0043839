/*
 * Sets up the eCheq service: permissions, sample operators and customers, past cheques, and the
 * routes for terms, accounts, beneficiaries and issuing. The terms, the enabled accounts and the
 * saved beneficiaries are kept per customer, and the routes read and change that same state.
 * Accepting the terms, enabling an account and issuing a cheque each create an operation, and
 * their effect waits for its activation. Lists and later steps of a cheque are registered by
 * `consultas` and `acciones`.
 */
import type { Beneficiario, EcheqResource as Resource } from '../../../src/app/echeq/echeq.resource';
import type { CuentasBeneficiariosService } from '../../../src/app/transferencias';
import { Api, Bank, Cliente, Cuenta, NuevaOperacion } from '../../ground';
import { conGuiones, cuentaVisible, cuit, dia, hoy, refuse, stateOf, sucursales, toCents } from '../../ground';
import { acciones, aceptaDepositos, bancarizado } from './acciones';
import { Parte, anotarEcheq, terceros, tipoDeDocumento } from './cartera';
import { consultas } from './consultas';
import { darPasado } from './pasado';

/**
 * The flag sits in an object so that it can be changed in place. Customers start with the terms
 * accepted; the setup below turns that off for two of them.
 */
const terminos = stateOf<Cliente, { aceptados: boolean }>(() => ({ aceptados: true }));

/** The accounts that eCheqs may be issued from: to begin with, the checking accounts in pesos. */
export const habilitadas = stateOf(({ cuentas }: Cliente) => new Set(cuentas.filter(({ descripcionCorta }) => descripcionCorta === 'CC$')));

/**
 * Beneficiaries are stored in the form the client receives, with hyphens in the number.
 */
const agendados = stateOf<Cliente, Beneficiario[]>(() => []);

/**
 * A number that starts with 3 counts as CUIT and gets type 1; any other gets type 2.
 */
const agendado = (parte: Parte): Beneficiario => ({
  razonSocial: parte.nombre,
  cuitCuil: conGuiones(parte.cuit),
  cuitCuilTipo: tipoDeDocumento(parte) === 'CUIT' ? '1' : '2',
});

/**
 * The spread comes first so that the long description and the hyphenated CBU replace what
 * `cuentaVisible` gives under those names.
 */
const conNombre = (cuenta: Cuenta) => {
  const visible = cuentaVisible(cuenta);
  return { ...visible, nombre: visible.descripcionLarga, cbu: conGuiones(cuenta.cbu) };
};

export function echeq(api: Api, bank: Bank): void {
  bank.permitir({
    habilitarCuentaEcheque: ['ingresar', 'firmar', 'enviarFirma'],
    emitirChequeElectronico: ['ingresar', 'confeccionar', 'firmar', 'enviarFirma', 'agregarBeneficiario'],
    consultaGestionECheq: [
      'ingresar', 'sign', 'sendToSign', 'aceptar', 'repudiar', 'endosar', 'depositar', 'ponerCustodia', 'rescatar',
      'anular', 'pedirDevolucion', 'anularDevolucion', 'aceptarDevolucion', 'noAceptarDevolucion',
    ],
    monex: ['sign', 'sendToSign'],
  }); // prettier-ignore

  const { bruno, elena } = bank.habituales;
  // The list spans several features: signing has one name for issuing and another for managing
  // cheques, so both are needed to stop this operator from signing.
  const sinPermisos = ['firmar', 'sign', 'ponerCustodia', 'agregarBeneficiario'];
  bank.operador(bruno.cliente, '25151001', 'Nora Quiroga', 'No firma, no pone en custodia ni agenda beneficiarios', { sinPermisos });
  const imprenta = bank.empresa('1510', 'Óscar Medina', { documento: '25151002', unipersonal: true });
  bank.operador(imprenta, '25151002', 'Óscar Medina', 'Aún no aceptó los términos del Echeq');
  const paula = bank.persona('35151003', 'Paula Acosta', 'Aún no aceptó los términos del Echeq').cliente;
  // These two customers begin from nothing: they must accept the terms and also enable an account
  // before they can issue.
  for (const cliente of [imprenta, paula]) {
    terminos(cliente).aceptados = false;
    habilitadas(cliente).clear();
  }

  // The set removes repeats, because several usual users may belong to one customer, who would
  // otherwise get the past cheques and beneficiaries more than once.
  const habituales = new Set(Object.values(bank.habituales).map(({ cliente }) => cliente));
  for (const cliente of habituales) darPasado(bank, cliente);
  // This person is saved as a beneficiary but is not among `terceros`, so choosing him shows the
  // refusal from `bancarizado`.
  const sinBanco = { nombre: 'ZAPATA HUGO', cuit: cuit('20', '15151515') };
  for (const cliente of [...habituales, imprenta, paula]) {
    const conocidos = [terceros.marta, sinBanco, bruno.cliente, terceros.aceros, elena.cliente];
    // Customers are compared by identity, so Bruno's and Elena's own customers do not get
    // themselves as beneficiaries.
    agendados(cliente).push(...conocidos.filter((parte) => parte !== cliente).map(agendado));
  }
  bank.notas.push(
    `Beneficiario nuevo: CUIT ${conGuiones(terceros.cerealera.cuit)} o el de cualquier cliente; no bancarizado: ${conGuiones(sinBanco.cuit)}`,
    'La caja de ahorro en pesos de una empresa no acepta depósitos; toda acción sobre el cheque de $ 13.130,00 es rechazada',
  );

  consultas(api, bank);
  acciones(api, bank);

  // An empty successful answer means that the terms are accepted; the refusal tells the client
  // that they are not.
  api.get<Resource['findTerminosYCondiciones']>('/privado/echeq/findTerminosYCondiciones', ({ usuario }) => {
    if (!terminos(usuario.cliente).aceptados) refuse('El cliente no está adherido al servicio.');
  });

  api.post<Resource['generarOperacionFirmaTerminosYCondiciones']>(
    '/privado/echeq/firmarTerminosYCondiciones/:conFirma',
    ({ usuario, params }) => {
      // The flag changes on activation, so until then the terms request is still refused.
      const alActivar = () => void (terminos(usuario.cliente).aceptados = true);
      return bank.operaciones.crear(usuario, { tipo: 180, descripcion: 'ADHESION A ECHEQ', alActivar }, params.conFirma);
    },
  );

  api.get<Resource['findCuentasHabilitadasEmision']>('/privado/echeq/findCuentasHabilitadasEmision', ({ usuario }) => ({
    cuentas: [...habilitadas(usuario.cliente)].map(conNombre),
  }));

  api.get<Resource['findCuentasPorHabilitar']>('/privado/echeq/findCuentasPorHabilitar', ({ usuario: { cliente, ficha } }) => {
    // Every account shows the address of the first branch in the list.
    const [{ description, calleDomicilio, numeroDomicilio, provincia }] = sucursales;
    // Accounts that are already enabled stay in the answer, told apart by `habilitada`.
    const cuentas = cliente.cuentas.map((cuenta) => ({
      ...conNombre(cuenta),
      habilitada: habilitadas(cliente).has(cuenta),
      idCuentaDidivi: Number(cuenta.id),
      cuit: cliente.cuit,
      razonSocial: cliente.nombre,
      altaCuenta: dia(-80),
      codPostal: ficha.domicilio.codigoPostal,
      domicilio: `${ficha.domicilio.calle} ${ficha.domicilio.numero}`,
      sucursalEmisora: { codPostal: '1004', domicilio: `${calleDomicilio} ${numeroDomicilio}`, nombre: description, provincia },
    }));
    return { cuentas };
  });

  api.post<Resource['generarOperacionHabilitarCuenta']>('/privado/echeq/habilitarCuenta/:conFirma', ({ usuario, params, body }) => {
    const cuenta = bank.cuentaPropia(usuario, body['idCuenta']);
    // The set holds account objects, not ids, so the later check works only if the lookup returns
    // the same object each time. Enabling an account twice has no further effect.
    const alActivar = () => void habilitadas(usuario.cliente).add(cuenta);
    const operacion = { tipo: 181, descripcion: 'HABILITACION DE CUENTA ECHEQ', atributos: { Cuenta: cuenta.cuentaFormateada }, alActivar };
    return bank.operaciones.crear(usuario, operacion, params.conFirma);
  });

  // Applies the same rule as the deposit route, so the client can learn beforehand whether an
  // account takes cheques.
  api.get<Resource['getEsCuentaAptaDeposito']>('/privado/echeq/getEsCuentaAptaDepositos', ({ usuario, params }) => ({
    aceptaDepositoRemotoDTO: { aceptaDeposito: aceptaDepositos(bank.cuentaPropia(usuario, params.nroCuenta)) },
  }));

  api.get<CuentasBeneficiariosService['obtenerCuentaPorCBU']>('/privado/cuentas/cuentaPorCbu', ({ usuario, params }) => ({
    cuenta: cuentaVisible(bank.cuentaPropia(usuario, params.cbu)),
  }));

  api.get<Resource['getBeneficiarios']>('/privado/echeq/findBeneficiarios', ({ usuario }) => ({
    beneficiarios: agendados(usuario.cliente),
  }));

  api.get<Resource['findBancarizado']>('/privado/echeq/findBancarizado', ({ params }) => {
    const parte = bancarizado(bank, params.documento);
    return { beneficiario: { nombre: parte.nombre, documentoTipo: tipoDeDocumento(parte) } };
  });

  api.post<Resource['altaBeneficiario']>('/privado/echeq/altaBeneficiario', ({ usuario, body }) => {
    // The number is compared as text, hyphens included, and the body is stored as it arrives. It
    // must therefore have the same form as the saved entries.
    if (agendados(usuario.cliente).some(({ cuitCuil }) => cuitCuil === body['cuitCuil']))
      refuse('El beneficiario ya se encuentra agendado.');
    agendados(usuario.cliente).push(body);
  });

  api.post<Resource['generarOperacionEmitir']>('/privado/echeq/emitir/:conFirma', ({ usuario, params, body }) => {
    const cuenta = bank.cuentaPropia(usuario, body['cuenta']);
    // Both the account and the beneficiary are checked before the operation is created, so a
    // refused request leaves no operation behind. The callback does not check them again.
    if (!habilitadas(usuario.cliente).has(cuenta)) refuse('La cuenta no está habilitada para emitir cheques electrónicos.');
    const beneficiario = bancarizado(bank, body['benefCuitCuil']);
    const importe = toCents(String(body['importe']));
    // Turns dd/mm/yyyy into yyyy-mm-dd, the order in which due dates can be compared as text with
    // today and with the list filters.
    const pago = String(body['fechaPago']).split('/').reverse().join('-');
    const echeq = { estado: 'EMITIDO-PENDIENTE', emisor: usuario.cliente, cuenta, beneficiario, importe, pago };
    const operacion: NuevaOperacion = {
      tipo: 182,
      descripcion: 'EMISION DE ECHEQ',
      importe,
      origen: cuenta,
      // The money leaves when the cheque is deposited.
      partidas: [],
      atributos: { Beneficiario: beneficiario.nombre, 'Fecha de pago del cheque': String(body['fechaPago']) },
      // The cheque comes into being on activation and takes that day as its issue date, however
      // long the signatures took. The beneficiary becomes its holder by default, and its currency
      // comes from the account.
      alActivar: () => void anotarEcheq(bank, { ...echeq, emision: hoy() }),
    };
    return bank.operaciones.crear(usuario, operacion, params.conFirma);
  });
}
