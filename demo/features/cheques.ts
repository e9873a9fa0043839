/*
 * Serves two separate areas of cheques. The first makes up lists of paper cheques on each request
 * and keeps no state: serie builds them, responder checks the account and adds the totals, and
 * valores or rechazos names the fields. The second keeps digital deposits for each customer, which
 * start as PENDIENTE and are settled once by decidir. Amounts are held in cents and converted when
 * an answer is built.
 */
import type { ChequeFisico, ChequesResource as Cheques, DepositoDigitalizado, PorCuenta } from '../../src/app/cheques/cheques.resource';
import {
  Api,
  Bank,
  Cliente,
  Cuenta,
  Usuario,
  cuentaVisible,
  dia,
  diaDe,
  formatCents,
  instante,
  mover,
  noData,
  refuse,
  simbolo,
  stateOf,
} from '../ground';

/**
 * A deposit stores the businessID as its estado, and visible looks up the texts here. A new state
 * needs a row in this list, because that lookup assumes a match.
 */
const ESTADOS_GUV = [
  { businessID: 'PENDIENTE', descripcion: 'Pendiente de autorización', ayuda: 'Espera a un administrador.', tipo: 'Inicial' },
  { businessID: 'RECHAZADO', descripcion: 'Anulado', ayuda: 'Lo anuló un administrador.', tipo: 'Final' },
  { businessID: 'AUTORIZADO', descripcion: 'Autorizado', tipo: 'Final' },
];

/** Front and back picture of the cheques that the bank starts with: a grey rectangle. */
const IMAGEN = 'iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAAAAADRSSBWAAAAC0lEQVR4nGM4cwYAAmcBmQAJLPwAAAAASUVORK5CYII=';

interface Deposito {
  id: number;
  numero: string;
  /**
   * In cents.
   */
  importe: number;
  cuenta: Cuenta;
  /**
   * Decides whether authorising the deposit credits the account at once; a deferred cheque is only
   * taken into custody.
   */
  alDia: boolean;
  /**
   * A date as text that is compared with < and > when deposits are filtered, so it must keep the
   * year, month, day order.
   */
  dia: string;
  estado: string;
  operador: Usuario;
  /**
   * Undefined while the deposit waits for a decision.
   */
  administrador?: Usuario;
  front: string;
  back: string;
  /** Why no administrator can decide on this deposit. */
  impedimento?: string;
}

export function cheques(api: Api, bank: Bank): void {
  // Builds an object with the four names as keys, each allowing ingresar.
  bank.permitir(
    Object.fromEntries(
      ['chequesxCamara', 'chequesPropiosRechazados', 'chequesPendientes', 'chequesTercerosRechazados'].map((lista) => [
        lista,
        ['ingresar'],
      ]),
    ),
  );
  listas(api, bank);
  chequeMovil(api, bank);
}

function listas(api: Api, bank: Bank): void {
  // Keeps the cents beside each cheque so that the total can be added up before formatting.
  // Amounts grow by a fixed step: the first three are 4525050, 5835075 and 7145100 cents.
  const serie = (cantidad: number, mas: (n: number) => ChequeFisico) =>
    Array.from({ length: cantidad }, (_, n) => ({
      centavos: 4_525_050 + n * 1_310_025,
      cheque: { nroCheque: String(51_200_310 + n), ...mas(n) },
    }));

  /** Answers with the cheques `todos`. Refuses an account in dollars, because it has no cheques. */
  function responder(usuario: Usuario, { accountId }: PorCuenta, todos: ReturnType<typeof serie>) {
    // The account is resolved through the user first, so the currency test runs on one of the
    // user's own accounts.
    if (bank.cuentaPropia(usuario, accountId).moneda === '2') refuse('La cuenta no opera con cheques.');
    if (!todos.length) noData('No se encontraron cheques para la consulta.');
    const cheques = todos.map(({ centavos, cheque }) => ({ ...cheque, importe: formatCents(centavos) }));
    // Adds whole cents and divides once at the end, which avoids the rounding drift of adding
    // decimals: three cheques give 17505225 cents, answered as 175052.25.
    return { cheques, total: todos.reduce((suma, { centavos }) => suma + centavos, 0) / 100, cantidad: todos.length };
  }
  // The same three results under the names used for lists of values; rechazos does this for
  // rejected cheques.
  const valores = ({ cheques, total, cantidad }: ReturnType<typeof responder>) => ({
    cheques,
    importeTotalValores: total,
    cantidadTotalValores: cantidad,
  });
  const rechazos = ({ cheques, total, cantidad }: ReturnType<typeof responder>) => ({
    cheques,
    importeTotalRechazados: total,
    cantidadTotalRechazos: cantidad,
  });
  // Dates the sample cheques on the first day asked for: 20240131 is read as 2024-01-31.
  const enElDia = ({ fechaDesde = '' }: PorCuenta) => instante(fechaDesde.replace(/(\d{4})(\d\d)(\d\d)/, '$1-$2-$3'));

  // A range of a single day gives 3 cheques and a longer one gives 41, all dated on its first day.
  api.get<Cheques['findChequesPropiosIngresadosPorCamara']>(
    '/privado/cheques/findChequesPropiosIngresadosPorCamara',
    ({ usuario, params }) =>
      valores(
        responder(
          usuario,
          params,
          serie(params.fechaDesde === params.fechaHasta ? 3 : 41, () => ({ fecha: enElDia(params) })),
        ),
      ),
  );
  api.get<Cheques['findChequesPropiosRechazados']>('/privado/cheques/findChequesPropiosRechazados', ({ usuario, params }) => ({
    ...rechazos(
      responder(
        usuario,
        params,
        serie(1, () => ({ fecha: enElDia(params), motivo: 'Sin fondos suficientes' })),
      ),
    ),
    importeTotalMultas: 1810.02,
  }));
  api.get<Cheques['findChequesTercerosPendientesAcreditacion']>(
    '/privado/cheques/findChequesTercerosPendientesAcreditacion',
    ({ usuario, params }) => {
      // Keeps three days between deposit and cheque date: the first was deposited today and is
      // dated in three days, the third was deposited two days ago and is dated tomorrow.
      const pendiente = (n: number) => ({
        fechaDep: instante(dia(-n)),
        fecha: instante(dia(3 - n)),
        origen: 'BANCO AUSTRAL',
        localidad: 'Rosario',
        clearing: 2,
      });
      return valores(responder(usuario, params, serie(3, pendiente)));
    },
  );
  // The two cheques are dated four and five days ago, and only the first has a reason, so both
  // cases of motivo appear.
  api.get<Cheques['findChequesTercerosRechazados']>('/privado/cheques/findChequesTercerosRechazados', ({ usuario, params }) =>
    rechazos(
      responder(
        usuario,
        params,
        serie(2, (n) => ({ fecha: instante(dia(-4 - n)), bcoEmisor: 'BANCO AUSTRAL', motivo: n ? undefined : 'Defecto formal' })),
      ),
    ),
  );
}

/** The company's signers are also the administrators of its deposits. */
function chequeMovil(api: Api, bank: Bank): void {
  // Acceptance is recorded for each user and not for the company, so every operator is asked once.
  const aceptaron = new Set<Usuario>();
  const depositos = stateOf((cliente: Cliente): Deposito[] => {
    const operadores = bank.usuarios.filter((usuario) => usuario.cliente === cliente);
    // Builds a sample deposit on the customer's first account. Even numbers are cheques payable
    // now and odd ones are deferred. The operator is the first user who cannot sign, or the first
    // user if all can. Number 2 is worth 8240000 + 2 * 2150050 = 12540100 cents.
    const anterior = (n: number, estado: string, impedimento?: string): Deposito => ({
      id: bank.nuevoId(), numero: String(73_000_100 + n), importe: 8_240_000 + n * 2_150_050, cuenta: cliente.cuentas[0], alDia: n % 2 === 0, dia: dia(-1), estado,
      operador: operadores.find(({ firmante }) => !firmante) ?? operadores[0], administrador: estado === 'PENDIENTE' ? undefined : operadores[0], front: IMAGEN, back: IMAGEN, impedimento,
    }); // prettier-ignore
    return [
      anterior(0, 'PENDIENTE'),
      anterior(1, 'PENDIENTE'),
      anterior(2, 'PENDIENTE', 'La imagen del cheque no es legible.'),
      anterior(3, 'AUTORIZADO'),
      anterior(4, 'RECHAZADO'),
    ];
  });
  // Takes a test instead of an id because callers search either by deposit id or by cheque number.
  // It looks only in the customer's own deposits.
  const buscar = ({ cliente }: Usuario, es: (deposito: Deposito) => boolean) =>
    depositos(cliente).find(es) ?? refuse('El depósito no existe.');
  const listar = ({ cliente }: Usuario, es: (deposito: Deposito) => boolean) => {
    const encontrados = depositos(cliente).filter(es);
    return encontrados.length ? { chequeMovilDepositosDTO: encontrados.map(visible) } : noData();
  };

  // Shared by two routes, so both report the same permissions and stop asking for acceptance as
  // soon as the user is in aceptaron.
  const terminos = (usuario: Usuario) => ({
    solicitarTerminosYCondiciones: !aceptaron.has(usuario),
    cuentas: {
      permisos: { esAdministrador: usuario.firmante, cuentas: usuario.cuentas.map((cuenta) => ({ cuenta: deOperador(cuenta) })) },
    },
  });
  api.get<Cheques['checkHabilitacionbyAdhType']>('/privado/cheques/checkHabilitacionbyAdhType', ({ usuario }) => ({
    habilitado: usuario.tipo === 'empresa',
  }));
  api.get<Cheques['getAccountsAndPermissions']>('/privado/cheques/getCuentasPorOperador', ({ usuario }) => ({
    errorMessage: 'OK',
    imagenResolucionWidth: 1080,
    imagenResolucionHeight: 1920,
    imagenCompresion: 80,
    cuentasPorOperador: terminos(usuario),
  }));
  api.get<Cheques['checkearTerminosYcondiciones']>('/privado/cheques/checkearTerminosYcondiciones', ({ usuario }) => ({
    terminosYCondiciones: terminos(usuario),
  }));
  api.get<Cheques['solicitarFirma']>('/privado/cheques/solicitarFirma', ({ usuario }) => bank.factor.solicitar(usuario));
  api.post<Cheques['aceptarTerminosYcondiciones']>('/privado/cheques/aceptarTerminosYcondiciones', ({ usuario, body }) => {
    // Uses verificar, which gives a result to test, because this route reports a wrong factor as
    // an error code in a normal answer. The user is added to aceptaron only after it passes.
    if (!bank.factor.verificar(usuario, body)) return { errorCode: -1, errorMessage: 'El dato ingresado para firmar es incorrecto.' };
    aceptaron.add(usuario);
    return { errorCode: 0 };
  });

  api.get<Cheques['getParametrosDeposito']>('/privado/cheques/getParametrosDeposito', () => ({
    tamanoMaxImagen: 3,
    importePorCheque: '$ 5.000.000,00',
    importePorDia: '$ 20.000.000,00',
    importePorMes: '$ 100.000.000,00',
    chequesPorDia: 50,
    chequesPorMes: 400,
  }));
  // Returns the body as it came, so the picture is not converted here.
  api.post<Cheques['getChequeByN']>('/privado/cheques/blancoynegro', ({ body }) => body);

  api.post<Cheques['constituirDeposito']>('/privado/cheques/constituirDeposito', ({ usuario, body }) => {
    const propios = depositos(usuario.cliente);
    // Any earlier deposit of the customer with this number blocks a new one, even if it was
    // rejected.
    if (propios.some(({ numero }) => numero === body.nroCheque)) return { errorCode: -1, errorMessage: 'El cheque ya fue depositado.' };
    // The two parts of the amount are joined as text and read as cents: 1234 and 50 give 123450.
    // This needs a decimal part of exactly two digits; a lone 5 would give 12345.
    const deposito: Deposito = {
      id: bank.nuevoId(), numero: body.nroCheque, importe: Number(body.montoParteEntera + body.montoParteDecimal), cuenta: bank.cuentaPropia(usuario, body.cuentaDestino),
      alDia: body.tipoOp === 'alDia', dia: dia(0), estado: 'PENDIENTE', operador: usuario, front: body.fotoFrente, back: body.fotoDorso,
    }; // prettier-ignore
    propios.push(deposito);
    // The deposit is stored as pending first, because decidir settles only pending ones. A signer
    // is also an administrator, so the deposit is authorised in the same call.
    if (usuario.firmante) decidir(usuario, deposito, 'AUTORIZADO');
    const mensaje = usuario.firmante ? 'El cheque fue depositado.' : 'El depósito espera la autorización de un administrador.';
    return { errorCode: 0, estado: [{ mensaje }] };
  });

  api.get<Cheques['getDepositosPendientes']>('/privado/cheques/getDepositos', ({ usuario }) =>
    listar(usuario, ({ estado }) => estado === 'PENDIENTE'),
  );
  // One handler serves both decisions; the path picks the state to set. Each id gets its own
  // result, so a deposit that cannot be decided shows ERROR in the list without stopping the
  // others.
  for (const [accion, estado] of Object.entries({ autorizarDeposito: 'AUTORIZADO', noAutorizarDeposito: 'RECHAZADO' })) {
    api.post<Cheques['autorizarDeposito']>(`/privado/cheques/${accion}`, ({ usuario, body }) => {
      if (!usuario.firmante) return { errorCode: -1, errorMessage: 'El operador no es administrador.' };
      return {
        errorCode: 0,
        estado: body.idsDeposito.map((id) =>
          decidir(
            usuario,
            buscar(usuario, (deposito) => deposito.id === id),
            estado,
          ),
        ),
      };
    });
  }

  const imagenes = ({ front, back }: Deposito) => ({ front, back });
  // The id arrives as text and deposit ids are numbers, hence the conversion. The next route
  // searches by cheque number, which is text already.
  api.get<Cheques['getImagenChequeColor']>('/privado/cheques/findImagenChequeColor', ({ usuario, params }) =>
    imagenes(buscar(usuario, ({ id }) => id === Number(params.idCheque))),
  );
  api.get<Cheques['getDetalleDeposito']>('/privado/cheques/getDetalleDeposito', ({ usuario, params }) =>
    imagenes(buscar(usuario, ({ numero }) => numero === params.nroCheque)),
  );
  api.get<Cheques['getEstadosGUV']>('/privado/cheques/findEstadosGUV', () => ({ estadosGUV: ESTADOS_GUV }));
  // Filters by account, state and day, with both end dates included.
  api.post<Cheques['getDepositosGUV']>('/privado/cheques/findDepositosGUV', ({ usuario, body }) =>
    listar(
      usuario,
      ({ cuenta, estado, dia }) =>
        cuenta.id === body.idCuenta && estado === body.estadoCheque && dia >= diaDe(body.fechaDesde) && dia <= diaDe(body.fechaHasta),
    ),
  );
}

/**
 * Settles a deposit or explains why not, and returns one result line either way. A deposit that is
 * no longer pending, or that has an impedimento, gives ERROR and is left unchanged.
 */
function decidir(administrador: Usuario, deposito: Deposito, estado: string) {
  const impedimento = deposito.estado === 'PENDIENTE' ? deposito.impedimento : 'El depósito ya no está pendiente.';
  if (impedimento) return { cheque: deposito.numero, estado: 'ERROR', mensaje: impedimento };
  Object.assign(deposito, { estado, administrador });
  // Reached only from PENDIENTE, and the line above has already changed that state, so a second
  // authorisation cannot credit the account again.
  if (estado === 'AUTORIZADO' && deposito.alDia) mover(deposito.cuenta, deposito.importe, `Depósito del cheque ${deposito.numero}`);
  return { cheque: deposito.numero, estado, mensaje: estado === 'AUTORIZADO' ? 'El depósito fue autorizado.' : 'El depósito fue anulado.' };
}

function deOperador(cuenta: Cuenta) {
  // Removes the slash before the check digit and splits at the hyphens: 072-034-12345/6 gives 072,
  // 034 and 123456. The text needs three parts in this order.
  const [bank, sucursal, number] = cuenta.cuentaFormateada.replace('/', '').split('-');
  return {
    id: cuenta.id,
    nombre: cuenta.titular,
    shortDescription: cuenta.descripcionCorta,
    bank,
    sucursal,
    number,
    moneda: { symbol: simbolo(cuenta) },
  };
}

/**
 * Picks the fields for the answer one by one, so the pictures and the impedimento left in the rest
 * object are not sent with the list. Presentation and clearing are set one and two days after the
 * deposit day.
 */
function visible({ id, numero, importe, cuenta, alDia, estado, operador, administrador, ...deposito }: Deposito): DepositoDigitalizado {
  // Reduces a user to first and last name, which keeps the password and the accounts out of the
  // answer.
  const nombre = ({ nombre, apellido }: Usuario) => ({ nombre, apellido });
  // The states without a help text get null here.
  const { descripcion, ayuda = null } = ESTADOS_GUV.find(({ businessID }) => businessID === estado)!;
  return {
    id, numeroDeposito: id, importe: importe / 100, estado: descripcion, ayuda,
    operatoria: alDia ? 'Depósito de Cheque al Día' : 'Custodia de Cheque Diferido',
    cuentaDepositoDesc: cuentaVisible(cuenta).tipoYcuentaFormateada,
    fechaCaptura: instante(deposito.dia), fechaIngreso: deposito.dia, fechaPresentacion: dia(1, deposito.dia), fechaCompensacion: dia(2, deposito.dia),
    operadorCargaId: nombre(operador), operadorAutorizaRechazaId: administrador && nombre(administrador),
    cmc7Banco: '072', cmc7Sucursal: '034', cmc7Postal: '2000', cmc7Cheque: numero, cmc7Cuenta: '00012345678',
  }; // prettier-ignore
}
