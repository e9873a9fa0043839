import { inject } from '@angular/core';
import { reasonOf } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import type { StateName } from '../core/navigation/states';
import { PopupService } from '../core/popup/popup.service';
import { whileShown } from '../core/while-shown';
import { OperacionesResource } from '../segundo-factor';
import { addDays, dayOf, today } from '../shared/calendar/dates';
import { FeriadosService } from '../shared/calendar/feriados.service';
import { UtilTransferenciaService } from '../shared/checks/util-transferencia.service';
import { CuentaPropia, CuentasPropiasService } from '../shared/cuenta/cuentas-propias.service';
import { Listado } from '../shared/list/listado';
import { listaDe } from '../shared/list/rows';
import { ContratoResource, Limites } from '../shared/resources/contrato.resource';
import type { Opcion } from '../shared/selector/selector.component';
import type { Beneficiario } from './cuentas/beneficiario';
import { Concepto, ConceptoService } from './cuentas/concepto.service';
import { CuentasBeneficiariosService } from './cuentas/cuentas-beneficiarios.service';

/** Under which names the bank knows a kind of transfer or payment. */
export interface TipoCarga {
  /** The function whose accounts, limits and concepts apply. */
  componente: string;
  componenteConceptos?: string;
  /** The number of its first payment date, and how that instant becomes a day, where it is not that of Buenos Aires. */
  componenteFecha: string;
  diaDe?: (instante: number) => string;
  /** Other banks are paid on no holiday. Without a first date the form is left for `sinFecha`; a `diaFijo` can't be changed. */
  otroBanco?: { sinFecha: StateName; diaFijo?: boolean };
}

/** A payment of salaries, of suppliers or of a surplus. */
export interface TipoPago extends TipoCarga {
  /** Whose beneficiaries, by `CONST_CORE.codTipoTransferencia`. */
  tipoTransf: number;
}

export interface Listas {
  cuentas: Listado<CuentaPropia>;
  beneficiarios: Listado<Beneficiario>;
  conceptos: Listado<Opcion<Concepto>>;
}

/** What a transfer's or a payment's form offers. It travels in the record, so that "Editar" needs not ask for it again. */
export interface Cargado {
  /** There as soon as the form is. */
  listas?: Listas;
  /** None until the bank has answered; empty where it tells of none. */
  limites?: Limites;
  /** Empty until the bank has told the first one, or the customer has chosen. */
  diaPago: string;
  /** The first one, as the bank told it. */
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

/** Fills such a record as the answers come, as a field of its form's controller. Nothing of it rejects. */
export class Carga {
  private readonly cuentasPropias = inject(CuentasPropiasService);
  private readonly terceros = inject(CuentasBeneficiariosService);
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

  /** A payment's beneficiaries; those of the transfers have services of their own. */
  beneficiarios(tipoTransf: number): void {
    const pedir = this.tipo.otroBanco ? this.terceros.getCBUsTerceros : this.terceros.cuentasTercerosGenerico;
    void this.listas.beneficiarios.cargar(async () => (await pedir({ tipoTransf }))?.cuentasTerceros);
  }

  /** A day that the customer has chosen stays, as long as it can still be paid on. */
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
    } catch (failure) {
      // What the bank told before "Editar" still holds: nothing that was typed is lost for it.
      if (!otroBanco || this.datos.diaPagoLong) return;
      void this.popups.failure(failure, undefined, reasonOf(failure) ? 'ERROR' : 'Aviso');
      this.navigation.go(otroBanco.sinFecha);
    }
  }
}

/** For a controller, while it is being built: gives what warns of a virtual account, which stays chosen all the same. */
export function avisarSiEsCvu(): (beneficiario: Beneficiario) => void {
  const util = inject(UtilTransferenciaService);
  const popups = inject(PopupService);
  return ({ cbu }) => {
    if (util.esCvu(cbu)) void popups.inform('El número de CBU ingresado es incorrecto. Por favor reingréselo.', 'CBU inválido');
  };
}
