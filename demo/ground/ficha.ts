import type { Domicilio } from '../../src/app/shared/resources/datos-basicos.resource';

export interface Ficha {
  nacimiento: string;
  tarjeta: { numero: string; cvv: string; vencimiento: string };
  celulares: { id: number; codigoPais: string; codigoArea: string; numero: string; empresa: string }[];
  correo?: string;
  domicilio: Domicilio;
}

/**
 * A user's personal data. They follow from the document, so nobody has to look them up: for 30111222, the debit card and both phones end in
 * 1222.
 */
export const ficha = (dni: string): Ficha => ({
  nacimiento: '15/06/1980',
  tarjeta: { numero: dni.slice(-4), cvv: '123', vencimiento: '12/30' },
  celulares: [
    { id: 1, codigoPais: '54', codigoArea: '11', numero: `5555${dni.slice(-4)}`, empresa: 'Personal' },
    { id: 2, codigoPais: '54', codigoArea: '341', numero: `444${dni.slice(-4)}`, empresa: 'Claro' },
  ],
  correo: `cliente${dni}@correo.example`,
  domicilio: { calle: 'Av. de los Molinos', numero: '1250', piso: '4', departamento: 'B', localidad: 'Buenos Aires', codigoPostal: '1043' },
});
