/*
 * Renders a page that calls `usePageMeta` and compares the document's head with what the host page
 * `index.html` had put there. The real host page is read once, and each test starts from a fresh
 * copy of its head, so elements that one test adds can't reach the next. The helpers look elements
 * up anew on every call, because undoing may remove an element and create it again.
 */
import { render } from '@testing-library/react';
import { readFileSync } from 'node:fs';
import { beforeEach, expect, test } from 'vitest';
import { usePageMeta, type PageMeta } from './pageMeta';
import { DEFAULT_OG_IMAGE_URL, PLATFORM_BASE_URL } from './platformAddresses';

const hostPage = readFileSync('index.html', 'utf8').replaceAll('%VITE_PUBLIC_ORIGIN%', PLATFORM_BASE_URL);
/**
 * Takes everything from the title up to the closing head tag, which the lookahead leaves out.
 */
const hostHead = /<title>[\s\S]*?(?=<\/head>)/.exec(hostPage)?.[0];

beforeEach(() => {
  document.head.innerHTML = hostHead ?? '';
});

function Page({ meta }: { meta: PageMeta }) {
  usePageMeta(meta);
  return null;
}

const content = (name: string) =>
  document.querySelector(`meta[name="${name}"], meta[property="${name}"]`)?.getAttribute('content');
const canonical = () => document.querySelector('link[rel="canonical"]')?.getAttribute('href');
const jsonLd = () => document.querySelector('script[data-id="page-meta"]')?.textContent;

/** Returns the elements of the head, sorted, because their order doesn't matter. */
const head = () => [...document.head.children].map((element) => element.outerHTML).sort();

const plain: PageMeta = { title: 'Contatti', description: 'Dove siamo' };
const article: PageMeta = {
  title: 'Una storia',
  description: 'Di mare',
  ogTitle: '',
  ogType: 'article',
  canonicalUrl: 'https://orvetta.example/blog/una-storia',
  robots: 'noindex',
  jsonLd: { headline: 'Fine </script><script>alert(1)</script>' },
  articlePublishedTime: '2026-03-05',
};

test('a page with only a title and a description keeps the address of the host page, and has no JSON-LD', () => {
  const address = content('og:url');
  render(<Page meta={plain} />);

  expect(document.title).toBe('Contatti');
  expect(content('twitter:title')).toBe('Contatti');
  expect(content('og:description')).toBe('Dove siamo');
  expect(content('og:image')).toBe(DEFAULT_OG_IMAGE_URL);
  expect(content('og:url')).toBe(address);
  // Without a canonical address nothing is written, so the link of the host page stays, and it has
  // to name the same address as `og:url`.
  expect(canonical()).toBe(`${address}`);
  expect(jsonLd()).toBeUndefined();
});

test('an article has all its metadata, and its title cannot end the JSON-LD script', () => {
  render(<Page meta={article} />);

  // An empty `ogTitle` counts as given: only a missing one is replaced by the title.
  expect(content('og:title')).toBe('');
  expect(content('og:url')).toBe(article.canonicalUrl);
  expect(canonical()).toBe(article.canonicalUrl);
  expect(content('robots')).toBe('noindex');
  expect(content('article:published_time')).toBe('2026-03-05');
  expect(jsonLd()).not.toContain('<');
  expect(JSON.parse(jsonLd() ?? '')).toEqual(article.jsonLd);
});

test('after the last page is closed, the head is as it was before', () => {
  const before = head();
  const { rerender, unmount } = render(<Page key="1" meta={article} />);
  // A new key makes React unmount the first page and mount another, so the article's values are
  // undone before the plain ones are written.
  rerender(<Page key="2" meta={plain} />);
  expect(content('robots')).toBeUndefined();
  expect(content('article:published_time')).toBeUndefined();

  // With the same key, only the effect runs again, because the title is among its dependencies.
  rerender(<Page key="2" meta={{ ...plain, title: 'Contatti e orari' }} />);
  expect(document.title).toBe('Contatti e orari');

  unmount();
  // Undoing the canonical link writes the home address and not the former one, so this also needs
  // a host page that names the home address.
  expect(head()).toEqual(before);
});
