/*
 * Lets a guest order at a table in Firefox while a waiter's page is open in the same browser, and
 * waits for the order to appear there. The test adds its own table, uses that table's number and
 * token in the guest's address, and finds the ticket by the number. If a step fails, the error is
 * thrown again with the text of the open pages. Without Firefox at one of the known paths, the
 * test is skipped.
 */
import { existsSync, rmSync } from 'node:fs';
import { resolve } from 'node:path';
import { launch, type Page } from 'puppeteer-core';
import { expect, onTestFinished, test } from 'vitest';
import { DEMO_ORDER_PIN } from '../../platform/service/demo/diningRoom';
import { addTables } from '../../platform/service/tables';
import { venueOf } from '../../platform/venue/staff';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

/** All other journeys run in Chromium. This one checks that Orvetta also works in Firefox. */

const FIREFOX = ['/usr/bin/firefox', '/Applications/Firefox.app/Contents/MacOS/firefox'].find(existsSync);

const orvetta = useOrvetta();

async function startFirefox() {
  // Ubuntu's Firefox can't read the system's folder for temporary files.
  const profile = resolve('node_modules/.firefox-profile');
  // Cookies and storage of an earlier run would otherwise carry over. With force, a missing folder
  // is no error.
  rmSync(profile, { recursive: true, force: true });
  const browser = await launch({
    browser: 'firefox',
    executablePath: FIREFOX,
    userDataDir: profile,
    defaultViewport: PHONE.viewport,
    extraPrefsFirefox: { 'intl.accept_languages': 'it-IT' },
  });
  // This hook needs a running test, so startFirefox can't be called at the top of the file. It
  // closes the browser after a failure, too.
  onTestFinished(() => browser.close());
  return browser;
}

/** Moves the mouse before the click, because the app takes two quick clicks in the same place for one. */
async function press(page: Page, button: string): Promise<void> {
  await page.mouse.move(0, 0);
  await page.locator(button).click();
}

/**
 * Line breaks become spaces, because the dot in the ticket's pattern doesn't match a line break.
 */
const textOf = (page: Page) => page.$eval('body', ({ innerText }) => innerText.replace(/\s+/g, ' '));

test('a guest can order in Firefox, and the waiter sees the order', async ({ skip }) => {
  if (!FIREFOX) {
    console.log('! Firefox is not installed, so nobody orders in it.');
    // This throws, so nothing below runs without a browser.
    skip('no Firefox');
  }
  const firefox = await startFirefox();
  const open = async (path: string) => {
    const page = await firefox.newPage();
    await page.goto(orvetta.origin + path);
    return page;
  };
  try {
    const waiter = await open('/admin/login?returnTo=/admin/orders');
    await waiter.locator('input[type=email]').fill('sala@osteria.example');
    await waiter.locator('input[type=password]').fill('orvetta-demo');
    await press(waiter, 'button[type=submit]');
    // The waiter's page must be showing orders before the guest starts, so that the new one has to
    // arrive on an open page.
    await waiter.locator('text/In cucina').wait();

    const [table] = addTables(venueOf(orvetta.platform, 1), [2]);
    const { tableNumber, qrToken } = table!;
    const guest = await open(`/r/osteria-del-porto/order?t=${tableNumber}&qr=${qrToken}`);
    await press(guest, '[aria-label="Aggiungi al carrello"]');
    await press(guest, 'text/Vedi il carrello');
    await press(guest, 'text/Invia Ordine');
    await press(guest, 'text/Continua →');
    await press(guest, 'text/Ordina e paga dopo');
    await guest.locator('.pin-input').fill(DEMO_ORDER_PIN);
    await press(guest, 'text/Conferma');
    // The space after the number matters: for table 7, "Tavolo 7 " doesn't match "Tavolo 71 ".
    const ticket = new RegExp(`Tavolo ${tableNumber} .* Alici marinate al limone`);
    await expect.poll(() => textOf(waiter), { timeout: 30_000 }).toMatch(ticket);
  } catch (error) {
    // Add what the pages show, because "Timed out" alone would look like a busy machine.
    const texts = await Promise.all((await firefox.pages()).map(textOf));
    const shown = texts.filter(Boolean).map((text) => text.slice(0, 80));
    throw new Error(`Firefox shows «${shown.join('», «')}»`, { cause: error });
  }
}, 120_000);
