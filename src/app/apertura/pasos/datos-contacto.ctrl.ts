/*
 * Two requests in a fixed order: `consultar` asks the bank about the CUIT and either leaves for a
 * result screen or sets `confirmado`, then `continuar` sends the contact data. The input lives in
 * `flujo.userContact`, so it belongs to the flow and not to this component. Each edit of the CUIT
 * goes through `cambiarCuit`, which takes the confirmation back.
 */
import { Component, inject } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { HelpComponent } from '../../shared/help/help.component';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Paso, paramsDelPaso } from '../paso';
import { CampoComponent } from '../piezas/campo.component';
import { CelularComponent, EmailComponent, PepComponent } from '../piezas/campos';
import { reglaCuit } from '../reglas';
import { TramiteService } from '../tramite.service';

/** Checks the CUIT, which starts the account opening. E-mail and mobile number stay disabled until the bank accepts the CUIT. */
@Component({
  imports: [
    CampoComponent,
    CelularComponent,
    EmailComponent,
    FormsModule,
    HelpComponent,
    IconComponent,
    InformacionComponent,
    PepComponent,
    ScreenComponent,
  ],
  templateUrl: './views/datos-contacto.html',
  styles: '.confirmado { margin: 0 10px; color: var(--exito) }',
})
export class DatosContactoCtrl extends Paso {
  private readonly tramite = inject(TramiteService);
  private readonly producto = paramsDelPaso<'datos-contacto'>().producto;
  readonly esCuit = reglaCuit();
  readonly datos = this.flujo.userContact;
  readonly sinPep = 'Si sos una persona expuesta políticamente, no podés abrir la cuenta en forma digital. Acercate a una filial.';
  esPep = false;
  confirmado = false;

  cambiarCuit(cuit: string): void {
    this.datos.cuit = cuit;
    this.confirmado = false;
    // An incomplete number, for example with 10 digits, also empties the contact data. Replacing
    // one 11-digit number by another in a single change keeps them.
    if (!/^\d{11}$/.test(cuit)) Object.assign(this.datos, { email: '', areaCode: '', cellPhone: '' });
  }

  readonly consultar = this.accion(async () => {
    const { flujo, esPep } = this;
    const { cuit } = this.datos;
    const inicio = await this.esperar(this.tramite.iniciar(flujo.contacto.consulta, { cuit, idProducto: this.producto?.id, esPep }));
    // The applicant can edit the CUIT while the request runs. The answer then belongs to the old
    // number and is dropped, as it would otherwise confirm a number that the bank hasn't checked.
    if (cuit !== this.datos.cuit) return undefined;
    const tipo = inicio.mensaje?.tipoMensaje;
    if (tipo === 'EXITO') return flujo.hacia(`${flujo.raiz}.success`, { mensaje: inicio });
    if (tipo === 'INFORMATIVO') return flujo.hacia(`${flujo.raiz}.info`, { mensaje: inicio });
    const impedimento = flujo.contacto.impedimento(inicio);
    // An impediment keeps the applicant on this screen with an alert, and `confirmado` stays
    // false.
    if (impedimento) void this.popups.getAlert(impedimento);
    this.confirmado = !impedimento;
    return undefined;
  });

  readonly continuar = this.accion(() => {
    const { email, areaCode, cellPhone } = this.datos;
    return this.flujo.contacto.enviar({ email, numeroCelular: cellPhone, codigoArea: areaCode }, this.producto);
  });
}
