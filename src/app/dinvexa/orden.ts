import { amountToSend } from '../core/money';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import type { Listado } from '../shared/list/listado';
import type { Opcion } from '../shared/selector/selector.component';
import type { NuevaOrden, Orden } from './dinvexa.resource';

export const tipoDocumentos: Opcion<string>[] = [
  { value: 'DNI', title: 'DNI' },
  { value: 'LC', title: 'Libreta cívica' },
  { value: 'LE', title: 'Libreta de enrolamiento' },
  { value: 'PAS', title: 'Pasaporte visado' },
];

/** The lists that the bank sends. All three screens share this object, so that a late answer still reaches the form. */
export interface Listas {
  ordenes: Listado<Orden>;
  montos: Listado<Opcion<string>>;
  cuentas: Listado<CuentaPropia>;
}

/** The data of a new order. If `orden` is set, the new order is for the same person as that earlier one. */
export interface Borrador {
  orden?: Orden;
  tipoDocumento?: string;
  dni?: string;
  anotacion?: string;
  cuenta?: CuentaPropia;
  monto?: string;
  mail?: string;
}

export function documentoDe({ orden, tipoDocumento, dni }: Borrador) {
  if (!orden) return { tipo: tipoDocumento!, nombre: tipoDocumentos.find(({ value }) => value === tipoDocumento)?.title, numero: dni! };
  const [tipo] = String(orden.documento?.descripcionDocumento ?? '')
    .slice(0, 3)
    .split(' ');
  return { tipo, nombre: tipo, numero: String(orden.documento?.numeroDocumento ?? '') };
}

export function ordenDe(borrador: Borrador): NuevaOrden {
  const { tipo, numero } = documentoDe(borrador);
  const { orden, anotacion, monto, cuenta, mail } = borrador;
  return {
    numeroDoc: orden ? numero.replaceAll('.', '') : Number(numero),
    anotacionPersonal: anotacion,
    importeDebitar: amountToSend(monto),
    numeroCuenta: cuenta!.cuentaFormateada,
    tipoCuenta: cuenta!.descripcionCorta,
    idCuenta: cuenta!.id,
    tipoDocumento: tipo,
    mail,
    conFirma: 's',
  };
}
