import { readFileSync } from 'node:fs';
import type { SegurosResource as Seguros } from '../../src/app/seguros/seguros.resource';
import { Api, Bank, imagen } from '../ground';

/** What the bank tells its customers unasked. */
export function avisos(api: Api, bank: Bank): void {
  const notificaciones = [
    notificacion(1, 'saldos', 'novedad', 'Ya podés pagar tus servicios desde el inicio.', 2),
    notificacion(2, 'saldos', 'alerta', 'El domingo de 2 a 6 no vas a poder operar.', 1),
    notificacion(3, 'saldos', 'popup', 'Semana de descuentos', 3),
    notificacion(4, 'transferencias', 'error', 'Las transferencias inmediatas están demoradas.', 1),
  ];
  const imagenes = [
    { orden: 2, url: 'Pagá con QR' },
    { orden: 1, url: 'Llegó el verano' },
  ];
  bank.persona('31000004', 'Tania Wilde', 'Avisos del banco', { respuesta: { notificaciones } });
  bank.persona('31000005', 'Ulises Yáñez', 'Oferta de un seguro y novedades', {
    respuesta: { mostrarPopupSeguros: true, avisos: { nombre: 'verano', activo: true, imagenes } },
  });

  api.get('/privado/notificaciones/getImagenPopup/:id', () => ({
    imagen: { imagenB64: readFileSync(new URL('aviso.png', import.meta.url)).toString('base64') },
  }));
  api.post('/privado/seguros/popup', ({ usuario }) =>
    usuario.respuesta.mostrarPopupSeguros
      ? { errorMessage: 'OK', nombreImagen: 'Seguro de hogar', idSeguro: 7 }
      : { errorMessage: 'Sin oferta' },
  );
  api.post<Seguros['registrarSocios']>('/privado/seguros/registrarAccionSocio', () => ({
    errorMessage: 'OK',
    linkAseguradora: 'https://seguros.bancoorvalenta.example',
  }));
  api.page('/avisos/:nombre', (c) => imagen(c.req.param('nombre')!));
}

function notificacion(id: number, codigoComponente: string, businessId: string, descripcion: string, prioridad: number) {
  const periodicidad = id % 2 ? 2 : '2';
  return { id, codigoComponente, descripcion, titulo: descripcion, periodicidad, tipoNotificacion: { businessId, prioridad } };
}
