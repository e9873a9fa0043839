import type { Listado, EnCamino } from '../list/listado';

/** What a list is filtered by. The sheet (`app-filtro`) edits a copy, so that closing it changes nothing. */
export class Filtro<T extends object> {
  abierto = false;
  copia: T;
  /** The filter that applies after "Quitar". */
  readonly limpio: () => T;
  /** The filter of a request that is not answered yet. */
  private pedido?: T;

  /** `quitar` returns the filter that remains after "Quitar"; by default the initial one. */
  constructor(
    public vigente: T,
    quitar?: (vigente: T) => T,
  ) {
    const inicial = structuredClone(vigente);
    this.limpio = () => quitar?.(this.vigente) ?? inicial;
    this.copia = structuredClone(vigente);
  }

  /** Whether "Quitar" would change anything. */
  get aplicado(): boolean {
    const { vigente } = this;
    const limpio = this.limpio();
    const texto = (valor: unknown) => JSON.stringify(valor || '');
    const claves = Object.keys({ ...vigente, ...limpio }) as (keyof T)[];
    return claves.some((clave) => texto(vigente[clave]) !== texto(limpio[clave]));
  }

  /** What screen readers say of the filter button. It includes whether a filter is applied, which a dot on the button also shows. */
  leido(boton: string): string {
    return this.aplicado ? `${boton}, hay un filtro aplicado` : boton;
  }

  abrir(): void {
    this.copia = structuredClone(this.pedido ?? this.vigente);
    this.abierto = true;
  }

  /** Applies the edited or the given values, and closes the sheet. */
  aplicar(valores: T = this.copia): T {
    this.vigente = structuredClone(valores);
    this.abierto = false;
    return this.vigente;
  }

  /**
   * Requests the list with the edited or the given values, and applies them on success. Gives false if the request failed
   * and the old rows stay. Without old rows it waits for "Reintentar": don't await it in `oneAtATime`, which would block the
   * screen.
   */
  async filtrar<U>(
    listado: Listado<U>,
    pedir: (valores: T) => EnCamino<U>,
    valores: T = this.copia,
    avisar?: (fallo: unknown) => unknown,
  ): Promise<boolean> {
    const hoja = this.abierto && valores !== this.vigente && this.copia;
    const pedidos = (this.pedido = structuredClone(valores));
    const vino = await listado.actualizarOAvisar(pedir(pedidos), avisar);
    this.pedido = undefined;
    if (vino) this.vigente = pedidos;
    if (hoja === this.copia && (vino || listado.estado === 'fallido')) this.abierto = false;
    if (vino || listado.estado !== 'fallido') return vino;
    await listado.hastaReintentar();
    return this.filtrar(listado, pedir, pedidos, avisar);
  }
}
