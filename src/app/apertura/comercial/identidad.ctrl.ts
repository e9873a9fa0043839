/*
 * Leads an applicant through reading the identity document and checking the face, with retries.
 * Each screen receives its state as navigation parameters and hands `tramite`, `producto` and the
 * `reintento` count to the next one. The information screen leads to the document or straight to
 * the face; a rejected document leads to the error screen, which may send the applicant back. A
 * second pair of screens checks the face for an application's status and has its own error screen.
 * Both error screens get their retry limit from `otroIntento`.
 */
import { Component, inject } from '@angular/core';
import type { CaptureFailure, FaceCapture } from '../../../platform/platform';
import { screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import type { Tramite } from '../../shared/biometria/biometria.resource';
import { BiometriaService } from '../../shared/biometria/biometria.service';
import { CONSEJOS_ANTES_DEL_DNI } from '../../shared/biometria/consejos.component';
import { CONST_OBCC } from '../../shared/onboarding/const-obcc';
import type { ParamsIdentidad } from '../apertura.model';
import type { Destino } from '../flujo';
import { Paso } from '../paso';
import { Pantalla, PantallaComponent } from '../piezas/pantalla.component';
import { CON_DNI, CON_LUZ, ETAPAS, RequisitosComponent } from '../piezas/requisitos.component';
import { SIN_IDS, idsDe, sinRostro } from '../reglas';
import { FlujoComercial } from './flujo-comercial';

// The identity check with this app's own camera screens. No screen opens it today: `captura-dni.ctrl.ts` uses an outside page.

@Component({
  selector: 'apertura-info-comercial',
  imports: [PantallaComponent, RequisitosComponent],
  template: '<apertura-pantalla [de]="pantalla"><apertura-requisitos [etapas]="etapas" [necesita]="necesita" /></apertura-pantalla>',
})
export class BiometriaInfoCcCtrl extends Paso {
  private readonly params = screenParams<'cuentas-comerciales.info-biometria'>();
  /**
   * An application that already exists skips the document: the stage list loses its first two
   * entries instead of one, the document isn't listed as needed, and "Continuar" goes directly to
   * the face check.
   */
  private readonly sinDni = this.params.existeTramite;
  readonly etapas = ETAPAS.slice(this.sinDni ? 2 : 1);
  readonly necesita = this.sinDni ? [CON_LUZ] : [CON_DNI, CON_LUZ];

  readonly pantalla: Pantalla = {
    titulo: 'Abrí tu cuenta',
    volver: this.atras,
    botones: [
      {
        texto: 'Continuar',
        accion: this.flujo.hacia(this.sinDni ? 'cuentas-comerciales.prueba-vida' : 'cuentas-comerciales.captura-dni', this.params),
      },
    ],
  };
}

@Component({
  imports: [ScreenComponent],
  template: `
    <app-screen titulo="Abrí tu cuenta" [volver]="atras"
      ><p class="vacio" role="status">Aguarde, mientras procesamos las imágenes.</p></app-screen
    >
  `,
})
export class CapturaDniVerificarCtrl extends Paso {
  /**
   * Runs the whole step on creation: the screen shows just a waiting text, and the answer decides
   * which screen follows.
   */
  constructor() {
    super();
    const { uitemplate, producto, reintento } = screenParams<'cuentas-comerciales.captura-dni-verificar'>();
    // Without an image there is nothing to validate, so the step ends with a message, and the
    // `return` keeps the service from being called.
    if (!uitemplate) {
      this.terminar(undefined, 'No se capturo correctamente la imagen del frente del DNI');
      return;
    }
    // The service takes `reintento` as a yes or no, while the screens pass a count: undefined and
    // 0 become false, 2 becomes true.
    const lectura = { uiTemplate: uitemplate, ...SIN_IDS, tipoCuenta: this.flujo.tipoCuenta, reintento: !!reintento };
    // `inject` must run here, while the constructor is still executing. Inside the callback, which
    // runs later, Angular would throw because there is no injection context.
    this.cargar(inject(BiometriaService).validarDNIArg(lectura), (tramite) => {
      // `origen: 'DNI'` makes the error screen show the advice for the document and repeat the
      // document capture instead of the face check. The count goes along only on this path,
      // because the error screen needs it for the limit.
      if (tramite?.errorIdentidad)
        this.navigation.go('cuentas-comerciales.biometria-error', { tramite, producto, origen: 'DNI', reintento });
      else this.navigation.go('cuentas-comerciales.prueba-vida', { tramite, producto });
    });
  }
}

/**
 * Builds new pairs, so the shared list keeps its own wording. `as const` keeps each pair a tuple
 * of icon and text rather than a loose array.
 */
const CONSEJOS = CONSEJOS_ANTES_DEL_DNI.map(([icono, texto]) => [icono, texto.replace(', dentro', ' y dentro')] as const);

/** The parameters of another attempt. Undefined if the bank doesn't allow one, or after three repetitions. */
function otroIntento({ tramite, producto, reintento = 0 }: ParamsIdentidad): ParamsIdentidad | undefined {
  // A missing `reintentar` counts as permission. The count starts at 0 and the next attempt
  // carries one more: 0 gives 1, 1 gives 2, 2 gives 3, and 3 gives undefined. `idsDe(tramite)`
  // stands in for the whole `tramite`, so the old message and error don't travel with the new
  // attempt.
  return (tramite?.reintentar ?? true) && reintento < 3 ? { tramite: idsDe(tramite), producto, reintento: reintento + 1 } : undefined;
}

@Component({ selector: 'apertura-error-biometria', imports: [PantallaComponent], template: '<apertura-pantalla [de]="pantalla" />' })
export class ErrorBiometriaCcCtrl extends Paso {
  /**
   * Narrows the flow to the commercial one, because "Salir" needs `rechazar`, which `Flujo`
   * doesn't declare.
   */
  override readonly flujo = inject(FlujoComercial);
  private readonly params = screenParams<'cuentas-comerciales.biometria-error'>();
  private readonly tramite = this.params.tramite;
  private readonly delDni = this.params.origen === 'DNI';
  /**
   * Undefined here removes the retry everywhere: `reintentar` becomes undefined too, and with it
   * the back button's target and the "Volver a intentar" button. These fields must stay above
   * `pantalla`, since initializers run in order.
   */
  private readonly intento = otroIntento(this.params);
  private readonly reintentar =
    this.intento && this.flujo.hacia(this.delDni ? 'cuentas-comerciales.captura-dni' : 'cuentas-comerciales.prueba-vida', this.intento);

  /**
   * The first applicable button is the prominent one. With a retry left and a partial reading,
   * manual entry is secondary. With no retry left, manual entry becomes the main button and the
   * branch office the secondary one; without a partial reading the branch office is the main
   * button. "Salir" records the rejection first and goes to the login only when that has
   * succeeded.
   */
  readonly pantalla: Pantalla = {
    titulo: 'Error de validación',
    volver: this.reintentar,
    resultado: 'error',
    mensaje: this.tramite?.mensaje,
    consejos: this.delDni ? CONSEJOS : undefined,
    botones: [
      this.reintentar && { texto: 'Volver a intentar', accion: this.reintentar },
      this.tramite?.lecturaParcial && {
        texto: 'Cargar datos manualmente',
        accion: this.flujo.hacia('cuentas-comerciales.biometria-alterno-form', { tramite: this.tramite, reintento: this.params.reintento }),
        secundario: !!this.reintentar,
      },
      !this.reintentar && {
        texto: 'Quiero ir a la filial',
        accion: this.flujo.hacia('cuentas-comerciales.turno-filial'),
        secundario: this.tramite?.lecturaParcial,
      },
      {
        texto: 'Salir',
        accion: this.accion(() => this.flujo.rechazar(CONST_OBCC.codigoRechazo).then(() => this.alLogin), this.terminar),
        secundario: true,
      },
    ],
  };
}

/** An empty screen that immediately starts the face capture. */
@Component({ selector: 'apertura-vida-tramite', template: '' })
export class PruebaVidaTramiteCcCtrl extends Paso {
  private readonly biometria = inject(BiometriaService);
  private readonly reintento = screenParams<'cuentas-comerciales.prueba-vida-tramite'>().reintento ?? 0;

  /**
   * `comprobar` returns the next screen instead of opening it, and the callback opens it once the
   * work is done. The fields that `comprobar` reads are already set, because initializers run
   * before this body.
   */
  constructor() {
    super();
    this.cargar(this.comprobar(), (destino) => destino());
  }

  private async comprobar(): Promise<Destino> {
    const { flujo, reintento } = this;
    const ids = { tramiteId: '', tokenBiometria: '', solicitudId: '' };
    // Passes the count on unchanged. The error screen adds one through `otroIntento`, so counting
    // here as well would use up two attempts per failure.
    const rechazada = (tramite: Tramite) => flujo.hacia('cuentas-comerciales.prueba-vida-tramite-error', { tramite, reintento });
    let rostro: FaceCapture;
    try {
      rostro = await this.esperar(this.biometria.capturarPruebaBiometricaFacial());
    } catch (fallo) {
      // A capture failure with a `status` counts as a rejected attempt and can be repeated. One
      // without it opens the general error screen. The `try` covers the capture alone, so a
      // failing validation request rejects `comprobar` and is left to `cargar`.
      return (fallo as CaptureFailure).status ? rechazada(sinRostro(ids)) : flujo.hacia('cuentas-comerciales.error');
    }
    const tramite = await this.esperar(this.biometria.validarPruebaDeVidaEstado({ ...rostro, tramite: ids, reintento: reintento > 0 }));
    if (tramite?.errorIdentidad) return rechazada(tramite);
    // The status is requested only after the face has been accepted, and the next screen receives
    // it ready to show.
    return flujo.hacia('cuentas-comerciales.tramite-estado', { estado: await this.resource.estadoTramiteDetalle() });
  }
}

@Component({ selector: 'apertura-error-tramite', imports: [PantallaComponent], template: '<apertura-pantalla [de]="pantalla" />' })
export class ErrorBiometriaTramiteCcCtrl extends Paso {
  private readonly params = screenParams<'cuentas-comerciales.prueba-vida-tramite-error'>();
  private readonly intento = otroIntento(this.params);
  /**
   * The retry carries the identifiers too, but the capture screen reads only `reintento` from its
   * parameters.
   */
  private readonly reintentar = this.intento && this.flujo.hacia('cuentas-comerciales.prueba-vida-tramite', this.intento);

  /**
   * Offers either a retry or the branch office, never both. Unlike the other error screen, "Salir"
   * goes to the login without calling `rechazar`, and the branch office is opened with `rechazar:
   * false`.
   */
  readonly pantalla: Pantalla = {
    titulo: 'Error de validación',
    volver: this.reintentar,
    resultado: 'error',
    mensaje: this.params.tramite?.mensaje,
    botones: [
      this.reintentar
        ? { texto: 'Volver a intentar', accion: this.reintentar }
        : { texto: 'Quiero ir a la filial', accion: this.flujo.hacia('cuentas-comerciales.turno-filial', { rechazar: false }) },
      { texto: 'Salir', accion: this.alLogin, secundario: true },
    ],
  };
}
