import { branch } from '../core/navigation/states';

export const echeqStates = {
  'banca.echeq': branch('/echeq'),
};
