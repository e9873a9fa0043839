/*
 * Sets up the people who show the different states of a wallet, then registers the endpoints of
 * the feature. The usual people get an open wallet with purchases; the others get wallets that are
 * pending, absent or empty. The state lives in the object that `billeteraDe` returns for a client,
 * which this setup changes in place and the endpoints read later.
 */
import type { Api, Bank } from '../../ground';
import { adhesion } from './adhesion';
import { abrirBilletera, billeteraDe } from './billetera';
import { compras, conCompras } from './compras';
import { envios } from './envios';
import { mediosPago } from './medios-pago';

export function modo(api: Api, bank: Bank): void {
  const { elena, felix, gloria, hilda, ivan, marcos } = bank.habituales;
  // The wallet is opened first because `conCompras` reads its favourite account and first card and
  // stores them in the purchases.
  for (const usuario of [elena, felix, gloria, hilda, ivan, marcos]) conCompras(abrirBilletera(usuario));

  bank.persona('37171701', 'Olga Paredes', 'Sin billetera');
  Object.assign(billeteraDe(bank.persona('37171702', 'Pablo Quiroz', 'Adhesión pendiente').cliente), { estado: 'pendiente' });
  billeteraDe(bank.persona('37171703', 'Rita Soler', 'Sin billetera; su cuenta favorita es de otro banco').cliente).favoritaEnOtroBanco =
    true;
  const unica = bank.persona('37171704', 'Saúl Toledo', 'Sin billetera; una sola cuenta, sin tarjetas ni celular', {
    saldos: [['CA$', 4_500_000]],
  });
  billeteraDe(unica.cliente).tarjetas = [];
  unica.ficha.celulares = [];
  const sinCuentas = bank.persona('37171705', 'Teo Urrutia', 'Billetera sin cuentas, tarjetas ni compras');
  // The wallet is opened and then emptied, so it is a signed one with nothing linked. It skips
  // `conCompras`, hence has no seeded purchases.
  Object.assign(abrirBilletera(sinCuentas), { vinculadas: [], favorita: undefined, tarjetas: [] });
  const avisos = {
    nombre: '',
    activo: false,
    imagenes: [],
    modoMasivoActivo: true,
    modoMasivoCantidadVisitas: 3,
    modoMasivoNombre: 'modo',
  };
  const taller = bank.empresa('1700', 'Vera Wagner', { documento: '37171706', unipersonal: true });
  bank.operador(taller, '37171706', 'Vera Wagner', 'Sin billetera; se le ofrece al ingresar', { respuesta: { avisos } });

  // The state is read at each login, so a wallet signed during the session is reported at the next
  // one.
  bank.alIngresar.push(({ cliente }) => ({ tieneBilleteraMODO: billeteraDe(cliente).estado === 'firmada' }));
  bank.notas.push(
    'Las personas habituales y 22333444 tienen la billetera en otro dispositivo: "MODO" la activa en éste, que desde entonces es ajeno a los demás.',
    'El celular de cada billetera es 11 y el documento. Para pedir dinero: #/banca/modo/pedi/crear-pedido',
  );

  adhesion(api, bank);
  mediosPago(api, bank);
  envios(api, bank);
  compras(api, bank);
}
