/*
 * Collects the data and the amount of a cash request made without a login. Opening the screen
 * starts two independent loads, for the provinces and the amounts, while the kinds of document and
 * the phone companies are fixed lists. `datos` comes from the picture screen with the pictures in
 * it, or back from the detail screen with the earlier entries.
 */
import { Component, inject } from '@angular/core';
import { ENV } from '../core/config/env';
import { formatAmount, toCents } from '../core/money';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { NumberValidationDirective } from '../shared/directives/number-validation.directive';
import { OverwriteEmailDirective } from '../shared/directives/overwrite-email.directive';
import { TextoHastaDirective } from '../shared/directives/texto-hasta.directive';
import { FieldErrorComponent } from '../shared/form/field-error.component';
import { FormsModule } from '../shared/form/forms.module';
import { HelpComponent } from '../shared/help/help.component';
import { InformacionComponent } from '../shared/informacion/informacion.component';
import { Listado } from '../shared/list/listado';
import { listaDe } from '../shared/list/listas';
import { Opcion, SelectorComponent } from '../shared/selector/selector.component';
import { Importe, RetiroDineroResource } from './retiro-dinero.resource';
import { tiposDocumento } from './solicitud';

/**
 * For lists where the text shown is also the value kept in the data.
 */
const comoOpcion = (title: string) => ({ value: title, title });

/**
 * Keeps amounts above zero whose flag is 1. The flag may be a number or a text, so "1" passes too;
 * a missing one becomes NaN and drops the amount. A missing answer gives no options. The value
 * keeps only the id and the formatted amount, which the detail screen and the request use.
 */
const ofrecidos = (importes: Importe[] = []): Opcion<Importe>[] =>
  importes
    .filter((importe) => Number(importe.aptAnonimoBM) === 1 && toCents(importe.importe) > 0)
    .map(({ id, importe }) => ({ id, importe: formatAmount(importe) }))
    .map((value) => ({ value, title: `$ ${value.importe}` }));

@Component({
  imports: [
    FieldErrorComponent,
    FormsModule,
    HelpComponent,
    InformacionComponent,
    NumberValidationDirective,
    OverwriteEmailDirective,
    ScreenComponent,
    SelectorComponent,
    TextoHastaDirective,
  ],
  templateUrl: './views/formulario.html',
  styles: '.tres { grid-template-columns: 2fr 1fr 1fr } .campo-caja { min-width: 0 }',
})
export class RetiroDineroCtrl {
  private readonly resource = inject(RetiroDineroResource);
  readonly navigation = inject(NavigationService);

  readonly datos = screenParams<'retiro-dinero-solicitud'>().datos;
  readonly tiposDocumento = tiposDocumento;
  readonly empresas = ['Movistar', 'Personal', 'Claro'].map(comoOpcion);
  /**
   * Both lists start empty and are filled by the constructor.
   */
  readonly provincias = new Listado<Opcion<string>>();
  readonly importes = new Listado<Opcion<Importe>>();

  constructor() {
    // `flatMap` drops a province without a description, because an empty array adds nothing to the
    // result. The optional chaining passes a missing answer to `listaDe` instead of throwing.
    void this.provincias.cargar(async () =>
      listaDe((await this.resource.getProvincias())?.provincias).flatMap(({ description }) => (description ? comoOpcion(description) : [])),
    );
    // Started without waiting for the provinces, so neither list delays the other. The
    // application's version fills the `:version` part of the address.
    void this.importes.cargar(async () => ofrecidos(await this.resource.getImportes({ version: ENV.version.version })));
  }
}
