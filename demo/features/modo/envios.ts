/*
 * Finds out who can receive money by phone number, sends it, and handles requests for money.
 * Requests live in the `cupones` map, which is created once per call of `envios` and shared by its
 * endpoints: one creates a coupon, another shows it, a third prepares its payment. Sending and
 * paying both end in `crear`, which hands an operation to the bank, and a coupon counts as paid
 * only when the operation's `alActivar` callback runs.
 */
import type { Pedido } from '../../../src/app/core/modo/modo-pedi.service';
import type { Contacto } from '../../../src/app/modo/contactos/contactos.service';
import type { ModoEnviaResource as Envia } from '../../../src/app/modo/envia/envia.resource';
import type { ModoPediResource as Pedi } from '../../../src/app/modo/pedi/pedi.resource';
import { SETTINGS } from '../../../src/settings';
import { Api, Bank, Cliente, Cuenta, NuevaOperacion, Usuario, formatCents, refuse, toCents } from '../../ground';
import { billeteraDe, cuentaDe, exigirBilletera } from './billetera';

interface Cupon {
  cuenta: Cuenta;
  /** In cents. */
  importe: number;
  nota: string;
  /**
   * Absent until the payment takes effect. A paid coupon stays in the map but `pendiente` refuses
   * it.
   */
  pagado?: boolean;
}

export const enlaceDePago = (id: string) => `https://${SETTINGS.links.vexomodo}/pago-orvalenta?id=${id}`;

const modoLinkResponse = {
  signup: { message: '¡Sumate a MODO y recibí dinero con tu celular!', link: 'https://modo.example/sumate?banco=orvalenta&de=app' },
  linkAccounts: { message: 'Vinculá una cuenta a MODO para recibir dinero.', link: 'https://modo.example/cuentas' },
};

/** Contacts, and the money that is sent to them or asked of them. */
export function envios(api: Api, bank: Bank): void {
  const { elena, felix, gloria } = bank.habituales;
  // Starts with one request under a fixed id, so that the link in the notes works without creating
  // a coupon first. Its amount is 12.500,50 pesos.
  const cupones = new Map<string, Cupon>([['asado', { cuenta: gloria.cuentas[0], importe: 1_250_050, nota: 'El asado del sábado' }]]);
  bank.notas.push(`Un pedido de dinero, en la consola del navegador: abrirEnlace('${enlaceDePago('asado')}')`);

  // A client whose wallet isn't in the 'firmada' state is treated as unknown, even if the number
  // matches.
  const titular = (celular?: string): Cliente | undefined =>
    bank.clientes.find((cliente) => billeteraDe(cliente).estado === 'firmada' && billeteraDe(cliente).celular === celular);

  function contacto(phoneNumber: string): Contacto {
    const cliente = titular(phoneNumber);
    if (!cliente) return { modoUserPhoneNumber: { phoneNumber, onBoard: false }, modoLinkResponse };
    // The first two words of the name are used; a third word would be dropped.
    const [firstName, lastName] = cliente.nombre.split(' ');
    const conModo = {
      onBoard: true,
      withAccounts: !!billeteraDe(cliente).favorita,
      bank: { name: 'Orvalenta', imageUrl: 'img/icono.svg' },
    };
    return { modoUserPhoneNumber: { phoneNumber, normalizedPhoneNumber: phoneNumber, firstName, lastName, ...conModo }, modoLinkResponse };
  }

  // Turns a transfer or a coupon payment into a bank operation. The origin is looked up from the
  // hash for this user, and `destino` must be set by the caller because its holder becomes the
  // beneficiary. An empty or absent note adds no attribute.
  function crear(usuario: Usuario, body: { sourceCbuHash: string; nota?: string; conFirma: string }, nueva: NuevaOperacion) {
    const atributos = { Beneficiario: nueva.destino!.titular, ...(body.nota && { Nota: body.nota }) };
    const creada = bank.operaciones.crear(usuario, { ...nueva, origen: cuentaDe(usuario, body.sourceCbuHash), atributos }, body.conFirma);
    // The success fields are added only if the bank gave the operation an id; any other answer
    // passes through unchanged.
    return creada.idOperacion ? { ...creada, errorCode: 0, errorKeyMessage: 'operation.sendToSign.ok' } : creada;
  }

  // An unknown id and a paid coupon get the same refusal. The id is turned into text because the
  // map's keys are strings.
  function pendiente(id: unknown): Cupon {
    const cupon = cupones.get(String(id));
    return cupon && !cupon.pagado ? cupon : refuse('El pedido de dinero ya no está disponible.');
  }

  api.post<Envia['contactosEnvia']>('/privado/modo/envia/contactos', ({ body }) =>
    body.phoneNumbers.map(({ phoneNumber }) => contacto(phoneNumber)),
  );

  api.post<Envia['contactosFrecuentes']>('/privado/modo/envia/contactosFrecuentes', ({ usuario, body }) => {
    exigirBilletera(usuario, body.modoRequestDTO);
    // A user who is one of these three doesn't appear among their own contacts.
    const otros = [elena, felix, gloria].filter((otro) => otro !== usuario).map(({ cliente }) => contacto(billeteraDe(cliente).celular!));
    // Deleting is harmless to other answers, since `contacto` builds a new object on each call.
    for (const { modoUserPhoneNumber } of otros) delete modoUserPhoneNumber.normalizedPhoneNumber;
    return otros;
  });

  api.post<Envia['enviar']>('/privado/modo/envia/transferencia/', ({ usuario, body }) => {
    const cliente = titular(body.phoneNumber);
    // Two cases end in this refusal: nobody has a signed wallet with that number, or the wallet
    // has no favourite account. In both the left side is undefined.
    const destino = (cliente && billeteraDe(cliente).favorita) ?? refuse('El destinatario no tiene una cuenta para recibir dinero.');
    return crear(usuario, body, { tipo: 98, descripcion: 'Envío de dinero MODO', importe: toCents(body.importe), destino });
  });

  api.post<Pedi['generarCuponPedido']>('/privado/modo/pedi/cupon', ({ usuario, body: { toCbuHash, importe, nota, tokenBilletera } }) => {
    exigirBilletera(usuario, tokenBilletera);
    const id = String(bank.nuevoId());
    cupones.set(id, { cuenta: cuentaDe(usuario, toCbuHash), importe: toCents(importe), nota });
    return { message: `${usuario.cliente.nombre} te pide $ ${formatCents(toCents(importe))} con MODO: ${enlaceDePago(id)}` };
  });

  api.post('/privado/modo/pedi/cupon/datos', ({ usuario, body }): Pedido => {
    exigirBilletera(usuario, body['tokenBilletera']);
    const { cuenta, importe, nota } = pendiente(body['cupon']);
    return { id: String(body['cupon']), amount: formatCents(importe), note: nota, user_name: cuenta.titular };
  });

  api.post<Envia['pagarPedido']>('/privado/modo/pedi/transferencia', ({ usuario, body }) => {
    exigirBilletera(usuario, body.tokenBilletera);
    const { cuenta: destino, importe } = pendiente(body.cupon);
    // Both sides are compared in cents, so the sum sent must match the coupon exactly.
    if (toCents(body.importe) !== importe) refuse('El importe no es el del pedido.');
    // The coupon is looked up again when the callback runs. Two payments can be prepared for one
    // coupon, but once the first has marked it as paid, the callback of the second is refused.
    const alActivar = () => void (pendiente(body.cupon).pagado = true);
    return crear(usuario, body, { tipo: 99, descripcion: 'Aceptación de pedido MODO', importe, destino, alActivar });
  });
}
