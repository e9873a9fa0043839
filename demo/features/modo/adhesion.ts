/*
 * Takes a customer's wallet from registration to signature and, if wanted, to its deletion.
 * Registering makes it "pendiente", signing makes it "firmada", and `borrar` takes it back to
 * "ninguna". New phone numbers and e-mails wait in `esperado`, one pending verification per user,
 * and reach the wallet only when the code is confirmed. The wallet belongs to the customer, while
 * the pending code belongs to the user who asked for it.
 */
import { randomUUID } from 'node:crypto';
import type { ModoAdhesionResource as Adhesion, Verificacion } from '../../../src/app/modo/adhesion.service';
import { Api, Bank, Usuario, refuse, stateOf } from '../../ground';
import { billeteraDe, duenoDe, exigirBilletera, exigirFirma, pedirFirma } from './billetera';

const VIGENCIA_S = 120;

/** The last code that a customer got, and the phone and e-mail that it confirms. */
const esperado = stateOf((usuario: Usuario) => ({ dni: usuario.dni, id: '', codigo: '', vence: 0, destino: '', celular: '', email: '' }));

/** A wallet's state, its registration, its phone and e-mail, and its deletion. */
export function adhesion(api: Api, bank: Bank): void {
  // Merges the new data into the pending verification. Without data, as on a refresh, the previous
  // destination, phone and e-mail stay. Each call makes a new id and a new code, so the earlier
  // ones stop working. The phone must be valid even if the code goes to the e-mail.
  function enviarCodigo(usuario: Usuario, datos: { destino?: string; celular?: string; email?: string } = {}): Verificacion {
    const pendiente = Object.assign(esperado(usuario), datos, { id: randomUUID(), vence: Date.now() + VIGENCIA_S * 1000 });
    if (!/^\+549\d{10}$/.test(pendiente.celular)) refuse('El número de celular no es válido.');
    pendiente.codigo = bank.enviarCodigo(pendiente.destino);
    return { dni: usuario.dni, email: pendiente.email, verificationId: pendiente.id, verificationExpiresIn: VIGENCIA_S };
  }

  // Resets the wallet in place. The card list stays, because it holds the customer's cards in the
  // bank and not just those in the wallet; only their marks are removed. The purchases, phone and
  // e-mail stay too.
  function borrar({ cliente }: Usuario): void {
    const billetera = Object.assign(billeteraDe(cliente), { estado: 'ninguna', token: undefined, vinculadas: [], favorita: undefined });
    for (const tarjeta of billetera.tarjetas) tarjeta.vinculada = false;
  }

  api.post('/privado/modo/billetera/activa', ({ usuario: { cliente }, body }) => {
    const { estado, celular, email } = billeteraDe(cliente);
    // Looks through the wallets of all customers, because the device may hold a token that belongs
    // to someone else.
    const dueno = duenoDe(bank, body['tokenBilletera']);
    return {
      billeteraActiva: estado !== 'ninguna',
      billeteraConfirmada: estado === 'firmada',
      tokenCelularActivo: dueno === cliente && estado === 'firmada',
      tokenActivo: !!dueno,
      // False only if the token belongs to another customer's wallet.
      tokenPropio: !dueno || dueno === cliente,
      celular,
      email,
    };
  });

  api.get('/privado/modo/billetera/token/regenerar', ({ usuario }) => {
    const billetera = billeteraDe(usuario.cliente);
    // The new token replaces the old one, so a device that still has the old one is refused by
    // `exigirBilletera`.
    return billetera.estado === 'firmada' ? { token: (billetera.token = randomUUID()) } : refuse('No tenés una billetera MODO.');
  });

  // Only an unsigned registration can be dropped this way. A signed wallet goes through
  // `desvincular`, which asks for the token and a signature.
  api.get('/privado/modo/billetera/eliminar', ({ usuario }) =>
    billeteraDe(usuario.cliente).estado === 'pendiente' ? borrar(usuario) : refuse('No hay una adhesión pendiente.'),
  );

  api.get<Adhesion['celulares']>('/privado/modo/billetera/celularesHabilitados', ({ usuario }) => ({
    celularesHabilitados: usuario.ficha.celulares.map(({ codigoArea, numero }) => ({
      codigoArea: codigoArea.padEnd(4),
      numero: numero.padStart(9),
    })),
  }));
  api.get<Adhesion['datos']>('/privado/modo/usuarios/datos', ({ usuario }) => ({ numeroDocumento: usuario.dni }));

  api.post<Adhesion['registrar']>('/privado/modo/usuarios/registrar', ({ usuario, body: { phoneNumber, email } }) => {
    const billetera = billeteraDe(usuario.cliente);
    if (billetera.estado === 'firmada') refuse('Ya tenés una billetera MODO.');
    const verificacion = enviarCodigo(usuario, { destino: phoneNumber, celular: phoneNumber, email });
    // Set only after the code was sent, so an invalid phone number doesn't leave a pending
    // registration behind. Registering again while pending is allowed and starts a new
    // verification.
    billetera.estado = 'pendiente';
    return { ...verificacion, phoneNumber };
  });

  api.post<Adhesion['telefono']>('/privado/modo/usuarios/telefono', ({ usuario, body: { phoneNumber, tokenBilletera } }) => {
    const { email } = exigirBilletera(usuario, tokenBilletera);
    return { ...enviarCodigo(usuario, { destino: phoneNumber, celular: phoneNumber, email }), phoneNumer: phoneNumber };
  });

  // The code goes to the new e-mail, but the current phone is kept in the pending data, because
  // the confirmation compares it and writes both back.
  api.post<Adhesion['email']>('/privado/modo/usuarios/email', ({ usuario, body: { email, tokenBilletera } }) => {
    const { celular } = exigirBilletera(usuario, tokenBilletera);
    return { ...enviarCodigo(usuario, { destino: email, celular, email }), phoneNumer: celular };
  });

  api.post<Adhesion['refrescarOtp']>('/privado/modo/verificacion/refresh', ({ usuario, body }) =>
    body.verificationId === esperado(usuario).id ? enviarCodigo(usuario) : refuse('No hay una verificación en curso.'),
  );

  api.post<Adhesion['confirmar']>('/privado/modo/verificacion/confirmar', ({ usuario, body }) => {
    const pendiente = esperado(usuario);
    const { id, codigo, celular, email } = pendiente;
    if (body.verificationId !== id || body.verificationCode !== codigo || body.phoneNumber !== celular)
      refuse('El código ingresado es incorrecto.');
    if (pendiente.vence < Date.now()) refuse('El código ingresado está vencido.');
    // Makes the code good for one use: repeating the same request now fails as expired.
    pendiente.vence = 0;
    const billetera = Object.assign(billeteraDe(usuario.cliente), { celular, email });
    // A wallet that is already confirmed keeps its token and gets an empty one in the answer.
    // Otherwise a new token is stored and returned. The state doesn't change here: only the
    // signature does that.
    return { tokenResponse: { token: body.billeteraConfirmada ? '' : (billetera.token = randomUUID()) } };
  });

  api.get<Adhesion['solicitarFirma']>('/privado/modo/billetera/firmar/solicitar', ({ usuario }) => pedirFirma(bank, usuario));

  api.post<Adhesion['firmar']>('/privado/modo/billetera/firmar/', ({ usuario, body }) => {
    const billetera = billeteraDe(usuario.cliente);
    if (billetera.estado !== 'pendiente') refuse('No hay una adhesión pendiente.');
    // Comes after the state check, because a signature token is used up by the attempt, and before
    // the changes, so that a failed signature leaves the wallet as it was.
    exigirFirma(bank, usuario, body);
    // Fills in phone and e-mail only if no confirmation has set them. The area code 11 and an
    // eight-digit DNI make the ten digits that `enviarCodigo` expects.
    billetera.celular ??= `+54911${usuario.dni}`;
    billetera.email ??= usuario.ficha.correo;
    billetera.estado = 'firmada';
    return { token: (billetera.token = randomUUID()) };
  });

  api.post<Adhesion['desvincular']>('/privado/modo/billetera/desvincular', ({ usuario, body }) => {
    // Checked before the signature, so that a request from the wrong device doesn't use up the
    // signature token.
    exigirBilletera(usuario, body.tokenBilletera);
    exigirFirma(bank, usuario, body);
    borrar(usuario);
  });
}
