/*
 * Configures the signature screen for creating a virtual card. The parameters bring the card's
 * data from the earlier screens; once the customer signs, `firmar` joins the signature factor to
 * that data and sends the creation request. `alResultado` then adjusts the texts of one kind of
 * failure. The title and the base settings come from the shared `FIRMAS` entry.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../../core/config/const-core';
import { codeOf } from '../../../core/http/outcome';
import { screenParams } from '../../../core/navigation/navigation.service';
import { PantallaFirmaComponent, AjustesFirma } from '../../../segundo-factor';
import { DatoComponent } from '../../../shared/dato/dato.component';
import { FormatAccountWithDashPipe } from '../../../shared/formats/cuentas';
import { LeidoComponent } from '../../../shared/leido/leido.component';
import { FIRMAS } from '../../firma/firmas';
import { firmarCon } from '../firmar';
import { PesosComponent } from '../pesos.component';
import { CONSULTAS, TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { vencimientoDe } from './tarjeta-virtual';

/** Asks for the signature that creates a virtual card, then shows the card's number and code. */
@Component({
  imports: [DatoComponent, FormatAccountWithDashPipe, LeidoComponent, PantallaFirmaComponent, PesosComponent],
  templateUrl: './views/virtual-sf.html',
})
export class VirtualSfCtrl {
  private readonly resource = inject(TarjetaCabalResource);
  readonly params = screenParams<'banca.tarjeta-cabal-tvirtual-crear-sf'>();

  readonly titulo = FIRMAS.tarjetaVirtual.titulo;
  readonly vence = vencimientoDe(this.params.tvirtual.vencimiento);
  /**
   * The order of the spreads matters: the members written here replace any of the same name in the
   * shared settings, and in the request the card's data wins over the factor.
   */
  readonly ajustes: AjustesFirma = {
    ...FIRMAS.tarjetaVirtual.ajustes,
    consulta: CONSULTAS.virtuales,
    firmar: firmarCon(
      (factor) => this.resource.crearTarjetaVirtual({ ...factor, ...this.params.tvirtual }),
      'La Tarjeta Virtual ha sido creada exitosamente',
    ),
    // Other results, successes included, keep the texts they came with.
    alResultado: (resultado) => {
      if (codeOf(resultado.fallo) !== CONST_CORE.codigosError.errorFirma) return;
      // The reason in the failure moves to the subtitle because the next line puts a general text
      // in the message.
      resultado.subtitulo = resultado.fallo?.mensaje;
      resultado.mensaje = 'Ocurrió un error al crear la Tarjeta Virtual';
    },
  };
}
