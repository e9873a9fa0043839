import type { Cuenta } from '../core/user/user.model';
import { cuentaHablada } from '../shared/cuenta/cuenta-texto.component';
import { formatCurrency } from '../shared/formats/importes';

/** An account's texts for the home and for screen readers. The account itself is not changed. */
export function cuentaVisible({ id, saldo, ...cuenta }: Cuenta) {
  const [descripcionCorta, cuentaFormateada, simboloMoneda] = [cuenta.descripcionCorta, cuenta.cuentaFormateada, cuenta.simboloMoneda].map(
    (texto) => String(texto ?? ''),
  );
  const moneda = descripcionCorta.endsWith('U$S') ? 'dólares' : 'pesos';
  return {
    id,
    tipo: descripcionCorta.replace(/U\$S$/, 'u$s'),
    // The number without the bank's own code.
    numero: cuentaFormateada.slice(4),
    simbolo: moneda === 'dólares' ? simboloMoneda.toLowerCase() : simboloMoneda,
    saldo: formatCurrency(saldo),
    etiqueta: cuentaHablada({ descripcionCorta, cuentaFormateada }).replace(/^Caja/, 'Cuenta caja'),
    moneda,
  };
}
