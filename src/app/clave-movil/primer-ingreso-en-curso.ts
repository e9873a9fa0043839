import { Injectable, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { PrimerIngreso, PrimerIngresoService } from '../core/session/primer-ingreso.service';
import { UserService } from '../core/user/user.service';

/**
 * During a company's first login, the operator needs the mobile key to sign the terms. The key's screens then have the
 * company's colour, and return to the terms.
 */
@Injectable({ providedIn: 'root' })
export class PrimerIngresoEnCurso {
  private readonly primerIngreso = inject(PrimerIngresoService);
  private readonly users = inject(UserService);
  private readonly navigation = inject(NavigationService);

  /** The login's data, if the terms to sign are those of an account opened online. */
  get registro(): PrimerIngreso | undefined {
    const data = this.primerIngreso.getData();
    return Number(data.tipo) === 2 && data.debeFirmarTyC ? data : undefined;
  }

  /** True if the terms to sign are those of the company's "cuenta corriente". */
  get firmaDeLaEmpresa(): boolean {
    return !!this.users.user.firmaPrimerIngreso;
  }

  get activo(): boolean {
    return this.firmaDeLaEmpresa || !!this.registro;
  }

  get conSegundoFactor(): boolean {
    return !!this.registro?.sFActivo;
  }

  get color(): string {
    return this.activo ? 'banca-empresa' : 'banca-publica';
  }

  /**
   * Notes in the login's data that a phone is now certified. Otherwise the terms screen asks for the same phone again, and the
   * bank rejects it.
   */
  celularCertificado(): void {
    const { firmaPrimerIngreso } = this.users.user;
    if (firmaPrimerIngreso) firmaPrimerIngreso.tieneCelularSeguro = true;
  }

  readonly volver = () => this.salir('banca.seguridad-movil.menu');

  /** Leaves the mobile key's screens. During a first login it opens the unsigned terms instead of `destino`. */
  salir(destino: 'banca.seguridad-movil.menu' | 'banca.cuentas'): void {
    if (!this.activo) this.navigation.go(destino);
    else this.navigation.go(this.conSegundoFactor ? 'banca.primer-ingreso.tyc-activo' : 'banca.primer-ingreso.tyc-inactivo');
  }
}
