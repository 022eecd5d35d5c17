/*
 * Clicks through a guest's order by the Italian names that the buttons expose, from a dish to the
 * PIN.
 */
import type { Page } from 'playwright-core';
import { DEMO_ORDER_PIN } from '../../platform/service/demo/diningRoom';

/**
 * Searching within the dish's article keeps the click to one button when several dishes offer the
 * same one.
 */
export const addToCart = (page: Page, dish: string) =>
  page.getByRole('article', { name: dish }).getByRole('button', { name: 'Aggiungi al carrello' }).click();

export async function sendCart(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Vedi il carrello' }).click();
  await page.getByRole('button', { name: 'Invia Ordine' }).click();
}

/** Sends the cart, and chooses to eat here and pay later, where the venue offers a choice. */
export async function openPinDialog(page: Page): Promise<void> {
  await sendCart(page);
  await page.getByRole('button', { name: 'Continua' }).click();
  await page.getByRole('button', { name: 'Ordina e paga dopo' }).click();
}

export async function confirmPin(page: Page, pin = DEMO_ORDER_PIN): Promise<void> {
  // The field is found without a name, so `fill` fails if the page shows a second text box.
  await page.getByRole('textbox').fill(pin);
  await page.getByRole('button', { name: 'Conferma' }).click();
}
