/*
 * The owner chats with the AI assistant on the page, and the tests compare its replies with what
 * really reaches the menu. The first conversation changes the catalogue of venue 1 and is read
 * again after a reload. The second is cut off halfway by a planned disturbance of the reply's
 * stream.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { categories } from '../../platform/menu/catalogue';
import { venueOf } from '../../platform/venue/staff';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

const OWNER = 'titolare@osteria.example';
/**
 * Reads the catalogue anew on each call, so that polling sees a category as soon as it is added.
 */
const categoryNames = () =>
  categories(venueOf(orvetta.platform, 1))
    .all()
    .map(({ name }) => name);

async function ask(page: Page, text: string): Promise<void> {
  await page.getByLabel("Messaggio per l'assistente").fill(text);
  await page.keyboard.press('Enter');
}

test('the assistant creates a category and a dish, asks for missing details, and keeps the conversation after a reload', async () => {
  const page = await orvetta.openAs(OWNER);
  await page.getByRole('button', { name: 'Apri assistente AI' }).click();
  await ask(page, 'Crea la categoria Zuppe di mare');
  await page.getByText('• Zuppe di mare').waitFor();
  await expect.poll(categoryNames).toContain('Zuppe di mare');

  await ask(page, 'Aggiungi il brodetto a 18 €');
  // The message named no category, so this button answers the assistant's question, and only then
  // is the dish added.
  await page.getByRole('button', { name: 'Zuppe di mare' }).click();
  await page.getByText('Ho aggiunto «Brodetto» in «Zuppe di mare» a 18,00 €.').waitFor();

  // Wait for the end of the reply: only then is the conversation saved.
  await page.getByRole('textbox', { name: "Messaggio per l'assistente", disabled: false }).waitFor();
  await page.reload();
  await page.getByRole('button', { name: 'Apri assistente AI' }).click();
  await page.getByText('Ho aggiunto «Brodetto»').waitFor();
  await page.getByRole('button', { name: 'Nuova chat' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Nuova chat' }).click();
  await page.getByText('Prova uno di questi esempi:').waitFor();
});

test("the assistant's answer so far stays when the connection is lost", async () => {
  const page = await orvetta.openAs(OWNER);
  await page.getByRole('button', { name: 'Apri assistente AI' }).click();
  // The stream breaks off after this word, so the reply ends in the middle of its sentence.
  orvetta.platform.disturbances.plan('POST', '/api/ai/chat/stream', { cutAfter: 'categorie' });
  await ask(page, 'Ciao');
  await page.getByText('⚠️ La risposta si è interrotta').waitFor();
  // The text that had arrived must still stand in front of the warning. The comma is optional, as
  // the cut falls right beside it.
  expect(await page.getByRole('log').innerText()).toMatch(/Ciao! Mi occupo di categorie,?\s+⚠️/);
});
