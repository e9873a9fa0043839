/** Says where the customer finds a deposit's final state, because the bank's answer may not contain it. */
export const ESTADO_FINAL = 'Para visualizar el estado final de la operación deberá ingresar en la consulta “Cheques digitalizados”';
