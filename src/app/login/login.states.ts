import { Ng2StateDeclaration } from '@uirouter/angular';
import { LoginCtrl } from './login.ctrl';

export const loginStates: Ng2StateDeclaration[] = [
  { name: 'login', url: '/login', component: LoginCtrl, params: { message: null, showProm: null, update: null, accountState: null } },
];
