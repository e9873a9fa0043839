/*
 * Gathers what a replacement request needs, sends it and goes on to the second factor. The list
 * screen supplies the card, its type and, for a debit card, the address; the type selects the
 * texts and the route back. Only a debit card loads reasons to choose from. The `data` object goes
 * back to the list with the customer's entries, while the answer of the request goes forward as
 * `entrega`.
 */
import { Component, inject } from '@angular/core';
import { evenIfRefused } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { plainText } from '../../core/popup/safe-html';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { leerDesafio } from '../../segundo-factor';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DocumentoLegalComponent } from '../../shared/documento-legal/documento-legal.component';
import { titleCaseFilter } from '../../shared/formats/textos';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Listado } from '../../shared/list/listado';
import { listaDe } from '../../shared/list/listas';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import type { MotivoReposicion } from '../tarjetas.model';
import { TarjetasResource } from '../tarjetas.resource';
import { MOTIVO_VALIDO, REPOSICIONES, SolicitudParams, lugarDeEntrega, numeroDe, ultimosNrosDe } from './reposicion';

/** Requests a new card: shows the terms and the delivery address, and asks for the reason if it is a debit card. */
@Component({
  imports: [DatoComponent, DocumentoLegalComponent, FormsModule, InformacionComponent, ScreenComponent, SelectorComponent],
  templateUrl: './views/reposicion-detalle.html',
})
export class ReposicionDetalleCtrl {
  private readonly resource = inject(TarjetasResource);
  private readonly user = inject(UserService).user;
  private readonly whileShown = whileShown();
  private readonly params: SolicitudParams = screenParams<'banca.reposicion-tarjetas.detalle-reposicion'>();
  private readonly navigation = inject(NavigationService);

  readonly data = this.params.data;
  readonly reposicion = REPOSICIONES[this.data.tipo];
  readonly esDebito = this.data.tipo === 'debito';
  readonly numero = numeroDe(this.data.tarjeta);
  /**
   * For a debit card the screen shows the user's own name, but the request below sends the card's
   * `apellidoNombre` for both types.
   */
  readonly nombre = this.esDebito
    ? [this.user.nombreOperador, this.user.apellidoOperador].map(titleCaseFilter).join(' ')
    : this.data.tarjeta.apellidoNombre;
  /**
   * The list asks for an address only for debit cards, so for a credit card the text falls back to
   * the holder's home. With street San Luis, number 100 and postal code 2000, it ends in "San Luis
   * 100 (CP2000)".
   */
  readonly domicilioReposicion = lugarDeEntrega(this.params.domicilio);
  readonly motivos = new Listado<Opcion<MotivoReposicion>>();
  readonly motivoValido = MOTIVO_VALIDO;
  /**
   * Stays null until a reason is chosen.
   */
  motivo: MotivoReposicion | null = null;

  constructor() {
    // This runs after the field initialisers, so `resource` and `motivos` are ready. For a credit
    // card the list of reasons is never loaded.
    if (this.esDebito) void this.motivos.cargar(() => this.pedirMotivos());
  }

  readonly solicitarReposicion = oneAtATime(async () => {
    const { tarjeta, otrosMotivos } = this.data;
    // `MOTIVO_VALIDO` tolerates blanks at both ends, and they are removed here: " rota " is sent
    // as "rota". A listed reason is sent with its own description. With no reason chosen, as for a
    // credit card, the text is empty.
    const motivo = this.motivo?.ingresaTexto ? otrosMotivos.trim() : (this.motivo?.descripcion ?? '');
    const solicitud = { ultimosNrosTarjeta: ultimosNrosDe(tarjeta), nombre: tarjeta.apellidoNombre, motivo };
    const respuesta = await this.whileShown(evenIfRefused(this.resource.solicitudResposicionTarjetaSegura(solicitud)));
    // May be missing, even when there is no answer at all. Spreading null or undefined adds
    // nothing, so `leerDesafio` still gets an object, and the customer goes on to the next screen
    // in either case.
    const idOperacion = respuesta?.idOperacion;
    // If the answer has no operation, ignore its challenge: there is nothing to sign.
    const entrega = leerDesafio(idOperacion ? respuesta : { ...respuesta, firma: undefined }, { idOperacion });
    this.navigation.go('banca.reposicion-tarjetas.sf', { entrega });
  });

  /**
   * Returning `data` lets the list show the loaded cards again without a request and recognise the
   * card already started. `motivo` isn't part of `data`, so the chosen reason doesn't travel back.
   */
  readonly goBack = () => this.navigation.go(this.reposicion.lista, { data: this.data });

  private async pedirMotivos(): Promise<Opcion<MotivoReposicion>[]> {
    const respuesta = await this.resource.motivosReposicion();
    // Only the title is turned into plain text. The value keeps the whole reason, because sending
    // the request needs its `ingresaTexto` and its original `descripcion`.
    return listaDe(respuesta?.motivos).map((value) => ({ value, title: plainText(value.descripcion ?? '') }));
  }
}
