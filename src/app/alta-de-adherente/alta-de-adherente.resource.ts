import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import { NEW_PASSWORD } from '../core/http/lost-answer';
import type { Fingerprint } from '../shared/fingerprint/fingerprint.service';

interface DatosTarjeta {
  /** Month and year, four digits. */
  fechaExpiracion: string;
  cvv: string;
  nroCuenta: string;
  fingerprint: Fingerprint;
}

interface DatosAlta extends DatosTarjeta {
  nroDocumento: string;
  /** The last four digits. */
  nroTarjetaDebito: string;
  /** DD/MM/YYYY. */
  fechaNacimiento: string;
}

export interface RespuestaDatos {
  /** 1 if the customer already has web banking, 0 if the next step is to choose a password. */
  bancaActiva?: number | string;
  /** Tells the next step that the data have been checked. */
  token?: string;
}

@Injectable({ providedIn: 'root' })
export class AltaDeAdherenteResource {
  private readonly api = inject(Api);

  readonly validarDatosAltaAdh = this.api.post<DatosAlta, RespuestaDatos>('/publico/altaBlanqueoKXT/solicitarAltaKXT');
  readonly altaAdherenteReIngreso = this.api.post<DatosTarjeta & { token: string }, RespuestaDatos>(
    '/publico/altaBlanqueoKXT/solicitarReingresoKXT',
  );
  readonly altaAdherente = this.api.act(
    this.api.post<{ token: string; pass: string; fingerprint: Fingerprint }, unknown>('/publico/altaBlanqueoKXT/altaAdherente'),
    NEW_PASSWORD,
  );
}
