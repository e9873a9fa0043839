import { Ng2StateDeclaration, loadComponent } from '@uirouter/angular';
import { LoginCtrl } from './login.ctrl';

/** The login screen is the application's first download; what stands beside it loads when it is entered. */
export const loginStates: Ng2StateDeclaration[] = [
  { name: 'login', url: '/login', component: LoginCtrl, params: { message: null, showProm: null, update: null, accountState: null } },
  {
    name: 'cambioclave',
    url: '/cambioClave',
    params: {
      codigoError: null, idAdherente: null, idOperador: null, tipoDocumento: null, numeroDocumento: null, numeroAdherente: null, tipo: null,
      usuario: null, customerSessionId: null,
    }, // prettier-ignore
    lazyLoad: loadComponent(() => import('./cambio-clave.ctrl').then((m) => m.CambioClaveCtrl)),
  },
  {
    name: 'claveBloqueada',
    url: '/bloqueada',
    lazyLoad: loadComponent(() => import('./clave-bloqueada.ctrl').then((m) => m.ClaveBloqueada)),
  },
  { name: 'claveOlvidada', url: '/olvidada', lazyLoad: loadComponent(() => import('./clave-olvidada.ctrl').then((m) => m.ClaveOlvidada)) },
  {
    name: 'comoAdherirse',
    url: '/comoAdherirse',
    lazyLoad: loadComponent(() => import('./como-adherirse.ctrl').then((m) => m.ComoAdherirse)),
  },
  {
    name: 'migrado',
    url: '/migrado',
    params: { data: '' },
    lazyLoad: loadComponent(() => import('./adherente-migrado.ctrl').then((m) => m.AdherenteMigrado)),
  },
  {
    name: 'bajaPersona',
    url: '/bajaPersona',
    params: { data: '' },
    lazyLoad: loadComponent(() => import('./baja-banca-persona.ctrl').then((m) => m.BajaBancaPersona)),
  },
  {
    name: 'mandatos',
    url: '/mandatos',
    params: { data: '' },
    lazyLoad: loadComponent(() => import('./mandatos.ctrl').then((m) => m.MandatosCtrl)),
  },
];
