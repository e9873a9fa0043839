import { ApplicationRef, EnvironmentInjector, Injectable, Type, createComponent, inject } from '@angular/core';
import type { AlertInput, AlertOptions, ModalOptions } from '@ionic/core';
import { alertController, modalController } from '@ionic/core/components';
import { takeColour } from '../../../platform/colour';
import { CONST_CORE } from '../config/const-core';
import { ConnectivityMonitor, isLostCode } from '../connectivity/connectivity-monitor.service';
import { replaceAlert } from '../connectivity/untold';
import { alreadyReported, markReported } from '../http/error-body';
import { reasonOf } from '../http/outcome';
import { shownScreen } from '../screen/guard';
import { onSessionEnd, whileInSession } from '../session/session-end';
import { wait } from '../wait';
import { CoverService } from './cover.service';
import { LoadingService } from './loading.service';
import { newsComes, newsIsRead } from './news';

/** Milliseconds that the service waits before it opens an alert. */
export const ALERT_DELAY = 400;

export interface PopupButton {
  text: string;
  /** Gets what was typed, where the popup has a field. */
  onTap?: (typed?: string) => unknown;
  /** Returns what is wrong with the typed text. The popup then shows it and stays open. */
  falta?: (typed: string) => string | undefined;
}

export interface Popup {
  close(): void;
  /** Settles when it has closed, with what the tapped button's action returned. */
  closed: Promise<unknown>;
}

/**
 * Opens alerts, questions and other popups. A popup closes the one before, unless both are requested within 400 ms. The end of
 * the session closes them all, also one that is about to open, and their promises never settle.
 */
@Injectable({ providedIn: 'root' })
export class PopupService {
  private readonly application = inject(ApplicationRef);
  private readonly injector = inject(EnvironmentInjector);
  private readonly connectivity = inject(ConnectivityMonitor);
  private readonly cover = inject(CoverService);
  private readonly loading = inject(LoadingService);
  private readonly whileInSession = whileInSession();
  private readonly showing = new Set<Popup>();
  private held?: Popup;
  /** The alert that is open or about to open, if its buttons have no action. It may never open if the customer leaves its screen. */
  private told?: { message: string; screen?: Element; alert: Promise<unknown> };

  constructor() {
    onSessionEnd(() => {
      this.told = undefined;
      this.showing.forEach((popup) => popup.close());
    });
  }

  /** Opens an alert. Requests that fail together for the same reason get only one. */
  getAlert(message: string, title = '', buttons: PopupButton[] = [{ text: 'Aceptar' }]): Promise<unknown> {
    replaceAlert();
    if (buttons.some(({ onTap }) => onTap)) return this.alert(message, title, buttons);
    if (this.told?.message === message && this.told.screen?.isConnected !== false) return this.told.alert;
    const asker = this.asker();
    const told: typeof this.told = (this.told = { message, alert: this.alert(message, title, buttons, asker) });
    const over = () => void (this.told === told && (this.told = undefined));
    void asker.then((screen) => (told.screen = screen));
    // Forget the alert when it has closed, or when its code could not be downloaded.
    told.alert.then(over, over);
    return told.alert;
  }

  /** Registers an open popup, so that the next one closes it. */
  addConfirm(popup: Popup): Popup {
    this.closeAll();
    setTimeout(() => this.hold(popup), ALERT_DELAY);
    return { ...popup, closed: this.whileInSession(popup.closed) };
  }

  closeAll(): void {
    this.held?.close();
  }

  /** Whether a popup or a modal lies over the screen. */
  async isAnyOpen(): Promise<boolean> {
    return !!((await alertController.getTop()) ?? (await modalController.getTop()));
  }

  /** Opens a popup whose content is the given component with these inputs. `etiqueta` is its name for screen readers. */
  show<C>(component: Type<C>, etiqueta: string, inputs: Partial<C>): Popup {
    const content = createComponent(component, { environmentInjector: this.injector });
    for (const [name, value] of Object.entries(inputs)) content.setInput(name, value);
    this.application.attachView(content.hostView);
    const element = content.location.nativeElement as HTMLElement;
    const htmlAttributes = { 'aria-label': etiqueta };
    const popup = this.present(createModal({ component: element, cssClass: 'chico', htmlAttributes, backdropDismiss: false }));
    return this.addConfirm({ ...popup, closed: popup.closed.finally(() => content.destroy()) });
  }

  /** An alert with one "Aceptar". */
  inform(message: string, title = 'Aviso'): Promise<unknown> {
    return this.getAlert(message, title);
  }

  /** Opens a question at once. The last of the given buttons is the main one. */
  ask(message: string, title: string, buttons: PopupButton[]): Popup {
    return this.addConfirm(this.open(message, title, buttons));
  }

  /** True for the second button. */
  async confirm(message: string, title = 'Confirmar', [no, yes] = ['No', 'Si']): Promise<boolean> {
    const buttons = [{ text: no }, { text: yes, onTap: () => true }];
    return (await this.ask(message, title, buttons).closed) === true;
  }

  /** Asks for a short text; undefined when the customer cancels. */
  async prompt(
    message: string,
    title: string,
    button: string,
    field: { value?: string; maxlength: number; required?: boolean },
  ): Promise<string | undefined> {
    const input: AlertInput = { value: String(field.value ?? '') };
    const falta = (typed: string) => {
      if (typed.length > field.maxlength) return `Ingresar hasta ${field.maxlength} caracteres`;
      return field.required && !typed.trim() ? 'Completar este dato para continuar.' : undefined;
    };
    const buttons = [{ text: 'Cancelar' }, { text: button, falta, onTap: (typed = '') => typed }];
    return (await this.addConfirm(this.open(message, title, buttons, [input])).closed) as string | undefined;
  }

  /** Shows why a request failed, unless the customer already sees it: the bank's message, or else `text`. */
  async failure(failure: unknown, text: string = CONST_CORE.mensajeError.generico, title = 'Aviso'): Promise<void> {
    if (isLostCode(failure)) return this.connectivity.reportLost(failure);
    if (alreadyReported(failure)) return;
    markReported(failure);
    await this.inform(reasonOf(failure) ?? text, title);
  }

  private alert(message: string, title: string, buttons: PopupButton[], asker = this.asker()): Promise<unknown> {
    this.closeAll();
    // Call this before the alert opens: otherwise the back button could leave the screen, and the alert would never open.
    newsComes();
    return this.whileInSession(this.delay(asker)).then(() => {
      this.cover.extraBodyHidden = true;
      const { closed } = this.hold(this.open(message, title, buttons));
      return this.whileInSession(closed.finally(() => (this.cover.extraBodyHidden = false)));
    });
  }

  /** The screen that requests an alert. `undefined` if a change of screen is requested too, because the alert is then for the next one. */
  private async asker(): Promise<Element | undefined> {
    await wait(0);
    return this.loading.changingScreen ? undefined : shownScreen();
  }

  /** Waits before an alert opens. Never settles if the customer has left the screen that requested it. */
  private async delay(asker: Promise<Element | undefined>): Promise<void> {
    const screen = await asker;
    await wait(ALERT_DELAY);
    if (screen && (this.loading.changingScreen || !screen.isConnected)) await new Promise(() => undefined);
  }

  private hold(popup: Popup): Popup {
    this.held = popup;
    this.cover.set(popup, true);
    const uncover = () => this.cover.set(popup, false);
    void popup.closed.then(uncover, uncover);
    return popup;
  }

  private open(message: string, title: string, buttons: PopupButton[], inputs: AlertInput[] = []): Popup {
    let result: unknown;
    const created = createAlert({
      header: title,
      message,
      backdropDismiss: false,
      inputs,
      buttons: buttons.map(({ text, onTap, falta }) => ({
        text,
        handler: (typed?: string[]) => {
          newsIsRead();
          const motivo = falta?.(typed?.[0] ?? '');
          if (motivo) void created.then((alert) => (alert.subHeader = motivo));
          else result = onTap?.(typed?.[0]);
          return !motivo;
        },
      })),
    });
    const popup = this.present(created);
    return { ...popup, closed: popup.closed.then(() => result) };
  }

  private present(created: Promise<Overlay>): Popup {
    const presented = created.then(async (overlay) => {
      takeColour(overlay);
      newsComes();
      await overlay.present();
      return overlay;
    });
    const popup: Popup = {
      close: () => void presented.then((overlay) => overlay.dismiss()),
      closed: presented.then((overlay) => overlay.onDidDismiss()).finally(() => this.showing.delete(popup)),
    };
    this.showing.add(popup);
    return popup;
  }
}

async function createAlert(options: AlertOptions & { message: string }): Promise<HTMLIonAlertElement> {
  const alert = await import('./create-alert');
  return alert.createAlert(options);
}

/** Downloads Ionic's modal only when it is needed, so that the first download stays small. */
async function createModal(options: ModalOptions): Promise<Overlay> {
  const { defineCustomElement } = await import('@ionic/core/components/ion-modal.js');
  defineCustomElement();
  const modal = await modalController.create(options);
  // Like every sheet, it ignores taps while it slides away.
  void modal.onWillDismiss().then(() => (modal.inert = true));
  return modal;
}

interface Overlay extends HTMLElement {
  present(): Promise<void>;
  dismiss(): Promise<boolean>;
  onDidDismiss(): Promise<unknown>;
}
