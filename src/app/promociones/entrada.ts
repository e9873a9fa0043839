import { inject } from '@angular/core';
import { foundNothing } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { whileShown } from '../core/while-shown';
import { Promocion, PromocionesResource } from './promociones.resource';

/** For a controller, while it is being built: the ways to the promotions' home and list, entered only once the bank has answered. */
export function entradaAPromociones() {
  const resource = inject(PromocionesResource);
  const navigation = inject(NavigationService);
  const popups = inject(PopupService);
  const shown = whileShown();

  const tras = (pedir: () => Promise<Promocion[]>, entrar: (promociones: Promocion[]) => void) =>
    oneAtATime(() => shown(pedir()).then(entrar, (fallo) => (foundNothing(fallo) ? entrar([]) : void popups.failure(fallo))));

  return {
    home: tras(resource.getRelevantes, () => navigation.go(navigation.twin('promocion.home'))),
    listado: tras(resource.getAll, (promociones = []) => navigation.go(navigation.twin('promocion.listado'), { promociones })),
  };
}
