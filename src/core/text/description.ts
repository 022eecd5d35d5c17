import DOMPurify from 'dompurify';
import { platformFile } from '../page/platformFile';
import { isHtml, NO_BREAK_SPACES, toListsAndParagraphs, trimInvisible } from './plainLines';
import { HTTP_URL_PATTERN } from './webAddress';

/**
 * Turns what a venue has typed, as plain lines or in its editor, into markup that is safe to show. Every text with
 * markup must go through this file before it reaches a page.
 */

const ALLOWED_TAGS = 'p div br strong b em i u s span ol ul li h1 h2 h3 h4 blockquote a sub sup pre'.split(
  ' ',
);
const ALLOWED_ATTR = ['style', 'class', 'href', 'target', 'rel', 'title'];
const ALLOWED_STYLES = ['color', 'font-size'];

export function toFormattedHtml(value: unknown): string {
  const text = trimInvisible(String(value ?? ''));
  return isHtml(text) ? sanitize(text) : toListsAndParagraphs(text);
}

export const formatBulletText = (value: unknown) =>
  toFormattedHtml(String(value ?? '').replaceAll('\u00a0', ' '));

/** For texts that are stored with HTML entities: "&amp;" is decoded first, so that it isn't escaped twice. */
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

const parse = (html: string) => new DOMParser().parseFromString(html, 'text/html').body;

/** For the customers' pages: removes the venue's own colours and sizes, and links that don't lead to a website. */
export function sanitizeRichHtml(value: unknown): string {
  const body = parse(formatBulletText(value));
  for (const element of body.querySelectorAll('*')) {
    element.removeAttribute('style');
    element.removeAttribute('class');
  }
  return withLinksTo(body.innerHTML, HTTP_URL_PATTERN);
}

/** For the menu: keeps links to websites, e-mail addresses and phones. Expects markup that is already safe. */
export const withOutsideLinksOnly = (html: string) => withLinksTo(html, /^(https?:\/\/|mailto:|tel:)/i);

/** Turns all other links into plain text. */
function withLinksTo(html: string, allowed: RegExp): string {
  const body = parse(html);
  for (const link of body.querySelectorAll('a')) {
    const address = link.getAttribute('href')?.trim() ?? '';
    link.removeAttribute('target');
    if (allowed.test(address)) {
      link.setAttribute('href', address);
      link.setAttribute('rel', 'noopener noreferrer');
    } else link.removeAttribute('href');
  }
  return body.innerHTML;
}

const ARTICLE_TAGS = [
  ...ALLOWED_TAGS,
  ...'h5 h6 hr small mark code img figure figcaption dl dt dd'.split(' '),
  ...'table caption thead tbody tfoot tr th td'.split(' '),
  ...'iframe video source'.split(' '),
];
const ARTICLE_ATTR = ['id', 'href', 'title', 'src', 'alt', 'width', 'height', 'colspan', 'rowspan', 'scope'];

/**
 * For articles by the platform's editors, which may have pictures, tables, chapters, and links to the app's own pages.
 * `path` is the path of the article.
 */
export function sanitizeArticle(value: unknown, path: string): string {
  const body = DOMPurify.sanitize(String(value ?? ''), {
    ALLOWED_TAGS: ARTICLE_TAGS,
    ALLOWED_ATTR: ARTICLE_ATTR,
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
    RETURN_DOM: true,
  }) as HTMLElement;
  for (const picture of body.querySelectorAll('img')) {
    picture.loading = 'lazy';
    picture.src = platformFile(picture.getAttribute('src')?.trim()) ?? '';
  }
  for (const link of body.querySelectorAll('a')) {
    const address = link.getAttribute('href')?.trim() ?? '';
    // The app's routes are in the fragment, so that such a link doesn't reload the page.
    if (/^\/(?!\/)/.test(address)) link.setAttribute('href', `#${address}`);
    else if (/^#./.test(address)) link.setAttribute('href', `#${path}${address}`);
    else if (HTTP_URL_PATTERN.test(address)) {
      link.target = '_blank';
      link.rel = 'noopener noreferrer';
    } else if (!/^(mailto|tel):/i.test(address)) link.removeAttribute('href');
  }
  for (const video of body.querySelectorAll('iframe, video')) video.replaceWith(linkToVideo(video));
  return body.innerHTML.trim();
}

/** Replaces a video with a link, because an external player would track readers without their consent. */
function linkToVideo(video: Element): Node | string {
  const source = video.getAttribute('src') ?? video.querySelector('source')?.getAttribute('src');
  // Editing tools write "//www.video.example/embed/1".
  const address = platformFile(source?.trim().replace(/^\/\//, 'https://')) ?? '';
  if (!/^(https?:\/)?\//i.test(address)) return '';
  const link = document.createElement('a');
  Object.assign(link, { href: address, target: '_blank', rel: 'noopener noreferrer' });
  link.textContent = 'Guarda il video';
  return link;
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

/** Keeps only colours and text sizes. Other styles, and the app's own classes, could put the text over the page. */
function keepTextLook(element: HTMLElement): void {
  const styles = ALLOWED_STYLES.map((name) => [name, element.style.getPropertyValue(name)] as const);
  const classes = [...element.classList].filter((name) => name.startsWith('dish-formatted-'));
  element.removeAttribute('style');
  element.removeAttribute('class');
  for (const [name, value] of styles) if (value) element.style.setProperty(name, value);
  if (classes.length > 0) element.classList.add(...classes);
}
