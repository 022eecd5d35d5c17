/*
 * Lets the AI write the website's pages step by step and compares three places: the answers in the
 * wizard, the public site and the stored content. Every message goes through tell, and answered
 * then waits for the reply, since a page can be checked only once it has been saved.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { sitePages } from '../../platform/site/site';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { PHONE } from '../support/orvetta';
import { field, press, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const WIZARD = '/admin/site/ai-builder';

/**
 * Gives an empty text if there is no page of this type, so a check fails on its content and not
 * with an error.
 */
const storedPage = (type: string) =>
  sitePages(venueOf(orvetta.platform, 1)).find(({ pageType }) => pageType === type)?.content ?? '';

/**
 * The field has one label for the first message of a step and another for refinements, and the
 * pattern accepts both.
 */
async function tell(page: Page, message: string, button: RegExp): Promise<void> {
  await page.getByLabel(/^Cosa deve sapere l'AI|^Messaggio di affinamento/).fill(message);
  await page.getByRole('button', { name: button }).click();
}
/**
 * Waits for the reply with this number: with a count of 2 it looks for index 1, so an earlier
 * reply isn't mistaken for the new one.
 */
const answered = (page: Page, count = 1) =>
  page
    .getByText(/^AI Ho aggiornato/)
    .nth(count - 1)
    .waitFor();

test("the AI writes the whole website from five answers, and an invalid answer doesn't change the live page", async () => {
  const page = await orvetta.openAs(OWNER, WIZARD);
  for (const words of [
    'Osteria di mare, tono caldo',
    'Famiglia dal 1962',
    'Colori blu',
    'Sul porto',
    'Sul mare',
  ]) {
    await press(page, 'Avanti →');
    // Without its first letter, the pattern fits both "Genera" and "Rigenera".
    await tell(page, words, /enera e salva/);
    await answered(page);
  }
  const site = await orvetta.open('/osteria-del-porto');
  await see(site, /Benvenuti da Osteria del Porto/);
  await see(site, /Osteria di mare\. Da Osteria/);
  await site.goto(`${orvetta.origin}/osteria-del-porto/chi-siamo`);
  await see(site, 'Come nasce Osteria del Porto');

  await tell(page, 'Il titolo sia «Ti aspettiamo al tavolo»', /Affina e salva/);
  await answered(page, 2);
  expect(storedPage('reservations')).toContain('Ti aspettiamo al tavolo');

  const before = storedPage('reservations');
  // The content breaks off in the middle of a text, so it isn't valid JSON, although the message
  // beside it claims success.
  await page.route('**/site-page-content-ai', (route) =>
    route.fulfill({ json: { homeContentJson: '{"heroTitle": "A metà', assistantMessage: 'Fatto.' } }),
  );
  await tell(page, 'Più elegante', /Affina e salva/);
  await see(page, 'Risposta AI non valida.');
  expect(storedPage('reservations')).toBe(before);
  await press(page, 'Avanti →');
  // Five first answers and one refinement make 6. The invalid reply must not be counted.
  expect(await page.getByText('Ho aggiornato la bozza.').count()).toBe(6);
});

test('the AI also writes the home page on the phone', async () => {
  const phone = await orvetta.openAs(OWNER, WIZARD, PHONE);
  await see(phone, 'Passo 1 di 7 · Benvenuto');
  await press(phone, 'Avanti →');
  // Pressed without a message, this must ask for one.
  await press(phone, '✨ Genera e salva');
  await see(phone, /^Scrivi come vuoi presentare il locale/);
  await tell(phone, 'Locale elegante', /Genera e salva/);
  await answered(phone);
  // The home page is stored with the restaurant and not among the site's pages, so storedPage
  // isn't used here.
  expect(restaurants(orvetta.platform).get(1).homeContent).toContain('Una serata da ricordare');
  expect(await field(phone, 'Messaggio di affinamento (opzionale)').inputValue()).toBe('');
});
