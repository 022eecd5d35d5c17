/*
 * Renders the whole page for different releases and compares its headings, its links and one
 * telling sentence. The release is put into the query cache beforehand, so the page takes the same
 * path as after a successful read, without a server. Releases are composed by spreading a few
 * partial objects over each other.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { cleanup, render } from '@testing-library/react';
import { afterEach, describe, expect, test } from 'vitest';
import { androidReleaseQuery, type AndroidAppRelease } from '../../core/native/mobileAppApi';
import AppDownloadPage from './AppDownloadPage';

/**
 * The size is 12.5 times 1,048,576 bytes, which the page shows as 12,5 MB. The fingerprint has 64
 * hexadecimal digits, the length of a SHA-256 hash. There is no fileName, which the last test
 * relies on.
 */
const published: AndroidAppRelease = {
  available: true,
  versionName: '2.4.1',
  sizeBytes: 13_107_200,
  releasedAt: '2026-03-05T10:00:00Z',
  sha256: 'a1'.repeat(32),
};
const inStore = { storeUrl: 'https://store.example/app', directDownloadUntil: '2026-09-30' };
/**
 * Spread last, this closes the direct download although the rest of the release still describes a
 * file.
 */
const closed = { directDownloadOpen: false };

const GUIDE = ['Cosa ti dirà Android, e perché', 'Dove toccare, passo per passo'];
const CHECK = 'Controllare che il file sia quello giusto';
const WHY = 'Perché si scarica da qui e non dal Play Store';
const UPDATES = 'Gli aggiornamenti';

// Unmounts the page, so that the next test doesn't find two of them in the document.
afterEach(cleanup);

function openPage(release: AndroidAppRelease): HTMLElement {
  // A new client for each page keeps releases from leaking between tests. The infinite staleTime
  // makes the seeded data count as fresh, so mounting the page doesn't request it again.
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity } } });
  client.setQueryData(androidReleaseQuery.queryKey, release);
  const { container } = render(
    <QueryClientProvider client={client}>
      <AppDownloadPage />
    </QueryClientProvider>,
  );
  return container;
}

describe('the download page for an app that is', () => {
  // Each row holds the name, the release, the headings, the link texts and a sentence.
  test.each<[string, AndroidAppRelease, string[], string[], string]>([
    ['not published yet', {}, ['Il file', WHY, ...GUIDE, UPDATES], [], "L'app non è ancora disponibile."],
    [
      'published as a file',
      published,
      ['Il file', WHY, ...GUIDE, CHECK, UPDATES],
      ["⬇️ Scarica l'app per Android"],
      'Versione 2.4.1 · 12,5 MB · pubblicata il 5 marzo 2026',
    ],
    [
      'no longer published as a file',
      { ...published, ...closed },
      ['Il file'],
      [],
      'Il file non si scarica più',
    ],
    [
      'in the store, and for a while also published as a file',
      { ...published, ...inStore },
      ['Dove si installa', 'Chi può installarla', ...GUIDE, CHECK, UPDATES],
      ['⬇️ Scarica da Google Play', '⬇️ Scarica il file per Android (versione 2.4.1)'],
      'Il file resta scaricabile da qui fino al 30 settembre 2026.',
    ],
    [
      'only in the store',
      { ...published, ...inStore, ...closed },
      ['Dove si installa', 'Chi può installarla', UPDATES],
      ['⬇️ Scarica da Google Play'],
      'Il file si poteva scaricare da questa pagina fino al 30 settembre 2026.',
    ],
  ])('%s', (_name, release, boxes, links, sentence) => {
    const page = openPage(release);
    // Matches come in document order, so the comparisons below also fix the order of the boxes and
    // links.
    const texts = (selector: string) => [...page.querySelectorAll(selector)].map((one) => one.textContent);
    expect(texts('h2')).toEqual(boxes);
    expect(texts('a')).toEqual(links);
    expect(page.textContent).toContain(sentence);
  });
});

test('a file without a name is downloaded and checked under the usual one', () => {
  const page = openPage(published);
  expect(page.querySelector('a')?.getAttribute('download')).toBe('brisko-locale.apk');
  expect(page.textContent).toContain('shasum -a 256 brisko-locale.apk');
});
