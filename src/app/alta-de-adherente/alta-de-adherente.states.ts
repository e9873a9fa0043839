import { Ng2StateDeclaration, UIView, loadComponent } from '@uirouter/angular';

/** No control leads here: the enrolment is opened by its address. */
export const altaDeAdherenteStates: Ng2StateDeclaration[] = [
  { name: 'alta-de-adherente', url: '/alta-de-adherente', abstract: true, component: UIView },
  {
    name: 'alta-de-adherente.dni',
    url: '/documento',
    lazyLoad: loadComponent(() => import('./ingresar-dni.ctrl').then((m) => m.AltaAdherenteIngresarDniCtrl)),
  },
  {
    name: 'alta-de-adherente.ingreso',
    url: '/ingreso',
    params: { nroDocumento: '' },
    lazyLoad: loadComponent(() => import('./alta-de-adherente.ctrl').then((m) => m.AltaDeAdherente)),
  },
  {
    name: 'alta-de-adherente.re-ingreso',
    url: '/reingreso',
    params: { token: '', reIngreso: true },
    lazyLoad: loadComponent(() => import('./alta-de-adherente.ctrl').then((m) => m.AltaDeAdherente)),
  },
  {
    name: 'alta-de-adherente.ingreso-clave',
    url: '/clave',
    params: { token: '' },
    lazyLoad: loadComponent(() => import('./ingresar-clave.ctrl').then((m) => m.AltaAdherenteIngresarClaveCtrl)),
  },
  {
    name: 'alta-de-adherente.exitoso',
    url: '/altadeadherenteexitoso',
    lazyLoad: loadComponent(() => import('./exitoso.ctrl').then((m) => m.AltaDeAdherenteExitosoCtrl)),
  },
  {
    name: 'alta-de-adherente.error',
    url: '/altadeadherenteerror',
    params: { mensajeError: '' },
    lazyLoad: loadComponent(() => import('./error.ctrl').then((m) => m.AltaDeAdherenteErrorCtrl)),
  },
];
