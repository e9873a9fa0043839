/*
 * One screen serves both account openings, and the `tipoSolicitud` parameter selects the record
 * that drives it. The constructor loads the candidate accounts and, for a custody account, the
 * customer's e-mail addresses. Choosing an account first asks the bank whether it qualifies, and
 * only a positive answer stores it. Continuing creates the request from the stored account and
 * carries the resulting operation to the signing screen.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { alreadyReported } from '../../core/http/error-body';
import { errorMessageOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { crearOperacion } from '../../segundo-factor';
import type { ConFirma } from '../../shared/confirmacion/confirmacion.component';
import { CorreoComponent } from '../../shared/correo/correo.component';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { CuentaPropia, CuentasPropiasService } from '../../shared/cuenta/cuentas-propias.service';
import { DocumentoLegalComponent } from '../../shared/documento-legal/documento-legal.component';
import { OF_DOCUMENT, DocumentViewer } from '../../shared/files/document-viewer';
import { FileService } from '../../shared/files/file.service';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Listado } from '../../shared/list/listado';
import { DatosBasicosResource } from '../../shared/resources/datos-basicos.resource';
import { SolicitudResource } from '../solicitud.resource';
import { comitente, dolar } from './aperturas';

const { generico } = CONST_CORE.mensajeError;

/** Requests a savings account in dollars or a custody account. The customer chooses the existing account to which the new one is linked. */
@Component({
  imports: [
    CorreoComponent,
    CuentaComponent,
    DocumentoLegalComponent,
    FormsModule,
    InformacionComponent,
    ScreenComponent,
    SecurityDirective,
  ],
  templateUrl: './views/solicitud-cuenta.html',
  styles: 'app-informacion p + p { margin-top: 8px }',
})
export class SolicitudCuentaCtrl {
  private readonly resource = inject(SolicitudResource);
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);
  private readonly popups = inject(PopupService);
  private readonly user = inject(UserService).user;
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  /**
   * Everything except "dolar" counts as a custody account, even a missing parameter.
   */
  readonly esComitente = screenParams<'banca.solicitudes.solicitudCuentaDolar'>().tipoSolicitud !== 'dolar';
  readonly apertura = this.esComitente ? comitente : dolar;
  /**
   * False for every dollar request, whatever the user's type.
   */
  readonly conFirmantes = this.esComitente && this.user.tipo === 'empresa';
  /**
   * A user of type "persona" who opens a custody account gets six of its seven documents, without
   * the fees for companies.
   */
  readonly documentos = this.apertura.documentos.filter(({ solo }) => !solo || solo === this.user.tipo);
  readonly cuentas = new Listado<CuentaPropia>();
  readonly correos = new Listado<{ email: string }>();
  readonly nota = ({ isAptoSolicitud, mensajeSolicitud }: CuentaPropia) => (isAptoSolicitud ? undefined : mensajeSolicitud);
  cuenta?: CuentaPropia;
  mail = '';
  acepta = false;

  constructor() {
    const propias = inject(CuentasPropiasService);
    void this.cuentas.cargar(() => propias.getCuentas(this.apertura.componente, this.apertura.moneda));
    if (!this.esComitente) return;
    // `inject` works only while the constructor runs, so the resource is obtained here and not
    // inside the asynchronous callback below.
    const datos = inject(DatosBasicosResource);
    void this.correos.cargar(async () => (await datos.getDatosBasicos()).correos);
  }

  /**
   * Answers true until the list is loaded, so that a lack of accounts is not announced too early.
   * Afterwards one account that operates and is not blocked is enough; an empty list gives false.
   */
  get hayCuentas(): boolean {
    return this.cuentas.estado !== 'cargado' || this.cuentas.items.some((cuenta) => cuenta.opera && !this.apertura.bloquea(cuenta));
  }

  /**
   * The account is stored after the check, never before, so a refused one does not reach
   * `continuar` through this method.
   */
  readonly setCuentaOrigen = oneAtATime(async (cuenta: CuentaPropia) => {
    try {
      await this.whileShown(this.resource[this.apertura.apto]({ id: cuenta.id }));
      this.cuenta = cuenta;
    } catch (fallo) {
      // A refusal has different effects. If account 7 was chosen and 8 is refused, the dollar
      // request ends with no account, while the custody request keeps 7.
      if (!this.esComitente) this.cuenta = undefined;
      // Skips failures that were already shown, which would otherwise produce a second popup. A
      // failure without a message of its own gets the generic text.
      if (!alreadyReported(fallo)) void this.popups.inform(errorMessageOf(fallo) ?? generico, 'Información');
    }
  });

  getDocumento(archivo: string): Promise<void> {
    return this.viewer.show(this.files.getDocumento(archivo), OF_DOCUMENT);
  }

  /**
   * Needs a chosen account, because the `!` on `cuenta` is not checked at run time.
   */
  readonly continuar = oneAtATime(async (conFirma: ConFirma) => {
    // A blank address becomes `undefined`, so no empty text is passed as the e-mail.
    const solicitud = { idCuenta: this.cuenta!.id, conFirma, tipo: this.apertura.tipo, mail: this.mail || undefined };
    const creacion = crearOperacion(this.resource.generarSolicitud(solicitud), { tarjetaBloqueada: true });
    // The argument is awaited before `go` is called, so a creation that rejects leaves the
    // customer on this screen.
    this.navigation.go('banca.solicitudes.solicitud-sf', { entrega: await this.whileShown(creacion), comitente: this.esComitente });
  });
}
