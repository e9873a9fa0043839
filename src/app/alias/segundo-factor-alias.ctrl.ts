/*
 * Signs one alias change and settles the case in which another of the customer's accounts holds
 * the alias. `ajustes` gives the signing component its functions: `firmar` joins the record, built
 * from the screen parameters, with the factor and sends it. The outcome is a `Resultado` to show,
 * or 'continua' once this class has gone back to the list itself.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { codeOf, evenIfRefused, reasonOf } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { PopupService } from '../core/popup/popup.service';
import { asText } from '../core/popup/safe-html';
import { whileShown } from '../core/while-shown';
import { PantallaFirmaComponent, Resultado, AjustesFirma, irAlInicio, leerDesafio } from '../segundo-factor';
import { AliasService, FirmaAlias, RespuestaAlias } from './alias.service';
import { leerAlias } from './leer-alias';

/** Signs the change of an alias. No separate activation follows, not even for a company. */
@Component({
  imports: [PantallaFirmaComponent],
  template: '<app-pantalla-firma titulo="Administración de Alias" [ajustes]="ajustes" [entrega]="entrega" />',
})
export class SegundoFactorAliasCtrl {
  private readonly service = inject(AliasService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly params = screenParams<'banca.alias.segundoFactor'>();

  readonly entrega = leerDesafio(this.params.response);
  readonly ajustes: AjustesFirma = {
    boton: 'Firmar',
    cancelar: { state: 'banca.cuentas' },
    salidas: [irAlInicio],
    consulta: { texto: 'Alias', state: 'banca.alias.listado' },
    // The factor is added to a fresh object, so it never enters the screen parameters.
    firmar: (data2dofactor, tipoSegundoFactor) => this.firmar({ ...this.registro, tipoSegundoFactor, data2dofactor }),
    solicitarFirma: () => this.service.solicitarFirma({ idCuenta: this.registro.idCuenta }),
  };

  private get registro() {
    const { accion, alias, cuentas, cuentaSelecc } = this.params.dataAlias;
    const { id: idCuenta, cbu, idAlias, idCtaReasigna } = cuentaSelecc;
    // An empty `aliasOriginal` becomes undefined, which JSON leaves out of the request.
    return { accion, alias, aliasOriginal: cuentaSelecc.alias || undefined, idCuenta, cbu, idAlias, idCtaReasigna, cuentas };
  }

  private async firmar(firma: FirmaAlias): Promise<Resultado | 'continua'> {
    let respuesta: RespuestaAlias | undefined;
    try {
      respuesta = await this.whileShown(evenIfRefused(this.service.firmar(firma)));
    } catch (fallo) {
      // Only the generic code is handled here, with a popup and the list. Other failures go on to
      // the caller.
      if (codeOf(fallo) !== CONST_CORE.codigosError.generico) throw fallo;
      void this.popups.failure(fallo);
      return this.volver();
    }
    // Repeats as long as the bank asks for a reassignment, and asks the customer each time. A
    // refusal in `data` ends the loop even if `reasigna` is set, and is left to `leerAlias`.
    while (!respuesta?.data && respuesta?.asignarResponse?.reasigna) {
      const { idAlias, reasigna } = respuesta.asignarResponse;
      if (!(await this.quiereReasignar(reasonOf(respuesta.asignarResponse)))) return this.volver();
      // `idAlias` comes after the spread so that the bank's value replaces the account's own, for
      // example 9 instead of 3.
      respuesta = await this.whileShown(evenIfRefused(this.service.reasignar({ ...firma, idAlias, reasigna })));
    }
    return leerAlias(respuesta);
  }

  private quiereReasignar(mensaje?: string): Promise<boolean> {
    return this.whileShown(this.popups.confirm(asText(mensaje), 'Reasignar Alias', ['Cancelar', 'Reasignar']));
  }

  /**
   * The accounts loaded earlier are still right for the list, because this is used when the change
   * was declined or failed.
   */
  private volver(): 'continua' {
    this.navigation.go('banca.alias.listado', { aliasList: this.registro.cuentas });
    return 'continua';
  }
}
