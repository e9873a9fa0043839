/*
 * Adds one of the customer's own accounts to those that collect DEBINs. On opening, it loads two
 * things independently: the accounts that are not enrolled yet, and the e-mail address for the
 * enrolment. The chosen account, the address and the flag for saving it meet in `adherirADebin`,
 * which sends them and then opens the list of enrolled accounts. If no account is left to enrol,
 * the screen says so and goes to the DEBIN menu.
 */
import { Component, inject } from '@angular/core';
import { toldTogether } from '../../core/connectivity/untold';
import { foundNothing, takeReason } from '../../core/http/outcome';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { collectorContext } from '../../shared/collector/collector-context';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { CuentasPropiasService } from '../../shared/cuenta/cuentas-propias.service';
import { DatoComponent } from '../../shared/dato/dato.component';
import { OverwriteEmailDirective } from '../../shared/directives/overwrite-email.directive';
import { FieldErrorComponent } from '../../shared/form/field-error.component';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { leerLista, itemsDe } from '../../shared/list/listas';
import { AvisosDebin } from '../avisos-debin.service';
import { tieneId } from '../cuenta-debin';
import type { CuentaDebin } from '../debin.model';
import { DebinResource } from '../debin.resource';
import { DebinService } from '../debin.service';

/** Lets one more account collect DEBINs. */
@Component({
  imports: [CuentaComponent, DatoComponent, FieldErrorComponent, FormsModule, OverwriteEmailDirective, ScreenComponent],
  templateUrl: './views/adhesion-debin.html',
})
export class AdhesionDebinCtrl {
  private readonly resource = inject(DebinResource);
  private readonly debin = inject(DebinService);
  private readonly propias = inject(CuentasPropiasService);
  private readonly avisos = inject(AvisosDebin);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly esPersona = inject(UserService).user.tipo === 'persona';
  readonly tieneId = tieneId;

  readonly cuentas = new Listado<CuentaDebin>();
  cuentaAcreditar?: CuentaDebin;
  /** Undefined until the bank has answered. */
  correoSeguro?: boolean;
  correoElegido = '';
  sinCorreo = 'No posee correo registrado';
  /**
   * Becomes true only when the enrolment data held no address and the personal data could then be
   * read. It is sent as `guardaEmail`.
   */
  private guardarEmail = false;

  constructor() {
    void collectorContext('admDebin');
    void this.cargarCuentasPropiasDebin();
    void this.cargarCorreoAdhesion();
  }

  /**
   * Needs a selected account: the `!` only satisfies the compiler, and reading `id` without a
   * selection would throw before any request is sent.
   */
  readonly adherirADebin = oneAtATime(() => {
    const adhesion = { email: this.correoElegido, idCuenta: this.cuentaAcreditar!.id, guardaEmail: this.guardarEmail };
    return this.whileShown(this.resource.modificacionDeAdhesionDebin({ ...adhesion, codigoModificacion: 'AV' })).then(
      () => this.navigation.go('banca.debinAdhesiones'),
      (fallo) => void this.avisos.mostrarAviso(fallo),
    );
  });

  private async cargarCuentasPropiasDebin(): Promise<void> {
    await this.cuentas.cargar(async () => {
      const [propias, adheridas] = await toldTogether(
        this.propias.getCuentas('aceptarDebin'),
        leerLista(this.debin.cargarCuentasAdheridas()),
      );
      // Ids may be numbers or text, so both sides are compared as text. With own accounts 12 and
      // 15 and an enrolled "12", only 15 remains.
      return itemsDe(propias).filter(({ id }) => !adheridas.some((adherida) => String(adherida.id) === String(id)));
    });
    // A failed load can also leave the list empty. Without the check on `estado`, it would be
    // announced as "all accounts are enrolled" and the customer sent away.
    if (this.cuentas.estado === 'fallido' || this.cuentas.items.length) return;
    void this.popups.inform('Todas sus cuentas se encuentran adheridas a DEBIN', '');
    this.navigation.go('banca.menuDebin');
  }

  private async cargarCorreoAdhesion(): Promise<void> {
    try {
      this.correoElegido = (await this.whileShown(this.resource.findAdherente()))?.adherenteDTO?.correoSeguro ?? '';
      this.correoSeguro = !!this.correoElegido;
      if (this.correoSeguro) return;
      // The answer itself is not used; what matters is that the request succeeds, since a failure
      // skips the next line and leaves `guardarEmail` false.
      await this.whileShown(this.resource.getDatosPersonales());
      this.guardarEmail = true;
    } catch (fallo) {
      // If the bank merely found nothing, the default text stays; for another failure, its reason
      // replaces that text.
      if (!foundNothing(fallo)) this.sinCorreo = takeReason(fallo);
      // Needed when the first request fails, because `correoSeguro` would otherwise stay
      // undefined, as if the answer were still pending.
      this.correoSeguro = false;
    }
  }
}
