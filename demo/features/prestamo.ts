/*
 * Offers preapproved loans in three steps: the lines open to a user, the instalment plans for an
 * amount, and the request itself. No quote is stored between the steps. The last one calculates
 * the plans again with `opciones` and compares the instalment sent by the client, so both steps
 * must keep using the same formula.
 */
import type { OpcionDePago, PrestamoResource as Prestamos, Propuesta } from '../../src/app/prestamo/prestamo.resource';
import { Api, Bank, Usuario, formatCents, refuse, toCents } from '../ground';

const PERSONAL = {
  idPropuesta: 11,
  montoMinimo: 10_000,
  montoMaximo: 900_000,
  cantidadMaximaCuotas: 24,
  descripcionCampania: 'Línea personal',
};
/**
 * The limits are text here and numbers in `PERSONAL`, so code that reads them must convert first,
 * as `toCents` and `Number` do below.
 */
const HOGAR = {
  idPropuesta: 12,
  montoMinimo: '50000',
  montoMaximo: '1500000',
  cantidadMaximaCuotas: 36,
  descripcionCampania: 'Mejoras del hogar',
};

/** All instalments of a plan are equal (French system), so the bank can check that instalment and amount belong together. */
function opciones({ cantidadMaximaCuotas = 0 }: Propuesta, centavos: number): OpcionDePago[] {
  // A line without a maximum offers no plans, because the default is 0. A maximum of 24 leaves 6,
  // 12 and 24.
  return [6, 12, 24, 36]
    .filter((cuotas) => cuotas <= cantidadMaximaCuotas)
    .map((cantidadCuotas) => {
      // The monthly rate is a fraction that grows with the term: 0.0325 for 12 instalments, 0.035
      // for 24.
      const mensual = 0.03 + cantidadCuotas / 4800;
      // Borrows the money format for percentages: 0.035 becomes 350 "cents", which reads as 3.50.
      const porciento = (tasa: number) => formatCents(Math.round(tasa * 10_000));
      const anual = (1 + mensual) ** 12 - 1;
      // The instalment is amount × rate / (1 − (1 + rate)^−n), rounded to a cent. An amount of
      // 100,000 in 12 instalments costs roughly 10,197 each.
      return {
        cantidadCuotas,
        importeCuota: formatCents(Math.round((centavos * mensual) / (1 - (1 + mensual) ** -cantidadCuotas))),
        tasaNominalAnual: porciento(mensual * 12),
        tasaEfectivaAnual: porciento(anual),
        tasaEfectivaMensual: porciento(mensual),
        costoFinancieroTotalSinIVA: porciento(anual + 0.02),
        costoFinancieroTotalConIVA: porciento((anual + 0.02) * 1.21),
        tipoTasa: 'F',
      };
    });
}

export function prestamo(api: Api, bank: Bank): void {
  bank.permitir({ solPrestamosOnLine: ['ingresar'] });
  const conVarias = bank.persona('32300001', 'Olga Ferro', 'Un aviso lleva a sus dos líneas de préstamo', {
    aviso: 'banca.prestamo.solicitud',
  });
  const sinNinguna = bank.persona('32300002', 'Pablo Godoy', 'Un aviso lleva a un préstamo que no tiene', {
    aviso: 'banca.prestamo.solicitud',
  });
  // Compares user objects by identity, so the two special users must be the very objects that
  // `bank.persona` returned. Other users get the personal line.
  const propuestas = (usuario: Usuario): Propuesta[] =>
    usuario === conVarias ? [PERSONAL, HOGAR] : usuario === sinNinguna ? [] : [PERSONAL];
  // Strict comparison: the id has to arrive as the number 11, not as the text '11'.
  const propuesta = (usuario: Usuario, id: unknown) =>
    propuestas(usuario).find(({ idPropuesta }) => idPropuesta === id) ?? refuse('La propuesta no existe.');

  api.post<Prestamos['getPropuesta']>('/privado/prestamos/getPropuesta', ({ usuario }) => ({
    horaCorte: '15:00',
    propuesta: { propuestas: propuestas(usuario) },
    errorMessage: usuario === sinNinguna ? 'No tenés un préstamo preacordado.' : undefined,
  }));

  api.post<Prestamos['getPosibilidadDePago']>('/privado/prestamos/getPosibilidadDePago', ({ usuario, body }) => {
    const linea = propuesta(usuario, body.idPropuesta);
    // In this request `montoMaximo` carries the amount asked for, not a limit.
    const monto = toCents(body.montoMaximo);
    // Both limits are inclusive. Outside them the answer has null options and an explanation, and
    // is not a refusal.
    if (monto < toCents(linea.montoMinimo) || monto > toCents(linea.montoMaximo)) {
      return { posibilidadDePagoDTO: { opciones: null, descripcion: 'El monto está fuera de los límites de la línea.' } };
    }
    // The first peso account, or undefined when the user has none.
    const idcuenta = usuario.cuentas.find(({ moneda }) => moneda === '1')?.id;
    return { posibilidadDePagoDTO: { opciones: opciones(linea, monto), montoMaximo: Number(linea.montoMaximo), idcuenta } };
  });

  api.post<Prestamos['solicitarProducto']>('/privado/prestamos/solicitarProducto/:conFirma', ({ usuario, body, params }) => {
    const importe = toCents(body.monto);
    const opcion = opciones(propuesta(usuario, body.idPropuesta), importe).find(
      ({ cantidadCuotas }) => cantidadCuotas === body.cantidadCuotas,
    );
    // Both sides are parsed to cents, so the amounts are compared and not their spelling.
    if (toCents(opcion?.importeCuota) !== toCents(body.impCuota)) refuse('La cuota no corresponde al monto solicitado.');
    const atributos = { Cuotas: `${body.cantidadCuotas} de $ ${opcion!.importeCuota}` };
    // Looked up through the user, since this account is where the loan is to be paid.
    const destino = bank.cuentaPropia(usuario, body.cuenta);
    return bank.operaciones.crear(
      usuario,
      { tipo: 22, descripcion: 'Préstamo personal automático', importe, destino, atributos },
      params.conFirma,
    );
  });
}
