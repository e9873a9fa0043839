/*
 * Tests the appointment service and three of the screens that use it, against simulated answers.
 * The first test drives the service alone through `testApp`; the others open a controller with
 * `openScreen`, start an action without awaiting it, and then use `answer` to reply to the request
 * whose address ends as given. Awaiting the action first would block, since it can't finish before
 * its answer.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../testing/app';
import { openScreen } from '../../testing/screen';
import type { Sucursal } from '../shared/lugares/filiales.service';
import { CalendarioCtrl } from './reserva/calendario.ctrl';
import { ConfirmarTurnoCtrl } from './reserva/confirmar.ctrl';
import { Reserva } from './reserva/reserva';
import { TurnosFilialesService } from './turnos.service';
import { TurnosVigentesCtrl } from './vigentes.ctrl';

const user = { idDidiviEmpresa: '77' };
const franja = { id: 4, horaDesde: '10:00', horaHasta: '10:30', nivelDisponibilidad: 'ALTA' };
/**
 * A function, so that each test gets its own `Reserva`: the calendar screen changes the chosen
 * band in it.
 */
const reserva = () => Object.assign(new Reserva({ businessPK: 12 } as Sucursal, []), { tramite: { id: 3 }, diaPago: '2024-12-31', franja });

it('matches a branch’s code as text, or by value where it is a number', async () => {
  const { backend } = testApp({ user: { token: 'abc' } });
  const pedido = TestBed.inject(TurnosFilialesService).getFilialesHabilitadas();
  backend.expectOne(() => true).flush({ turnosFiliales: { turnosFilialesDTO: [{}, { nombreFilial: '012 Centro' }] } });
  const habilitada = await pedido;
  // 0 is here because of the nameless entry: if that became an empty code, `Number('')` would be 0
  // and match.
  expect([12, '012', '12', 0].map((businessPK) => habilitada({ businessPK } as Sucursal))).toEqual([true, true, false, false]);
});

// In the first row the same hours come back under id 9 instead of 4, and the reservation must take
// the new id. In the others the band is full or gone, so the choice is cleared.
it.each([
  [[{ ...franja, id: 9 }], 9],
  [[{ ...franja, nivelDisponibilidad: 'COMPLETO' }], undefined],
  [[], undefined],
])('keeps the chosen band only while it can be booked: %j', async (turnosHorariosDTO, id) => {
  const { ctrl, answer } = await openScreen(CalendarioCtrl, { user, params: { data: reserva() } });
  void ctrl.setHorarioDisponible();
  await answer(`/12/3/77/${Date.UTC(2025, 0, 1)}`, { turnosHorarios: { turnosHorariosDTO } });
  expect(ctrl.data.franja?.id).toBe(id);
});

it('stays on the confirmation when the answer lacks the appointment', async () => {
  const { ctrl, answer, navigation, popups } = await openScreen(ConfirmarTurnoCtrl, { user, params: { data: reserva() } });
  void ctrl.reservar();
  // The request itself succeeds, but its part is null. The failure therefore carries the answer
  // and isn't an HTTP error, which leads to the title "Informe".
  const rechazo = { generarTurnosDisponiblesDTO: null, errorMessage: 'Sin cupo' };
  expect(await answer('/generarTurnos', rechazo)).toEqual({
    ouFilial: 12, idTramite: 3, idPersonaDidivi: '77', fechaReserva: Date.UTC(2025, 0, 1), idFranjaHoraria: 4,
  }); // prettier-ignore
  expect(popups.failure).toHaveBeenCalledWith(expect.objectContaining(rechazo), undefined, 'Informe');
  expect(navigation.go).not.toHaveBeenCalled();
});

it('drops a cancelled appointment though the refresh fails', async () => {
  const { ctrl, answer } = await openScreen(TurnosVigentesCtrl, { user });
  await answer('/getAllTurnos/77', { obtenerTurnosDisponiblesDTO: { obtenerTurnosDisponiblesDTO: [{ id: 1 }, { id: 2 }] } });
  void ctrl.delete({ id: 1 });
  await answer('/deleteTurnosFiliales/1', { errorCode: 0 });
  // The cancellation has already succeeded, so appointment 1 must go even though no fresh list
  // arrives.
  await answer('/getAllTurnos/77', {}, 500);
  expect(ctrl.turnos.items).toEqual([{ id: 2 }]);
});
