import { useEffect } from 'react';
import { claimTitle } from './pageTitle';
import { DEFAULT_OG_IMAGE_URL, platformUrl } from './platformAddresses';

/** The metadata of a public page, for search engines and link previews. */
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
  /** Create it only once, because it is compared by identity. */
  jsonLd?: Record<string, unknown>;
  articlePublishedTime?: string;
  articleModifiedTime?: string;
}

/** The attributes that identify an element of the head, in the order in which they are written. */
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

/** Sets an element that every page has. Undoing this restores its former value. */
function writeMeta(identity: Identity, value: string | undefined): Undo {
  const element = findOrCreateMeta(selectorOf('meta', identity), { ...identity, content: '' });
  const before = element.getAttribute('content') ?? '';
  if (value !== undefined) element.setAttribute('content', value);
  return () => element.setAttribute('content', before);
}

/** Sets an element that only some pages have. Without a value, the element is removed. */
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

/** Escapes "<", so that a title that contains "</script>" can't end the script. */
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

/**
 * Sets the canonical address, which phones use for sharing. Undoing this sets the address of the home page, because
 * the former one may be that of the page on which the visitor arrived.
 */
function writeCanonical(address: string | undefined): Undo {
  if (!address) return () => undefined;
  const write = (href: string) =>
    (
      document.querySelector('link[rel="canonical"]') ?? createInHead('link', { rel: 'canonical' })
    ).setAttribute('href', href);
  write(address);
  return () => write(platformUrl('/'));
}

/** Returns the elements that every page has, with their values. Pages that the server delivers use them, too. */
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

/** Writes the page's metadata into the head. Returns a function that restores the former state. */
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

/** Keeps the head up to date while the page is shown, and restores the former one afterwards. */
export function usePageMeta(meta: PageMeta): void {
  useEffect(
    () => applyPageMeta(meta),
    // List the fields and not the object, because a page may create a new one on every render.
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
