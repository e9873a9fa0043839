import { SETTINGS } from '../../../settings';

/** All screens share the object of a document, so a phone downloads it only once while the application runs. */
export interface Documento {
  desc: string;
  nombre: string;
  descargado?: boolean;
  /** Where the device keeps the downloaded document. */
  path?: string | null;
}

interface Presentacion {
  items: { desc: string; img?: string }[];
  docs: Documento[];
  /** For a company whose first login waits for a signature. */
  docsTyC?: Documento[];
  logo: string;
  logo_empresa: string;
}

const condiciones = (nombre: string): Documento => ({ desc: 'Descargar los términos y condiciones', nombre });
const condicionesDigital = condiciones('terminosCondicionesCuentaCorrienteDigital.pdf');
const comisiones: Documento = { desc: 'Descargar Comisiones', nombre: 'comisionesBancaEmpresa.pdf' };

const beneficios = (asesoramiento: string) =>
  [
    'Cuenta Corriente Sin Cargo durante los primeros 12 meses.',
    asesoramiento,
    'Emisión y Descuentos de ECHEQS y cheques (*).',
    'Depositá Cheques desde tu celular con Cheque Móvil.',
    'Inversiones',
  ].map((desc) => ({ desc }));

/** The keys are the bank's product codes. */
const tycConfig: Partial<Record<string, Presentacion>> = {
  10053000: {
    items: [
      ...beneficios('Asesoramiento personalizado'),
      { desc: 'Cobra con Paxumo y ', img: 'img/modo.svg' },
      { desc: 'Tarjetas Cabal y Visa de Crédito (*)' },
    ],
    docs: [condicionesDigital, { desc: 'Descargar Paxumo', nombre: 'terminosCondicionesCorrienteDigitalPaxumo.pdf' }, comisiones],
    docsTyC: [condiciones('CondicionesAplicablesEmpresa.pdf'), comisiones],
    logo: 'img/ob-cuenta-corriente.svg',
    logo_empresa: 'img/ob-cuenta-corriente_empresa.svg',
  },
  10053002: {
    items: [
      ...beneficios('Asesoramiento especializado en Agronegocios.'),
      { desc: 'Tarjeta AgroCabal con convenios de días libres sin interés. (*)' },
    ],
    docs: [condicionesDigital, comisiones],
    logo: 'img/ob-cuenta-agro.svg',
    logo_empresa: 'img/ob-cuenta-agro_empresa.svg',
  },
};

const SI_PERSISTE =
  'y no es posible avanzar. Verificá que las condiciones de iluminación sean buenas y reintentalo. Si persiste dirigite a una filial para realizar el alta de tu cuenta.';

/** Codes and texts of the account openings. The first login also uses the terms in `tycConfig`. */
export const CONST_OBCC = {
  codigoRechazo: 169,
  codigoRechazoTurnoFilial: 86,
  errorBiometria: {
    OB_62: `Tu prueba de vida no fue exitosa ${SI_PERSISTE} (OB-62)`,
    OB_56: `No pudimos validar la imagen de tu DNI ${SI_PERSISTE} (OB-56)`,
  },
  errorBiometriaOBCA: {
    errorCapturaDNI: { cod: 297, desc: 'Error en lectura de DNI, selecciona salir' },
    errorPruebaVida: { cod: 298, desc: 'Error en prueba de vida, selecciona salir' },
  },
  tycConfig,
  UrlTurnoFilial: `${SETTINGS.publicSiteHost}/turnos`,
};
