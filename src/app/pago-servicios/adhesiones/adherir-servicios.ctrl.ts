/*
 * Leads the customer from a category to a company and then to the identifier of the service, and
 * sends the registration. Choosing a category loads its companies, so `rubro` must be set before
 * `empresa`. Success and refusal both end on the result screen, which receives different
 * parameters for each.
 */
import { Component, inject } from '@angular/core';
import { takeReason } from '../../core/http/outcome';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { TarjetaDebito } from '../../shared/adhesiones/tarjeta-debito';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { FormsModule } from '../../shared/form/forms.module';
import { HelpComponent } from '../../shared/help/help.component';
import { Listado } from '../../shared/list/listado';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { Ente, PagoServiciosResource, Rubro } from '../pago-servicios.resource';

/** The form that registers a service ("adhesión") with the customer's debit card. */
@Component({
  imports: [FormsModule, HelpComponent, NumberValidationDirective, ScreenComponent, SelectorComponent],
  templateUrl: '../views/adherir-servicios.html',
})
export class AdherirServiciosCtrl {
  private readonly resource = inject(PagoServiciosResource);
  private readonly tarjeta = inject(TarjetaDebito);
  private readonly whileShown = whileShown();
  private readonly navigation = inject(NavigationService);

  readonly rubros = new Listado<Rubro>();
  readonly empresas = new Listado<Ente>();
  rubro: Rubro | null = null;
  empresa: Ente | null = null;
  codIdentificador = '';
  anotacion = '';

  constructor() {
    void this.rubros.cargar(() => this.pedirRubros());
  }

  /**
   * Each option carries the complete object as its value, so a choice gives back the codes that
   * `adherir` needs.
   */
  opciones<T extends Rubro | Ente>({ items }: Listado<T>) {
    return items.map((value) => ({ value, title: value.descripcion }));
  }

  /**
   * Empties both text fields; `void` keeps the assigned text from becoming the return value.
   */
  readonly abrirRubros = () => void (this.codIdentificador = this.anotacion = '');

  elegirRubro(rubro: Rubro): void {
    this.rubro = rubro;
    // The old company belongs to the previous category; keeping it would let `adherir` send two
    // codes that don't match.
    this.empresa = null;
    void this.empresas.cargar(() => this.pedirEmpresas(rubro));
  }

  readonly adherir = oneAtATime(async () => {
    // Copied before the first `await`, so the result screen shows the values as they were on
    // submit.
    const { codIdentificador, anotacion } = this;
    // Needs a chosen company, and further down a chosen category; the `!` marks do not check it.
    // The identifier is sent trimmed but shown as typed: " 123" goes out as "123".
    const { codigoEnte, conBase, descripcion: empresa } = this.empresa!;
    const adhesion = this.resource.adherir({
      tarjetaDebito: await this.tarjeta.numero,
      anotacionPersonal: anotacion,
      codigoIdentificador: codIdentificador.trim(),
      codigoRubro: this.rubro!.codigo,
      codigoEnte,
      conBase,
    });
    // Turns a refusal into ordinary parameters, so the navigation below runs in both cases.
    // Leaving out `adherido` is what marks the failure.
    const params = await this.whileShown(adhesion).then(
      () => ({ resultado: 'Servicio adherido exitosamente', adherido: { empresa, codIdentificador, anotacion } }),
      (fallo) => ({ resultado: takeReason(fallo) }),
    );
    this.navigation.go('banca.pagoservicios.resultado-adhesion', params);
  });

  private async pedirRubros() {
    return (await this.resource.getRubros({ tarjetaDebito: await this.tarjeta.numero }))?.rubros;
  }

  private async pedirEmpresas({ codigo: idRubro }: Rubro) {
    return (await this.resource.getEmpresas({ tarjetaDebito: await this.tarjeta.numero, idRubro }))?.listaEmpresas;
  }
}
