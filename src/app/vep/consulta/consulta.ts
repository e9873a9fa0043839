import { foundNothing } from '../../core/http/outcome';
import { addDays, compactDay, today } from '../../shared/calendar/dates';
import type { RangoDias } from '../../shared/calendar/rango-dias.component';
import type { VolantePago } from '../../shared/files/file.service';
import { formatCuit } from '../../shared/formats/cuentas';
import { sinGuiones } from '../../shared/textos';
import type { Datos } from '../datos';
import type { ConsultaVolantes, VEPResource, Volante } from '../vep.resource';

/**
 * Slips for the customer's own CUIT, slips that the customer generated for a contributor, or slips that somebody else generated for one.
 */
export type Origen = 'usuario' | 'terceros' | 'porUnTercero';

/** The list to request. */
export interface Consulta extends Datos {
  origen: Origen;
  pendientes: boolean;
}

/** Number of days before and after today for which slips are requested. */
export const DIAS = 60;

const digitos = (cuit?: string) => sinGuiones(cuit) || undefined;

/** The typed CUIT of the person who generated the slips, if the form asks for it. */
export function originanteDe({ origen, data, dataUser }: Omit<Consulta, 'pendientes'>): string | undefined {
  if (origen === 'porUnTercero') return data?.originante?.conGuiones ?? '';
  return origen === 'usuario' && dataUser?.originadoTerceroCheck ? (dataUser.originante?.conGuiones ?? '') : undefined;
}

const contribuyenteDe = ({ origen, data, dataUser }: Consulta) => (origen === 'usuario' ? dataUser?.propio : data?.elegido)?.cuit;

/** The body of the request, for the default days or for those of the filter. */
export function cuerpoDe(consulta: Consulta, filtro?: RangoDias): ConsultaVolantes {
  const { origen, pendientes, data, dataUser } = consulta;
  // The bank expects a CUIT with hyphens only in these requests.
  const conGuiones = origen === 'usuario' && (filtro ? dataUser?.originadoTerceroCheck : pendientes);
  const forma = (cuit?: string) => (conGuiones ? formatCuit(digitos(cuit)) : digitos(cuit));
  const cuits = {
    cuitOriginante: forma(originanteDe(consulta) ?? dataUser?.propio?.cuit),
    cuitContribuyente: forma(contribuyenteDe(consulta)),
  };
  if (origen === 'porUnTercero') return { ...cuits, nroVep: data?.nroVEP };

  const { desde, hasta } = filtro ?? { desde: addDays(today(), pendientes ? 0 : -DIAS), hasta: addDays(today(), DIAS) };
  const destino = origen === 'usuario' ? 'propias' : 'terceros';
  return { ...cuits, fechaDesde: compactDay(desde), fechaHasta: compactDay(hasta), destino: pendientes ? destino : undefined };
}

/** Returns no list if the bank sends none or finds no data. */
export async function pedirVolantes(resource: VEPResource, consulta: Consulta, filtro?: RangoDias): Promise<Volante[] | null | undefined> {
  const cuerpo = cuerpoDe(consulta, filtro);
  try {
    return consulta.pendientes
      ? (await resource.getVolantesPendientesV2(cuerpo))?.volantesPendientes
      : (await resource.getVolantesPagadosV2(cuerpo))?.volantesPagados;
  } catch (failure) {
    if (!foundNothing(failure)) throw failure;
    return undefined;
  }
}

/** The data to request the PDF of a paid slip. After a search by number, only the slip itself has the contributor's CUIT. */
export const documentoDe = (consulta: Consulta, [primero]: Volante[], { nroVep, cuitContribuyente }: Volante): VolantePago => ({
  cuitOriginante: consulta.origen === 'porUnTercero' ? primero.cuitAutorizante : consulta.dataUser?.propio?.cuit,
  cuitContribuyente: contribuyenteDe(consulta) ?? digitos(cuitContribuyente),
  nroVep,
});
