/*
 * Opens the demo table's menu as a guest whose browser translates the page, and as one whose
 * browser is set to German. The first test runs translate inside the page before it uses the cart,
 * so later updates meet text nodes that are no longer where the page put them. The second adds
 * German to the venue's menu languages, then follows the guest's choice across a reload.
 */
import { expect, test } from 'vitest';
import { demoTableAddress } from '../../platform/service/demo/diningRoom';
import { addToCart } from '../support/guest';
import { restaurants } from '../../platform/venue/venues';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

/** Does what a browser's translation does: replaces all texts, also later ones, with elements of its own. */
function translate(): void {
  function replaceTexts(root: Node): void {
    const texts = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
    // Collects the texts before replacing them, because taking the walker's current node out of
    // the document would make it lose its place.
    const found: Text[] = [];
    while (texts.nextNode()) found.push(texts.currentNode as Text);
    for (const text of found) {
      // Replacing a text adds nodes, which calls the observer again. The check for font ends this
      // loop, because the new text already sits in one.
      if (!text.data.trim() || text.parentElement?.closest('font, script, style')) continue;
      const [outer, inner] = [document.createElement('font'), document.createElement('font')];
      inner.textContent = text.data;
      outer.append(inner);
      text.replaceWith(outer);
    }
  }
  replaceTexts(document.body);
  // A walker doesn't return its own root, so an added text node is reached through its parent.
  new MutationObserver((changes) => {
    for (const { addedNodes } of changes)
      for (const added of addedNodes) replaceTexts(added.parentNode ?? added);
  }).observe(document.body, { childList: true, subtree: true });
}

test('when the browser translates the page, the guest sees the right total and keeps the cart', async () => {
  const page = await orvetta.open(demoTableAddress(orvetta.platform).replace(orvetta.origin, ''), PHONE);
  const english = page.getByRole('button', { name: 'EN', exact: true });
  await english.waitFor();
  await page.evaluate(translate);

  await addToCart(page, 'Burrata e pomodori arrosto');
  await page.getByRole('button', { name: 'Vedi il carrello' }).click();
  // One person pays 12,00 for the dish and 2,00 as cover charge. A second person adds 2,00, which
  // gives 16,00.
  await page.getByText(/Totale: 14,00/).waitFor();
  await page.getByRole('button', { name: 'Aumenta persone' }).click();
  await page.getByText(/Totale: 16,00/).waitFor();
  await page.getByRole('button', { name: 'Torna al menu' }).click();

  await english.click();
  await page.getByRole('article', { name: 'Burrata and' }).waitFor();
  expect(await page.getByRole('button', { name: 'Vedi il carrello' }).innerText()).toContain('16,00');
});

test('a German guest sees the menu and allergens in German, and another language is kept for the next visit', async () => {
  restaurants(orvetta.platform).change(1, { menuLocales: ['it', 'en', 'de'] });
  const path = demoTableAddress(orvetta.platform).replace(orvetta.origin, '');
  const page = await orvetta.open(path, { ...PHONE, locale: 'de-AT' });
  await page.getByRole('button', { name: 'Schalenfrüchte' }).waitFor();
  const pressed = page.getByRole('group', { name: 'Lingua del menu' }).locator('[aria-pressed=true]');
  expect(await pressed.innerText()).toContain('DE');

  await page.getByRole('button', { name: 'IT', exact: true }).click();
  await page.getByRole('button', { name: 'Frutta a guscio' }).waitFor();
  // The browser still asks for de-AT after the reload, so Italian has to come from the saved
  // choice.
  await page.reload();
  await page.getByRole('article').first().waitFor();
  expect(await pressed.innerText()).toContain('IT');
});
