/*
 * Takes the applicant through identity checks: the introduction, the capture of the document, and
 * the screens for a failed document or face check. A capture is sent for validation, and the
 * resulting `tramite` is passed along as a screen param to the face check or the error screen. The
 * document error screen also keeps it in the flow's `leerDni`, together with the retry count, so
 * both survive a change of screen. The error screens offer a retry, the manual form or a branch
 * appointment depending on what the `tramite` says.
 */
import { Component, inject } from '@angular/core';
import type { CaptureFailure } from '../../../platform/platform';
import { MediaService } from '../../core/media/media.service';
import { screenParams } from '../../core/navigation/navigation.service';
import type { Tramite } from '../../shared/biometria/biometria.resource';
import { BiometriaService, SIN_CAMARA } from '../../shared/biometria/biometria.service';
import { AntesDeCapturarComponent, CONSEJOS_DNI, CONSEJOS_ROSTRO } from '../../shared/biometria/consejos.component';
import { CONST_OBCC } from '../../shared/onboarding/const-obcc';
import { conRespuesta } from '../onboarding.resource';
import { Paso } from '../paso';
import { Boton, Pantalla, PantallaComponent, pantallaDeTurno } from '../piezas/pantalla.component';
import { CON_DNI, CON_LUZ, ETAPAS, RequisitosComponent } from '../piezas/requisitos.component';
import { SIN_IDS, idsDe } from '../reglas';
import { TramiteService } from '../tramite.service';
import { FlujoIndividual } from './flujo-individual';

@Component({
  imports: [PantallaComponent, RequisitosComponent],
  template: '<apertura-pantalla [de]="pantalla"><apertura-requisitos [etapas]="etapas" [necesita]="necesita" /></apertura-pantalla>',
})
export class BiometriaInfoCtrl extends Paso {
  private readonly params = screenParams<'cuenta-gratuita-universal.info-biometria'>();
  readonly etapas = ETAPAS;
  readonly necesita = [CON_DNI, CON_LUZ];

  readonly pantalla: Pantalla = {
    titulo: 'Abrí tu cuenta',
    volver: this.atras,
    botones: [{ texto: 'Continuar', accion: this.flujo.hacia('cuenta-gratuita-universal.datos-contacto', this.params) }],
  };
}

@Component({
  imports: [AntesDeCapturarComponent, PantallaComponent],
  template: '<apertura-pantalla [de]="pantalla"><app-antes-de-capturar captura="dni" [consejos]="consejos" /></apertura-pantalla>',
})
export class CapturaDniCtrl extends Paso {
  private readonly biometria = inject(BiometriaService);
  private readonly tramite = inject(TramiteService);
  readonly consejos = CONSEJOS_DNI;

  readonly siguiente = this.accion(async () => {
    const { flujo } = this;
    this.tramite.anotar(292, 'Inicio de lectura de DNI');
    // The handler returns nothing, so a failed capture ends as undefined. A failure with a status
    // is just noted; one without a status also shows the `SIN_CAMARA` message.
    const captura = await this.esperar(this.biometria.capturarDNIArg()).catch(({ status = '' }: CaptureFailure) => {
      this.tramite.anotar(293, `Error en lectura de DNI: ${status}`);
      if (!status) void this.popups.inform(SIN_CAMARA);
    });
    // No capture means no destination, so the applicant stays here and can try again.
    if (!captura) return undefined;
    const lectura = { uiTemplate: captura.bufferBase64, ...SIN_IDS, tipoCuenta: flujo.tipoCuenta, reintento: false };
    // An empty answer is turned into an error by `conRespuesta`, so `errorIdentidad` is read from
    // a real object.
    const tramite = await conRespuesta(this.biometria.validarDNIArg(lectura));
    if (tramite.errorIdentidad) return flujo.hacia('cuenta-gratuita-universal.captura-dni-error', { tramite });
    return flujo.hacia('cuenta-gratuita-universal.prueba-vida', { tramite });
  });

  readonly pantalla: Pantalla = { titulo: 'Abrí tu cuenta', volver: this.atras, botones: [{ texto: 'Siguiente', accion: this.siguiente }] };
}

/** The buttons that the error screens of the document and of the face have in common. */
abstract class ErrorDeIdentidad extends Paso {
  /**
   * Both error screens receive the same kind of param, so one route's type serves for the two. The
   * empty object covers a missing `tramite`.
   */
  protected readonly recibido = screenParams<'cuenta-gratuita-universal.captura-dni-error'>().tramite ?? {};

  protected irALaFilial(tramite: Tramite, secundario?: boolean): Boton {
    const accion = this.accion(async () => {
      // The ids say which case it is; the other four fields have to be present as null, as the
      // `Turno` type demands.
      const pedido = { ...idsDe(tramite), jwt: null, mensaje: null, reintentar: null, errorIdentidad: null };
      // The address is requested on the press, not when the screen opens. An empty answer still
      // leads on, with `url` undefined, and the appointment screen then uses its default.
      return this.flujo.hacia('cuenta-gratuita-universal.turno-filial', { url: (await this.resource.solicitarTurnoFilial(pedido))?.url });
    });
    return { texto: 'Quiero ir a la filial', accion, secundario };
  }

  protected salir({ cod, desc }: { cod: number; desc: string }): Boton {
    const accion = () => {
      // The event is not awaited, so leaving does not depend on the backend having recorded it.
      this.resource.eventoTramite({ codigo: cod, descripcion: desc });
      this.alLogin();
    };
    return { texto: 'Salir', accion, secundario: true };
  }
}

@Component({ selector: 'apertura-error-dni', imports: [PantallaComponent], template: '<apertura-pantalla [de]="pantalla" />' })
export class ErrorCapturaDniCtrl extends ErrorDeIdentidad {
  private readonly leerDni = inject(FlujoIndividual).leerDni;
  /** Coming back from the manual form passes no `tramite`: use the stored one. */
  private readonly tramite = Object.keys(this.recibido).length ? (this.leerDni.tramite = this.recibido) : this.leerDni.tramite;
  /**
   * A snapshot of the count taken when the screen is created; `reintentar` writes back this value
   * plus one.
   */
  private readonly intento = this.leerDni.intento;
  /**
   * Allows two repeats: the first failure sees 0 and the second sees 1, so both offer a retry; the
   * third sees 2 and does not, even if `reintentar` is set.
   */
  private readonly reintenta = !!this.tramite.reintentar && this.intento < 2;

  private readonly reintentar = () => {
    this.leerDni.intento = this.intento + 1;
    this.navigation.go('cuenta-gratuita-universal.captura-dni');
  };

  /**
   * Going back counts as a retry while one is left, and afterwards leads to the login. A partial
   * reading offers the manual form in place of the branch. Whichever of the two appears is the
   * main button once the retry is gone.
   */
  readonly pantalla: Pantalla = {
    titulo: 'Error de validación',
    volver: this.reintenta ? this.reintentar : this.alLogin,
    resultado: 'error',
    texto: this.tramite.mensaje,
    consejos: CONSEJOS_DNI,
    botones: [
      this.reintenta && { texto: 'Volver a intentar', accion: this.reintentar },
      this.tramite.lecturaParcial
        ? {
            texto: 'Cargar datos manualmente',
            accion: this.flujo.hacia('cuenta-gratuita-universal.biometria-alterno-form'),
            secundario: this.reintenta,
          }
        : this.irALaFilial(this.tramite, this.reintenta),
      this.salir(CONST_OBCC.errorBiometriaOBCA.errorCapturaDNI),
    ],
  };
}

@Component({ selector: 'apertura-error-vida', imports: [PantallaComponent], template: '<apertura-pantalla [de]="pantalla" />' })
export class ErrorPruebaVidaCtrl extends ErrorDeIdentidad {
  /**
   * Unlike the document screen, this one keeps no count: the retry depends on `reintentar` alone.
   * It passes on the result of `idsDe`, not the whole failed `tramite`.
   */
  readonly pantalla: Pantalla = {
    titulo: 'Error de validación',
    volver: this.atras,
    resultado: 'error',
    texto: this.recibido.mensaje,
    antesDeConsejos: 'Te pedimos que:',
    consejos: CONSEJOS_ROSTRO,
    botones: [
      this.recibido.reintentar && {
        texto: 'Volver a intentar',
        accion: this.flujo.hacia('cuenta-gratuita-universal.prueba-vida', { tramite: idsDe(this.recibido) }),
      },
      this.irALaFilial(this.recibido, this.recibido.contacto),
      this.salir(CONST_OBCC.errorBiometriaOBCA.errorPruebaVida),
    ],
  };
}

@Component({ selector: 'apertura-turno', imports: [PantallaComponent], template: '<apertura-pantalla [de]="pantalla" />' })
export class TurnoFilialCtrl extends Paso {
  private readonly media = inject(MediaService);
  private readonly url = screenParams<'cuenta-gratuita-universal.turno-filial'>().url;

  /**
   * `||` also replaces an empty address, not just a missing one. The website opens on the press,
   * with the address read from the params when the screen was created.
   */
  readonly pantalla = pantallaDeTurno(this.atras, () => this.media.openWebsite(this.url || CONST_OBCC.UrlTurnoFilial), this.alLogin);
}
