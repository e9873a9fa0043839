/*
 * Serves certificates of deposit that can be passed from one holder to another: listing,
 * transmitting, cancelling, admitting, rejecting and depositing them. All handlers work on the one
 * list from `certificados(bank)`, seen either as the client's own or as those sent to it. A
 * certificate goes from ACTIVO to ACTIVO-PENDIENTE when transmitted and back to ACTIVO once that
 * is resolved, or to DEPOSITADO. These changes happen when the operation is activated, not when it
 * is requested; only changing the credit account takes effect at once.
 */
import type { Beneficiario, ConsultaCedips } from '../../../src/app/plazo-fijo/cedip/cedip';
import type { PlazoFijoResource as Plazos } from '../../../src/app/plazo-fijo/plazo-fijo.resource';
import { Api, Bank, Cliente, NuevaOperacion, Usuario, cbu, conGuiones, cuit, dia, mover, refuse, stateOf } from '../../ground';
import { Certificado, cedipVisible, certificados, crearPasado, interes, pendiente } from './certificados';

/** An account in another bank that the lookup by CBU knows. */
export const CBU_AJENO = cbu('2850001', '3456789012345');
/**
 * `findBancarizado` answers this number with an empty object, whatever name comes with it.
 */
export const NO_BANCARIZADO = cuit('20', '18181818');

/**
 * The state name doubles as key and label. It has to equal the certificate's `estado`, because
 * `listar` compares the code it receives with that field.
 */
const estado = (nombre: Certificado['estado'], descripcionTransmitido: string, ...acciones: string[]) => ({
  businessPK: nombre,
  descripcion: nombre,
  descripcionTransmitido,
  acciones: acciones.map((descripcion) => ({ descripcion })),
});

/**
 * T is the holder's view and R the recipient's. A pending certificate appears in both, but the
 * holder can only cancel, while the recipient admits or rejects.
 */
const estados = {
  T: [
    estado('ACTIVO', 'Son los CEDIP de los que Ud. es tenedor.', 'Depositar', 'Transmitir', 'Modificar acreditación'),
    estado('ACTIVO-PENDIENTE', 'Son los CEDIP que Ud. transmitió y aún no fueron admitidos.', 'Anular'),
    estado('DEPOSITADO', 'Son los CEDIP que Ud. ya depositó.'),
  ],
  R: [estado('ACTIVO-PENDIENTE', '', 'Admitir', 'Repudiar')],
};

/**
 * Both bounds are inclusive, and an empty one leaves that side open. Comparing as text relies on
 * YYYY-MM-DD dates.
 */
const dentro = (fecha: string, desde: string, hasta: string) => (!desde || fecha >= desde) && (!hasta || fecha <= hasta);

export function cedips(api: Api, bank: Bank): void {
  crearPasado(bank, CBU_AJENO);
  bank.notas.push(`CEDIP: el CBU ${CBU_AJENO} es de otro banco; el CUIL ${conGuiones(NO_BANCARIZADO)} no está bancarizado.`);

  const { bruno, lucia, elena } = bank.habituales;
  // Each client starts with the other regular clients as contacts. Those with a `numero` are
  // stored as CUIT with hyphens and the rest as CUIL without, so both formats are present and
  // comparisons must ignore hyphens.
  const agenda = stateOf((cliente: Cliente): Beneficiario[] =>
    [lucia.cliente, bruno.cliente, elena.cliente]
      .filter((otro) => otro !== cliente)
      .map(({ nombre, cuit, numero }) => ({
        razonSocial: nombre,
        cuitCuil: numero ? conGuiones(cuit) : cuit,
        cuitCuilTipo: numero ? 'CUIT' : 'CUIL',
      })),
  );
  // A certificate awaiting admission still counts here, since the holder changes only on
  // admission. That is how its sender can list and cancel it.
  const propios = ({ cliente }: Usuario) => certificados(bank).filter(({ tenedor }) => tenedor.cuit === cliente.cuit);
  const recibidos = ({ cliente }: Usuario) =>
    certificados(bank).filter(({ estado, transmision }) => estado === 'ACTIVO-PENDIENTE' && transmision?.a.cuit === cliente.cuit);

  // The due date is not stored but counted as `plazo` days from the issue date. An empty
  // `cuitTenedor` accepts any holder. No result is given as null, not as an empty list.
  function listar(todos: Certificado[], consulta: ConsultaCedips) {
    const hallados = todos.filter(
      ({ estado, desde, plazo, tenedor }) =>
        estado === consulta.codigoEstado &&
        dentro(desde, consulta.fechaEmisionDesde, consulta.fechaEmisionHasta) &&
        dentro(dia(plazo, desde), consulta.fechaVencimientoDesde, consulta.fechaVencimientoHasta) &&
        ['', tenedor.cuit].includes(consulta.cuitTenedor),
    );
    const cedips = hallados.length ? hallados.map((certificado) => cedipVisible(bank, certificado)) : null;
    return { cedips, excedeLimiteBM: !!cedips && consulta.codigoEstado === 'DEPOSITADO' };
  }

  function buscar(entre: Certificado[], id: unknown, estado: Certificado['estado']): Certificado {
    const certificado = entre.find(({ numero }) => `CDP${numero}` === id);
    // Tested before the state, so a seized certificate gets this message even when its state would
    // also rule it out.
    if (certificado?.respuesta?.isCedipEmbargado) refuse('El CEDIP está bloqueado por orden judicial.');
    // An unknown id and a wrong state end in the same refusal.
    return certificado?.estado === estado ? certificado : refuse('El CEDIP ya no está disponible para esta operación.');
  }

  /** Looks the certificate up again when the operation is activated, and refuses it if its holder or state has changed by then. */
  function operacion(descripcion: string, hallar: () => Certificado, efecto: (certificado: Certificado) => void): NuevaOperacion {
    // This first lookup refuses an unsuitable certificate at the time of the request and supplies
    // the amount and currency of the operation.
    const { capital: importe, moneda, numero } = hallar();
    // If a transmission and a deposit of one certificate are both waiting, the first to be
    // activated changes its state and the other is then refused.
    return { tipo: 120, descripcion, importe, moneda, atributos: { Certificado: String(numero) }, alActivar: () => efecto(hallar()) };
  }

  // Shared ending of cancelling, admitting and rejecting. The transmission record stays with its
  // outcome, but with the state back to ACTIVO, `recibidos` no longer returns the certificate. It
  // must only be given one that has a transmission.
  const resolver = (certificado: Certificado, estado: string) => {
    certificado.estado = 'ACTIVO';
    certificado.transmision!.estado = estado;
  };

  api.get<Plazos['findNotificaciones']>('/privado/cedip/findNotificaciones', ({ usuario }) => ({
    notificaciones: { isPendienteAdmitir: recibidos(usuario).length > 0 },
  }));
  api.get<Plazos['getEstadoCedip']>('/privado/cedip/findEstados', ({ params }) => ({ estados: estados[params.tipoEstado as 'T' | 'R'] }));
  api.get<Plazos['getCedipTransmitidos']>('/privado/cedip/CedipsTransmitidos', ({ usuario, params }) => listar(propios(usuario), params));
  api.get<Plazos['getCedipRecibidos']>('/privado/cedip/CedipsRecibidos', ({ usuario, params }) => listar(recibidos(usuario), params));
  api.get<Plazos['findCuentasDeDidivi']>('/privado/cedip/findCuentasDeDidivi', ({ usuario }) => ({
    cuentas: usuario.cuentas.map(({ cbu, descripcionCorta, cuentaFormateada }) => ({
      cbu,
      tipoCuentaDescripcionCorta: descripcionCorta,
      nroCuentaFormateada: cuentaFormateada,
    })),
  }));

  api.get<Plazos['getBeneficiarios']>('/privado/cedip/findBeneficiarios', ({ usuario }) => ({ beneficiarios: agenda(usuario.cliente) }));
  api.post<Plazos['findBancarizado']>('/privado/cedip/findBancarizado', ({ body }) => {
    // The bank's own name for the client wins over the one typed, which is used in capitals when
    // no client has that number.
    const nombre = bank.clientes.find(({ cuit }) => cuit === body.documento)?.nombre ?? body.nombre?.toUpperCase();
    return body.documento === NO_BANCARIZADO ? {} : { beneficiario: { ...body, nombre } };
  });
  api.post<Plazos['altaBeneficiario']>('/privado/cedip/altaBeneficiario', ({ usuario, body }) => {
    const agendados = agenda(usuario.cliente);
    // Strips hyphens from the stored number only, so the incoming one is expected without them.
    if (agendados.some(({ cuitCuil }) => cuitCuil?.replaceAll('-', '') === body.cuitCuil)) refuse('El beneficiario ya está agendado.');
    agendados.push(body);
  });

  api.post<Plazos['solicitarTransmision']>('/privado/cedip/solicitarTransmision/:conFirma', ({ usuario, body, c }) => {
    const beneficiario = { nombre: body.beneficiarioNombre!, cuit: body.beneficiarioDocumento! };
    // Requiring ACTIVO keeps a certificate from being transmitted twice or after its deposit.
    const hallar = () => buscar(propios(usuario), body.cedipId, 'ACTIVO');
    const nueva = operacion('Transmisión de CEDIP', hallar, (certificado) =>
      Object.assign(certificado, pendiente(usuario.cliente, beneficiario)),
    );
    const atributos = { ...nueva.atributos, Beneficiario: beneficiario.nombre };
    return bank.operaciones.crear(usuario, { ...nueva, atributos }, c.req.param('conFirma'));
  });

  api.post<Plazos['anularTransmision']>('/privado/cedip/anularTransmision/:conFirma', ({ usuario, body, c }) => {
    // Looks among the holder's own certificates, so only the sender can cancel, and only until the
    // recipient has admitted or rejected.
    const hallar = () => buscar(propios(usuario), body.cedipId, 'ACTIVO-PENDIENTE');
    const nueva = operacion('Anulación de transmisión de CEDIP', hallar, (certificado) => resolver(certificado, 'ANULADA'));
    return bank.operaciones.crear(usuario, nueva, c.req.param('conFirma'));
  });

  api.post<Plazos['admitirTransmision']>('/privado/cedip/admitirTransmision', ({ usuario, body }) => {
    const hallar = () => buscar(recibidos(usuario), body.cedipId, 'ACTIVO-PENDIENTE');
    const nueva = operacion('Admisión de CEDIP', hallar, (certificado) => {
      resolver(certificado, 'ADMITIDA');
      // Changing the holder is what moves the certificate from the sender's list to the
      // recipient's. The credit account and type are replaced too, so that nothing still points to
      // the sender's.
      Object.assign(certificado, { tenedor: usuario.cliente, cbu: body.cbuAcreditar, tipoAcreditacion: body.tipoAcreditacion });
    });
    return bank.operaciones.crear(usuario, nueva);
  });

  api.post<Plazos['repudiarTransmision']>('/privado/cedip/repudiarTransmision', ({ usuario, body }) => {
    // Rejecting leaves the holder untouched, so the certificate is again active in the sender's
    // list.
    const hallar = () => buscar(recibidos(usuario), body.cedipId, 'ACTIVO-PENDIENTE');
    return bank.operaciones.crear(
      usuario,
      operacion('Repudio de CEDIP', hallar, (certificado) => resolver(certificado, 'REPUDIADA')),
    );
  });

  api.post<Plazos['depositarCedip']>('/privado/cedip/depositarCedip', ({ usuario, body }) => {
    const cuenta = bank.cuentaPropia(usuario, body.cbuAcreditar);
    const hallar = () => buscar(propios(usuario), body.cedipId, 'ACTIVO');
    // Checked when requested, before any operation exists. The account is fixed at this point, and
    // the same one is credited on activation.
    if (cuenta.moneda !== hallar().moneda) refuse('La cuenta debe ser de la moneda del CEDIP.');
    const nueva = operacion('Depósito de CEDIP', hallar, (certificado) => {
      // The new state is what prevents a second deposit, since `hallar` accepts only ACTIVO.
      // Capital and interest are credited together as one movement.
      Object.assign(certificado, { estado: 'DEPOSITADO', cbu: cuenta.cbu });
      mover(cuenta, certificado.capital + interes(certificado), 'DEPOSITO DE CEDIP');
    });
    return bank.operaciones.crear(usuario, nueva);
  });

  // This change needs no signature.
  api.post<Plazos['modificarAcreditacion']>('/privado/cedip/modificarAcreditacion', ({ usuario, body }) => {
    const certificado = buscar(propios(usuario), body.cedipId, 'ACTIVO');
    // An account this bank does not know, such as `CBU_AJENO`, has no currency to check, so it is
    // taken to match the certificate.
    const moneda = bank.cuenta(body.cbuAcreditar)?.moneda ?? certificado.moneda;
    // A mismatch is reported in the answer's own error fields, as success is below, instead of
    // through `refuse`.
    if (moneda !== certificado.moneda) return { errorCode: 3, errorMessage: 'La cuenta debe ser de la moneda del CEDIP.' };
    Object.assign(certificado, { cbu: body.cbuAcreditar, tipoAcreditacion: body.tipoAcreditacion });
    return { errorCode: 0, errorMessage: 'La acreditación del CEDIP fue modificada.' };
  });
}
