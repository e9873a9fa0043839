export { abrirAlias } from './abrir-alias';
export { AliasService } from './alias.service';
