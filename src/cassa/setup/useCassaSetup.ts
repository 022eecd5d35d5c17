import { useState } from 'react';
import { useSearchParams } from 'react-router';
import type { Restaurant } from '../../venue/restaurant';
import { takesCards } from '../online/incassoOnline';
import { SETUP_PATH, openingStep } from './setupModel';
import { useCardAccount } from './useCardAccount';
import { useCassaSettingsForm } from './useCassaSettingsForm';
import { useFiscalSetup } from './useFiscalSetup';
import { useSetupDeposits } from './useSetupDeposits';

const RETURN_KEYS = ['stripe_return', 'stripe_refresh'];

/** Keeps the wizard's step and its drafts, which survive a change of step. */
export function useCassaSetup(venue: Restaurant) {
  const [searchParams, setSearchParams] = useSearchParams();
  const step = openingStep(searchParams.get('step'));
  const settings = useCassaSettingsForm(venue);
  const receipts = useFiscalSetup();
  const deposits = useSetupDeposits(venue);
  const account = useCardAccount({
    returnPath: `${SETUP_PATH}?step=4&stripe_return=1`,
    refreshPath: `${SETUP_PATH}?step=4&stripe_refresh=1`,
  });
  const [isSavingPayments, setSavingPayments] = useState(false);

  function goTo(wanted: number): void {
    const next = new URLSearchParams(searchParams);
    next.set('step', String(wanted));
    for (const key of RETURN_KEYS) next.delete(key);
    setSearchParams(next, { replace: true });
    window.scrollTo(0, 0);
  }

  /** Each save reports its own failure, and none of them stops the wizard. */
  async function savePayments(): Promise<void> {
    setSavingPayments(true);
    await account.switching.run(true);
    await deposits.save();
    setSavingPayments(false);
  }

  async function next(): Promise<void> {
    if (step === 2 && !(await settings.save())) return;
    if (step === 4 && takesCards(venue)) await savePayments();
    goTo(step + 1);
  }

  return {
    step,
    goTo,
    next,
    // Wait for the card switch: while it is being turned off, going on would turn it back on.
    saving: settings.busy || isSavingPayments || account.switching.busy,
    isReturning: RETURN_KEYS.some((key) => searchParams.get(key) === '1'),
    settings,
    receipts,
    deposits,
    account,
  };
}
