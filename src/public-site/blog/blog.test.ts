/*
 * Tests the blog's dates, sorting and choice of related products, and the reading of data
 * delivered inside the page. Only the last test writes to the document, which is emptied after
 * every test.
 */
import { afterEach, expect, test } from 'vitest';
import { readBlogArticleSsr, readBlogIndexSsr, readComuneSsr } from '../seo/ssrData';
import { normalizeBlogDate, blogModifiedDate, formatBlogDate, newestFirst } from './platformBlog';
import { blogRelatedProductKind } from './relatedProducts';

afterEach(() => document.body.replaceChildren());

test('reads a date from the first ten characters, and formats it in Italian in every time zone', () => {
  // The first time is already 17 June in Italy, but the day must stay the 16th. Other orders and
  // missing zeros give an empty text.
  const days = ['2026-06-16T23:30:00Z', '2026-01-05', '16/06/2026', '2026-6-16', null].map(normalizeBlogDate);
  expect(days).toEqual(['2026-06-16', '2026-01-05', '', '', '']);
  expect(days.map(formatBlogDate)).toEqual(['16 giugno 2026', '5 gennaio 2026', '', '', '']);
  expect(blogModifiedDate('2026-03-05', '2026-01-01')).toBe('2026-03-05');
  expect(blogModifiedDate('', '2026-01-01')).toBe('2026-01-01');
});

test('articles are sorted newest first, and those without a date keep their order at the end', () => {
  const dates = [undefined, '2026-01-01', '', '2026-05-01', '05/2026?'];
  const articles = dates.map((publishedAt, index) => ({ slug: String(index), title: '', publishedAt }));
  // The unreadable "05/2026?" comes after the real dates but before the missing ones. Undefined
  // and the empty text count as equal, so 0 stays before 2.
  expect(newestFirst(articles).map(({ slug }) => slug)).toEqual(['3', '1', '4', '0', '2']);
});

// The first two cases fix the priorities: a title with both words gives "lido", but "hotel" in the
// slug outweighs a beach tag.
test.each([
  ['lido', { title: 'Hotel sul lido' }],
  ['hotel', { slug: 'menu-per-hotel', title: 'Il menu', tags: ['spiaggia'] }],
  ['hotel', { title: 'Un B&B in centro' }],
  ['lido', { title: 'Il menu', articleSection: 'Stabilimenti' }],
  ['ristorante', { title: 'Un albergo' }],
  ['ristorante', { slug: 'check-in-digitale' }],
])('an article links to the products for a %s: %o', (kind, article) => {
  expect(blogRelatedProductKind(article)).toBe(kind);
});

test('server-rendered data is only used by the page that it belongs to', () => {
  const deliver = (text: string) => {
    document.body.innerHTML = '<script type="application/json" id="__SSR_DATA__"></script>';
    // Set as text and not within the HTML above, so that the parser can't alter it.
    document.body.firstElementChild!.textContent = text;
  };
  deliver('{"type":"blog-article","slug":"a","article":{"title":"A"}}');
  expect(readBlogArticleSsr('a')?.article?.title).toBe('A');
  expect([readBlogArticleSsr('b'), readBlogIndexSsr()]).toEqual([null, null]);
  deliver('{"type":"comune","segment":"hotel","slug":"a"}');
  expect([readComuneSsr('hotel', 'a')?.slug, readComuneSsr('lidi', 'a')]).toEqual(['a', null]);
  // Blank text, JSON that is cut off, and valid JSON that isn't an object must all give null
  // instead of throwing.
  for (const text of [' ', '{"type":"blog-index"', '"blog-index"']) {
    deliver(text);
    expect(readBlogIndexSsr()).toBeNull();
  }
});
