/*
 * Signs the addition of the chosen beneficiaries with the operator's second factor. The screen
 * before hands over the bank's challenge and the accounts; `leerDesafio` turns the challenge into
 * what the signature screen shows, and `firmar` sends the factor back with the same operation id.
 * The signature screen itself is shared, so only its texts, exits and request are set here.
 */
import { Component, inject } from '@angular/core';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { PantallaFirmaComponent, RespuestaDesafio, AjustesFirma, firmaDeOperador, leerDesafio, leerRespuesta } from '../../segundo-factor';
import { CuentaTerceroPendiente, PENDIENTES, TransferenciasTercerosService } from '../transferencias.service';

export interface FirmaPendientesParams {
  response?: RespuestaDesafio & { idOperacion?: number };
  accountsSelected: CuentaTerceroPendiente[];
}

const menu = 'banca.transferencias.menu';

/** One signature adds all chosen beneficiaries at once, without the separate activation of other operations. */
@Component({
  imports: [PantallaFirmaComponent],
  template: '<app-pantalla-firma titulo="Firma para agregar beneficiarios" [volver]="volver" [ajustes]="ajustes" [entrega]="entrega" />',
})
export class CTSegundoFactorCtrl {
  private readonly terceros = inject(TransferenciasTercerosService);
  private readonly navigation = inject(NavigationService);
  private readonly params = screenParams<'banca.transferencias.ct-segundo-factor'>();
  /**
   * Declared before `entrega`, whose initializer already uses it.
   */
  private readonly idOperacion = this.params.response?.idOperacion;

  readonly entrega = leerDesafio(this.params.response, { idOperacion: this.idOperacion }, { tarjetaBloqueada: true, byPass: true });
  readonly volver = () => this.navigation.back();

  readonly ajustes: AjustesFirma = {
    botonEmpresa: 'Firmar',
    cancelar: { state: menu },
    consulta: PENDIENTES,
    salidas: [
      { texto: 'Ir al Inicio', state: 'banca.cuentas' },
      { texto: 'Ir a transferencias', state: menu },
    ],
    firmar: async (factor, tipo) => {
      // The chosen accounts go back to the bank whole, as they came in the list.
      const respuesta = await this.terceros.transferenciaCuentasTercerosConfirmar({
        beneficiarios: this.params.accountsSelected,
        operacion: firmaDeOperador(this.idOperacion, tipo, factor),
      });
      // `leerRespuesta` tells success from refusal; a null message is turned into undefined first.
      return leerRespuesta(respuesta, respuesta?.errorMessage ?? undefined);
    },
  };

  constructor() {
    // The device's back button does the same as the one on the screen.
    onBackButton(this.volver);
  }
}
