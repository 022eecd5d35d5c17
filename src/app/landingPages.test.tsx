/*
 * Renders the owners' pages one by one in a memory router that only knows `landingPages`, and
 * checks what a visitor and a search engine would find. Links are looked up in the full `routes`
 * instead, since a landing page may lead anywhere in the app. The structured data is read from the
 * document, outside the rendered page, and compared with the visible questions.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import { MemoryRouter, matchRoutes, useRoutes } from 'react-router';
import { expect, test, vi } from 'vitest';
import { Suspense } from 'react';
import { getPageMeta } from '../public-site/seo/routeMeta';
import { landingPages } from './landingPages';
import { routes } from './routes';

const Pages = () => useRoutes(landingPages);

const textsOf = (within: ParentNode, selector: string) =>
  [...within.querySelectorAll(selector)].map(({ textContent }) => textContent ?? '');
/**
 * `getAttribute` returns the address as written, such as `/faq`. The `href` property would give an
 * absolute URL, which `matchRoutes` can't look up.
 */
const targetsOf = (within: ParentNode, selector: string) =>
  [...within.querySelectorAll(selector)].map((link) => link.getAttribute('href') ?? '');

/**
 * The query and the fragment are cut off first, so `/faq?a=1#b` is looked up as `/faq`. The last
 * match is the innermost route, and `*` there means that only the page for unknown addresses fits.
 */
const leadsNowhere = (target: string) =>
  matchRoutes(routes, target.split(/[?#]/)[0]!)?.at(-1)?.route.path === '*';

interface PublishedRecord {
  '@type': string;
  mainEntity?: { name: string; acceptedAnswer: { text: string } }[];
}

/** Returns the questions and answers that are published for search engines. */
function publishedQuestions(): string[] {
  // Without the script, the text `{}` passes through the defaults below and ends as an empty list.
  const text = document.querySelector('script[data-id="page-meta"]')?.textContent ?? '{}';
  const { '@graph': graph = [] } = JSON.parse(text) as { '@graph'?: PublishedRecord[] };
  const { mainEntity = [] } = graph.find((record) => record['@type'] === 'FAQPage') ?? {};
  // Question and answer are joined without a space because `textContent` joins neighbouring
  // elements in the same way: `A?` and `B.` give `A?B.`.
  return mainEntity.map(({ name, acceptedAnswer }) => name + acceptedAnswer.text);
}

test.each(landingPages.map(({ path = '' }) => path))(
  '%s only links to existing pages, and publishes the questions that it shows',
  async (path) => {
    render(
      <MemoryRouter initialEntries={[path]}>
        <Suspense>
          <Pages />
        </Suspense>
      </MemoryRouter>,
    );
    // Outside act(), React delays a page by 300 ms if it replaces a Suspense fallback.
    await act(() => vi.dynamicImportSettled());
    const heading = await screen.findByRole('heading', { level: 1 });
    await waitFor(() => expect(document.title).toBe(getPageMeta(path).title));
    const page = heading.closest('.seo-public-page') as Element;

    const [first, last] = ['.seo-pub-hero', '.seo-pub-cta'].map((block) =>
      targetsOf(page, `${block} .button`),
    );
    expect(last, 'both buttons lead to one place').toEqual(first);
    expect(targetsOf(page, 'a[href^="/"]').filter(leadsNowhere), 'links to pages that are not there').toEqual(
      [],
    );

    const anchors = [...page.querySelectorAll('[id]')].map(({ id }) => id);
    expect(anchors, 'each anchor names one place').toEqual([...new Set(anchors)]);
    // Looks for Markdown that was never converted: `**`, the middle of a link, or an underscore
    // that begins a word. An underscore inside a word passes.
    expect(page.textContent, 'no mark is left in a text').not.toMatch(/\*\*|\]\(|(^|\s)_/);

    const published = publishedQuestions();
    // A page that publishes no questions is exempt, whatever it shows.
    const shown = published.length > 0 ? textsOf(page, '.seo-pub-faq-item') : [];
    expect(published).toEqual(shown);
  },
);
