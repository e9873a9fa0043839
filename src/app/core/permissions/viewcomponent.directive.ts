import { Directive, ElementRef, Input, OnInit, inject } from '@angular/core';
import { UserService } from '../user/user.service';
import { isSwitchedOff } from './permissions';

/** Hides an element if the bank has switched off all the given components. Checked only when the element is created. */
@Directive({ selector: '[viewcomponent]' })
export class ViewcomponentDirective implements OnInit {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly users = inject(UserService);

  @Input({ required: true }) viewcomponent!: readonly string[];

  ngOnInit(): void {
    this.element.hidden = isSwitchedOff(this.users.user, this.viewcomponent);
  }
}
