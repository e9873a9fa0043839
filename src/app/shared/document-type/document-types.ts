import type { Opcion } from '../selector/selector.component';

/** Kinds of identity document, by the code that the bank knows. */
export const documentTypes: Opcion<string>[] = [
  { value: '01', title: 'DNI', desc: 'Documento nacional de identidad.' },
  { value: '02', title: 'LIBRETA CIVICA', desc: 'Libreta cívica.' },
  { value: '03', title: 'LIBRETA ENROLAMIENTO', desc: 'Libreta de enrolamiento.' },
  { value: '04', title: 'CEDULA DE IDENTIDAD', desc: 'Cédula de identidad.' },
  { value: '05', title: 'DNI PARA EXTRANJEROS', desc: 'Documento nacional de identidad para extranjeros.' },
  { value: '06', title: 'CARNET O DOCUMENTO INTERNACIONAL', desc: 'Carnet o documento internacional.' },
  { value: '07', title: 'CERT. PROV. DE NACIDOS EN I.MALVINAS', desc: 'Certificado provisorio de nacidos en Islas Malvinas.' },
  { value: '08', title: 'PERMISO INGRESO EXTR. NO MENOR 3 MESES', desc: 'Permiso ingreso extranjero no menor a 3 meses.' },
  { value: '09', title: 'PASAPORTE VISADO', desc: 'Pasaporte visado.' },
  { value: '10', title: 'TARJETA INDIVIDUAL', desc: 'Tarjeta individual.' },
  { value: '11', title: 'CEDULA U OTRO DOC.EXTRANJERO', desc: 'Cédula u otro documento extranjero.' },
];
