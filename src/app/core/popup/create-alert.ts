import type { AlertOptions } from '@ionic/core';
import { IonicSafeString, alertController } from '@ionic/core/components';
import { defineCustomElement } from '@ionic/core/components/ion-alert.js';
import { plainText, safeHtml } from './safe-html';

/** Creates an alert and sanitizes its text. This file is a separate download, to keep the first one small; `Prefetch` loads it early. */
export function createAlert({ message, inputs, header, ...options }: AlertOptions & { message: string }): Promise<HTMLIonAlertElement> {
  defineCustomElement();
  return alertController.create({
    ...options,
    header,
    htmlAttributes: header ? undefined : { 'aria-label': 'Aviso' },
    message: new IonicSafeString(safeHtml(message)),
    inputs: inputs?.map((input) => ({ ...input, attributes: { 'aria-label': plainText(message) } })),
  });
}
