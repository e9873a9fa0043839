/*
 * Presents a validated MEP operation and creates it at the bank once confirmed. The form passes
 * the operation in, and title, rows and warning are derived from it on each read, so they can't
 * drift from it. `editar` tells the parent to return to the form, and `cancelar` leaves for the
 * menu. `generarOperacionDolarMEP` sends the validated order again and opens the result screen
 * with the outcome and the same rows.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { evenIfRefused } from '../../core/http/outcome';
import { BackButton } from '../../core/navigation/back-button';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConFirma, ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { Fila, FilasComponent } from '../../shared/dato/filas.component';
import { DocumentoLegalComponent } from '../../shared/documento-legal/documento-legal.component';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { DocumentosService } from '../comun/documentos.service';
import { PantallaInversion } from '../comun/pantalla-inversion';
import { OperacionMep, condiciones, filasDe, lados, sinComisiones } from './operacion-mep';

const archivos = CONST_CORE.codTipoDocumento;

/**
 * An entry with `para` is meant for users of that `tipo`; one without it is shown whatever the
 * type. A 'persona' and an 'empresa' thus get three entries each.
 */
const legales = [
  { texto: 'Informe explicativo y Código de Protección al Inversor MAE', archivo: archivos.INVERSOR_MAE_COMITENTES },
  { texto: 'Comisiones Banca Personal', archivo: archivos.COMISION_CUENTA_DOLAR, para: 'persona' },
  { texto: 'Comisiones Banca Empresa', archivo: archivos.COMISIONES_BANCA_EMPRESA, para: 'empresa' },
  { texto: 'Productos/Servicios - Condiciones Aplicables', archivo: archivos.CONDICIONES_INDIVIDUO_DOLAR_MEP, para: 'persona' },
  { texto: 'Productos/Servicios - Condiciones Aplicables', archivo: archivos.CONDICIONES_EMPRESA_DOLAR_MEP, para: 'empresa' },
];

/** Shows a MEP operation for confirmation, in place of its form. The customer must accept the declaration before creating the operation. */
@Component({
  selector: 'app-verificar-dolar-mep',
  imports: [ConfirmacionComponent, DocumentoLegalComponent, FilasComponent, FormsModule, InformacionComponent, ScreenComponent],
  templateUrl: './views/verificar-dolar-mep.html',
  styles: '.alerta { color: var(--error); }',
})
export class VerificarDolarMepComponent extends PantallaInversion {
  /**
   * Angular sets this after construction, so getters and handlers may read it, but not the
   * constructor or a field initialiser.
   */
  @Input({ required: true }) operacion!: OperacionMep;
  @Output() readonly editar = new EventEmitter<void>();

  readonly documentos = inject(DocumentosService);
  readonly legales = legales.filter(({ para }) => !para || para === this.user.tipo);
  readonly textos = { condiciones, sinComisiones };
  aceptaDetalle = false;

  readonly volverAlFormulario = () => this.editar.emit();
  readonly cancelar = () => this.navigation.go('banca.monex.menu');

  constructor() {
    super();
    const button = inject(BackButton);
    // The back arrow discards the operation instead of returning to the form, so the customer is asked first.
    button.whileShown(button.typed, () => true);
  }

  get titulo(): string {
    return lados[this.operacion.pedido.tipoAccion].titulo;
  }

  get filas(): Fila[] {
    return filasDe(this.operacion);
  }

  /** Adds the accents that are missing in the bank's text. */
  get alertaTestInversor(): string {
    // A missing warning becomes an empty string. Each replacement below is case-sensitive and
    // changes the first match: 'Atencion: operacion' becomes 'Atención: operación'.
    const alerta = String(this.operacion.validacion.alertaTestInversor ?? '');
    return alerta.replace('Atencion', 'Atención').replace('concertacion', 'concertación').replace('operacion', 'operación');
  }

  readonly generarOperacionDolarMEP = oneAtATime(async (conFirma: ConFirma) => {
    const { pedido, cuentaVinculada, especie, validacion } = this.operacion;
    // `importes` is left with `precioVN` and the two quantities. They are taken from the validated
    // order rather than worked out again, so the operation is created with the figures that the
    // bank has answered for.
    const { cuentaComitente, tipoAccion, ...importes } = pedido;
    // 's' becomes true, anything else false. `importeCalculado` and `conversationId` come from the
    // validation answer and go back unchanged.
    const creacion = this.comitentes.crearOperacionDolarMEP({
      conFirma: conFirma === 's',
      idCuentaDebito: cuentaVinculada.id,
      fechaHoraCotizacion: especie.fechaHoraCotizacion,
      nombreEspecie: especie.nombre,
      codInternoEspecie: especie.codigoInterno,
      ...importes,
      cuentaComitente,
      importeCalculado: validacion.importeCalculado,
      conversationId: validacion.conversationId,
      tipoAccion,
    });
    try {
      const operacion = await this.whileShown(evenIfRefused(creacion));
      // `tipo` becomes 'compraMep' or 'ventaMep'. This step is skipped if the wait above rejects,
      // and the failure goes to `avisar`.
      this.navigation.go('banca.monex.dolar-mep-sf', { tipo: `${tipoAccion}Mep`, operacion, detalle: this.filas });
    } catch (fallo) {
      this.avisar(fallo);
    }
  });
}
