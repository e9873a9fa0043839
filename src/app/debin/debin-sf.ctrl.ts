/*
 * Serves the second-factor step of four DEBIN operations with one screen. The previous screen
 * passes the operation's type, its data and the `entrega` of the created operation; the type
 * selects the title, operation code and exits that make up `ajustes`.
 */
import { Component } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { screenParams } from '../core/navigation/navigation.service';
import { Entrega, PantallaFirmaComponent, AjustesFirma } from '../segundo-factor';
import { DatoComponent } from '../shared/dato/dato.component';
import { FormatCuitPipe } from '../shared/formats/cuentas';
import { conCentavos } from '../shared/formats/importes';
import type { AceptacionDebin } from './aceptacion/aceptacion-debin';
import type { CuentaDebin, Debin, Preautorizacion, Recurrencia } from './debin.model';
import { DiaYHoraPipe, DisponiblePipe } from './formatos';
import { montoMaximo } from './preautorizaciones/preautorizacion';
import { ACCIONES, Accion, esProgramado, importeDe } from './recurrencias/recurrencia';

/**
 * The literal `tipo` lets the compiler tell the operations apart, so checking it gives access to
 * the matching data.
 */
type Firma<Tipo, Data> = { tipo: Tipo; data: Data; entrega: Entrega };

/** The parameters of the four signing screens. */
export interface Firmas {
  aceptacion: Firma<'aceptacion', AceptacionDebin>;
  contracargo: Firma<'contracargo', Debin>;
  preautorizacion: Firma<'preautorizacion', Preautorizacion & { nombreCobrador?: string; cuentaDebito: CuentaDebin }>;
  debinRecurrente: Firma<'debinRecurrente', Recurrencia> & { botonSeleccionado: Accion };
}

const codigos = CONST_CORE.codigoOperacion;
const menu = { state: 'banca.menuDebin' } as const;
const salidas = [{ texto: 'Volver', ...menu }];

/**
 * The `Record` type demands an entry for each operation in `Firmas`. `debinRecurrente` has no code
 * here because it depends on the button that was pressed.
 */
const tipos: Record<keyof Firmas, AjustesFirma & { titulo: string }> = {
  aceptacion: { titulo: 'Confirmación de DEBIN', codigoOperacion: codigos.ACEPTAR_DEBIN, salidas },
  contracargo: { titulo: 'Confirmación de Contracargo', codigoOperacion: codigos.COMPROBANTE_CONTRACARGO, salidas },
  preautorizacion: {
    titulo: 'Confirmación de Preautorización',
    codigoOperacion: codigos.COMPROBANTE_PREAUTORIZACION,
    salidas,
  },
  debinRecurrente: {
    titulo: 'Confirmación de DEBIN',
    salidas: [
      { texto: 'Otra Autorización o Rechazo', ...menu },
      { texto: 'Ir al inicio', ...menu },
    ],
    // `||=` assigns only while `detalle` is falsy, so a value already set survives. A result of
    // step "creacion" without an error gets true; one with an error, or from another step, gets
    // false.
    alResultado: (resultado) => (resultado.detalle ||= resultado.paso === 'creacion' && !resultado.error),
  },
};

@Component({
  imports: [DatoComponent, DiaYHoraPipe, DisponiblePipe, FormatCuitPipe, PantallaFirmaComponent],
  templateUrl: './views/debin-sf.html',
})
export class DebinSFCtrl {
  /**
   * The parameters are typed by one route's name, and the cast widens them to all four operations.
   */
  readonly firma = screenParams<'banca.debin-segundo-factor'>() as Firmas[keyof Firmas];
  readonly esProgramado = esProgramado;
  readonly importeDe = importeDe;
  readonly montoMaximo = montoMaximo;
  readonly conCentavos = conCentavos;

  /**
   * Later spreads win: the common values come first, then those of the type, then the code from
   * `ACCIONES` for recurring DEBINs. For other types the last spread is `false`, which adds
   * nothing.
   */
  readonly ajustes = {
    boton: 'Aceptar',
    cancelar: menu,
    ...tipos[this.firma.tipo],
    ...(this.firma.tipo === 'debinRecurrente' && { codigoOperacion: ACCIONES[this.firma.botonSeleccionado].codigoOperacion }),
  };
}
