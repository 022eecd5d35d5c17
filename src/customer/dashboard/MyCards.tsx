/*
 * Shows the customer's loyalty cards, a notice about points that expire soon, and an offer to
 * confirm the email address. A single query feeds both the notice and the paged list. Whether the
 * offer appears depends on the session, so confirming the address has to end in a refreshed
 * session before the offer can go away. Dismissing the notice is remembered in `sessionStore`,
 * apart from the card data.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { sessionStore } from '../../core/browserStorage';
import { dismiss, isDismissed } from '../../core/page/dismiss';
import { requestEmailOwnershipProof } from '../../core/session/customerAccountApi';
import { useCustomer, type CustomerSession } from '../../core/session/customerSession';
import { useForegroundRefresh } from '../../core/session/useForegroundRefresh';
import { formatNumericDateIt, formatPaddedLongDateIt } from '../../core/text/dates';
import { CardSection } from '../../marketing/loyalty/consentSections';
import type { CustomerCard } from '../../marketing/loyalty/loyaltyModel';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useAction } from '../../ui/writing/useAction';
import { customerCardsQuery } from '../cards/cardsApi';
import { CUSTOMER_READS } from '../customerQueries';
import { ErrorNote } from '../portalNotes';
import { Nothing, PagedRows } from './PagedRows';

/**
 * Until the cards are loaded `cards.data` is undefined, so the notice gets an empty list and draws
 * nothing. The offer to confirm the address waits for the cards too, but an empty list is enough,
 * since `[]` is truthy. It also needs `emailOwnershipProven` to be exactly `false`: a missing
 * value doesn't bring it up.
 */
export function MyCards({ customer }: { customer: CustomerSession }) {
  const cards = useQuery(customerCardsQuery);
  return (
    <section className="bk-stack">
      <h2>Le tue carte fedeltà</h2>
      <ExpiryNotice cards={cards.data?.filter(({ expiringSoon }) => expiringSoon) ?? []} />
      <AsyncView
        query={cards}
        failed="Impossibile caricare le carte fedeltà."
        empty={
          <Nothing title="Nessuna carta fedeltà">
            Visita un ristorante aderente e inizia a raccogliere punti!
          </Nothing>
        }
      >
        {(rows) => (
          <PagedRows className="bk-list" rows={rows}>
            {(card) => <CardLink key={card.cardId} card={card} />}
          </PagedRows>
        )}
      </AsyncView>
      {cards.data && customer.emailOwnershipProven === false && <CardClaimSection email={customer.email} />}
    </section>
  );
}

/**
 * The link carries the restaurant's id and not the card's, because the detail page finds the card
 * by venue.
 */
const CardLink = ({ card }: { card: CustomerCard }) => (
  <li>
    <Link className="light loyalty-card" to={`/cliente/carta/${card.restaurantId}`}>
      <h3>{card.restaurantName}</h3>
      <p className="xs">
        Ultima attività:{' '}
        {card.lastActivityAt ? formatPaddedLongDateIt(card.lastActivityAt) : 'nessuna ancora'}
      </p>
      <p className="loyalty-card__points">
        <strong>{card.currentPoints}</strong> punti
      </p>
      <p className="loyalty-card__foot">
        <span>
          Totale guadagnati: <b>{card.totalPointsEarned}</b>
        </span>
        <span>🎁 Premi e dettagli →</span>
      </p>
    </Link>
  </li>
);

/**
 * The notice is dismissed as a whole under this one key, not card by card.
 */
const EXPIRY_KEY = 'cp-expiry-dismissed';

/**
 * A card without `expiresAt` still gets its phrase, only without the bracket, as in "120 punti da
 * Luna".
 */
const expiryPhrase = ({ currentPoints, restaurantName, expiresAt }: CustomerCard) =>
  `${currentPoints} punti da ${restaurantName}${expiresAt ? ` (entro il ${formatNumericDateIt(expiresAt)})` : ''}`;

function ExpiryNotice({ cards }: { cards: CustomerCard[] }) {
  // The function form reads the store at the first render only. From then on `hidden` decides.
  const [hidden, setHidden] = useState(() => isDismissed(EXPIRY_KEY, sessionStore));
  if (hidden || cards.length === 0) return null;
  return (
    <div className="bk-note loyalty-portal__expiry" role="status">
      <p>
        ⏳ <strong>Punti in scadenza:</strong> {cards.map(expiryPhrase).join(' · ')} — un nuovo ordine li
        rinnova!
      </p>
      <button
        type="button"
        className="button button--plain button--small"
        onClick={() => {
          // Both steps are needed: the stored mark keeps the notice away when this component is
          // mounted again, and the state hides it now, because writing to the store causes no
          // render.
          dismiss(EXPIRY_KEY, sessionStore);
          setHidden(true);
        }}
      >
        Ignora
      </button>
    </div>
  );
}

const NOT_SENT = 'Non siamo riusciti a mandare il link. Riprova fra poco.';

/** Cards opened by venues only appear once the customer has proven that the email address on them is theirs. */
function CardClaimSection({ email }: { email: string }) {
  const { refreshCustomer } = useCustomer();
  // Undefined means that no link has been asked for since this section was mounted. Once it is
  // set, the button goes away, the text changes and the foreground refresh becomes active.
  const [status, setStatus] = useState<string>();
  const asking = useAction(
    async () => {
      const proof = await requestEmailOwnershipProof();
      // For `ALREADY_PROVEN` no status is set: the section disappears when the refreshed session
      // no longer has `emailOwnershipProven` as `false`. An answer without a status is treated as
      // `SENT`.
      if (proof?.status === 'ALREADY_PROVEN') await refreshCustomer();
      else setStatus(proof?.status ?? 'SENT');
    },
    { failed: NOT_SENT, describe: () => NOT_SENT, inPlace: true, refresh: [CUSTOMER_READS] },
  );
  // The link opens elsewhere, and the customer may be back before the session would be refreshed by itself.
  useForegroundRefresh({ active: status !== undefined, refresh: refreshCustomer, getLastSuccessAt: () => 0 });
  const address = <strong>{email}</strong>;

  function text() {
    if (!status)
      return (
        <>
          Un locale può averti aperto una carta fedeltà con il tuo indirizzo, {address}. La vedi qui dopo aver
          confermato che l'indirizzo è tuo: ti mandiamo un link.
        </>
      );
    if (status === 'DAILY_LIMIT')
      return (
        <>
          Oggi ti abbiamo già mandato tutti i link che possiamo a {address}: apri l'ultimo che hai ricevuto
          (vale 24 ore), anche nella posta indesiderata, oppure riprova domani.
        </>
      );
    // This is the text for every other status, so `SENT` and any value not named in this function
    // read the same. Only the opening words differ for `RECENTLY_SENT`.
    return (
      <>
        {status === 'RECENTLY_SENT' ? 'Ti abbiamo scritto da poco a ' : 'Ti abbiamo scritto a '}
        {address}: apri il link che trovi nella mail (vale 24 ore). Se non la trovi, guarda anche nella posta
        indesiderata.
      </>
    );
  }

  // The `aria-live` paragraph stays in place while its content changes, so a screen reader
  // announces the new text even though the button that caused it is gone.
  return (
    <CardSection title="Carte aperte da un locale">
      <p className="small" aria-live="polite">
        {text()}
      </p>
      <ErrorNote>{asking.error}</ErrorNote>
      {!status && (
        <button
          type="button"
          className="button button--line"
          disabled={asking.busy}
          onClick={() => void asking.run()}
        >
          {asking.busy ? 'Invio…' : "Conferma l'indirizzo"}
        </button>
      )}
    </CardSection>
  );
}
