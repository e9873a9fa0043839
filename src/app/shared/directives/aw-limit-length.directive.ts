import { DestroyRef, Directive, ElementRef, HostListener, Input, OnInit, inject } from '@angular/core';
import { NgControl } from '@angular/forms';

/** Keeps a field to so many characters: soft keyboards pass over `maxlength`. */
@Directive({ selector: '[awLimitLength], [myMaxlength]' })
export class AwLimitLengthDirective implements OnInit {
  private readonly control = inject(NgControl).control!;
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly destroyed = inject(DestroyRef);
  private typedLimit = NaN;

  /** Wherever the text comes from. */
  @Input() awLimitLength?: number;
  /** Only of what is typed or pasted; read once. */
  @Input() myMaxlength?: number | string;

  ngOnInit(): void {
    this.typedLimit = parseInt(String(this.myMaxlength));
    const changes = this.control.valueChanges.subscribe((text: string | null) => this.cut(text, Number(this.awLimitLength)));
    this.destroyed.onDestroy(() => changes.unsubscribe());
  }

  @HostListener('input') typed(): void {
    this.cut(this.input.value, this.typedLimit);
  }

  private cut(text: string | null, limit: number): void {
    if (text && text.length > limit) this.control.setValue(text.slice(0, limit));
  }
}
