import { act, render, screen, waitFor } from '@testing-library/react';
import { MemoryRouter, matchRoutes, useRoutes } from 'react-router';
import { expect, test, vi } from 'vitest';
import { Suspense } from 'react';
import { getPageMeta } from '../public-site/seo/routeMeta';
import { LANDING_OUTLINES, type LandingOutline } from '../testing/landingOutlines';
import { landingPages } from './landingPages';
import { routes } from './routes';

const Pages = () => useRoutes(landingPages);

const textsOf = (within: ParentNode, selector: string) =>
  [...within.querySelectorAll(selector)].map(({ textContent }) => textContent ?? '');
const targetsOf = (within: ParentNode, selector: string) =>
  [...within.querySelectorAll(selector)].map((link) => link.getAttribute('href') ?? '');

const leadsNowhere = (target: string) =>
  matchRoutes(routes, target.split(/[?#]/)[0]!)?.at(-1)?.route.path === '*';

const BLOCKS: Record<string, string> = {
  'seo-pub-hero': 'hero',
  'seo-pub-brief': 'brief',
  'seo-pub-open-question': 'open question',
  'seo-pub-updated': 'updated',
  'seo-pub-related': 'links',
  'seo-pub-cta': 'call',
};
const CONTENTS: Record<string, string> = {
  '.seo-pub-prose': 'paragraphs',
  '.seo-pub-card': 'cards',
  '.seo-pub-step': 'steps',
  '.seo-pub-table tbody tr': 'rows',
  '.seo-pub-open-question': 'open question',
  '.seo-pub-faq-item': 'questions',
  '.seo-pub-allergen-cell': 'allergens',
};

function describeSection(section: Element): string {
  const anchor = section.getAttribute('aria-labelledby') ?? section.id;
  const wide = section.querySelector('.seo-pub-section__title--left') ? 'wide ' : '';
  const contents = Object.entries(CONTENTS).flatMap(([selector, name]) => {
    const count = section.querySelectorAll(selector).length;
    return count > 0 ? [`${count} ${name === 'questions' ? wide : ''}${name}`] : [];
  });
  return contents.length > 0 ? `${anchor}: ${contents.join(', ')}` : anchor;
}

interface Published {
  '@type': string;
  featureList?: string[];
  mainEntity?: { name: string; acceptedAnswer: { text: string } }[];
}

function publishedRecords(): Published[] {
  const text = document.querySelector('script[data-id="page-meta"]')?.textContent;
  const { '@graph': graph, ...record } = JSON.parse(text ?? '{"@graph":[]}');
  return graph ?? [record];
}

const describeRecord = ({ '@type': type, featureList, mainEntity }: Published) =>
  [type, featureList?.length ?? mainEntity?.length].filter(Boolean).join(': ');

function outlineOf(page: Element): LandingOutline {
  const [first, last] = ['.seo-pub-hero', '.seo-pub-cta'].map((block) => targetsOf(page, `${block} .button`));
  expect(last, 'both buttons lead to one place').toEqual(first);
  return {
    eyebrow: textsOf(page, '.ovt-section-eyebrow')[0],
    title: textsOf(page, 'h1')[0],
    button: textsOf(page, '.seo-pub-hero .button')[0],
    to: first?.[0],
    blocks: [...page.children].flatMap((block) =>
      block.matches('.seo-pub-section') ? describeSection(block) : (BLOCKS[block.className] ?? []),
    ),
    links: targetsOf(page, '.seo-pub-related a'),
    data: publishedRecords().map(describeRecord),
  };
}

test.each(landingPages.map(({ path = '' }) => path))('%s holds what it must', async (path) => {
  render(
    <MemoryRouter initialEntries={[path]}>
      <Suspense>
        <Pages />
      </Suspense>
    </MemoryRouter>,
  );
  // Outside act(), React keeps a page back for 300 ms that replaces the wait for its code.
  await act(() => vi.dynamicImportSettled());
  const heading = await screen.findByRole('heading', { level: 1 });
  await waitFor(() => expect(document.title).toBe(getPageMeta(path).title));
  const page = heading.closest('.seo-public-page') as Element;

  const usual = { button: 'Registra il tuo locale', to: '/admin/register' };
  expect(outlineOf(page)).toMatchObject({ ...usual, ...LANDING_OUTLINES[path] });

  expect(targetsOf(page, 'a[href^="/"]').filter(leadsNowhere), 'links to pages that are not there').toEqual(
    [],
  );

  const anchors = [...page.querySelectorAll('[id]')].map(({ id }) => id);
  expect(anchors, 'each anchor names one place').toEqual([...new Set(anchors)]);
  expect(page.textContent, 'no mark is left in a text').not.toMatch(/\*\*|\]\(|(^|\s)_/);

  const published = publishedRecords().find((record) => record['@type'] === 'FAQPage')?.mainEntity ?? [];
  const shown = published.length > 0 ? textsOf(page, '.seo-pub-faq-item') : [];
  expect(published.map(({ name, acceptedAnswer }) => name + acceptedAnswer.text)).toEqual(shown);
});
