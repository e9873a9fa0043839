import { Component, inject } from '@angular/core';
import { screenParams } from '../core/navigation/navigation.service';
import { Entrega, PantallaFirmaComponent, RespuestaDesafio, AjustesFirma, irAlInicio, leerDesafio } from '../segundo-factor';
import { AdministracionUsuarioService, NuevoUsuario, PROXIMO_INGRESO, Respuesta } from './administracion-usuario.service';

export interface AltaUsuarioParams {
  usuario?: NuevoUsuario;
  /** Set if the user name is new: the challenge to sign it. */
  response?: RespuestaDesafio;
  /** Set if an existing user name was changed: the bank's answer. */
  modificado?: Respuesta;
}

/** Asks for the signature of a new user name, or shows that an existing one was changed. */
@Component({
  imports: [PantallaFirmaComponent],
  template: '<app-pantalla-firma titulo="Administración de Usuario" [ajustes]="ajustes" [entrega]="entrega" />',
})
export class AltaUsuarioCtrl {
  private readonly usuarios = inject(AdministracionUsuarioService);
  private readonly params = screenParams<'banca.administracion-usuario.segundoFactor'>();

  readonly entrega = this.recibir();
  readonly ajustes: AjustesFirma = {
    boton: 'Continuar',
    botonEmpresa: 'Firmar',
    cancelar: { state: 'banca.administracion-usuario.inicio' },
    firmar: (factor, tipo) => this.usuarios.firmar(tipo, factor, this.params.usuario!),
    solicitarFirma: () => this.usuarios.solicitarFirma(),
    salidas: [irAlInicio],
    consulta: PROXIMO_INGRESO,
  };

  private recibir(): Entrega | undefined {
    const { usuario, response, modificado } = this.params;
    if (usuario && response) return leerDesafio(response);
    if (!modificado) return undefined;
    return { paso: 'creacion', mensaje: modificado.errorMessage || 'Su usuario fue modificado con éxito.', icono: '0', error: false };
  }
}
