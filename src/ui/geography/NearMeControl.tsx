/*
 * Switches a search around the device's position on and off. The caller owns the position, and
 * null means off; this component keeps only the radius, the error and whether a reading is under
 * way. A click either clears the position or starts a reading, whose callbacks end the waiting
 * state and report a position or show an error.
 */
import { useState } from 'react';
import { isNativeApp } from '../../core/native/plugins';
import { useLatestRef } from '../../core/useLatestRef';
import type { NearPosition } from './posizioneApprossimata';
import '../../styles/ui/geography.css';

export const NEAR_ME_RADII_KM = [5, 10, 25, 50];
/**
 * Must be one of the radii above, or the select has no option to show for it.
 */
export const DEFAULT_NEAR_ME_RADIUS_KM = 10;

/**
 * A coarse position is enough. The reading gives up after 10 seconds, and one cached within the
 * last minute is accepted.
 */
const READING = { enableHighAccuracy: false, timeout: 10_000, maximumAge: 60_000 };
/**
 * The Geolocation API's error code for a refusal. Other codes, such as a timeout, get the text
 * that suggests trying again.
 */
const PERMISSION_DENIED = 1;

const deniedText = () =>
  isNativeApp()
    ? 'Permesso posizione negato: puoi riattivarlo dalle impostazioni di Android, alla voce Autorizzazioni di questa app.'
    : 'Permesso posizione negato: puoi riattivarlo dalle impostazioni del browser per questo sito.';

interface NearMeControlProps {
  /** Null while it is off. */
  value: NearPosition | null;
  onChange: (near: NearPosition | null) => void;
  className?: string;
}

/** Reads the device's position once for each click, and reports it with a radius. */
export function NearMeControl({ value, onChange, className = '' }: NearMeControlProps) {
  const [locating, setLocating] = useState(false);
  const [error, setError] = useState('');
  // Outlives switching off: after 25 km, off and on again, the next position is reported with 25
  // km, not 10.
  const [radiusKm, setRadiusKm] = useState(value?.radiusKm ?? DEFAULT_NEAR_ME_RADIUS_KM);
  // Reading the position may take seconds, and the caller's search may change in the meantime.
  const report = useLatestRef(onChange);

  function toggle(): void {
    setError('');
    if (value) return onChange(null);
    if (!navigator.geolocation) return setError('Il dispositivo non fornisce la posizione.');
    // Disables the button until one of the callbacks runs, so clicks can't start overlapping
    // readings.
    setLocating(true);
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => {
        setLocating(false);
        // Passes on the exact coordinates; they are rounded later, in `addApproximatePosition`.
        report.current({ lat: coords.latitude, lng: coords.longitude, radiusKm });
      },
      ({ code }) => {
        setLocating(false);
        setError(
          code === PERMISSION_DENIED ? deniedText() : 'Posizione non disponibile in questo momento. Riprova.',
        );
      },
      READING,
    );
  }

  function changeRadius(next: number): void {
    setRadiusKm(next);
    // Keeps the coordinates, so a new radius needs no new reading.
    if (value) onChange({ ...value, radiusKm: next });
  }

  return (
    <div className={`geo-near ${className}`}>
      <button
        type="button"
        className="chip"
        aria-label="Cerca vicino alla mia posizione"
        aria-pressed={value !== null}
        disabled={locating}
        onClick={toggle}
      >
        {locating ? '📍 Ricerca posizione…' : value ? '📍 Vicino a me ✕' : '📍 Vicino a me'}
      </button>
      {value && (
        <label className="geo-near__radius">
          Raggio
          <select
            className="input"
            aria-label="Raggio di ricerca"
            value={value.radiusKm}
            onChange={({ target }) => changeRadius(Number(target.value))}
          >
            {NEAR_ME_RADII_KM.map((km) => (
              <option key={km} value={km}>
                {km} km
              </option>
            ))}
          </select>
        </label>
      )}
      {error && (
        <p className="field__error geo-near__error" role="alert">
          {error}
        </p>
      )}
    </div>
  );
}
