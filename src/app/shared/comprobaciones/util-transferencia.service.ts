import { Injectable } from '@angular/core';

const WEIGHTS = [5, 4, 3, 2, 7, 6, 5, 4, 3, 2];

@Injectable({ providedIn: 'root' })
export class UtilTransferenciaService {
  /** Whether `cbu` is the key of a virtual account (CVU). */
  esCvu(cbu?: string | number | null): boolean {
    return String(cbu).startsWith('000');
  }

  /** Whether `cuit` is a valid tax number, written like "30-71234567-1". */
  validarCuit(cuit?: string | null): boolean {
    if (!/^\d{2}-\d{8}-\d$/.test(cuit ?? '')) return false;
    const digits = [...cuit!.replaceAll('-', '')].map(Number);
    const sum = WEIGHTS.reduce((total, weight, i) => total + weight * digits[i], 0);
    return sum > 0 && digits[10] === (sum % 11 === 0 ? 0 : 11 - (sum % 11));
  }
}
