import { alreadyReported } from '../../core/http/error-body';
import { reasonOf } from '../../core/http/outcome';
import type { PopupService } from '../../core/popup/popup.service';

/** What could not be done, followed by the bank's reason. */
export function contarFallo(popups: PopupService, failure: unknown, texto: string): void {
  if (!alreadyReported(failure)) void popups.inform([texto, reasonOf(failure)].filter(Boolean).join('<br>'), '');
}
