import { latestOnly } from '../../shared/latest-only';
import { pausa } from '../../shared/pausa';
import { corregible } from '../paso';

/** Asks the bank whether postal code and province match, while the address is typed. Needs an injection context. */
export class VerificacionPostal {
  private readonly ultima = latestOnly();
  private readonly espera = pausa(800, () => this.pedir());
  /** With `sinPedir` (not asked yet, or the request failed) "Continuar" asks the bank first. */
  estado: 'sinPedir' | 'pendiente' | 'bien' | 'mal' = 'sinPedir';

  constructor(
    private readonly consultar: () => Promise<boolean>,
    private readonly fallar: (fallo: unknown) => void,
  ) {}

  /** Called when code or province change: the answer for the old values is ignored. */
  renovar(completos: boolean): void {
    this.espera.cancelar();
    this.ultima.drop();
    this.estado = completos ? 'pendiente' : 'sinPedir';
    if (completos) this.espera.empezar();
  }

  /** Ends the pause after typing: a waiting request is sent at once. */
  enseguida(): void {
    this.espera.terminar();
  }

  async pedir(): Promise<void> {
    this.estado = 'pendiente';
    try {
      this.estado = (await this.ultima(this.consultar())) ? 'bien' : 'mal';
    } catch (fallo) {
      this.estado = corregible(fallo) ? 'mal' : 'sinPedir';
      this.fallar(fallo);
    }
  }
}
