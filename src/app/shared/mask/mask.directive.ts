import { Directive, ElementRef, Input, OnDestroy, OnInit, inject } from '@angular/core';
import { Maskito } from '@maskito/core';
import { avisoDelCampo } from '../form/aviso';
import { maskOf } from './mask';

/** Keeps a field to a pattern of digits, such as "39/19/2999" for a date. */
@Directive({ selector: 'input[appMask]', host: { inputmode: 'numeric' } })
export class MaskDirective implements OnInit, OnDestroy {
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly avisar = avisoDelCampo();
  private mask?: Maskito;

  @Input({ required: true }) appMask!: string;

  ngOnInit(): void {
    this.mask = new Maskito(
      this.input,
      maskOf(this.appMask, (falta) => this.avisar(falta, false)),
    );
  }

  ngOnDestroy(): void {
    this.mask?.destroy();
  }
}
