import { Component, ElementRef, EventEmitter, Input, OnDestroy, Output, booleanAttribute, inject } from '@angular/core';
import { IonModal } from '@ionic/angular/ion-modal';
import { CoverService } from '../popup/cover.service';
import { IconComponent } from '../screen/icon.component';

/**
 * A sheet over the screen, open while `open` is true. It keeps the screen behind from screen readers, gives the focus
 * back to where it came from, and goes with its screen.
 */
@Component({
  selector: 'app-modal',
  imports: [IonModal, IconComponent],
  templateUrl: './modal.html',
})
export class ModalComponent implements OnDestroy {
  readonly cover = inject(CoverService);
  private readonly place = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /** The sheet is drawn outside its screen, and keeps its colour. */
  tema = '';
  /** The second tap of a double one lands beside the sheet, and would close it again. */
  settled = false;

  @Input({ required: true }) titulo!: string;
  /** What screen readers say of the sheet; its title unless given. */
  @Input() etiqueta?: string;
  @Input() etiquetaCerrar = 'Cerrar pantalla';
  /** As high as its content, in the middle of the screen. */
  @Input({ transform: booleanAttribute }) chico = false;
  @Input() open = false;
  @Output() readonly openChange = new EventEmitter<boolean>();

  shown(): void {
    this.tema = getComputedStyle(this.place).getPropertyValue('--tema');
    this.cover.set(this, true);
  }

  settle(): void {
    setTimeout(() => (this.settled = this.open), 300);
  }

  hidden(): void {
    this.cover.set(this, false);
    this.settled = false;
    this.openChange.emit((this.open = false));
  }

  ngOnDestroy(): void {
    this.cover.set(this, false);
  }
}
