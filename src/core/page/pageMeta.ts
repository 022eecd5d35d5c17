import { useEffect } from 'react';
import { claimTitle } from './pageTitle';
import { DEFAULT_OG_IMAGE_URL, platformUrl } from './platformAddresses';

/** The head of a public page, as search engines and link previews read it. */
export interface PageMeta {
  title: string;
  description: string;
  ogTitle?: string;
  ogDescription?: string;
  ogUrl?: string;
  ogImage?: string;
  ogType?: string;
  canonicalUrl?: string;
  robots?: string;
  /** Build it once: it is compared by identity. */
  jsonLd?: Record<string, unknown>;
  articlePublishedTime?: string;
  articleModifiedTime?: string;
}

/** The attributes that tell an element of the head from the others, in the order in which they are written. */
type Identity = Record<string, string>;

const selectorOf = (tag: string, identity: Identity) =>
  tag +
  Object.entries(identity)
    .map(([name, value]) => `[${name}="${value}"]`)
    .join('');

function createInHead(tag: string, attributes: Identity): HTMLElement {
  const element = document.createElement(tag);
  for (const [name, value] of Object.entries(attributes)) element.setAttribute(name, value);
  document.head.append(element);
  return element;
}

export function findOrCreateMeta(selector: string, attributes: Identity): HTMLElement {
  return document.querySelector<HTMLElement>(selector) ?? createInHead('meta', attributes);
}

export function findOrCreateScript(type: string, dataId: string): HTMLElement {
  const identity = { type, 'data-id': dataId };
  return (
    document.querySelector<HTMLElement>(selectorOf('script', identity)) ?? createInHead('script', identity)
  );
}

type Undo = () => void;

/** Writes an element that every page has. It stays in the head, with its former value after the undo. */
function writeMeta(identity: Identity, value: string | undefined): Undo {
  const element = findOrCreateMeta(selectorOf('meta', identity), { ...identity, content: '' });
  const before = element.getAttribute('content') ?? '';
  if (value !== undefined) element.setAttribute('content', value);
  return () => element.setAttribute('content', before);
}

/** Writes an element that only some pages have: without a value it is taken out. */
function writeOptionalMeta(identity: Identity, value: string | undefined): Undo {
  const selector = selectorOf('meta', identity);
  const write = (content: string | null | undefined) => {
    if (content) findOrCreateMeta(selector, identity).setAttribute('content', content);
    else document.querySelector(selector)?.remove();
  };
  const before = document.querySelector(selector)?.getAttribute('content');
  write(value);
  return () => write(before);
}

const JSON_LD = { type: 'application/ld+json', 'data-id': 'page-meta' };

/** "<" is written as a character code: a title that holds "</script>" must not end the script. */
const scriptText = (record: Record<string, unknown>) => JSON.stringify(record).replaceAll('<', '\\u003c');

function writeJsonLd(record: Record<string, unknown> | undefined): Undo {
  const find = () => document.querySelector(selectorOf('script', JSON_LD));
  const write = (text: string | null | undefined) => {
    if (text) findOrCreateScript(JSON_LD.type, JSON_LD['data-id']).textContent = text;
    else find()?.remove();
  };
  const before = find()?.textContent;
  write(record && scriptText(record));
  return () => write(before);
}

/** What a phone shares is this address. The page on which somebody arrived brings its own, so the undo names the home. */
function writeCanonical(address: string | undefined): Undo {
  if (!address) return () => undefined;
  const write = (href: string) =>
    (
      document.querySelector('link[rel="canonical"]') ?? createInHead('link', { rel: 'canonical' })
    ).setAttribute('href', href);
  write(address);
  return () => write(platformUrl('/'));
}

/** The elements that every page has, with what they hold. Whoever delivers a page writes them too. */
export function metaTags(meta: PageMeta): [identity: Identity, value: string | undefined][] {
  const title = meta.ogTitle ?? meta.title;
  const description = meta.ogDescription ?? meta.description;
  const image = meta.ogImage ?? DEFAULT_OG_IMAGE_URL;
  return [
    [{ name: 'description' }, meta.description],
    [{ property: 'og:title' }, title],
    [{ property: 'og:description' }, description],
    [{ property: 'og:url' }, (meta.ogUrl ?? meta.canonicalUrl) || undefined],
    [{ property: 'og:image' }, image],
    [{ property: 'og:type' }, meta.ogType ?? 'website'],
    [{ name: 'twitter:card' }, 'summary_large_image'],
    [{ name: 'twitter:title' }, title],
    [{ name: 'twitter:description' }, description],
    [{ name: 'twitter:image' }, image],
  ];
}

/** Writes the page's metadata into the head. Returns what puts back what was there. */
function applyPageMeta(meta: PageMeta): Undo {
  const undos = [
    claimTitle(meta.title),
    ...metaTags(meta).map(([identity, value]) => writeMeta(identity, value)),
    writeOptionalMeta({ property: 'article:published_time' }, meta.articlePublishedTime),
    writeOptionalMeta({ property: 'article:modified_time' }, meta.articleModifiedTime),
    writeJsonLd(meta.jsonLd),
    writeCanonical(meta.canonicalUrl),
    writeOptionalMeta({ name: 'robots' }, meta.robots),
  ];
  return () => {
    for (const undo of undos) undo();
  };
}

/** Keeps the head in line with the page while it is shown, and puts the former head back afterwards. */
export function usePageMeta(meta: PageMeta): void {
  useEffect(
    () => applyPageMeta(meta),
    // The fields, not the object: a page may write its metadata anew on every draw.
    // oxlint-disable-next-line react/exhaustive-deps
    [
      meta.title,
      meta.description,
      meta.ogTitle,
      meta.ogDescription,
      meta.ogUrl,
      meta.ogImage,
      meta.ogType,
      meta.canonicalUrl,
      meta.robots,
      meta.jsonLd,
      meta.articlePublishedTime,
      meta.articleModifiedTime,
    ],
  );
}
