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

/** The only allow-list for HTML texts: simple formatting, and links that open a new window without access to ours. */
export const safeHtml = (text: SentText): string => DOMPurify.sanitize(wholeAmounts(text), allowed);

/**
 * Like `safeHtml`, but keeps only emphasis, for a text that may contain other people's words. Other tags could add a link, or a
 * row that looks like the bank's.
 */
export const safeEmphasis = (text: SentText): string =>
  DOMPurify.sanitize(wholeAmounts(text).replace(otherTag, ' <'), { ALLOWED_TAGS: emphasis.split('|'), ALLOWED_ATTR: [] });

/** The plain text of an HTML text, for places that can't show HTML. */
export const plainText = (text: string): string => DOMPurify.sanitize(text, { ...allowed, RETURN_DOM_FRAGMENT: true })?.textContent ?? '';

/** Escapes other people's text for the HTML of a popup, so that it shows as it was typed. */
export const asText = (text: SentText): string => String(text ?? '').replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
