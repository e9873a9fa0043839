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

/** How long an alert takes to open. */
export const ALERT_DELAY = 400;

export interface PopupButton {
  text: string;
  /** Gets what was typed, where the popup has a field. */
  onTap?: (typed?: string) => unknown;
  /** What is wrong with what was typed: the popup tells it, and stays. */
  falta?: (typed: string) => string | undefined;
}

export interface Popup {
  close(): void;
  /** Settles when it has closed, with what the tapped button's action returned. */
  closed: Promise<unknown>;
}

/**
 * The only way to show a message. A popup closes the one before, unless both are asked for within 400 ms. The session's end
 * closes them all, also one that is about to open, and whoever waits for their answer never gets one.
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
  /** The alert that is open or about to be, if it only tells something. Once its screen has been left, it may never open. */
  private told?: { message: string; screen?: Element; alert: Promise<unknown> };

  constructor() {
    onSessionEnd(() => {
      this.told = undefined;
      this.showing.forEach((popup) => popup.close());
    });
  }

  /** Requests that fail together, and for one reason, are told as one. */
  getAlert(message: string, title = '', buttons: PopupButton[] = [{ text: 'Aceptar' }]): Promise<unknown> {
    replaceAlert();
    if (buttons.some(({ onTap }) => onTap)) return this.alert(message, title, buttons);
    if (this.told?.message === message && this.told.screen?.isConnected !== false) return this.told.alert;
    const asker = this.asker();
    const told: typeof this.told = (this.told = { message, alert: this.alert(message, title, buttons, asker) });
    const over = () => void (this.told === told && (this.told = undefined));
    void asker.then((screen) => (told.screen = screen));
    // Also one that could not be drawn, for want of its code.
    told.alert.then(over, over);
    return told.alert;
  }

  /** Takes a popup that is open already: the next one closes it. */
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

  /** A popup with a component for its content, which gets the given inputs. Screen readers say `etiqueta` of it. */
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

  /** Asks with the given buttons, of which the last one is the main one; open at once. */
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

  /** Tells why a request failed, unless the customer has been told already: the bank's own words, else the given ones. */
  async failure(failure: unknown, text: string = CONST_CORE.mensajeError.generico, title = 'Aviso'): Promise<void> {
    if (isLostCode(failure)) return this.connectivity.reportLost(failure);
    if (alreadyReported(failure)) return;
    markReported(failure);
    await this.inform(reasonOf(failure) ?? text, title);
  }

  private alert(message: string, title: string, buttons: PopupButton[], asker = this.asker()): Promise<unknown> {
    this.closeAll();
    // Not only once it opens: the back button would leave the screen before, and the alert never open.
    newsComes();
    return this.whileInSession(this.delay(asker)).then(() => {
      this.cover.extraBodyHidden = true;
      const { closed } = this.hold(this.open(message, title, buttons));
      return this.whileInSession(closed.finally(() => (this.cover.extraBodyHidden = false)));
    });
  }

  /** The screen that asks for an alert. None if a change of screen is asked for as well: then the alert is for the next one. */
  private async asker(): Promise<Element | undefined> {
    await wait(0);
    return this.loading.changingScreen ? undefined : shownScreen();
  }

  /** Never ends once the screen that asked has been left. */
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

/** As for `app-modal`, what draws a sheet is no part of the first download. */
async function createModal(options: ModalOptions): Promise<Overlay> {
  const { defineCustomElement } = await import('@ionic/core/components/ion-modal.js');
  defineCustomElement();
  const modal = await modalController.create(options);
  // As every sheet, it takes no tap while it slides away.
  void modal.onWillDismiss().then(() => (modal.inert = true));
  return modal;
}

interface Overlay extends HTMLElement {
  present(): Promise<void>;
  dismiss(): Promise<boolean>;
  onDidDismiss(): Promise<unknown>;
}
