/*
 * Sets up account opening in the demo bank: it publishes the test data as notes, has the other
 * modules register their routes, and adds the contact, phone and one-time code routes. Requests
 * reach their procedure through `tramiteDe`, which reads the token and can check the order of
 * steps. The phone and the code stay on that procedure between requests.
 */
import type { OnBoardingResource as R } from '../../../src/app/apertura/onboarding.resource';
import { Api, Bank, stateOf } from '../../ground';
import { catalogos } from './catalogos';
import { comercial } from './comercial';
import { HISTORIAS, RECHAZADOS } from './historias';
import { individual } from './individual';
import { anotar, corregir, tramiteDe } from './tramites';

/** Settings that tests can change. */
export const ajustes = stateOf<Bank, { onboardingHabilitado: boolean; segundosProximoOTP: number }>(() => ({
  onboardingHabilitado: true,
  segundosProximoOTP: 30,
}));

/** Account opening before login. The CUIT decides what happens; the bank ignores the pictures. */
export function apertura(api: Api, bank: Bank): void {
  for (const [cuit, { muestra }] of HISTORIAS) bank.notas.push(`CUIT ${cuit}  ${muestra}`);
  const { calle, codigoPostal, empleador, clave } = RECHAZADOS;
  bank.notas.push(`Rechaza la calle ${calle}, el código postal ${codigoPostal}, el empleador ${empleador} y la clave ${clave}`);
  bank.notas.push('Domicilios para buscar: Cochabamba, Villa Elisa, Camino Real, Los Aromos, Belgrano');

  catalogos(api);
  individual(api, bank);
  comercial(api, bank);

  // Reads the setting on each request, so a change by a test takes effect at once.
  api.get('/publico/cortedecontrol', () => ({ onboardingHabilitado: ajustes(bank).onboardingHabilitado }));
  // `void` drops the procedure from the answer; the call remains because it refuses an unknown or
  // replaced token.
  for (const path of ['eventoTramite', 'biometria/contacto']) api.post(`/onbording/alta/${path}`, ({ c }) => void tramiteDe(bank, c));

  for (const path of ['alta/contacto-validacion-CA', 'cuentacorriente/datos/contacto']) {
    api.post<R['sendContactDetails']>(`/onbording/${path}`, (pedido) => {
      tramiteDe(bank, pedido.c).celular = `${pedido.body.codigoArea}${pedido.body.numeroCelular}`;
      return anotar(bank, 'contacto')(pedido);
    });
  }
  for (const flujo of ['alta', 'cuentacorriente']) {
    // `tramiteDe` either throws or returns an object, so a request in order gets the empty list.
    api.get(`/onbording/${flujo}/tramite/validar/sucursal`, ({ c }) => tramiteDe(bank, c, 'celular') && []);
    api.post<R['modificarTelefonoCa']>(`/onbording/${flujo}/datos/telefono`, ({ c, body }) => {
      tramiteDe(bank, c, 'celular').celular = `${body.codigoArea}${body.numeroCelular}`;
    });
  }

  api.get<R['getConfigOTP']>('/onbording/cuentacorriente/datos/parametros/otp', () => ({
    segundosProximoOTP: ajustes(bank).segundosProximoOTP,
  }));
  api.get('/onbording/alta/generar-otp', ({ c }) => {
    // The steps before `celular` include `contacto`, which stored the phone; hence the `!` below.
    const tramite = tramiteDe(bank, c, 'celular');
    tramite.codigo = bank.enviarCodigo(tramite.celular!, 4);
  });
  api.post<R['validateOTP']>('/onbording/alta/validar-otp', (pedido) =>
    pedido.body.otp === tramiteDe(bank, pedido.c).codigo ? anotar(bank, 'celular')(pedido) : corregir('El código ingresado es incorrecto.'),
  );
}
