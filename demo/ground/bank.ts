import { randomUUID } from 'node:crypto';
import type { LoginAnswer } from '../../src/app/core/session/login.resource';
import type { Permiso } from '../../src/app/core/user/user.model';
import { refuse } from './api';
import { CLAVE, Cliente, Usuario, crearHabituales } from './clientes';
import { Cuenta, TipoCuenta, crearCuenta } from './cuentas';
import { cuit } from './digitos';
import { Factor } from './factor';
import { ficha } from './ficha';
import { Operaciones } from './operaciones';

/** The accounts of a new customer, with their balances in cents. */
type Saldos = [TipoCuenta, number][];

const saldosDePersona: Saldos = [['CA$', 84_520_050], ['CC$', 12_000_000], ['CAU$S', 310_000]]; // prettier-ignore
const saldosDeEmpresa: Saldos = [['CC$', 254_310_075], ['CA$', 18_500_000], ['CAU$S', 1_250_000]]; // prettier-ignore

/** The demonstration bank's customers, sessions and operations. They are gone when it stops. */
export class Bank {
  readonly clientes: Cliente[] = [];
  readonly usuarios: Usuario[] = [];
  readonly habituales = crearHabituales(this);
  readonly sesiones = new Map<string, Usuario>();
  readonly factor = new Factor(this);
  readonly operaciones = new Operaciones(this);
  /** What features add to the login answer. */
  readonly alIngresar: ((usuario: Usuario) => Partial<LoginAnswer>)[] = [];
  /** Hints for trying a feature, such as codes to scan. They are printed below the feature's customers. */
  readonly notas: string[] = [];
  /** The requests that no feature answered or that ended in an error. */
  readonly fallas: string[] = [];
  private readonly permisos = new Map<string, Permiso>();
  private ultimoId = 1000;

  constructor(readonly log: (line: string) => void = () => undefined) {}

  persona(
    dni: string,
    nombre: string,
    muestra: string,
    { saldos = saldosDePersona, ...mas }: Partial<Usuario> & { saldos?: Saldos } = {},
  ): Usuario {
    this.exigirLibre(dni);
    const cliente = this.cliente({ nombre, cuit: cuit('27', dni), tipoDocumento: '01' }, saldos);
    return this.operador(cliente, dni, nombre, muestra, { tipo: 'persona', ...mas });
  }

  empresa(
    numero: string,
    nombre: string,
    { documento = `71${numero.padStart(6, '0')}`, unipersonal = false, saldos = saldosDeEmpresa } = {},
  ): Cliente {
    const otra = this.clientes.find((cliente) => cliente.numero === numero);
    if (otra) throw new Error(`The adherent number ${numero} is taken by ${otra.nombre}`);
    return this.cliente(
      { nombre, numero, cuit: cuit(unipersonal ? '20' : '30', documento), tipoDocumento: unipersonal ? '01' : '80' },
      saldos,
    );
  }

  operador(cliente: Cliente, dni: string, nombreCompleto: string, muestra: string, mas: Partial<Usuario> = {}): Usuario {
    this.exigirLibre(dni);
    const [nombre, ...apellidos] = nombreCompleto.split(' ');
    const usuario: Usuario = {
      tipo: 'empresa', cliente, cuentas: cliente.cuentas, dni, clave: CLAVE, nombre, apellido: apellidos.join(' '), ficha: ficha(dni), muestra,
      factor: 'SIN_SEGUNDO_FACTOR', semilla: `SEMILLA${dni}`, firmante: true, sinPermisos: [], intentos: 0, respuesta: {}, ...mas,
    }; // prettier-ignore
    this.usuarios.push(usuario);
    return usuario;
  }

  abrirCuenta(cliente: Cliente, tipo: TipoCuenta, saldo = 0): Cuenta {
    const cuenta = crearCuenta(cliente, tipo, saldo);
    const otra = this.cuenta(cuenta.cuentaFormateada);
    if (otra) throw new Error(`${cliente.nombre} needs another document: ${otra.titular} has the account number that follows from it`);
    cliente.cuentas.push(cuenta);
    return cuenta;
  }

  /** Gives every operator these functions of these components, except those in the operator's `sinPermisos`. */
  permitir(componentes: Record<string, string[]>): void {
    for (const [componente, funciones] of Object.entries(componentes)) {
      for (const funcion of funciones) this.permisos.set(`${componente}/${funcion}`, { componente, funcion });
    }
  }

  permisosDe({ sinPermisos }: Usuario): Permiso[] {
    return [...this.permisos.values()].filter(
      ({ componente, funcion }) => ![componente, funcion, `${componente}/${funcion}`].some((nombre) => sinPermisos.includes(nombre)),
    );
  }

  usuario(dni: unknown): Usuario | undefined {
    return this.usuarios.find((usuario) => usuario.dni === String(dni));
  }

  /** Finds an account of any customer by its id, CBU, alias or formatted number. */
  cuenta(clave: unknown): Cuenta | undefined {
    const texto = String(clave).toUpperCase();
    return this.clientes
      .flatMap(({ cuentas }) => cuentas)
      .find(
        ({ id, cbu, alias, cuentaFormateada }) =>
          [id, alias?.toUpperCase(), cuentaFormateada].includes(texto) || cbu === texto.replace('-', ''),
      );
  }

  /** Refuses the request if the account is not the customer's. */
  cuentaPropia({ cuentas }: Usuario, clave: unknown): Cuenta {
    const cuenta = this.cuenta(clave);
    return cuenta && cuentas.includes(cuenta) ? cuenta : refuse('La cuenta no está habilitada para operar.');
  }

  nuevoId(): number {
    return ++this.ultimoId;
  }

  abrirSesion(usuario: Usuario): string {
    const token = randomUUID();
    this.sesiones.set(token, usuario);
    return token;
  }

  /** Creates a one-time code. It is printed on the console, in place of an SMS or an e-mail. */
  enviarCodigo(destino: string, digitos = 6): string {
    const codigo = String(Math.floor(Math.random() * 10 ** digitos)).padStart(digitos, '0');
    this.log(`Código para ${destino}: ${codigo}`);
    return codigo;
  }

  fallar(falla: string): void {
    this.fallas.push(falla);
    this.log(falla);
  }

  private cliente(datos: Omit<Cliente, 'cuentas' | 'limites'>, saldos: Saldos): Cliente {
    const cliente: Cliente = { ...datos, cuentas: [], limites: { $: 50_000_000, U$S: 1_000_000 } };
    this.clientes.push(cliente);
    for (const [tipo, saldo] of saldos) this.abrirCuenta(cliente, tipo, saldo);
    return cliente;
  }

  private exigirLibre(dni: string): void {
    const otro = this.usuario(dni);
    if (otro) throw new Error(`The document ${dni} is taken by ${otro.nombre} ${otro.apellido} (${otro.grupo ?? 'the same feature'})`);
  }
}
