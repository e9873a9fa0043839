/*
 * Keeps what the steps of a reset share and sends their requests. `solicitar` must come first,
 * since its answer supplies the id that the later requests carry and the destinations to choose
 * from. Then come `generarCodigo`, `validarCodigo` and `cambiarClave`. A failed request rejects,
 * and the calling screen handles it.
 */
import { Injectable, inject } from '@angular/core';
import type { Fingerprint } from '../shared/fingerprint/fingerprint.service';
import { itemsDe } from '../shared/list/listas';
import type { Opcion } from '../shared/selector/selector.component';
import { frase } from '../shared/textos';
import { BlanqueoDeClaveResource, Documento } from './blanqueo-de-clave.resource';

export type Canal = 'correo' | 'mensaje';

/** Where a code can be sent; only a telephone has an id. */
export interface Destino {
  id: number | null;
  nombre: string;
}

/** The reset in progress. `BlanqueoComponent` provides it, so its data end with the reset's screens. */
@Injectable()
export class BlanqueoService {
  private readonly resource = inject(BlanqueoDeClaveResource);
  private idBlanqueoClave: number | null = null;
  /** Where the bank can send a code, by channel; undefined where it can't. */
  destinos: Partial<Record<Canal, Opcion<Destino>[]>> = {};
  canal: Canal | null = null;
  destino: Destino | null = null;

  async solicitar(documento: Documento, fingerprint: Fingerprint): Promise<void> {
    const answer = await this.resource.postBlanqueo({ ...documento, fingerprint });
    // Telephones without a number are left out, as no code could reach them. Codes 54 and 11 with
    // number 5555 give the title "+54 11 5555".
    const telefonos = itemsDe(answer.celulares)
      .filter(({ numero }) => numero)
      .map(({ id, codigoPais, codigoArea, numero }) => opcion({ id, nombre: frase`+${codigoPais} ${codigoArea} ${numero}` }));
    const correos = answer.correo ? [opcion({ id: null, nombre: answer.correo })] : [];
    this.idBlanqueoClave = answer.identificardorBlanqueoClave ?? null;
    // The bank's flags decide, not the data: an address with a false `tieneCorreo` leaves the
    // channel undefined. A true flag without usable data gives an empty list.
    this.destinos = {
      correo: answer.tieneCorreo ? correos : undefined,
      mensaje: answer.tieneCelular ? telefonos : undefined,
    };
  }

  async generarCodigo(): Promise<void> {
    // An e-mail destination has a null id, and so does a missing choice; both send null.
    await this.resource.postGenerarOtp({ idCelularSeleccionado: this.destino?.id ?? null, idBlanqueoClave: this.idBlanqueoClave });
  }

  async validarCodigo(otpRecibido: string): Promise<void> {
    await this.resource.postValidarOtp({ idBlanqueoClave: this.idBlanqueoClave, otpRecibido });
  }

  async cambiarClave(nuevaClave: string): Promise<void> {
    await this.resource.postBlanqueoClave({ idBlanqueoClave: this.idBlanqueoClave, nuevaClave });
  }
}

const opcion = (destino: Destino): Opcion<Destino> => ({ value: destino, title: destino.nombre });
