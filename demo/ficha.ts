/**
 * What the bank knows of a customer besides the login. It follows from the document, so that nobody has to look it up:
 * the debit card of 30111222 ends in 1222, as do both phones.
 */
export const ficha = (dni: string) => ({
  nacimiento: '15/06/1980',
  tarjeta: { numero: dni.slice(-4), cvv: '123', vencimiento: '12/30' },
  celulares: [
    { id: 1, codigoPais: '54', codigoArea: '11', numero: `5555${dni.slice(-4)}`, empresa: 'Personal' },
    { id: 2, codigoPais: '54', codigoArea: '341', numero: `444${dni.slice(-4)}`, empresa: 'Claro' },
  ],
  correo: `cliente${dni}@correo.example`,
});
