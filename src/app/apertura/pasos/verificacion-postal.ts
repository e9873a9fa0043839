import { latestOnly } from '../../shared/latest-only';
import { pausa } from '../../shared/pausa';
import { corregible } from '../paso';

/** Whether postal code and province agree: the bank is asked while the address is typed. A field of its screen's controller. */
export class VerificacionPostal {
  private readonly ultima = latestOnly();
  private readonly espera = pausa(800, () => this.pedir());
  /** What was not asked for, or whose answer got lost, is asked for on the way on. */
  estado: 'sinPedir' | 'pendiente' | 'bien' | 'mal' = 'sinPedir';

  constructor(
    private readonly consultar: () => Promise<boolean>,
    private readonly fallar: (failure: unknown) => void,
  ) {}

  /** Code or province have changed: an earlier answer says nothing of them. */
  renovar(completos: boolean): void {
    this.espera.cancelar();
    this.ultima.drop();
    this.estado = completos ? 'pendiente' : 'sinPedir';
    if (completos) this.espera.empezar();
  }

  /** The typing has ended. */
  enseguida(): void {
    this.espera.terminar();
  }

  async pedir(): Promise<void> {
    this.estado = 'pendiente';
    try {
      this.estado = (await this.ultima(this.consultar())) ? 'bien' : 'mal';
    } catch (failure) {
      this.estado = corregible(failure) ? 'mal' : 'sinPedir';
      this.fallar(failure);
    }
  }
}
