/*
 * Runs the life of a DEBIN, a debit that the receiver requests and the payer accepts or rejects.
 * Parties at this bank share one object through `debinesDe`, so a status written here shows on
 * both sides. Deleting and rejecting take effect at once. Accepting and charging back create an
 * operation first, and the DEBIN changes only in its `alActivar`, after the same conditions are
 * checked again.
 */
import type { Lado } from '../../../src/app/debin/debin.model';
import type { DebinResource as Resource } from '../../../src/app/debin/debin.resource';
import { Api, Bank, Usuario, cuit, diaDe, fechaServidor, formatCents, noData, refuse, simbolo, toCents } from '../../ground';
import { Debin, HORA, Titular, adheridas, debinesDe, titularDe } from './pasado';

/**
 * 'C' selects the payer; any other value selects the receiver.
 */
const parte = (debin: Debin, lado: Lado) => (lado === 'C' ? debin.comprador : debin.vendedor);
/**
 * Accounts are compared by object identity. A party at another bank has no `cuenta` and therefore
 * never matches.
 */
const esSuyo = ({ cuentas }: Usuario, { cuenta }: Titular) => !!cuenta && cuentas.includes(cuenta);
/**
 * Expiry is worked out on reading and not stored: the field still says INICIADO after `vence` has
 * passed. Code that needs the real status must call this instead of reading `estado`.
 */
const estadoDe = ({ estado, vence }: Debin) => (estado === 'INICIADO' && vence < Date.now() ? 'VENCIDO' : estado);
/**
 * `idOperacionOriginal` doubles as the mark of a chargeback already made, which allows just one
 * per DEBIN.
 */
const contracargable = (debin: Debin) => debin.preautorizado && debin.estado === 'ACREDITADO' && !debin.idOperacionOriginal;
const pendiente = (debin: Debin) => estadoDe(debin) === 'INICIADO';

/**
 * Turns a stored DEBIN into what the client receives: 1,850,000 cents become 18500. `...resto` has
 * to come first so that the computed status replaces the stored one. The accounts are set to
 * undefined and so drop out of the JSON.
 */
function visible(debin: Debin) {
  const { creado, vence, importe, comprador, vendedor, idOperacionOriginal = null, ...resto } = debin;
  // The assertion holds because at least one party banks here: the starting rows put the customer
  // on one side, and `crearDebin` finds both accounts in the bank.
  const cuenta = (comprador.cuenta ?? vendedor.cuenta)!;
  return {
    ...resto,
    estado: estadoDe(debin),
    tipo: 'DEBIN',
    importe: importe / 100,
    importeValue: importe / 100,
    importeAsString: `${simbolo(cuenta)} ${formatCents(importe)}`,
    moneda: cuenta.moneda === '1' ? '032' : '840',
    fecha: fechaServidor(creado),
    fechaNegocio: fechaServidor(creado),
    fechaExpiracion: fechaServidor(vence),
    devolucion: !!idOperacionOriginal,
    idOperacionOriginal,
    comprador: { ...comprador, cuenta: undefined },
    vendedor: { ...vendedor, cuenta: undefined },
  };
}

/**
 * Only the customer's own list is searched, so the id of somebody else's DEBIN counts as not
 * existing.
 */
const buscar = ({ cliente }: Usuario, id: unknown) =>
  debinesDe(cliente).find(({ idDebin }) => idDebin === id) ?? refuse('El DEBIN no existe.');

/** Refuses the request if the customer is not the party that `lado` names, payer or receiver, or if `admite` rejects the DEBIN. */
function exigir(usuario: Usuario, id: unknown, lado: Lado, admite: (debin: Debin) => unknown): Debin {
  const debin = buscar(usuario, id);
  return esSuyo(usuario, parte(debin, lado)) && admite(debin) ? debin : refuse('El DEBIN ya no admite esta operación.');
}

export function debines(api: Api, bank: Bank): void {
  api.post<Resource['findTitular']>('/privado/administraralias/findTitular', ({ body }) => {
    const cuenta = bank.cuenta(body.cbu || body.alias) ?? refuse('El CBU o alias ingresado no existe.');
    // Accounts of this one customer report a second holder; the others have a single one.
    const cotitulares = bank.habituales.felix.cuentas.includes(cuenta) ? [{ nombre: 'Irene Luna', cuit: cuit('27', '32444555') }] : [];
    return {
      titulares: [{ nombre: cuenta.titular, cuit: cuenta.cuit }, ...cotitulares],
      cuenta: { nroCBU: cuenta.cbu, nombreBanco: 'Banco Orvalenta', cuenta: { tipoCuenta: { entero: Number(cuenta.moneda) } } },
      alias: { valor: cuenta.alias },
    };
  });

  api.post<Resource['crearDebin']>('/privado/debin/crearDebin', ({ usuario, body }) => {
    const destino = bank.cuentaPropia(usuario, body.idCuenta);
    const origen = bank.cuenta(body.cbuComprador) ?? refuse('El CBU ingresado no existe.');
    if (!adheridas(usuario.cliente).has(destino)) refuse('La cuenta no está adherida a DEBIN.');
    // This is returned as an error code in a normal answer, while the other failures here go
    // through `refuse`.
    if (origen === destino) return { errorCode: -1, errorMessage: 'La cuenta del pagador es la misma que la del cobrador.' };
    const creado = Date.now();
    // `tiempoExpiracion` is in hours: 24 gives 24 × 3,600,000 = 86,400,000 ms after creation. The
    // payer's name and CUIT come from the request and replace those of the account.
    const debin: Debin = {
      idDebin: `D${bank.nuevoId()}`,
      estado: 'INICIADO',
      importe: toCents(body.importe),
      concepto: body.concepto,
      descripcion: body.descripcion || undefined,
      creado,
      vence: creado + Number(body.tiempoExpiracion) * HORA,
      comprador: { ...titularDe(origen), titular: body.nombreComprador, cuit: body.cuitComprador },
      vendedor: titularDe(destino),
    };
    // Filtering clients, not accounts, lists a client who holds both accounts once, so the DEBIN
    // is not added twice to the same list.
    const partes = bank.clientes.filter(({ cuentas }) => cuentas.includes(origen) || cuentas.includes(destino));
    for (const cliente of partes) debinesDe(cliente).unshift(debin);
    return { errorCode: 0, fechaExpiracion: fechaServidor(debin.vence) };
  });

  api.post<Resource['listarDebin']>('/privado/debin/findConFiltro', ({ usuario, body }) => {
    const debin = debinesDe(usuario.cliente).filter((debin) => {
      const propia = parte(debin, body.tipoSujeto);
      // Both ends of the range are included.
      const enRango = diaDe(debin.creado) >= body.fechaDesde && diaDe(debin.creado) <= body.fechaHasta;
      const enCuenta = esSuyo(usuario, propia) && (!body.idCuenta || propia.cuenta?.id === body.idCuenta);
      return enRango && enCuenta && (!body.estado || estadoDe(debin) === body.estado);
    });
    return debin.length ? { debin: debin.map(visible) } : noData();
  });
  api.get<Resource['findDebin']>('/privado/debin/findDebin/:id', ({ usuario, params }) => ({
    debin: [visible(buscar(usuario, params.id))],
  }));

  // The body is the id itself, not an object that contains it.
  api.post<Resource['eliminarDebin']>('/privado/debin/eliminarDebin', ({ usuario, body }) => {
    exigir(usuario, body, 'V', pendiente).estado = 'ELIMINADO';
  });
  api.post<Resource['rechazarDebin']>('/privado/debin/rechazarDebin', ({ usuario, body }) => {
    exigir(usuario, body.idDebin, 'C', pendiente).estado = 'RECHAZO DE CLIENTE';
    return { errorCode: 0 };
  });

  // The account is looked up only for the check; the answer depends on the user, not on the
  // account.
  api.post<Resource['checkFirmanteActivo']>('/privado/debin/checkFirmanteActivo', ({ usuario, body }) => {
    bank.cuentaPropia(usuario, body);
    return { esFirmante: usuario.firmante };
  });
  api.post<Resource['adherirComprador']>('/privado/debin/adherirComprador', ({ usuario, body }) => void bank.cuentaPropia(usuario, body));

  api.post<Resource['save']>('/privado/debin/aceptarDebin/:conFirma', ({ usuario, params, body }) => {
    // A function, so that it can run twice: now, to refuse early, and in `alActivar`, since the
    // DEBIN may have been rejected, deleted or have expired while the operation waited.
    const debin = () => exigir(usuario, body.idDebin, 'C', pendiente);
    const { importe, comprador, vendedor } = debin();
    const alActivar = () => void (debin().estado = 'ACREDITADO');
    const operacion = { tipo: 68, descripcion: 'DEBIN', importe, ...entre(comprador, vendedor), alActivar };
    return bank.operaciones.crear(usuario, operacion, params.conFirma);
  });

  api.post<Resource['solicitarContracargo']>('/privado/debin/solicitarContracargoDebin/:conFirma', ({ usuario, params, body }) => {
    const debin = () => exigir(usuario, body.idDebin, 'C', contracargable);
    const { importe, comprador, vendedor } = debin();
    // Storing the new operation's id makes `contracargable` false from here on and makes `visible`
    // report `devolucion` as true.
    const alActivar = ({ id }: { id: number }) => void (debin().idOperacionOriginal = id);
    // The parties are swapped, because the money goes back from the receiver to the payer.
    const operacion = { tipo: 29, descripcion: 'CONTRACARGO DE DEBIN', importe, ...entre(vendedor, comprador), alActivar };
    return bank.operaciones.crear(usuario, operacion, params.conFirma);
  });
}

/**
 * An outside party leaves `origen` or `destino` undefined, so its name is carried in `atributos`.
 */
const entre = (paga: Titular, cobra: Titular) => ({
  origen: paga.cuenta,
  destino: cobra.cuenta,
  atributos: { Paga: paga.titular, Cobra: cobra.titular },
});
