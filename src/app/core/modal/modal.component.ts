import {
  Component,
  ElementRef,
  EventEmitter,
  Input,
  OnChanges,
  OnDestroy,
  Output,
  ViewChild,
  booleanAttribute,
  inject,
} from '@angular/core';
import { IonModal } from '@ionic/angular/ion-modal';
import { ConnectivityMonitor } from '../connectivity/connectivity-monitor.service';
import { ABANDON } from '../navigation/back-button';
import { CoverService } from '../popup/cover.service';
import { PopupService } from '../popup/popup.service';
import { IconComponent } from '../screen/icon.component';

const code = { here: false };

/** A deferred block whose download fails once never shows again in any sheet, so it begins when its code has come. */
export async function loadSheets(): Promise<void> {
  await Promise.all([import('@ionic/angular/ion-modal'), import('../screen/icon.component')]);
  code.here = true;
}

/**
 * A sheet over the screen, open while `open` is true. It keeps the screen behind from screen readers, gives the focus
 * back to where it came from, and goes with its screen. While it slides away it is past: taps and keys go to the screen.
 */
@Component({
  selector: 'app-modal',
  imports: [IonModal, IconComponent],
  templateUrl: './modal.html',
})
export class ModalComponent implements OnChanges, OnDestroy {
  readonly code = code;
  private readonly connectivity = inject(ConnectivityMonitor);
  private readonly popups = inject(PopupService);
  readonly cover = inject(CoverService);
  private readonly place = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /** The sheet is drawn outside its screen, and keeps its colour. */
  tema = '';
  @ViewChild('sheet', { read: ElementRef }) private readonly sheet?: ElementRef<HTMLIonModalElement>;
  /** It slides in. */
  opening = false;
  /** Whether closing it would lose what was entered in its form. */
  losesInput?: () => boolean;

  @Input({ required: true }) titulo!: string;
  /** What screen readers say of the sheet; its title unless given. */
  @Input() etiqueta?: string;
  @Input() etiquetaCerrar = 'Cerrar pantalla';
  /** As high as its content, in the middle of the screen. */
  @Input({ transform: booleanAttribute }) chico = false;
  @Input() open = false;
  @Output() readonly openChange = new EventEmitter<boolean>();
  /** Nothing of it is seen any more: the moment to clear what it shows. */
  @Output() readonly gone = new EventEmitter<void>();

  ngOnChanges(): void {
    if (!this.open) return;
    // Before the sheet is drawn: its buttons would fade from another colour into theirs.
    this.tema = getComputedStyle(this.place).getPropertyValue('--tema');
    if (code.here) return;
    loadSheets().catch((failure) => {
      this.close();
      this.hidden();
      void this.connectivity.reportLost(failure);
    });
  }

  /** The phone's button and a tap beside the sheet ask first. A sheet that waited for the answer would outlive its session. */
  readonly mayClose = async (_: unknown, role?: string) => {
    if (role !== 'backdrop' || !this.losesInput?.()) return true;
    void this.popups.confirm(ABANDON).then((si) => (this.open &&= !si));
    return false;
  };

  shown(): void {
    this.opening = true;
    this.cover.set(this, true);
  }

  /** Ionic lets one in again that was closed before it had quite opened. */
  leaves({ target }: Event): void {
    (target as HTMLElement).inert = true;
    this.close();
  }

  /** Told before it has slid away: the next tap may choose anew, or open it again. */
  close(): void {
    this.openChange.emit((this.open = false));
  }

  hidden(): void {
    this.cover.set(this, false);
    this.gone.emit();
  }

  /** Ionic takes a sheet away with its screen only if it is open by then: one on its way would come up over the next screen, dead. */
  ngOnDestroy(): void {
    this.cover.set(this, false);
    const sheet = this.sheet?.nativeElement;
    const drop = () => {
      sheet?.remove();
      void sheet?.dismiss();
    };
    if (this.opening) drop();
    else sheet?.addEventListener('willPresent', drop);
  }
}
