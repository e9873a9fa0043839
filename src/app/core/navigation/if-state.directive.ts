import { Directive, Input, TemplateRef, ViewContainerRef, inject } from '@angular/core';
import { NavigationService } from './navigation.service';

/** Shows a control only when the screen that it leads to exists. */
@Directive({ selector: '[appIfState]' })
export class IfStateDirective {
  private readonly navigation = inject(NavigationService);
  private readonly template = inject<TemplateRef<unknown>>(TemplateRef);
  private readonly place = inject(ViewContainerRef);

  @Input() set appIfState(state: string) {
    this.place.clear();
    if (this.navigation.exists(state)) this.place.createEmbeddedView(this.template);
  }
}
