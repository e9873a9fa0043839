import { Ng2StateDeclaration, UIView, loadComponent } from '@uirouter/angular';
import type { DesafioParams } from './desafio';

const params: Required<DesafioParams> = {
  titulo: '',
  tipo: 'transferencia',
  data: null,
  otpCorreoHabilitado: false,
  tarjetaCabalHabilitado: false,
  correoOfuscado: null,
  globalBioToken: null,
  tokenJWT: null,
  tieneByPassActivo: null,
  primerIngreso: false,
  primerIngresoSF: false,
};

export const autenticacionStates: Ng2StateDeclaration[] = [
  { name: 'banca.autenticacion', url: '/autenticacion', abstract: true, component: UIView },
  {
    name: 'banca.autenticacion.tipos',
    url: '/lista',
    params,
    lazyLoad: loadComponent(() => import('./autenticacion.ctrl').then((m) => m.AutenticacionCtrl)),
  },
];
