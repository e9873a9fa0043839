import { encryptSeed } from '../../src/app/clave-movil/seed-format';
import { genTotp } from '../../src/app/clave-movil/totp';
import { CONST_CORE } from '../../src/app/core/config/const-core';
import type { RespuestaDesafio } from '../../src/app/segundo-factor';
import { refuse } from './api';
import type { Bank } from './bank';
import type { Usuario } from './clientes';

/** The 4 digits of every demonstration customer's mobile key. */
export const PASSCODE = '1234';

/** The customer's seed, encrypted with the 4 digits of the mobile key, as the token server sends it. */
export const semillaCifrada = ({ semilla }: Usuario, passcode = PASSCODE) => encryptSeed(semilla, passcode);

/** The current code and the previous one: the code may change while the customer types it. */
export const codigosValidos = ({ semilla }: Usuario) => [0, 40_000].map((ago) => genTotp(semilla, ago));

/** What is printed in a cell of every coordinates card: the letter's place and the number, A1 = 11, B2 = 22 … J9 = 09. */
export const valorDeCelda = ([letra, numero]: string) => `${('ABCDEFGHIJ'.indexOf(letra) + 1) % 10}${numero}`;

const celda = () => 'ABCDEFGHIJ'[Math.floor(Math.random() * 10)] + (1 + Math.floor(Math.random() * 9));

/** Asks for the second factor, and checks it. */
export class Factor {
  private readonly pedidas = new Map<Usuario, string[]>();

  constructor(private readonly bank: Bank) {}

  /** Returns the challenge of the customer's factor. The console shows what a customer reads on a card or another phone. */
  solicitar(usuario: Usuario): RespuestaDesafio {
    const { factor: tipoSegundoFactor, factorImpedido, byPass } = usuario;
    if (factorImpedido === 'NINGUNO') {
      const errorMessage = 'Para operar usted necesita una Tarjeta de Coordenadas o una Clave Móvil activa.';
      return { errorCode: 1, errorKeyMessage: CONST_CORE.constantesSF.sfNecesitaSF, errorMessage };
    }
    const firma = { tipoSegundoFactor, estadoSegunfoFactor: factorImpedido ?? 'ACTIVO', tieneByPassActivo: byPass };
    if (tipoSegundoFactor === 'CLAVE_MOVIL') this.bank.log(`Clave móvil de ${usuario.nombre}: ${codigosValidos(usuario)[0]}`);
    if (tipoSegundoFactor !== 'TARJETA_COORDENADAS') return { errorCode: 0, firma };
    const coordenadas = [celda(), celda()];
    this.pedidas.set(usuario, coordenadas);
    this.bank.log(`Tarjeta de coordenadas: ${coordenadas.map((c) => `${c} = ${valorDeCelda(c)}`).join(', ')}`);
    return { errorCode: 0, firma: { ...firma, coordenadas, nroTarjetaCoordenadas: usuario.dni.slice(-4) } };
  }

  /** Checks the factor that came with a signature. The requests have several names for its fields: all of them are accepted. */
  verificar(usuario: Usuario, claves: object): boolean {
    const vino = (valor: string, ...nombres: string[]) => nombres.some((nombre) => Reflect.get(claves, nombre) === valor);
    const contrasena = vino(usuario.clave, 'claveIngreso', 'contrasena', 'clave');
    if (usuario.byPass && contrasena) return true;
    if (usuario.factorImpedido) return false;
    if (usuario.factor === 'SIN_SEGUNDO_FACTOR') return contrasena;
    if (usuario.factor === 'CLAVE_MOVIL') return codigosValidos(usuario).some((codigo) => vino(codigo, 'claveMovil', 'clave'));
    const [a, b] = (this.pedidas.get(usuario) ?? []).map(valorDeCelda);
    return !!a && vino(a, 'coordenadaA', 'coordenada1', 'coord1') && vino(b, 'coordenadaB', 'coordenada2', 'coord2');
  }

  /** Refuses the request if the factor is wrong. */
  exigir(usuario: Usuario, claves: object): void {
    if (!this.verificar(usuario, claves)) refuse({ codigoError: 152, mensaje: 'El dato ingresado para firmar es incorrecto.' });
  }
}
