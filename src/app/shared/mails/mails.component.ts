import { Component, Input } from '@angular/core';
import { ControlContainer, NgForm } from '@angular/forms';
import { oneAtATime } from '../../core/one-at-a-time';
import { DOUBLE_TAP } from '../../core/screen/guard';
import { IconComponent } from '../../core/screen/icon.component';
import { wait } from '../../core/wait';
import { OverwriteEmailDirective } from '../directives/overwrite-email.directive';
import { FieldErrorComponent } from '../form/field-error.component';
import { FormsModule } from '../form/forms.module';

/**
 * Up to three mail addresses that the bank notifies of an operation. It changes the array `mails`; an invalid address makes
 * the form invalid.
 */
@Component({
  selector: 'app-mails',
  imports: [FieldErrorComponent, FormsModule, IconComponent, OverwriteEmailDirective],
  templateUrl: './mails.html',
  viewProviders: [{ provide: ControlContainer, useExisting: NgForm }],
  host: { campo: '', role: 'group', 'aria-label': 'Correo electrónico' },
})
export class MailsComponent {
  @Input({ required: true }) mails!: string[];
  /** Accepts no other text before an address. */
  @Input() soloDireccion = false;

  /** Ignores taps for a moment: the next address moves up, and the second of two quick taps would remove it too. */
  readonly quitar = oneAtATime((lugar: number) => {
    this.mails.splice(lugar, 1);
    return wait(DOUBLE_TAP);
  });
}
