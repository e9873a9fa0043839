/*
 * Opens the eCheq terms as a document and starts the signed operation that accepts them. When the
 * screen is created, it asks the bank about the terms, and the outcome of that request decides
 * whether a signature counts as pending. Reading the document and signing are separate actions
 * that share no state in this class.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { DocumentoLegalComponent } from '../../shared/documento-legal/documento-legal.component';
import { OF_DOCUMENT, DocumentViewer } from '../../shared/files/document-viewer';
import { FileService } from '../../shared/files/file.service';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { EcheqResource } from '../echeq.resource';
import { firmantes, generarOperacion } from '../firma/generar-operacion';
import { MENU } from '../operacion';

/** Shows the eCheq terms, and asks the customer to accept them if that is still necessary. */
@Component({
  imports: [ConfirmacionComponent, DocumentoLegalComponent, FormsModule, InformacionComponent, ScreenComponent],
  templateUrl: '../views/echeq-adhesion.html',
})
export class EcheqAdhesionCtrl {
  private readonly resource = inject(EcheqResource);
  private readonly navigation = inject(NavigationService);
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);

  readonly firmantes = firmantes();
  /**
   * Stays false while the request runs and after it succeeds.
   */
  tcSignPending = false;
  checkAdhesion = false;

  constructor() {
    // The failure is the signal here: a rejected request sets the flag, and the content of a
    // successful answer isn't used.
    whileShown()(this.resource.findTerminosYCondiciones()).catch(() => (this.tcSignPending = true));
  }

  readonly alMenu = () => this.navigation.go(MENU);

  /**
   * `conFirma` is the whole body of the request, and its value comes from `generarOperacion`, not
   * from this screen.
   */
  readonly generarOperacionFirmaTerminosYCondiciones = generarOperacion('banca.echeq.adhesionEcheq-sf', {
    crear: (conFirma) => this.resource.generarOperacionFirmaTerminosYCondiciones({ conFirma }),
  });

  /**
   * The document is handed over without waiting for it here; the returned promise is the viewer's.
   */
  getTerminosCondicionesEcheq(): Promise<void> {
    const documento = this.files.getDocumento(CONST_CORE.codTipoDocumento.ECHEQ_TERMINOS_CONDICIONES);
    return this.viewer.show(documento, OF_DOCUMENT);
  }
}
