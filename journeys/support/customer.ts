import type { BrowserContextOptions, Page } from 'playwright-core';
import { PHONE, type Orvetta } from './orvetta';

export const CUSTOMER = 'cliente@orvetta.example';

/** Signs in on the customers' sign-in page, which must already be open. */
export async function signInAsCustomer(
  page: Page,
  email = CUSTOMER,
  password = 'orvetta-demo',
): Promise<void> {
  await page.getByRole('heading', { name: 'Accedi al tuo account' }).waitFor();
  await page.getByLabel('Email').fill(email);
  await page.getByLabel('Password').fill(password);
  await page.getByRole('button', { name: 'Accedi', exact: true }).click();
  await page.waitForURL((url) => !url.hash.startsWith('#/cliente/accedi'));
}

/** Signs in as the demo's customer in a new window, and opens this page. */
export async function openAsCustomer(orvetta: Orvetta, path: string, options: BrowserContextOptions = PHONE) {
  const page = await orvetta.open(`/cliente/accedi?return=${encodeURIComponent(path)}`, options);
  await signInAsCustomer(page);
  return page;
}
