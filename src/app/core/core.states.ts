/*
 * Declares the abstract parent state, whose component is downloaded on first use.
 */
import { Ng2StateDeclaration, loadComponent } from '@uirouter/angular';

export const coreStates: Ng2StateDeclaration[] = [
  { name: 'banca', url: '/banca', abstract: true, lazyLoad: loadComponent(() => import('./menu/core.ctrl').then((m) => m.CoreCtrl)) },
];
