import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { alreadyReported } from '../core/http/error-body';
import { reasonOf } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { VacioComponent } from '../shared/list/vacio.component';
import { avisos } from './calculo';
import { consultaDe, laMayor, opcionesDe } from './prestamo';
import { PrestamoResource } from './prestamo.resource';

const CONSULTA = 'Resultado de la consulta';

/** Starts a loan request: loads the proposals, and the instalments of the largest one. If either is missing, the customer goes home. */
@Component({
  imports: [ScreenComponent, VacioComponent],
  template: '<app-screen titulo="Préstamos Automáticos" volver="banca.cuentas"><app-vacio [texto]="aviso" [fallo]="fallo" /></app-screen>',
})
export class PrestamoSolicitudCtrl {
  private readonly resource = inject(PrestamoResource);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  private readonly avisos = avisos();
  aviso: string = CONST_CORE.mensajes.loading;
  fallo = false;

  constructor() {
    void this.iniciar();
  }

  private async iniciar(): Promise<void> {
    let titulo = CONSULTA;
    try {
      const respuesta = await this.whileShown(this.resource.getPropuesta());
      const propuestas = respuesta?.propuesta?.propuestas ?? [];
      if (!propuestas.length)
        return await this.volver(reasonOf(respuesta) ?? (respuesta?.propuesta && 'No posee un préstamo preacordado.'), titulo);

      titulo = 'Informe';
      const { idPropuesta, montoMaximo: monto } = laMayor(propuestas);
      const calculo = await this.whileShown(this.resource.getPosibilidadDePago(consultaDe({ idPropuesta, monto })));
      const { descripcion, montoMaximo, idcuenta } = calculo?.posibilidadDePagoDTO ?? {};
      const opciones = opcionesDe(calculo?.posibilidadDePagoDTO);
      if (!opciones.length) return await this.volver(descripcion || reasonOf(calculo), titulo);

      const maxima = { idPropuesta, monto, opciones, montoMaximo, idcuenta };
      this.navigation.go('banca.prestamo.solicitud-prestamo', { data: { horaCorte: respuesta.horaCorte, propuestas, maxima } });
    } catch (fallo) {
      // Another alert already reports this failure, and we can't wait until it closes: show the error on this screen instead of going home.
      if ((this.fallo = alreadyReported(fallo))) this.aviso = CONST_CORE.mensajeError.generico;
      else await this.volver(reasonOf(fallo), titulo);
    }
  }

  /** Goes home after the alert is closed: the home screen may open its own alert, which would hide the reason. */
  private async volver(motivo: string | undefined, titulo: string): Promise<void> {
    await this.whileShown(this.avisos.informar(motivo, titulo));
    this.navigation.go('banca.cuentas');
  }
}
