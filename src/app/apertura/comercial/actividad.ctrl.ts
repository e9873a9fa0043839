/*
 * Collects the occupation, sector, activity code, start date and yearly income of a commercial
 * applicant. The form writes straight into the flow's `laborData`, so the entries survive a visit
 * to another screen. Two requests run side by side, one for the activity already known and one for
 * the full list of codes, and `listarCodigos` is called after both, so either may finish first.
 * `continuar` sends the data and moves on to the magazine screen.
 */
import { Component, inject } from '@angular/core';
import { keepFromAlert } from '../../core/connectivity/untold';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ciiuuSectorFilter } from '../../shared/formats/listas';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { alfabetico } from '../../shared/list/alfabetico';
import { itemsDe } from '../../shared/list/listas';
import { MaskDirective } from '../../shared/mask/mask.directive';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import type { Ciiu } from '../onboarding.resource';
import { Paso } from '../paso';
import { IngresosComponent } from '../piezas/campos';
import { MesaDeAyudaComponent } from '../piezas/mesa-de-ayuda.component';
import { CON_SECTOR, montoDe, opciones } from '../reglas';
import { revisarFecha } from './fecha-de-inicio';
import { FlujoComercial } from './flujo-comercial';

@Component({
  imports: [
    FormsModule,
    IconComponent,
    IngresosComponent,
    MaskDirective,
    MesaDeAyudaComponent,
    ProgressbarComponent,
    ScreenComponent,
    SelectorComponent,
  ],
  templateUrl: './views/actividad.html',
})
export class DatosLaboralesCcCtrl extends Paso {
  /**
   * The flow's own object and not a copy: replacing it here would cut the form off from the flow.
   */
  readonly datos = inject(FlujoComercial).datos.laborData;
  readonly goBack = this.flujo.hacia('cuentas-comerciales.corroborar-datos');
  readonly ocupaciones = opciones(() => this.resource.getOccupationsList().then((lista) => lista?.ocupaciones), 'id', 'nombre');
  readonly sectores = opciones(this.resource.getSectorsList, 'id', 'nombreLargo');
  readonly ciiu = new Listado(() => this.pedirCiiu()).pedirSiFalta();
  /**
   * Empty until the list arrives. `listarCodigos` may run before that and then offers no codes;
   * `pedirCiiu` calls it again.
   */
  private actividades: Ciiu[] = [];
  codigos: Opcion<string>[] = [];
  /**
   * The stored date is checked again on entry, so a returning applicant sees its error or approval
   * without typing.
   */
  fecha = revisarFecha(this.datos.fechaInicioActividad);
  pegadoRechazado = false;

  constructor() {
    super();
    // No error message if this fails: the applicant can choose the activity instead.
    this.cargar(this.resource.getCiiuInfoCc(), (conocida) => conocida?.ciiu && this.proponer(String(conocida.ciiu)), keepFromAlert);
  }

  get ocupacionAceptada(): boolean {
    return CON_SECTOR.includes(this.datos.ocupacion);
  }

  escribirFecha(caja: HTMLInputElement): void {
    // The cursor has to be read before the next statement writes `value`, which can move it. With
    // the cursor at the end, '39' becomes '31' and '12/19' becomes '12/12'; in the middle of the
    // text both stay as typed.
    this.fecha = revisarFecha(caja.value, caja.selectionStart === caja.value.length);
    // Write into the input element too: the next key may come before Angular updates it.
    this.datos.fechaInicioActividad = caja.value = this.fecha.texto;
  }

  elegirSector(sector: string): void {
    // Choosing the same sector again must not clear the chosen code.
    if (sector === this.datos.sector) return;
    // A code belongs to one sector, so the old one can't stay when the sector changes.
    Object.assign(this.datos, { sector, codigoCIIU: '' });
    this.listarCodigos();
  }

  readonly continuar = this.accion(async () => {
    // The amount is converted in a copy, so the form keeps the text as typed if the request fails.
    await this.resource.altaInfoLaboralCc({ ...this.datos, ingresosAnuales: montoDe(this.datos.ingresosAnuales) });
    return this.flujo.hacia('cuentas-comerciales.revista');
  });

  /** Fills in the known activity, but keeps what the applicant has chosen. A code's first letter is its sector. */
  private proponer(codigo: string): void {
    this.datos.sector ||= codigo[0];
    // With an empty sector, a known code 'A1' sets sector 'A' and code 'A1'. If the applicant has
    // already chosen 'C', the code doesn't match and is left out.
    if (codigo.startsWith(this.datos.sector)) this.datos.codigoCIIU ||= codigo;
    this.listarCodigos();
  }

  private async pedirCiiu(): Promise<Ciiu[]> {
    this.actividades = itemsDe((await this.resource.getCIIUList())?.ciiu);
    this.listarCodigos();
    return this.actividades;
  }

  private listarCodigos(): void {
    // Ordered by code, not by description, because the code is the title of each option.
    const codigos = alfabetico(ciiuuSectorFilter(this.actividades, this.datos.sector), ({ ciiuCodigo }) => ciiuCodigo);
    this.codigos = codigos.map(({ ciiuCodigo, ciiuDescripcion }) => ({ value: ciiuCodigo, title: ciiuCodigo, detalle: ciiuDescripcion }));
  }
}
