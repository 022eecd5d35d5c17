/*
 * Connects the venue to the online payment service and shows how far the connection has come. The
 * account query asks the server and gives one of three states: ready shows the dashboard link,
 * while none and begun show the consent and the connect button. Connecting leaves the page for the
 * service. Coming back without a redirect refetches the query, and the new state decides what is
 * shown.
 */
import { queryOptions, useQuery } from '@tanstack/react-query';
import { StripeDashboardButton } from '../../cassa/online/StripeDashboardButton';
import { usePaymentRedirect } from '../../cassa/online/usePaymentRedirect';
import { requestStripeOnboarding, verifyOnboarding } from '../../cassa/setup/setupApi';
import { errorStatus, isAuthFailure } from '../../core/http/errors';
import { THIS_VISIT_ONLY } from '../../core/http/queryClient';
import { buildSettings } from '../../core/buildSettings';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { AsyncView } from '../../ui/reading/AsyncView';
import { paymentsScopeShortPhrase } from '../../venue/businessVerticals';
import type { BusinessCategory } from '../../venue/restaurant';
import { venueChanged } from '../../venue/restaurantApi';
import { RETURN_PATH } from './cardAccountReturn';
import { ConsentField, ServicePage } from './ConsentField';
import type { ProviderConsents } from './providerConsents';

/**
 * Supplies the links to the introduction, the terms and the privacy notice, which come from the
 * build settings.
 */
const SERVICE = buildSettings.paymentService;

/**
 * The venue's account at the payment service. Not cached, because it may be completed elsewhere. If the server refuses,
 * there is no account yet.
 */
const accountQuery = queryOptions({
  queryKey: ['card-account'],
  // Three outcomes from two signals: an answer that is not truthy means begun, a truthy one means
  // ready, and a refusal means none. Other failures stay errors, so that the page does not claim
  // there is no account.
  async queryFn(): Promise<'none' | 'begun' | 'ready'> {
    try {
      if (!(await verifyOnboarding())) return 'begun';
    } catch (error) {
      // An error without a status, such as a lost connection, counts as 500. It is thrown on below
      // instead of being taken for a missing account.
      const status = errorStatus(error) ?? 500;
      // A 503 or a failed login says nothing about the account, so both are passed on and
      // `AsyncView` gets a failed query. A 404 that is no login failure falls through to 'none'.
      if (status >= 500 || isAuthFailure(error)) throw error;
      return 'none';
    }
    // Stands outside the try block, so a failure here is not mistaken for a refusal. It is
    // awaited, which means that the venue's data has been told of the finished account before the
    // panel reports it as ready.
    await venueChanged({ stripeConnectOnboarded: true });
    return 'ready';
  },
  ...THIS_VISIT_ONLY,
});

interface CardAccountSetupProps {
  /**
   * Used just to word what can be paid online.
   */
  categories: readonly BusinessCategory[];
  /**
   * Owned by the caller and passed through to the connect form, where the acceptance is checked.
   */
  consents: ProviderConsents;
}

/**
 * The heading and the explanation show at once. Just the part below them waits for the account
 * query.
 */
export function CardAccountSetup({ categories, consents }: CardAccountSetupProps) {
  const account = useQuery(accountQuery);
  return (
    <section className="form-section">
      <h3>💳 Pagamenti online</h3>
      <p className="small">
        Collega <strong>Stripe</strong> per incassare online ({paymentsScopeShortPhrase(categories)}). Stripe
        è la piattaforma di pagamenti usata da milioni di attività in tutto il mondo: incassi con carta in
        modo sicuro e a norma, senza contratti POS né canoni fissi.
      </p>
      <p className="help">
        Nuovo su Stripe? <ServicePage href={SERVICE.intro}>Cos'è e perché usarlo</ServicePage> ·{' '}
        <ServicePage href={SERVICE.terms}>Termini e condizioni</ServicePage> ·{' '}
        <ServicePage href={SERVICE.privacy}>Privacy e GDPR</ServicePage>
      </p>
      <AsyncView
        query={account}
        what="lo stato del collegamento Stripe"
        loading="Verifica del collegamento Stripe…"
      >
        {(state) =>
          state === 'ready' ? (
            <>
              <p className="notice notice--success" role="status">
                ✅ Stripe collegato e attivo. Puoi proseguire.
              </p>
              <div>
                <StripeDashboardButton
                  label="🔗 Apri la dashboard Stripe (nuova scheda)"
                  failed="Impossibile aprire la dashboard Stripe. Completa prima il collegamento."
                />
              </div>
            </>
          ) : (
            <Connection
              isBegun={state === 'begun'}
              consents={consents}
              onBack={() => void account.refetch()}
            />
          )
        }
      </AsyncView>
    </section>
  );
}

interface ConnectionProps {
  /**
   * False means that there is no account yet. It changes the button's label and the warning, while
   * the request sent is the same in both cases.
   */
  isBegun: boolean;
  consents: ProviderConsents;
  /** Called when the owner returns to this page without being redirected to it. */
  onBack: () => void;
}

/** The payment service's pages replace this one, and redirect back to it whether or not the account is complete. */
function Connection({ isBegun, consents, onBack }: ConnectionProps) {
  // The message exists while the consent is missing. The click handler runs `check` first and goes
  // on to the redirect just when it passes, so the service is not opened before its terms are
  // accepted.
  const { errors, check } = useFieldErrors({
    consent: !consents.hasAccepted('STRIPE') && 'Accetta prima i termini di Stripe.',
  });
  // The same path is given twice, so the address the owner returns to does not tell whether the
  // account was finished. The account query finds that out. `onBack` covers a return without a
  // redirect, such as the browser's back button, where the old state could still be on screen.
  const connecting = usePaymentRedirect(() => requestStripeOnboarding(RETURN_PATH, RETURN_PATH), {
    failed: 'Impossibile avviare il collegamento Stripe. Riprova dal pannello Pagamenti.',
    onBack,
  });
  // The label follows the server's state, not a click: a first attempt that was broken off reads
  // "Completa" once the query has seen the account.
  const label = isBegun ? '🔗 Completa il collegamento Stripe' : '🔗 Collega Stripe';
  // The button stays disabled until the consents have been read, because before that a missing
  // acceptance cannot be told from one not loaded yet. It is also locked while a consent is being
  // saved or the redirect is under way, which prevents a second request.
  return (
    <>
      <ConsentField consents={consents} provider="STRIPE" error={errors.consent}>
        Ho letto e accetto i <ServicePage href={SERVICE.terms}>Termini e condizioni</ServicePage> e l'
        <ServicePage href={SERVICE.privacy}>informativa Privacy/GDPR</ServicePage> di Stripe
      </ConsentField>
      <div>
        <button
          type="button"
          className="button button--line"
          disabled={connecting.busy || consents.busy || !consents.read.data}
          onClick={() => check() && void connecting.run()}
        >
          {connecting.busy ? 'Apertura Stripe…' : label}
        </button>
      </div>
      {isBegun && (
        <p className="notice notice--warning" role="status">
          Collegamento avviato ma non ancora completato: riprendi la procedura su Stripe.
        </p>
      )}
    </>
  );
}
