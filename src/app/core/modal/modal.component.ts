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

/** Downloads the code of the sheets before any `@defer` block needs it: a block whose download has failed never shows again. */
export async function loadSheets(): Promise<void> {
  await Promise.all([import('@ionic/angular/ion-modal'), import('../screen/icon.component')]);
  code.here = true;
}

/**
 * A sheet over the screen, open while `abierto` is true. It hides the screen from screen readers, gives the focus back when it
 * closes, and closes with its screen. While it slides away, taps and keys already reach the screen.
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
  /** The screen's colour. Ionic draws the sheet outside the screen, where `--tema` has another value. */
  tema = '';
  @ViewChild('sheet', { read: ElementRef }) private readonly sheet?: ElementRef<HTMLIonModalElement>;
  /** The sheet is still sliding in. */
  opening = false;
  /** Whether closing the sheet would lose what was entered in its form. */
  losesInput?: () => boolean;

  @Input({ required: true }) titulo!: string;
  /** The sheet's name for screen readers; by default its title. */
  @Input() etiqueta?: string;
  @Input() etiquetaCerrar = 'Cerrar pantalla';
  /** As high as its content, in the middle of the screen. */
  @Input({ transform: booleanAttribute }) chico = false;
  @Input() abierto = false;
  @Output() readonly abiertoChange = new EventEmitter<boolean>();
  /** The sheet has slid away: the moment to clear its content. */
  @Output() readonly oculto = new EventEmitter<void>();

  ngOnChanges(): void {
    if (!this.abierto) return;
    // Read the colour before the sheet is drawn: otherwise its buttons would fade from another colour into this one.
    this.tema = getComputedStyle(this.place).getPropertyValue('--tema');
    if (code.here) return;
    loadSheets().catch((failure) => {
      this.close();
      this.hidden();
      void this.connectivity.reportLost(failure);
    });
  }

  /**
   * The phone's back button and a tap beside the sheet ask first if input would be lost. The function doesn't wait for the
   * answer: Ionic could not close a waiting sheet when the session ends.
   */
  readonly mayClose = async (_: unknown, role?: string) => {
    if (role !== 'backdrop' || !this.losesInput?.()) return true;
    void this.popups.confirm(ABANDON).then((si) => (this.abierto &&= !si));
    return false;
  };

  shown(): void {
    this.opening = true;
    this.cover.set(this, true);
  }

  /** Ionic removes `inert` when a sheet has opened, also if it was closed meanwhile: set it again. */
  leaves({ target }: Event): void {
    (target as HTMLElement).inert = true;
    this.close();
  }

  /** Emits before the sheet has slid away, because the next tap may already open it again. */
  close(): void {
    this.abiertoChange.emit((this.abierto = false));
  }

  hidden(): void {
    this.cover.set(this, false);
    this.oculto.emit();
  }

  /**
   * Ionic removes a sheet together with its screen only if the sheet is fully open. One that is still opening must be removed
   * here: it would appear over the next screen and react to no tap.
   */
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
