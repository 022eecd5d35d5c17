import { useRef, useState } from 'react';
import { CodeBoundary } from '../CodeBoundary';
import { useLatestRef } from '../../core/useLatestRef';
import { lazyScreen } from '../lazyScreen';
import { formatPinCoords, geocodeAddress, type MapPoint } from './geocode';
import type { PinMapHandle } from './PinMap';
import { Skeleton } from '../reading/AsyncView';
import '../../styles/ui/map-picker.css';

const PinMap = lazyScreen(() => import('./PinMap'));

interface MapPickerProps {
  value: MapPoint | null;
  onChange: (point: MapPoint | null) => void;
  /** The address that "Centra su indirizzo" looks for. */
  geocodeHint?: string | null;
  disabled?: boolean;
}

/** A map with a single pin. The map's code is loaded when a picker is first shown. */
export function EventVenueMapPicker({ value, onChange, geocodeHint, disabled = false }: MapPickerProps) {
  const map = useRef<PinMapHandle>(null);
  const [isSearching, setIsSearching] = useState(false);
  const [error, setError] = useState('');
  const address = geocodeHint?.trim();

  // The form may have changed while the address was being looked up.
  const report = useLatestRef(onChange);

  function place(point: MapPoint): void {
    setError('');
    report.current(point);
  }

  async function centreOn(wanted: string): Promise<void> {
    setIsSearching(true);
    try {
      const found = await geocodeAddress(wanted);
      if (!found) return setError('Indirizzo non trovato. Clicca manualmente il punto corretto sulla mappa.');
      map.current?.centreOn(found);
      place(found);
    } catch {
      setError('Ricerca indirizzo non riuscita. Clicca sulla mappa per indicare la posizione.');
    } finally {
      setIsSearching(false);
    }
  }

  return (
    <div className="map-picker">
      <div className="map-picker__tools">
        <p className="xs soft">
          Clicca sulla mappa OpenStreetMap per posizionare il pin. Puoi trascinarlo per affinarlo.
        </p>
        {address && (
          <button
            type="button"
            className="button button--line"
            disabled={disabled || isSearching}
            onClick={() => void centreOn(address)}
          >
            {isSearching ? 'Ricerca…' : 'Centra su indirizzo'}
          </button>
        )}
        {value && (
          <button
            type="button"
            className="button button--danger"
            disabled={disabled}
            onClick={() => onChange(null)}
          >
            Rimuovi pin
          </button>
        )}
      </div>
      <div className={`map-picker__frame${disabled ? ' map-picker__frame--disabled' : ''}`}>
        <CodeBoundary fallback={<Skeleton>Caricamento mappa…</Skeleton>}>
          <PinMap ref={map} pin={value} onPin={place} disabled={disabled} />
        </CodeBoundary>
        {error && (
          <p className="map-picker__error" role="alert">
            {error}
          </p>
        )}
      </div>
      <p className="xs soft" aria-live="polite">
        {value ? (
          <>
            Coordinate selezionate: <code>{formatPinCoords(value)}</code>
          </>
        ) : (
          'Nessun pin impostato (opzionale).'
        )}
      </p>
    </div>
  );
}
