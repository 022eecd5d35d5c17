/*
 * Narrows Italy down by region and province, then lets the user pick a municipality by typing part
 * of its name. The caller owns the chosen id; the picker keeps only the scope and the typed text,
 * and `choose` updates these together before telling the caller. The queries for provinces, hits
 * and the chosen town are keyed by that state, so changing it is enough to load the matching data.
 * The state of the region list is passed up too, since the search stays disabled until a region is
 * selected.
 */
import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { Combobox } from '../fields/Combobox';
import { geoMunicipalityQuery, geoProvincesQuery, geoRegionsQuery, withSigla } from './geographyApi';
import { useMunicipalityHits } from './useMunicipalityHits';
import '../../styles/ui/geography.css';

export interface GeoScope {
  /** Empty for all of Italy. */
  regionCodice: string;
  /**
   * Null for the whole region. When it is set, the search sends the province alone, without the
   * region.
   */
  provinciaId: number | null;
}

export type GeoStatus = 'loading' | 'ok' | 'empty' | 'error';

interface ItalyMunicipalityPickerProps {
  valueId: number | null;
  onChange: (id: number | null) => void;
  disabled?: boolean;
  /** Called with the region and province, for searches without a municipality. */
  onGeoScopeChange?: (scope: GeoScope) => void;
  /**
   * Read only on mount: a later value doesn't move a picker that is already on the page.
   */
  initialScope?: GeoScope;
  onStatusChange?: (status: GeoStatus) => void;
  /**
   * If left out, the standard text appears; an empty string shows no hint.
   */
  hint?: string;
}

const HINT =
  'Opzionale: collega il comune ISTAT per ricerca geografica e suggerimenti locali. Non sostituisce l’indirizzo completo.';
const TYPING_PAUSE_MS = 280;
/**
 * Replaces the default of 8 in `searchGeoMunicipalities`.
 */
const MOST_HITS = 40;

/** Selects a region, then optionally a province, then optionally a municipality. A new `key` resets it. */
export function ItalyMunicipalityPicker(props: ItalyMunicipalityPickerProps) {
  const { valueId, onChange, disabled, onGeoScopeChange, onStatusChange, hint = HINT } = props;
  // Not derived from `valueId`: with an id but no `initialScope`, the town's name is shown while
  // both selects start empty.
  const [scope, setScope] = useState<GeoScope>(props.initialScope ?? { regionCodice: '', provinciaId: null });
  const [text, setText] = useState('');
  const { regions, status, retry } = useRegions(onStatusChange);
  const provinces = useQuery(geoProvincesQuery(scope.regionCodice));
  const provincesLoading = scope.regionCodice !== '' && provinces.isLoading;

  // A new region or province comes with a null id, which drops a town that may lie outside it.
  // Without `within` the scope stays as it is, as when a hit is chosen or the town is removed.
  function choose(id: number | null, within = scope): void {
    setScope(within);
    setText('');
    // Skips a null that changes nothing. With no town chosen, a new region reports only its scope;
    // with town 7 chosen, `onChange(null)` runs as well.
    if (id !== null || valueId !== null) onChange(id);
    onGeoScopeChange?.(within);
  }

  return (
    <fieldset className="geo-picker" disabled={disabled}>
      <legend className="field__label">Comune (Italia)</legend>
      {hint && <p className="field__hint">{hint}</p>}
      <ChosenMunicipality id={valueId} />
      {(status === 'empty' || status === 'error') && <RegionsMissing status={status} onRetry={retry} />}
      <div className="geo-picker__area">
        <select
          className="input"
          aria-label="Regione"
          value={scope.regionCodice}
          disabled={status === 'loading'}
          onChange={({ target }) => choose(null, { regionCodice: target.value, provinciaId: null })}
        >
          <option value="">{status === 'loading' ? 'Carico regioni…' : 'Regione…'}</option>
          {regions.map(({ codice, denominazione }) => (
            <option key={codice} value={codice}>
              {denominazione}
            </option>
          ))}
        </select>
        <select
          className="input"
          aria-label="Provincia"
          value={scope.provinciaId ?? ''}
          disabled={!scope.regionCodice || provincesLoading}
          onChange={({ target }) =>
            choose(null, { ...scope, provinciaId: target.value ? Number(target.value) : null })
          }
        >
          <option value="">{provincesLoading ? 'Carico province…' : 'Provincia…'}</option>
          {provinces.data?.map(({ id, denominazione, sigla }) => (
            <option key={id} value={id}>
              {withSigla(denominazione, sigla)}
            </option>
          ))}
        </select>
      </div>
      <MunicipalitySearch scope={scope} text={text} onType={setText} chosenId={valueId} onChoose={choose} />
      {valueId !== null && (
        <button
          type="button"
          className="button button--quiet geo-picker__remove"
          onClick={() => choose(null)}
        >
          Rimuovi comune
        </button>
      )}
    </fieldset>
  );
}

/**
 * The order of the checks matters. Data comes first, so a list on screen stays 'ok' during a
 * refetch or after one fails. Fetching comes before the error, so a retry shows 'loading' and not
 * the earlier failure. An answer with no rows ends as 'empty'.
 */
function statusOf({ data = [], isFetching, isError }: UseQueryResult<unknown[]>): GeoStatus {
  if (data.length > 0) return 'ok';
  if (isFetching) return 'loading';
  return isError ? 'error' : 'empty';
}

function useRegions(onStatusChange: ((status: GeoStatus) => void) | undefined) {
  const read = useQuery(geoRegionsQuery);
  const status = statusOf(read);
  // An effect event calls the newest callback without being a dependency, so the effect reports
  // when the status changes, not whenever the caller passes a new function.
  const report = useEffectEvent((next: GeoStatus) => onStatusChange?.(next));
  useEffect(() => report(status), [status]);
  return { regions: read.data ?? [], status, retry: () => void read.refetch() };
}

/**
 * A failure interrupts a screen reader as an alert, while an empty answer is a polite status. Both
 * offer the retry.
 */
function RegionsMissing({ status, onRetry }: { status: 'empty' | 'error'; onRetry: () => void }) {
  const failed = status === 'error';
  return (
    <div className={failed ? 'blank blank--failed' : 'blank'} role={failed ? 'alert' : 'status'}>
      {failed ? (
        <p>Impossibile caricare le regioni (errore di rete o server).</p>
      ) : (
        <strong>Elenco regioni non disponibile.</strong>
      )}
      <button type="button" className="button button--line" onClick={onRetry}>
        Riprova
      </button>
    </div>
  );
}

/**
 * Looks up the name, because the caller holds only the id. Renders nothing for null, while loading
 * or after a failure; the remove button depends on the id alone, so it doesn't wait for the name.
 */
function ChosenMunicipality({ id }: { id: number | null }) {
  const { data: town } = useQuery(geoMunicipalityQuery(id));
  if (!town) return null;
  return (
    <p className="geo-picker__chosen">
      Selezionato: <strong>{withSigla(town.denominazione, town.provinciaSigla)}</strong> —{' '}
      {town.regioneDenominazione}
    </p>
  );
}

interface MunicipalitySearchProps {
  scope: GeoScope;
  text: string;
  onType: (text: string) => void;
  chosenId: number | null;
  /**
   * Receives `choose`, whose second argument then defaults to the current scope.
   */
  onChoose: (id: number) => void;
}

function MunicipalitySearch({ scope, text, onType, chosenId, onChoose }: MunicipalitySearchProps) {
  const { regionCodice: regione, provinciaId } = scope;
  // A new object on each render causes no new request, because query keys are compared by content.
  const within = { regione, provinciaId, limit: MOST_HITS };
  const { hits, searching, failed } = useMunicipalityHits(text, within, TYPING_PAUSE_MS);
  // Hits of the previous text can remain while a new one waits for the typing pause, so an empty
  // list means nothing until `searching` ends. A failed request doesn't count as "no match".
  const nothingFound = text.trim() !== '' && !searching && !failed && hits.length === 0;

  return (
    <div>
      <Combobox
        aria-label="Cerca comune"
        placeholder={regione ? 'Cerca comune (basta una lettera)' : 'Scegli prima la regione'}
        disabled={!regione}
        text={text}
        onType={onType}
        options={hits}
        searching={searching}
        keyOf={({ id }) => id}
        nameOf={({ denominazione }) => denominazione}
        chosen={chosenId}
        onChoose={({ id }) => onChoose(id)}
        listLabel="Comuni suggeriti"
      />
      <p className="field__hint geo-picker__status" aria-live="polite">
        {searching && 'Ricerca…'}
        {nothingFound &&
          (provinciaId === null
            ? 'Nessun comune corrispondente in questa regione.'
            : 'Nessun comune corrispondente in questa provincia.')}
      </p>
    </div>
  );
}
