/*
 * Tests the frame around the admin pages: window titles, keyboard focus, the menu in a narrow
 * window and the layout on a phone. Each test opens its own page as the same owner and picks the
 * window size that brings out the behaviour.
 */
import { expect, test } from 'vitest';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';

test("the keyboard can skip the menu, and each page sets the window's title and takes the focus", async () => {
  const page = await orvetta.openAs(OWNER, '/admin/dishes');
  const focused = () => page.evaluate(() => document.activeElement?.tagName);
  await expect.poll(() => page.title(), { timeout: 20_000 }).toBe('Voci menu · Orvetta');

  // The first Tab from the top of the page must land on the link that skips the menu, and Enter
  // then moves the focus to the main part.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect.poll(focused).toBe('MAIN');

  await page.getByRole('link', { name: 'Dashboard' }).click();
  await expect.poll(() => page.title(), { timeout: 20_000 }).toBe('Panoramica del locale · Orvetta');
  await expect.poll(focused).toBe('MAIN');
});

test('in a window too narrow for the sidebar, Back and Escape close the menu without leaving the page', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/account', { viewport: { width: 820, height: 900 } });
  const menu = page.getByRole('button', { name: 'Apri menu' });
  await menu.click();
  await page.getByRole('link', { name: "Scarica l'app" }).click();
  await page.getByRole('heading', { name: "Scarica l'app" }).waitFor();

  await menu.click();
  // Back has to be used up by closing the menu. If it weren't, it would lead to the account page,
  // where this test began.
  await page.evaluate(() => history.back());
  await menu.waitFor();
  expect(page.url()).toContain('#/admin/app');
  await menu.click();
  await page.keyboard.press('Escape');
  // Both conditions must hold for one element: the menu button is back, and it has the focus
  // again.
  await menu.and(page.locator(':focus')).waitFor();
});

test('on a phone, a page without its own phone screen has one heading, and its dialog keeps the main button in view', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/tables', PHONE);
  await page.getByRole('button', { name: 'Genera con AI' }).click();
  await expect.poll(() => page.locator('h1').allTextContents()).toEqual([expect.stringMatching(/^Tavoli/)]);

  await page.setViewportSize({ width: 360, height: 420 });
  const action = page.getByRole('button', { name: 'Genera e crea' });
  // The button's lower edge is measured from the top of the window, so a value under 420, the
  // window's height, means that it doesn't run off the bottom.
  await expect
    .poll(() => action.evaluate((button) => button.getBoundingClientRect().bottom))
    .toBeLessThan(420);
  // More than 320 of the window's 360 px, so the button takes nearly the full width.
  expect((await action.boundingBox())?.width).toBeGreaterThan(320);
});
