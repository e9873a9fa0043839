export { FormularioLote } from './lote/formulario-lote';
export { centavosDe, cuentaEnElBanco, totalDe } from './lote/lote';
export type { CuentaEnElBanco, Lote, TipoLote } from './lote/lote';
export { LoteComponent } from './lote/lote.component';
