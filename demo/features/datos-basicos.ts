/*
 * Reads and updates the contact details in the user's `ficha`, changing that object in place so
 * that later requests see the new values.
 */
import type { DatosBasicosResource as Datos } from '../../src/app/shared/resources/datos-basicos.resource';
import type { Api } from '../ground';

export function datosBasicos(api: Api): void {
  api.get<Datos['getDatosBasicos']>('/privado/datos', ({ usuario: { ficha } }) => ({
    correos: ficha.correo ? [{ email: ficha.correo }] : undefined,
    domicilio: ficha.domicilio,
  }));

  api.get<Datos['getEmpresas']>('/privado/datos/getEmpresas', () => ({
    empresas: ['Claro', 'Movistar', 'Personal'].map((descripcion, i) => ({ id: i + 1, descripcion })),
  }));

  // A field missing from the body keeps its old value, and only the first phone can be changed.
  // The email is stored before the early return, so a customer without a phone can still update
  // it.
  api.post<Datos['actualizarDatos']>('/privado/datos/actualizarDatos', ({ usuario: { ficha }, body }) => {
    const [celular] = ficha.celulares;
    ficha.correo = body.mail ?? ficha.correo;
    if (!celular) return;
    celular.empresa = body.empresaCelularDesc ?? celular.empresa;
    celular.codigoArea = String(body.codAreaCelular ?? celular.codigoArea);
    celular.numero = String(body.numeroCelular ?? celular.numero);
  });
}
