import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { reasonOf } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { avisos } from './calculo';
import { consultaDe, laMayor, opcionesDe } from './prestamo';
import { PrestamoResource } from './prestamo.resource';

const CONSULTA = 'Resultado de la consulta';

/** Begins a run: asks for the proposals, and for the instalments of the largest. Without either it leads home. */
@Component({
  selector: 'prestamo-solicitud-view',
  imports: [ScreenComponent],
  template: '<app-screen titulo="Préstamos Automáticos"><p class="vacio">{{ espera }}</p></app-screen>',
})
export class PrestamoSolicitudCtrl {
  private readonly resource = inject(PrestamoResource);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  private readonly avisos = avisos();
  readonly espera = CONST_CORE.mensajes.loading;

  constructor() {
    void this.iniciar().then((iniciado) => iniciado || this.navigation.go('banca.cuentas'));
  }

  private async iniciar(): Promise<true | void> {
    let titulo = CONSULTA;
    try {
      const respuesta = await this.whileShown(this.resource.getPropuesta());
      const propuestas = respuesta?.propuesta?.propuestas ?? [];
      if (!propuestas.length) return this.avisos.informar(reasonOf(respuesta), titulo);

      titulo = 'Informe';
      const { idPropuesta, montoMaximo: monto } = laMayor(propuestas);
      const calculo = await this.whileShown(this.resource.getPosibilidadDePago(consultaDe({ idPropuesta, monto })));
      const { descripcion, montoMaximo, idcuenta } = calculo?.posibilidadDePagoDTO ?? {};
      const opciones = opcionesDe(calculo?.posibilidadDePagoDTO);
      if (!opciones.length) return this.avisos.informar(descripcion);

      const maxima = { idPropuesta, monto, opciones, montoMaximo, idcuenta };
      this.navigation.go('banca.prestamo.solicitud-prestamo', { data: { horaCorte: respuesta.horaCorte, propuestas, maxima } });
      return true;
    } catch (failure) {
      this.avisos.fallo(failure, titulo);
    }
  }
}
