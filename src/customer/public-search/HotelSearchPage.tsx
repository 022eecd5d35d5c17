/*
 * Shows the hotel search: a form with filters, and the list of hotels that it finds. One search
 * hook holds the form, the rows and the status, and the page hands that object to both the form
 * and the list. Filters write to the form through change, which by itself starts no request except
 * when a town follows a recent submit. The amenity lists load separately and fill two groups of
 * chips.
 */
import { publicRestaurantUrl } from '../../core/page/platformAddresses';
import { formatPrice } from '../../core/text/money';
import { asArray, toggled } from '../../core/text/values';
import { optionText, type Vocabulary } from '../../hotel/createCachedVocabulary';
import { useHotelAmenities, useRoomAmenities } from '../../hotel/hotelAmenities';
import { SelectField, ToggleChip } from '../portalControls';
import { ANY_CAPACITY_LABEL, GUEST_BAND_OPTIONS, PRICE_OPTIONS } from '../search/searchFilters';
import type { HotelSearchRow } from '../searchRows';
import { HOTEL_SERVICES } from './publicSearchModel';
import { ResultList } from './ResultList';
import { Badges, cityBadge, VenueResult } from './resultParts';
import { AreaPicker, PublicSearchForm, ServiceChecks } from './PublicSearchForm';
import { SearchPageFrame } from './SearchPageFrame';
import { usePublicSearch } from './usePublicSearch';

/**
 * Falls back to no bands, so that the select still gets a list if the key has no entry.
 */
const HOTEL_PRICE_BANDS = PRICE_OPTIONS.maxNightlyPriceCents ?? [];
const AMENITIES_SHOWN = 4;

export default function HotelSearchPage() {
  const houseAmenities = useHotelAmenities();
  const roomAmenities = useRoomAmenities();
  // No cuisines are passed, so the query of this page has no cuisine parameter.
  const search = usePublicSearch<HotelSearchRow>({
    path: '/api/public/hotels/search',
    failureLog: 'Errore nella ricerca hotel:',
    services: HOTEL_SERVICES,
  });
  const { form, change } = search;

  return (
    <SearchPageFrame
      path="/cerca-hotel"
      eyebrow="Hotel & B&B"
      title="Trova il tuo Hotel"
      lead="Scopri hotel e B&B con prenotazione online su Orvetta"
    >
      <PublicSearchForm search={search} placeholder="Nome hotel, B&B..." subject="Le strutture">
        <SelectField
          label="Prezzo a notte"
          emptyLabel="Qualsiasi prezzo"
          options={HOTEL_PRICE_BANDS}
          value={form.maxNightlyPriceCents}
          onChange={(maxNightlyPriceCents) => change({ maxNightlyPriceCents })}
        />
        <SelectField
          label="Ospiti in una camera"
          emptyLabel={ANY_CAPACITY_LABEL}
          options={GUEST_BAND_OPTIONS}
          value={form.minGuests}
          onChange={(minGuests) => change({ minGuests })}
        />
        <AreaPicker search={search} />
        <ServiceChecks search={search} />
        <AmenityChipGroup
          title="Dotazioni della struttura"
          {...houseAmenities}
          chosen={form.amenities}
          onChange={(amenities) => change({ amenities })}
        />
        <AmenityChipGroup
          title="In camera"
          {...roomAmenities}
          chosen={form.roomAmenities}
          onChange={(codes) => change({ roomAmenities: codes })}
        />
      </PublicSearchForm>
      <ResultList
        search={search}
        empty="Nessun hotel trovato. Prova a modificare i filtri."
        plural="hotel"
        priceOf={(row) => row.minNightlyPriceCents}
        note={<RatingsNote />}
      >
        {(row) => <HotelResult key={row.slug} row={row} />}
      </ResultList>
    </SearchPageFrame>
  );
}

/**
 * Options and loading come from Vocabulary, so the result of an amenity hook can be spread
 * straight into the group.
 */
interface AmenityChipGroupProps extends Vocabulary {
  title: string;
  /**
   * The codes held by the search form. The group keeps no copy and reports the whole list on each
   * toggle.
   */
  chosen: string[];
  onChange: (codes: string[]) => void;
}

function AmenityChipGroup({ title, options, loading, chosen, onChange }: AmenityChipGroupProps) {
  // While loading, the group stays in view with a note. Once loading is over, an empty list
  // removes it, so that no heading stands over nothing.
  if (!loading && options.length === 0) return null;
  return (
    <fieldset className="public-search__group">
      <legend className="field__label">{title}</legend>
      {loading && <p className="field__hint">Carico le dotazioni…</p>}
      <div className="public-search__chips">
        {options.map((option) => (
          <ToggleChip
            key={option.code}
            label={optionText(option)}
            pressed={chosen.includes(option.code)}
            onToggle={() => onChange(toggled(chosen, option.code))}
          />
        ))}
      </div>
    </fieldset>
  );
}

const RatingsNote = () => (
  <p className="soft xs">
    ⭐ Le medie qui accanto vengono dalle recensioni lasciate sul sito della struttura: si pubblicano tutte, e{' '}
    <strong>non verifichiamo chi ha soggiornato</strong>.
  </p>
);

function HotelResult({ row }: { row: HotelSearchRow }) {
  const amenities = asArray<string>(row.hotelAmenities);
  // With 6 amenities, the first 4 are shown and a badge says +2. With 3, the result is -1, which
  // adds no badge.
  const moreAmenities = amenities.length - AMENITIES_SHOWN;
  // Compared with null because 0 is a value too: a rating of 4 reads 4.0, and 0 would read 0.0. A
  // missing rating gives false, which Badges leaves out.
  const rating = row.rating != null && (
    <span title="Media delle recensioni ricevute. Non verifichiamo chi ha soggiornato.">
      ⭐ {row.rating.toFixed(1)}
    </span>
  );
  const price = row.minNightlyPriceCents != null && (
    <strong>da {formatPrice(row.minNightlyPriceCents)} a notte</strong>
  );
  // A hotel with neither restaurant nor beach gets no service row at all, because Badges draws
  // nothing when its items are all false.
  return (
    <VenueResult row={row} href={publicRestaurantUrl(row.slug)}>
      <Badges
        items={[
          cityBadge(row),
          rating,
          price,
          (row.maxGuests ?? 0) > 0 && `fino a ${row.maxGuests} ospiti`,
          row.bookingOnline && '🗓️ Prenotazione online',
          row.depositRequired && '🔒 Acconto richiesto',
        ]}
      />
      <Badges items={[...amenities.slice(0, AMENITIES_SHOWN), moreAmenities > 0 && `+${moreAmenities}`]} />
      {row.cin && <p className="soft xs">CIN {row.cin}</p>}
      <Badges
        tone="service"
        items={[row.hasRestaurant && '🍽️ Anche ristorante', row.hasBeach && '🏖️ Anche lido']}
      />
    </VenueResult>
  );
}
