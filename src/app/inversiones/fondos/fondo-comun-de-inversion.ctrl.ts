import { inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { reasonOrGeneric } from '../../core/http/outcome';
import { plainText } from '../../core/popup/safe-html';
import { OperacionesResource } from '../../segundo-factor';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { Listado } from '../../shared/list/listado';
import { rows } from '../../shared/list/rows';
import type { Opcion } from '../../shared/selector/selector.component';
import { Declaracion } from '../comun/declaracion';
import { DocumentosService } from '../comun/documentos.service';
import { PantallaInversion } from '../comun/pantalla-inversion';
import type { CuentasVinculadas, Fondo, Validacion } from '../cuentas-comitentes.resource';
import { OperacionFondo, TipoOperacionFondo, tiposOperacion } from './operacion-fondo';

/** The bank wants this fund in the second place of every list. */
function destacar(fondos: Fondo[]): Fondo[] {
  const lugar = fondos.findIndex(({ codigo }) => String(codigo).toLowerCase() === 'fcrd');
  if (lugar >= 0) fondos.splice(1, 0, ...fondos.splice(lugar, 1));
  return fondos;
}

/** What the forms of a subscription and of a rescue share: a fund, two accounts, and the way to the verification. */
export abstract class FondoComunDeInversionCtrl extends PantallaInversion {
  private readonly operaciones = inject(OperacionesResource);
  readonly documentos = inject(DocumentosService);

  readonly declaracion = new Declaracion();
  private readonly fondos = new Listado<Fondo>();
  tiposFondo: Opcion<Fondo>[] = [];
  errorTiposFondo = '';
  /** The answer with the custody accounts; the form takes nothing until it is there. */
  cuentas?: CuentasVinculadas;
  cuentasVinculadas: CuentaPropia[] = [];
  private diaPago?: number;

  fondo?: Fondo;
  cuentaVinculada?: CuentaPropia;
  cuentaComitente?: string;
  /** Shows in place of the form. */
  verificacion?: OperacionFondo;

  constructor(private readonly tipo: TipoOperacionFondo) {
    super();
    void this.cargarFechaPago();
    void this.declaracion.cargar(CONST_CORE.codtipoInversion.FCI);
  }

  get infoCard(): string {
    return this.fondo ? this.declaracion.textoDelFondo(this.fondo.codigo) : '';
  }

  readonly noElegible = ({ isAptoSolicitud }: CuentaPropia): boolean => !!isAptoSolicitud;
  readonly volver = (): void => this.navigation.go('banca.cuentaComitente.listado', { consultaFci: true });

  setTipoFondo(fondo: Fondo): void {
    if (fondo.codigo !== this.fondo?.codigo) this.cuentaVinculada = undefined;
    this.fondo = fondo;
  }

  /** Which accounts will do depends on the fund and the custody account, so they are asked for as their list opens. */
  readonly abrirCuentasVinculadas = async (): Promise<boolean> => {
    this.cuentasVinculadas = [];
    this.cuentaVinculada = undefined;
    if (!this.fondo) return false;
    try {
      const pedido = { moneda: this.fondo.simboloMoneda || undefined, cuentaComitente: this.cuentaComitente };
      const { cuentasVinculadas, mensajeCuentaBloqueada } = await this.whileShown(this.comitentes.getCuentasVinculadasFCIV2(pedido));
      this.cuentasVinculadas = rows(cuentasVinculadas);
      this.cuentas = { ...this.cuentas, mensajeCuentaBloqueada };
      return true;
    } catch (fallo) {
      this.avisar(fallo);
      return false;
    }
  };

  /** Without them there is no form: the customer is back where they came from. */
  protected async cargarCuentas(admite: (encuestaVigente?: string) => Promise<boolean> = async () => true): Promise<void> {
    try {
      const cuentas = await this.whileShown(this.comitentes.getCuentasVinculadasFCIV2({}));
      if (await admite(cuentas.encuestaVigente)) this.cuentas = cuentas;
    } catch (fallo) {
      this.avisar(fallo);
      this.navigation.back();
    }
  }

  protected async cargarFondos(): Promise<void> {
    const pedido = this.comitentes.getFondosCI({ cuentaComitente: this.cuentaComitente });
    this.tiposFondo = [];
    await this.fondos.cargar(pedido.then((respuesta) => destacar(rows(respuesta?.especies))));
    const { items, fallo } = this.fondos;
    this.tiposFondo = items.map((value) => ({ value, title: plainText(value.labelProperty ?? '') }));
    this.errorTiposFondo = fallo ? plainText(reasonOrGeneric(fallo)) : '';
    if (fallo) this.fondo = undefined;
  }

  /** What either validation is told first. */
  protected get pedido() {
    return { idCuentaDebito: this.cuentaVinculada!.id, cuentaComitente: this.cuentaComitente!, codigoEspecie: this.fondo!.codigo };
  }

  protected async verificar(monto: number | '', validar: Promise<{ resultado?: Validacion }>): Promise<void> {
    const operacion = {
      tipo: this.tipo,
      fondo: this.fondo!,
      cuentaVinculada: this.cuentaVinculada!,
      cuentaComitente: this.cuentaComitente!,
    };
    try {
      const respuesta = await this.whileShown(validar);
      if (respuesta?.resultado) this.verificacion = { ...operacion, monto, diaPago: this.diaPago, validacion: respuesta.resultado };
      else this.avisar(respuesta);
    } catch (fallo) {
      this.avisar(fallo);
    }
  }

  private async cargarFechaPago(): Promise<void> {
    try {
      const pedido = this.operaciones.getFechaPago({ componente: tiposOperacion[this.tipo].componenteFecha });
      this.diaPago = (await this.whileShown(pedido))?.fechaPago;
    } catch (fallo) {
      this.avisar(fallo, 'ERROR');
      this.navigation.go('banca.inversiones');
    }
  }
}
