/*
 * Collects an account, an acquirer, a merchant and an amount for one line of the advance. The
 * choices depend on each other in that order, so a change of account clears the acquirer and the
 * merchant. The advance received is never changed: `continuar` builds a new one with the extra
 * line and sends it to the detail screen.
 */
import { Component, Input, OnInit, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { FormsModule } from '../../shared/form/forms.module';
import { ImporteDirective } from '../../shared/monto/importe.directive';
import { FormatCurrencyPipe } from '../../shared/formats/importes';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Listado } from '../../shared/list/listado';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import type { Comercio } from '../plataforma-comercios.resource';
import { Adelanto, FISERV, MONTO_MINIMO, adquirenteDe, filialDe, libres } from './adelanto';

/** The form for one merchant and its amount. */
@Component({
  selector: 'app-linea-adelanto',
  imports: [CuentaComponent, FormatCurrencyPipe, FormsModule, ImporteDirective, InformacionComponent, SelectorComponent],
  templateUrl: './views/linea.html',
  host: { class: 'formulario' },
})
export class LineaComponent implements OnInit {
  private readonly navigation = inject(NavigationService);
  readonly FISERV = FISERV;
  readonly MONTO_MINIMO = MONTO_MINIMO;
  readonly todas = () => true;

  @Input({ required: true }) adelanto!: Adelanto;
  readonly cuentas = new Listado<CuentaPropia>();
  adquirentes: Opcion<string>[] = [];
  comercios: Opcion<Comercio>[] = [];
  cuenta?: CuentaPropia;
  adquirente: string | null = null;
  comercio: Comercio | null = null;
  monto: number | null = null;

  ngOnInit(): void {
    // The accounts came with the advance, so a resolved promise hands them to the list without
    // another request.
    void this.cuentas.cargar(Promise.resolve(this.adelanto.cuentas));
    // The first line decides the account for all lines. Without lines, an account left over from
    // discarded ones is ignored.
    if (this.adelanto.lineas.length) this.cuenta = this.adelanto.cuenta;
    // `libres` leaves out merchants without a known acquirer, so `nombre` has a value. Merchants
    // with `VI`, `VI` and `CB` give two options, "Payway" and "Cabal".
    this.adquirentes = [...new Set(libres(this.adelanto).map(adquirenteDe))].map((nombre) => ({ value: nombre!, title: nombre! }));
  }

  setCuenta(cuenta: CuentaPropia): void {
    this.cuenta = cuenta;
    this.adquirente = this.comercio = null;
  }

  setAdquirenteOrigen(adquirente: string): void {
    const suyos = libres(this.adelanto).filter((comercio) => adquirenteDe(comercio) === adquirente);
    this.adquirente = adquirente;
    // `FISERV` takes one line for the whole company, so its first free merchant is set at once.
    // For the others, null clears a merchant chosen under another acquirer.
    this.comercio = adquirente === FISERV ? suyos[0] : null;
    this.comercios = suyos.map((value) => ({ value, title: String(value.nroComercio), detalle: `Filial ${filialDe(value)}` }));
  }

  /** Cancels only this line and keeps the earlier ones. */
  readonly cancelar = (): void => {
    if (this.adelanto.lineas.length) this.verLineas(this.adelanto);
    else this.navigation.go('banca.plataforma-comercios.submenu');
  };

  /**
   * Needs a merchant and an amount: the `!` marks only satisfy the compiler and check nothing at
   * run time.
   */
  continuar(): void {
    const lineas = [...this.adelanto.lineas, { comercio: this.comercio!, monto: this.monto! }];
    this.verLineas({ ...this.adelanto, cuenta: this.cuenta, lineas });
  }

  private verLineas(adelanto: Adelanto): void {
    this.navigation.go('banca.plataforma-comercios.adelanto-cupones-detalle', { adelanto });
  }
}
