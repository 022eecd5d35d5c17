import { isHtml } from '../../core/text/plainLines';
import type { Translations } from '../categories/categoriesModel';

/** Markup that changes the look of a text, and not just its lines and lists. */
const LOOKS = 'strong, b, em, i, u, s, a, h1, h2, h3, h4, blockquote, sub, sup, pre, [style]';

/**
 * Converts HTML to plain lines for the translation fields, where tags would confuse staff. The menu shows these lines
 * and lists the same way. Texts with other formatting keep their tags.
 */
export function asLines(text: string): string {
  if (!isHtml(text)) return text;
  const { body } = new DOMParser().parseFromString(text, 'text/html');
  if (!body.textContent?.trim()) return '';
  if (body.querySelector(LOOKS)) return text;

  for (const list of body.querySelectorAll('ol, ul'))
    [...list.children].forEach((item, index) => {
      const mark = list.matches('ol') ? `${index + 1}.` : '-';
      item.replaceWith(`${mark} ${item.textContent?.trim()}\n`);
    });
  for (const lineBreak of body.querySelectorAll('br')) lineBreak.replaceWith('\n');
  for (const block of body.querySelectorAll('p, div, ol, ul')) block.append('\n\n');
  return (body.textContent ?? '').replace(/\n{3,}/g, '\n\n').trim();
}

/** Returns a text of the catalogue as it is sent for translation. */
export const translatableText = (text: string) => asLines(text).trim();

export const isTranslated = (translations: Translations = {}) => Object.values(translations).some(Boolean);
