import { inject } from '@angular/core';
import { ConnectionAlerts } from '../core/connectivity/connection-alerts';
import { reasonOf } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';

/** For a controller, while it is being built: leads to the screen that tells a failure, and so no alert has to. */
export function aLaPantallaDeError(): (fallo?: unknown) => void {
  const navigation = inject(NavigationService);
  const alerts = inject(ConnectionAlerts);
  return (fallo) => {
    alerts.withdraw();
    navigation.go('banca.plataforma-comercios.errorPc', { motivo: reasonOf(fallo) });
  };
}
