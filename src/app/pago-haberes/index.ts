export { FormularioLote } from './lote/formulario-lote';
export { ImportesLoteComponent } from './lote/importes-lote.component';
export { cuentaEnElBanco, totalDe } from './lote/lote';
export type { CuentaEnElBanco, Lote, TipoLote } from './lote/lote';
export { LoteComponent } from './lote/lote.component';
