import type { Listado, Pedido } from '../list/listado';

/** What a list is filtered by. The sheet (`app-filtro`) edits a copy, so that closing it changes nothing. */
export class Filtro<T extends object> {
  abierto = false;
  copia: T;

  /** A screen may open with a filter in force: `sinFiltrar` is what it would be without one. */
  constructor(
    public vigente: T,
    private readonly sinFiltrar: T = structuredClone(vigente),
  ) {
    this.copia = structuredClone(vigente);
  }

  /** Whether it leaves rows out that the list has on its own. */
  get aplicado(): boolean {
    const texto = (valor: unknown) => JSON.stringify(valor || '');
    const claves = Object.keys({ ...this.vigente, ...this.sinFiltrar }) as (keyof T)[];
    return claves.some((clave) => texto(this.vigente[clave]) !== texto(this.sinFiltrar[clave]));
  }

  /** What screen readers say of the button that opens it; `.aplicado` shows the same. */
  leido(boton: string): string {
    return this.aplicado ? `${boton}, hay un filtro aplicado` : boton;
  }

  abrir(): void {
    this.copia = structuredClone(this.vigente);
    this.abierto = true;
  }

  /** Puts into force what was edited, or the given values, and closes the sheet. */
  aplicar(valores: T = this.copia): T {
    this.vigente = structuredClone(valores);
    this.abierto = false;
    return this.vigente;
  }

  /**
   * Fills the list by what was edited, or by the given values. Once the answer has come they are in force and the sheet
   * closes. A refusal leaves the rows, what they were asked by, and the sheet to try again. True if the answer has come.
   */
  async filtrar<U>(
    listado: Listado<U>,
    pedir: (valores: T) => Pedido<U>,
    valores: T = this.copia,
    avisar?: (fallo: unknown) => unknown,
  ): Promise<boolean> {
    const pedidos = structuredClone(valores);
    const vino = await listado.renovar(pedir(pedidos), avisar);
    if (vino) this.vigente = pedidos;
    if (vino || listado.estado === 'fallido') this.abierto = false;
    return vino;
  }
}
