/*
 * Chooses where the first login continues from the flags in the user's firmaPrimerIngreso. Only a
 * user with a certified phone and no mobile key needs a request first, because the phones that the
 * bank has enabled decide between two screens. The other cases navigate at once.
 */
import { Component, inject } from '@angular/core';
import { ClaveMovilResource } from '../clave-movil';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { leerLista } from '../shared/list/listas';
import { productoDelIngreso } from './producto';

/**
 * The welcome screen of a first login. Its button opens the next missing step: certifying the phone, activating the mobile
 * key, or signing the terms.
 */
@Component({ selector: 'tyc-inactivo', imports: [ScreenComponent], templateUrl: './views/tyc-inactivo.html' })
export class TyCInactivoPICtrl {
  private readonly navigation = inject(NavigationService);
  private readonly claveMovil = inject(ClaveMovilResource);
  private readonly whileShown = whileShown();

  readonly producto = productoDelIngreso();
  readonly firma = inject(UserService).user.firmaPrimerIngreso;

  readonly comenzar = oneAtATime(async () => {
    const { firma, navigation } = this;
    // The order of the cases matters. A user without company data goes to the mobile key
    // information. A missing certified phone comes before the key, so tieneCelularSeguro false
    // with tieneClaveMovil true still leads to certification.
    if (!firma) {
      navigation.go('banca.clave-movil.info');
    } else if (!firma.tieneCelularSeguro) {
      this.certificar();
    } else if (firma.tieneClaveMovil) {
      navigation.go('banca.primer-ingreso.tyc-activo');
    } else {
      await this.elegirCelular();
    }
  });

  private async elegirCelular(): Promise<void> {
    const habilitados = this.claveMovil.getHabilitados().then((respuesta) => respuesta?.celularesHabilitados);
    // Only the first enabled phone is offered, even if the bank returns several. An empty list
    // leaves celular undefined, which leads to certification.
    const [celular] = await this.whileShown(leerLista(habilitados));
    if (celular) this.navigation.go('banca.primer-ingreso.tyc-cel-cert', { celular });
    else this.certificar();
  }

  private certificar(): void {
    this.navigation.go('banca.clave-movil.certificar-biometria', { debeFirmarTyC: true });
  }
}
