/*
 * Grants the permissions that the investment screens need and then passes the same `api` and
 * `bank` to each investment module, so that all of them work on one shared state. It also
 * re-exports what other features need from `comitentes`.
 */
import type { Api, Bank } from '../../ground';
import { custodia } from './custodia';
import { declaraciones } from './declaraciones';
import { encuesta } from './encuesta';
import { fondos } from './fondos';
import { mep } from './mep';
import { monex } from './monex';

export { abrirComitente, comitentes } from './comitentes';

export function inversiones(api: Api, bank: Bank): void {
  bank.permitir({
    monex: ['prepararCompraVentaMonex', 'sign', 'sendToSign'],
    saldosTitulos: ['ingresar', 'buscar'],
    saldosFCI: ['ingresar', 'buscar'],
    suscribirFondos: ['ingresar', 'sign', 'sendToSign'],
    rescatarFondos: ['ingresar', 'sign', 'sendToSign'],
    compraDolarMEP: ['ingresar'],
    compraVentaTitulos: ['sign', 'sendToSign'],
    solAperCuentaComitente: ['Ingresar', 'firma', 'enviarFirma'],
  });
  for (const parte of [custodia, declaraciones, encuesta, fondos, mep, monex]) parte(api, bank);
}
