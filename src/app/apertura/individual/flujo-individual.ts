/*
 * Defines the route through the opening of an individual account: for each shared step, its
 * settings, the requests it sends and the screen that follows. Steps return a `Destino`, a move
 * that is carried out later, so requests are awaited before the move is handed over. The chosen
 * product lives in the session, and the document retries live in `leerDni` on this instance.
 * `MarcoIndividual` provides one instance for the screens drawn inside it.
 */
import { Component, Injectable, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import { Platform } from '../../../platform/platform';
import type { Tramite } from '../../shared/biometria/biometria.resource';
import { DocumentService } from '../../shared/files/document.service';
import { itemsDe } from '../../shared/list/listas';
import type { DomicilioIndividual, ParamsDatos, Producto, Solicitante } from '../apertura.model';
import { Destino, Flujo } from '../flujo';
import { conRespuesta } from '../onboarding.resource';
import { ofertaDe } from './ofertas';

@Injectable()
export class FlujoIndividual extends Flujo {
  private readonly session = inject(Platform).session;
  private readonly documents = inject(DocumentService);
  /**
   * Stays above the step objects, which copy its value while the fields are being initialised.
   */
  private readonly atras = () => this.navigation.back();

  readonly raiz = 'cuenta-gratuita-universal';
  readonly tipoCuenta = 'CAJA_AHORRO';
  readonly error = { boton: 'Salir', derivaAFilial: true };
  /** How often the document was read again, and the result of the last failed reading. */
  readonly leerDni = { intento: 0, tramite: {} as Tramite };

  readonly contacto: Flujo['contacto'] = {
    etiquetaCuit: 'Número de CUIT/CUIL',
    cuitInvalido: 'El CUIT ingresado no contiene el formato válido. Verificá el mismo y reintentalo.',
    eventoPep: { codigo: 'OBCA_AYUDA_PEP', componente: 'OBCA' },
    consulta: 'validateCuitOBCA',
    impedimento: () => undefined,
    enviar: async (datos) => {
      await this.resource.sendContactDetailsOBCA(datos);
      return this.hacia('cuenta-gratuita-universal.captura-dni');
    },
  };

  readonly identidad: Flujo['identidad'] = {
    registro: { progreso: 15, volver: this.atras },
    volverDelFormulario: this.hacia('cuenta-gratuita-universal.captura-dni-error'),
    rechazada: (tramite) => this.hacia('cuenta-gratuita-universal.prueba-vida-error', { tramite }),
    validada: async () => {
      const user = await conRespuesta(this.resource.validarTramite());
      const productos = itemsDe(user.productos);
      // One product skips the choice: it is stored and followed straight to the terms or the
      // existing accounts. With none or several the choice screen opens, and for none it shows its
      // empty message.
      return productos.length === 1 ? this.elegir(productos[0], user) : this.hacia('cuenta-gratuita-universal.elegir-producto', { user });
    },
  };

  readonly terminos: Flujo['terminos'] = {
    boton: 'Comenzar',
    volver: this.atras,
    adelanta: false,
    oferta: ofertaDe,
    abrir: ({ nombre }) => void this.documents.download(nombre),
    aceptar: async ({ user, producto = {} }) => {
      // The order matters: the product is registered before the documents are requested, and a
      // failure in either keeps the flow from moving on.
      await this.resource.altaProducto(producto);
      await this.resource.documentosOBCA();
      return this.hacia('cuenta-gratuita-universal.corroborar-datos', { user, producto });
    },
  };

  readonly domicilio: Flujo['domicilio'] = {
    progreso: 30,
    buscaVacio: false,
    volverDeLaBusqueda: this.atras,
    guardar: ({ ciudad, calle, numero, piso, depto, adicional, codigoPostal, provincia, idProvincia }, params) => {
      const comun = { ciudad, calle, calleNro: numero, callePiso: piso, calleDto: depto, datosAdicionales: adicional };
      // With an `idProvincia` the postal code is sent as a number, so '1425' becomes 1425, and the
      // province goes by id. Without one the postal code is passed on as received, and the
      // province goes in `pciaCod` with a blank id.
      const origen = idProvincia
        ? { domAutocompletado: false, codPos: Number(codigoPostal), idProvincia }
        : { domAutocompletado: true, codPos: codigoPostal, pciaCod: provincia, idProvincia: '' };
      return this.confirmarDomicilio({ conservaInfoRenaper: false, ...comun, ...origen }, params);
    },
  };

  readonly filial: Flujo['filial'] = {
    progreso: 60,
    pideUbicacionOtraVez: true,
    // The validation takes no argument, so it has to wait until the branch has been posted. Either
    // request failing rejects the step.
    confirmar: (filial, id) =>
      this.resource.confirmSubsidiary({ id, ...filial, idTramite: null }).then(() => this.resource.validateSubsidiary()),
  };

  readonly celular: Flujo['celular'] = {
    progreso: 75,
    mesaDeAyuda: false,
    avisaFormato: true,
    envioSinArea: false,
    abreFormulario: false,
    codigo: 'cuenta-gratuita-universal.validacion-celular-cod',
    modificar: this.resource.modificarTelefonoCa,
    tarjetas: this.resource.getTarjetasOBCA,
    validado: async (tarjetas) => {
      // Comparing with true turns a missing flag into false, which later leads to setting a
      // password.
      const existeAdh = (await conRespuesta(this.resource.existeAdherente())).existeAdherente === true;
      // No active cards, or no answer about them, means there is nothing to choose and the flow
      // ends here. Otherwise `existeAdh` travels with the cards so that the card screen need not
      // ask again.
      if (!itemsDe(tarjetas?.listaTarjetas).length) return this.terminar(existeAdh);
      return this.hacia('cuenta-gratuita-universal.tarjetas-existentes', { tarjetas, existeAdh });
    },
  };

  get productoOB(): Producto {
    // The empty object lets screens read fields without a null check, but `id` and `codigo` are
    // then undefined.
    return this.session.get<Producto>('productoOB') ?? {};
  }

  elegir(producto: Producto, user: Solicitante): Destino {
    // Stored before the destination is built, because the existing-accounts screens take
    // `productoOB` from the session as they are created.
    this.session.set('productoOB', producto);
    if (itemsDe(user.cuentas).length) return this.hacia('cuenta-gratuita-universal.cuentas-existentes', { data: user });
    return this.hacia('cuenta-gratuita-universal.tyc', { user, producto });
  }

  async confirmarDomicilio(domicilio: DomicilioIndividual, params: ParamsDatos): Promise<Destino> {
    // Marital status and CUIL from `params.user` go in the same body as the address. They are
    // spread last, so they would win over an address field of the same name. The same `params`
    // then move on, since the job data screen needs the CUIL and the product.
    await this.resource.confirmAddress({ ...domicilio, ...params.user });
    return this.hacia('cuenta-gratuita-universal.datos-laborales', params);
  }

  /** A customer who already has a login (`existeAdherente`) keeps its password, so the account is opened with an empty one. */
  async terminar(existeAdh?: boolean): Promise<Destino> {
    // Without a login the account is not opened yet; the customer first goes to the password
    // screens. With one, the opening request runs here, and its answer is awaited before the
    // status screen's destination is built.
    if (!existeAdh) return this.hacia('cuenta-gratuita-universal.establecer-clave-info');
    return this.hacia('cuenta-gratuita-universal.estado-cuenta', {
      infoCuenta: await this.resource.confirmPassword({ contrasenaKXT: '' }),
    });
  }
}

/**
 * `useExisting` makes both tokens give the same object. With `useClass` a step injecting `Flujo`
 * would get a second instance, with its own `leerDni` count.
 */
@Component({
  selector: 'apertura-individual',
  imports: [UIView],
  providers: [FlujoIndividual, { provide: Flujo, useExisting: FlujoIndividual }],
  template: '<ui-view />',
})
export class MarcoIndividual {}
