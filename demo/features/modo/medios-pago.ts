/*
 * Lists and changes the accounts and cards linked to a wallet. Listings go through `pedidas`,
 * which matches the requested CBUs with the client's accounts in pesos. Changes write to the
 * shared wallet object: the first choice of payment methods replaces the accounts as a whole,
 * while later management adds and removes them and demands a signature through `firmada`.
 */
import type { ModoMediosPagoResource as Medios } from '../../../src/app/modo/medios-pago/medios-pago.service';
import type { TarjetaModo } from '../../../src/app/shared/modo/medios';
import { Api, Bank, Usuario, refuse } from '../../ground';
import { Billetera, billeteraDe, cuentaDe, cuentaModo, enPesos, exigirBilletera, exigirFirma } from './billetera';

/**
 * A CBU that matches none of the client's accounts in pesos is left out without an error. The
 * result follows the order of the bank's accounts, not that of the request.
 */
const pedidas = ({ cliente }: Usuario, cbus: string[]) =>
  enPesos(cliente)
    .filter(({ cbu }) => cbus.includes(cbu))
    .map((cuenta) => cuentaModo(cliente, cuenta));

/**
 * The list sent is taken as the complete choice: a card that is missing from it, or comes with
 * `vinculada` false, ends up unlinked. An unknown card id has no effect.
 */
function vincular({ tarjetas }: Billetera, enviadas: TarjetaModo[]): void {
  for (const tarjeta of tarjetas) tarjeta.vinculada = enviadas.some(({ cardId, vinculada }) => vinculada && cardId === tarjeta.cardId);
}

/** The accounts and cards of a wallet. */
export function mediosPago(api: Api, bank: Bank): void {
  api.post<Medios['cuentasModo']>('/privado/modo/cuentas/modo/search', ({ usuario, body }) => {
    // During onboarding there may be no wallet to check yet, so the token is demanded only outside
    // it.
    if (!body.onboarding) exigirBilletera(usuario, body.tokenBilletera);
    else if (billeteraDe(usuario.cliente).favoritaEnOtroBanco)
      refuse({ codigoError: 3204, mensaje: 'La cuenta favorita es de otro banco.' });
    return pedidas(usuario, body.cuentas).filter(({ vinculada }) => vinculada);
  });
  api.post<Medios['cuentasBanco']>('/privado/modo/cuentas/orvalenta/search', ({ usuario, body }) => pedidas(usuario, body));
  api.get<Medios['tarjetasBanco']>('/privado/modo/tarjetas/:idDidivi', ({ usuario }) => billeteraDe(usuario.cliente).tarjetas);

  api.post<Medios['guardar']>('/privado/modo/cuentas/medios_pago', ({ usuario, body: { tokenBilletera, cuentas, tarjetas } }) => {
    const billetera = exigirBilletera(usuario, tokenBilletera);
    billetera.vinculadas = cuentas.map(({ cbuHash }) => cuentaDe(usuario, cbuHash));
    // Relies on `vinculadas` having the same order as `cuentas`. Without a favourite the index is
    // -1, and the wallet is left with none.
    billetera.favorita = billetera.vinculadas[cuentas.findIndex(({ favourite }) => favourite)];
    vincular(billetera, tarjetas);
  });

  api.post<Medios['cuentasGestion']>('/privado/modo/cuentas/gestionar/cuentas', ({ usuario, body }) => {
    exigirBilletera(usuario, body.tokenBilletera);
    // Unlike the search of wallet accounts, this keeps the unlinked ones, so that they can be
    // offered for linking.
    return pedidas(usuario, body.cuentas);
  });
  api.post<Medios['tarjetasGestion']>(
    '/privado/modo/tarjetas/gestionar/tarjetas',
    ({ usuario, body }) => exigirBilletera(usuario, body.tokenBilletera).tarjetas,
  );

  // Checks the wallet token before the signature and returns the wallet ready to change. Callers
  // must run it before their first write.
  function firmada(usuario: Usuario, body: { tokenBilletera: string; modoFirmaDTO: object }): Billetera {
    const billetera = exigirBilletera(usuario, body.tokenBilletera);
    exigirFirma(bank, usuario, body.modoFirmaDTO);
    return billetera;
  }

  api.post<Medios['vincularCuentas']>('/privado/modo/cuentas/gestionar/vincular_desvincular', ({ usuario, body }) => {
    const billetera = firmada(usuario, body);
    const [nuevas, quitadas] = [body.cuentasVincular, body.cuentasDesvincular].map((cuentas) =>
      cuentas.map(({ cbuHash }) => cuentaDe(usuario, cbuHash)),
    );
    // Returns before anything is written, so a request that also links accounts is dropped whole.
    // The error travels in a normal answer, not as a refusal.
    if (quitadas.some((cuenta) => cuenta === billetera.favorita))
      return { errorCode: -1, errorMessage: 'No podés desvincular tu cuenta favorita.' };
    // Accounts are compared by identity, which works because `cuentaDe` gives the same objects
    // that the wallet holds.
    billetera.vinculadas = [...billetera.vinculadas.filter((cuenta) => !quitadas.includes(cuenta)), ...nuevas];
    // An existing favourite is kept. If the wallet had none, the first newly linked account takes
    // its place; with no new accounts it stays undefined.
    billetera.favorita ??= nuevas[0];
    return { errorCode: 0 };
  });
  api.post<Medios['vincularTarjetas']>('/privado/modo/tarjetas/vincular_desvincular', ({ usuario, body }) =>
    vincular(firmada(usuario, body), body.tarjetas),
  );
  api.post<Medios['favorita']>('/privado/modo/cuentas/favorita', ({ usuario, body }) => {
    firmada(usuario, body).favorita = cuentaDe(usuario, body.cbuHash);
  });
}
