import { Directive, ElementRef, Input, OnDestroy, OnInit, booleanAttribute, inject } from '@angular/core';
import { Maskito } from '@maskito/core';
import { afterTap } from '../../core/typing/leave-field';
import { faltaDeCifras } from '../form/aviso';
import { CampoDirective } from '../form/campo.directive';
import { soloDigitos } from '../textos';
import { maskOf } from './mask';

/** Formats a field by a pattern of digits, such as "99/99/9999" for a date. Leaving it incomplete shows an error message. */
@Directive({ selector: 'input[appMask]', host: { inputmode: 'numeric', '(blur)': 'tell()' } })
export class MaskDirective implements OnInit, OnDestroy {
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly campo = inject(CampoDirective);
  private mask?: Maskito;

  @Input({ required: true }) appMask!: string;
  /** Leaving the field incomplete shows no error message, because the screen shows its own. */
  @Input({ transform: booleanAttribute }) sinAviso = false;

  ngOnInit(): void {
    this.campo.control.control!.addValidators(() => (this.falta ? { cifras: true } : null));
    this.mask = new Maskito(
      this.input,
      maskOf(this.appMask, (falta) => this.campo.decir(falta)),
    );
  }

  tell(): void {
    const { falta } = this;
    if (falta && !this.sinAviso) afterTap(() => this.campo.decir(falta));
  }

  private get falta(): string | undefined {
    const [maximo, opcionales] = [/9/g, /\?/g].map((lugar) => this.appMask.match(lugar)?.length ?? 0);
    return faltaDeCifras(soloDigitos(this.input.value), maximo - opcionales, maximo);
  }

  ngOnDestroy(): void {
    this.mask?.destroy();
  }
}
