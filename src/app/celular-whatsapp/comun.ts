/*
 * Gives the contact screens two shared helpers: alerts for forms and failed requests, and the
 * lists of codes with their descriptions. A catalogue is loaded once by its owner, then read as
 * options for a selector or searched by code.
 */
import { inject } from '@angular/core';
import { alreadyReported } from '../core/http/error-body';
import { reasonOf } from '../core/http/outcome';
import { PopupService } from '../core/popup/popup.service';
import { Listado } from '../shared/list/listado';
import type { Opcion } from '../shared/selector/selector.component';
import { CelularWhatsappResource, Codigo } from './celular-whatsapp.resource';

/** The alerts of the forms, which open immediately and have one "Ok" button. Needs an injection context. */
export function avisos() {
  const popups = inject(PopupService);
  const avisar = (titulo: string, texto: string) => void popups.ask(texto, titulo, [{ text: 'Ok' }]);
  // A failure with a reason shows it under titulo; one without shows the general text under
  // sinMotivo. Passing undefined for either keeps its default. A failure that was already reported
  // opens no second alert.
  const fallo = (fallo: unknown, titulo = 'Error al agregar usuario', sinMotivo = 'Aviso') => {
    const motivo = reasonOf(fallo);
    if (!alreadyReported(fallo)) avisar(motivo ? titulo : sinMotivo, motivo ?? 'Ocurrió un error. Por favor, intente nuevamente.');
  };
  return { avisar, fallo };
}

/** The options for one field of a contact: "Relación" or "Operatoria". Needs an injection context. */
export class Catalogo {
  private readonly resource = inject(CelularWhatsappResource);
  readonly listado = new Listado<Codigo>();

  constructor(private readonly cual: 'relaciones' | 'operatorias') {}

  cargar(): Promise<void> {
    const { getRelaciones, getOperatorias } = this.resource;
    return this.listado.cargar(async () =>
      this.cual === 'relaciones' ? (await getRelaciones())?.relaciones : (await getOperatorias())?.operatorias,
    );
  }

  /**
   * An entry without a description has no text to show, so it is left out here, though buscar can
   * still find it.
   */
  get opciones(): Opcion<Codigo>[] {
    return this.listado.items.flatMap((value) => (value.descripcion ? { value, title: value.descripcion } : []));
  }

  buscar(buscado?: Codigo): Codigo | undefined {
    // Codes are compared as text, so a 1 sent as a number matches '1'.
    return this.listado.items.find(({ codigo }) => String(codigo) === String(buscado?.codigo));
  }
}
