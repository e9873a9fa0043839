import { readFileSync } from 'node:fs';
import type { Context, Hono } from 'hono';
import type { Bank } from './bank';

/** What the bank tells its customers unasked. */
export function avisos(api: Hono, bank: Bank): void {
  api.get('/privado/notificaciones/getImagenPopup/:id', (c) =>
    c.json({ imagen: { imagenB64: readFileSync('demo/aviso.png').toString('base64') } }),
  );
  api.post('/privado/seguros/popup', (c) => {
    if (bank.usuario(c).respuesta['mostrarPopupSeguros'])
      return c.json({ errorMessage: 'OK', nombreImagen: 'Seguro de hogar', idSeguro: 7 });
    return c.json({ errorMessage: 'Sin oferta' });
  });
  api.post('/privado/seguros/registrarAccionSocio', (c) =>
    c.json({ errorMessage: 'OK', linkAseguradora: 'https://seguros.bancoorvalenta.example' }),
  );
}

/** A picture that says its own name. */
export const imagenAviso = (c: Context) =>
  c.body(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 400"><rect width="360" height="400" fill="#3b3f92"/>
     <text x="180" y="210" text-anchor="middle" font-family="sans-serif" font-size="30" fill="#fff">${c.req.param('nombre')?.replace(/[<&]/g, '')}</text></svg>`,
    200,
    { 'Content-Type': 'image/svg+xml' },
  );

/** Goes into the login answer of a customer to whom the bank has things to show. */
export const ofertasDelBanco = {
  mostrarPopupSeguros: true,
  avisos: {
    nombre: 'verano',
    activo: true,
    imagenes: [
      { orden: 2, url: 'Pagá con QR' },
      { orden: 1, url: 'Llegó el verano' },
    ],
  },
};

/** Goes into that of one to whom it has things to say. */
export const avisosDelBanco = {
  notificaciones: [
    notificacion(1, 'saldos', 'novedad', 'Ya podés pagar tus servicios desde el inicio.', 2),
    notificacion(2, 'saldos', 'alerta', 'El domingo de 2 a 6 no vas a poder operar.', 1),
    notificacion(3, 'saldos', 'popup', 'Semana de descuentos', 3),
    notificacion(4, 'transferencias', 'error', 'Las transferencias inmediatas están demoradas.', 1),
  ],
};

function notificacion(id: number, codigoComponente: string, businessId: string, descripcion: string, prioridad: number) {
  return { id, codigoComponente, descripcion, titulo: descripcion, periodicidad: 2, tipoNotificacion: { businessId, prioridad } };
}
