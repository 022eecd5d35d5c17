import DOMPurify from 'dompurify';
import { escapeHtml } from './escapeHtml';

/**
 * Turns what a venue typed into a description (plain lines, or the markup of its editor) into markup that
 * is safe to show. This is the one door through which texts with markup reach a page.
 */

const ALLOWED_TAGS = 'p div br strong b em i u s span ol ul li h1 h2 h3 h4 blockquote a sub sup pre'.split(
  ' ',
);
const ALLOWED_ATTR = ['style', 'class', 'href', 'target', 'rel', 'title'];
const ALLOWED_STYLES = ['color', 'font-size'];

const NO_BREAK_SPACES = /[\u00a0\u202f\u2007]+/g;
const INVISIBLE = '[\\u200b-\\u200f\\u202a-\\u202e\\u2060\\ufeff]+';
const INVISIBLE_ENDS = new RegExp(`^${INVISIBLE}|${INVISIBLE}$`, 'g');

const trimInvisible = (text: string) => text.replace(INVISIBLE_ENDS, '');
const isHtml = (text: string) => /^\s*</.test(text) && /<\s*[a-z][\w-]*[\s>]/i.test(text);

export function toFormattedHtml(value: unknown): string {
  const text = trimInvisible(String(value ?? ''));
  return isHtml(text) ? sanitize(text) : toListsAndParagraphs(text);
}

export const formatBulletText = (value: unknown) =>
  toFormattedHtml(String(value ?? '').replaceAll('\u00a0', ' '));

export const hasFormattedText = (value: unknown) => toFormattedHtml(value) !== '';

/** For texts stored with character references: "&amp;" is read before it is written again. */
export function formatBulletTextDecoded(value: unknown): string {
  const text = trimInvisible(String(value ?? ''));
  return toFormattedHtml(isHtml(text) ? text : decodeReferences(text));
}

function decodeReferences(text: string): string {
  if (!text.includes('&')) return text;
  const decoder = document.createElement('textarea');
  decoder.innerHTML = text;
  return decoder.value;
}

export const HTTP_URL_PATTERN = /^https?:\/\//i;

const parse = (html: string) => new DOMParser().parseFromString(html, 'text/html').body;

/** For the customers' portal: without the venue's own colours and sizes, and with links to the web alone. */
export function sanitizeRichHtml(value: unknown): string {
  const body = parse(formatBulletText(value));
  for (const element of body.querySelectorAll('*')) {
    element.removeAttribute('style');
    element.removeAttribute('class');
  }
  return withWebLinksOnly(body.innerHTML);
}

/** Takes markup that is safe already. A link that leads to no web page becomes plain text. */
export function withWebLinksOnly(html: string): string {
  const body = parse(html);
  for (const link of body.querySelectorAll('a')) {
    const address = link.getAttribute('href')?.trim() ?? '';
    link.removeAttribute('target');
    if (HTTP_URL_PATTERN.test(address)) {
      link.setAttribute('href', address);
      link.setAttribute('rel', 'noopener noreferrer');
    } else link.removeAttribute('href');
  }
  return body.innerHTML;
}

// ── Markup ──────────────────────────────────────────────────────────────────────────────────────────

function sanitize(html: string): string {
  const body = DOMPurify.sanitize(html.trimStart(), {
    ALLOWED_TAGS,
    ALLOWED_ATTR,
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
    RETURN_DOM: true,
  }) as HTMLElement;

  for (const element of body.querySelectorAll<HTMLElement>('[style], [class]')) keepTextLook(element);
  for (const link of body.querySelectorAll('a[target]')) link.setAttribute('rel', 'noopener noreferrer');

  const texts = document.createTreeWalker(body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const node = texts.currentNode as Text;
    node.data = node.data.replace(NO_BREAK_SPACES, ' ');
  }
  return body.textContent?.trim() ? body.innerHTML : '';
}

/** Any other style, or a class of the app's own sheets, could lay the text over the page. */
function keepTextLook(element: HTMLElement): void {
  const styles = ALLOWED_STYLES.map((name) => [name, element.style.getPropertyValue(name)] as const);
  const classes = [...element.classList].filter((name) => name.startsWith('dish-formatted-'));
  element.removeAttribute('style');
  element.removeAttribute('class');
  for (const [name, value] of styles) if (value) element.style.setProperty(name, value);
  if (classes.length > 0) element.classList.add(...classes);
}

// ── Plain text ──────────────────────────────────────────────────────────────────────────────────────

const ORDERED_ITEM = /^\s*\d{1,3}\s*[.)]\s*(\S.*)$/;
const BULLETED_ITEM = /^\s*[-*•–—·‣▪◦]\s*(\S.*)$/;

interface Block {
  kind: 'ol' | 'ul' | 'text';
  lines: string[];
}

function toListsAndParagraphs(text: string): string {
  const blocks: Block[] = [];
  let open: Block | undefined;

  for (const line of text.replace(NO_BREAK_SPACES, ' ').split(/\r\n|\r|\n/)) {
    const ordered = ORDERED_ITEM.exec(line.trimEnd())?.[1];
    const bulleted = ordered ? undefined : BULLETED_ITEM.exec(line.trimEnd())?.[1];
    if (!line.trim()) {
      open = undefined;
      continue;
    }
    const kind = ordered ? 'ol' : bulleted ? 'ul' : 'text';
    if (open?.kind !== kind) {
      open = { kind, lines: [] };
      blocks.push(open);
    }
    open.lines.push(escapeHtml(ordered ?? bulleted ?? line));
  }
  return blocks.map(writeBlock).join('');
}

function writeBlock({ kind, lines }: Block): string {
  if (kind === 'text') return `<div class="dish-formatted-plain">${lines.join('<br>')}</div>`;
  const classes = kind === 'ol' ? 'dish-formatted-list dish-formatted-list--ordered' : 'dish-formatted-list';
  const items = lines.map((line) => `<li>${line}</li>`).join('');
  return `<${kind} class="${classes}">${items}</${kind}>`;
}
