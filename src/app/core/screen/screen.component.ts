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
 * The frame of every screen: a bar with its title and a way back, and the content. What is marked `barra` stands in
 * the bar's end, what is marked `pie` below the content.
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
  /** For a `volver` that undoes something and stays: the arrow becomes a cross, of which screen readers say this. */
  @Input() deshace?: string;
  /** What screen readers say of the menu's button. */
  @Input() etiquetaMenu = 'Menú lateral';

  /** Takes the place of `volver` once what the screen was for is done. */
  private onward?: () => unknown;
  /** Only the screen's own buttons lead out of it. */
  closed = false;

  get hasMenu(): boolean {
    return !!this.frame?.hasMenu && !this.closed;
  }

  /** The bar is drawn before the content: should that throw, the way out is there all the same. */
  ngOnChanges({ titulo }: SimpleChanges): void {
    this.view.detectChanges();
    // Other content has taken the place of what was tapped.
    if (titulo) setTimeout(focusTitle);
  }

  /** Its menu goes with it. */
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

  /** What the screen was for is done: the arrow and the phone's button lead on from now. Without an action neither leads anywhere. */
  leadOn(action?: () => unknown): void {
    this.closed = !action;
    this.onward = action ?? (() => undefined);
    this.backButton.typed.clear();
    this.backButton.whileShown(this.backButton.own, this.onward, this.destroyed);
    if (this.closed) this.destroyed.onDestroy(keepScreen());
  }
}
