/*
 * Follows an owner from the set-up's payments step to the payment service and back. The single
 * test leaves the service by its cancel button, with the browser's Back button and by finishing,
 * in that order. Each return must land on the payments step, because the next click or check needs
 * what is shown there.
 */
import { expect, test } from 'vitest';
import { staffAccounts } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { press, pressLike, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const OSTERIA = 1;

test('owners return from the payment service to the payments step, whether they cancel, go back or finish', async () => {
  const { id } = staffAccounts(orvetta.platform).find(({ email }) => email === OWNER)!;
  staffAccounts(orvetta.platform).change(id, { onboardingCompleted: true });
  restaurants(orvetta.platform).change(OSTERIA, { stripeConnectOnboarded: false });

  // For the server, the set-up is still at its first step, because the owner jumped to the payments.
  const page = await orvetta.openAs(OWNER, '/admin/onboarding');
  await page.getByRole('navigation').getByRole('button', { name: 'Pagamenti' }).click();
  await pressLike(page, 'Sì, configura ora');
  // The first press comes before the consent is given. It must mark the checkbox as invalid
  // instead of leaving for the service.
  await pressLike(page, 'Collega Stripe');
  const consent = page.getByLabel('Ho letto e accetto');
  await expect.poll(() => consent.getAttribute('aria-invalid')).toBe('true');
  await consent.check();
  await pressLike(page, 'Collega Stripe');
  await pressLike(page, 'Torna senza completare');
  await see(page, 'Collegamento avviato ma non ancora completato');

  await pressLike(page, 'Completa il collegamento Stripe');
  // Wait until the service's page is there, or going back would start from the payments step
  // itself.
  await see(page, 'È un collegamento di prova');
  await page.goBack();
  await pressLike(page, 'Completa il collegamento Stripe');
  await press(page, 'Completa il collegamento');
  await see(page, 'Stripe collegato e attivo.');

  await page.getByRole('navigation').getByRole('button', { name: 'Ruoli e staff' }).click();
  await see(page, 'Ruoli e collaboratori');
  await page.reload();
  await see(page, 'Nome sul sistema');
});
