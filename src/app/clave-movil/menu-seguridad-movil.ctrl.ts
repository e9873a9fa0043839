import { Component, inject } from '@angular/core';
import { MenuEntry, isPerson } from '../core/menu/menu-entries';
import { NavigationService } from '../core/navigation/navigation.service';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { collectorContext } from '../shared/collector/collector-context';
import { MenuComponent } from '../shared/menu/menu.component';
import { ClaveMovilService, SIN_SEMILLA } from './clave-movil.service';

const enElTelefono: MenuEntry['shown'] = (_, { isNative }) => isNative;

@Component({
  imports: [MenuComponent, ScreenComponent],
  template: '<app-screen titulo="Seguridad Móvil"><app-menu [entradas]="entradas" /></app-screen>',
})
export class MenuSeguridadMovilCtrl {
  private readonly claveMovil = inject(ClaveMovilService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  readonly entradas: MenuEntry[] = [
    {
      text: 'Solicitud de Activación',
      icon: 'shield',
      label: 'Acceso a Solicitud de Activación',
      state: 'banca.clave-movil.info',
      shown: enElTelefono,
      components: ['activarSoftToken'],
      check: () => this.comprobarConexion(),
    },
    { text: 'Generación de Clave', icon: 'key', label: 'Acceso a clave movil ', shown: enElTelefono, action: () => this.abrirGenerador() },
    {
      text: 'Administrar Usuario',
      icon: 'user',
      label: 'Acceso a Administrar Usuario',
      state: 'banca.administracion-usuario.inicio',
      shown: isPerson,
      components: ['administrarUsuario'],
    },
    { text: 'Certificación de Celular', icon: 'mobile', state: 'banca.clave-movil.certificar-biometria', components: ['activarSoftToken'] },
  ];

  constructor() {
    void collectorContext('menuSeguridadMovil');
  }

  /** Warns of a bad connection: without the token server, an activation deletes the old key and can't get a new one. */
  private async comprobarConexion(): Promise<boolean> {
    const hora = await this.whileShown(this.claveMovil.getTimeDelta()).catch(() => undefined);
    if (hora?.sincronizacion != null) return true;
    return this.popups.confirm(
      'Detectamos que tu conexión a internet se encuentra inestable.<br>Esto puede interferir en la activación de tu clave móvil',
      'Error de conexión',
      ['Cancelar', 'Avanzar de todas maneras'],
    );
  }

  private async abrirGenerador(): Promise<void> {
    try {
      const semilla = await this.whileShown(this.claveMovil.semilla());
      this.navigation.go(semilla ? 'banca.clave-movil.generar-token' : 'banca.clave-movil.acerca-de');
    } catch {
      void this.popups.inform(SIN_SEMILLA);
    }
  }
}
