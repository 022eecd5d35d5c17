/*
 * Edits the home page's colours, the fonts of the site's titles and text, and its two
 * call-to-action buttons. The theme comes in through the props and each edit leaves as a patch, so
 * no state is kept here. Both buttons share one editor, which builds its theme keys from a prefix.
 * The ready-made font pairs write the same two keys as the separate font fields, so either way of
 * choosing shows in the other.
 */
import { CheckField, TextField } from '../../ui/fields/Field';
import { SitePagePickerField } from '../editor/SitePagePickerField';
import { fontDisplayName, SITE_FONT_PAIRS } from './siteFonts';
import { BORDER_RADIUS_OPTIONS, CTA_FONT_SIZE_OPTIONS, type CtaPrefix } from './siteTheme';
import { isButtonVisible } from './themeDisplay';
import {
  ThemeColorRow,
  ThemeFontSelect,
  ThemeOptionButtons,
  ThemeSelect,
  type ThemeProps,
} from './themeFields';

/** `linkErrors` says why a button's address can't be saved. */
export function ThemeWelcomePanel({
  linkErrors = {},
  ...kit
}: ThemeProps & { linkErrors?: Partial<Record<CtaPrefix, string>> }) {
  const { theme, onChange } = kit;
  return (
    <>
      <section className="form-section">
        <h3>1. Impostazioni Generali</h3>
        <div className="form-grid">
          <ThemeColorRow {...kit} label="Sfondo home" themeKey="sectionBackgroundColor" />
          <ThemeFontPairs {...kit} />
          <ThemeFontSelect
            label="Font dei titoli del sito"
            value={theme.welcomeTitleFontFamily}
            onChange={(welcomeTitleFontFamily) => onChange({ welcomeTitleFontFamily })}
          />
          <ThemeFontSelect
            label="Font del testo del sito"
            purpose="body"
            value={theme.welcomeBodyFontFamily}
            onChange={(welcomeBodyFontFamily) => onChange({ welcomeBodyFontFamily })}
          />
          <ThemeSelect
            label="Forma pulsanti"
            options={BORDER_RADIUS_OPTIONS}
            value={theme.ctaButtonBorderRadius}
            onChange={(ctaButtonBorderRadius) => onChange({ ctaButtonBorderRadius })}
          />
        </div>
      </section>
      <section className="form-section">
        <h3>2. Introduttiva</h3>
        <div className="form-grid">
          <ThemeColorRow {...kit} label="Titolo Benvenuti" themeKey="welcomeTitleColor" />
          <ThemeColorRow {...kit} label="Testo introduttivo" themeKey="welcomeBodyColor" />
        </div>
      </section>
      <section className="form-section">
        <h3>3. Pulsanti</h3>
        <h4>Pulsante primario</h4>
        <ThemeCtaEditor
          {...kit}
          cta="ctaPrimary"
          placeholder="es. Prenota un tavolo"
          linkError={linkErrors.ctaPrimary}
        />
        <h4>Pulsante secondario</h4>
        <ThemeCtaEditor
          {...kit}
          cta="ctaSecondary"
          placeholder="es. Consulta il menu"
          linkError={linkErrors.ctaSecondary}
        />
      </section>
    </>
  );
}

/**
 * A label names the venue type and both fonts, for example "Trattoria e ristorante classico ·
 * Playfair Display + Lato".
 */
const PAIR_OPTIONS = SITE_FONT_PAIRS.map(({ id, label, title, body }) => ({
  value: id,
  label: `${label} · ${fontDisplayName(title)} + ${fontDisplayName(body)}`,
}));

/**
 * The selected pair isn't stored but found again from the theme's two fonts. Both must equal the
 * pair's `css` exactly, so changing just one of them leaves no option selected unless the new
 * combination is a pair too.
 */
function ThemeFontPairs({ theme, onChange }: ThemeProps) {
  function choose(chosen: string): void {
    const pair = SITE_FONT_PAIRS.find(({ id }) => id === chosen);
    // Both fonts go into one patch, so the theme never holds half a pair. An unknown id changes
    // nothing.
    if (pair) onChange({ welcomeTitleFontFamily: pair.title, welcomeBodyFontFamily: pair.body });
  }
  return (
    <ThemeOptionButtons
      label="Abbinamenti pronti per tipo di locale"
      hint="Un clic imposta insieme il carattere dei titoli e quello del testo. Nessuno viene applicato da solo: il sito cambia solo quando lo scegli tu."
      options={PAIR_OPTIONS}
      value={
        SITE_FONT_PAIRS.find(
          ({ title, body }) => title === theme.welcomeTitleFontFamily && body === theme.welcomeBodyFontFamily,
        )?.id
      }
      onChange={choose}
    />
  );
}

/**
 * The empty value matches the `''` that `bind` gives for an unset size, so "Come adesso" is
 * selected until a size is chosen.
 */
const SIZE_OPTIONS = [{ value: '', label: 'Come adesso' }, ...CTA_FONT_SIZE_OPTIONS];

interface CtaEditorProps extends ThemeProps {
  cta: CtaPrefix;
  placeholder: string;
  /**
   * While this is set, the fields are shown even if the button is hidden. Otherwise the user
   * couldn't reach the address that blocks saving.
   */
  linkError: string | undefined;
}

/**
 * Edits one button under the keys that start with `cta`. The `kit` that is left after taking out
 * the button's own props goes on to the colour rows.
 */
function ThemeCtaEditor({ cta, placeholder, linkError, ...kit }: CtaEditorProps) {
  const { theme, onChange } = kit;
  const visible = isButtonVisible(theme[`${cta}Visible`]);
  // Returns the `value` and `onChange` props for one text key. With `ctaPrimary` and `Text` it
  // reads `theme.ctaPrimaryText` and sends `{ ctaPrimaryText: value }`. An unset key reads as
  // `''`, which keeps the inputs controlled, and clearing a field sends `''` rather than removing
  // the key.
  const bind = (field: 'Text' | 'Href' | 'FontFamily' | 'FontSize') => ({
    value: theme[`${cta}${field}`] ?? '',
    onChange: (value: string) => onChange({ [cta + field]: value }),
  });
  return (
    <>
      <CheckField
        label="Mostra questo pulsante"
        checked={visible}
        onChange={(shown) => onChange({ [`${cta}Visible`]: shown })}
      />
      {(visible || linkError) && (
        <div className="form-grid">
          <TextField
            label="Testo del pulsante"
            hint="Vuoto: resta la scritta di adesso."
            maxLength={60}
            placeholder={placeholder}
            {...bind('Text')}
          />
          <div className="stack">
            <SitePagePickerField label="Dove porta" mode="href" error={linkError} {...bind('Href')} />
            <p className="help">Vuoto: la destinazione di adesso.</p>
          </div>
          <ThemeColorRow {...kit} label="Sfondo" themeKey={`${cta}BgColor`} />
          <ThemeColorRow {...kit} label="Colore del testo" themeKey={`${cta}TextColor`} />
          <ThemeColorRow {...kit} label="Cornice" themeKey={`${cta}BorderColor`} />
          <ThemeFontSelect
            label="Font della scritta"
            hint="Non scelto: usa il font dei titoli del sito."
            {...bind('FontFamily')}
          />
          <ThemeSelect label="Dimensione della scritta" options={SIZE_OPTIONS} {...bind('FontSize')} />
        </div>
      )}
    </>
  );
}
