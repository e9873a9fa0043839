import { NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { onBackButton } from '../../core/navigation/back-button';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { rows } from '../../shared/list/rows';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import type { Persona } from '../apertura.model';
import { Paso } from '../paso';
import { PersonaComponent } from '../piezas/campos';
import { MesaDeAyudaComponent } from '../piezas/mesa-de-ayuda.component';
import { enTitulo } from '../reglas';
import { FlujoComercial } from './flujo-comercial';

/** Marital status, residence and legal address. The address screens leave theirs in the flow's record, and return here. */
@Component({
  selector: 'apertura-corroborar-comercial',
  imports: [IconComponent, MesaDeAyudaComponent, NgTemplateOutlet, PersonaComponent, ProgressbarComponent, ScreenComponent],
  templateUrl: './views/corroborar-datos.html',
  styles: '.fila-titulo .boton { width: auto; padding-inline: 0 }',
})
export class CorroborarDatosCcCtrl extends Paso {
  readonly datos = inject(FlujoComercial).datos.verificarData;
  readonly enTitulo = enTitulo;
  persona?: Persona;

  readonly goBack = () => {
    this.datos.idEstadoCivil = '';
    this.navigation.go('cuentas-comerciales.validacion-celular');
  };

  constructor() {
    super();
    onBackButton(this.goBack);
    this.cargar(this.resource.getDatosPersonaCc(), (persona) => (this.persona = persona));
    if (this.datos.sameAddress) this.copiarResidencia();
    if (this.datos.domicilios.length) return;
    this.cargar(this.resource.getDomiciliosCc(), (domicilios) => {
      this.datos.domicilios = rows(domicilios).map((domicilio, i) => ({ ...domicilio, tipoId: i + 1 }));
    });
  }

  alternarMismoDomicilio(): void {
    if (this.datos.sameAddress) this.datos.domicilios.pop();
    else this.copiarResidencia();
    this.datos.sameAddress = !this.datos.sameAddress;
  }

  editar(tipoId: 1 | 2): void {
    this.datos.tipoId = tipoId;
    this.navigation.go('cuentas-comerciales.otro-domicilio');
  }

  readonly continuar = this.accion(async () => {
    const { idEstadoCivil, domicilios } = this.datos;
    await this.resource.sendNewDomicilios({ idEstadoCivil, domicilios });
    return this.flujo.hacia('cuentas-comerciales.datos-laborales');
  });

  private copiarResidencia(): void {
    this.datos.domicilios[1] = { ...this.datos.domicilios[0], tipoId: 2 };
  }
}
