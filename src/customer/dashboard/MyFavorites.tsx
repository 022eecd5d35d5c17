/*
 * Lists the customer's favourite venues and lets one be removed, which hides it before the server
 * has answered. The cached list isn't edited: the ids in `removed` are filtered out when it is
 * read, so undoing a removal only means dropping the id again. Each row then offers booking,
 * takeaway and delivery as the venue's data allows.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { isAnswerLost } from '../../core/http/errors';
import { getCustomerFavorites, removeCustomerFavorite } from '../../core/session/customerAccountApi';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { retryUntilAnswered } from '../../ui/writing/unconfirmedWrites';
import { customerListQuery } from '../customerQueries';
import { type VenueBookingLink } from '../place/clientePlace';
import { placePath } from '../place/placePaths';
import { HeartIcon } from '../place/FavoriteButton';
import { VenueLogo } from '../place/placeMarks';
import { PulsantePrenota } from '../place/PulsantePrenota';
import { Nothing, PagedRows } from './PagedRows';

/**
 * `restaurantId` identifies a row: it is the React key, the id sent for a removal and the end of
 * the link to the loyalty card. The slug is used for the links to the venue's page.
 */
interface CustomerFavorite {
  restaurantId: number;
  restaurantName: string;
  restaurantSlug: string;
  logoUrl?: string | null;
  hasLoyaltyCard?: boolean;
  currentPoints?: number | null;
  booking?: VenueBookingLink | null;
  takeawayEnabled?: boolean;
  deliveryEnabled?: boolean;
}

const favoritesQuery = customerListQuery<CustomerFavorite>(['favorites'], getCustomerFavorites);

export function MyFavorites() {
  // An id stays here after a successful removal too. Nothing is fetched again in that case, so the
  // cached list still holds the venue and it would reappear without the filter.
  const [removed, setRemoved] = useState<number[]>([]);
  const favorites = useQuery({
    ...favoritesQuery,
    // Filtering here means that `AsyncView` gets the shortened list, so removing the only venue
    // leaves it with an empty one. The function is new at each render and so works with the
    // current `removed`.
    select: (all) => all.filter(({ restaurantId }) => !removed.includes(restaurantId)),
  });

  /** Optimistic: if the server refuses, only this venue comes back. Without an answer, the refreshed list decides. */
  async function remove(id: number): Promise<void> {
    // The update starts from the latest ids and not from those of this render, because several
    // removals can be under way at once and each may only touch its own id.
    setRemoved((ids) => [...ids, id]);
    try {
      await removeCustomerFavorite(id);
    } catch (error) {
      // The list is read again before the id leaves `removed`. The other way round, a venue that
      // the server did remove would come back for a moment from the old list. `throwOnError` makes
      // a failed read reject, so `retryUntilAnswered` can notice it.
      if (isAnswerLost(error)) await retryUntilAnswered(() => favorites.refetch({ throwOnError: true }));
      setRemoved((ids) => ids.filter((other) => other !== id));
    }
  }

  return (
    <section className="bk-stack">
      <h2>Locali preferiti</h2>
      <AsyncView
        query={favorites}
        failed="Impossibile caricare i locali preferiti."
        empty={
          <Nothing title="Nessun locale preferito">
            Apri il sito di un ristorante e tocca il cuore per salvarlo qui.
          </Nothing>
        }
      >
        {(rows) => (
          <PagedRows className="bk-list" rows={rows}>
            {(venue) => (
              <Favorite
                key={venue.restaurantId}
                venue={venue}
                onRemove={() => void remove(venue.restaurantId)}
              />
            )}
          </PagedRows>
        )}
      </AsyncView>
    </section>
  );
}

/**
 * The links for takeaway and delivery lead to the same page as "Vai al locale"; the flags only
 * decide whether they are shown. A venue with neither flag keeps the last link.
 */
function Favorite({ venue, onRemove }: { venue: CustomerFavorite; onRemove: () => void }) {
  const { restaurantId, restaurantName: name, restaurantSlug: slug } = venue;
  return (
    <li className="card bk-stack">
      <div className="loyalty-head">
        <VenueLogo name={name} logoUrl={venue.logoUrl} />
        <div>
          <h3>{name}</h3>
          <p className="small soft">
            {venue.hasLoyaltyCard ? (
              <>
                {venue.currentPoints} punti · <Link to={`/cliente/carta/${restaurantId}`}>🎁 premi →</Link>
              </>
            ) : (
              'Nessuna carta ancora'
            )}
          </p>
        </div>
        <button
          type="button"
          className="button button--quiet button--icon"
          aria-label="Rimuovi dai preferiti"
          onClick={onRemove}
        >
          <HeartIcon pieno />
        </button>
      </div>
      <div className="loyalty-actions">
        <PulsantePrenota booking={venue.booking} slug={slug} nomeLocale={name} />
        {venue.takeawayEnabled && (
          <Link className="button button--line" to={placePath(slug)}>
            Asporto
          </Link>
        )}
        {venue.deliveryEnabled && (
          <Link className="button button--line" to={placePath(slug)}>
            Delivery
          </Link>
        )}
        <Link className="button button--quiet" to={placePath(slug)}>
          Vai al locale →
        </Link>
      </div>
    </li>
  );
}
