import DOMPurify from 'dompurify';
import { SentText, wholeAmounts } from '../whole-amounts';

const emphasis = 'b|strong|i|em|u|mark|small';
const otherTag = new RegExp(`<(?!/?(${emphasis})\\b)`, 'gi');
const allowed = {
  ALLOWED_TAGS: [...emphasis.split('|'), ...'a br p span div ul ol li h1 h2 h3 h4 sup sub'.split(' ')],
  ALLOWED_ATTR: ['href'],
  ALLOWED_URI_REGEXP: /^(?:https?|tel|mailto):/i,
};

DOMPurify.addHook('afterSanitizeAttributes', (element) => {
  if (element.tagName !== 'A') return;
  element.setAttribute('target', '_blank');
  element.setAttribute('rel', 'noopener noreferrer');
});

/**
 * The one allow-list for texts that come as markup: plain formatting, and links that open outside without a handle
 * on our window.
 */
export const safeHtml = (text: SentText): string => DOMPurify.sanitize(wholeAmounts(text), allowed);

/** The same of a text with other people's words in it: its emphasis. Other markup could lead elsewhere, or draw a row that passes for the bank's. */
export const safeEmphasis = (text: SentText): string =>
  DOMPurify.sanitize(wholeAmounts(text).replace(otherTag, ' <'), { ALLOWED_TAGS: emphasis.split('|'), ALLOWED_ATTR: [] });

/** What a text that comes as markup says, for where no markup can stand. */
export const plainText = (text: string): string => DOMPurify.sanitize(text, { ...allowed, RETURN_DOM_FRAGMENT: true })?.textContent ?? '';

/** A stranger's words inside a popup's markup: they show as they were typed. */
export const asText = (text: SentText): string => String(text ?? '').replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
