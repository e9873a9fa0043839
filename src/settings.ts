/**
 * The settings of a build. As they stand, the application talks to the host that serves it, which is what the
 * demonstration bank needs; a build for customers fills in the bank's own hosts, keys and store pages.
 */
export const SETTINGS = {
  /** Scheme and host without a final slash; empty for the host that serves the application. */
  backendHost: '',
  tokenServerHost: '',
  helpDeskHost: '/chat',
  /** The mobile banking site, as the help desk's chat knows it. */
  mobileSiteHost: 'movil.bancoorvalenta.example',
  /** The internet banking site, as the chat for account openings knows it. */
  internetBankingHost: 'bancainternet.bancoorvalenta.example',
  publicSiteHost: 'https://www.bancoorvalenta.example',
  /** The pages linked in the declaration for the subscription of a fund. */
  investorPages: {
    protectionCode: 'https://www.bancoorvalenta.example/inversiones/proteccion-al-inversor',
    commissions: 'https://www.bancoorvalenta.example/comisiones',
  },
  /** The interbank wallet network's public site. */
  modoHost: 'https://promociones.modo.example',
  /** The social network on which customers post an account's data or a benefit from a browser. */
  postHost: 'https://publicaciones.example',
  /** The page that lists the ATMs where cash can be withdrawn without a card. */
  dinvexaAtmsPage: 'https://cajeros.dinvexa.example',
  /** Opens a chat with the number that follows. */
  whatsappHost: 'https://wa.me',
  benefitsHost: 'https://beneficios.bancoorvalenta.example',
  /** The places service that suggests addresses; empty for the host that serves the application. */
  mapsHost: '',
  /** Link at the end of a post about a benefit. */
  benefitsShortLink: 'https://orvalenta.example/b',
  airlineSite: 'https://www.aerolineas.example',
  rafflePage: 'https://www.cabal.example/promocion',
  termsPage: 'https://www.bancoorvalenta.example/terminos-y-condiciones',
  mapsKey: '',
  staticMapHost: 'https://mapas.bancoorvalenta.example',
  staticMapKey: '',
  collector: { host: '', logHost: '', customerId: '', brandCode: '' },
  /** Store pages of this application, and of the bank's newer one for persons. */
  stores: {
    windows: 'https://tienda-windows.example/orvalenta-movil',
    ios: 'https://tienda-ios.example/orvalenta-movil',
    android: 'https://tienda-android.example/orvalenta-movil',
    iosDigital: 'https://tienda-ios.example/banca-orvalenta',
    androidDigital: 'https://tienda-android.example/banca-orvalenta',
  },
  /** Hosts whose links open the application: the accounts home, and a payment request of the MODO wallet. */
  links: { openHome: 'app.bancoorvalenta.example', vexomodo: 'modo.bancoorvalenta.example' },
  /** For the account openings: external pages, the example of an e-mail address, and the magazine that they offer. */
  apertura: {
    resolucionPep: 'https://normativa.example/resolucion-uif-134-2018',
    uif: 'https://www.uif.example',
    emailEjemplo: 'nombre@correo.com',
    revista: { nombre: 'Gaceta del Surco', editor: 'Instituto Cooperativo del Litoral', sitio: 'https://www.gacetadelsurco.example' },
  },
  callCentrePhone: '0810 555 0100',
  /** For questions about credit cards, at any hour. */
  cardServicePhone: '0810 555 0105',
  /** Phone numbers shown on the help screens. */
  phones: {
    persons: '0810 555 0101',
    personsPassword: '0810 555 0102',
    companyPassword: '0810 555 0103',
    companyHelpDesk: '0800 555 0106',
    companyBlocked: '0810 555 0104',
  },
  /** E-mail address to which a company writes to unblock a password. */
  internetBankingMailbox: 'bancainternet@bancoorvalenta.example',
  /** How long a session lasts, in seconds, whatever the customer does. */
  sessionLength: 1800,
  /** Local mail domains that the e-mail suggester knows besides the worldwide ones. */
  mailDomains: [
    'bancoorvalenta.example', 'arnet.com.ar', 'ciudad.com.ar', 'fibertel.com.ar', 'gmail.com.ar', 'hotmail.com.ar', 'live.com.ar',
    'outlook.com.ar', 'speedy.com.ar', 'telecentro.com.ar', 'uolsinectis.com.ar', 'yahoo.com.ar',
  ], // prettier-ignore
  /** Address of an extra script for the login screen and the accounts home, in browsers only. It must be on the application's own host. */
  pageScript: '',
};
