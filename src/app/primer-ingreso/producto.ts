import { inject } from '@angular/core';
import { PrimerIngresoService } from '../core/session/primer-ingreso.service';
import { UserService } from '../core/user/user.service';

export interface Documento {
  desc: string;
  nombre: string;
  /** Where the device keeps it, once it has been fetched. */
  path?: string | null;
}

/** The account whose terms are accepted. */
export interface Producto {
  descripcion: string;
  logo?: string;
  docs: Documento[];
}

const condiciones = (nombre: string): Documento => ({ desc: 'Descargar los términos y condiciones', nombre });
const comisiones: Documento = { desc: 'Descargar Comisiones', nombre: 'comisionesBancaEmpresa.pdf' };

const cuentaCorriente: Producto = {
  descripcion: 'Cuenta Corriente',
  logo: 'img/ob-cuenta-corriente_empresa.svg',
  docs: [condiciones('CondicionesAplicablesEmpresa.pdf'), comisiones],
};

/** What can be opened online, by the bank's code. */
const productos: Partial<Record<string, Omit<Producto, 'descripcion'>>> = {
  '10053000': {
    logo: 'img/ob-cuenta-corriente_empresa.svg',
    docs: [
      condiciones('terminosCondicionesCuentaCorrienteDigital.pdf'),
      { desc: 'Descargar Paxumo', nombre: 'terminosCondicionesCorrienteDigitalPaxumo.pdf' },
      comisiones,
    ],
  },
  '10053002': {
    logo: 'img/ob-cuenta-agro_empresa.svg',
    docs: [condiciones('terminosCondicionesCuentaCorrienteDigital.pdf'), comisiones],
  },
};

/** For a screen's controller, while it is being built. */
export function productoDelIngreso(): Producto {
  if (inject(UserService).user.firmaPrimerIngreso) return cuentaCorriente;
  const { codigoProducto = '', producto: descripcion = '' } = inject(PrimerIngresoService).getData().onboardingDigital ?? {};
  return { descripcion, docs: [], ...productos[String(codigoProducto).replace('.', '')] };
}
