/*
 * Takes an alias typed twice for the account chosen in the list, checks the pair and starts the
 * signature. Whether the account already has an alias decides the texts and the action number. The
 * two field objects hold what was typed, and `revision` works out the checks from them at each
 * read. Nothing changes at the bank here: the signing screen sends the alias.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { cuentaHablada } from '../shared/cuenta/cuenta-texto.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { FormsModule } from '../shared/form/forms.module';
import { LeidoComponent } from '../shared/leido/leido.component';
import { pedirFirma } from './cambio-alias';
import { revisarAlias, tieneForma } from './revisar-alias';

const alta = { accion: 1, titulo: 'Asignar Alias', campo: 'Alias', boton: 'Continuar' } as const;
const edicion = { accion: 2, titulo: 'Modificar Alias', campo: 'Nuevo Alias', boton: 'Modificar' } as const;

/** Assigns an account's first alias, or replaces the current one. */
@Component({
  selector: 'alias-administracion',
  imports: [DatoComponent, FormsModule, IconComponent, LeidoComponent, ScreenComponent],
  templateUrl: './views/administracion-alias.html',
})
export class AdministracionAliasCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly data = screenParams<'banca.alias.administracion'>().data;
  readonly pedirFirma = pedirFirma();
  readonly cuentaHablada = cuentaHablada;
  readonly tieneForma = tieneForma;

  readonly cuenta = this.data.cuentaSelecc;
  /**
   * Chosen once, when the screen opens. An empty alias counts as none and leads to `alta`.
   */
  readonly tipoOp = this.cuenta.alias ? edicion : alta;
  /**
   * `marca` is the name of one of the flags that `revision` returns.
   */
  readonly nuevoAlias = { nombre: this.tipoOp.campo, marca: 'validos' as const, texto: '' };
  readonly repitAlias = { nombre: 'Repetir Alias', marca: 'iguales' as const, texto: '' };

  get revision() {
    return revisarAlias(this.nuevoAlias.texto, this.repitAlias.texto, this.cuenta.alias);
  }

  /**
   * Compares `campo` by identity, so it must be given the field object itself, not a copy. Format
   * comes first for both fields; the other two messages belong to the repetition. With MI.ALIAS as
   * the current alias, typing mi.alias twice passes the first checks and ends at the last message.
   */
  impide(campo: { texto: string }): string | false {
    const { validos, iguales, sinCambio } = this.revision;
    if (!tieneForma(campo.texto)) return 'El alias lleva entre 6 y 20 letras sin acento ni ñ, números, puntos o guiones, sin espacios.';
    if (campo === this.nuevoAlias) return false;
    if (validos && !iguales) return 'Ambos alias deben ser iguales.';
    return sinCambio && 'El Alias debe ser distinto al actual.';
  }

  /**
   * Handing the accounts back spares the list a new request.
   */
  readonly volver = () => this.navigation.go('banca.alias.listado', { aliasList: this.data.cuentas });

  continuar(): Promise<void> {
    return this.pedirFirma({ ...this.data, accion: this.tipoOp.accion, alias: this.nuevoAlias.texto });
  }
}
