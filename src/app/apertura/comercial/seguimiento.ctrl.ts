/*
 * Looks up an application by CUIT and shows how it stands, with buttons that fit the result. The
 * lookup may first need an identity check on an outside page; both routes end in `mostrarEstado`,
 * which opens the status screen with the data already loaded. Two further screens handle a failed
 * CUIT validation and an application that was found, and both can lead on to the terms.
 */
import { Component, inject } from '@angular/core';
import { reasonOf, unanswered } from '../../core/http/outcome';
import { onBackButton } from '../../core/navigation/back-button';
import { screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { VerificacionExterna } from '../../shared/biometria/verificacion-externa';
import { FormsModule } from '../../shared/form/forms.module';
import type { Seguimiento } from '../onboarding.resource';
import { Paso, corregible } from '../paso';
import { estadoDelTramite } from '../pasos/desenlaces.ctrl';
import { CampoComponent } from '../piezas/campo.component';
import { Boton, Pantalla, PantallaComponent } from '../piezas/pantalla.component';
import { CUIT_INVALIDO, reglaCuit } from '../reglas';
import { TramiteService } from '../tramite.service';

/** Finds an application by its CUIT and opens its status. The bank may require an identity check first. */
@Component({
  imports: [CampoComponent, FormsModule, ScreenComponent],
  template: `
    <app-screen titulo="Estado del trámite" [volver]="productos">
      <form class="formulario" sinPerdida (ngSubmit)="continuar()">
        <section class="tarjeta">
          <apertura-campo
            name="cuit"
            required
            avisa="alDejar"
            titulo="Número de CUIT"
            teclado="numeric"
            largo="11"
            [impide]="!!cuit && !esCuit(cuit) && invalido"
            [(ngModel)]="cuit"
          >
            <span class="suave">Ingresá tu número de CUIT sin guiones</span>
          </apertura-campo>
        </section>
        <button type="submit" class="boton">Continuar</button>
      </form>
    </app-screen>
  `,
})
export class VerificaCuilCcCtrl extends Paso {
  private readonly tramite = inject(TramiteService);
  private readonly externa = new VerificacionExterna('cuentas-comerciales');
  readonly esCuit = reglaCuit();
  readonly invalido = CUIT_INVALIDO;
  readonly productos = this.flujo.hacia('cuentas-comerciales.productos');
  cuit = '';

  constructor() {
    super();
    // Makes the phone's back button do the same as the arrow on the screen. The handler that
    // `Flujo` registers would leave the whole opening instead.
    onBackButton(this.productos);
  }

  /**
   * Hands the process to `externa`: `pedir` supplies the page to open, `validar` checks the token
   * afterwards, and `seguir` shows the status with the validated result. When `pedir` returns
   * undefined, there is no page to open, because `consultar` has already dealt with the outcome.
   */
  readonly continuar = this.accion(() =>
    this.externa.abrir({
      pedir: () => this.consultar(),
      validar: this.resource.validarTokenVeritran,
      seguir: this.accion((validado?: Seguimiento) => this.mostrarEstado(validado)),
      sinMotivo: 'Ocurrió un error al validar los parámetros.',
      sinRespuesta: this.fallar,
    }),
  );

  /** Returns the page of the identity check, if the bank requires one. Otherwise it opens the status, or shows an error message. */
  private async consultar(): Promise<Seguimiento['datosBiometria']> {
    // Only an explicit false stops here, before the bank is asked; any other answer continues.
    if ((await this.externa.permitirCamara()) === false) return undefined;
    let seguimiento: Seguimiento;
    try {
      seguimiento = await this.esperar(this.tramite.estadoTramiteCUIT(this.cuit));
    } catch (fallo) {
      // Errors the applicant can correct and requests without an answer go to the step's own
      // `fallar`. Any other error goes to `externa.fallar` with the bank's reason, or with a
      // general text if it gave none.
      if (corregible(fallo) || unanswered(fallo)) this.fallar(fallo);
      else this.externa.fallar(reasonOf(fallo) ?? 'Ocurrió un error al procesar la solicitud.');
      return undefined;
    }
    const pagina = seguimiento.datosBiometria;
    // An answer whose page has no `url` is treated like one without an identity check, and the
    // status opens directly.
    if (pagina?.url) return pagina;
    // Handles its own failure, so a status request that fails doesn't also reject `consultar` and
    // reach `externa` as a failed lookup.
    await this.mostrarEstado(seguimiento).catch(this.fallar);
    return undefined;
  }

  private async mostrarEstado(seguimiento?: Seguimiento): Promise<void> {
    // A `jwt` of exactly null means that `mensaje` already holds the status, so no second request
    // is made. If `jwt` is undefined, or there is no `seguimiento` at all, the detail is
    // requested.
    const estado = seguimiento?.jwt === null ? seguimiento.mensaje : await this.esperar(this.resource.estadoTramiteDetalle());
    this.navigation.go('cuentas-comerciales.tramite-estado', { estado });
  }
}

@Component({ selector: 'apertura-tramite-estado', imports: [PantallaComponent], template: '<apertura-pantalla [de]="pantalla" />' })
export class TramiteEstadoCtrl extends Paso {
  private readonly estado = screenParams<'cuentas-comerciales.tramite-estado'>().estado;

  /**
   * The spread comes first, so the back button, result and buttons set here win over those from
   * `estadoDelTramite`. `estado` has to be initialized above, because `botones()` reads it while
   * this object is being built.
   */
  readonly pantalla: Pantalla = {
    ...estadoDelTramite(this.estado),
    volver: this.atras,
    resultado: this.estado?.codigo === 'OBCC-63' ? 'exito' : 'aviso',
    botones: this.botones(),
  };

  /**
   * Chooses the buttons by status code. An unknown code or a missing status falls to the default
   * and still gets "Volver", so the applicant always has a way out.
   */
  private botones(): Boton[] {
    const productos = this.flujo.hacia('cuentas-comerciales.productos');
    const volver = { texto: 'Volver', accion: this.alLogin };
    switch (this.estado?.codigo) {
      case 'OBCC-57':
        return [
          { texto: 'Solicitar cuenta Corriente Comercial', accion: productos },
          { ...volver, secundario: true },
        ];
      case 'OBCC-63':
        return [{ texto: 'Ingresá a tu Banca', accion: this.alLogin }];
      case 'OBCC-65':
        return [{ texto: 'Iniciar nuevo trámite', accion: productos }];
      default:
        return [volver];
    }
  }
}

@Component({ selector: 'apertura-cuil-error', imports: [PantallaComponent], template: '<apertura-pantalla [de]="pantalla" />' })
export class VerificaCuilErrorCtrl extends Paso {
  private readonly params = screenParams<'cuentas-comerciales.verifica-cuil-error'>();

  /**
   * "Reintentar" returns to the previous screen, while "Empezar de nuevo" opens the terms with the
   * same product and `existeTramite: false`, so that the start isn't treated as a continuation.
   * The message is whatever reason `reasonOf` finds in the error.
   */
  readonly pantalla: Pantalla = {
    titulo: 'Error de validación',
    resultado: 'error',
    mensaje: reasonOf(this.params.errorData),
    botones: [
      { texto: 'Reintentar', accion: this.atras },
      {
        texto: 'Empezar de nuevo',
        accion: this.flujo.hacia('cuentas-comerciales.tyc', { producto: this.params.producto, existeTramite: false }),
        secundario: true,
      },
    ],
  };
}

@Component({ selector: 'apertura-tramite-encontrado', imports: [PantallaComponent], template: '<apertura-pantalla [de]="pantalla" />' })
export class TramiteEncontradoCcCtrl extends Paso {
  /**
   * Carries only the product on to the terms; the other parameters of this screen are not passed.
   */
  private readonly terminos = this.flujo.hacia('cuentas-comerciales.tyc', {
    producto: screenParams<'cuentas-comerciales.tramite-encontrado'>().producto,
  });

  readonly pantalla: Pantalla = {
    titulo: 'Detectamos trámite',
    volver: this.atras,
    resultado: 'aviso',
    encabezado: 'Detectamos Trámite',
    texto: 'Ya habías comenzado una solicitud con este CUIT.',
    botones: [
      { texto: 'Continuar', accion: this.terminos },
      { texto: 'Empezar de nuevo', accion: this.terminos, secundario: true },
    ],
  };
}
