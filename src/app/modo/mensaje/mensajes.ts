/*
 * Holds the texts and exits of the message screens, keyed by state. Small builders cover the flows
 * that end for good, where the back arrow and the main button lead to the same place. The
 * remaining entries are written out, because their arrow or their buttons differ.
 */
import type { StateName } from '../../core/navigation/states';
import type { Salida } from '../../segundo-factor';

/** Texts and buttons of a message screen. `titulo` and `subtitulo` may contain HTML. */
export interface Mensaje {
  tituloVista: string;
  titulo?: string;
  /**
   * Shown on success screens only, and `config.subtitulo` comes before it. An error takes its text
   * from the parameters or the generic message.
   */
  subtitulo?: string;
  continuar: Salida;
  /**
   * The second button is drawn only if this is present.
   */
  volver?: Salida;
  /** Screen that the back arrow opens, if the previous one would repeat the completed step. */
  atras?: StateName;
}

/**
 * `state` is used twice, for the button and for `atras`. After unlinking the wallet, for example,
 * both open 'banca.cuentas', and the arrow can't reach the signature again.
 */
const terminado = (tituloVista: string, titulo: string, subtitulo: string, texto: string, state: StateName): Mensaje => ({
  tituloVista, titulo, subtitulo, continuar: { texto, state }, atras: state,
}); // prettier-ignore

const listo = (tituloVista: string, subtitulo: string) => terminado(tituloVista, '¡Listo!', subtitulo, 'Ir al inicio', 'banca.modo.home');

/**
 * For changes to the customer's own data: both exits return to 'banca.modo.administrar-cuenta',
 * not to the wallet's home.
 */
const cambiado = (titulo: string, subtitulo: string) =>
  terminado('Cambio exitoso', titulo, subtitulo, 'Volver', 'banca.modo.administrar-cuenta');

/**
 * Has no `atras`, so the arrow follows the history. The entry for a single account spreads this
 * object and adds its own target, which leaves the shared one unchanged.
 */
const cuentaConfirmada: Mensaje = {
  tituloVista: 'Empezar a usar MODO',
  titulo: '¡Listo!',
  continuar: { texto: 'Vincular mis tarjetas ahora', state: 'banca.modo.ob.seleccionar-tarjetas' },
  volver: { texto: 'Ahora no', state: 'banca.cuentas' },
};

/** The messages, by the state that shows them. */
export const mensajes: Readonly<Record<string, Mensaje>> = {
  'banca.modo.error.banca': { tituloVista: 'Error', continuar: { texto: 'Volver', state: 'banca.cuentas' } },
  'banca.modo.exito.cuenta-favorita-confirmada': cuentaConfirmada,
  // With only one account, the previous screen would return here at once.
  'banca.modo.exito.cuenta-unica-confirmada': { ...cuentaConfirmada, atras: 'banca.cuentas' },
  'banca.modo.exito.onboarding': listo(
    'Confirmar medios de pago',
    'Agregaste tus medios de pago. En breve podrás visualizarlos para realizar tus operaciones MODO.',
  ),
  'banca.modo.exito.desvincular-billetera': terminado(
    'Desvincular billetera',
    '¡Listo!<br>Desvinculaste la billetera con éxito',
    'Recordá que para volver a utilizarla tendrás que realizar la adhesión nuevamente.<br>' +
      'Para hacerlo ingresá en el botón MODO del menú inferior de la pantalla principal de Saldos.',
    'Aceptar',
    'banca.cuentas',
  ),
  'banca.modo.exito.modificar-email': cambiado(
    '¡Listo! Cambiaste tu correo electrónico',
    'Podés seguir usando MODO con tu nuevo correo electrónico.',
  ),
  'banca.modo.exito.modificar-celular': cambiado('¡Listo! Cambiaste tu número', 'Podés seguir usando MODO con tu nuevo número.'),
  'banca.modo.exito.cambio-favorita': listo('Medios de pago modificados', 'Modificaste la cuenta favorita en MODO'),
  'banca.modo.exito.medios-pago': listo('Medios de pago modificados', 'Modificaste tus medios de pago en MODO'),
};
