/*
 * Plays the application for a business account, from the tax number to the final state. Starting
 * one returns a `jwt`; later routes find the application again with `tramiteDe` and name the step
 * they belong to, and `anotar` builds the handlers of steps that need nothing else. What an
 * applicant meets depends on the `historiaDe` the number, except that a finished application is
 * remembered in `abiertas`. The state routes at the end read both.
 */
import type { OnBoardingResource as R } from '../../../src/app/apertura/onboarding.resource';
import { Api, Bank } from '../../ground';
import { abrirVerificacion, exigirVerificacion } from '../identidad-externa';
import { APROBADA, RECHAZADOS, SIN_TRAMITE } from './historias';
import { SOLICITANTE, abrir, anotar, historiaDe, tramiteDe } from './tramites';

const CC = '/onbording/cuentacorriente';

const domicilios = [
  { calle: 'AV. DE LOS MOLINOS', calleNro: '1250', callePiso: '4', calleDepartamento: 'B', ciudad: 'ROSARIO', codigoPostal: '2000', provinciaCodigo: 'SANTA FE', provinciaId: 'S' },
  { calle: 'URQUIZA', calleNro: '880', ciudad: 'PARANÁ', codigoPostal: '3100', provinciaCodigo: 'ENTRE RÍOS', provinciaId: 'E' },
]; // prettier-ignore

export function comercial(api: Api, bank: Bank): void {
  // Finished applications by tax number. They take precedence over the prepared history, so a
  // finished one shows the state of `APROBADA`.
  const abiertas = new Set<string>();
  const estadoDe = (cuit: string) => (abiertas.has(cuit) ? APROBADA : historiaDe(cuit)).estado;

  api.get<R['getProductos']>(`${CC}/productos`, () => [
    { id: 11, codigo: 10053000, tipo: 'CC', descripcion: 'Cuenta Corriente Comercial', linkInfo: '/sitio/cuenta-corriente' },
    { id: 12, codigo: 10053002, tipo: 'CC', descripcion: 'Cuenta Corriente Agro', linkInfo: '/sitio/cuenta-corriente' },
  ]);
  api.page('/sitio/cuenta-corriente', (c) => c.html('<h1>Cuentas corrientes</h1>'));

  api.post<R['validateCUITCc']>(`${CC}/v2/iniciar`, ({ body: { cuit } }) => {
    // The message is tested first and ends the matter even if an application is pending. A pending
    // one is offered for resumption without a `jwt`; otherwise a new one is opened.
    const { mensaje, pendiente } = historiaDe(cuit);
    if (mensaje) return { mensaje };
    return pendiente
      ? { nuevoTramite: false, retomarTramite: true, tramite: {} }
      : { jwt: abrir(bank, 'comercial', cuit), nuevoTramite: true };
  });
  api.get(`${CC}/datos/documentos`, anotar(bank, 'terminos'));

  // `tramiteDe` returns an object, so `&&` passes on the right side: the application is looked up
  // first and the verification data are the answer.
  api.get<R['getBiometriaData']>(`${CC}/datos/biometria`, ({ c }) => tramiteDe(bank, c, 'identidad') && abrirVerificacion(bank));
  api.post<R['validarTokenVeritran']>(`${CC}/validarTokenVeritran`, (pedido) => {
    // Has to throw on a failed verification, since nothing else keeps the next line from recording
    // the step. `anotar` returns a handler, which is called here with the same request.
    exigirVerificacion(bank, pedido.body);
    return anotar(bank, 'identidad')(pedido);
  });
  // `void` drops the application object, so that it isn't sent to the client.
  api.get(`${CC}/tramite/validar`, ({ c }) => void tramiteDe(bank, c, 'sucursal'));
  api.post(`${CC}/datos/sucursal`, anotar(bank, 'sucursal'));

  api.get<R['getDatosPersonaCc']>(`${CC}/datos/persona`, ({ c }) => tramiteDe(bank, c, 'domicilio') && SOLICITANTE);
  // The second address goes only to applicants whose history has `dosDomicilios`.
  api.get<R['getDomiciliosCc']>(`${CC}/domicilios`, ({ c }) =>
    domicilios.slice(0, tramiteDe(bank, c, 'domicilio').historia.dosDomicilios ? 2 : 1),
  );
  // One postal code, that of `RECHAZADOS`, is reported as invalid, to show the client's refusal
  // path.
  api.post<R['confirmCP']>(
    `${CC}/domicilio/validacion`,
    ({ c, body }) => tramiteDe(bank, c, 'domicilio') && { valido: body.codigoPostal !== RECHAZADOS.codigoPostal },
  );
  api.post(`${CC}/datos/domicilios`, anotar(bank, 'domicilio'));
  api.post(`${CC}/datos/pep`, ({ c }) => void tramiteDe(bank, c, 'ocupacion'));
  api.get<R['getCiiuInfoCc']>(`${CC}/datos/ciiu`, ({ c }) => ({ ciiu: tramiteDe(bank, c, 'ocupacion').historia.ciiu }));
  api.post(`${CC}/datos/infoLaboral`, anotar(bank, 'ocupacion'));
  api.post(`${CC}/suscribirRevista`, anotar(bank, 'revista'));

  api.get<R['finalizarTramite']>(`${CC}/tramite/finalizar`, ({ c }) => {
    // The lookup with the step `fin` runs before the number is added, so an error there leaves the
    // state as it was.
    abiertas.add(tramiteDe(bank, c, 'fin').cuit);
    return {
      mensaje: { titulo: '¡Recibimos tu solicitud!', mensaje: 'Podés seguirla desde <b>Ver estado</b>.' },
      apartados: [
        {
          icono: 'icon ion-email',
          mensaje: 'Te escribiremos pronto. Mientras tanto, <a href="https://www.bancoorvalenta.example">conocé el banco</a>.',
        },
      ],
    };
  });
  // Empties the record of steps but leaves the application itself in place.
  api.post(`${CC}/tramite/rechazar`, ({ c }) => tramiteDe(bank, c).hechos.clear());

  api.post<R['estadoTramiteCUIT']>(`${CC}/v2/tramite/verificacion/vigente`, ({ body: { cuit } }) => {
    // A number with neither a finished application nor a state in its history gets a null `jwt`
    // and the message of `SIN_TRAMITE`.
    if (!estadoDe(cuit)) return { jwt: null, mensaje: SIN_TRAMITE.estado };
    // Verification data are added for a reserved history only; otherwise the field is `undefined`
    // and is absent from the JSON.
    return { jwt: abrir(bank, 'consulta', cuit), datosBiometria: historiaDe(cuit).reservado ? abrirVerificacion(bank) : undefined };
  });
  api.get<R['estadoTramiteDetalle']>(`${CC}/tramite/estado`, ({ c }) => {
    const { cuit, historia } = tramiteDe(bank, c);
    // The result isn't used: this second lookup, with the step `fin`, can hold back the state of a
    // reserved history only by throwing.
    if (historia.reservado) tramiteDe(bank, c, 'fin');
    return estadoDe(cuit);
  });
  api.get(`${CC}/chat/hash`, () => ({ department: 3, hashKey: 'apertura' }));
}
