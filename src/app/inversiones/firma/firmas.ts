/*
 * Holds the title and settings of the signing screen for each kind of operation.
 * `FirmaInversionCtrl` looks them up by its `tipo` parameter, so the keys of `firmas` are the
 * values a caller may pass.
 */
import { CONST_CORE } from '../../core/config/const-core';
import { Salida, AjustesFirma, irAlInicio } from '../../segundo-factor';

interface Firma {
  titulo: string;
  ajustes: AjustesFirma;
}

const MONEX = 'banca.monex.menu';
const MENU = 'banca.inversiones';
/**
 * A copy, so that the new text doesn't reach `irAlInicio`, which `deComitente` uses unchanged.
 */
const inicio: Salida = { ...irAlInicio, texto: 'Ir al Inicio' };

const deDolares = (titulo: string, boton: string, volver: string): Firma => ({
  titulo,
  ajustes: {
    boton,
    cancelar: { state: MONEX },
    salidas: [{ texto: volver, state: MONEX }, inicio],
    codigoOperacion: CONST_CORE.codigoOperacion.COMPRA_DOLARES,
  },
});

/**
 * Sets no `codigoOperacion`, so the signing screen passes `leerCreacion` an undefined
 * `tipoOperacion`.
 */
const deComitente = (titulo: string, boton: string, tituloCreada?: string): Firma => ({
  titulo,
  ajustes: { boton, cancelar: { state: MENU }, salidas: [{ texto: 'Volver al menú', state: MENU }, irAlInicio], tituloCreada },
});

export const firmas = {
  compra: deDolares('Confirmación de compra', 'Comprar', 'Volver'),
  venta: deDolares('Confirmación de venta', 'Vender', 'Volver'),
  compraMep: deDolares('Confirmación de compra', 'Continuar', 'Volver a Comprar'),
  ventaMep: deDolares('Confirmación de venta', 'Continuar', 'Volver a Vender'),
  suscribir: deComitente('Confirmar', 'Suscribir'),
  rescatar: deComitente('Confirmar', 'Rescatar'),
  vinculacion: deComitente('Confirmación de solicitud', 'Continuar', 'Operación exitosa'),
};
