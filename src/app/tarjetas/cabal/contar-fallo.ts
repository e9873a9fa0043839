import { alreadyReported } from '../../core/http/error-body';
import { reasonOf } from '../../core/http/outcome';
import type { PopupService } from '../../core/popup/popup.service';

/** Shows an alert with `texto` and the bank's reason, unless the customer has already seen the failure. */
export function contarFallo(popups: PopupService, fallo: unknown, texto: string): void {
  if (!alreadyReported(fallo)) void popups.inform([texto, reasonOf(fallo)].filter(Boolean).join('<br>'), '');
}
