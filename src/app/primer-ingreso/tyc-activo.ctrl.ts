import { Component, inject } from '@angular/core';
import { evenIfRefused } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { PrimerIngresoService } from '../core/session/primer-ingreso.service';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { DocumentoLegalComponent } from '../shared/documento-legal/documento-legal.component';
import { DE_DOCUMENTO, DocumentViewer } from '../shared/files/document-viewer';
import { FileService } from '../shared/files/file.service';
import { FormsModule } from '../shared/form/forms.module';
import { ResultComponent } from '../shared/result/result.component';
import type { Documento } from '../shared/onboarding/const-obcc';
import { PrimerIngresoResource } from './primer-ingreso.resource';
import { productoDelIngreso } from './producto';

/** Shows the terms to an operator who can sign, and has them accepted. */
@Component({
  imports: [DocumentoLegalComponent, FormsModule, ResultComponent, ScreenComponent],
  templateUrl: './views/tyc-activo.html',
})
export class TyCActivoPICtrl {
  private readonly resource = inject(PrimerIngresoResource);
  private readonly onboardingDigital = inject(PrimerIngresoService).getData().onboardingDigital ?? {};
  private readonly files = inject(FileService);
  private readonly documents = inject(DocumentViewer);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  readonly producto = productoDelIngreso();
  /** The company's own first signature; without it the terms are those of an account opened online. */
  readonly firma = inject(UserService).user.firmaPrimerIngreso;
  readonly claveRecienActivada = !!screenParams<'banca.primer-ingreso.tyc-activo'>().previousState;
  acepta = false;

  abrir(documento: Documento): void {
    const path = documento.path ? Promise.resolve(documento.path) : this.files.getDocumento(documento.nombre);
    void this.documents.show(
      path.then((found) => (documento.path = found)),
      DE_DOCUMENTO,
    );
  }

  readonly firmar = oneAtATime(async () => {
    const { firma, resource } = this;
    if (firma?.idOperacion) {
      this.navigation.go('banca.primer-ingreso.tyc-firma');
      return;
    }
    // The next screen has a card of its own for an account whose terms the bank refuses.
    const creada = firma ? resource.crearYSolicitarFirma(firma) : evenIfRefused(resource.crearSolicitarFirma(this.onboardingDigital));
    const response = (await this.whileShown(creada)) ?? {};
    // The next attempt signs this one, and the query for the other signers names it.
    if (firma) firma.idOperacion = response.crearResponse?.idOperacion;
    this.navigation.go('banca.primer-ingreso.tyc-firma', { response });
  });
}
