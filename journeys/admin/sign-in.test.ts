/*
 * Covers the way into the admin pages, with and without a session, and an address that doesn't
 * exist. The tests look at the heading and the address, since either alone could be right on the
 * wrong page.
 */
import { expect, test } from 'vitest';
import { signIn } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

test('a signed-in owner starts on the dashboard', async () => {
  const page = await orvetta.openAs('titolare@osteria.example');
  await page.getByRole('heading', { name: 'Panoramica del locale' }).waitFor();
  expect(page.url()).toContain('#/admin');
});

test('visitors who are not signed in reach the requested page after the login', async () => {
  const page = await orvetta.open('/admin/orders');
  // The login form stands in for the requested page, and afterwards the visitor must land on the
  // orders, not on the dashboard.
  await signIn(page, 'titolare@osteria.example');
  await page.getByRole('heading', { name: 'Ordini', exact: true }).waitFor();
  expect(page.url()).toContain('#/admin/orders');
});

test('an unknown address shows "page not found" and a link to the home page', async () => {
  const page = await orvetta.open('/admin/nessuna-pagina');
  await page.getByRole('heading', { name: 'Pagina non trovata' }).waitFor();
  await page.getByRole('link', { name: 'Torna alla home' }).click();
  await expect.poll(() => page.url()).not.toContain('nessuna-pagina');
});
