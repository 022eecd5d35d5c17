import { expect, test } from 'vitest';
import { signIn } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

test('a member signs in and finds the first section of his role', async () => {
  const page = await orvetta.openAs('titolare@osteria.example');
  await page.getByRole('heading', { name: 'Panoramica del locale' }).waitFor();
  expect(page.url()).toContain('#/admin');
});

test('who comes signed out is led through the login to the page that he asked for', async () => {
  const page = await orvetta.open('/admin/orders');
  await signIn(page, 'titolare@osteria.example');
  await page.getByRole('heading', { name: 'Ordini', exact: true }).waitFor();
  expect(page.url()).toContain('#/admin/orders');
});

test('an address that does not exist says so and leads home', async () => {
  const page = await orvetta.open('/admin/nessuna-pagina');
  await page.getByRole('heading', { name: 'Pagina non trovata' }).waitFor();
  await page.getByRole('link', { name: 'Torna alla home' }).click();
  await expect.poll(() => page.url()).not.toContain('nessuna-pagina');
});
