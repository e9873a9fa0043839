/** Where a deposit's state can be seen, for an answer that has not told all. */
export const ESTADO_FINAL = 'Para visualizar el estado final de la operación deberá ingresar en la consulta “Cheques digitalizados”';
