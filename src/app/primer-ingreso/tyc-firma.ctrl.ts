/*
 * Signs the accepted terms with a second factor. The creation response, or a company operation
 * that already exists, becomes the entrega with which the screen starts. The ajustes then choose
 * between two signing paths by whether the user has firmaPrimerIngreso. The company path ends at
 * the final screen, while the path for a single account ends the first login and opens the
 * accounts.
 */
import { Component, inject } from '@angular/core';
import { ClaveMovilService } from '../clave-movil';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { PrimerIngresoService } from '../core/session/primer-ingreso.service';
import { UserService } from '../core/user/user.service';
import {
  DatosFactor,
  Entrega,
  RespuestaCreacion,
  SegundoFactorCtrl,
  AjustesFirma,
  TipoSegundoFactor,
  firmaDeOperador,
  esResultado,
  leerCreacion,
  leerRespuesta,
  leerResultado,
} from '../segundo-factor';
import { ResultComponent } from '../shared/result/result.component';
import { PrimerIngresoResource, TERMINOS } from './primer-ingreso.resource';

/**
 * Both signing paths spread these settings and add their own firmar. Reintentar goes back to the
 * terms, where a company operation that already has a number is reused instead of created again.
 */
const comun = {
  botonEmpresa: 'Firmar',
  cancelar: { state: 'banca.primer-ingreso.tyc-activo' },
  consulta: TERMINOS,
  claveIncorrecta: 'La clave ingresada no coincide con la creada.',
  salidas: [
    { texto: 'Reintentar', state: 'banca.primer-ingreso.tyc-activo' },
    { texto: 'Salir', state: 'login' },
  ],
} satisfies Partial<AjustesFirma>;

/** The signing screen for the accepted terms. */
@Component({
  imports: [ResultComponent, ScreenComponent, SegundoFactorCtrl],
  templateUrl: './views/tyc-firma.html',
})
export class TyCFirmaPICtrl {
  private readonly resource = inject(PrimerIngresoResource);
  private readonly claveMovil = inject(ClaveMovilService);
  private readonly primerIngreso = inject(PrimerIngresoService);
  /**
   * Has to stay above entrega and ajustes: field initializers run from top to bottom, and both of
   * them read it.
   */
  private readonly firma = inject(UserService).user.firmaPrimerIngreso;
  readonly navigation = inject(NavigationService);

  readonly entrega = this.recibir(screenParams<'banca.primer-ingreso.tyc-firma'>().response);

  readonly ajustes: AjustesFirma = this.firma
    ? {
        ...comun,
        firmar: (factor, tipo) => this.firmarEmpresa(factor, tipo),
        solicitarFirma: null,
        // Changes the message of the received result in place, so the heading is added once for
        // each result passed in.
        alResultado: (resultado) => (resultado.mensaje = `<b>Error en la firma</b><br>${resultado.mensaje}`),
      }
    : { ...comun, firmar: (factor, tipo) => this.firmarCuenta(factor, tipo) };

  /** The reason why the terms can't be signed. */
  get impedimento(): string | undefined {
    // An entrega holds either an operation to sign or a finished result. Only a result carries a
    // reason, so an operation gives undefined here.
    return this.entrega && esResultado(this.entrega) ? this.entrega.mensaje : undefined;
  }

  private recibir(response?: RespuestaCreacion): Entrega | undefined {
    if (response) return leerCreacion(response, { tarjetaBloqueada: true, byPass: true });
    // The terms screen sends no response when the company operation already has a number. The
    // operation is then rebuilt from that number with the mobile key as its factor. Without a
    // company signature there is nothing to rebuild.
    return this.firma ? { operacion: { idOperacion: this.firma.idOperacion, tipoSegundoFactor: 'CLAVE_MOVIL' } } : undefined;
  }

  /**
   * If the bank asked for another factor and this device has no mobile key, doesn't sign yet: the customer has to type a code
   * from the mobile key of another device.
   */
  private async firmarEmpresa(factor: DatosFactor, tipo: TipoSegundoFactor): Promise<Entrega | 'continua'> {
    // Runs before the request, so nothing is signed yet when the factor changes. The returned
    // operation keeps its number and only replaces the factor. A later call with 'CLAVE_MOVIL'
    // skips this check and reaches the signature.
    if (tipo !== 'CLAVE_MOVIL' && !(await this.claveMovil.haySemilla())) {
      return { operacion: { ...this.entrega?.operacion, tipoSegundoFactor: 'CLAVE_MOVIL' } };
    }
    const respuesta = await this.resource.firmarYActivar(this.firmada(factor, tipo));
    if (!respuesta) return leerRespuesta();
    // A list of operators is shown as it is. If it is missing or null, the final screen requests
    // the pending signers itself before it treats the banking as active.
    this.navigation.go('banca.primer-ingreso.tyc-final', { response: respuesta.operadoresPendienteDeFirma });
    return 'continua';
  }

  private async firmarCuenta(factor: DatosFactor, tipo: TipoSegundoFactor): Promise<Entrega | 'continua'> {
    const resultado = leerResultado(await this.resource.firmarActivarTyC(this.firmada(factor, tipo)));
    // An error returns before terminar, so the first login stays open and the customer can try
    // again.
    if (resultado.error) return resultado;
    this.primerIngreso.terminar();
    this.navigation.go('banca.cuentas');
    return 'continua';
  }

  private firmada(factor: DatosFactor, tipoSegundoFactor: TipoSegundoFactor) {
    return firmaDeOperador(this.entrega?.operacion?.idOperacion, tipoSegundoFactor, factor);
  }
}
