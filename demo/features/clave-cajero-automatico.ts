/*
 * Answers the requests for ATM keys. A request that touches a card passes one chain in
 * `autorizar`: the mobile key must be active, the card must be among the customer's own, and
 * `bank.factor.exigir` must accept the signed request. Only then does `nuevoPin` send a code, or
 * the handler report success. Nothing about the new PIN is kept here.
 */
import type {
  CreditoService as Credito,
  DebitoService as Debito,
  Pedido,
} from '../../src/app/clave-cajero-automatico/clave-cajero.service';
import { Api, Bank, Usuario, refuse } from '../ground';
import { cartera, enmascarado, habilitados } from './tarjetas/cartera';

/** Keys for ATMs, which the customer signs with the mobile key. */
export function claveCajeroAutomatico(api: Api, bank: Bank): void {
  const sinTarjetas = bank.persona('35110009', 'Ismael Ibarra', 'Clave móvil activa, sin tarjetas', { factor: 'CLAVE_MOVIL' });
  // The empty lists are written into the object that `cartera` returns, so this depends on
  // `cartera` giving the same object for this client on later calls.
  Object.assign(cartera(sinTarjetas.cliente), { creditos: [], debitos: [] });
  bank.notas.push('30555666 tiene tarjetas y clave móvil; la de 30111222 no está activa.');

  const deDebito = (usuario: Usuario) =>
    cartera(usuario.cliente).debitos.map(({ numero }) => ({
      numeroTarjetaDebito: numero,
      numeroTarjetaDebitoEnmascarada: enmascarado(numero),
      apellidoYNombre: `${usuario.apellido} ${usuario.nombre}`.toUpperCase(),
    }));
  // Having the factor is not enough: a customer whose `factorImpedido` is set is refused too.
  const exigirClaveActiva = ({ factor, factorImpedido }: Usuario) => {
    if (factor !== 'CLAVE_MOVIL' || factorImpedido) refuse('Para generar claves de cajero necesitás tener tu Clave Móvil activa.');
  };
  // The checks rely on `refuse` not returning. Ownership comes before the signature, so a request
  // for another card stops before `exigir` is called.
  const autorizar = (usuario: Usuario, pedido: Pedido, esSuya: boolean) => {
    exigirClaveActiva(usuario);
    if (!esSuya) refuse('La tarjeta no está habilitada.');
    bank.factor.exigir(usuario, pedido);
  };
  const autorizarDebito = (usuario: Usuario, pedido: Pedido) =>
    autorizar(
      usuario,
      pedido,
      deDebito(usuario).some(({ numeroTarjetaDebito }) => numeroTarjetaDebito === pedido.pan),
    );
  // `slice(-4)` suits both callers: it shortens a full debit number and leaves the four digits of
  // a credit request as they are.
  const nuevoPin = ({ pan }: Pedido) => ({ clave: bank.enviarCodigo(`la tarjeta ${pan.slice(-4)}`, 4) });

  api.get<Debito['claveMovilActivo']>('/privado/claveMovil/cmactivo', ({ usuario }) => exigirClaveActiva(usuario));
  api.get('/privado/claveMovil/solicitarFirma', ({ usuario }) => bank.factor.solicitar(usuario));
  api.get<Debito['findTarjetasPorDenominacion']>('/privado/debito/denominacionTarjetas', ({ usuario }) => ({
    tarjetas: deDebito(usuario),
  }));

  api.post<Debito['generarPin']>('/privado/debito/generarPin', ({ usuario, body }) => {
    autorizarDebito(usuario, body);
    return nuevoPin(body);
  });
  api.post<Debito['blanquearPil']>('/privado/debito/blanquerPil', ({ usuario, body }) => {
    autorizarDebito(usuario, body);
    return { errorCode: 0 };
  });
  api.post<Credito['generarPin']>('/privado/tarjeta/cabal/generarPin', ({ usuario, body }) => {
    const plasticos = cartera(usuario.cliente).creditos.flatMap(habilitados);
    // For credit cards `pan` holds just the last four digits, unlike the full number that
    // `autorizarDebito` compares. A card ending in 4321 is matched by '4321', while its whole
    // number would be refused.
    autorizar(
      usuario,
      body,
      plasticos.some(({ numero }) => numero.slice(-4) === body.pan),
    );
    return nuevoPin(body);
  });
}
