import type { StateName } from '../../core/navigation/states';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { Fila } from '../../shared/dato/filas.component';
import { datosConBeneficiario } from '../campos/datos';
import type { Cheque } from '../cheque';
import { cuerpoDeEmisor, cuerpoDeTenencia, primerBeneficiario } from '../cuerpos';
import { GENERADOS, INICIO, MENU, RECIBIDOS } from '../operacion';

/** Fields that the forms of these operations add to the cheque. */
export interface Ingresado {
  motivo?: string;
  cuenta?: CuentaPropia;
}

/** An operation that needs no signature: a form, sometimes a confirmation, and the result. */
export interface Directa {
  /** Text of the button, and start of the form's title. */
  nombre: string;
  /** Title of the confirmation and of the result. */
  tituloDetalle: string;
  lista: typeof RECIBIDOS | typeof GENERADOS;
  formulario: StateName;
  /** The form's rows, if they aren't those of `datosDelCheque`. */
  datos?: (cheque: Cheque) => Fila[];
  /** Maximum length of the reason. Without it the form has no such field. */
  largoMotivo?: number;
  pideCuenta?: boolean;
  /** The confirmation, if there is one. `datos` are its additional rows, which the result shows too. */
  verificacion?: { state: StateName; boton: string; cancelar: StateName; datos: (cheque: Ingresado) => Fila[] };
  accion: 'recibir' | 'repudiar' | 'custodiar' | 'rescatar' | 'solicitarDevolucion' | 'anularDevolucion';
  cuerpo: (cheque: Cheque & Ingresado) => Record<string, unknown>;
  resultado: StateName;
  /** Where "Ir al inicio" leads, if not to the accounts. */
  inicio?: StateName;
}

const respuesta = {
  lista: RECIBIDOS,
  formulario: 'banca.echeq.repudiarOAceptar',
  resultado: 'banca.echeq.repudiarOAceptarDetalle',
} as const;

const solicitud = (verificacion: StateName) =>
  ({
    lista: GENERADOS,
    largoMotivo: 255,
    verificacion: { state: verificacion, boton: 'Continuar', cancelar: MENU, datos: ({ motivo }) => [['Motivo', motivo]] },
    accion: 'solicitarDevolucion',
    cuerpo: (cheque) => ({ ...cuerpoDeEmisor(cheque), motivoDevolucion: cheque.motivo, ...primerBeneficiario(cheque) }),
  }) satisfies Partial<Directa>;

const anulacion = { lista: GENERADOS, datos: datosConBeneficiario, accion: 'anularDevolucion' } as const;

export const directas = {
  recibir: { ...respuesta, nombre: 'Recibir', tituloDetalle: 'Detalle de Recibir', accion: 'recibir', cuerpo: cuerpoDeTenencia },
  repudiar: {
    ...respuesta,
    nombre: 'Repudiar',
    tituloDetalle: 'Detalle de Repudiar',
    largoMotivo: 150,
    accion: 'repudiar',
    cuerpo: (cheque) => ({ ...cuerpoDeTenencia(cheque), chequeMotivoRepudio: cheque.motivo }),
  },
  custodiar: {
    nombre: 'Custodiar',
    tituloDetalle: 'Detalle de la Custodia',
    lista: RECIBIDOS,
    formulario: 'banca.echeq.custodiar',
    pideCuenta: true,
    verificacion: {
      state: 'banca.echeq.custodiarDetalleEdicion',
      boton: 'Custodiar',
      cancelar: INICIO,
      datos: ({ cuenta }) => [['Cuenta Custodia', cuenta?.tipoYcuentaFormateada]],
    },
    accion: 'custodiar',
    cuerpo: (cheque) => ({ ...cuerpoDeTenencia(cheque), idCuentaDeposito: cheque.cuenta?.id }),
    resultado: 'banca.echeq.custodiarDetalleResultado',
  },
  rescatar: {
    nombre: 'Rescatar',
    tituloDetalle: 'Detalle del Rescate',
    lista: RECIBIDOS,
    formulario: 'banca.echeq.rescatar',
    accion: 'rescatar',
    cuerpo: cuerpoDeTenencia,
    resultado: 'banca.echeq.rescatarDetalleResultado',
  },
  solicitarDevolucion: {
    ...solicitud('banca.echeq.solicitarDevolucionDetalle'),
    nombre: 'Solicitar Devolución',
    tituloDetalle: 'Detalle Solicitar Devolución',
    formulario: 'banca.echeq.solicitarDevolucion',
    resultado: 'banca.echeq.devolucionConfirmar',
    inicio: MENU,
  },
  solicitarAcuerdo: {
    ...solicitud('banca.echeq.solicitarAcuerdoDetalle'),
    nombre: 'Solicitar Acuerdo',
    tituloDetalle: 'Detalle Solicitar Acuerdo',
    formulario: 'banca.echeq.solicitarAcuerdo',
    resultado: 'banca.echeq.acuerdoConfirmar',
  },
  anularDevolucion: {
    ...anulacion,
    nombre: 'Anular Devolución',
    tituloDetalle: 'Detalle de la Anulación de Devolución',
    formulario: 'banca.echeq.anularDevolucion',
    cuerpo: (cheque) => ({ ...cuerpoDeEmisor(cheque), ...primerBeneficiario(cheque) }),
    resultado: 'banca.echeq.anularDevolucionResultado',
  },
  anularAcuerdo: {
    ...anulacion,
    nombre: 'Anular Acuerdo',
    tituloDetalle: 'Detalle de la Anulación de Acuerdo',
    formulario: 'banca.echeq.anularAcuerdo',
    cuerpo: cuerpoDeEmisor,
    resultado: 'banca.echeq.anularAcuerdoResultado',
  },
} satisfies Record<string, Directa>;

export type TipoDirecta = keyof typeof directas;
