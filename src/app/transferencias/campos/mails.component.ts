import { Component, Input } from '@angular/core';
import { ControlContainer, FormsModule, NgForm } from '@angular/forms';
import { IconComponent } from '../../core/screen/icon.component';
import { OverwriteEmailDirective } from '../../shared/directives/overwrite-email.directive';
import { FieldErrorComponent } from '../../shared/form/field-error.component';

/** Up to three addresses that the bank tells of a transfer. Edits the given list; a wrong one makes the form invalid. */
@Component({
  selector: 'app-mails',
  imports: [FieldErrorComponent, FormsModule, IconComponent, OverwriteEmailDirective],
  templateUrl: '../views/templates/mails.html',
  viewProviders: [{ provide: ControlContainer, useExisting: NgForm }],
  host: { class: 'campo', role: 'group', 'aria-label': 'Correo electrónico' },
})
export class MailsComponent {
  @Input({ required: true }) mails!: string[];
}
