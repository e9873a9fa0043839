import { inject } from '@angular/core';
import { BackButton } from '../../core/navigation/back-button';

/** The rule for ticking one more item, such as a maximum number. */
type Regla<T> = (item: T, tildados: readonly T[]) => boolean;

/** The ticked rows of a list, in the order in which they were ticked. */
export class Seleccion<T> {
  items: readonly T[] = [];
  /** True while the ticked rows are hidden: the phone's back button then asks before leaving, instead of removing the ticks. */
  oculta = false;

  constructor(private readonly cabe: Regla<T> = () => true) {
    const button = inject(BackButton);
    button.whileShown(button.ticked, this);
  }

  tiene(item: T): boolean {
    return this.items.includes(item);
  }

  /** Ticks or unticks. False where the rule refuses the tick. */
  alternar(item: T): boolean {
    if (this.tiene(item)) this.conservar((otro) => otro !== item);
    else if (this.cabe(item, this.items)) this.items = [...this.items, item];
    else return false;
    return true;
  }

  /** "Select all": ticks the items in the list's order, except those that the rule refuses. */
  tildar(items: readonly T[], cabe = this.cabe): void {
    const tildados = [...this.items];
    for (const item of items) if (!tildados.includes(item) && cabe(item, tildados)) tildados.push(item);
    this.items = tildados;
  }

  conservar(queda: (item: T) => boolean): void {
    this.items = this.items.filter(queda);
  }

  vaciar(): void {
    this.items = [];
  }
}
