/*
 * Checks what happens when a guest taps a dish before the app's script has arrived.
 * arriveBeforeTheApp holds the script back and returns the page with letAppCome, which releases
 * it. Each test taps first, checks the page without the app, then lets the app come and checks
 * that it has taken over the taps.
 */
import type { Page, Route } from 'playwright-core';
import { expect, test } from 'vitest';
import { demoTableAddress } from '../../platform/service/demo/diningRoom';
import { addToCart } from '../support/guest';
import { MOVED, PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta({ newWindows: true });

/** Opens a table's page while the app's script is held back, so that only the first dishes are there. */
async function arriveBeforeTheApp() {
  // Any small address will do at first: the route has to be set on an open page before the table's
  // page asks for the script.
  const page = await orvetta.open('/icon.svg', PHONE);
  const held: Route[] = [];
  await page.route('**/assets/app-*.js', (route) => void held.push(route));
  // Waiting for the load event, as goto does by default, would hang on the script that is being
  // held.
  await page.goto(demoTableAddress(orvetta.platform), { waitUntil: 'commit' });
  await page.getByRole('article').first().waitFor();
  // Releases the requests held so far. The route stays in place, so a script requested after a
  // reload would be held again.
  return { page, letAppCome: () => Promise.all(held.map((route) => route.continue())) };
}

/**
 * The distance of the first four dishes from the top of the window, in whole pixels, so that
 * fractions don't count as movement.
 */
const places = (page: Page) =>
  page
    .getByRole('article')
    .evaluateAll((dishes) => dishes.slice(0, 4).map((dish) => Math.round(dish.getBoundingClientRect().top)));

test('dishes tapped before the app has loaded are in the cart afterwards, and nothing moves', async () => {
  const { page, letAppCome } = await arriveBeforeTheApp();
  await addToCart(page, 'Alici marinate');
  await addToCart(page, 'Alici marinate');
  await addToCart(page, 'Burrata');
  const quantities = page.locator('.dish-order__quantity');
  await expect.poll(() => quantities.allTextContents()).toEqual(['x2', 'x1']);
  const before = await places(page);

  await letAppCome();
  await page.getByRole('button', { name: 'Vedi il carrello' }).waitFor();
  expect(await quantities.allTextContents()).toEqual(['x2', 'x1']);
  expect(await places(page), MOVED).toEqual(before);
  // The focus is still on the kind of button that was tapped last. It would be lost if the app
  // replaced that button without focusing the new one.
  expect(await page.locator(':focus').getAttribute('aria-label')).toBe('Aggiungi al carrello');
});

test('a dish with options that is tapped too early shows that it is loading, then opens its dialog', async () => {
  const { page, letAppCome } = await arriveBeforeTheApp();
  await addToCart(page, 'Polpo alla griglia');
  // Has to be seen before the app is released, because the dialog takes its place afterwards.
  await page.getByRole('article', { name: 'Polpo' }).getByText('Carico le opzioni…').waitFor();
  await letAppCome();
  const dialog = page.getByRole('dialog');
  await dialog.waitFor();
  expect(await dialog.textContent()).toContain('Polpo alla griglia');
});
