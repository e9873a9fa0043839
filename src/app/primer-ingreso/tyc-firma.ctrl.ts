import { Component, inject } from '@angular/core';
import { ClaveMovilService } from '../clave-movil';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import {
  Data2doFactor, Entrega, ResultadoFirma, SegundoFactorCtrl, SigningHost, TipoSegundoFactor, clavesEnviadas, leerCreacion,
} from '../segundo-factor'; // prettier-ignore
import { ResultComponent } from '../shared/result/result.component';
import { PrimerIngresoResource, TerminosCreados } from './primer-ingreso.resource';

/** Has the accepted terms signed. */
@Component({
  selector: 'tyc-firma',
  imports: [ResultComponent, ScreenComponent, SegundoFactorCtrl],
  templateUrl: './views/tyc-2fa-firma.html',
})
export class TyCFirmaPICtrl {
  private readonly resource = inject(PrimerIngresoResource);
  private readonly claveMovil = inject(ClaveMovilService);
  private readonly firma = inject(UserService).user.firmaPrimerIngreso;
  readonly navigation = inject(NavigationService);

  titulo = 'Términos y condiciones';
  entrega = this.recibir(screenParams<{ response: TerminosCreados | null }>().response);

  readonly host: SigningHost = {
    boton: 'Firmar',
    botonEmpresa: 'Firmar',
    cancelar: { state: 'banca.primer-ingreso.tyc-activo' },
    firmar: (factor, tipo) => (this.firma ? this.firmarEmpresa(factor, tipo) : this.firmarCuenta(factor, tipo)),
    claveIncorrecta: 'La clave ingresada no coincide con la creada.',
    salidas: this.firma
      ? [
          { texto: 'Reintentar', state: 'banca.primer-ingreso.tyc-activo' },
          { texto: 'Salir', state: 'login' },
        ]
      : [{ texto: 'Volver', state: 'login' }],
    onResultado: ({ error }) => {
      if (error) this.titulo = 'Error en la firma';
    },
  };

  /** What keeps the operation from being signed. */
  get impedimento(): string | undefined {
    return this.entrega && 'mensaje' in this.entrega ? this.entrega.mensaje : undefined;
  }

  private recibir(response: TerminosCreados | null): Entrega | undefined {
    if (response) return leerCreacion(response, { tarjetaBloqueada: true, byPass: true });
    return this.firma ? { operacion: { idOperacion: this.firma.idOperacion, tipoSegundoFactor: 'CLAVE_MOVIL' } } : undefined;
  }

  /** The company's first signature takes the mobile key, whatever the bank has asked for. */
  private async firmarEmpresa(factor: Data2doFactor, tipo: TipoSegundoFactor): Promise<undefined> {
    if (tipo !== 'CLAVE_MOVIL' && !(await this.claveMovil.haySemilla())) {
      this.entrega = { operacion: { ...this.entrega?.operacion, tipoSegundoFactor: 'CLAVE_MOVIL' } };
      return;
    }
    const { operadoresPendienteDeFirma: response } = await this.resource.firmarYActivar(this.firmada(factor, tipo));
    this.navigation.go('banca.primer-ingreso.tyc-final', { response });
  }

  private async firmarCuenta(factor: Data2doFactor, tipo: TipoSegundoFactor): Promise<ResultadoFirma | undefined> {
    const respuesta = await this.resource.firmarActivarTyC(this.firmada(factor, tipo));
    if (respuesta.icono !== '0') return respuesta;
    this.navigation.go('banca.cuentas');
    return undefined;
  }

  private firmada(factor: Data2doFactor, tipoSegundoFactor: TipoSegundoFactor) {
    const { idOperacion } = this.entrega?.operacion ?? {};
    return { usuario: '', repitUsuario: '', idOperacion, tipoSegundoFactor, ...clavesEnviadas(tipoSegundoFactor, factor) } as const;
  }
}
