/*
 * Carries out what the operator picks in the list: seeing details, signing or activating. Each
 * successful route ends in ir, which opens the detail screen with the list's parameters plus those
 * of the step. Signing passes through siEsApto first, and activating several needs a confirmation
 * and the bank's results, while activating one goes straight there. The fields call inject, so an
 * instance must be created in an injection context.
 */
import { inject } from '@angular/core';
import { NO_LONGER_PREPARED, markDone } from '../core/http/lost-answer';
import { reasonOf, refusal } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { asText } from '../core/popup/safe-html';
import { whileShown } from '../core/while-shown';
import { leerActivaciones } from './leer-activaciones';
import type { DetalleParams } from './op-detalle.ctrl';
import { conMoneda } from './operacion';
import type { ListadoParams } from './operaciones-preparadas.ctrl';
import { AptoFirma, OperacionPreparada, OperacionesPreparadasResource } from './operaciones-preparadas.resource';

const ids = (operaciones: readonly OperacionPreparada[]) => operaciones.map(({ idOperacion }) => idOperacion);

/**
 * The question is joined with HTML tags, so both texts go through asText and only mark and br are
 * written as markup.
 */
const renglon = (op: OperacionPreparada) =>
  `<mark>${asText(op.descripcion)}</mark><br>${asText(`Nro: ${op.idOperacion} - ${conMoneda(op)}`)}`;

/**
 * The list's actions, which open the detail screen. Before showing details or signing they ask the bank, so that the list
 * stays open after a refusal.
 */
export class Pasos {
  private readonly resource = inject(OperacionesPreparadasResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  /** `regreso` contains the parameters that reopen the list as it is now. */
  constructor(public regreso: ListadoParams) {}

  readonly verDetalle = oneAtATime(async (operacion: OperacionPreparada) => {
    const { idOperacion, tipoOperacion } = operacion;
    try {
      const detalle = await this.whileShown(this.resource.getDetalle({ idOperacion, tipoOperacion }));
      // An empty answer is handled like a failed request: a popup appears and the list stays open.
      if (!detalle) throw new Error('The answer is empty');
      // The list's operacion comes last, so it replaces the one in the bank's answer.
      this.ir({ detalle: { ...detalle, operacion } });
    } catch (fallo) {
      // The title is given only when the failure carries a reason.
      void this.popups.failure(fallo, undefined, reasonOf(fallo) && 'Acceso denegado');
    }
  });

  readonly firmar = oneAtATime((operacion: OperacionPreparada) =>
    this.siEsApto(this.resource.checkOperadorAptoFirma({ idOperacion: operacion.idOperacion }), { firma: true, operacion }),
  );

  readonly firmarVarias = oneAtATime((tildadas: readonly OperacionPreparada[]) => {
    const operaciones = ids(tildadas);
    return this.siEsApto(this.resource.checkOperadorAptoFirmaMultiple({ idOperaciones: operaciones }), { firma: true, operaciones });
  });

  readonly activar = oneAtATime((operacion: OperacionPreparada) => this.ir({ activa: true, operacion }));

  readonly activarVarias = oneAtATime(async (tildadas: readonly OperacionPreparada[]) => {
    const pregunta = ['¿Está seguro que desea activar las siguientes operaciones?', ...tildadas.map(renglon)].join('<br><br>');
    if (!(await this.whileShown(this.popups.confirm(pregunta, 'Confirmar', ['Cancelar', 'Aceptar'])))) return;
    const respuesta = this.resource.activarMultipleOperatoria({ idOperaciones: ids(tildadas) });
    const resultado = await this.whileShown(leerActivaciones(respuesta));
    markDone(NO_LONGER_PREPARED);
    this.ir({ activa: true, resultado });
  });

  private async siEsApto(pedido: Promise<AptoFirma | undefined>, paso: DetalleParams): Promise<void> {
    try {
      const apto = await this.whileShown(pedido);
      // String makes false and 'false' equal. A missing flag or an empty answer becomes
      // 'undefined' and lets the step go on.
      if (String(apto?.esAptoFirma) === 'false') throw refusal(apto);
      this.ir(paso);
    } catch (fallo) {
      void this.popups.failure(fallo);
    }
  }

  private ir(paso: DetalleParams): void {
    // The step comes last, so its values win over list parameters of the same name.
    this.navigation.go('banca.operacionespreparadas.detalle', { ...this.regreso, ...paso });
  }
}
