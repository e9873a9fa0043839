import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { Entrega, RespuestaFirma, SegundoFactorCtrl, SigningHost, irAlInicio, leerFirma } from '../segundo-factor';
import { AdministracionUsuarioService, NuevoUsuario, Respuesta } from './administracion-usuario.service';

interface AltaUsuarioParams {
  usuario: NuevoUsuario | null;
  /** The challenge of a new name. */
  response: RespuestaFirma | null;
  /** What the bank said of a changed one. */
  modificado: Respuesta | null;
}

const inicio = 'banca.administracion-usuario.inicio';

/** Has the new user name signed, or shows that the change was made. */
@Component({ selector: 'alta-usuario', imports: [ScreenComponent, SegundoFactorCtrl], templateUrl: './views/alta-usuario.html' })
export class AltaUsuarioCtrl {
  private readonly usuarios = inject(AdministracionUsuarioService);
  private readonly params = screenParams<AltaUsuarioParams>();

  readonly entrega = this.recibir();
  readonly host: SigningHost = {
    boton: 'Continuar',
    botonEmpresa: 'Firmar',
    cancelar: { state: inicio },
    firmar: (factor, tipo) => this.usuarios.firmar(tipo, factor, this.params.usuario!),
    solicitarFirma: () => this.usuarios.solicitarFirma(),
    salidas: [irAlInicio],
  };

  constructor() {
    if (!this.entrega) inject(NavigationService).go(inicio);
  }

  private recibir(): Entrega | undefined {
    const { usuario, response, modificado } = this.params;
    if (usuario && response) return leerFirma(response);
    return modificado ? { mensaje: modificado.errorMessage ?? '', icono: '0', error: false } : undefined;
  }
}
