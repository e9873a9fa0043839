import { linkOf } from '../src/platform/link';

/**
 * What a desktop lacks, for `npm start`. In the browser's console, `abrirEnlace('https://…')` is a tap on one of the
 * bank's links in another application.
 */
window.standIns = ({ app, pages }) => {
  app.onLink = (follow) => Object.assign(window, { abrirEnlace: Zone.current.wrap((url: string) => follow(linkOf(url)), 'link') });
  pages.share = async (text) => alert(`Compartido:\n\n${text}`);
};
