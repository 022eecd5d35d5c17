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
