import { addDays } from '../../shared/calendar/dates';
import { alfabetico } from '../../shared/list/alfabetico';
import type { Sucursal } from '../../shared/lugares/filiales.service';
import type { Franja, Tramite } from '../turnos.resource';

export const horario = ({ horaDesde, horaHasta }: Franja) => `${horaDesde} a ${horaHasta}`;
export const completa = ({ nivelDisponibilidad }: Franja) => nivelDisponibilidad === 'COMPLETO';

/** An appointment in the making; its screens all work on the same one. */
export class Reserva {
  tramite?: Tramite;
  dias?: { fechaDesde: string; fechaHasta: string; diasDeshabilitados: string[] };
  diaPago = '';
  franja?: Franja;

  constructor(
    readonly sucursal: Sucursal,
    readonly tramites: Tramite[],
  ) {}

  /** In the order of the description of each one's first procedure. */
  get areas(): string[] {
    const primeros = this.tramites.filter((tramite) => tramite === this.tramitesDe(tramite.area)[0]);
    return alfabetico(primeros, ({ descripcion }) => descripcion).map(({ area }) => area);
  }

  /** The bank takes a day as 00:00 UTC of the next one, which in Buenos Aires is that day's evening. */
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

  /** The chosen band stays only while the bank still has room in it. */
  revisarFranja(franjas: Franja[]): void {
    this.franja = franjas.find((franja) => horario(franja) === this.horario && !completa(franja));
  }
}
