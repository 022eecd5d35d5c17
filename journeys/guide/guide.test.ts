import { expect, test } from 'vitest';
import { PHONE } from '../support/orvetta';
import { holdRequests } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';

test('a jump within the guide opens what is folded away, and a link leads to its page', async () => {
  orvetta.platform.disturbances.plan('GET', '/api/guide', { status: 500, body: {} });
  const page = await orvetta.openAs(OWNER, '/admin/guide');
  await page.getByText('mostro la copia locale').waitFor();
  await page.getByText(/^10 aree · 47 guide/).waitFor();
  await page.getByText('8 guide sono nascoste').waitFor();

  await page
    .getByRole('navigation', { name: 'Indice' })
    .getByRole('link', { name: 'Tavoli e QR code' })
    .click();
  await expect
    .poll(() => page.locator('#tavoli').evaluate((part) => Math.abs(part.getBoundingClientRect().top)))
    .toBeLessThan(200);
  await page.locator('#gruppo-locale').getByRole('link', { name: 'Indice' }).click();
  await expect
    .poll(() => page.locator('#indice').evaluate((part) => Math.abs(part.getBoundingClientRect().top)))
    .toBeLessThan(200);
  await page.locator('#listino summary').click();
  await page.locator('#listino').getByRole('link', { name: '/admin/site/languages' }).click();
  await expect.poll(() => page.url()).toContain('/admin/site/languages');
});

test("what the reader has unfolded stays open when the venue's address arrives late", async () => {
  const page = await orvetta.openAs(OWNER, '/icon.svg');
  const release = await holdRequests(page, /api\/restaurant\/me$/);
  await page.goto(`${orvetta.origin}/admin/guide`);
  await page.locator('#seo summary').click();
  release();
  await page.locator('#seo a[target="_blank"]').waitFor();
  expect(await page.locator('#seo details').getAttribute('open')).toBe('');
});

test('on the phone an article is found by its words, and leads on to the next', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/guide', PHONE);
  await page.getByLabel('Cerca nella guida').fill('LISTINO');
  await page.getByRole('button', { name: /^Listino \(voci menu\)/ }).click();
  const sheet = page.getByRole('dialog');
  await sheet.locator('summary').click();
  await sheet.getByRole('link', { name: 'Categorie e sottocategorie' }).click();
  await expect
    .poll(() => sheet.getByRole('heading', { level: 2 }).innerText())
    .toBe('Categorie e sottocategorie');
});

test("who opens an article by its address goes back to the guide, and reads his venue's state of payments", async () => {
  const page = await orvetta.openAs(OWNER, '/admin/guide#scontrino', PHONE);
  const sheet = page.getByRole('dialog', { name: 'Scontrino elettronico' });
  await sheet.getByText('Attiva scontrino elettronico').waitFor();
  expect(await sheet.getByText('Non farlo adesso').count()).toBe(0);
  await expect.poll(() => page.evaluate(() => history.state.idx)).toBe(1);
  await page.goBack();
  await sheet.waitFor({ state: 'detached' });
  await page.getByLabel('Cerca nella guida').waitFor();

  const closed = await orvetta.openAs('titolare@lido.example', '/admin/guide#scontrino', PHONE);
  await closed.getByRole('dialog').getByText('Non farlo adesso').waitFor();
});
