import { isHtml, toListsAndParagraphs, trimInvisible } from './plainLines';

/**
 * Returns a description as one line, with spaces between its blocks and lines. Only text leaves the parsed document, in
 * which nothing loads or runs, so that lists of venues don't have to load the sanitiser.
 */
export function richTextToPlain(value: unknown): string {
  const text = trimInvisible(String(value ?? ''));
  const html = isHtml(text) ? text : toListsAndParagraphs(text);
  const { body } = new DOMParser().parseFromString(html, 'text/html');
  for (const unseen of body.querySelectorAll('script, style, iframe, noscript, svg, title')) unseen.remove();
  for (const lineBreak of body.querySelectorAll('br')) lineBreak.replaceWith(' ');
  for (const block of body.querySelectorAll('p, div, li, h1, h2, h3, h4, blockquote, pre')) block.append(' ');
  return (body.textContent ?? '').replace(/\s+/g, ' ').trim();
}
