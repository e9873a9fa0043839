import { inject } from '@angular/core';
import { plainText } from '../../core/popup/safe-html';
import { OperacionesResource } from '../../segundo-factor';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { entre } from '../../shared/dato/filas.component';
import { Listado } from '../../shared/list/listado';
import { itemsDe } from '../../shared/list/listas';
import type { Opcion } from '../../shared/selector/selector.component';
import { frase } from '../../shared/textos';
import { Declaracion } from '../comun/declaracion';
import { DocumentosService } from '../comun/documentos.service';
import { PantallaInversion } from '../comun/pantalla-inversion';
import type { CuentaComitente, Fondo, Validacion } from '../cuentas-comitentes.resource';
import { OperacionFondo, TipoOperacionFondo, tiposOperacion } from './operacion-fondo';

/** The bank wants the fund "FCRD" in the second place of the list. */
function destacar<F extends Fondo>(fondos: F[]): F[] {
  const lugar = fondos.findIndex(({ codigo }) => String(codigo).toLowerCase() === 'fcrd');
  if (lugar >= 0) fondos.splice(1, 0, ...fondos.splice(lugar, 1));
  return fondos;
}

/**
 * Base class of the forms for a subscription, which buys units of a fund, and a rescue, which sells them: the fund, both
 * accounts, and the step to the confirmation.
 */
export abstract class FondoComunDeInversionCtrl extends PantallaInversion {
  private readonly operaciones = inject(OperacionesResource);
  readonly documentos = inject(DocumentosService);

  readonly declaracion = new Declaracion();
  readonly tiposFondo = new Listado<Opcion<Fondo>>();
  /** The custody accounts. The form is `inert` until they are loaded. */
  readonly cuentas = new Listado<CuentaComitente>();
  readonly cuentasVinculadas = new Listado<CuentaPropia>();
  mensajeCuentaBloqueada?: string;
  private diaPago?: number;

  fondo?: Fondo;
  cuentaVinculada?: CuentaPropia;
  cuentaComitente?: string;
  /** If set, the confirmation shows instead of the form. */
  verificacion?: OperacionFondo;

  constructor(private readonly tipo: TipoOperacionFondo) {
    super();
    void this.cargarFechaPago();
    void this.declaracion.cargar('fci');
  }

  get infoCard(): string {
    return this.fondo ? this.declaracion.textoDelFondo(this.fondo.codigo) : '';
  }

  /** Adds the fund's currency to a value that starts with a digit. Other texts of the bank already have it, or aren't numbers. */
  enSuMoneda(valor?: string): string {
    return entre(/^\d/.test(String(valor)) ? frase`${this.fondo?.simboloMoneda} ` : '', valor);
  }

  readonly noElegible = ({ isAptoSolicitud }: CuentaPropia): boolean => !!isAptoSolicitud;
  readonly volver = (): void => this.navigation.go('banca.cuentaComitente.listado', { consultaFci: true });

  setTipoFondo(fondo: Fondo): void {
    if (fondo.codigo !== this.fondo?.codigo) this.cuentaVinculada = undefined;
    this.fondo = fondo;
  }

  /** Requests the accounts each time their list opens, because they depend on the fund and the custody account. */
  readonly abrirCuentasVinculadas = (): void => {
    const pedido = { moneda: this.fondo?.simboloMoneda || undefined, cuentaComitente: this.cuentaComitente };
    void this.cuentasVinculadas.cargar(async () => {
      const respuesta = await this.comitentes.getCuentasVinculadasFCIV2(pedido);
      this.mensajeCuentaBloqueada = respuesta?.mensajeCuentaBloqueada;
      return respuesta?.cuentasVinculadas;
    });
  };

  /** Loads the custody accounts. The form needs them, so after a failure the customer returns to the previous screen. */
  protected async cargarCuentas(admite: (encuestaVigente?: string) => Promise<boolean> = async () => true): Promise<void> {
    try {
      const { encuestaVigente, mensajeCuentaBloqueada, cuentasComitentes } =
        (await this.whileShown(this.comitentes.getCuentasVinculadasFCIV2({}))) ?? {};
      if (!(await admite(encuestaVigente))) return;
      this.mensajeCuentaBloqueada = mensajeCuentaBloqueada;
      void this.cuentas.cargar(Promise.resolve(cuentasComitentes));
    } catch (fallo) {
      this.avisar(fallo);
      this.navigation.back();
    }
  }

  protected async cargarFondos(): Promise<void> {
    const { cuentaComitente } = this;
    await this.tiposFondo.cargar(async () => {
      const respuesta = await this.comitentes.getFondosCI({ cuentaComitente });
      const fondos = itemsDe(respuesta?.especies).map((fondo) => ({
        ...fondo,
        labelProperty: fondo.labelProperty || fondo.nombre || fondo.codigo,
      }));
      return destacar(fondos).map((value) => ({ value, title: plainText(value.labelProperty) }));
    });
    if (this.tiposFondo.fallo) this.fondo = undefined;
  }

  /** Fields that both validation requests share. */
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
