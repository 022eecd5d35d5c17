/*
 * Lets the customer close one loyalty card in two steps: a first button opens the warning, a
 * second one sends the deletion. The write runs through `useAction`, which is given the deletion
 * call, the wording for a failure, a check against the card list and the steps to take on success.
 * After a success the customer is taken to `/cliente` and the customer's queries are then marked
 * as stale. `asking` is the only state held here; the busy flag and the error come from the
 * action.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { deleteCustomerCard } from '../../core/session/customerAccountApi';
import { CardSection } from '../../marketing/loyalty/consentSections';
import type { CustomerCard } from '../../marketing/loyalty/loyaltyModel';
import { useAction } from '../../ui/writing/useAction';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useNextPage } from '../../ui/writing/useNextPage';
import { CUSTOMER_READS } from '../customerQueries';
import { ErrorNote } from '../portalNotes';
import { customerCardsQuery } from './cardsApi';

const FAILED = 'Non siamo riusciti a chiudere la raccolta. Riprova fra poco.';

export function CardRevokeSection({
  card: { cardId, restaurantName, currentPoints },
}: {
  card: CustomerCard;
}) {
  const [asking, setAsking] = useState(false);
  const goOn = useNextPage();
  const client = useQueryClient();
  // `void` drops the result of the deletion, so the action yields nothing. `isDone` judges by the
  // customer's own card list: the deletion counts as done when no row has this `cardId`, which is
  // also true of an empty list.
  const revoking = useAction(async () => void (await deleteCustomerCard(cardId)), {
    failed: FAILED,
    describe: () => FAILED,
    isDone: confirmedBy(customerCardsQuery, (all) => !all.some((card) => card.cardId === cardId)),
    inPlace: true,
    onDone() {
      // Leave before the cards are refreshed: without its card, this page would say "Carta non trovata".
      goOn('/cliente', { replace: true });
      // `CUSTOMER_READS` is a key prefix, so this one call reaches every list built with
      // `customerListQuery`, such as the cards, the points history and the favourites.
      void client.invalidateQueries({ queryKey: CUSTOMER_READS });
    },
  });

  return (
    <CardSection title="Chiudi la raccolta punti">
      {asking ? (
        <>
          <p className="small" role="alert">
            Confermi? Il tuo nome, la tua email e il tuo telefono vengono tolti da questa carta e la carta si
            stacca dal tuo account: sparisce da «Le tue carte fedeltà» e i {currentPoints} punti che hai
            adesso non saranno più spendibili da te. Il saldo resta nei conti del locale, che per legge tiene
            la sua contabilità, e gli scontrini già emessi non si toccano.{' '}
            <strong>Non si può annullare</strong>: per ricominciare a raccogliere dovrai dare di nuovo il
            consenso, ripartendo da zero punti.
          </p>
          <ErrorNote>{revoking.error}</ErrorNote>
          <div className="loyalty-actions">
            <button
              type="button"
              className="button button--danger"
              disabled={revoking.busy}
              onClick={() => void revoking.run()}
            >
              {revoking.busy ? 'Revoca in corso...' : 'Sì, revoca il consenso'}
            </button>
            <button
              type="button"
              className="button"
              disabled={revoking.busy}
              onClick={() => {
                setAsking(false);
                // The error belongs to the action and not to the question, so closing the question
                // alone would let an old failure show again at the next opening.
                revoking.clearError();
              }}
            >
              Annulla
            </button>
          </div>
        </>
      ) : (
        <>
          <p className="small">
            Puoi revocare il consenso alla raccolta punti di {restaurantName} quando vuoi: da quel momento
            smetti di accumulare e i tuoi dati vengono staccati da questa carta.
          </p>
          <div className="loyalty-actions">
            <button type="button" className="button button--danger" onClick={() => setAsking(true)}>
              Revoca il consenso
            </button>
          </div>
        </>
      )}
    </CardSection>
  );
}
