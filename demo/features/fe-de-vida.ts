/*
 * Serves the proof of life of a single pensioner: a query for the payments and a request that
 * creates the operation, joined by a flag that both handlers share.
 */
import type { FeDeVidaResource as Resource } from '../../src/app/fe-de-vida/fe-de-vida.resource';
import { Api, Bank, dia, refuse } from '../ground';

export function feDeVida(api: Api, bank: Bank): void {
  const jubilada = bank.persona('31100002', 'Ofelia Carrizo', 'Jubilada que debe hacer la fe de vida', {
    respuesta: { fechaPagoANSES: dia(7) },
  });
  const pagosAnses = [
    { numeroBeneficio: '15-0-1234567-0', importe: '412.380,55', fechaPago: dia(7) },
    { numeroBeneficio: '15-5-7654321-0', importe: '198040.10', fechaPago: dia(9) },
  ];
  let feDeVidaRealizada = false;

  // Any other user gets an empty pagos object. The two flags are opposites, so controlarFeDeVida
  // turns false once the other is true.
  api.get<Resource['findPagos']>('/privado/jubiladosYPensionados/findPagos', ({ usuario }) => ({
    pagos: usuario === jubilada ? { pagosAnses, controlarFeDeVida: !feDeVidaRealizada, feDeVidaRealizada } : {},
  }));

  api.post<Resource['aceptarTyC']>('/privado/jubiladosYPensionados/aceptarTyC/s', ({ usuario, body }) => {
    if (usuario !== jubilada) refuse('La Fe de Vida es sólo para jubilados y pensionados.');
    return bank.operaciones.crear(usuario, {
      tipo: 110,
      descripcion: 'FE DE VIDA',
      origen: bank.cuentaPropia(usuario, body.idCuentaOrigen),
      // Creating the operation does not itself touch the flag or the date; both change together
      // when this callback runs.
      alActivar: () => {
        feDeVidaRealizada = true;
        jubilada.respuesta.fechaPagoANSES = null;
      },
    });
  });
}
