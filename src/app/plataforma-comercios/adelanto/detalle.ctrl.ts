/*
 * Keeps the lines of an advance on one screen with two stages, editing and summary, switched by
 * `editing`. Adding a line leaves for the form with a copy of the advance, and the form comes back
 * here with a new one that includes the line. Removing a line changes the advance held here.
 * `crear` turns the advance into a request and hands the resulting `entrega` to the signature
 * screen.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { formatWholePesos } from '../../core/money';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { asText } from '../../core/popup/safe-html';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { crearOAvisar } from '../../segundo-factor';
import { ConFirma, ConfirmacionComponent, Firmantes } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DocumentoLegalComponent } from '../../shared/documento-legal/documento-legal.component';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { PlataformaComerciosResource } from '../plataforma-comercios.resource';
import { FISERV, Linea, MAX_COMERCIOS, adquirenteDe, filialDe, libres, solicitudDe, totalDe, vigenciaDe } from './adelanto';

/** The lines of the advance. The customer first adds and removes them, then confirms them. */
@Component({
  imports: [
    ConfirmacionComponent,
    DatoComponent,
    DocumentoLegalComponent,
    FormsModule,
    IconComponent,
    InformacionComponent,
    NgTemplateOutlet,
    ScreenComponent,
  ],
  templateUrl: './views/detalle.html',
  styles: '.lista > h3 { padding: 8px var(--espacio); background: var(--fondo) }',
})
export class DetalleFirmaCupones {
  private readonly resource = inject(PlataformaComerciosResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly crearOAvisar = crearOAvisar();

  readonly FISERV = FISERV;
  readonly formatWholePesos = formatWholePesos;
  readonly filialDe = filialDe;
  readonly cuit = inject(UserService).user.cuitEmpresa;
  readonly terminos = CONST_CORE.codTipoDocumento.TERMINOS_Y_CONDICIONES_VRQ;
  readonly firmantes: Firmantes = { firmar: 'pagoExcedentes/firmar', enviarFirma: 'pagoExcedentes/enviarFirma' };
  readonly adelanto = screenParams<'banca.plataforma-comercios.adelanto-cupones-detalle'>().adelanto;
  /**
   * Worked out once, because adding or removing lines doesn't change the date.
   */
  readonly vigencia = vigenciaDe(this.adelanto);
  /**
   * Starts as true on each visit, so a customer who comes back from the form sees the lines in
   * editing first.
   */
  editing = true;
  termsAndConditions = false;

  get total(): number {
    return totalDe(this.adelanto);
  }

  get excedido(): boolean {
    // The total is in whole pesos and the limit in cents, so the total is multiplied first. Lines
    // of 500,000 and 700,000 pesos make 120,000,000 cents. A limit of exactly that amount isn't
    // exceeded.
    return this.total * 100 > this.adelanto.limite;
  }

  /** Names a merchant like its row on this screen: by the company's CUIT for `FISERV`, otherwise by the merchant's number. */
  nombreDe({ comercio }: Linea): string {
    return adquirenteDe(comercio) === FISERV ? `CUIT ${this.cuit}` : `comercio ${comercio.nroComercio}`;
  }

  /**
   * Expects the name that `adquirenteDe` returns, such as "Payway", not the merchant's code `VI`.
   */
  lineasDe(adquirente: string): Linea[] {
    return this.adelanto.lineas.filter(({ comercio }) => adquirenteDe(comercio) === adquirente);
  }

  readonly editar = () => (this.editing = true);
  /**
   * Starts again with an empty list. The form then ignores the account chosen before, and its own
   * cancel leads to the menu instead of back here.
   */
  readonly cancelar = () => this.configurar([]);
  /** From the summary: back to editing. From editing: discard all lines and open the form for a first one. */
  readonly volver = () => void (this.editing ? this.cancelar() : this.editar());

  constructor() {
    onBackButton(this.volver);
  }

  vincularNuevo(): void {
    // The maximum is checked before the free merchants, so a customer with five lines gets that
    // message even if no merchant is left. One `FISERV` line uses up all merchants of that
    // acquirer, so the second message can come well before five lines.
    if (this.adelanto.lineas.length >= MAX_COMERCIOS) void this.popups.inform('Alcanzaste el máximo de comercios vinculados.');
    else if (!libres(this.adelanto).length) void this.popups.inform('No contás con más comercios para vincular.');
    else this.configurar(this.adelanto.lineas);
  }

  readonly eliminarCupon = oneAtATime(async (linea: Linea) => {
    // Compares the objects themselves, so another line with the same amount stays. The result is
    // prepared before the question because the warning depends on whether any line remains.
    const quedan = this.adelanto.lineas.filter((otra) => otra !== linea);
    const recuerde = quedan.length ? '' : ' Recuerde que para poder continuar deberá vincular al menos un comercio/CUIT.';
    const pregunta = `¿Desea eliminar el ${asText(this.nombreDe(linea))}?${recuerde}`;
    // Nothing has changed up to here, so a refusal leaves the lines as they were.
    if (!(await this.whileShown(this.popups.confirm(pregunta, 'Eliminar comercio', ['Cancelar', 'Eliminar'])))) return;
    // The last line isn't removed from this object. Instead, the form opens with an empty list, so
    // this screen isn't left without lines.
    if (quedan.length) this.adelanto.lineas = quedan;
    else this.cancelar();
  });

  /** After a refusal this screen stays open, so that the customer can change the lines. */
  readonly crear = oneAtATime(async (firma: ConFirma) => {
    // `solicitudDe` needs the account, which the form stores together with each line. `conFirma`
    // is true only for the answer "s".
    const creacion = this.resource.generarOperacionCupones({ ...solicitudDe(this.adelanto), conFirma: firma === 's' });
    const entrega = await this.crearOAvisar(creacion, { exigeCodigo: true });
    // Without an `entrega` there is nothing to sign, so the screen and its lines stay as they are.
    if (entrega) this.navigation.go('banca.plataforma-comercios.adelanto-cupones-sf', { entrega });
  });

  private configurar(lineas: Linea[]): void {
    // The copy gets `lineas` as its own field, so `this.adelanto` keeps its list even when the
    // form is opened with an empty one.
    this.navigation.go('banca.plataforma-comercios.configurar-adelanto-cupones', { adelanto: { ...this.adelanto, lineas } });
  }
}
