import { Injectable, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { PrimerIngreso, PrimerIngresoService } from '../core/session/primer-ingreso.service';
import { UserService } from '../core/user/user.service';

/** An operator who needs the mobile key to sign a first login's terms sees the company's colour, and is led back to them. */
@Injectable({ providedIn: 'root' })
export class PrimerIngresoEnCurso {
  private readonly primerIngreso = inject(PrimerIngresoService);
  private readonly users = inject(UserService);
  private readonly navigation = inject(NavigationService);

  /** What the login said, where the terms are those of an account opened online. */
  get registro(): PrimerIngreso | undefined {
    const data = this.primerIngreso.getData();
    return Number(data.tipo) === 2 && data.debeFirmarTyC ? data : undefined;
  }

  /** The terms are the company's own first signature. */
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

  /** The login said that there was none: the terms would have her certify the same phone again, which the bank refuses. */
  celularCertificado(): void {
    const { firmaPrimerIngreso } = this.users.user;
    if (firmaPrimerIngreso) firmaPrimerIngreso.tieneCelularSeguro = true;
  }

  readonly volver = () => this.salir('banca.seguridad-movil.menu');

  /** Every way out of the mobile key's screens passes here, so that none leads past the unsigned terms. */
  salir(destino: 'banca.seguridad-movil.menu' | 'banca.cuentas'): void {
    if (!this.activo) this.navigation.go(destino);
    else this.navigation.go(this.conSegundoFactor ? 'banca.primer-ingreso.tyc-activo' : 'banca.primer-ingreso.tyc-inactivo');
  }
}
