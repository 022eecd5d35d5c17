/*
 * Builds the public search page for beaches. usePublicSearch holds the form and the results, and
 * the same search object goes to the form, its filters and the result list, so a changed filter
 * and the rows come from one state. This code adds what is particular to beaches: the address of
 * the search, the services, the price bands and the badges of a result.
 */
import { publicRestaurantUrl } from '../../core/page/platformAddresses';
import { formatPrice } from '../../core/text/money';
import { asArray } from '../../core/text/values';
import { SelectField } from '../portalControls';
import { PRICE_OPTIONS } from '../search/searchFilters';
import type { BeachSearchRow } from '../searchRows';
import { BEACH_SERVICES } from './publicSearchModel';
import { ResultList } from './ResultList';
import { Badges, cityBadge, VenueResult } from './resultParts';
import { AreaPicker, PublicSearchForm, ServiceChecks } from './PublicSearchForm';
import { SearchPageFrame } from './SearchPageFrame';
import { usePublicSearch } from './usePublicSearch';

/**
 * Without price bands the dropdown offers just its empty choice.
 */
const BEACH_PRICE_BANDS = PRICE_OPTIONS.maxDailyPriceCents ?? [];

/**
 * Keyed by the server's payment modes. A mode that isn't listed here appears under its own name.
 */
const BEACH_SEARCH_PAYMENT_LABELS: Record<string, string> = {
  PAY_BEFORE: 'Paga online',
  PAY_AFTER: 'Paga in spiaggia',
  DEPOSIT: 'Acconto',
};

export default function BeachSearchPage() {
  const search = usePublicSearch<BeachSearchRow>({
    path: '/api/public/beaches/search',
    failureLog: 'Errore nella ricerca lidi:',
    services: BEACH_SERVICES,
  });

  // The price filter passes change an object with its own field alone. The list reads the price of
  // a row through priceOf, since the name of that field belongs to beach rows.
  return (
    <SearchPageFrame
      path="/cerca-lidi"
      title="Trova il tuo stabilimento balneare"
      lead="Cerca il lido per zona, prezzo dell'ombrellone e servizi, poi prenota il tuo posto in spiaggia."
    >
      <PublicSearchForm search={search} placeholder="Nome del lido, parole chiave…" subject="I lidi">
        <SelectField
          label="Prezzo ombrellone"
          emptyLabel="Qualsiasi prezzo"
          options={BEACH_PRICE_BANDS}
          value={search.form.maxDailyPriceCents}
          onChange={(maxDailyPriceCents) => search.change({ maxDailyPriceCents })}
        />
        <AreaPicker search={search} />
        <ServiceChecks search={search} />
      </PublicSearchForm>
      <ResultList
        search={search}
        empty="Nessuno stabilimento trovato. Prova a modificare i filtri."
        plural="stabilimenti"
        priceOf={(row) => row.minDailyPriceCents}
      >
        {(row) => <BeachResult key={row.slug} row={row} />}
      </ResultList>
    </SearchPageFrame>
  );
}

function BeachResult({ row }: { row: BeachSearchRow }) {
  // Tests for null rather than for a falsy value, so a price of 0 is still shown. The summary for
  // cards differs here and treats 0 as no price.
  const price = row.minDailyPriceCents != null && (
    <strong>da {formatPrice(row.minDailyPriceCents)} al giorno</strong>
  );
  // A condition that isn't met leaves false among the items instead of a badge. With 40 umbrellas
  // and no number of sunbeds, the first group has "⛱️ 40 ombrelloni" and no entry for "lettini",
  // because a missing number counts as 0.
  return (
    <VenueResult row={row} href={`${publicRestaurantUrl(row.slug)}/balneazione`}>
      <Badges
        items={[
          cityBadge(row),
          price,
          row.umbrellaCount > 0 && `⛱️ ${row.umbrellaCount} ombrelloni`,
          (row.maxLettini ?? 0) > 0 && `fino a ${row.maxLettini} lettini`,
        ]}
      />
      <Badges
        items={[
          row.bookingOnline && '🗓️ Prenotazione online',
          row.depositRequired && '🔒 Acconto richiesto',
          ...asArray<string>(row.paymentModes).map((mode) => BEACH_SEARCH_PAYMENT_LABELS[mode] ?? mode),
        ]}
      />
      <Badges
        tone="service"
        items={[row.hasRestaurant && '🍽️ Anche ristorante', row.hasHotel && '🏨 Anche hotel']}
      />
    </VenueResult>
  );
}
