/*
 * Goes through the guided set-up again for venues that already have their data, and checks that
 * this does no harm. The first test reads the venue over the staff API, clicks from step to step
 * until the closing title appears, then reads the venue again and compares. The second types into
 * a step and leaves with the browser's Back button. Both start by marking the account's set-up as
 * not completed.
 */
import { expect, test } from 'vitest';
import { staffCalls } from '../../platform/testing/staffCalls';
import { staffAccounts } from '../../platform/venue/staff';
import { parseSiteTheme } from '../../src/site/theme/siteTheme';
import type { Restaurant } from '../../src/venue/restaurant';
import { PHONE } from '../support/orvetta';
import { press, pressLike } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

/** The records that the set-up may change. It also stores the website's default texts, which aren't compared. */
const RECORDS =
  'reservation-config reservation-config/schedule menus categories sub-categories tables rooms hotel/rooms hotel/room-types hotel/guest-age-bands beach/umbrellas beach/layout'.split(
    ' ',
  );

test.each(['titolare@osteria.example', 'titolare@belvedere.example', 'titolare@lido.example'])(
  "going through the set-up without typing anything doesn't change the venue of %s",
  async (email) => {
    const { id } = staffAccounts(orvetta.platform).find((account) => account.email === email)!;
    staffAccounts(orvetta.platform).change(id, { onboardingCompleted: false });
    const call = await staffCalls(orvetta, email);
    const readVenue = async () => {
      const { homeContent: _texts, ...venue } = (await call<Restaurant>('GET', '/api/restaurant/me')).data;
      // Each list is paired with its path, so that it becomes a property of the result and a
      // failed comparison names the records that changed.
      const lists = RECORDS.map(async (path) => [path, (await call('GET', `/api/${path}`)).data]);
      return {
        ...venue,
        themeColors: parseSiteTheme(venue.themeColors),
        ...Object.fromEntries(await Promise.all(lists)),
      };
    };
    const before = await readVenue();

    const page = await orvetta.openAs(email, '/admin/onboarding');
    const title = page.locator('#wizard-title');
    const steps: string[] = [];
    while ((await title.innerText()) !== 'Chiusura guidata') {
      const step = await title.innerText();
      steps.push(step);
      if (step === 'Menu / Listino')
        await page.getByRole('button', { name: /Crea e modifica manualmente/ }).click();
      const onward = page.getByRole('button', {
        name: step === 'Pagine sito' ? /Homepage/ : /^(Salva e continua|Continua)$/,
      });
      await onward.waitFor();
      // isEnabled looks once and doesn't wait. If it ran while the step was still loading, a
      // button that is disabled for a moment would send the test down the skip path.
      await expect.poll(() => page.locator('.wizard__window .skeleton').count()).toBe(0);
      // The hotel has dishes but no menu, so this step would ask for the menu's name.
      if (await onward.isEnabled()) await onward.click();
      else {
        await press(page, 'Salta passaggio');
        await press(page, 'Salta e vai avanti');
      }
      // Without this wait, the next round could read the old title and press the button a second
      // time.
      await expect.poll(() => title.innerText(), { timeout: 10_000 }).not.toBe(step);
    }
    // If the closing title appeared too early, few or no steps would run and the comparison below
    // would prove nothing.
    expect(steps.length).toBeGreaterThan(10);
    expect(await readVenue()).toEqual(before);
  },
);

test('the Back button asks before it discards text typed into the set-up', async () => {
  const email = 'titolare@osteria.example';
  const { id } = staffAccounts(orvetta.platform).find((account) => account.email === email)!;
  staffAccounts(orvetta.platform).change(id, { onboardingCompleted: false });
  const page = await orvetta.openAs(email, '/admin/profile', PHONE);
  await press(page, 'Altro');
  await press(page, 'Configurazione guidata');
  // The set-up resumes at the last step, so go back to the first.
  await pressLike(page, 'Benvenuto');
  // Clicking and typing adds to the text that the field already holds, so the check at the end
  // uses toContain.
  await page.getByLabel('Descrizione breve').click();
  await page.keyboard.type('Pesce fresco. ');
  // Escape must not open the question, because the step back would then close it.
  await page.keyboard.press('Escape');
  await page.goBack();
  await press(page, 'Rimani qui');
  expect(await page.getByLabel('Descrizione breve').inputValue()).toContain('Pesce fresco. ');
});
