/*
 * Issues one-time codes and checks the answers, or checks card data in their place. The codes wait
 * in one map under two kinds of key: a request number for the beneficiary routes, the customer
 * object for the mobile key. A code must therefore be requested before it can be verified. Card
 * checks keep no state and compare with `ficha`. Both kinds of check return one of the two shared
 * answers, `passed` or `refused`.
 */
import type { Hono } from 'hono';
import type { Bank } from './bank';
import { ficha } from './ficha';
import type { Usuario } from './usuarios';

const passed = { errorCode: 0 };
const refused = { errorCode: -1, errorMessage: 'Los datos ingresados son incorrectos.' };

/** The identity challenges: of a beneficiary, by the number of the request, and of a device that wants the mobile key. */
export function autenticacion(api: Hono, bank: Bank): void {
  // Objects are compared by identity as map keys. This works because the session map gives the
  // same customer object on each request.
  const codigos = new Map<number | Usuario, string>();
  const solicitar = (destino: string) => {
    const idSolicitud = bank.nuevoId();
    codigos.set(idSolicitud, bank.enviarCodigo(destino));
    return { errorCode: 0, idSolicitud };
  };
  // Codes are strings and keep their leading zeros: `004217` is not matched by `4217`.
  const verificar = (clave: number | Usuario, codigo: string) => (codigos.get(clave) === codigo ? passed : refused);
  const verificarTarjeta = ({ dni }: Usuario, numero: string, cvv: string, fechaExp: string) => {
    const { tarjeta } = ficha(dni);
    const matches = tarjeta.numero === numero && tarjeta.cvv === cvv && tarjeta.vencimiento.replace('/', '') === fechaExp;
    return matches ? passed : refused;
  };

  api.get('/privado/beneficiario/parametria', (c) => {
    const { celulares, correo, tarjeta } = ficha(bank.usuario(c).dni);
    // The client sees the last four digits of a phone and names it by its id: `3415551234` becomes
    // `****1234`.
    return c.json({
      celularesSeguros: celulares.map(({ id, numero }) => ({ id, areaNumeroOfuscado: `****${numero.slice(-4)}` })),
      correoSeguro: correo,
      tarjetasDebitoActivas: [{ numero: tarjeta.numero }],
      cuentaRegresivaBM: 30,
      validacionConCodigoSeguridad: true,
      tieneByPassActivo: false,
    });
  });
  api.post('/privado/beneficiario/V2/generarSolicitud/sms', async (c) => {
    const { idCelularSeguro } = await c.req.json();
    // Looks among the customer's own phones, so an unknown id sends no code and is answered with
    // `errorCode` -1.
    const celular = ficha(bank.usuario(c).dni).celulares.find(({ id }) => id === idCelularSeguro);
    return c.json(celular ? solicitar(celular.numero) : { errorCode: -1, errorMessage: 'El celular no está habilitado.' });
  });
  api.post('/privado/beneficiario/V2/generarSolicitud/correo', async (c) => c.json(solicitar((await c.req.json()).correo)));
  // One handler serves both channels, because the request number alone finds the code. The pattern
  // leaves out `tarjeta`, which has its own route below.
  api.post('/privado/beneficiario/verificar/:medio{sms|correo}', async (c) => {
    const { idSolicitud, token } = await c.req.json();
    return c.json(verificar(idSolicitud, token));
  });
  api.post('/privado/beneficiario/verificar/tarjeta', async (c) => {
    const { nroTarjeta, __CVV__, fechaExp } = await c.req.json();
    return c.json(verificarTarjeta(bank.usuario(c), nroTarjeta, __CVV__, fechaExp));
  });

  api.get('/privado/claveMovil/solicitarOTPByCorreo', (c) => {
    const usuario = bank.usuario(c);
    // No request number goes back to the client here. A second request overwrites the first code,
    // so just the latest one counts.
    codigos.set(usuario, bank.enviarCodigo(ficha(usuario.dni).correo));
    return c.json({});
  });
  api.post('/privado/claveMovil/validarSolicitudOTP', async (c) => c.json(verificar(bank.usuario(c), (await c.req.json()).otp)));
  api.post('/privado/claveMovil/validarSolicitudTarjetaCabal', async (c) => {
    const { nroTarjeta, cvv, fechaExp } = await c.req.json();
    return c.json(verificarTarjeta(bank.usuario(c), nroTarjeta, cvv, fechaExp));
  });
}
