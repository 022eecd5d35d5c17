import { expect, test } from 'vitest';
import { PHONE } from '../support/orvetta';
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
