import { inject } from '@angular/core';
import { reasonOf } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import type { StateName } from '../core/navigation/states';
import { PopupService } from '../core/popup/popup.service';
import { whileShown } from '../core/while-shown';
import { OperacionesResource } from '../segundo-factor';
import { addDays, dayOf, today } from '../shared/calendar/dates';
import { FeriadosService } from '../shared/calendar/feriados.service';
import { UtilTransferenciaService } from '../shared/comprobaciones/util-transferencia.service';
import { CuentaPropia, CuentasPropiasService } from '../shared/cuenta/cuentas-propias.service';
import { Listado } from '../shared/list/listado';
import { listaDe } from '../shared/list/listas';
import { ContratoResource, Limites } from '../shared/resources/contrato.resource';
import type { Opcion } from '../shared/selector/selector.component';
import type { Beneficiario } from './cuentas/beneficiario';
import { Concepto, ConceptoService } from './cuentas/concepto.service';
import { CuentasBeneficiariosService } from './cuentas/cuentas-beneficiarios.service';

/** The bank's names for a kind of transfer or payment, with which the form's data is requested. */
export interface TipoCarga {
  /** Name for accounts, limits and concepts; `componenteConceptos` replaces it for the concepts. */
  componente: string;
  componenteConceptos?: string;
  /** Number with which the first payment date is requested. The answer becomes a day in Buenos Aires time, unless `diaDe` converts it. */
  componenteFecha: string;
  diaDe?: (instante: number) => string;
  /**
   * Only for transfers and payments to other banks: `sinFecha` opens if the first payment date can't be loaded. With `diaFijo`
   * the customer can't change the day, so no holidays are requested.
   */
  otroBanco?: { sinFecha: StateName; diaFijo?: boolean };
}

/** A payment of salaries, of suppliers or of a surplus. */
export interface TipoPago extends TipoCarga {
  /** Code from `CONST_CORE.codTipoTransferencia`, with which the saved beneficiaries are requested. */
  tipoTransf: number;
}

export interface Listas {
  cuentas: Listado<CuentaPropia>;
  beneficiarios: Listado<Beneficiario>;
  conceptos: Listado<Opcion<Concepto>>;
}

/** Loaded data of a transfer or payment form. It is kept with the entered data, so that "Editar" can use it again. */
export interface Cargado {
  /** Set by `Carga` when the form is created. */
  listas?: Listas;
  /** `undefined` until the request has ended; empty if the bank sent no limits. */
  limites?: Limites;
  /** Empty until the first payment date has loaded or the customer has chosen a day. */
  diaPago: string;
  /** The first payment date, in milliseconds. */
  diaPagoLong?: number;
  fechaDesde: string;
  fechaHasta: string;
  diasDeshabilitados: string[];
}

const PLAZO_EN_DIAS = 90;

export const sinCargar = (): Cargado => ({
  diaPago: '',
  fechaDesde: today(),
  fechaHasta: addDays(today(), PLAZO_EN_DIAS),
  diasDeshabilitados: [],
});

/** Loads the data of a form into its `Cargado`. Create it with the form's controller; its methods never reject. */
export class Carga {
  private readonly cuentasPropias = inject(CuentasPropiasService);
  private readonly cuentasBeneficiarios = inject(CuentasBeneficiariosService);
  private readonly servicioConceptos = inject(ConceptoService);
  private readonly contrato = inject(ContratoResource);
  private readonly operaciones = inject(OperacionesResource);
  private readonly feriados = inject(FeriadosService);
  private readonly popups = inject(PopupService);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  private readonly listas: Listas;

  constructor(
    private readonly tipo: TipoCarga,
    private readonly datos: Cargado,
  ) {
    this.listas = datos.listas ??= { cuentas: new Listado(), beneficiarios: new Listado(), conceptos: new Listado() };
  }

  cuentas(sirve: (cuenta: CuentaPropia) => boolean = () => true): void {
    void this.listas.cuentas.cargar(async () => listaDe(await this.cuentasPropias.getCuentas(this.tipo.componente)).filter(sirve));
  }

  async limites(): Promise<void> {
    const { componente } = this.tipo;
    this.datos.limites = (await this.whileShown(this.contrato.getLimite({ componente }).catch(() => this.datos.limites))) ?? {};
  }

  conceptos(): void {
    const { componente, componenteConceptos = componente } = this.tipo;
    void this.listas.conceptos.cargar(() => this.servicioConceptos.getOpciones(componenteConceptos));
  }

  /** Loads the beneficiaries of a payment; transfers use other services. */
  beneficiarios(tipoTransf: number): void {
    const pedir = this.tipo.otroBanco ? this.cuentasBeneficiarios.getCBUsTerceros : this.cuentasBeneficiarios.cuentasTercerosGenerico;
    void this.listas.beneficiarios.cargar(async () => (await pedir({ tipoTransf }))?.cuentasTerceros);
  }

  /** Loads the payment dates. A day that the customer has chosen stays if it is still allowed. */
  async fechas(): Promise<void> {
    const { componenteFecha, diaDe = dayOf, otroBanco } = this.tipo;
    try {
      const { fechaPago } = await this.whileShown(this.operaciones.getFechaPago({ componente: componenteFecha }));
      const diaPagoLong = Number(fechaPago);
      const fechaDesde = diaPagoLong ? diaDe(diaPagoLong) : '';
      if (!fechaDesde) throw new Error('The answer has no payment date');
      const fechaHasta = addDays(fechaDesde, PLAZO_EN_DIAS);
      const conFeriados = otroBanco && !otroBanco.diaFijo;
      const diasDeshabilitados = conFeriados ? await this.whileShown(this.feriados.getDiasDeshabilitados(today(), fechaHasta)) : [];
      const { diaPago } = this.datos;
      const vale = diaPago >= fechaDesde && !diasDeshabilitados.includes(diaPago);
      Object.assign(this.datos, { diaPagoLong, fechaDesde, fechaHasta, diasDeshabilitados, diaPago: vale ? diaPago : fechaDesde });
    } catch (fallo) {
      // After "Editar" the dates from the first visit are still valid: stay on the form, so that nothing typed is lost.
      if (!otroBanco || this.datos.diaPagoLong) return;
      void this.popups.failure(fallo, undefined, reasonOf(fallo) ? 'ERROR' : 'Aviso');
      this.navigation.go(otroBanco.sinFecha);
    }
  }
}

/**
 * Returns a function that warns about a virtual account (CVU) but keeps it selected. Call `avisarSiEsCvu` while the
 * controller is created, because it uses `inject`.
 */
export function avisarSiEsCvu(): (beneficiario: Beneficiario) => void {
  const util = inject(UtilTransferenciaService);
  const popups = inject(PopupService);
  return ({ cbu }) => {
    if (util.esCvu(cbu)) void popups.inform('El número de CBU ingresado es incorrecto. Por favor reingréselo.', 'CBU inválido');
  };
}
