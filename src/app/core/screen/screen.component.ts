import { ChangeDetectorRef, Component, DestroyRef, Input, OnChanges, OnDestroy, SimpleChanges, ViewChild, inject } from '@angular/core';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonMenuToggle } from '@ionic/angular/ion-menu-toggle';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { BackButton } from '../navigation/back-button';
import { NavigationService } from '../navigation/navigation.service';
import type { StateName } from '../navigation/states';
import { CoverService } from '../popup/cover.service';
import { MENU_FRAME } from './frame';
import { keepScreen } from './guard';
import { IconComponent } from './icon.component';
import { focusTitle } from './lead-focus';

/**
 * The frame of every screen: a bar with its title and a way back, and the content. Elements marked `barra` appear at the end of
 * the bar, elements marked `pie` below the content.
 */
@Component({
  selector: 'app-screen',
  imports: [IonButtons, IonContent, IonHeader, IonMenuToggle, IonTitle, IonToolbar, IconComponent],
  templateUrl: './screen.html',
  host: { class: 'ion-page', '[attr.aria-hidden]': 'cover.bodyHidden || null' },
})
export class ScreenComponent implements OnChanges, OnDestroy {
  private readonly view = inject(ChangeDetectorRef);
  readonly cover = inject(CoverService);
  private readonly navigation = inject(NavigationService);
  private readonly backButton = inject(BackButton);
  private readonly destroyed = inject(DestroyRef);
  private readonly frame = inject(MENU_FRAME, { optional: true });
  @ViewChild(IonContent) private readonly content?: IonContent;

  @Input({ required: true }) titulo!: string;
  /** The state that the back arrow leads to, or what it does. */
  @Input() volver?: StateName | (() => void);
  @Input() etiquetaVolver = 'Volver atrás';
  /** For a `volver` that undoes something without leaving the screen: the arrow becomes a cross with this label for screen readers. */
  @Input() deshace?: string;
  /** The menu button's name for screen readers. */
  @Input() etiquetaMenu = 'Menú lateral';

  /** Replaces `volver` when the screen's task is completed. */
  private onward?: () => unknown;
  /** If true, the bar has no back arrow and no menu button: the customer leaves with the screen's own buttons. */
  closed = false;

  get hasMenu(): boolean {
    return !!this.frame?.hasMenu && !this.closed;
  }

  /** Draws the bar before the content, so that the way out is there even if the content throws. */
  ngOnChanges({ titulo }: SimpleChanges): void {
    this.view.detectChanges();
    // With a new title the content has changed too: the tapped button is gone, and the focus with it.
    if (titulo) setTimeout(focusTitle);
  }

  /** Closes an open menu together with the screen. */
  ngOnDestroy(): void {
    this.frame?.closeMenu();
  }

  /** For a screen that replaces its content. */
  scrollToTop(): void {
    void this.content?.scrollToTop();
  }

  back(): void {
    const { volver } = this;
    const action = this.onward ?? (typeof volver === 'function' ? volver : () => this.navigation.go(volver!));
    if (this.deshace) void action();
    else this.backButton.abandon(action);
  }

  /**
   * Call it when the screen's task is completed: from now on the arrow and the phone's back button run `action`. Without an
   * action they do nothing.
   */
  leadOn(action?: () => unknown): void {
    this.closed = !action;
    this.onward = action ?? (() => undefined);
    this.backButton.typed.clear();
    this.backButton.whileShown(this.backButton.own, this.onward, this.destroyed);
    if (this.closed) this.destroyed.onDestroy(keepScreen());
  }
}
