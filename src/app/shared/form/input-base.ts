import { ChangeDetectorRef, Directive, Injector, Input, afterNextRender, booleanAttribute, inject } from '@angular/core';
import { ControlValueAccessor, NgControl, NgModel } from '@angular/forms';

/** The base class of all our input components. They are used with `ngModel`, like the browser's own inputs. */
@Directive()
export abstract class InputBase<T> implements ControlValueAccessor {
  protected readonly changes = inject(ChangeDetectorRef);
  private readonly injector = inject(Injector);
  readonly control = inject(NgControl, { self: true, optional: true });
  /** Without a value, the form can't be sent. */
  @Input({ transform: booleanAttribute }) required = false;
  value: T | null = null;
  disabled = false;
  private onChange: (value: T | null) => void = () => undefined;
  protected onTouched: () => void = () => undefined;

  constructor() {
    if (this.control) this.control.valueAccessor = this;
  }

  /** To be called with what the customer entered. */
  set(value: T | null): void {
    this.value = value;
    this.onChange(value);
    this.onTouched();
  }

  /** Sets a choice. If the screen doesn't put it into the model, or not yet, the previous choice shows again. */
  proponer(value: T | null): void {
    this.set(value);
    const { control } = this;
    if (!(control instanceof NgModel)) return;
    const restaurar = () => {
      if (Object.is(control.model, control.viewModel)) return;
      control.viewModel = control.model;
      control.control.setValue(control.model, { emitEvent: false, emitViewToModelChange: false });
    };
    afterNextRender({ write: restaurar }, { injector: this.injector });
  }

  /** For the value that the field starts with: the model gets it, and the form does not count as changed. */
  protected preset(value: T | null): void {
    const untouched = this.control?.pristine;
    this.value = value;
    this.onChange(value);
    if (untouched) this.control?.control?.markAsPristine();
  }

  writeValue(value: T | null): void {
    this.value = value;
    this.changes.markForCheck();
  }

  registerOnChange(onChange: (value: T | null) => void): void {
    this.onChange = onChange;
  }

  registerOnTouched(onTouched: () => void): void {
    this.onTouched = onTouched;
  }

  setDisabledState(disabled: boolean): void {
    this.disabled = disabled;
  }
}
