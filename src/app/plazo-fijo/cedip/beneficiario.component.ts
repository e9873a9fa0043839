/*
 * Backs a form field whose value is a `Beneficiario`. Adding a new one takes two steps in a fixed
 * order: `buscarBeneficiario` puts the bank's record into `titular` and swaps the entry panel for
 * the detail, and `altaBeneficiario` then saves that record, lists it and selects it. Both steps
 * share `titular` and the two flags that open the panels.
 */
import { Component, ViewChild, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { oneAtATime } from '../../core/one-at-a-time';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { whileShown } from '../../core/while-shown';
import { UtilTransferenciaService } from '../../shared/comprobaciones/util-transferencia.service';
import { DatoComponent } from '../../shared/dato/dato.component';
import { TextoHastaDirective } from '../../shared/directives/texto-hasta.directive';
import { InputBase } from '../../shared/form/input-base';
import { FormsModule } from '../../shared/form/forms.module';
import { IdentificadorComponent } from '../../shared/identificador/identificador.component';
import { NumeroEnPartes, NumeroEnPartesComponent } from '../../shared/identificador/numero-en-partes.component';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { alfabetico } from '../../shared/list/alfabetico';
import { Listado } from '../../shared/list/listado';
import { listaDe } from '../../shared/list/listas';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { sinGuiones } from '../../shared/textos';
import { PlazoFijoResource } from '../plazo-fijo.resource';
import { Beneficiario, Titular } from './cedip';
import { cuit } from './filas';

/** Picks a saved beneficiary, or looks a new one up and saves it. */
@Component({
  selector: 'cedip-beneficiario',
  imports: [
    DatoComponent,
    FormsModule,
    IconComponent,
    IdentificadorComponent,
    InformacionComponent,
    ModalComponent,
    NumeroEnPartesComponent,
    SecurityDirective,
    SelectorComponent,
    TextoHastaDirective,
  ],
  templateUrl: '../views/beneficiario.html',
  host: { campo: '' },
})
export class BeneficiarioCedipComponent extends InputBase<Beneficiario> {
  private readonly resource = inject(PlazoFijoResource);
  private readonly checks = inject(UtilTransferenciaService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  /**
   * Angular fills this once the view has been rendered, so it cannot be read in the constructor or
   * in a field's initial value.
   */
  @ViewChild(SelectorComponent) private readonly lista!: SelectorComponent<Beneficiario>;
  /**
   * A template reaches the members of its class but not the imports, so the function is exposed as
   * a field.
   */
  readonly cuit = cuit;

  readonly beneficiarios = new Listado(async () =>
    ordenadas(listaDe((await this.resource.getBeneficiarios())?.beneficiarios).map(opcion)),
  ).pedirSiFalta();
  readonly tipos = ['CUIL', 'CUIT', 'CDI'].map((tipo) => ({ value: tipo, title: tipo }));
  readonly numero = new NumeroEnPartes();
  documentoTipo = 'CUIL';
  nombre = '';
  /**
   * Empty until a search succeeds. `altaBeneficiario` sends what is here, so it must not run
   * before that.
   */
  titular: Titular = {};
  nuevoAbierto = false;
  detalleAbierto = false;

  readonly buscarBeneficiario = oneAtATime(async () => {
    const { documentoTipo } = this;
    const numero = this.numero.conGuiones;
    // The check takes the number with its hyphens, whereas the request below sends it without
    // them. An invalid number stops here, before the bank is asked.
    if (!this.checks.validarCuit(numero))
      return void this.popups.inform(`El ${documentoTipo} ${numero} ingresado es inválido. Por favor reingréselo.`);
    try {
      const respuesta = await this.whileShown(
        this.resource.findBancarizado({ nombre: this.nombre.trim(), documento: sinGuiones(numero), documentoTipo }),
      );
      // No answer at all is treated as a failure, and the `catch` below shows it. An answer
      // without `beneficiario` is a normal reply, meaning that the person is not a bank customer,
      // and gets its own message.
      if (!respuesta) throw new Error('The answer is empty');
      if (!respuesta.beneficiario) return void this.popups.inform('Beneficiario no bancarizado');
      // The panels change after a match has been found. In the other cases the entry panel stays
      // open with what was typed, ready for another try.
      this.titular = respuesta.beneficiario;
      this.nuevoAbierto = false;
      this.detalleAbierto = true;
    } catch (fallo) {
      void this.popups.failure(fallo);
    }
  });

  readonly altaBeneficiario = oneAtATime(async () => {
    const { documento: cuitCuil, documentoTipo: cuitCuilTipo, nombre: razonSocial } = this.titular;
    const nuevo = { cuitCuil, cuitCuilTipo, razonSocial };
    // The list, the value and the panels are touched after the bank has saved. If the request
    // fails, none of the lines below runs.
    await this.whileShown(this.resource.altaBeneficiario({ ...nuevo, baja: false }));
    // The new entry is sorted in among the others, so it appears where a fresh load would put it.
    this.beneficiarios.items = ordenadas([...this.beneficiarios.items, opcion(nuevo)]);
    this.set(nuevo);
    this.detalleAbierto = this.lista.open = false;
  });
}

/** The list shows the number as the bank sends it, but the chosen value has no hyphens. */
const opcion = ({ razonSocial, cuitCuil, cuitCuilTipo }: Beneficiario): Opcion<Beneficiario> => ({
  value: { razonSocial, cuitCuilTipo, cuitCuil: sinGuiones(cuitCuil) },
  title: razonSocial ?? '',
  detalle: [cuitCuilTipo, cuitCuil].join(': '),
});

/**
 * Sorts by the visible name. A beneficiary without one has an empty title.
 */
const ordenadas = (opciones: Opcion<Beneficiario>[]) => alfabetico(opciones, ({ title }) => title);
