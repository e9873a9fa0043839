/*
 * Collects a mobile number and an e-mail address, creates the wallet user with them and hands the
 * resulting verification to the OTP screen. The known numbers are requested on creation. The
 * number sent is the one chosen among them or, when `celularSelect` is null, the typed text, so
 * the methods that switch between choosing and typing must keep that field right.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DocumentService } from '../../shared/files/document.service';
import { FormsModule } from '../../shared/form/forms.module';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { soloDigitos } from '../../shared/textos';
import { Celular, ModoAdhesionService } from '../adhesion.service';
import { CelularComponent, conPrefijo } from '../campos/celular.component';
import { CorreoComponent } from '../campos/correo.component';
import { alResponder } from '../respuestas';
import { DeslizarDirective } from './deslizar.directive';

/** The phone and the e-mail that the wallet is registered with. */
@Component({
  imports: [CelularComponent, CorreoComponent, DeslizarDirective, FormsModule, ModoLogoComponent, ScreenComponent, SelectorComponent],
  templateUrl: './views/registro.html',
})
export class RegistroCtrl {
  private readonly adhesion = inject(ModoAdhesionService);
  private readonly documents = inject(DocumentService);
  /**
   * For `registrar`, which runs later, but it has to be made here while the screen is being
   * created. It leaves `alEntrar` out because the form is already on show by then.
   */
  private readonly alResponder = alResponder();
  readonly navigation = inject(NavigationService);

  /** The phone numbers that the bank knows. */
  celulares: Opcion<Celular>[] = [];
  editarCelular = false;
  celularSelect: Celular | null = null;
  celularEditable = '';
  email = '';
  aceptaTerminos = false;

  constructor() {
    void alResponder({ alEntrar: true })(this.adhesion.getCelularesHabilitados(), (celulares) => {
      // The test is on what `soloDigitos` leaves and not on the raw data: a phone left with an
      // empty area code or number is dropped.
      this.celulares = celulares.map(opcion).filter(({ value }) => value.codigoArea && value.numero);
      // With nothing to choose from, the screen starts in editing mode.
      this.editarCelular = !this.celulares.length;
    });
  }

  setCelular(celular: Celular): void {
    this.celularSelect = celular;
    // The text follows the choice, so that a switch to editing starts from this number: 11 and
    // 23456789 give 1123456789.
    this.celularEditable = celular.codigoArea + celular.numero;
  }

  editarOseleccionarCelular(): void {
    this.editarCelular = !this.editarCelular;
    // Dropped in both directions: from here on `registrar` uses the text, until a number is chosen
    // again.
    this.celularSelect = null;
  }

  descargarTyC(): void {
    void this.documents.download(CONST_CORE.codTipoDocumento.MODO_TERMINOS_CONDICIONES);
  }

  readonly registrar = oneAtATime(async () => {
    const { celularSelect: elegido } = this;
    // A chosen phone is passed as two parts, a typed one as a single string.
    const celular = elegido ? conPrefijo(elegido.codigoArea, elegido.numero) : conPrefijo(this.celularEditable);
    await this.alResponder(this.adhesion.crearUsuarioMODO(celular, this.email), (verificacion) =>
      this.navigation.go('banca.modo.ob.onboarding-otp', {
        modo: 'celular',
        otpParams: { verificacion, stateTo: 'banca.modo.ob.seleccionar-cuenta' },
      }),
    );
  });
}

/**
 * The value keeps the cleaned parts for the request, and the title is for display: 11 and 23456789
 * read +54 (11)-23456789.
 */
function opcion(celular: Celular): Opcion<Celular> {
  const [codigoArea, numero] = [celular.codigoArea, celular.numero].map(soloDigitos);
  return { value: { codigoArea, numero }, title: `+54 (${codigoArea})-${numero}` };
}
