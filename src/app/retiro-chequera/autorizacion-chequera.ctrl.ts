/*
 * Lets the customer choose an account, see who may collect its cheque books, and start adding or
 * removing a person. Choosing an account loads its people; adding also needs a kind of document.
 * Nothing is saved here: both actions hand the account, the person and the typed data to a
 * confirmation screen, which can send the typed data back to fill the form again.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { SecurityDirective } from '../core/permissions/security.directive';
import { ScreenComponent } from '../core/screen/screen.component';
import { CuentaComponent } from '../shared/cuenta/cuenta.component';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import { NumberValidationDirective } from '../shared/directives/number-validation.directive';
import { FormsModule } from '../shared/form/forms.module';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { Opcion, SelectorComponent } from '../shared/selector/selector.component';
import { AutorizadosComponent } from './autorizados.component';
import { Autorizado, RetiroChequeraService, TipoDocumento } from './retiro-chequera.service';

/** The typed data. The confirmation screen passes them back, so that the customer can correct them. */
export interface DatosAutorizado {
  apellidoNombre: string;
  nroDoc: string;
}

/** Shows the people authorized to collect an account's cheque books. If there are none, a form adds one. */
@Component({
  imports: [
    AutorizadosComponent,
    CuentaComponent,
    FormsModule,
    ListadoComponent,
    NumberValidationDirective,
    ScreenComponent,
    SecurityDirective,
    SelectorComponent,
  ],
  templateUrl: './views/autorizacion-chequera.html',
})
export class AutorizacionChequeraCtrl {
  private readonly service = inject(RetiroChequeraService);
  readonly navigation = inject(NavigationService);

  /**
   * The spread comes last, so that data passed back replace the empty texts. Without them,
   * spreading undefined adds nothing and the form starts empty.
   */
  readonly datos = { apellidoNombre: '', nroDoc: '', ...screenParams<'banca.retiroChequera.autorizacion'>().datos };
  readonly cuentas = new Listado(() => this.service.getCuentasCorrientes()).pedirSiFalta();
  readonly autorizados = new Listado<Autorizado>();
  readonly tipoDocumentos = new Listado(() => this.service.findTiposDocumento()).pedirSiFalta();
  readonly todas = () => true;
  cuenta?: CuentaPropia;
  tipoDocumento: TipoDocumento | null = null;

  get tipos(): Opcion<TipoDocumento>[] {
    // The value is the whole object, not just its code, because `agregarAutorizado` needs the code
    // and the short text.
    return this.tipoDocumentos.items.map((tipo) => ({ value: tipo, title: tipo.description }));
  }

  setCuenta(cuenta: CuentaPropia): void {
    this.cuenta = cuenta;
    // Each choice starts a new load. If the answer for an earlier account arrives after that for a
    // later one, the list keeps the later account's people.
    void this.autorizados.cargar(() => this.service.findChequesAutorizados(cuenta.id));
  }

  agregarAutorizado(): void {
    const { datos } = this;
    // A kind of document must be chosen before this runs, because destructuring null throws. The
    // code goes to `idTipoDoc` and the short text to `tipoDoc`.
    const { businessPK: idTipoDoc, shortDescription: tipoDoc } = this.tipoDocumento!;
    // Only the person to be sent gets the trimmed name; `datos` travels as typed, to refill the
    // form.
    const autorizado = { apellidoNombre: datos.apellidoNombre.trim(), nroDoc: datos.nroDoc, idTipoDoc, tipoDoc };
    this.navigation.go('banca.retiroChequera.detalle', { cuenta: this.cuenta!, autorizado, datos });
  }

  /** Removes only the first person of the list. */
  eliminarAutorizado(): void {
    // With an empty list `autorizado` is undefined, and the target state declares it as needed.
    const [autorizado] = this.autorizados.items;
    this.navigation.go('banca.retiroChequera.segundoFactorEliminar', { cuenta: this.cuenta!, autorizado, datos: this.datos });
  }
}
