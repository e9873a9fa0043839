import type { PopupService } from '../../core/popup/popup.service';

/** The new annotation of an adhesion; undefined when the customer cancels. */
export const pedirAnotacion = (popups: PopupService, value: string | undefined, { required }: { required: boolean }) =>
  popups.prompt('Ingrese nueva Anotación', 'Modificar anotación', 'Modificar', { value, maxlength: 20, required });
