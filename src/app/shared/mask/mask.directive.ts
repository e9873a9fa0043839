import { Directive, ElementRef, Input, OnDestroy, OnInit, booleanAttribute, inject } from '@angular/core';
import { Maskito } from '@maskito/core';
import { afterTap } from '../../core/screen/forms';
import { avisoDelCampo, faltaDeCifras } from '../form/aviso';
import { soloDigitos } from '../textos';
import { maskOf } from './mask';

/** Keeps a field to a pattern of digits, such as "39/19/2999" for a date. Who leaves it half-typed is told. */
@Directive({ selector: 'input[appMask]', host: { inputmode: 'numeric', '(focus)': 'before.digits = digits.length', '(blur)': 'tell()' } })
export class MaskDirective implements OnInit, OnDestroy {
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly avisar = avisoDelCampo();
  private mask?: Maskito;
  readonly before = { digits: 0 };

  @Input({ required: true }) appMask!: string;
  /** The screen has its own words for what is wrong. */
  @Input({ transform: booleanAttribute }) sinAviso = false;

  ngOnInit(): void {
    this.mask = new Maskito(
      this.input,
      maskOf(this.appMask, (falta) => this.avisar(falta, false), this.before),
    );
  }

  get digits(): string {
    return soloDigitos(this.input.value);
  }

  tell(): void {
    const [maximo, opcionales] = [/\d/g, /\?/g].map((lugar) => this.appMask.match(lugar)?.length ?? 0);
    const falta = faltaDeCifras(this.digits, maximo - opcionales, maximo);
    if (falta && !this.sinAviso) afterTap(() => this.avisar(falta, true));
  }

  ngOnDestroy(): void {
    this.mask?.destroy();
  }
}
