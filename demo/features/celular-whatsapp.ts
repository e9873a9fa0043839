/*
 * Manages the WhatsApp contacts of a company, split into its own operators and other people. A
 * change takes two calls: a request route stores the change as a function in pedidos and asks for
 * a second factor, then the matching signing route checks the factor and runs the function. Until
 * then the contact list stays as it was.
 */
import type { Celular, CelularWhatsappResource as Whatsapp, Contacto } from '../../src/app/celular-whatsapp/celular-whatsapp.resource';
import { Api, Bank, Cliente, Usuario, cuit, refuse, stateOf } from '../ground';

const CUIT_RECHAZADO = '20111111112';
const codigos = (descripciones: Record<string, string>) =>
  Object.entries(descripciones).map(([codigo, descripcion]) => ({ codigo, descripcion }));

/**
 * Translates the field names of a request into those of a stored contact, wraps the single
 * operatoria in a list and turns the boolean into SI or NO. It carries no name or operator id, so
 * a modification that merges this result keeps the person as stored.
 */
const comoContacto = ({ ddi, codigoArea, nroTelefono, relacion, operatoria, aceptaNotificaciones }: Celular): Contacto => ({
  ddi, codArea: codigoArea, nroTel: nroTelefono, relacion, operatorias: [operatoria], aceptaNotificacion: aceptaNotificaciones ? 'SI' : 'NO',
}); // prettier-ignore

export function celularWhatsapp(api: Api, bank: Bank): void {
  bank.permitir({ contactoWhatsapp: ['ingresar'] });
  bank.notas.push(`Celulares Whatsapp: el CUIT ${CUIT_RECHAZADO} es rechazado; el banco sólo tiene los datos de los operadores firmantes.`);
  // Operators belong together when they share the same customer object, not merely an equal CUIT.
  const operadores = (cliente: Cliente) => bank.usuarios.filter((usuario) => usuario.cliente === cliente);

  const contactos = stateOf((cliente: Cliente): Contacto[] => {
    // Takes the first operator of the customer, so at least one user must exist for it; an empty
    // list would make this destructuring throw.
    const [{ dni, nombre, apellido }] = operadores(cliente);
    const anteriores: Contacto[] = [
      { nombre, apellido, idOperador: Number(dni), operadorHabilitado: true, relacion: 'TI', aceptaNotificacion: 'Si' },
      { nombre: 'Omar', apellido: 'Prieto', idOperador: 1, operadorHabilitado: false, aceptaNotificacion: false },
      {
        nombre: 'Inés',
        apellido: 'Cabrera',
        ddi: '598',
        codArea: '9',
        relacion: 'CO',
        aceptaNotificacion: true,
        celularesContactosDTO: { nroDocumento: '028765432' },
      },
      { nombre: 'Julián', apellido: 'Duarte', desvinculado: true, aceptaNotificacion: 'NO' },
    ];
    // Default values for the sample contacts. They are spread before the contact's own fields
    // below, so a contact with its own ddi, such as 598, keeps it. The index ends the phone
    // number: 0 gives 45550100.
    const comun = (n: number) => ({
      ddi: '54',
      codArea: '11',
      nroTel: `4555010${n}`,
      relacion: 'EM',
      operatorias: ['1'],
      estado: 'ACTIVO',
    });
    return anteriores.map((contacto, n) => ({ id: bank.nuevoId(), idPersonaFisica: bank.nuevoId(), ...comun(n), ...contacto }));
  });
  const buscar = ({ cliente }: Usuario, id: unknown) =>
    contactos(cliente).find((contacto) => contacto.id === id) ?? refuse('El contacto no existe.');

  // A contact counts as the company's own when it has an idOperador other than zero.
  api.get<Whatsapp['getContactosJuridicas']>('/privado/celularesWhatsApp/misContactosYOtros', ({ usuario: { cliente } }) => ({
    misContactos: contactos(cliente).filter(({ idOperador }) => idOperador),
    otrosContactos: contactos(cliente).filter(({ idOperador }) => !idOperador),
  }));
  api.get<Whatsapp['getOperadores']>('/privado/celularesWhatsApp/operadores', ({ usuario }) => ({
    operadores: operadores(usuario.cliente).map(({ dni, nombre, apellido, firmante }) => ({
      operadorId: Number(dni), nombre, apellido, cuit: firmante ? Number(cuit('27', dni)) : undefined,
      claveBupDTO: { tipoDoc: '01', claveBup: { numeroDocumento: Number(dni) } },
    })), // prettier-ignore
  }));
  api.get<Whatsapp['getRelaciones']>('/privado/celularesWhatsApp/relaciones', () => ({
    relaciones: codigos({ TI: 'Titular', EM: 'Empleado', CO: 'Contador' }),
  }));
  api.get<Whatsapp['getOperatorias']>('/privado/celularesWhatsApp/operatorias', () => ({
    operatorias: codigos({ 1: 'Cuentas', 2: 'Cheques', 3: 'Comercio exterior' }),
  }));
  // The answer is undefined when no user has that document, and false when the user is not a
  // signer.
  api.post<Whatsapp['obtenerOperadorExisteEnDidivi']>('/privado/celularesWhatsApp/existeOperadorEnDidivi', ({ body }) => ({
    existe: bank.usuario(body.operadorId)?.firmante,
  }));
  api.post<Whatsapp['validarFormulario']>('/privado/celularesWhatsApp/validarFormulario', ({ body }) =>
    String(body.cuitcuil) === CUIT_RECHAZADO ? refuse('El CUIT no corresponde al documento.') : {},
  );

  /** The last change that each operator requested and has not signed yet. */
  const pedidos = new Map<Usuario, { firma: string; efecto: () => unknown }>();
  // Each user has one slot, so a new request replaces an unsigned one, whatever kind it was.
  const pedir = (usuario: Usuario, firma: string, efecto: () => unknown) => {
    pedidos.set(usuario, { firma, efecto });
    return bank.factor.solicitar(usuario);
  };
  // The operator id becomes undefined when it is missing, zero or not a number, which places the
  // new contact among the others. The contact gets its id at signing time.
  api.post<Whatsapp['solicitarAlta']>('/privado/celularesWhatsApp/firmar/solicitarAlta', ({ usuario, body }) => {
    const persona = {
      nombre: body.nombre!,
      apellido: body.apellido!,
      idOperador: Number(body.operadorId) || undefined,
      celularesContactosDTO: { nroDocumento: body.dni! },
    };
    return pedir(usuario, 'firmarAltaContacto', () =>
      contactos(usuario.cliente).push({ id: bank.nuevoId(), ...persona, ...comoContacto(body) }),
    );
  });
  api.post<Whatsapp['solicitarModificacion']>('/privado/celularesWhatsApp/firmar/solicitarModificacion', ({ usuario, body }) => {
    // Looked up before the request is stored, so an unknown contact is refused at once and no
    // factor is asked for.
    const contacto = buscar(usuario, body.idCelularWhatsApp);
    return pedir(usuario, 'firmarUpdateContacto', () => Object.assign(contacto, comoContacto(body)));
  });
  api.post<Whatsapp['solicitarBaja']>('/privado/celularesWhatsApp/firmar/solicitarBaja', ({ usuario, body }) => {
    const todos = contactos(usuario.cliente);
    // The search runs at signing time, because the position may have changed since the request.
    // buscar refuses if the contact has gone, so splice does not receive -1.
    return pedir(usuario, 'firmarBajaContacto', () => todos.splice(todos.indexOf(buscar(usuario, body.idCelularWhatsApp)), 1));
  });
  for (const firma of ['firmarAltaContacto', 'firmarUpdateContacto', 'firmarBajaContacto']) {
    api.post<Whatsapp['firmarAltaContacto']>(`/privado/celularesWhatsApp/${firma}`, ({ usuario, body }) => {
      const pedido = pedidos.get(usuario);
      // The stored change must be of the kind that this route signs; having no stored change fails
      // the same test.
      if (pedido?.firma !== firma) refuse('No hay un cambio para firmar.');
      // Comes before the delete, so a factor that is refused leaves the change waiting and the
      // operator can sign again.
      bank.factor.exigir(usuario, body);
      pedidos.delete(usuario);
      pedido.efecto();
      return {};
    });
  }
}
