/*
 * Sends the requests that create, change and disable a login name, and records whether the
 * customer has one. A creation takes two calls: `solicitarFirma` gets the challenge, then `firmar`
 * sends the factor with the names. Creating and disabling update the record once they succeed; a
 * change leaves it as it is, since a name still exists.
 */
import { Injectable, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { Api, JSON_TYPE } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import { reasonOf } from '../core/http/outcome';
import { UserService } from '../core/user/user.service';
import {
  DatosFactor,
  RespuestaDesafio,
  Resultado,
  ResultadoFirma,
  TipoSegundoFactor,
  clavesEnviadas,
  fallida,
  leerRespuesta,
  leerResultado,
} from '../segundo-factor';

export interface NuevoUsuario {
  nuevoUsuario: string;
  repitUsuario: string;
}

export interface Respuesta {
  errorCode?: number;
  errorMessage?: string;
}

/** Only the next login shows which user name the bank has. */
export const PROXIMO_INGRESO: Lookup = { texto: 'en el próximo ingreso' };

/** The name with which a person may log in. */
@Injectable({ providedIn: 'root' })
export class AdministracionUsuarioService {
  private readonly api = inject(Api);
  private readonly users = inject(UserService);
  private readonly storage = inject(Platform).storage;

  readonly solicitarFirma = this.api.get<void, RespuestaDesafio>('/privado/administracionusuario/firma', { headers: JSON_TYPE });
  readonly modificar = this.api.act(
    this.api.post<{ usuarioActual: string; nuevoUsuario: string; confirmacionUsuario: string }, Respuesta>(
      '/privado/administracionusuario/modificar',
    ),
    PROXIMO_INGRESO,
  );
  private readonly postBaja = this.api.act(this.api.post<object, Respuesta>('/privado/administracionusuario/baja'), PROXIMO_INGRESO);
  /**
   * Not wrapped in `act` like the others: the signing screen receives `PROXIMO_INGRESO` in its own
   * settings, as `consulta`.
   */
  private readonly postFirmar = this.api.post<object, ResultadoFirma>('/privado/administracionusuario/firmar');

  async baja(): Promise<Respuesta> {
    const respuesta = await this.postBaja({});
    // Reached only if the request did not fail, so a refusal leaves the user name on record.
    this.recordar(false);
    return respuesta;
  }

  /** Creates the user name. If the answer has a `mensaje`, the creation succeeded only if `icono` is 0. */
  async firmar(tipoSegundoFactor: TipoSegundoFactor, factor: DatosFactor, form: NuevoUsuario): Promise<Resultado> {
    const claves = clavesEnviadas(tipoSegundoFactor, factor);
    // Without keys to send for this type of factor, the attempt ends here and no request goes out.
    if (!claves) return fallida('final');
    const { nuevoUsuario: usuario, repitUsuario } = form;
    // Only the keys of the chosen type are sent: with CLAVE_MOVIL, `claveMovil` goes and the
    // coordinates stay behind.
    const respuesta = await this.postFirmar({ tipoSegundoFactor, ...claves, repitUsuario, usuario });
    const resultado = respuesta?.mensaje
      ? leerResultado(respuesta)
      : leerRespuesta(respuesta, reasonOf(respuesta) ?? 'Su usuario fue creado con éxito.');
    if (!resultado.error) this.recordar(true);
    return resultado;
  }

  /** Stores whether the next login asks for a user name. */
  private recordar(hasUsuario: boolean): void {
    this.storage.set('hasUsuario', hasUsuario);
    // The stored flag alone would not change the open session, whose screens read `hasUsuario`
    // from this user.
    this.users.saveUserInformation({ ...this.users.user, hasUsuario });
  }
}
