/*
 * Runs the identity challenge of a transfer on the data that the state `banca.autenticacion.tipos`
 * was entered with. That data decides whether a method can be used and which phones, address or
 * card it offers. Requesting a code stores its number by method, and the later check of the code
 * sends that number along, so the request has to come first. At the end the same data travels back
 * to the transfer form it belongs to.
 */
import { Injectable, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import type { StateName } from '../core/navigation/states';
import { itemsDe } from '../shared/list/listas';
import { AutenticacionResource, Respuesta } from './autenticacion.resource';
import type { DatosTransferencia, Desafio, Medio, Metodo, Tarjeta } from './desafio';

/**
 * `as const` keeps the literal state names, which `navigation.go<StateName>` needs; plain strings
 * would not compile there.
 */
const formularios = {
  inmediata: 'banca.transferencias.inmediatas',
  diferida: 'banca.transferencias.diferidas',
  credin: 'banca.transferencias.credin',
} as const;

/** The identity challenge for a new beneficiary of a transfer. */
@Injectable()
export class DesafioTransferencia implements Desafio {
  private readonly resource = inject(AutenticacionResource);
  private readonly navigation = inject(NavigationService);
  /**
   * Declared before `segundos`, whose initializer reads it. With no data handed over it is an
   * empty object, so the methods below need no null check.
   */
  private data: DatosTransferencia = screenParams<'banca.autenticacion.tipos'>().data ?? {};
  /** The number of the last requested code, by method. */
  private readonly solicitudes: Partial<Record<Metodo, number>> = {};

  readonly motivo =
    'Para hacer una trasferencia a un nuevo beneficiario vamos a hacer una validación. Selecciona la forma de hacerla que prefieras:';
  readonly metodos: Metodo[] = ['sms', 'email', 'tarjeta'];
  readonly segundos = this.data.parametria?.cuentaRegresivaBM;

  /**
   * A card can be checked without `parametria`, but phones and the e-mail address come from it, so
   * without it both code methods are blocked.
   */
  impedimento(metodo: Metodo): string | undefined {
    const asksForCode = metodo !== 'tarjeta';
    return asksForCode && !this.data.parametria ? 'Ocurrió un error en la obtención de los datos de Parametria.' : undefined;
  }

  /**
   * An empty list means that nothing is registered for the method. Phones without a number to show
   * are dropped. An active card yields one entry with an empty name, since there is no destination
   * to display.
   */
  medios(metodo: Metodo): Medio[] {
    const { celularesSeguros, correoSeguro, tarjetasDebitoActivas } = this.data.parametria ?? {};
    if (metodo === 'sms') return itemsDe(celularesSeguros).flatMap(({ id, areaNumeroOfuscado: nombre }) => (nombre ? { id, nombre } : []));
    if (metodo === 'email') return correoSeguro ? [{ nombre: correoSeguro }] : [];
    return tarjetasDebitoActivas?.length ? [{ nombre: '' }] : [];
  }

  async solicitarCodigo(metodo: Metodo, { id, nombre }: Medio): Promise<Respuesta> {
    const { idCuentasTercerosAlta } = this.data;
    const answer =
      metodo === 'sms'
        ? await this.resource.solicitudSms({ idCelularSeguro: id, idCuentasTercerosAlta })
        : await this.resource.solicitudEmail({ correo: nombre, idCuentasTercerosAlta });
    // An answer without a number keeps the previous one, so a failed resend leaves an earlier code
    // verifiable.
    if (answer?.idSolicitud) this.solicitudes[metodo] = answer.idSolicitud;
    return answer;
  }

  verificarCodigo(metodo: Metodo, token: string): Promise<Respuesta> {
    // Without an earlier request for this method the number goes out as null.
    const codigo = { idSolicitud: this.solicitudes[metodo] ?? null, token };
    return metodo === 'sms' ? this.resource.verificarSms(codigo) : this.resource.verificarCorreo(codigo);
  }

  verificarTarjeta({ nroTarjeta, cvv, fechaExp }: Tarjeta): Promise<Respuesta> {
    const { idCuentasTercerosAlta } = this.data;
    return this.resource.verificarTarjeta({ idCuentasTercerosAlta, nroTarjeta, __CVV__: cvv, fechaExp });
  }

  /**
   * Replaces the object instead of changing it, so the caller's own data stays intact. It takes
   * effect on the form through a later `continuar`.
   */
  olvidarDestino(): void {
    this.data = { ...this.data, cuentaDestino: undefined, detalleDestino: undefined };
  }

  /**
   * Without a type the transfer counts as immediate: empty data leads to
   * `banca.transferencias.inmediatas` with `tipoTransferencia` set to `inmediata`.
   */
  continuar(): void {
    const { tipoTransferencia = 'inmediata' } = this.data;
    // The transfer form gets its own data back. Their exact type is not known here.
    this.navigation.go<StateName>(formularios[tipoTransferencia], { tipoTransferencia, data: this.data });
  }

  salir(): void {
    this.continuar();
  }
}
