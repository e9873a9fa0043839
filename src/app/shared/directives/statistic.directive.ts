/*
 * Passes an event code and a component name to the statistics service at each click, and ignores
 * the call's result, so the element's own click handlers run regardless.
 */
import { Directive, HostListener, Input, inject } from '@angular/core';
import { StatisticsService } from '../statistics/statistics.service';

/** Counts the taps on its element. */
@Directive({ selector: '[statistic]' })
export class StatisticDirective {
  private readonly statistics = inject(StatisticsService);

  @Input({ required: true }) eventoCodigo!: string;
  @Input({ required: true }) eventoComponente!: string;

  @HostListener('click') send(): void {
    this.statistics.sendEventStatistics({ codigo: this.eventoCodigo, componente: this.eventoComponente });
  }
}
