import { Directive, ElementRef, Input, OnInit, inject } from '@angular/core';
import { EventService } from '../events/event.service';
import { UserService } from '../user/user.service';
import { Pair, isAllowed } from './permissions';

/**
 * Refuses the tap on what the customer may not use, and lets the frame say why. Decided once, on entry. An element
 * without a list is everybody's; one with an empty list is for persons with accounts.
 */
@Directive({ selector: '[security]' })
export class SecurityDirective implements OnInit {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly events = inject(EventService);
  private readonly users = inject(UserService);

  @Input({ required: true }) security?: readonly Pair[];
  /** Stands in for the customer's accounts. */
  @Input() access = false;

  ngOnInit(): void {
    const { user } = this.users;
    const hasAccess = !!user.cuentas || this.access;
    if (!this.security || (hasAccess && isAllowed(user, this.security))) return;
    refuse(this.element, () => {
      if (hasAccess) this.events.broadcast('user:notAllowed', undefined);
      else this.events.broadcast('user:notAvailable');
    });
  }
}

/** Allows the element only while every condition holds. */
@Directive({ selector: '[allowAccess]' })
export class AllowAccessDirective implements OnInit {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly events = inject(EventService);

  @Input({ required: true }) allowAccess!: readonly boolean[];

  ngOnInit(): void {
    if (this.allowAccess.length && this.allowAccess.every(Boolean)) return;
    refuse(this.element, () => this.events.broadcast('user:notAllowed', undefined));
  }
}

/** The element stays reachable, so that its tap can tell why nothing happens. */
function refuse(element: HTMLElement, tell: () => void): void {
  element.classList.add('disabled');
  element.setAttribute('aria-disabled', 'true');
  element.addEventListener(
    'click',
    (tap) => {
      tap.preventDefault();
      tap.stopImmediatePropagation();
      tell();
    },
    { capture: true },
  );
}
