/*
 * Edits the bar's layout, the restaurant's name beside the logo, and the menu buttons. It keeps no
 * state: each field reads the theme from the props and reports a patch with its own key through
 * `onChange`, so a choice shows up only once the parent passes the new theme back. The colour rows
 * get the whole `kit` and pick their value by `themeKey`.
 */
import { SwitchField } from '../../ui/fields/Field';
import { BORDER_RADIUS_OPTIONS, LOGO_NAME_SIZE_OPTIONS, themeOptions } from './siteTheme';
import { resolveLogoNamePosition } from './themeDisplay';
import {
  ThemeColorRow,
  ThemeFontSelect,
  ThemeOptionButtons,
  ThemeSelect,
  type ThemeProps,
} from './themeFields';

/**
 * The sides look swapped because the value is stored in `navButtonPosition` and places the
 * buttons, while the label speaks of the logo. With `right` the buttons are on the right, so the
 * label says that the logo is on the left.
 */
const LOGO_PLACES = themeOptions(
  ['external', 'Centro (ampio)'],
  ['center', 'Centro (vicini)'],
  ['right', 'Logo a sinistra'],
  ['left', 'Logo a destra'],
);
/**
 * Unlike in `LOGO_PLACES`, value and label agree here: the value is stored in `logoNamePosition`
 * and places the name itself, so `right` reads "A destra".
 */
const NAME_PLACES = themeOptions(
  ['below', 'Sotto'],
  ['above', 'Sopra'],
  ['right', 'A destra'],
  ['left', 'A sinistra'],
);
/**
 * `inline` stands first and is also what the panel selects when the theme has no
 * `navButtonVertical`.
 */
const LINK_PLACES = themeOptions(['inline', 'In linea'], ['above', 'Sopra'], ['below', 'Sotto']);

/**
 * Unset or empty positions fall back to `external` and `inline` for display only. The fallback
 * isn't written to the theme until the user picks an option.
 */
export function ThemeNavbarPanel(kit: ThemeProps) {
  const { theme, onChange } = kit;
  // Only an explicit `false` hides the name, so a theme without this key shows it. Hiding removes
  // the four name fields from the form but sends no patch for them, so their values are still
  // there when the name is switched on again.
  const showsName = theme.logoNameVisible !== false;
  return (
    <>
      <section className="form-section">
        <h3>1. Struttura e Layout</h3>
        <div className="form-grid">
          <ThemeOptionButtons
            label="Posizione logo"
            options={LOGO_PLACES}
            value={theme.navButtonPosition || 'external'}
            onChange={(navButtonPosition) => onChange({ navButtonPosition })}
          />
          <ThemeColorRow {...kit} label="Colore barra" themeKey="navBarColor" />
        </div>
      </section>
      <section className="form-section">
        <h3>2. Logo e Nome Ristorante</h3>
        <SwitchField
          label="Mostra il nome del ristorante"
          checked={showsName}
          onChange={(logoNameVisible) => onChange({ logoNameVisible })}
        />
        {showsName && (
          <div className="form-grid">
            <ThemeFontSelect
              label="Font testo logo"
              value={theme.logoNameFontFamily}
              onChange={(logoNameFontFamily) => onChange({ logoNameFontFamily })}
            />
            <ThemeSelect
              label="Dimensione testo logo"
              options={LOGO_NAME_SIZE_OPTIONS}
              value={theme.logoNameFontSize}
              onChange={(logoNameFontSize) => onChange({ logoNameFontSize })}
            />
            <ThemeColorRow {...kit} label="Colore nome" themeKey="logoNameColor" />
            <ThemeOptionButtons
              label="Posizione rispetto al logo"
              options={NAME_PLACES}
              value={resolveLogoNamePosition(theme)}
              onChange={(logoNamePosition) => onChange({ logoNamePosition })}
            />
          </div>
        )}
      </section>
      <section className="form-section">
        <h3>3. Menu e Pulsanti</h3>
        <div className="form-grid">
          <ThemeOptionButtons
            label="Link navbar — posizione verticale"
            options={LINK_PLACES}
            value={theme.navButtonVertical || 'inline'}
            onChange={(navButtonVertical) => onChange({ navButtonVertical })}
          />
          <ThemeFontSelect
            label="Font pulsanti"
            value={theme.navButtonFontFamily}
            onChange={(navButtonFontFamily) => onChange({ navButtonFontFamily })}
          />
          <ThemeSelect
            label="Forma pulsanti"
            options={BORDER_RADIUS_OPTIONS}
            value={theme.navButtonBorderRadius}
            onChange={(navButtonBorderRadius) => onChange({ navButtonBorderRadius })}
          />
          <ThemeColorRow {...kit} label="Testo menu" themeKey="navButtonTextColor" />
          <ThemeColorRow {...kit} label="Pulsanti non attivi" themeKey="navButtonInactiveColor" />
          <ThemeColorRow {...kit} label="Pulsanti hover" themeKey="navButtonHoverColor" />
          <ThemeColorRow {...kit} label="Pulsanti attivi" themeKey="navButtonActiveColor" />
        </div>
      </section>
    </>
  );
}
