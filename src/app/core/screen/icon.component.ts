import { Component, Input } from '@angular/core';

/**
 * Copies the icons and the bank's logo into the page, so that they show without a connection: the browser requests a separate
 * file again for every screen. `no-cache` avoids the copy of an older build, whose file has the same name.
 */
export async function loadIcons(): Promise<void> {
  const pictures = await fetch('img/iconos.svg', { cache: 'no-cache' })
    .then((answer) => (answer.ok ? answer.text() : ''))
    .catch(() => '');
  if (pictures) document.body.insertAdjacentHTML('beforeend', `<div hidden>${pictures}<img src="img/icono.svg" alt="" /></div>`);
  else setTimeout(loadIcons, 3000);
}

/** One of the pictures of `img/iconos.svg`, in the colour of the text around it. */
@Component({
  selector: 'app-icon',
  template: '<svg aria-hidden="true"><use [attr.href]="\'#\' + name" /></svg>',
})
export class IconComponent {
  @Input({ required: true }) name!: IconName;
}

/** The mark of a result: "0" success, "1" error, "2" notice. */
export const resultIcon = (icono?: string | number | null): IconName | undefined =>
  (({ '0': 'check-circle', '1': 'cross-circle', '2': 'info' }) as const)[String(icono) as '0'];

export type IconName =
  | 'menu'
  | 'arrow-left'
  | 'close'
  | 'eye'
  | 'eye-off'
  | 'check'
  | 'check-circle'
  | 'cross-circle'
  | 'info'
  | 'warning'
  | 'diamond'
  | 'chevron-left'
  | 'chevron-right'
  | 'chevron-down'
  | 'share'
  | 'download'
  | 'calendar'
  | 'bell'
  | 'search'
  | 'help'
  | 'home'
  | 'transfer'
  | 'card'
  | 'bill'
  | 'chart'
  | 'shop'
  | 'wallet'
  | 'key'
  | 'phone'
  | 'mobile'
  | 'gift'
  | 'ticket'
  | 'place'
  | 'exit'
  | 'document'
  | 'copy'
  | 'refresh'
  | 'add'
  | 'user'
  | 'edit'
  | 'remove'
  | 'light'
  | 'light-off'
  | 'id-card'
  | 'bulb'
  | 'glasses'
  | 'scan'
  | 'camera'
  | 'camera-flip'
  | 'mail'
  | 'lock'
  | 'shield'
  | 'qr'
  | 'cash'
  | 'people'
  | 'business'
  | 'star'
  | 'list'
  | 'pen'
  | 'time'
  | 'chat'
  | 'cheque'
  | 'umbrella'
  | 'food'
  | 'cart'
  | 'plane'
  | 'heart'
  | 'debit'
  | 'ellipsis'
  | 'ban'
  | 'sort-up'
  | 'sort-down'
  | 'filter'
  | 'settings'
  | 'bank'
  | 'banks'
  | 'atm'
  | 'bed'
  | 'globe'
  | 'pie-chart';
