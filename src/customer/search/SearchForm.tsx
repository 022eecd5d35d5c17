/*
 * Renders the controls of the search: vertical, area, town, name and a collapsible filter panel.
 * The search itself belongs to the caller: the controls show values from `search`, and report an
 * edit through `change` with just the fields that it alters. The only state kept here is whether
 * the filter panel is open. AreaFields adds the region and province selects, and clears the town
 * whenever they change.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { TextField } from '../../ui/fields/Field';
import { geoRegionsQuery } from '../../ui/geography/geographyApi';
import { lazyScreen } from '../../ui/lazyScreen';
import { AreaSelects } from '../AreaSelects';
import { SegmentedControl } from '../portalControls';
import { SkeletonList } from '../portalNotes';
import { TownField } from '../TownField';
import type { Search } from './searchAddress';
import { SEARCH_VERTICALS } from '../searchRows';
import { countActiveFilters, VERTICAL_LABELS } from './searchFilters';
import type { ChangeSearch } from './useSearch';

/**
 * The import sits in a function, so loading the form doesn't by itself load the panel. It is
 * rendered once the filters are opened, with a one-row skeleton as the fallback.
 */
const SearchFiltersPanel = lazyScreen(() => import('./SearchFiltersPanel'));

const VERTICALS = SEARCH_VERTICALS.map((value) => ({ value, label: VERTICAL_LABELS[value] }));
/**
 * Both fields must be reset together with the area. A municipalityId that survived would still be
 * sent, next to a region that may not contain it.
 */
const NO_TOWN = { municipalityId: null, placeText: '' };

interface SearchFormProps {
  search: Search;
  change: ChangeSearch;
}

/**
 * Typing in "Dove" sets municipalityId to null in the same change, because an id from an earlier
 * choice would still narrow the results to that town under a different text. Choosing a town sets
 * both.
 */
export function SearchForm({ search, change }: SearchFormProps) {
  const { vertical, filters } = search;
  const [filtersOpen, setFiltersOpen] = useState(false);
  // Counts just the selected vertical's filters, so "Filtri (2)" may drop when the vertical
  // changes, although `filters` still holds the others.
  const count = countActiveFilters(vertical, filters);
  return (
    <div className="bk-search__form" role="search">
      <SegmentedControl
        ariaLabel="Cosa stai cercando"
        options={VERTICALS}
        value={vertical}
        onChange={(next) => change({ vertical: next })}
      />
      <div className="bk-search__row">
        <AreaFields search={search} change={change} />
        <TownField
          label="Dove"
          placeholder="Scrivi una città"
          text={search.placeText}
          chosenId={search.municipalityId}
          scope={{ regione: search.regione, provinciaId: search.provinciaId }}
          onType={(placeText) => change({ placeText, municipalityId: null })}
          onChoose={({ id, denominazione }) => change({ municipalityId: id, placeText: denominazione })}
        />
      </div>
      <div className="bk-search__row">
        <TextField
          label="Come si chiama (facoltativo)"
          placeholder="Nome del locale"
          autoComplete="off"
          enterKeyHint="search"
          // On a phone, the keyboard covers the results.
          onKeyDown={({ key, currentTarget }) => key === 'Enter' && currentTarget.blur()}
          value={search.text}
          onChange={(text) => change({ text })}
        />
        <button
          type="button"
          className={count > 0 ? 'button button--main' : 'button button--line'}
          aria-expanded={filtersOpen}
          onClick={() => setFiltersOpen(!filtersOpen)}
        >
          {count > 0 ? `Filtri (${count})` : 'Filtri'}{' '}
          <span aria-hidden="true">{filtersOpen ? '▴' : '▾'}</span>
        </button>
      </div>
      {filtersOpen && (
        <CodeBoundary fallback={<SkeletonList rows={1} />}>
          <SearchFiltersPanel
            vertical={vertical}
            filters={filters}
            onChange={(next) => change({ filters: next })}
          />
          <button type="button" className="button button--main" onClick={() => setFiltersOpen(false)}>
            Mostra i risultati
          </button>
        </CodeBoundary>
      )}
    </div>
  );
}

function AreaFields({ search: { regione, provinciaId }, change }: SearchFormProps) {
  // Pending also ends with an error, so the empty div doesn't stay if the regions can't be read.
  const { isPending } = useQuery(geoRegionsQuery);
  return (
    <>
      {/* Reserves the field's space, so that "Dove" doesn't move while somebody taps it. */}
      {isPending && <div />}
      <AreaSelects
        region={regione}
        provinceId={provinciaId}
        onChange={(code, id) => change({ regione: code, provinciaId: id, ...NO_TOWN })}
      />
    </>
  );
}
