import { formatBulletText } from './description';

/** A description as one line: blocks and line breaks become blanks, so that no two words run together. */
export function richTextToPlain(value: unknown): string {
  const html = formatBulletText(value);
  if (!html) return '';
  const { body } = new DOMParser().parseFromString(html, 'text/html');
  for (const lineBreak of body.querySelectorAll('br')) lineBreak.replaceWith(' ');
  for (const block of body.querySelectorAll('p, div, li, h1, h2, h3, h4, blockquote, pre')) block.append(' ');
  return (body.textContent ?? '').replace(/\s+/g, ' ').trim();
}
