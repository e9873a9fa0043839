import type { StateName } from '../../core/navigation/states';
import { LecturaCreacion, Salida, AjustesFirma, irAlInicio } from '../../segundo-factor';

interface FirmaDeTarjeta {
  titulo: string;
  tituloResultado?: string;
  /** What the back arrow opens: this state, or with `ANTERIOR` the previous screen. */
  volver?: StateName | typeof ANTERIOR;
  /** Removes the back arrow after a failed last step: if only the answer was lost, the operation may have been made. */
  sinVolverTrasFallo?: boolean;
  ajustes: AjustesFirma;
}

export const ANTERIOR = 'anterior';

/** How to read the bank's answer when a card operation is created. */
export const LECTURA: LecturaCreacion = { exigeCodigo: true };

const listado = { state: 'banca.tarjetas-listado' } as const;
const menuCabal = { state: 'banca.tarjeta-cabal-menu' } as const;
const volverATarjetas: Salida[] = [{ ...listado, texto: 'Volver a Tarjetas' }, irAlInicio];
const alInicio: Salida = { ...irAlInicio, texto: 'Ir al Inicio' };

/** `solicitarFirma: null`: a new challenge needs an operation's id, but Cabal creates the operation only with the signature. */
const cabal = { cancelar: menuCabal, salidas: [{ ...menuCabal, texto: 'Volver al Menú' }], solicitarFirma: null };

export type OperacionDeTarjeta =
  | 'limite'
  | 'habilitarDebito'
  | 'habilitarCredito'
  | 'stopDebit'
  | 'denuncia'
  | 'reposicion'
  | 'cuentaPrincipal'
  | 'tarjetaVirtual'
  | 'cuotificacion';

/** The differences between the signing screens of the cards. */
export const FIRMAS: Record<OperacionDeTarjeta, FirmaDeTarjeta> = {
  limite: {
    titulo: 'Confirmación de Modificación',
    tituloResultado: 'Modificación Finalizada',
    ajustes: { boton: 'Modificar', cancelar: listado, salidas: volverATarjetas },
  },
  habilitarDebito: {
    titulo: 'Habilitar Plástico',
    ajustes: { boton: 'Continuar', cancelar: listado, salidas: [{ ...listado, texto: 'Aceptar' }] },
  },
  habilitarCredito: {
    titulo: 'Habilitar Plástico Credito',
    volver: ANTERIOR,
    ajustes: { boton: 'Continuar', salidas: [alInicio] },
  },
  stopDebit: {
    titulo: 'Solicitar Stop Debit',
    tituloResultado: 'Solicitud Finalizada',
    volver: 'banca.tarjetas-stop-debit',
    sinVolverTrasFallo: true,
    ajustes: {
      boton: 'Continuar',
      botonEmpresa: 'Firmar',
      cancelar: { state: 'banca.tarjetas-stop-debit', params: { editarStopDebit: true } },
      salidas: [alInicio],
    },
  },
  denuncia: {
    titulo: 'Confirmá la denuncia',
    ajustes: { boton: 'Denunciar', cancelar: { state: 'banca.denuncia-debito', pregunta: true }, salidas: [irAlInicio] },
  },
  reposicion: {
    titulo: 'Solicitud de Reposición',
    tituloResultado: 'Solicitud Finalizada',
    ajustes: { boton: 'Solicitar', cancelar: listado, salidas: volverATarjetas },
  },
  cuentaPrincipal: {
    titulo: 'Confirmar',
    volver: listado.state,
    ajustes: { boton: 'Modificar', cancelar: listado, salidas: [{ ...listado, texto: 'Volver' }, alInicio] },
  },
  tarjetaVirtual: { titulo: 'Tarjeta Virtual', ajustes: { ...cabal, boton: 'Crear Tarjeta' } },
  cuotificacion: { titulo: 'Cuotificación', ajustes: { ...cabal, boton: 'Crear Cuotificacion' } },
};
