import { Injectable, inject } from '@angular/core';
import { NavigationService } from '../navigation/navigation.service';
import type { StateName } from '../navigation/states';
import { PopupService } from '../popup/popup.service';
import { whileInSession } from '../session/session-end';
import { errorGenerico } from './error-generico';
import { ModoBilleteraService, estadosBilletera } from './modo-billetera.service';

const HOME = 'banca.modo.home';
const INTRODUCCION = 'banca.modo.ob.educativa1';

/** The screens to open: with an active wallet, with one that was just activated on this device, and without one. */
interface Destinos {
  activa?: StateName;
  activada?: StateName;
  inactiva?: StateName;
}

/** Opens the wallet from any place of the application, with the screen, question or error message that fits the wallet's state. */
@Injectable({ providedIn: 'root' })
export class AccesoModo {
  private readonly billetera = inject(ModoBilleteraService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly errorGenerico = errorGenerico();
  private readonly whileInSession = whileInSession();

  /** A customer who comes from the notice has already seen the introduction. */
  readonly accederAModo = (desdeAviso = false) => this.acceder(desdeAviso ? { inactiva: 'banca.modo.ob.registro' } : {});
  readonly enviarModo = () => this.acceder({ activa: 'banca.modo.envia.seleccionar-contactos' });
  readonly pedirModo = () => this.acceder({ activa: 'banca.modo.pedi.crear-pedido' });
  readonly qrModo = () => this.acceder({ activa: 'qr-scan', activada: 'qr-scan' });

  /** Opens the screen, question or message for a wallet state. Without a state it does nothing, because the error screen is open. */
  async manejar(estado: string | undefined, { activa = HOME, activada = HOME, inactiva = INTRODUCCION }: Destinos = {}): Promise<void> {
    switch (estado) {
      case estadosBilletera.activa:
        return this.navigation.go(activa);
      case estadosBilletera.inactiva:
        return this.navigation.go(inactiva);
      case estadosBilletera.activaOtroDispositivo:
        return this.activarAqui(activada);
      case estadosBilletera.confirmadaNoActiva:
        return this.retomar();
      case estadosBilletera.noPerteneceUsuario:
        return this.avisarAjena();
    }
  }

  private async acceder(destinos: Destinos): Promise<void> {
    await this.manejar(await this.billetera.getEstadoBilletera(), destinos);
  }

  private async activarAqui(destino: StateName): Promise<void> {
    const activar = await this.preguntar(
      'Existe una billetera MODO pero no se encuentra activa en este dispositivo.',
      '¿Querés activarla?',
    );
    if (activar === undefined) return;
    if (!activar) return this.navigation.go('banca.cuentas');
    try {
      await this.billetera.regenerarToken();
      this.navigation.go(destino);
    } catch (failure) {
      void this.popups.failure(failure);
      this.navigation.go('banca.cuentas');
    }
  }

  private async retomar(): Promise<void> {
    const retomar = await this.preguntar('Existe una adhesión pendiente.', '¿Deseas retomarla?');
    if (retomar === undefined) return;
    if (retomar) return this.navigation.go('banca.modo.ob.seleccionar-cuenta');
    await this.billetera.eliminarBilletera().then(() => this.navigation.go(INTRODUCCION), this.errorGenerico);
  }

  private async avisarAjena(): Promise<void> {
    const texto =
      'En esta aplicación ya existe una billetera MODO que no pertenece a tu adherente de Banca Internet. Comunicate con nuestros canales de ayuda.';
    await this.whileInSession(this.popups.inform(texto, 'Error de identificación'));
    this.navigation.go('banca.cuentas');
  }

  /** "No" may delete a registration, so a question that was closed in another way returns `undefined`, not `false`. */
  private preguntar(titulo: string, texto: string): Promise<unknown> {
    const botones = [
      { text: 'No', onTap: () => false },
      { text: 'Si', onTap: () => true },
    ];
    return this.whileInSession(this.popups.ask(texto, titulo, botones).closed);
  }
}
