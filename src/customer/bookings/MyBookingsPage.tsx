/*
 * Lists a signed-in customer's bookings, either upcoming or past, and remembers which of them were
 * cancelled here. The chosen scope selects the query. Each entry reports its cancellation to
 * Bookings, which hands it back as a flag, so the card changes even while the loaded list still
 * has the old state.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { erroreDiRete } from '../../core/text/loadFailure';
import { Link } from '../../ui/Link';
import { SegmentedControl } from '../portalControls';
import { EmptyState, RetryNote, SkeletonList } from '../portalNotes';
import { SignedInOnly } from '../SignedInOnly';
import { BookingEntry, CancelledNote } from './BookingEntry';
import { bookingKey, customerBookingsQuery, type BookingScope } from './bookingsApi';
import '../../styles/marketing/loyalty.css';

const SCOPES = [
  { value: 'upcoming', label: 'In arrivo' },
  { value: 'past', label: 'Passate' },
] as const;

/**
 * Looked up by scope, so the keys must match the values in SCOPES.
 */
const NOTHING = {
  upcoming: {
    title: 'Niente in programma',
    text: 'Le prenotazioni e gli ordini d’asporto che farai da qui compariranno in questo elenco.',
  },
  past: { title: 'Ancora niente di passato', text: 'Qui finiranno prenotazioni e ordini una volta passati.' },
};

export default function MyBookingsPage() {
  const [scope, setScope] = useState<BookingScope>('upcoming');
  return (
    <div className="bk-stack">
      <h1>
        Le tue <br />
        prenotazioni
      </h1>
      <SignedInOnly
        signedOut={
          <EmptyState
            title="Accedi per ritrovarle"
            text="Con un account le prenotazioni che fai restano qui, tutte insieme."
          >
            <Link className="button button--main" to="/cliente/accedi?return=/cliente/prenotazioni">
              Accedi
            </Link>
          </EmptyState>
        }
      >
        {() => (
          <>
            <SegmentedControl
              ariaLabel="Quali prenotazioni"
              options={SCOPES}
              value={scope}
              onChange={setScope}
            />
            <Bookings key={scope} scope={scope} />
          </>
        )}
      </SignedInOnly>
    </div>
  );
}

function Bookings({ scope }: { scope: BookingScope }) {
  // If a reload fails, the bookings read earlier stay in place below the retry note. The empty
  // state is held back during an error.
  const { data: bookings, error, isPending, refetch } = useQuery(customerBookingsQuery(scope));
  // Starts empty for each scope, because the parent uses the scope as key. If the list carried
  // over, an upcoming booking cancelled here would be absent from the past ones and bring up the
  // note there.
  const [cancelled, setCancelled] = useState<string[]>([]);
  // As long as a cancelled booking is still listed, its own card shows the note. Once a reload
  // drops it, the card is gone, and the note appears above the list instead.
  const hasLeft = (key: string) => !bookings?.some((booking) => bookingKey(booking) === key);
  return (
    <>
      {cancelled.some(hasLeft) && <CancelledNote />}
      {isPending && <SkeletonList />}
      {error && (
        <RetryNote onRetry={() => void refetch()}>{erroreDiRete(error, 'le prenotazioni')}</RetryNote>
      )}
      {!error && bookings?.length === 0 && <EmptyState {...NOTHING[scope]} />}
      <ul className="bk-list">
        {bookings?.map((booking) => {
          const key = bookingKey(booking);
          // Cancelling appends to the latest keys through the updater function, so two
          // cancellations that finish close together are both kept.
          return (
            <BookingEntry
              key={key}
              booking={booking}
              cancelled={cancelled.includes(key)}
              onCancelled={() => setCancelled((keys) => [...keys, key])}
            />
          );
        })}
      </ul>
    </>
  );
}
