import { inject } from '@angular/core';
import { toCents } from '../../core/money';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { asText } from '../../core/popup/safe-html';
import { whileShown } from '../../core/while-shown';
import { UtilTransferenciaService } from '../../shared/comprobaciones/util-transferencia.service';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { formatCuit } from '../../shared/formats/cuentas';
import { Beneficiario, Carga, destinosDe, faltaNumero, nombreDelTipo, sinCargar } from '../../transferencias';
import { Linea, Lote, MAXIMO_DE_LINEAS, TipoLote } from './lote';

const SUPERA_SALDO = 'El monto que desea transferir es mayor al que posee en su cuenta de origen.';

/** The logic of a batch's form, as a field of its screen's controller. `app-lote` displays it. */
export class FormularioLote {
  private readonly popups = inject(PopupService);
  private readonly util = inject(UtilTransferenciaService);
  private readonly whileShown = whileShown();

  readonly lote: Lote;

  constructor(
    readonly tipo: TipoLote,
    /** The batch to change, when the customer returns from the confirmation. */
    vuelve: Lote | undefined,
    private readonly confirmar: (lote: Lote) => void,
  ) {
    this.lote = vuelve ?? { ...sinCargar(), beneficiariosCuentas: [] };
    const carga = new Carga(tipo, this.lote);
    void carga.fechas();
    if (vuelve) return;
    carga.cuentas(({ descripcionCorta }) => descripcionCorta === 'CC$');
    carga.beneficiarios(tipo.tipoTransf);
    if (tipo.otroBanco) carga.conceptos();
  }

  get lineas(): Linea[] {
    return this.lote.beneficiariosCuentas;
  }

  get destinos(): Beneficiario[] {
    const { cuentaOrigen, listas } = this.lote;
    const { items } = listas!.beneficiarios;
    return cuentaOrigen && !this.tipo.otroBanco ? destinosDe(cuentaOrigen, items) : items;
  }

  /** How many lines can still be added. */
  get lugares(): number {
    return MAXIMO_DE_LINEAS - this.lineas.length;
  }

  /** Error message if the batch exceeds the account's balance. Ignores cents, and leaves a balance of zero or less to the bank's check. */
  get superaSaldo(): string | false {
    const saldo = toCents(this.lote.cuentaOrigen?.saldo);
    const pesos = this.lineas.reduce((suma, { montoCompleto }) => suma + Math.floor(montoCompleto ?? 0), 0);
    return !!this.tipo.controlaSaldo && saldo > 0 && pesos * 100 > saldo && SUPERA_SALDO;
  }

  /** Removes the lines that the new source account can't pay, such as the one for the account itself. */
  elegirOrigen(cuentaOrigen: CuentaPropia): void {
    this.lote.cuentaOrigen = cuentaOrigen;
    const { destinos } = this;
    this.lote.beneficiariosCuentas = this.lineas.filter(({ cuentaDestino }) => destinos.includes(cuentaDestino));
  }

  /** Adds a line for each beneficiary. An existing line stays unchanged. */
  addCuentas(beneficiarios: readonly Beneficiario[]): void {
    const presentes = this.lineas.map(({ cuentaDestino }) => cuentaDestino);
    for (const cuentaDestino of beneficiarios.filter((beneficiario) => !presentes.includes(beneficiario))) {
      const id = 1 + Math.max(0, ...this.lineas.map((linea) => linea.id));
      this.lineas.push({ id, cuentaDestino, montoCompleto: null, conceptoIngresado: '', numIdentificador: '' });
    }
  }

  readonly eliminar = oneAtATime(async (linea: Linea) => {
    const pregunta = this.popups.confirm('¿Desea eliminar el beneficiario del listado?', 'Eliminar Beneficiario', ['Cancelar', 'Eliminar']);
    if (await pregunta) this.lote.beneficiariosCuentas = this.lineas.filter((otra) => otra !== linea);
  });

  readonly continuar = oneAtATime(async () => {
    const avisos = this.tipo.otroBanco ? this.revisar() : [];
    for (const aviso of avisos) await this.whileShown(this.popups.inform(...aviso));
    if (!avisos.length) this.confirmar(this.lote);
  });

  private revisar(): [mensaje: string, titulo: string][] {
    // A beneficiary may be saved with an unknown kind of identifier.
    const avisos: [string, string][] = this.lineas.every(nombreDelTipo) ? [] : [['Se debe completar el tipo de identificador', 'Aviso']];
    for (const linea of this.lineas.filter(faltaNumero)) {
      const numero = formatCuit(linea.numIdentificador);
      const tipo = nombreDelTipo(linea) || 'Identificador';
      if (this.util.validarCuit(numero)) continue;
      avisos.push([`El número de ${tipo} ${asText(numero)} ingresado es incorrecto. Por favor reingréselo.`, `${tipo} inválido`]);
    }
    return avisos;
  }
}
