import { Component, inject } from '@angular/core';
import { evenIfRefused } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { PrimerIngresoService } from '../core/session/primer-ingreso.service';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { DocumentoLegalComponent } from '../shared/documento-legal/documento-legal.component';
import { OF_DOCUMENT, DocumentViewer } from '../shared/files/document-viewer';
import { FileService } from '../shared/files/file.service';
import { FormsModule } from '../shared/form/forms.module';
import { ResultComponent } from '../shared/result/result.component';
import type { Documento } from '../shared/onboarding/const-obcc';
import { PrimerIngresoResource } from './primer-ingreso.resource';
import { productoDelIngreso } from './producto';

/** Here an operator who can sign reads and accepts the terms. */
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
  /** Set if the terms are those of the company's current account. Otherwise they belong to an account opened online. */
  readonly firma = inject(UserService).user.firmaPrimerIngreso;
  readonly claveRecienActivada = !!screenParams<'banca.primer-ingreso.tyc-activo'>().previousState;
  acepta = false;

  abrir(documento: Documento): void {
    const path = documento.path ? Promise.resolve(documento.path) : this.files.getDocumento(documento.nombre);
    void this.documents.show(
      path.then((found) => (documento.path = found)),
      OF_DOCUMENT,
    );
  }

  readonly firmar = oneAtATime(async () => {
    const { firma, resource } = this;
    if (firma?.idOperacion) {
      this.navigation.go('banca.primer-ingreso.tyc-firma');
      return;
    }
    // The next screen shows the refusal for an account opened online, so it is not an error here.
    const creada = firma ? resource.crearYSolicitarFirma(firma) : evenIfRefused(resource.crearSolicitarFirma(this.onboardingDigital));
    const response = (await this.whileShown(creada)) ?? {};
    // The next attempt signs the same operation, and the request for the other signers needs its number.
    if (firma) firma.idOperacion = response.crearResponse?.idOperacion;
    this.navigation.go('banca.primer-ingreso.tyc-firma', { response });
  });
}
