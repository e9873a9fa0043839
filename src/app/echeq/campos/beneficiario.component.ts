import { Component, EventEmitter, Input, OnInit, Output, ViewChild, inject } from '@angular/core';
import { keepFromAlert } from '../../core/connectivity/untold';
import { lostAnswerText } from '../../core/http/lost-answer';
import { mayBeDone, refusal } from '../../core/http/outcome';
import { ModalComponent } from '../../core/modal/modal.component';
import { oneAtATime } from '../../core/one-at-a-time';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { PopupService } from '../../core/popup/popup.service';
import { asText } from '../../core/popup/safe-html';
import { IconComponent } from '../../core/screen/icon.component';
import { whileShown } from '../../core/while-shown';
import { UtilTransferenciaService } from '../../shared/comprobaciones/util-transferencia.service';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormsModule } from '../../shared/form/forms.module';
import { convertirATextoTipoIdent } from '../../shared/identificador/identificador';
import { IdentificadorComponent } from '../../shared/identificador/identificador.component';
import { NumeroEnPartes, NumeroEnPartesComponent } from '../../shared/identificador/numero-en-partes.component';
import { alfabetico } from '../../shared/list/alfabetico';
import { Listado } from '../../shared/list/listado';
import { listaDe } from '../../shared/list/listas';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { sinGuiones } from '../../shared/textos';
import { EcheqUtil } from '../echeq-util';
import { Beneficiario, EcheqResource } from '../echeq.resource';

/** The beneficiary to whom a cheque is issued or endorsed, as the bank returned them. */
export interface ConBeneficiario {
  benefRazonSocial?: string;
  /** With its hyphens. */
  benefCuitCuil?: string;
  /** The kind of number: the bank's text ("CUIT"), and the code used in the lookup ("1"). */
  benefCuitCuilTipo?: string;
  benefCuitCuilTipoNumber?: string;
}

/** Value of the field for a beneficiary who isn't saved. */
const SIN_AGENDAR: Beneficiario = {};

/** Picks a saved beneficiary or a new one, and writes it on `cheque` once the bank has found it. */
@Component({
  selector: 'echeq-beneficiario',
  imports: [
    DatoComponent,
    FormsModule,
    IconComponent,
    IdentificadorComponent,
    ModalComponent,
    NumeroEnPartesComponent,
    SecurityDirective,
    SelectorComponent,
  ],
  templateUrl: '../views/beneficiario.html',
  host: { campo: '' },
})
export class BeneficiarioComponent implements OnInit {
  private readonly resource = inject(EcheqResource);
  private readonly util = inject(EcheqUtil);
  private readonly checks = inject(UtilTransferenciaService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  @ViewChild(SelectorComponent) private readonly lista!: SelectorComponent<Beneficiario>;

  @Input({ required: true }) cheque!: ConBeneficiario;
  /** The saved beneficiaries. They are requested if this input is missing. */
  @Input() beneficiarios?: Beneficiario[];
  @Output() readonly beneficiariosChange = new EventEmitter<Beneficiario[]>();

  readonly agendados = new Listado<Beneficiario>();
  nuevoAbierto = false;
  /** Copy of the new beneficiary for the sheet: `cheque` may already be cleared while the sheet is still closing. */
  hallado?: ConBeneficiario;
  agendarBeneficiario = false;
  tipoIdentificador?: string;
  readonly numero = new NumeroEnPartes();

  get opciones(): Opcion<Beneficiario>[] {
    return alfabetico(this.agendados.items, ({ razonSocial }) => razonSocial).map((value) => ({
      value,
      title: value.razonSocial ?? '',
      detalle: `${convertirATextoTipoIdent(value.cuitCuilTipo) || 'CDI'}: ${value.cuitCuil ?? ''}`,
    }));
  }

  get elegido(): Beneficiario | null {
    const { benefCuitCuil } = this.cheque;
    return benefCuitCuil ? (this.agendados.items.find(({ cuitCuil }) => cuitCuil === benefCuitCuil) ?? SIN_AGENDAR) : null;
  }

  ngOnInit(): void {
    void this.agendados.cargar(() => (this.beneficiarios ? Promise.resolve(this.beneficiarios) : this.pedir()));
  }

  /** Look up a saved beneficiary too: the bank may no longer know it. Until the answer comes, the cheque keeps the previous one. */
  readonly setBeneficiario = oneAtATime(({ cuitCuilTipo, cuitCuil }: Beneficiario) => this.buscarBeneficiario(cuitCuilTipo, cuitCuil));

  agregarBeneficiario(): void {
    this.hallado = undefined;
    this.nuevoAbierto = true;
  }

  readonly buscarNuevo = oneAtATime(async () => {
    this.hallado = (await this.buscarBeneficiario(this.tipoIdentificador, this.numero.conGuiones)) ? { ...this.cheque } : undefined;
  });

  readonly ingresarBeneficiario = oneAtATime(async () => {
    const { benefCuitCuil: cuitCuil, benefCuitCuilTipoNumber: cuitCuilTipo, benefRazonSocial: razonSocial } = this.cheque;
    const beneficiario = { cuitCuil, cuitCuilTipo, razonSocial };
    try {
      if (this.agendarBeneficiario) {
        await this.whileShown(this.resource.altaBeneficiario(beneficiario));
        this.agendados.items.push(beneficiario);
      }
    } catch (fallo) {
      if (!mayBeDone(fallo)) return this.util.showError(fallo);
      // Say where to check whether the beneficiary was saved, and continue: the cheque doesn't need the saved list.
      void this.popups.inform(lostAnswerText({ texto: 'en la lista de beneficiarios' }));
    }
    this.nuevoAbierto = this.lista.open = false;
    void this.agendados.actualizar(this.pedir()).catch(keepFromAlert);
  });

  /** Closing the sheet without "Continuar" removes the cheque's beneficiary, also one that was chosen before. */
  closeModal(): void {
    if (!this.nuevoAbierto) return;
    this.nuevoAbierto = false;
    this.poner();
  }

  /** True if the bank found the beneficiary, who is then on `cheque`. */
  private async buscarBeneficiario(tipo?: string, identificador?: string): Promise<boolean> {
    const tipoDocumento = convertirATextoTipoIdent(tipo);
    if (!this.checks.validarCuit(identificador)) {
      void this.popups.inform(`El ${tipoDocumento} ${asText(String(identificador ?? ''))} ingresado es inválido. Por favor reingréselo.`);
      return false;
    }
    try {
      const busqueda = this.resource.findBancarizado({ documento: sinGuiones(identificador), tipoDocumento });
      const respuesta = await this.whileShown(busqueda);
      const beneficiario = respuesta?.beneficiario;
      if (!beneficiario?.nombre) throw refusal(respuesta);
      this.poner(beneficiario.nombre, beneficiario.documentoTipo, identificador, tipo);
      return true;
    } catch (fallo) {
      this.util.showError(fallo);
      return false;
    }
  }

  private poner(benefRazonSocial?: string, benefCuitCuilTipo?: string, benefCuitCuil?: string, benefCuitCuilTipoNumber?: string): void {
    Object.assign(this.cheque, { benefRazonSocial, benefCuitCuilTipo, benefCuitCuil, benefCuitCuilTipoNumber });
  }

  private async pedir(): Promise<Beneficiario[]> {
    const beneficiarios = listaDe((await this.whileShown(this.resource.getBeneficiarios()))?.beneficiarios);
    this.beneficiariosChange.emit(beneficiarios);
    return beneficiarios;
  }
}
