/*
 * Takes the applicant out of the online process: a contact form, its confirmation, a branch
 * appointment and a suggested branch. The form and the suggested branch both lead to the
 * confirmation, whose only button goes to the login. The appointment screen differs in that it may
 * first reject the application through the flow, depending on its `rechazar` parameter. Most of
 * these screens only fill a `Pantalla` object that the shared component draws.
 */
import { Component, inject } from '@angular/core';
import { MediaService } from '../../core/media/media.service';
import { screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DIRECCION } from '../../shared/correo/direccion';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { CONST_OBCC } from '../../shared/onboarding/const-obcc';
import { Paso } from '../paso';
import { CampoComponent } from '../piezas/campo.component';
import { CelularComponent, EmailComponent } from '../piezas/campos';
import { Pantalla, PantallaComponent, pantallaDeTurno } from '../piezas/pantalla.component';
import { SIN_IDS, idsDe, domicilioDe } from '../reglas';
import { FlujoComercial } from './flujo-comercial';

// The screens for an applicant who has to continue with a branch or an adviser.

@Component({
  imports: [CampoComponent, CelularComponent, EmailComponent, FormsModule, InformacionComponent, ScreenComponent],
  templateUrl: './views/derivacion.html',
})
export class ContactoBiometriaCcCtrl extends Paso {
  /**
   * The screen can be opened without an application; `SIN_IDS` then stands in, so `enviar` can
   * still build its request.
   */
  private readonly tramite = screenParams<'cuentas-comerciales.biometria-contacto'>().tramite ?? SIN_IDS;
  readonly datos = this.recordar({ nombre: '', documento: '', email: '', celular: { areaCode: '', cellPhone: '' } });
  readonly esDireccion = (email: string) => DIRECCION.test(email);

  get errorNombre(): string | false {
    const nombre = this.datos.nombre.trim();
    // An empty name gives false, not an error. Letters, accented letters, apostrophes, spaces and
    // hyphens pass, so "D'Ángelo" is accepted and "Ana 2" is not.
    return !!nombre && !/^[a-zA-ZÀ-ÿ' -]+$/.test(nombre) && 'Formato incorrecto.';
  }

  get errorDocumento(): string | false {
    const { documento } = this.datos;
    // Between six and eight digits without dots: '1234567' passes, '1.234.567' does not. An empty
    // field gives no error here.
    return !!documento && !/^\d{6,8}$/.test(documento) && 'Formato incorrecto.';
  }

  readonly enviar = this.accion(async () => {
    const { nombre, email, documento, celular } = this.datos;
    // The form holds text but the request takes numbers, so leading zeros are lost: '011' is sent
    // as 11.
    const telefono = { codigoArea: Number(celular.areaCode), numeroCelular: Number(celular.cellPhone) };
    // The name is trimmed here as well, because `errorNombre` checks a trimmed copy and leaves the
    // field as typed.
    await this.resource.contactar({ nombre: nombre.trim(), email, documento, ...idsDe(this.tramite), ...telefono });
    return this.flujo.hacia('cuentas-comerciales.contacto-confirmacion');
  });
}

@Component({ selector: 'apertura-contacto-enviado', imports: [PantallaComponent], template: '<apertura-pantalla [de]="pantalla" />' })
export class ContactoConfirmacionCcCtrl extends Paso {
  readonly pantalla: Pantalla = {
    titulo: 'Contacto',
    resultado: 'exito',
    mensaje: 'Tus datos de contacto fueron<br>enviados con éxito.',
    botones: [{ texto: 'Salir', accion: this.alLogin }],
  };
}

@Component({ selector: 'apertura-turno-comercial', imports: [PantallaComponent], template: '<apertura-pantalla [de]="pantalla" />' })
export class TurnoFilialCcCtrl extends Paso {
  /**
   * Narrows the type so that `rechazar` can be called. It is the same instance as the general
   * `Flujo`, because `MarcoComercial` registers one as an alias of the other.
   */
  override readonly flujo = inject(FlujoComercial);
  private readonly media = inject(MediaService);
  private readonly rechazar = screenParams<'cuentas-comerciales.turno-filial'>().rechazar;

  /**
   * Both actions wait for `cerrado`. The website gets a promise of its address, which resolves
   * only after the rejection has gone through, and the other action goes to the login in the same
   * way.
   */
  readonly pantalla = pantallaDeTurno(
    this.atras,
    this.accion(
      () => this.media.openWebsite(this.cerrado(CONST_OBCC.codigoRechazoTurnoFilial).then(() => CONST_OBCC.UrlTurnoFilial)),
      this.terminar,
    ),
    this.accion(() => this.cerrado().then(() => this.alLogin), this.terminar),
  );

  private async cerrado(codigo?: number): Promise<void> {
    // Without a code, as on the way to the login, `FlujoComercial.rechazar` uses its default state
    // 1. When `rechazar` is false nothing is sent and the promise resolves at once.
    if (this.rechazar) await this.flujo.rechazar(codigo);
  }
}

@Component({
  imports: [PantallaComponent],
  template: `
    <apertura-pantalla [de]="pantalla">
      @if (filial) {
        <section class="tarjeta">
          <h2 class="subtitulo">{{ filial.description }} (Filial {{ filial.businessPK }})</h2>
          <p>{{ domicilioDe(filial) }}</p>
        </section>
      }
    </apertura-pantalla>
  `,
})
export class FilialSugeridaCcCtrl extends Paso {
  /**
   * Optional: without a detected branch the card is left out, but both buttons remain.
   */
  readonly filial = screenParams<'cuentas-comerciales.filial-sugerida'>().sucursalDetectada;
  readonly domicilioDe = domicilioDe;

  readonly pantalla: Pantalla = {
    titulo: 'Filial sugerida',
    volver: this.atras,
    resultado: 'aviso',
    encabezado: 'Detectamos filial',
    texto: 'Podés continuar tu trámite en esta filial, o elegir otra.',
    botones: [
      { texto: 'Continuar', accion: this.flujo.hacia('cuentas-comerciales.contacto-confirmacion') },
      { texto: 'Cambiar la filial', accion: this.flujo.hacia('cuentas-comerciales.contacto-filial'), secundario: true },
    ],
  };
}
