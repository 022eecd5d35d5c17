/*
 * Shows the restaurant search and draws a preview of each result. The page loads the cuisine types
 * and gives the same list to the search hook and to the cuisine field, so the hint under the field
 * and the query read the typed text alike. The form and the list share the search object, and the
 * list draws its rows with RestaurantResult.
 */
import { publicRestaurantUrl } from '../../core/page/platformAddresses';
import { asArray } from '../../core/text/values';
import { stripHtml } from '../../core/text/withoutMarkup';
import { GoogleSnippetPreview } from '../../ui/GoogleSnippetPreview';
import { BUSINESS_TYPES } from '../../venue/businessTypes';
import { useCuisineTypes } from '../../venue/cuisineTypes';
import { SelectField } from '../portalControls';
import type { RestaurantSearchRow } from '../searchRows';
import { CuisineField } from './CuisineField';
import { RESTAURANT_SERVICES } from './publicSearchModel';
import { ResultList } from './ResultList';
import { Badges, cityBadge } from './resultParts';
import { AreaPicker, PublicSearchForm, ServiceChecks } from './PublicSearchForm';
import { SearchPageFrame } from './SearchPageFrame';
import { usePublicSearch } from './usePublicSearch';

/**
 * The label doubles as the value, so businessType in the query holds the label without its emoji.
 */
const TYPE_OPTIONS = BUSINESS_TYPES.map(({ emoji, label }) => ({
  value: label,
  label: `${emoji}\u00a0${label}`,
}));

export default function RestaurantSearchPage() {
  const cuisines = useCuisineTypes();
  // While the list of cuisines is empty, typed text matches no code and the query leaves the
  // cuisine out.
  const search = usePublicSearch<RestaurantSearchRow>({
    path: '/api/public/restaurants/search',
    failureLog: 'Errore nella ricerca:',
    services: RESTAURANT_SERVICES,
    cuisines: cuisines.options,
  });
  const { form, change } = search;

  return (
    <SearchPageFrame
      path="/cerca-ristoranti"
      title="Trova il tuo ristorante"
      lead="Cerca per nome, zona o tipo di cucina e apri il sito del locale con menu, ordini e prenotazioni."
    >
      <PublicSearchForm search={search} placeholder="Nome, parole chiave…" subject="I locali">
        <AreaPicker search={search} />
        <CuisineField
          {...cuisines}
          text={form.cuisineText}
          onChange={(cuisineText) => change({ cuisineText })}
        />
        <SelectField
          label="Tipo di locale"
          emptyLabel="Tutti"
          options={TYPE_OPTIONS}
          value={form.businessType}
          onChange={(businessType) => change({ businessType })}
        />
        <ServiceChecks search={search} />
      </PublicSearchForm>
      <ResultList
        search={search}
        empty="Nessun ristorante trovato. Prova a modificare i filtri."
        plural="ristoranti"
      >
        {(row) => <RestaurantResult key={row.publicId} row={row} />}
      </ResultList>
    </SearchPageFrame>
  );
}

function RestaurantResult({ row }: { row: RestaurantSearchRow }) {
  const site = publicRestaurantUrl(row.slug);
  // False when the offer is off, so Badges drops it. With a price of 25 the badge reads "All You
  // Can Eat — €25"; without a price it has just the name.
  const allYouCanEat = row.ayceEnabled && `All You Can Eat${row.aycePrice ? ` — €${row.aycePrice}` : ''}`;
  // An empty snippet title or description falls back to the name or description of the row. The
  // service badges depend on online payment: with it off, the whole row of them is left out,
  // whatever the other flags say.
  return (
    <article className="public-result public-result__text">
      <GoogleSnippetPreview
        title={row.snippetTitle || row.name}
        description={stripHtml(row.snippetDescription || row.description)}
        url={site}
        href={site}
        maxWidth="100%"
      />
      <Badges items={[cityBadge(row), ...asArray<string>(row.businessTypes), allYouCanEat]} />
      <Badges items={asArray<string>(row.cuisineTypes)} />
      {row.onlinePaymentEnabled && (
        <Badges
          tone="service"
          items={[
            '💳 Pagamento online',
            row.fiscalReceiptEnabled && '🧾 Scontrino digitale',
            row.fiscalInvoiceEnabled && '📄 Fattura digitale',
            row.romanaBillEnabled && '🧮 Alla romana',
            row.depositRequired && '🔒 Acconto richiesto',
          ]}
        />
      )}
    </article>
  );
}
