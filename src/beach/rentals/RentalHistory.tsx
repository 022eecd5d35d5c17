/*
 * Shows the rentals of all umbrellas in a collapsible panel, with the panel's counts and the rows
 * taken from the same loaded array. Rows of different umbrellas are mixed here, so each title
 * starts with the umbrella's place.
 */
import { useQuery } from '@tanstack/react-query';
import { pluralize } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { umbrellaPlace } from '../beachModel';
import { RentalList } from './RentalList';
import { rentalsQuery } from './rentalsApi';

export function RentalHistory() {
  // Without an id, the key is a prefix of each single umbrella's key, so refreshing this list
  // refreshes those too.
  const rentals = useQuery(rentalsQuery());
  return (
    <AsyncView query={rentals} what="i noleggi">
      {(all) => (
        <AdminCollapsiblePanel
          title="Cronologia noleggi"
          subtitle={`${pluralize(all.length, 'noleggio', 'noleggi')} · più recenti prima`}
          count={all.length}
          countAriaLabel={`${all.length} noleggi`}
        >
          {all.length === 0 ? (
            <p className="soft">Nessun noleggio registrato.</p>
          ) : (
            <RentalList
              rentals={all}
              withDaysLeft
              titleOf={(rental) => `⛱️ ${umbrellaPlace(rental)} · ${rental.renterName}`}
            />
          )}
        </AdminCollapsiblePanel>
      )}
    </AsyncView>
  );
}
