/*
 * Prepares notices, pop-ups and insurance offers, mainly by registering test persons whose login
 * answer carries the flags for them. For a user with `aviso`, the hook in `alIngresar` announces a
 * pop-up at login, and `getPopup` then delivers its picture and target. The insurance route reads
 * its flags from the same `respuesta` object, so that login and offer agree.
 */
import { readFileSync } from 'node:fs';
import type { AdhesionService as Adhesion } from '../../src/app/adhesion';
import type { SegurosResource as Seguros } from '../../src/app/seguros/seguros.resource';
import { Api, Bank, imagen, refuse } from '../ground';

/** The notices and offers that the bank shows after a login. */
export function avisos(api: Api, bank: Bank): void {
  const notificaciones = [
    notificacion(1, 'saldos', 'novedad', 'Ya podés pagar tus servicios desde el inicio.', 2),
    notificacion(2, 'saldos', 'alerta', 'El domingo de 2 a 6 no vas a poder operar.', 1),
    notificacion(3, 'saldos', 'popup', 'Semana de descuentos', 3),
    notificacion(4, 'transferencias', 'error', 'Las transferencias inmediatas están demoradas.', 1),
  ];
  // The array runs against `orden`, so a screen that ignores `orden` shows the pictures the wrong
  // way round.
  const imagenes = [
    { orden: 2, url: 'Pagá con QR' },
    { orden: 1, url: 'Llegó el verano' },
  ];
  bank.persona('31000004', 'Tania Wilde', 'Avisos del banco', { respuesta: { notificaciones } });
  bank.persona('31000005', 'Ulises Yáñez', 'Oferta de un seguro y novedades', {
    respuesta: { mostrarPopupSeguros: true, avisos: { nombre: 'verano', activo: true, imagenes } },
  });

  bank.persona('31100011', 'Amalia Roldán', 'Aviso que lleva a una página', { aviso: 'https://www.bancoorvalenta.example/nueva-app' });
  bank.persona('31100012', 'Benito Sáenz', 'Aviso que lleva a una pantalla', { aviso: 'banca.resumen.inicio' });
  bank.persona('31100013', 'Celina Tapia', 'Aviso que sólo se cierra', { aviso: '' });
  // Tests for `undefined`, as `getPopup` does, so a user for whom the login announces a pop-up
  // also receives one there.
  bank.alIngresar.push(({ aviso }) => (aviso === undefined ? {} : { tienePopup: true }));
  bank.persona('31100014', 'Darío Urquiza', 'Versión desactualizada (en el teléfono)', { respuesta: { actualizaVersion: true } });
  // The contact form only appears if the login opens the home screen directly. With the usual `tipo` 1 in the login answer, another
  // screen opens first.
  bank.persona('31100015', 'Emilia Varela', 'Debe completar sus datos de contacto', {
    respuesta: { tipo: undefined, solicitarDatosContacto: true, datosContacto: { codAreaCelular: '11' } },
  });
  bank.habituales.elena.respuesta.existeCampaniaVigente = true;
  const sinOferta = bank.persona('31100016', 'Fabián Zapata', 'Sin oferta de seguros', { respuesta: { existeCampaniaVigente: true } });

  // Resolves the picture beside this module, whatever the working directory, and reads it anew on
  // each call.
  const png = () => readFileSync(new URL('aviso.png', import.meta.url)).toString('base64');
  api.get('/privado/notificaciones/getImagenPopup/:id', () => ({ imagen: { imagenB64: png() } }));
  api.get<Adhesion['obtenerPopup']>('/privado/adherentes/getPopup', ({ usuario }) => {
    const url = usuario.aviso;
    return url === undefined ? {} : { clavesExternasPopupDTO: { id: 1, businessPk: `migracion-${usuario.dni}`, imagen: png(), url } };
  });
  api.post('/privado/seguros/popup', ({ usuario, body }) => {
    // Must come before the flag is read: this user's `existeCampaniaVigente` is true and would
    // otherwise produce an offer.
    if (usuario === sinOferta) refuse('Por el momento no tenemos un seguro para ofrecerte.');
    // A body with `componente` asks about the campaign, one without it about the pop-up. The
    // person with `mostrarPopupSeguros` above therefore gets the offer when `componente` is
    // absent.
    const hayOferta = usuario.respuesta[body['componente'] ? 'existeCampaniaVigente' : 'mostrarPopupSeguros'];
    return hayOferta ? { errorMessage: 'OK', nombreImagen: 'Seguro de hogar', idSeguro: 7 } : { errorMessage: 'Sin oferta' };
  });
  api.post<Seguros['registrarSocios']>('/privado/seguros/registrarAccionSocio', () => ({
    errorMessage: 'OK',
    linkAseguradora: 'https://seguros.bancoorvalenta.example',
  }));
  api.page('/avisos/:nombre', (c) => imagen(c.req.param('nombre')!));
}

function notificacion(id: number, codigoComponente: string, businessId: string, descripcion: string, prioridad: number) {
  // Odd ids get the number 2 and even ids the string `'2'`, so the application meets both forms.
  const periodicidad = id % 2 ? 2 : '2';
  return { id, codigoComponente, descripcion, titulo: descripcion, periodicidad, tipoNotificacion: { businessId, prioridad } };
}
