/*
 * Checks the blog in three situations: as a page opened from the server, as a view inside the app,
 * and without scripts. Tests that need special content or a failure intercept the article API and
 * then change the address after `#`, which opens the article without loading a new page. The
 * others use the articles and towns that the platform serves.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const ARTICLES = '/api/public/platform-blog/articles';

/**
 * Counts from the moment it is called, so call it before the navigation to be measured. The
 * returned function reads the current count, which goes up by 1 for a matching address and by 0
 * for others.
 */
function countCalls(page: Page, path: string): () => number {
  let count = 0;
  page.on('request', (request) => void (count += Number(request.url().includes(path))));
  return () => count;
}

test('the Back button returns from an article to the same position in the list', async () => {
  const page = await orvetta.open('/faq', PHONE);
  await page.getByRole('link', { name: 'Blog & guide' }).click();
  // The fifteenth article is far enough down a phone's screen that the list has to scroll to reach
  // it.
  const article = page.getByRole('heading', { level: 2 }).nth(14);
  const title = await article.innerText();
  await article.getByRole('link').click();
  await page.getByRole('heading', { level: 1, name: title }).waitFor();
  // The article must start at its top, although the list was scrolled when the link was pressed.
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(0);
  expect(await page.title()).toBe(`${title} | Orvetta`);

  await page.goBack();
  await expect.poll(() => page.title()).toBe('Blog | Orvetta');
  // The position is relative to the screen, so a value below the screen's height means that the
  // list has scrolled back down to the article.
  await expect.poll(async () => (await article.boundingBox())?.y).toBeLessThan(PHONE.viewport.height);
});

test('an article that came with its page is not requested again, but the next one is', async () => {
  const page = await orvetta.open('/');
  const calls = countCalls(page, ARTICLES);
  await page.goto(`${orvetta.origin}/blog/menu-digitale-per-ristoranti-guida-completa`);
  await page.getByRole('heading', { name: 'Che cosa deve contenere' }).waitFor();
  // The article's text was part of the loaded page, so showing it needs no call.
  expect(calls()).toBe(0);
  await page.getByRole('navigation', { name: 'Percorso' }).getByRole('link', { name: 'Blog' }).click();
  await page.getByRole('link', { name: 'Il forum della community dei ristoratori', exact: true }).click();
  await page.getByRole('heading', { name: 'Come usarlo bene' }).waitFor();
  // The two moves inside the app, to the list and on to the other article, make one call each.
  expect(calls()).toBe(2);
});

test('without scripts, links in the blog work, and each page has its own title and preview data', async () => {
  const visitor = await orvetta.open('/blog');
  const link = visitor.getByRole('link', { name: 'Il forum della community dei ristoratori', exact: true });
  const address = await link.getAttribute('href');
  expect(address).toMatch(/^\/blog\//);
  // Open the link's own address with scripts switched off, as a reader of link previews would.
  const crawler = await orvetta.open(address ?? '', { javaScriptEnabled: false });
  const told = crawler.locator('meta[property="og:title"]');
  expect(await told.getAttribute('content')).toBe('Il forum della community dei ristoratori | Orvetta');
  expect(await crawler.title()).toBe(await told.getAttribute('content'));
  const canonical = crawler.locator('link[rel="canonical"]');
  // The canonical address may have another host than the test server, so only its end is compared.
  expect(await canonical.getAttribute('href')).toMatch(new RegExp(`${address}$`));
  await crawler.goto(`${orvetta.origin}/hotel/torino`);
  expect(await crawler.title()).toBe('Hotel a Torino | Orvetta');

  await crawler.goto(`${orvetta.origin}/blog/menu-digitale-per-ristoranti-guida-completa`);
  const kind = crawler.locator('meta[property="og:type"]');
  expect(await kind.getAttribute('content'), 'an article that the site map lists').toBe('article');
  await crawler.goto(`${orvetta.origin}/cliente`);
  expect(await crawler.locator('meta[name="robots"]').getAttribute('content')).toBe('noindex');
});

test("an article's table of contents scrolls to its chapters, and its video is a link", async () => {
  const page = await orvetta.open('/faq', PHONE);
  // The text before the chapter keeps it out of view at first, and the text after it leaves enough
  // room to scroll it to the top.
  const content = `<p><a href="#cap-2">Il secondo</a></p>${'<p>Testo</p>'.repeat(60)}<h2><span id="cap-2"></span>Secondo capitolo</h2>
    <iframe src="//video.example/embed/1"></iframe>${'<p>Testo</p>'.repeat(60)}`;
  await page.route(`**${ARTICLES}/x`, (route) =>
    route.fulfill({ json: { slug: 'x', title: 'Guida', content } }),
  );
  // Changing only the hash keeps the page loaded, so the app asks the API for the article and
  // receives the answer prepared above.
  await page.evaluate(() => (location.hash = '#/blog/x'));
  const chapter = page.getByRole('heading', { name: 'Secondo capitolo' });
  // The second click doesn't change the address, but must scroll, too.
  for (const _time of [1, 2]) {
    // Playwright scrolls the link back into view before it clicks, so the second round starts away
    // from the chapter again.
    await page.getByRole('link', { name: 'Il secondo' }).click();
    await expect.poll(async () => (await chapter.boundingBox())?.y).toBeLessThan(200);
  }
  expect(await page.title()).toBe('Guida | Orvetta');
  const video = page.getByRole('link', { name: 'Guarda il video' });
  // The address in the article has no protocol, and the link must add `https:`.
  expect(await video.getAttribute('href')).toBe('https://video.example/embed/1');
});

/**
 * Holds several ways in which content could run code or disturb the page: event attributes, a
 * script element, `javascript:` addresses, a fixed position that covers everything, and a form.
 * The link to `/faq` is the ordinary one that has to survive.
 */
const HOSTILE = `<h2 onclick="hit()">Titolo</h2><img src="x" onerror="hit()"><script>hit()</script>
  <iframe src="javascript:parent.hit()"></iframe><p style="position:fixed;inset:0">Testo</p>
  <a href="javascript:hit()">cattivo</a> <a href="/faq">buono</a><form><button formaction="/x">Invia</button></form>`;

test('scripts in an article never run, and its links to the website work', async () => {
  const page = await orvetta.open('/faq');
  await page.exposeFunction('hit', () => expect.unreachable('the article ran a script'));
  // The title closes a script element, which matters wherever a title is written into one, such as
  // a page's structured data.
  const article = { slug: 'x', title: '</script><script>hit()</script>', content: HOSTILE };
  await page.route(`**${ARTICLES}/x`, (route) => route.fulfill({ json: article }));
  await page.evaluate(() => (location.hash = '#/blog/x'));
  // Press the heading and the link, because their code would run on a click and not when the
  // article appears.
  await page.getByRole('heading', { name: 'Titolo' }).click();
  await page.getByText('cattivo').click();
  expect(await page.locator('.seo-prose').innerHTML()).not.toMatch(/script|style|onclick|onerror|<form/);
  await page.getByRole('link', { name: 'buono' }).click();
  await page.getByRole('heading', { name: 'Domande frequenti' }).waitFor();
});

test('an article or a town is only reported as missing if the server says so', async () => {
  const page = await orvetta.open('/faq');
  // `void` keeps the script from returning a value to the test.
  const show = (path: string) => page.evaluate((to) => void (location.hash = `#${to}`), path);
  await page.route('**/api/public/{platform-blog,comuni-con-pagina}**', (route) => route.abort());
  await page.route(`**${ARTICLES}/*`, (route) => route.abort());
  for (const path of ['/blog/forum-community-ristoratori', '/ristoranti/torino']) {
    await show(path);
    // A broken connection doesn't tell whether the article exists, so the page must offer another
    // attempt.
    await page.getByRole('button', { name: 'Riprova' }).waitFor();
  }
  // From here on the server answers again, and its "not found" counts.
  await page.unrouteAll();
  await show('/hotel/torino');
  await page.getByRole('heading', { level: 1, name: 'Hotel a Torino' }).waitFor();
  await show('/blog/non-esiste');
  await page.getByRole('heading', { name: 'Articolo non trovato' }).waitFor();
  await show('/ristoranti/atlantide');
  await page.getByRole('heading', { name: 'Pagina non trovata' }).waitFor();
  expect(await page.getByRole('button', { name: 'Riprova' }).count()).toBe(0);
});
