/*
 * Shows which theme is in force and offers two choices that behave differently. The venue's choice
 * is a draft: it goes up through `onLocaleMode` and waits for the page's save. The device's choice
 * is stored and applied at once, and a copy is kept in state. The notice at the top is worked out
 * from the device's choice, the saved venue mode and the system setting, so an unsaved venue
 * choice does not change it.
 */
import { useState, useSyncExternalStore } from 'react';
import {
  adminThemeLayers,
  applyAdminTheme,
  readAdminThemeChoice,
  resolveAdminTheme,
  saveAdminThemeChoice,
  type AdminThemeChoice,
  type ThemeMode,
} from '../../core/theme/adminTheme';
import { prefersDarkScheme, watchDarkScheme } from '../../core/theme/deviceChoice';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { DEVICE_THEME_OPTIONS, explainThemeDecision, VENUE_THEME_OPTIONS } from './appearanceModel';

interface AppearanceThemeCardProps {
  localeMode: ThemeMode | undefined;
  savedLocaleMode: ThemeMode | undefined;
  onLocaleMode: (mode: ThemeMode | undefined) => void;
}

/**
 * Defined outside the component so that the function stays the same between renders; a new one
 * each time would make `useSyncExternalStore` unsubscribe and subscribe again.
 */
const watchScheme = (onChange: () => void) => watchDarkScheme(window, onChange);
const usePrefersDarkScheme = () => useSyncExternalStore(watchScheme, () => prefersDarkScheme(window));

export function AppearanceThemeCard({ localeMode, savedLocaleMode, onLocaleMode }: AppearanceThemeCardProps) {
  // The reader is passed, not called, so React runs it for the initial state and not on later
  // renders.
  const [device, setDevice] = useState(readAdminThemeChoice);
  const decision = resolveAdminTheme(adminThemeLayers(device, savedLocaleMode), usePrefersDarkScheme());
  const { mode, origin, detail } = explainThemeDecision(decision, device, savedLocaleMode);

  // The order matters: `applyAdminTheme` is not given the new choice, so it has to be stored
  // first. Undefined means that this device has no preference, which differs from the choice
  // `system`.
  function chooseForDevice(choice: AdminThemeChoice | undefined): void {
    saveAdminThemeChoice(choice);
    setDevice(choice);
    applyAdminTheme(window, savedLocaleMode);
  }

  // The groups need a value for "no choice", so undefined becomes `none` on the way in and is
  // turned back on the way out. With `light` saved and `dark` picked the unsaved warning appears;
  // picking `light` again removes it.
  return (
    <section className="card appearance-card">
      <h2>Tema di visualizzazione</h2>
      <p className="help">
        Chiaro o scuro. Il titolare sceglie per tutto il locale, e chi vuole può fare diversamente sul proprio
        schermo.
      </p>
      <div className="notice" role="status">
        <p>
          Adesso vedi il tema <strong>{mode}</strong>. Lo decide <strong>{origin}</strong>.
        </p>
        <p>{detail}</p>
      </div>
      <div className="appearance-columns">
        <div className="appearance-card">
          <ChoiceGroup
            label="Per tutto il locale"
            options={VENUE_THEME_OPTIONS}
            value={localeMode ?? 'none'}
            onChange={(value) => onLocaleMode(value === 'none' ? undefined : value)}
          />
          {localeMode === savedLocaleMode ? (
            <p className="help">Vale per tutte le persone del locale che non hanno scelto diversamente.</p>
          ) : (
            <p className="small">
              ⚠️ <strong>Non è ancora salvato.</strong> Premi «Salva» perché valga per te e per tutto il tuo
              staff.
            </p>
          )}
        </div>
        <div className="appearance-card">
          <ChoiceGroup
            label="Solo su questo dispositivo"
            options={DEVICE_THEME_OPTIONS}
            value={device ?? 'none'}
            onChange={(value) => chooseForDevice(value === 'none' ? undefined : value)}
          />
          <p className="help">
            Ha effetto subito, senza salvare, e resta su <strong>questo browser</strong>: da un altro computer
            riparti dalla scelta del locale.
          </p>
        </div>
      </div>
    </section>
  );
}
