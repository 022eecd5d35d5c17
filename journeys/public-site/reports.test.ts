/*
 * Follows one report through its life: sent with a lost answer, sent again, looked up by its code,
 * and decided. The page does the sending and the looking up, while the test moves the report on
 * directly in the platform.
 */
import { expect, test } from 'vitest';
import { moveReport } from '../../platform/community/reports';
import { PHONE } from '../support/orvetta';
import { press } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const REPORTS = '**/api/public/reports';

test('a signed-in owner can send an anonymous report, and check its status with a code', async () => {
  const page = await orvetta.openAs('titolare@osteria.example', '/segnala', PHONE);
  await press(page, 'Invia la segnalazione');
  await page.getByLabel('Di che cosa si tratta').selectOption('DIRITTI_DI_TERZI');
  await page.getByLabel('Racconta che cosa succede').fill('La foto del polpo è mia.');

  const sentAs: unknown[] = [];
  await page.route(REPORTS, async (route) => {
    // Record the header before the answer is dropped. The single `undefined` expected below proves
    // both that there was one request and that it didn't identify the signed-in owner.
    sentAs.push(route.request().headers().authorization);
    // The report reaches the server, but the page never receives the code.
    await route.fetch();
    await route.abort();
  });
  await press(page, 'Invia la segnalazione');
  await page.getByText('La risposta con il codice non è arrivata').waitFor();
  expect(await page.getByLabel('Racconta che cosa succede').inputValue()).toBe('La foto del polpo è mia.');
  expect(sentAs, 'sent only once, and without a token').toEqual([undefined]);

  await page.unroute(REPORTS);
  await press(page, 'Invia la segnalazione');
  await page.getByRole('heading', { name: 'Segnalazione registrata' }).waitFor();
  const code = await page.locator('.report-code').innerText();
  expect(code).toMatch(/^SG-/);

  const lookUp = async (typed: string) => {
    await page.getByLabel('Codice della segnalazione').fill(typed);
    await press(page, 'Vedi a che punto è');
  };
  // The spaces imitate a code pasted carelessly, which must still be found.
  await lookUp(` ${code} `);
  await page.getByText('Ricevuta, in attesa').waitFor();
  await page.getByText(/^Le diamo seguito entro il \d+ [a-z]+ \d{4}\.$/).waitFor();

  moveReport(orvetta.platform, code, 'IN_ESAME');
  moveReport(orvetta.platform, code, 'ACCOLTA', { motivazione: 'La foto è tua.', haDeciso: 'PERSONA' });
  await lookUp(code);
  await page.getByText('Ha deciso: una persona').waitFor();
  // A decided report no longer shows a deadline.
  expect(await page.getByText('Le diamo seguito entro il').count()).toBe(0);

  await lookUp('SG-NESSUNO');
  await page.getByText('Nessuna segnalazione con questo codice.').waitFor();
  await page.route(`${REPORTS}/*`, (route) => route.abort());
  await lookUp(code);
  await page.getByText('Non riesco a contattare il server').waitFor();
  // The earlier result for this code must not stay on the screen beside the error.
  expect(await page.getByText('La foto è tua.').count()).toBe(0);
});
