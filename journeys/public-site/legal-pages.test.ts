/*
 * Checks that links to a paragraph of the legal pages end up there, both from outside and within
 * the page, and that the list of licences matches what is delivered.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

/**
 * Uses the absolute distance, so a paragraph that was scrolled far past the top counts as wrong
 * too: −900 becomes 900.
 */
const distanceFromTop = async (page: Page, anchor: string) =>
  Math.abs((await page.locator(`#${anchor}`).boundingBox())!.y);

test.each([
  ['/terms', 'modifiche-ai-termini'],
  ['/privacy', 'segnalazioni'],
])('a link to %s scrolls to the paragraph "%s"', async (path, anchor) => {
  const page = await orvetta.open(`${path}#${anchor}`, PHONE);
  await page.getByText('Ultimo aggiornamento: 26 Settembre 2026').waitFor();
  // Poll, because the app can scroll only after it has shown the text.
  await expect.poll(() => distanceFromTop(page, anchor)).toBeLessThan(200);
});

test('a link within the privacy notice scrolls to its paragraph', async () => {
  const page = await orvetta.open('/privacy');
  await page.getByRole('link', { name: 'paragrafo 3.4' }).first().click();
  await expect.poll(() => distanceFromTop(page, 'registro-azioni')).toBeLessThan(200);
  expect(await page.title()).toBe('Informativa sulla privacy | Orvetta');
});

test('the licences list what the build contains, but not its tools', async () => {
  const page = await orvetta.open('/licenze-open-source', PHONE);
  await page.getByText('react-dom', { exact: true }).click();
  await page.getByText('Permission is hereby granted').waitFor();
  await page.getByText('@fontsource-variable/hanken-grotesk').waitFor();
  await page.getByRole('heading', { name: 'Componenti dell’app Android' }).waitFor();

  // Playwright runs these tests and isn't part of the app, so the search must find nothing.
  await page.getByLabel('Cerca una libreria').fill('Playwright');
  await page.getByText('Nessuna libreria trovata per «Playwright».').waitFor();
  await page.getByRole('button', { name: '← Indietro' }).click();
  // The page was opened directly, so there is no earlier page of the app to return to, and the
  // button leads to the customer search.
  await expect.poll(() => page.url()).toContain('#/cliente/cerca');
});
