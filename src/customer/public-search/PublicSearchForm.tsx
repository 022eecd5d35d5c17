/*
 * Draws the search form shared by the pages, with the area picker and the service checks that they
 * place among its filters. All of these read and change the one search object that the page passes
 * in. Typing in the text field just updates the form, while pressing Cerca, clearing the filters
 * or changing the position starts a search and may scroll to the results.
 */
import { useState, type ReactNode } from 'react';
import { toggled } from '../../core/text/values';
import { CheckField, TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { ItalyMunicipalityPicker } from '../../ui/geography/ItalyMunicipalityPicker';
import { NearMeControl } from '../../ui/geography/NearMeControl';
import type { PublicSearch } from './usePublicSearch';

interface SearchFormProps {
  search: PublicSearch;
  placeholder: string;
  /** The start of the sentence about venues without a position, such as "I locali". */
  subject: string;
  /** The filters. On a phone, they are collapsed at first, so that the first results are in view. */
  children: ReactNode;
}

/**
 * False in a window 700px wide, true at 701px.
 */
const standsBesideResults = () => window.matchMedia('(min-width: 700.02px)').matches;

/**
 * ResultList puts this id on its section. Scrolling finds the section by it, and does nothing if
 * it is absent.
 */
export const RESULTS_ID = 'public-search-results';

/** The form is longer than a screen, so the first results may be out of view. */
const showResults = () => document.getElementById(RESULTS_ID)?.scrollIntoView({ block: 'start' });

export function PublicSearchForm({ search, placeholder, subject, children }: SearchFormProps) {
  const { form, near, status } = search;
  // Read once, when the form mounts. As the value then stays the same, a new render doesn't undo
  // the user's opening or closing of the filters, and resizing the window has no effect.
  const [hasRoom] = useState(standsBesideResults);
  // For the actions that search without submitting the form: clearing the filters and changing the
  // position.
  const searchAtOnce = (start: () => void) => {
    start();
    // On a phone, the results are below the form, and in view anyway.
    if (hasRoom) showResults();
  };
  return (
    <Form
      className="public-search__form"
      role="search"
      onSubmit={() => {
        // Scrolls on a phone too, unlike the actions that go through searchAtOnce.
        search.submit();
        showResults();
      }}
    >
      <TextField
        label="Cerca"
        type="search"
        placeholder={placeholder}
        value={form.text}
        onChange={(text) => search.change({ text })}
      />
      <details className="public-search__more" open={hasRoom}>
        <summary>Dove e altri filtri</summary>
        <div className="public-search__filters">{children}</div>
      </details>
      <div className="public-search__actions">
        <button type="submit" className="button button--main" disabled={status === 'loading'}>
          {status === 'loading' ? 'Ricerca…' : 'Cerca'}
        </button>
        <button type="button" className="button" onClick={() => searchAtOnce(search.reset)}>
          Azzera filtri
        </button>
        <NearMeControl
          className="public-search__near"
          value={near}
          onChange={(position) => searchAtOnce(() => search.changeNear(position))}
        />
        {near && (
          <p className="field__hint public-search__near">
            Risultati entro {near.radiusKm} km, dal più vicino. {subject} senza posizione impostata non
            compaiono.
          </p>
        )}
      </div>
    </Form>
  );
}

/**
 * A new pickerKey makes React mount a fresh picker. Clearing the form relies on this to drop
 * whatever state the picker holds itself.
 */
export function AreaPicker({ search }: { search: PublicSearch }) {
  return (
    <ItalyMunicipalityPicker
      key={search.pickerKey}
      hint="Filtra per area: basta la regione, oppure restringi a provincia e comune."
      valueId={search.form.municipalityId}
      onChange={(municipalityId) => search.change({ municipalityId })}
      onGeoScopeChange={(area) => search.change({ area })}
    />
  );
}

/**
 * Takes the services from the search, so the boxes match the keys that the query looks for. The
 * order of ticking doesn't matter, because the query follows the page's list.
 */
export function ServiceChecks({ search: { services, form, change } }: { search: PublicSearch }) {
  return (
    <fieldset className="public-search__group public-search__services">
      <legend className="field__label">Servizi</legend>
      {services.map(({ key, emoji, text }) => (
        <CheckField
          key={key}
          label={`${emoji}\u00a0${text}`}
          checked={form.services.includes(key)}
          onChange={() => change({ services: toggled(form.services, key) })}
        />
      ))}
    </fieldset>
  );
}
