/*
 * Runs the home's notices as a queue, in which each step is awaited before the next one starts.
 * The order is the version offer, the insurance notices, the migration notice, then the wallet's
 * notice or the general ones, and last the form for contact data. The popups open from here, but
 * the migration notice and the contact form are state that the home's template reads. Earlier
 * steps decide about later ones through flags on the shared user and through the result of the
 * migration step.
 */
import { Injectable, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { AdhesionService, AvisoMigracion } from '../adhesion';
import { AvisosService } from '../avisos';
import { SqliteWrapService } from '../core/database/sqlite-wrap.service';
import { logFailure } from '../core/log';
import { AccesoModo } from '../core/modo/acceso-modo';
import { NavigationService } from '../core/navigation/navigation.service';
import { PopupService } from '../core/popup/popup.service';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { SegurosService } from '../seguros';
import { AppUpdateService } from '../shared/nueva-app/app-update.service';
import { AvisoModoComponent } from './aviso-modo.component';

/** The bank's notices on the home screen, one after another. No further one opens once the customer has left the home. */
@Injectable()
export class AvisosDeEntrada {
  private readonly users = inject(UserService);
  private readonly seguros = inject(SegurosService);
  private readonly avisos = inject(AvisosService);
  private readonly adhesion = inject(AdhesionService);
  private readonly accesoModo = inject(AccesoModo);
  private readonly database = inject(SqliteWrapService);
  private readonly popups = inject(PopupService);
  private readonly update = inject(AppUpdateService);
  private readonly navigation = inject(NavigationService);
  private readonly platform = inject(Platform);
  private readonly whileShown = whileShown();

  /** These two notices are part of the home's template, which shows them while they are set. */
  migracion?: { aviso: AvisoMigracion; cerrar: () => void };
  datosContacto = false;

  /**
   * The contact question is settled before the first await, so it depends on how the home was
   * entered and not on where the navigation stands once the notices are closed.
   */
  async mostrar(login: boolean): Promise<void> {
    const { user } = this.users;
    const pideContacto = this.navigation.previous === 'login' && user.tipo === 'persona' && user.solicitarDatosContacto;
    if (user.actualizaVersion && this.platform.isNative) await this.whileShown(this.ofrecerVersion());
    if (!user.firmaPrimerIngreso) await this.whileShown(this.novedades(login));
    this.datosContacto = pideContacto;
  }

  /** A customer who opens the store but doesn't update is asked again. */
  private ofrecerVersion(): Promise<unknown> {
    // "No" clears the flag on the shared user, so a later visit to the home in this session
    // doesn't ask again.
    return this.popups.ask('Existe una nueva versión de la aplicación Orvalenta Móvil Empresas. ¿Desea actualizarla ahora?', '', [
      { text: 'No', onTap: () => (this.users.user.actualizaVersion = false) },
      { text: 'Si', onTap: () => this.update.updateApp() },
    ]).closed;
  }

  private async novedades(login: boolean): Promise<void> {
    const { user } = this.users;
    if (user.mostrarPopupSeguros) {
      // Show this notice only once in a session.
      user.mostrarPopupSeguros = false;
      await this.whileShown(this.seguros.mostrarAvisosSeguro(this.whileShown));
    }
    // Without `tienePopup` the migration notice isn't even requested. With it, only 'descansa'
    // lets the queue go on; 'visto' and 'ausente' both end it here.
    const quedaLugar = !user.tienePopup || (await this.mostrarMigracion()) === 'descansa';
    if (!login || !quedaLugar) return;
    // There are three outcomes: true offers the wallet, false gives way to the general notices,
    // and a failed check is logged. The comparison with false below keeps a failure from counting
    // as a plain no.
    const turnoModo = await this.whileShown(this.turnoDeModo()).catch((fallo) => logFailure('Wallet notice', fallo));
    if (turnoModo) await this.ofrecerModo();
    else if (turnoModo === false) await this.avisos.mostrarAvisos(this.whileShown);
  }

  /**
   * `modoMasivoCantidadVisitas` limits how often the wallet's notice shows. It is also the minimum of minutes since the last
   * time, without the full hours: 2 h 5 min count as 5 minutes.
   */
  private async turnoDeModo(): Promise<boolean> {
    const { avisos, tieneBilleteraMODO, puedeOperarModo, tipo } = this.users.user;
    if (!avisos?.modoMasivoActivo || tieneBilleteraMODO || !puedeOperarModo || tipo === 'persona') return false;
    const visto = await this.avisos.getAvisoModo();
    // The first time there is no record yet, so one is created and the notice shows without any
    // limit being applied.
    if (!visto) return this.avisos.guardarAvisoModo({ nombre: avisos.modoMasivoNombre ?? '' }).then(() => true);
    const limite = Number(avisos.modoMasivoCantidadVisitas);
    // The absolute value copes with a clock that was set back. With a limit of 3, a last view 2 h
    // 5 min ago gives 5 and passes, while 2 h 2 min gives 2 and doesn't.
    const minutos = Math.round((Math.abs(Date.now() - visto.ultimaVista) % 3_600_000) / 60_000);
    // A missing limit becomes NaN, which makes both comparisons false, so the notice stays away.
    return visto.cantidadVistas <= limite && minutos >= limite;
  }

  private async ofrecerModo(): Promise<void> {
    // Stays false if the popup closes in another way than through `cerrar`, so the wallet opens
    // only after an explicit yes.
    let continuar = false;
    const popup = this.popups.show(AvisoModoComponent, 'Modo', {
      cerrar: (acepta) => {
        continuar = acepta;
        popup.close();
      },
    });
    await this.whileShown(popup.closed);
    // Not awaited, so that storing the view neither delays the wallet nor blocks it when it fails.
    this.avisos.actualizarAvisoModo().catch((fallo) => logFailure('Wallet notice', fallo));
    if (continuar) await this.accesoModo.accederAModo(true);
  }

  private async mostrarMigracion(): Promise<'visto' | 'descansa' | 'ausente'> {
    const answer = await this.whileShown(this.adhesion.obtenerPopup()).catch((fallo) => logFailure('Migration notice', fallo));
    const aviso = answer?.clavesExternasPopupDTO;
    // A failed request was logged above and ends here too, like an answer without a picture.
    if (!aviso?.imagen) return 'ausente';
    const turno = await this.whileShown(this.database.mp_hasToViewToday(aviso.businessPk));
    if (!turno.canShow) return 'descansa';
    // Marked before the notice is on view, so it counts as seen even if the customer leaves
    // without closing it.
    void this.database.mp_markAsViewedToday(aviso.id, aviso.businessPk, turno);
    // The promise's own resolver becomes `cerrar`. The queue stands still until somebody calls it,
    // and then the next line takes the notice off the template.
    await this.whileShown(new Promise<void>((cerrar) => (this.migracion = { aviso, cerrar })));
    this.migracion = undefined;
    return 'visto';
  }
}
