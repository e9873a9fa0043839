/*
 * Plays two separate signing flows at first access. In one, a single operator signs the terms of
 * an account through an ordinary bank operation. In the other, several operators of one company
 * must each sign, and their progress lives in `respuesta.firmaPrimerIngreso` of each user. That
 * field is both what the client is told and the record of who is still missing, so changing it
 * moves the flow on.
 */
import type { PrimerIngresoResource as PrimerIngreso } from '../../src/app/primer-ingreso/primer-ingreso.resource';
import type { Api, Bank, Usuario } from '../ground';

/** Terms that have to be signed before a company may operate. */
export function primerIngreso(api: Api, bank: Bank): void {
  const { cliente: molinos } = bank.habituales.bruno;
  const [cuenta] = molinos.cuentas;
  // Spreading `false` adds nothing, so an operator who may not sign gets no phone fields. Such an
  // operator also starts with `operadorAptoFirma` false and is therefore not waited for.
  const primeraFirma = (dni: string, nombre: string, muestra: string, firmante: boolean) =>
    bank.operador(molinos, dni, nombre, `Primera firma de la empresa: ${muestra}`, {
      firmante,
      factor: firmante ? 'CLAVE_MOVIL' : 'SIN_SEGUNDO_FACTOR',
      respuesta: {
        firmaPrimerIngreso: {
          idCuenta: Number(cuenta.id),
          nroCuentaFormateada: cuenta.cuentaFormateada,
          operadorAptoFirma: firmante,
          ...(firmante && { tieneCelularSeguro: true, tieneClaveMovil: true }),
        },
      },
    });
  bank.operador(molinos, '21000006', 'Oscar Soto', 'Términos de una cuenta abierta en línea', {
    respuesta: {
      debeFirmarTyC: true,
      firmaItem: { estadoSegunfoFactor: 'ACTIVO' },
      onboardingDigital: { codigoProducto: '1005.3000', producto: 'Cuenta Corriente Comercial' },
    },
  });
  primeraFirma('21000007', 'Pilar Toro', 'firma con la clave móvil', true);
  primeraFirma('21000009', 'Tomás Vera', 'la otra firma que falta', true);
  primeraFirma('21000008', 'Raúl Urbina', 'firman otros', false);
  // Operators belong together when they share the same customer object.
  const operadores = ({ cliente }: Usuario) => bank.usuarios.filter((otro) => otro.cliente === cliente);
  // Gives null, not an empty list, when nobody is missing; the signing route tests the result for
  // truth, and an empty array would count as true.
  const pendientes = (usuario: Usuario) => {
    const faltan = operadores(usuario).filter(({ respuesta }) => respuesta.firmaPrimerIngreso?.operadorAptoFirma);
    return faltan.length ? faltan.map(({ nombre, apellido }) => ({ nombreApellido: `${nombre} ${apellido}`.toUpperCase() })) : null;
  };

  api.post<PrimerIngreso['crearSolicitarFirma']>('/privado/onboardingTyC/crearYSolicitarFirmaTyC', ({ usuario }) =>
    bank.operaciones.crear(usuario, {
      tipo: 0,
      descripcion: 'TERMINOS Y CONDICIONES',
      // The flag falls on activation, so a request that is created but not signed still leaves the
      // terms to be signed.
      alActivar: () => {
        usuario.respuesta.debeFirmarTyC = false;
        return { mensaje: 'Los Términos y Condiciones fueron firmados.', imprimeComprobante: undefined };
      },
    }),
  );
  // Signs the operation that the previous route created, found by the id in the body.
  api.post<PrimerIngreso['firmarActivarTyC']>('/privado/onboardingTyC/firmarYActivarTyC', ({ usuario, body }) =>
    bank.operaciones.firmarYActivar(usuario, bank.operaciones.buscarPendiente(usuario, body.idOperacion), body),
  );

  // Creates no operation: the id is just a fresh number, and the signing route below does not look
  // it up.
  api.post<PrimerIngreso['crearYSolicitarFirma']>('/privado/firmaPrimerIngresoZWO/crearYSolicitarFirma', ({ usuario }) => ({
    errorCode: 0,
    crearResponse: { idOperacion: bank.nuevoId() },
    solicitarFirmaResponse: bank.factor.solicitar(usuario),
  }));
  api.post<PrimerIngreso['firmarYActivar']>('/privado/firmaPrimerIngresoZWO/firmarYActivar', ({ usuario, body }) => {
    // Comes before any change, so a failed second factor leaves the signature open.
    bank.factor.exigir(usuario, body);
    // Must precede `pendientes`, or the caller would be listed as still missing.
    usuario.respuesta.firmaPrimerIngreso!.operadorAptoFirma = false;
    const faltan = pendientes(usuario);
    // With two signers, the first gets the other's name back and the second reaches the lines
    // below.
    if (faltan) return { operadoresPendienteDeFirma: faltan };
    // Clears the field for the whole company, including operators who could not sign.
    for (const { respuesta } of operadores(usuario)) delete respuesta.firmaPrimerIngreso;
    return { mensaje: 'La banca de su empresa fue activada.' };
  });
  api.post<PrimerIngreso['findPendientesDeFirma']>('/privado/operaciones/findOperadoresPendienteDeFirma', ({ usuario }) => ({
    operadoresPendienteDeFirma: pendientes(usuario),
  }));
}
