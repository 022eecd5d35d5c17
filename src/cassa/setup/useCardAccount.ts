/*
 * Joins three separate actions on the venue's Stripe account into one object for the screens: a
 * redirect that connects it, a switch for card payments, and a disconnection that asks first. The
 * switch and the disconnection call the server, then pass the changed fields to venueChanged. What
 * the screens show is derived from the venue record, except that the switch shows the wanted
 * position while its save is running. After a lost answer, the venue record decides whether the
 * change was made.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { restaurantQuery, useRestaurantMe, venueChanged } from '../../venue/restaurantApi';
import { usePaymentRedirect } from '../online/usePaymentRedirect';
import { disconnectCardAccount, requestStripeOnboarding, switchCardPayments } from './setupApi';
import type { FailureTelling } from './useFiscalSetup';

interface CardAccountOptions extends FailureTelling {
  /** Where the payment service leads back to. If its link has expired, it uses `refreshPath`. */
  returnPath: string;
  /**
   * Falls back to returnPath when left out. The wizard passes its own, so that it can tell the two
   * ways back apart in the address.
   */
  refreshPath?: string;
}

export type CardAccount = ReturnType<typeof useCardAccount>;

/** Manages the venue's account at the payment service: connects it, turns card payments on or off, disconnects it. */
export function useCardAccount({ returnPath, refreshPath = returnPath, ...telling }: CardAccountOptions) {
  const client = useQueryClient();
  const confirm = useConfirm();
  const { data: venue } = useRestaurantMe();
  // The position last asked for. It only counts while the switch is busy, so it needs no reset
  // after a failure.
  const [wanted, setWanted] = useState(false);

  const connection = usePaymentRedirect(() => requestStripeOnboarding(returnPath, refreshPath), {
    ...telling,
    failed: 'Errore nel contattare Stripe. Riprova.',
    // The account may have been connected while the user was away, and only a new read of the
    // venue can tell.
    onBack: () => void client.invalidateQueries({ queryKey: restaurantQuery.queryKey }),
  });
  const switching = useAction(
    async (enabled: boolean) => {
      // Set before the request, because isOn reads it as soon as the action is busy.
      setWanted(enabled);
      await switchCardPayments(enabled);
      // Reached only if the request succeeded, since a rejected one leaves the function at the
      // line above.
      await venueChanged({ stripeConnectPaymentsEnabled: enabled });
    },
    {
      ...telling,
      failed: 'Errore durante il salvataggio.',
      refresh: [restaurantQuery.queryKey],
      // An absent flag counts as off here, as it does in isOn. Without the comparison to true, a
      // venue lacking the field would never confirm a switch to false.
      isDone: (from, wanted) =>
        confirmedBy(restaurantQuery, (now) => (now.stripeConnectPaymentsEnabled === true) === wanted)(from),
    },
  );
  const disconnection = useAction(
    async () => {
      await disconnectCardAccount();
      // Both flags go together, or isOn would still report card payments for an account that is
      // gone.
      await venueChanged({ stripeConnectOnboarded: false, stripeConnectPaymentsEnabled: false });
    },
    {
      ...telling,
      failed: 'Errore durante lo scollegamento. Riprova.',
      refresh: [restaurantQuery.queryKey],
      isDone: confirmedBy(restaurantQuery, (now) => now.stripeConnectOnboarded !== true),
    },
  );

  // Hands the disconnection to the dialog as the action to confirm. Screens should call this one,
  // because disconnection.run itself asks nothing.
  const askToDisconnect = () =>
    confirm(
      {
        title: "Sei sicuro di voler scollegare l'account Stripe?",
        text: 'I pagamenti con carta verranno disabilitati.',
        confirm: 'Scollega account',
      },
      disconnection.run,
    );

  return {
    isConnected: venue?.stripeConnectOnboarded === true,
    /** Follows a tap at once, and changes back if the save fails. */
    isOn: switching.busy ? wanted : venue?.stripeConnectPaymentsEnabled === true,
    connection,
    switching,
    disconnection,
    askToDisconnect,
  };
}
