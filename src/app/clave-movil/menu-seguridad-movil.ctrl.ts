import { Component } from '@angular/core';
import { collectorContext } from '../core/collector/collector-context';
import { MenuEntry, isPersona } from '../core/menu/menu-entries';
import { ScreenComponent } from '../core/screen/screen.component';
import { MenuComponent } from '../shared/menu/menu.component';

@Component({
  selector: 'menu-seguridad-movil',
  imports: [MenuComponent, ScreenComponent],
  template: '<app-screen titulo="Seguridad Móvil"><app-menu [entradas]="entradas" /></app-screen>',
})
export class MenuSeguridadMovilCtrl {
  readonly entradas: MenuEntry[] = [
    {
      text: 'Administrar Usuario',
      icon: 'user',
      label: 'Acceso a Administrar Usuario',
      state: 'banca.administracion-usuario.inicio',
      shown: isPersona,
      components: ['administrarUsuario'],
    },
    { text: 'Certificación de Celular', icon: 'mobile', state: 'banca.clave-movil.certificar-biometria', components: ['activarSoftToken'] },
  ];

  constructor() {
    void collectorContext('menuSeguridadMovil');
  }
}
