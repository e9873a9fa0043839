/*
 * Declares the requests that create salary payments, and one that reads third-party accounts. A
 * single salary goes out as one flat body, while a batch puts its lines in a list beside the
 * source account and the total.
 */
import { Injectable, inject } from '@angular/core';
import { Api, JSON_TYPE } from '../core/http/api';
import type { RespuestaCreacion } from '../segundo-factor';
import type { ConFirma } from '../shared/confirmacion/confirmacion.component';
import type { CuentaEnElBanco } from './lote/lote';

/**
 * Not the `Linea` of the form: here the amount is text and there is no `id`.
 */
interface Linea {
  /** In its shortest form: "1500.5". */
  monto: string;
  conceptoIngresado: string;
  legajo?: string | number;
}

type Haber = Linea & CuentaEnElBanco;

/**
 * An account in another bank is given by its CBU and the holder's tax identifier, so the
 * `CuentaEnElBanco` fields are left out.
 */
interface HaberEnOtroBanco extends Linea {
  beneficiario: string | null;
  cbuDestino: string;
  tipoCuit?: number | string | null;
  idTributario: string | number;
  codigoConcepto: string;
  observacion: string;
}

interface Lote {
  conFirma: ConFirma;
  idCuentaOrigen: string;
  montoTotal: number;
}

@Injectable({ providedIn: 'root' })
export class PagoHaberesResource {
  private readonly api = inject(Api);

  /** For persons, who pay one salary at a time. */
  readonly save = this.api.create<Haber & { idCuentaOrigen: string; fechaPago?: string }, RespuestaCreacion>('/privado/haberes/pago');
  readonly saveHaberes = this.api.create<Lote & { fechaDePago?: string; pagoHaberesDto: Haber[] }, RespuestaCreacion>(
    '/privado/haberes/pagoMismoBanco/:conFirma',
  );
  /**
   * The day is required here and is called `diaPago`; in `saveHaberes` it is optional and called
   * `fechaDePago`.
   */
  readonly diferidaHaberes = this.api.create<Lote & { diaPago: string; pagoHaberesDiferidoDto: HaberEnOtroBanco[] }, RespuestaCreacion>(
    '/privado/haberes/pagoHaberesDiferido/:conFirma',
  );
  readonly getCuentasTerceros = this.api.get<void, object>('/privado/haberes/cuentasTerceros', { headers: JSON_TYPE });
}
