import { Directive, ElementRef, Input, inject } from '@angular/core';
import { EventService } from '../events/event.service';
import { UserService } from '../user/user.service';
import { Pair, REFUSAL, isAllowed } from './permissions';

const host = { '[class.disabled]': '!!refusal', '[attr.aria-disabled]': '!!refusal || null' };

/**
 * A refused element can still be tapped, because the tap shows the reason. The rights are checked again at each tap, because
 * accounts may arrive after the login.
 */
@Directive()
abstract class Guard {
  private readonly events = inject(EventService);

  abstract get refusal(): 'user:notAllowed' | 'user:notAvailable' | undefined;

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    element.addEventListener('click', (tap) => this.check(tap), { capture: true });
  }

  private check(tap: Event): void {
    const { refusal } = this;
    if (!refusal) return;
    tap.preventDefault();
    tap.stopImmediatePropagation();
    if (refusal === 'user:notAllowed') this.events.broadcast(refusal, undefined);
    else this.events.broadcast(refusal);
  }
}

/**
 * Refuses taps of customers without accounts, unless `access` is set, and of a company's operators without any of the listed
 * rights. Without a list everybody may use the element.
 */
@Directive({ selector: '[security]', host, providers: [{ provide: REFUSAL, useExisting: SecurityDirective }] })
export class SecurityDirective extends Guard {
  private readonly users = inject(UserService);

  @Input({ required: true }) security?: readonly Pair[];
  /** The customer needs no accounts. */
  @Input() access = false;

  get refusal() {
    const { user } = this.users;
    if (!this.security) return undefined;
    if (!user.cuentas && !this.access) return 'user:notAvailable';
    return isAllowed(user, this.security) ? undefined : 'user:notAllowed';
  }
}

/** Allows the element only while every condition holds. */
@Directive({ selector: '[allowAccess]', host })
export class AllowAccessDirective extends Guard {
  @Input({ required: true }) allowAccess!: readonly boolean[];

  get refusal() {
    return this.allowAccess.length && this.allowAccess.every(Boolean) ? undefined : 'user:notAllowed';
  }
}
