import { linkOf } from '../src/platform/link';
import { QR_DEVOLUCION, agenda } from './features/modo/dispositivo';
import { codigos } from './features/qr/codigos';

/**
 * Replaces the phone's functions that a desktop lacks, for `npm start`. In the browser's console, `abrirEnlace('https://…')` simulates a
 * tap on a link to the application.
 */
window.standIns = (platform) => {
  const { app, pages, scanner } = platform;
  platform.contacts = async () => agenda;
  const pregunta = `Texto del código QR: ${[...Object.keys(codigos), QR_DEVOLUCION].join(', ')}`;
  Object.assign(scanner, { available: true });
  scanner.scan = async () => prompt(pregunta, 'CERRADO') ?? Promise.reject(new Error('Nothing was scanned'));
  app.onLink = (follow) => Object.assign(window, { abrirEnlace: Zone.current.wrap((url: string) => follow(linkOf(url)), 'link') });
  pages.share = async (text) => alert(`Compartido:\n\n${text}`);
};
