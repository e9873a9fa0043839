import { Component, Input, OnInit, inject } from '@angular/core';
import { logFailure } from '../core/log';
import { ModalComponent } from '../core/modal/modal.component';
import { PopupService } from '../core/popup/popup.service';
import { IconComponent, IconName } from '../core/screen/icon.component';
import type { Notificacion } from '../core/user/user.model';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { MensajeService, esPopup } from './mensaje.service';

const iconos: Record<string, IconName> = { error: 'cross-circle', alerta: 'warning', novedad: 'diamond' };

/** The bank's notifications for the current screen: banners, and a picture in a sheet. */
@Component({
  selector: 'mensaje',
  imports: [IconComponent, ModalComponent],
  host: { '[class.espera]': 'decide' },
  templateUrl: './views/mensaje.html',
  styleUrl: './views/mensaje.css',
})
export class MensajeComponent implements OnInit {
  private readonly service = inject(MensajeService);
  private readonly users = inject(UserService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  /** The screen, as the bank names it. */
  @Input({ required: true }) lugar!: string;
  readonly iconos = iconos;
  avisos: Notificacion[] = [];
  popup?: { titulo: string; imagen: string };
  abierto = false;
  /** Hides the content below until the banners are chosen, but at most for 1.5 seconds. */
  decide = false;

  /** Waits 200 ms, so that the screen itself appears first. */
  ngOnInit(): void {
    const legibles = (this.users.user.notificaciones ?? []).filter((notificacion) => notificacion.tipoNotificacion);
    this.decide = legibles.some((notificacion) => notificacion.codigoComponente === this.lugar && !esPopup(notificacion));
    const decidido = () => (this.decide = false);
    setTimeout(() => void this.mostrar(legibles).finally(decidido), 200);
    if (this.decide) setTimeout(decidido, 1500);
  }

  private async mostrar(notificaciones: Notificacion[]): Promise<void> {
    await this.whileShown(this.service.anotar(notificaciones));
    const deAca = notificaciones.filter(({ codigoComponente }) => codigoComponente === this.lugar);
    void this.mostrarPopups(deAca.filter(esPopup));
    await this.mostrarAvisos(deAca.filter((notificacion) => !esPopup(notificacion)));
  }

  private async mostrarAvisos(notificaciones: Notificacion[]): Promise<void> {
    const muestra = await this.whileShown(Promise.all(notificaciones.map((notificacion) => this.tocaMostrar(notificacion))));
    const prioridad = ({ tipoNotificacion }: Notificacion) => tipoNotificacion.prioridad ?? 99;
    this.avisos = notificaciones.filter((_, index) => muestra[index]).sort((a, b) => prioridad(a) - prioridad(b));
  }

  private async mostrarPopups(notificaciones: Notificacion[]): Promise<void> {
    for (const notificacion of notificaciones) {
      if (await this.popups.isAnyOpen()) return;
      if (await this.whileShown(this.tocaMostrar(notificacion))) void this.mostrarImagen(notificacion);
    }
  }

  /** Whether to show the notification now. False if the device's log of shown notifications can't be read. */
  private async tocaMostrar(notificacion: Notificacion): Promise<boolean> {
    try {
      return await this.service.tocaMostrar(notificacion);
    } catch (fallo) {
      logFailure('Notification log', fallo);
      return false;
    }
  }

  private async mostrarImagen({ id, titulo }: Notificacion): Promise<void> {
    const imagen = await this.whileShown(this.service.obtenerImagenPopup(id)).catch(() => undefined);
    if (!imagen) return;
    this.popup = { titulo: titulo || 'Notificación', imagen };
    this.abierto = true;
  }
}
