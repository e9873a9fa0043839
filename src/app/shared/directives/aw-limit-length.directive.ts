import { DestroyRef, Directive, Input, OnInit, inject } from '@angular/core';
import { NgControl } from '@angular/forms';

/** Keeps a field to so many characters, wherever its text comes from: soft keyboards pass over `maxlength`. */
@Directive({ selector: '[awLimitLength]' })
export class AwLimitLengthDirective implements OnInit {
  private readonly control = inject(NgControl).control!;
  private readonly destroyed = inject(DestroyRef);

  @Input({ required: true }) awLimitLength!: number;

  ngOnInit(): void {
    const changes = this.control.valueChanges.subscribe((text: string | null) => {
      if (text && text.length > this.awLimitLength) this.control.setValue(text.slice(0, this.awLimitLength));
    });
    this.destroyed.onDestroy(() => changes.unsubscribe());
  }
}
