import { Injectable, NgZone, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { ConnectionAlerts } from './connectivity/connection-alerts';
import { NewBuild } from './connectivity/new-build';
import { SqliteWrapService } from './database/sqlite-wrap.service';
import { EventService } from './events/event.service';
import { logFailure } from './log';
import { ModoSQLiteCore } from './modo/modo-sqlite-core';
import { BackButton } from './navigation/back-button';
import { NavigationService } from './navigation/navigation.service';
import { Prefetch } from './navigation/prefetch';
import { ScreenChanges } from './navigation/screen-changes';
import { TypedAddress } from './navigation/typed-address';
import { UniversalLinks } from './navigation/universal-links';
import { PushNotificationsService } from './push/push-notifications.service';
import { guardTaps, screenIsHeld } from './screen/guard';
import { loadIcons } from './screen/icon.component';
import { focusTitle, leadFocus } from './screen/lead-focus';
import { AuthService } from './session/auth.service';
import { DeviceDataService } from './session/device-data.service';
import { SessionTimer } from './session/session-timer';
import { helpFields } from './typing/help-fields';
import { UserService } from './user/user.service';

declare global {
  interface Window {
    /** Set by the browser tests, which open screens that no other screen leads to. Undefined in production. */
    takeScreens?: (screens: ScreenChanges, zone: NgZone) => void;
  }
}

/** Runs once, when the application starts, and waits for no answer. */
@Injectable({ providedIn: 'root' })
export class StartUp {
  private readonly zone = inject(NgZone);
  private readonly platform = inject(Platform);
  private readonly device = inject(DeviceDataService);
  private readonly database = inject(SqliteWrapService);
  private readonly wallet = inject(ModoSQLiteCore);
  private readonly navigation = inject(NavigationService);
  private readonly users = inject(UserService);
  private readonly auth = inject(AuthService);
  private readonly sessionTimer = inject(SessionTimer);
  private readonly events = inject(EventService);
  private readonly push = inject(PushNotificationsService);
  private readonly changes = inject(ScreenChanges);
  private readonly prefetch = inject(Prefetch);
  private readonly address = inject(TypedAddress);
  private readonly connectionAlerts = inject(ConnectionAlerts);
  private readonly newBuild = inject(NewBuild);
  private readonly backButton = inject(BackButton);
  private readonly links = inject(UniversalLinks);

  run(): void {
    window.takeScreens?.(this.changes, this.zone);
    this.zone.runOutsideAngular(() => {
      // These listeners get every tap and key: inside the zone each one would start a change detection.
      helpFields();
      leadFocus();
      guardTaps();
      void loadIcons();
    });
    // In the browser the databases are a download of their own, and the login screen comes first.
    setTimeout(() => void this.openDatabases(), 1000);
    void this.calmScreenReader();

    this.users.removeUserInformation();
    this.navigation.go(this.address.first);
    setTimeout(() => this.platform.app.hideSplash(), 3000);

    this.sessionTimer.onTimeout = () => this.auth.expire();
    this.changes.landed.subscribe(() => setTimeout(focusTitle));
    this.changes.failed.subscribe(() => this.screenFailed());
    this.prefetch.start();
    this.address.start();
    this.platform.app.onKeyboard((shown) => document.body.classList.toggle('keyboard-open', shown));
    this.platform.app.onPause(() => this.events.broadcast('application:paused'));
    this.connectionAlerts.start();
    this.newBuild.start();
    this.backButton.start();
    this.links.start();
    if (this.platform.isNative) this.push.start();
  }

  /**
   * Handles a screen that could not be downloaded: opens the login if no screen shows, and ends an open session if the login
   * shows. If the current screen stays blocked because an answer got lost, opens the accounts home.
   */
  private screenFailed(): void {
    if (!this.navigation.current) this.navigation.go('login');
    else if (this.navigation.current === 'login' && this.auth.isAuthorized()) this.auth.endSession();
    else setTimeout(() => screenIsHeld() && this.navigation.go('banca.cuentas'), 100);
  }

  private async openDatabases(): Promise<void> {
    this.wallet.initialize().catch((failure) => logFailure('Wallet database', failure));
    try {
      await this.database.init();
      await this.database.migrateSeed();
    } catch (failure) {
      logFailure('Database', failure);
      this.device.semillaMigracionErr = true;
    }
  }

  /** Turns off animations for screen readers: they would read out a sheet that is still sliding in. */
  private async calmScreenReader(): Promise<void> {
    if (!(await this.platform.app.screenReaderRunning())) return;
    const { Ionic } = window as unknown as { Ionic: { config: { set(key: string, value: boolean): void } } };
    Ionic.config.set('animated', false);
  }
}
