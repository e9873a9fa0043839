import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import { DocumentService } from '../files/document.service';
import { FormsModule } from '../form/forms.module';

/** A row of a `lista` that opens a legal document; the content is its name. With `[(acepta)]` it also shows a check box. */
@Component({
  selector: 'app-documento-legal',
  imports: [FormsModule, IconComponent],
  template: `
    <button type="button" class="fila" (click)="archivo ? documents.download(archivo) : abrir.emit()">
      <app-icon name="document" /><span><ng-content /></span><app-icon name="download" />
    </button>
    @if (aceptaChange.observed) {
      <label class="opcion">
        <input type="checkbox" [ngModel]="acepta" (ngModelChange)="aceptaChange.emit($event)" /><span>{{ aceptacion }}</span>
      </label>
    }
  `,
  styles: ':host { display: block; } .opcion { padding: 8px var(--espacio); }',
})
export class DocumentoLegalComponent {
  readonly documents = inject(DocumentService);

  /** The name of one of the bank's legal documents. Without it the screen fetches the document itself, on `abrir`. */
  @Input() archivo?: string;
  @Output() readonly abrir = new EventEmitter<void>();
  @Input() aceptacion = 'Acepto los términos y condiciones';
  @Input() acepta = false;
  @Output() readonly aceptaChange = new EventEmitter<boolean>();
}
