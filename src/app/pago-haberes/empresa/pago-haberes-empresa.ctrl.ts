/*
 * Runs the form for a company's salary batch and describes the finished batch to the confirmation
 * screen. tipoTransferencia picks an entry of tipos, which sets the form's rules, the next state
 * and the request to use. describir packs the batch with a crear function, so nothing is sent
 * until the confirmation calls it. The same Lote object serves the form, the details and the
 * request.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { collectorContext } from '../../shared/collector/collector-context';
import type { ConFirma } from '../../shared/confirmacion/confirmacion.component';
import { Confirmacion, identificadorDe } from '../../transferencias';
import { FormularioLote } from '../lote/formulario-lote';
import { Lote, cuentaEnElBanco, totalDe } from '../lote/lote';
import { LoteComponent } from '../lote/lote.component';
import { PagoHaberesResource } from '../pago-haberes.resource';
import { DetalleLoteComponent } from './detalle-lote.component';
import { TipoHaberes, tipos } from './tipos-haberes';

export interface HaberesParams {
  tipoTransferencia: TipoHaberes;
  /** The batch to change, when the customer returns from the confirmation. */
  data?: Lote;
}

/** A company's batch of salaries, in this bank or to others. */
@Component({
  imports: [LoteComponent],
  template: '<app-lote [de]="formulario" />',
})
export class PagoHaberesEmpresaCtrl {
  private readonly resource = inject(PagoHaberesResource);
  private readonly navigation = inject(NavigationService);
  private readonly params = screenParams<'banca.pago-haberes.diferidas'>();
  /**
   * Must stay above formulario, as params must stay above this line: fields are set in order, and
   * each reads the ones before it.
   */
  private readonly tipo = tipos[this.params.tipoTransferencia];

  readonly formulario = new FormularioLote(this.tipo, this.params.data, (lote) =>
    this.navigation.go(this.tipo.confirmacion, { confirmacion: this.describir(lote) }),
  );

  constructor() {
    // Only a new batch asks for the collector context; one that comes back to be changed skips it.
    if (!this.params.data) void collectorContext(this.tipo.componente);
  }

  private describir(data: Lote): Confirmacion {
    const { componente, otroBanco, codigoOperacion, formulario, menu } = this.tipo;
    // alResultado writes the day of the result into the batch, and keeps the old day when the
    // result has none. Going back to the form passes that same batch, so it comes with its lines.
    return {
      detalle: { component: DetalleLoteComponent, inputs: { data } },
      crear: (conFirma) => (otroBanco ? this.crearEnOtrosBancos(data, conFirma) : this.crearEnElBanco(data, conFirma)),
      rechazo: 'aviso',
      firmantes: { firmar: `${componente}/firmar`, enviarFirma: `${componente}/enviarFirma` },
      ajustes: { codigoOperacion, diaPago: data.diaPago, alResultado: ({ diaPago }) => (data.diaPago = diaPago ?? data.diaPago) },
      formulario: { state: formulario, params: { data } },
      menuEmpresa: menu,
    };
  }

  /**
   * Amounts go as plain text without padding, so 0.1 is sent as "0.1". An empty day becomes
   * undefined.
   */
  private crearEnElBanco(lote: Lote, conFirma: ConFirma) {
    return this.resource.saveHaberes({
      conFirma,
      ...debito(lote),
      fechaDePago: lote.diaPago || undefined,
      pagoHaberesDto: lote.beneficiariosCuentas.map(({ cuentaDestino, montoCompleto, conceptoIngresado }) => ({
        ...cuentaEnElBanco(cuentaDestino),
        monto: String(montoCompleto),
        conceptoIngresado,
        legajo: cuentaDestino.legajo,
      })),
    });
  }

  /**
   * Needs a concept in the batch and a CBU in each beneficiary; the exclamation marks only satisfy
   * the type checker. The batch's concept is repeated in each line, and the line's own text goes
   * as observacion.
   */
  private crearEnOtrosBancos(lote: Lote, conFirma: ConFirma) {
    return this.resource.diferidaHaberes({
      conFirma,
      ...debito(lote),
      diaPago: lote.diaPago,
      pagoHaberesDiferidoDto: lote.beneficiariosCuentas.map((linea) => ({
        ...identificadorDe(linea),
        monto: String(linea.montoCompleto),
        conceptoIngresado: lote.concepto!.description,
        codigoConcepto: lote.concepto!.businessPK,
        observacion: linea.conceptoIngresado,
        beneficiario: linea.cuentaDestino.beneficiario,
        cbuDestino: linea.cuentaDestino.cbu!,
        legajo: linea.cuentaDestino.legajo,
      })),
    });
  }
}

/**
 * Needs a chosen source account. totalDe gives cents, so 150050 becomes 1500.5, sent as a number,
 * unlike the amounts of the lines.
 */
const debito = (lote: Lote) => ({ idCuentaOrigen: lote.cuentaOrigen!.id, montoTotal: totalDe(lote) / 100 });
