/*
 * Follows the keyboard focus through a table's menu: from a category to its dishes, on to the
 * cart, and back to the menu when the cart becomes empty. One dish is added first, because the
 * cart button and the removal at the end depend on it.
 */
import { expect, test } from 'vitest';
import { demoTableAddress } from '../../platform/service/demo/diningRoom';
import { addToCart } from '../support/guest';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

test('the keyboard leads from a category to its dishes, and on to the cart', async () => {
  const page = await orvetta.open(demoTableAddress(orvetta.platform).replace(orvetta.origin, ''));
  await addToCart(page, 'Alici marinate al limone');
  // Waits for the text to be in the page, not to be visible, so an announcement meant for screen
  // readers counts too.
  await page.getByText(/^Nel carrello: 1 piatto, /).waitFor({ state: 'attached' });

  const focused = () => page.evaluate(() => (document.activeElement as HTMLElement).innerText);
  await page.getByRole('button', { name: 'Pizze' }).focus();
  await page.keyboard.press('Enter');
  expect(await focused()).toBe('Pizze');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  expect(await focused()).toContain('Vedi il carrello');

  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Togli dal carrello: Alici marinate al limone' }).focus();
  await page.keyboard.press('Enter');
  // The pressed button disappears together with the last dish, so the focus has to be moved to a
  // place that still exists.
  expect(await focused()).toBe('Antipasti');
});
