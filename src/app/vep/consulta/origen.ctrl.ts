/*
 * Lets the customer say whose payment slips to look for, then opens the list of pending or paid
 * ones. The three origins share this form and differ in title, target screens and the CUITs they
 * need. What is typed or loaded is written into the `data` and `dataUser` objects themselves;
 * `consultar` passes these to the search and on to the list, and `volver` hands them back, so a
 * later visit can start from them.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { UtilTransferenciaService } from '../../shared/comprobaciones/util-transferencia.service';
import { DatoComponent } from '../../shared/dato/dato.component';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { listaDe } from '../../shared/list/listas';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { CuitComponent, nuevoCuit } from '../cuit.component';
import type { Datos, DatosTerceros, DatosUsuario } from '../datos';
import { Contribuyente, VEPResource } from '../vep.resource';
import { originanteDe, pedirVolantes } from './consulta';

/**
 * Two origins share these list screens, which tell them apart by the `origen` inside `consulta`.
 */
const deTerceros = {
  pendientes: 'banca.pagosVEP.VEP-GeneradoTerceros-PagosPendientes',
  efectuados: 'banca.pagosVEP.VEP-GeneradoTerceros-Efectuados',
} as const;

/**
 * The outer keys are the values of `Origen` and the inner ones the arguments of `consultar`, so
 * `origenes[origen][lista]` is the state to open. `usuario` with 'efectuados' opens
 * 'banca.pagosVEP.VEP-GeneradoUsuario-Efectuados'.
 */
const origenes = {
  usuario: {
    titulo: 'Generados para su Usuario',
    pendientes: 'banca.pagosVEP.VEP-GeneradoUsuario-PagosPendientes',
    efectuados: 'banca.pagosVEP.VEP-GeneradoUsuario-Efectuados',
  },
  terceros: { titulo: 'Generados para Terceros', ...deTerceros },
  porUnTercero: { titulo: 'Generados por un Tercero', ...deTerceros },
} as const;

const SIN_CUIT = 'No se encontró su CUIT.';

/** Asks whose slips to show, and requests the pending or the paid ones. */
@Component({
  imports: [CuitComponent, DatoComponent, FormsModule, ListadoComponent, NumberValidationDirective, ScreenComponent, SelectorComponent],
  templateUrl: '../views/origen.html',
})
export class ConsultaPagoVEPCtrl {
  private readonly resource = inject(VEPResource);
  private readonly util = inject(UtilTransferenciaService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly adheridos = new Listado<Contribuyente>();
  /**
   * Has to stay above the fields that read it, because they are initialised in order.
   */
  private readonly params = screenParams<'banca.pagosVEP.VEP-GeneradoUsuario'>();

  readonly sinCuit = SIN_CUIT;
  readonly origen = this.params.origen;
  readonly titulo = origenes[this.origen].titulo;
  readonly data: DatosTerceros = this.params.data ?? {};
  readonly dataUser: DatosUsuario = (this.params.data && this.params.dataUser) ?? {};
  readonly propios = new Listado(this.dataUser.propio && [this.dataUser.propio]);
  /**
   * `??=` also stores the new CUIT in `data` or `dataUser`. `originanteDe` reads it from there, so
   * what is typed needs no copying, and a CUIT typed earlier is kept.
   */
  readonly originante = ((this.origen === 'usuario' ? this.dataUser : this.data).originante ??= nuevoCuit());

  constructor() {
    // `usuario` needs only the customer's own CUIT, `porUnTercero` only the registered
    // contributors, and `terceros` both.
    if (this.origen !== 'usuario') void this.adheridos.cargar(() => this.pedirAdheridos());
    if (this.origen !== 'porUnTercero' && !this.dataUser.propio) void this.propios.cargar(() => this.pedirPropio());
  }

  get contribuyentes() {
    return this.adheridos.items.map((value) => ({ value, title: value.cuit, detalle: value.referencia }));
  }

  /** Reason why the buttons are blocked while the customer's own CUIT is missing. It isn't a field that the customer could fill in. */
  get sinPropio(): string | null {
    // `porUnTercero` isn't blocked, because its search always sends the typed CUIT as the
    // originator and never falls back to the customer's own.
    return this.origen === 'porUnTercero' || this.dataUser.propio ? null : this.propios.aviso(SIN_CUIT);
  }

  readonly consultar = oneAtATime(async (lista: 'pendientes' | 'efectuados') => {
    const consulta = { ...this.datos, origen: this.origen, pendientes: lista === 'pendientes' };
    const originante = originanteDe(consulta);
    // `undefined` means that the form asks for no CUIT, so there is nothing to check. Empty text
    // means that one is asked for but wasn't typed, and it still has to be validated.
    if (originante !== undefined && !this.util.validarCuit(originante)) {
      return void this.popups.inform('CUIT inválido, por favor reingrese', 'Ingrese CUIT');
    }
    const pagos = await this.whileShown(pedirVolantes(this.resource, consulta));
    // `pedirVolantes` returns no list when nothing was found. A search by number then stays on the
    // form, so that the input can be corrected, while the other origins open an empty list. An
    // empty array isn't falsy and opens the list for any origin.
    if (!pagos && this.origen === 'porUnTercero') void this.popups.inform('No se encontraron operaciones con los datos ingresados.', '');
    else this.navigation.go(origenes[this.origen][lista], { consulta, pagos: pagos ?? [] });
  });

  readonly volver = () => this.navigation.go('banca.pagosVEP.VEP-ConsultayPago', this.origen === 'porUnTercero' ? {} : this.datos);

  /**
   * Leaves out `data` until its contributors have loaded, except for `porUnTercero`. If this screen opens again without
   * `data`, it ignores `dataUser` too, and starts empty.
   */
  private get datos(): Datos {
    const { data, dataUser } = this;
    return { data: data.contribuyentesDisponibles || this.origen === 'porUnTercero' ? data : undefined, dataUser };
  }

  private async pedirAdheridos(): Promise<Contribuyente[]> {
    // Kept in `data`, so a later visit with the same object sends no request. A failed request
    // stores nothing, which lets `datos` take the field as proof that the list has loaded.
    return (this.data.contribuyentesDisponibles ??= listaDe((await this.resource.getContribuyentes({ tipo: false }))?.contribuyente));
  }

  private async pedirPropio(): Promise<Contribuyente[]> {
    const propios = listaDe((await this.resource.getContribuyentes({ tipo: true }))?.contribuyente);
    // Takes the first entry. If there is none, `propio` stays undefined and `sinPropio` goes on
    // giving its reason.
    [this.dataUser.propio] = propios;
    return propios;
  }
}
