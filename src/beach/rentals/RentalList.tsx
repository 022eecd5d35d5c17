/*
 * Lists rentals page by page and gives each row its actions: opening the customer's card and
 * cancelling. The caller supplies the titles, so the same list serves one umbrella or all of them.
 * A cancellation goes from the button through a question to cancelRental, which patches the cached
 * lists that the rows are drawn from.
 */
import { useState } from 'react';
import { todayInRome } from '../../core/text/dates';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { PagedList } from '../../ui/reading/PagedList';
import { useAction } from '../../ui/writing/useAction';
import { isRunningRental, type BeachRental } from '../beachModel';
import { BeachCustomerCardModal } from './BeachCustomerCardModal';
import { RentalRow } from './RentalRow';
import { cancelRental, isCancelled, RENTAL_READS } from './rentalsApi';

interface RentalListProps {
  rentals: BeachRental[];
  titleOf: (rental: BeachRental) => string;
  withDaysLeft?: boolean;
}

export function RentalList({ rentals, titleOf, withDaysLeft }: RentalListProps) {
  return (
    <PagedList items={rentals}>
      {(shown) => (
        <ul className="records">
          {shown.map((rental) => (
            <RentalRow key={rental.id} rental={rental} title={titleOf(rental)} withDaysLeft={withDaysLeft}>
              <RentalActions rental={rental} />
            </RentalRow>
          ))}
        </ul>
      )}
    </PagedList>
  );
}

/**
 * Each row has its own instance, so an open customer card or a running cancellation concerns that
 * rental alone. Without a customerUserId, both the button and the card are left out.
 */
function RentalActions({ rental }: { rental: BeachRental }) {
  const { renterName, customerUserId } = rental;
  const [showsCustomer, setShowsCustomer] = useState(false);
  const confirm = useConfirm();
  // RENTAL_READS includes the umbrellas as well as the rentals, because a cancellation can free an
  // umbrella.
  const cancelling = useAction(() => cancelRental(rental), {
    failed: 'Errore nell’annullamento del noleggio',
    done: 'Noleggio annullato',
    isDone: isCancelled(rental),
    refresh: RENTAL_READS,
  });
  // Nothing is sent before staff agree: cancelling.run is handed over as the callback, not called
  // here.
  const askCancel = () =>
    confirm(
      {
        title: `Annullare il noleggio di ${renterName}?`,
        text: "L'ombrellone tornerà libero.",
        confirm: 'Annulla il noleggio',
        back: 'Mantieni il noleggio',
      },
      cancelling.run,
    );

  return (
    <div className="record__actions">
      {customerUserId && (
        <button
          type="button"
          className="button button--line button--small"
          onClick={() => setShowsCustomer(true)}
        >
          Scheda cliente
        </button>
      )}
      {isRunningRental(rental, todayInRome()) && (
        <button
          type="button"
          className="button button--plain button--danger button--small"
          disabled={cancelling.busy}
          onClick={askCancel}
        >
          Annulla
        </button>
      )}
      {customerUserId && showsCustomer && (
        <BeachCustomerCardModal customerId={customerUserId} onClose={() => setShowsCustomer(false)} />
      )}
    </div>
  );
}
