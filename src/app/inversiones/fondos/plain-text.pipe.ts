/*
 * Turns markup into plain text for templates; a missing value becomes an empty text.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { plainText } from '../../core/popup/safe-html';

@Pipe({ name: 'plainText' })
export class PlainTextPipe implements PipeTransform {
  transform(markup: string | undefined): string {
    return plainText(markup ?? '');
  }
}
