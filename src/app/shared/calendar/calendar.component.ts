import { ChangeDetectorRef, Component, ElementRef, EventEmitter, Input, OnInit, Output, inject } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import { addDays, addMonths, dayInWords, today } from './dates';
import { monthName } from '../formats/fechas';

/** The day to which each key moves the cursor. */
const steps: Record<string, (from: string) => string> = {
  ArrowLeft: (from) => addDays(from, -1),
  ArrowRight: (from) => addDays(from, 1),
  ArrowUp: (from) => addDays(from, -7),
  ArrowDown: (from) => addDays(from, 7),
  PageUp: (from) => addMonths(from, -1),
  PageDown: (from) => addMonths(from, 1),
};

/** Shows one month at a time, to choose a day. Days are texts "YYYY-MM-DD". */
@Component({
  selector: 'app-calendar',
  imports: [IconComponent],
  templateUrl: './calendar.html',
  styleUrl: './calendar.css',
  host: { '(keydown)': 'move($event)' },
})
export class CalendarComponent implements OnInit {
  private readonly changes = inject(ChangeDetectorRef);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  @Input() dia?: string | null;
  @Input() desde?: string;
  @Input() hasta?: string;
  /** Days that can't be chosen, such as bank holidays. */
  @Input() deshabilitados: readonly string[] = [];
  @Output() readonly diaChange = new EventEmitter<string>();

  readonly weekdays = ['lunes', 'martes', 'miércoles', 'jueves', 'viernes', 'sábado', 'domingo'];
  readonly today = today();
  /** The day that the arrow keys start from. The calendar shows its month. */
  cursor!: string;
  weeks: string[][] = [];

  ngOnInit(): void {
    this.showChosen();
  }

  showChosen(): void {
    this.show(this.dia || this.today);
  }

  get title(): string {
    const [year, month] = this.cursor.split('-');
    return `${monthName(month).toLowerCase()} ${year}`;
  }

  spoken(dia: string): string {
    return dayInWords(dia).replace(',', '');
  }

  isInMonth(dia: string): boolean {
    return dia.slice(0, 7) === this.cursor.slice(0, 7);
  }

  isEnabled(dia: string): boolean {
    return this.bounded(dia) === dia && !this.deshabilitados.includes(dia);
  }

  get hasPrevious(): boolean {
    return !this.desde || !this.isInMonth(this.desde);
  }

  get hasNext(): boolean {
    return !this.hasta || !this.isInMonth(this.hasta);
  }

  turn(months: number): void {
    this.show(addMonths(this.cursor, months));
  }

  move(event: KeyboardEvent): void {
    const step = steps[event.key];
    if (!step) return;
    event.preventDefault();
    this.show(step(this.cursor));
    this.changes.detectChanges();
    this.element.querySelector<HTMLElement>('[tabindex="0"]')?.focus();
  }

  choose(dia: string): void {
    if (this.isEnabled(dia)) this.diaChange.emit(dia);
  }

  private show(dia: string): void {
    this.cursor = this.bounded(dia);
    const first = `${this.cursor.slice(0, 7)}-01`;
    const monday = addDays(first, -((new Date(first).getUTCDay() + 6) % 7));
    this.weeks = Array.from({ length: 6 }, (_, week) => Array.from({ length: 7 }, (_, day) => addDays(monday, week * 7 + day)));
  }

  private bounded(dia: string): string {
    if (this.desde && dia < this.desde) return this.desde;
    if (this.hasta && dia > this.hasta) return this.hasta;
    return dia;
  }
}
