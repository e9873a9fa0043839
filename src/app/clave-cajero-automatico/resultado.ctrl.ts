/*
 * Shows the outcome of a key request. The previous screen passes either a new key or an error, and
 * the key type selects the matching texts.
 */
import { Component, OnInit, ViewChild, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { HtmlDirective } from '../core/screen/html.directive';
import { ScreenComponent } from '../core/screen/screen.component';
import { ResultComponent } from '../shared/result/result.component';
import { tiposDeClave } from './tipos-de-clave';

@Component({
  imports: [HtmlDirective, ResultComponent, ScreenComponent],
  templateUrl: './views/resultado.html',
  styles: '.pin { --grande: 44px }',
})
export class ResultadoCajeroCtrl implements OnInit {
  /**
   * The static query is resolved before `ngOnInit`, which already uses it. The screen element must
   * therefore not sit inside a conditional block of the template.
   */
  @ViewChild(ScreenComponent, { static: true }) private readonly pantalla!: ScreenComponent;
  readonly navigation = inject(NavigationService);
  readonly params = screenParams<'banca.clave-cajero-automatico.mostrar-resultado'>();
  readonly clave = tiposDeClave()[this.params.tipo];

  /** A PIN is shown only once, so only the screen's own button leaves the screen. */
  ngOnInit(): void {
    if (this.params.clavePin) this.pantalla.leadOn();
  }
}
