/*
 * Lists the rooms that a search has found, or says why there are none. The search supplies the
 * dates, the party and the `choose` callback, and each offer becomes a card with photos, price and
 * amenities. Choosing a card hands the whole offer back to the search. Hotels with age bands get a
 * starting price instead of a total, because their total depends on the server's quote.
 */
import { useId, useState } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { displayEuroCents } from '../../core/text/money';
import { pluralize } from '../../core/text/values';
import { amenityLabel, useRoomAmenities } from '../../hotel/hotelAmenities';
import { periodText, stayNights } from '../booking/bookingDays';
import { BookingCard } from '../booking/bookingParts';
import { adultsText, nightsSuffix } from './hotelTexts';
import {
  billingUnitSuffix,
  roomAmenities,
  roomMainBillingUnit,
  roomPhotos,
  roomUnitPriceCents,
  type RoomOffer,
} from './roomBookingModel';
import type { RoomSearch } from './useRoomSearch';

/**
 * Meant for an empty list. Capacity is checked first, because other dates wouldn't help a party
 * that is too large for the rooms.
 */
function whyNone({ areAllTooSmall, party }: RoomSearch): string {
  if (areAllTooSmall)
    return `Non ci sono camere con capacità sufficiente per ${adultsText(party.adults)}. Prova a ridurre il numero di ospiti o contattaci.`;
  return party.usaFasce
    ? 'Non ci sono camere libere per queste date e per gli ospiti indicati. Prova con date diverse, oppure riduci il numero di ospiti.'
    : 'Non ci sono camere libere per le date selezionate. Prova con date diverse.';
}

/**
 * The heading card stays even without offers, so that the guest can go back and change the dates.
 * Offers are keyed by `roomTypeId`, which therefore has to be unique in the list.
 */
export function HotelRoomList({ search, offers }: { search: RoomSearch; offers: RoomOffer[] }) {
  const { notice, dates } = search;
  return (
    <>
      <BookingCard
        title={offers.length > 0 ? 'Camere disponibili' : 'Nessuna disponibilità'}
        subtitle={periodText(dates.checkin, dates.checkout)}
        back={{ label: 'Modifica date', onClick: () => search.backTo('dates') }}
      >
        {notice && (
          <p className="notice notice--warning" role="alert">
            {notice}
          </p>
        )}
        {offers.length === 0 && <p>{whyNone(search)}</p>}
      </BookingCard>
      {offers.map((offer) => (
        <OfferCard key={offer.roomTypeId} offer={offer} search={search} />
      ))}
    </>
  );
}

/**
 * Without age bands, the button shows the unit price times the nights, the same product that
 * `hotelBookingAmounts` uses as list price: 9000 cents for 3 nights give 27,000. Change both
 * together, or the guest sees another total at the payment step.
 */
function OfferCard({ offer, search: { party, dates, choose } }: { offer: RoomOffer; search: RoomSearch }) {
  // The room's name labels the card and describes its button. The ID has to differ for each card,
  // since the buttons of several cards can read the same.
  const nameId = useId();
  const { options: knownAmenities } = useRoomAmenities();
  const price = roomUnitPriceCents(offer);
  const nights = stayNights(dates.checkin, dates.checkout);
  return (
    <article className="card stack" aria-labelledby={nameId}>
      <RoomPhotoGallery photos={roomPhotos(offer)} name={offer.roomTypeName} />
      <div className="room-booking__line">
        <h3 id={nameId}>{offer.roomTypeName}</h3>
        <p>
          <strong className="num">
            {party.usaFasce && 'da '}
            {displayEuroCents(price)}
          </strong>{' '}
          <span className="small soft">{billingUnitSuffix(roomMainBillingUnit(offer))}</span>
        </p>
      </div>
      {offer.description && <p className="soft">{offer.description}</p>}
      <p className="cluster">
        <span className="state state--success">
          {pluralize(offer.availableRooms, 'camera disponibile', 'camere disponibili')}
        </span>
        {roomAmenities(offer).map((amenity) => (
          <span key={amenity} className="state">
            {amenityLabel(amenity, knownAmenities)}
          </span>
        ))}
      </p>
      <button
        type="button"
        className="button button--main button--block"
        aria-describedby={nameId}
        onClick={() => choose(offer)}
      >
        {party.usaFasce
          ? 'Seleziona e vedi il totale'
          : `Seleziona — ${displayEuroCents(price * nights)} tot.${nightsSuffix(nights)}`}
      </button>
    </article>
  );
}

/**
 * The arrows wrap around at both ends, and a single photo gets no arrows.
 */
function RoomPhotoGallery({ photos, name }: { photos: string[]; name: string }) {
  const [index, setIndex] = useState(0);
  const count = photos.length;
  // This has to come before the remainder below, which would be NaN for 0 photos, and after
  // `useState`, because hooks must run in the same order on every render.
  if (count === 0) return null;
  // The state may run past the end, and the remainder brings it back. With 4 photos, going back
  // from the first stores 0 + 4 - 1 = 3, the last one. Going back from the third stores 2 + 3 = 5,
  // which shows index 1. Adding `count` keeps the value from turning negative, where `%` would
  // give a negative index. A list that gets shorter is covered too.
  const shown = index % count;
  return (
    <div className="room-booking__gallery">
      <img
        src={platformFile(photos[shown])}
        alt={count > 1 ? `${name} — foto ${shown + 1} di ${count}` : name}
        loading="lazy"
      />
      {count > 1 && (
        <div className="cluster">
          <button
            type="button"
            className="button button--quiet button--icon"
            aria-label="Foto precedente"
            onClick={() => setIndex(shown + count - 1)}
          >
            ‹
          </button>
          <span className="small num">
            {shown + 1} / {count}
          </span>
          <button
            type="button"
            className="button button--quiet button--icon"
            aria-label="Foto successiva"
            onClick={() => setIndex(shown + 1)}
          >
            ›
          </button>
        </div>
      )}
    </div>
  );
}
