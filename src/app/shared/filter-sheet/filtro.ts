/** What a list is filtered by. The sheet (`app-filtro`) edits a copy, so that closing it changes nothing. */
export class Filtro<T extends object> {
  abierto = false;
  copia: T;

  constructor(public vigente: T) {
    this.copia = structuredClone(vigente);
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
}
