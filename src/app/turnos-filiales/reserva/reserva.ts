import { addDays } from '../../shared/calendar/dates';
import { alfabetico } from '../../shared/list/alfabetico';
import type { Sucursal } from '../../shared/lugares/filiales.service';
import type { Franja, Tramite } from '../turnos.resource';

export const horario = ({ horaDesde, horaHasta }: Franja) => `${horaDesde} a ${horaHasta}`;
export const completa = ({ nivelDisponibilidad }: Franja) => nivelDisponibilidad === 'COMPLETO';

/** An appointment in preparation. All its screens share the same object. */
export class Reserva {
  tramite?: Tramite;
  dias?: { fechaDesde: string; fechaHasta: string; diasDeshabilitados: string[] };
  diaPago = '';
  franja?: Franja;

  constructor(
    readonly sucursal: Sucursal,
    readonly tramites: Tramite[],
  ) {}

  /** The areas, sorted by the description of their first procedure. */
  get areas(): string[] {
    const primeros = this.tramites.filter((tramite) => tramite === this.tramitesDe(tramite.area)[0]);
    return alfabetico(primeros, ({ descripcion }) => descripcion).map(({ area }) => area);
  }

  /** The bank expects 00:00 UTC of the next day: in Buenos Aires, that is 21:00 of the chosen day. */
  get fecha(): number {
    return Date.parse(`${addDays(this.diaPago, 1)}T00:00:00Z`);
  }

  get horario(): string {
    return this.franja ? horario(this.franja) : '';
  }

  tramitesDe(area?: string): Tramite[] {
    return this.tramites.filter((tramite) => tramite.area === area);
  }

  elegirDia(dia: string): void {
    this.diaPago = dia;
    this.franja = undefined;
  }

  /** Keeps the chosen time only if it is still free. */
  revisarFranja(franjas: Franja[]): void {
    this.franja = franjas.find((franja) => horario(franja) === this.horario && !completa(franja));
  }
}
