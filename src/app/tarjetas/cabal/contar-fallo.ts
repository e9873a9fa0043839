import { alreadyReported } from '../../core/http/error-body';
import { reasonOf } from '../../core/http/outcome';
import type { PopupService } from '../../core/popup/popup.service';

/** Shows an alert with `texto` and the bank's reason, unless the customer has already seen the failure. */
export function contarFallo(popups: PopupService, failure: unknown, texto: string): void {
  if (!alreadyReported(failure)) void popups.inform([texto, reasonOf(failure)].filter(Boolean).join('<br>'), '');
}
