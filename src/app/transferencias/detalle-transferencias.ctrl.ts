import { Component, inject } from '@angular/core';
import { collectorContext } from '../core/collector/collector-context';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { Entrega, SegundoFactorCtrl, SigningHost, crearOperacion, esResultado, irAlInicio } from '../segundo-factor';
import { DetalleTransferenciaComponent } from './campos/detalle.component';
import { CreacionService } from './creacion.service';
import type { DatosTransferencia } from './datos-transferencia';
import { TipoTransferencia, tipos } from './tipos-transferencia';
import { ConFirma, ConfirmacionComponent } from '../shared/confirmacion/confirmacion.component';

export interface DetalleParams {
  tipoTransferencia: TipoTransferencia;
  data: DatosTransferencia;
}

/** Shows a transfer once more before it is created, and has it signed. */
@Component({
  selector: 'detalle-transferencias-view',
  imports: [ConfirmacionComponent, DetalleTransferenciaComponent, ScreenComponent, SegundoFactorCtrl],
  templateUrl: './views/confirma.html',
})
export class DetalleTransferenciasCtrl {
  private readonly creacion = inject(CreacionService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly esPersona = inject(UserService).user.tipo === 'persona';
  readonly params = screenParams<'banca.transferencias.detalleMismoBanco'>();
  readonly tipo = tipos[this.params.tipoTransferencia];
  private readonly esCredin = this.params.tipoTransferencia === 'credin';

  titulo = 'Detalle de Tranferencia';
  puedeEditar = true;
  /** What the bank has made of it: an operation to sign, or a result. */
  entrega?: Entrega;

  readonly host: SigningHost = {
    cancelar: { state: this.menu },
    salidas: [{ texto: this.esCredin ? 'Volver al Menú' : 'Otra transferencia', state: this.menu }, irAlInicio],
    salidasActivacion: [{ texto: 'Otra transferencia', state: this.menu }, irAlInicio],
    codigoOperacion: this.tipo.codigoOperacion,
    comprobanteAlActivar: true,
    solicitarFirma: this.tipo.nuevaFirma ? undefined : null,
    onResultado: ({ paso, diaPago }) => {
      if (paso !== 'creacion') this.titulo = this.tipo.tituloResultado ?? this.titulo;
      if (diaPago) this.params.data.diaPago = diaPago;
    },
  };

  constructor() {
    void collectorContext(this.esCredin ? 'credinDetalle' : 'transferenciaDetalle');
  }

  /** Immediate credits belong to the DEBIN menu. */
  get menu(): string {
    return this.esCredin ? 'banca.menuDebin' : 'banca.transferencias.menu';
  }

  readonly guardarOperacion = oneAtATime(async (conFirma: ConFirma) => {
    const { data, tipoTransferencia } = this.params;
    this.entrega = await this.whileShown(crearOperacion(this.creacion[tipoTransferencia](data, conFirma)));
    this.puedeEditar = this.esCredin && esResultado(this.entrega) && !!this.entrega.fallo;
    if (!esResultado(this.entrega)) this.titulo = 'Firmar';
  });

  readonly cancelar =
    this.esPersona || this.params.tipoTransferencia !== 'cuentaPropia'
      ? () => this.navigation.go(this.esPersona ? this.menu : this.tipo.menu)
      : undefined;

  readonly editar = () => {
    const { data, tipoTransferencia } = this.params;
    this.navigation.go(this.tipo.formulario, { data, tipoTransferencia });
  };
}
