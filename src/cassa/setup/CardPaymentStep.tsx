/*
 * Lets the owner connect a Stripe account and, once card payments are on, set the deposits for
 * bookings. The account and the deposits come from the parent, while this step keeps only the
 * state of the switch and of the check made on returning from Stripe. That check moves from
 * 'checking' to 'ok' or 'fail' and decides which notice appears. The deposit cards stay hidden
 * until the account is both connected and switched on.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { SwitchField } from '../../ui/fields/Field';
import { useRunOnce } from '../../ui/writing/useRunOnce';
import { restaurantQuery, venueChanged } from '../../venue/restaurantApi';
import { DepositCards } from './DepositCards';
import { verifyOnboarding } from './setupApi';
import { ConnectAccountButton, ConnectedAccount } from './SetupControls';
import type { CardAccount } from './useCardAccount';
import type { SetupDeposits } from './useSetupDeposits';

interface CardPaymentStepProps {
  account: CardAccount;
  deposits: SetupDeposits;
  /** True if the owner comes back from the payment service. */
  isReturning: boolean;
}

export function CardPaymentStep({ account, deposits, isReturning }: CardPaymentStepProps) {
  const check = useOnboardingCheck(isReturning);
  // These values only set the starting position, so a later change to the account doesn't move the
  // switch. Turning it on saves nothing: it just reveals the button that connects the account.
  const [wantsCards, setWantsCards] = useState(isReturning || account.isConnected || account.isOn);

  // The success notice needs both a passed check and a connected account. The connect button is
  // hidden while the check runs, so that the owner doesn't start again too early, and comes back
  // after a failure. In the deposits section, a missing connection is named before payments that
  // are switched off, because it has to be solved first.
  return (
    <>
      <section className="card form-section">
        <h2>Pagamento elettronico</h2>
        <p className="small soft">
          Accetta il pagamento elettronico al tavolo e il prepagamento delle prenotazioni. Richiede il
          collegamento di un account Stripe gratuito: i soldi arrivano direttamente sul tuo conto Stripe.
        </p>
        {check === 'checking' && (
          <p className="notice" role="status">
            Verifica connessione Stripe in corso…
          </p>
        )}
        {check === 'ok' && account.isConnected && (
          <p className="notice notice--success" role="status">
            ✓ Account Stripe connesso con successo!
          </p>
        )}
        {check === 'fail' && (
          <p className="notice notice--warning" role="alert">
            ⚠ Connessione non completata. Puoi riprovare.
          </p>
        )}
        {account.isConnected ? (
          <ConnectedAccount account={account} />
        ) : (
          <SwitchField label="Sì, voglio accettare carte" checked={wantsCards} onChange={setWantsCards} />
        )}
        {!account.isConnected && wantsCards && check !== 'checking' && (
          <>
            <p className="small">
              Clicca il pulsante per connettere o creare il tuo account Stripe. Verrai reindirizzato su Stripe
              per completare la configurazione.
            </p>
            <ConnectAccountButton account={account} />
            <p className="help">
              Non hai un account Stripe? Puoi crearne uno gratuito direttamente durante la configurazione.
            </p>
          </>
        )}
      </section>
      <section className="form-section">
        <h2>Caparra e prenotazioni prepagate</h2>
        <p className="small soft">
          Quanto deve versare il cliente <b>per prenotare</b>. Vale per ogni servizio che hai attivo: la
          caparra è un <i>acconto</i>, si scala dal conto, e alla disdetta trattieni quella e rimborsi il
          resto.
        </p>
        {account.isConnected && account.isOn ? (
          <DepositCards deposits={deposits} />
        ) : (
          <p className="notice notice--warning">
            {account.isConnected
              ? '⚠ Abilita prima i pagamenti con carta'
              : '⚠ Completa prima il collegamento Stripe'}
          </p>
        )}
      </section>
    </>
  );
}

/** Checks once whether the account was really set up, because owners also come back if it wasn't. */
function useOnboardingCheck(isReturning: boolean) {
  const client = useQueryClient();
  // Starts at 'checking' for a returning owner, so the connect button doesn't flash on the first
  // render.
  const [check, setCheck] = useState<'none' | 'checking' | 'ok' | 'fail'>(isReturning ? 'checking' : 'none');
  async function verify(): Promise<void> {
    // A failed request counts as not onboarded, so the owner sees the notice that invites another
    // try instead of an endless check.
    const isOnboarded = await verifyOnboarding().catch(() => false);
    if (isOnboarded) {
      // Awaited before the state changes, so 'ok' is set only after the venue update has finished.
      await venueChanged({ stripeConnectOnboarded: true });
      // Not awaited: the venue is read again in the background, and the result of the check
      // doesn't wait for it.
      void client.invalidateQueries({ queryKey: restaurantQuery.queryKey });
    }
    setCheck(isOnboarded ? 'ok' : 'fail');
  }
  // On an ordinary visit nothing is sent and `check` stays 'none', so no notice appears.
  useRunOnce(() => isReturning && void verify());
  return check;
}
