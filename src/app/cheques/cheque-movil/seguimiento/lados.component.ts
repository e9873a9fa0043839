/*
 * Fetches the colour picture of one side of a cheque when its button is pressed, saves it as a
 * temporary file and has it shown by the document viewer. Nothing is loaded beforehand, so a list
 * can hold many of these buttons without requesting any pictures.
 */
import { Component, Input, inject } from '@angular/core';
import { oneAtATime } from '../../../core/one-at-a-time';
import { IconComponent } from '../../../core/screen/icon.component';
import { DocumentViewer } from '../../../shared/files/document-viewer';
import { FileService } from '../../../shared/files/file.service';
import { ChequesResource } from '../../cheques.resource';

type Lado = 'FRENTE' | 'DORSO';

/** Opens either side of a deposited cheque, in colour. */
@Component({
  selector: 'app-lados-cheque',
  imports: [IconComponent],
  template: `
    <button type="button" class="boton secundario" (click)="ver('FRENTE')"><app-icon name="eye" />Frente</button>
    <button type="button" class="boton secundario" (click)="ver('DORSO')"><app-icon name="eye" />Dorso</button>
  `,
})
export class LadosChequeComponent {
  private readonly resource = inject(ChequesResource);
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);

  @Input({ required: true }) idCheque!: number;

  /**
   * The viewer gets the promise of the file, not the file, and so also learns of a failure in
   * guardar(); the text for that case goes with it.
   */
  readonly ver = oneAtATime((lado: Lado) =>
    this.viewer.show(this.guardar(lado), { type: 'image/jpg', fallo: 'Ocurrió un error en la descarga de la imagen' }),
  );

  private async guardar(lado: Lado): Promise<string | null> {
    const imagenes = await this.resource.getImagenChequeColor({ idCheque: this.idCheque, frenteDorso: lado });
    // The answer has a separate field for each side, so the one read must match the side
    // requested.
    const imagen = lado === 'DORSO' ? imagenes?.back : imagenes?.front;
    if (!imagen) throw new Error('The answer has no picture');
    // The id and the side keep the names apart: the back of cheque 15 is cheque_15_DORSO.jpg.
    return this.files.guardarBase64ComoArchivoTemporal(`cheque_${this.idCheque}_${lado}.jpg`, imagen, 'image/jpg');
  }
}
