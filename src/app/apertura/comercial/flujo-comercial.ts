/*
 * Holds what the commercial flow knows and decides, so that screens shared with the individual
 * flow can run it without knowing which flow they are in. Each group of settings, such as
 * `contacto`, `terminos` or `domicilio`, belongs to one shared step: it supplies texts and
 * options, makes the request and returns the next screen. The applicant's entries live in `datos`,
 * which the commercial screens read and edit directly. `MarcoComercial` provides the service, so
 * its screens share one instance that lasts as long as that component.
 */
import { Component, Injectable, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import { DocumentViewer } from '../../shared/files/document-viewer';
import { FileService } from '../../shared/files/file.service';
import { CONST_OBCC } from '../../shared/onboarding/const-obcc';
import type { DomicilioComercial, Id } from '../apertura.model';
import { OF_DOCUMENT } from '../../shared/files/document-viewer';
import { Flujo, contactoVacio } from '../flujo';
import { Actividad, conRespuesta } from '../onboarding.resource';
import type { Direccion } from '../pasos/direccion';
import { CUIT_INVALIDO } from '../reglas';

/**
 * A function and not a constant, so that each new application gets fresh objects and can't inherit
 * entries from the one before.
 */
const datosVacios = () => ({
  laborData: { sector: '', ocupacion: '', codigoCIIU: '', fechaInicioActividad: '', ingresosAnuales: '' } as Actividad<string>,
  /** `tipoId` tells which address is being edited. */
  verificarData: { idEstadoCivil: '' as Id, domicilios: [] as DomicilioComercial[], sameAddress: false, tipoId: 1 },
  revista: { suscribir: true },
});

@Injectable()
export class FlujoComercial extends Flujo {
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);

  readonly raiz = 'cuentas-comerciales';
  readonly tipoCuenta = 'CUENTA_CORRIENTE';
  readonly error = { boton: 'Volver', derivaAFilial: false };
  /**
   * `reiniciar` replaces the whole object. A screen that took a part of it earlier, such as
   * `laborData`, goes on holding the old one.
   */
  datos = datosVacios();

  readonly contacto: Flujo['contacto'] = {
    etiquetaCuit: 'Número de CUIT',
    cuitInvalido: CUIT_INVALIDO,
    eventoPep: { codigo: 'OBCC_AYUDA_PEP', componente: 'OBCC' },
    consulta: 'validateCUITCc',
    // Undefined means the applicant may go on. A new application is tested first, so it wins even
    // if the reply also reports one to resume.
    impedimento: ({ nuevoTramite, retomarTramite, tramite }) => {
      if (nuevoTramite) return undefined;
      if (retomarTramite && tramite !== null) return 'Tramite Pendiente por definir flujo';
      return 'No pudimos iniciar una solicitud con este CUIT. Si ya tenés una, podés seguirla en "Ver estado".';
    },
    enviar: async (datos, producto) => {
      await this.resource.sendContactDetails(datos);
      return this.hacia('cuentas-comerciales.tyc', { producto, existeTramite: false });
    },
  };

  readonly identidad: Flujo['identidad'] = {
    registro: {},
    // Leaving the form counts as a problem with the document, so the error screen is told the
    // origin 'DNI'. A rejection passes `producto` instead and no origin.
    volverDelFormulario: ({ tramite, reintento }) =>
      this.navigation.go('cuentas-comerciales.biometria-error', { tramite, reintento, origen: 'DNI' }),
    rechazada: (tramite, { producto, reintento }) => this.hacia('cuentas-comerciales.biometria-error', { tramite, producto, reintento }),
    // The next screen is given only after the person has been validated, so a failed request can't
    // lead on to the branch selection.
    validada: () => this.resource.validarPersona().then(() => this.hacia('cuentas-comerciales.seleccion-filial')),
  };

  readonly terminos: Flujo['terminos'] = {
    boton: 'Siguiente',
    adelanta: true,
    oferta: ({ codigo = '', descripcion = '', linkInfo }) => {
      // Texts for a product come from a fixed table. A code without an entry gives undefined, so
      // that product has no offer to show.
      const presentacion = CONST_OBCC.tycConfig[Number(codigo)];
      return presentacion && { ...presentacion, titulo: descripcion, nota: '(*) Sujeto a evaluación crediticia', url: linkInfo };
    },
    abrir: (documento) => {
      // Marked as downloaded only once the file has arrived; the comma expression then hands the
      // path on to the viewer.
      const bajar = () => this.files.getDocumento(documento.nombre).then((path) => ((documento.descargado = true), path));
      // The viewer gets a promise in both cases: a known path is wrapped at once, otherwise the
      // download starts now.
      void this.viewer.show(documento.path ? Promise.resolve(documento.path) : bajar(), OF_DOCUMENT);
    },
    aceptar: async ({ producto, existeTramite }) => {
      await this.resource.documentosOBCC();
      return existeTramite
        ? this.hacia('cuentas-comerciales.seleccion-filial')
        : this.hacia('cuentas-comerciales.captura-dni', { producto });
    },
  };

  readonly domicilio: Flujo['domicilio'] = {
    progreso: 40,
    buscaVacio: true,
    volverDeLaBusqueda: this.hacia('cuentas-comerciales.corroborar-datos'),
    // Only an explicit true accepts the postal code. A reply without `valido` counts as not valid.
    verificar: async (direccion) => (await conRespuesta(this.resource.confirmCP(this.comoDomicilio(direccion)))).valido === true,
    guardar: async (direccion) => {
      const { domicilios, tipoId } = this.datos.verificarData;
      // Type 2 overwrites position 1. From three stored addresses, editing the legal one replaces
      // the second, and the `splice` below removes the third.
      domicilios[tipoId - 1] = this.comoDomicilio(direccion);
      // Only keep the residence and the legal address: the bank may have more.
      domicilios.splice(2);
      return this.hacia('cuentas-comerciales.corroborar-datos');
    },
  };

  readonly filial: Flujo['filial'] = {
    progreso: 15,
    pideUbicacionOtraVez: false,
    // The two requests depend on their order: the branch is confirmed first and validated only if
    // that succeeds.
    confirmar: (filial) => this.resource.confirmSucursalCc(filial).then(() => this.resource.validarSucursalCc()),
  };

  readonly celular: Flujo['celular'] = {
    progreso: 30,
    mesaDeAyuda: true,
    avisaFormato: false,
    envioSinArea: true,
    abreFormulario: true,
    codigo: 'cuentas-comerciales.validacion-celular-codigo',
    modificar: this.resource.modificarTelefonoCc,
    validado: async () => this.hacia('cuentas-comerciales.corroborar-datos'),
  };

  /** Called by the product list: it is part of this flow, but starts a new application. */
  reiniciar(): void {
    // The order of these steps is free, but all four are needed: any one left out would carry
    // contact details, form entries or the old application into the new one.
    this.tramite.terminar();
    this.userContact = contactoVacio();
    this.escrito.clear();
    this.datos = datosVacios();
  }

  /**
   * Called without a number it sends state 1. The branch appointment passes its own code instead.
   */
  rechazar(idEstadoTramite = 1): Promise<unknown> {
    return this.resource.rechazarTramiteCc({ idEstadoTramite });
  }

  private comoDomicilio({
    ciudad,
    calle,
    numero,
    piso,
    depto,
    codigoPostal,
    provincia,
    idProvincia = '',
    adicional,
  }: Direccion): DomicilioComercial {
    // Translates the form's field names into those of the request. `tipoId` comes from the address
    // being edited, not from the form, so it must be set before the address is checked or saved.
    return {
      ciudad,
      calle,
      calleNro: numero,
      callePiso: piso,
      calleDepartamento: depto,
      codigoPostal,
      provinciaCodigo: provincia,
      provinciaId: idProvincia,
      datosAdicionales: adicional,
      tipoId: this.datos.verificarData.tipoId,
    };
  }
}

/**
 * `useExisting` makes `Flujo` and `FlujoComercial` the same object. With `useClass` the shared
 * screens would get a second instance, and their changes would not reach the commercial ones.
 */
@Component({
  selector: 'apertura-comercial',
  imports: [UIView],
  providers: [FlujoComercial, { provide: Flujo, useExisting: FlujoComercial }],
  template: '<ui-view />',
})
export class MarcoComercial {}
