/*
 * Sits between the appointment screens and `TurnosFilialesResource`. The methods that send a
 * customer id take it from the current user, let `partOf` pick the named part of the answer, and
 * return plain lists without unusable entries. Failures aren't caught here: they reach the calling
 * screen, which can hand them to `informar`.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { errorBody } from '../core/http/error-body';
import { partOf } from '../core/http/outcome';
import { PopupService } from '../core/popup/popup.service';
import { UserService } from '../core/user/user.service';
import { listaDe } from '../shared/list/listas';
import type { Sucursal } from '../shared/lugares/filiales.service';
import type { Reserva } from './reserva/reserva';
import { Franja, Tramite, Turno, TurnosFilialesResource } from './turnos.resource';

/** Returns the content of each answer. An answer without its content counts as a refusal. */
@Injectable({ providedIn: 'root' })
export class TurnosFilialesService {
  private readonly resource = inject(TurnosFilialesResource);
  private readonly users = inject(UserService);
  private readonly popups = inject(PopupService);

  /** Returns a function that checks if a branch takes appointments. */
  async getFilialesHabilitadas(): Promise<(sucursal: Sucursal) => boolean> {
    const { turnosFilialesDTO } = await partOf(this.resource.getFilialesHabilitadas(), 'turnosFiliales');
    // '012 Centro' gives '012'. An entry without a name gives an empty array, which `flatMap`
    // drops, so it never becomes a code.
    const codigos = listaDe(turnosFilialesDTO).flatMap(({ nombreFilial }) => (nombreFilial ? String(nombreFilial).slice(0, 3) : []));
    // The codes are already loaded, so a check sends no request. The number 12 matches '012' by
    // value, while the text '12' doesn't.
    return ({ businessPK }) => codigos.some((codigo) => businessPK === (typeof businessPK === 'number' ? Number(codigo) : codigo));
  }

  async getTramitesDisponibles({ businessPK: ou }: Sucursal): Promise<Tramite[]> {
    const pedido = this.resource.getTramitesDisponibles({ ou, idDidivi: this.idDidivi });
    return listaDe((await partOf(pedido, 'turnosTramitesDisponiblesDTO')).turnosTramitesDTO).filter(
      ({ area, nombreTotem }) => area && nombreTotem,
    );
  }

  async getHorariosFiliales({ sucursal, tramite, fecha }: Reserva): Promise<Franja[]> {
    const pedido = this.resource.getHorariosFiliales({ ou: sucursal.businessPK, idTramite: tramite?.id, idDidivi: this.idDidivi, fecha });
    // Drops bands that lack a start or an end. Bands marked 'COMPLETO' stay in the list, so the
    // caller has to rule them out.
    return listaDe((await partOf(pedido, 'turnosHorarios')).turnosHorariosDTO).filter(({ horaDesde, horaHasta }) => horaDesde && horaHasta);
  }

  async generarTurnos({ sucursal, tramite, fecha, franja }: Reserva): Promise<void> {
    const pedido = this.resource.generarTurnos({
      ouFilial: sucursal.businessPK,
      idTramite: tramite?.id,
      idPersonaDidivi: this.idDidivi,
      fechaReserva: fecha,
      idFranjaHoraria: franja?.id,
    });
    // The content isn't needed. Waiting for it makes an answer without it fail, so a refused
    // booking can't pass for a success.
    await partOf(pedido, 'generarTurnosDisponiblesDTO');
  }

  async getAllTurnos(): Promise<Turno[]> {
    const pedido = this.resource.getAllTurnos({ idDidivi: this.idDidivi });
    return listaDe((await partOf(pedido, 'obtenerTurnosDisponiblesDTO')).obtenerTurnosDisponiblesDTO);
  }

  /** The alert's title depends on the failure: "Acceso denegado" for a failed request with a reason, otherwise "Informe". */
  informar(fallo: unknown): void {
    // Holds the reason's text or a falsy value. A request that got no answer has status 0 in
    // Angular, so its title is "Informe".
    const denegado = fallo instanceof HttpErrorResponse && fallo.status >= 300 && errorBody(fallo).mensaje;
    void this.popups.failure(fallo, undefined, denegado ? 'Acceso denegado' : 'Informe');
  }

  private get idDidivi() {
    return this.users.user.idDidiviEmpresa;
  }
}
