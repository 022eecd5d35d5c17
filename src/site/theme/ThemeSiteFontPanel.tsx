/*
 * Applies one font to all the theme's font keys at once and reports whether they agree. The chosen
 * font is local state until the button is clicked.
 */
import { useState } from 'react';
import { fontDisplayName } from './siteFonts';
import { THEME_FONT_KEYS } from './siteTheme';
import { ThemeFontSelect, type ThemeProps } from './themeFields';

export function ThemeSiteFontPanel({ theme, onChange }: ThemeProps) {
  // The theme sets only the initial choice. Later theme changes don't move the selection.
  const [font, setFont] = useState(theme.welcomeBodyFontFamily || theme.navButtonFontFamily);
  const [applied, setApplied] = useState(false);
  const usesOnly = (css: string) => THEME_FONT_KEYS.every((key) => theme[key] === css);

  function status(): string {
    // `applied` alone isn't enough: once a single font is changed elsewhere, the theme no longer
    // matches and the message must go.
    if (applied && usesOnly(font))
      return `Fatto: ${fontDisplayName(font)} è ora il carattere di barra, logo, titoli e testo.`;
    const body = theme.welcomeBodyFontFamily;
    return usesOnly(body)
      ? `Tutto il sito usa ${fontDisplayName(body)}.`
      : 'Ora il sito usa caratteri diversi nelle sue parti.';
  }

  function apply(): void {
    // One patch carries every font key, so the parent never sees a half-changed theme.
    onChange(Object.fromEntries(THEME_FONT_KEYS.map((key) => [key, font])));
    setApplied(true);
  }

  return (
    <section className="card form-section">
      <h2>Carattere di tutto il sito</h2>
      <p className="help">
        Scegli un carattere e applicalo in un colpo solo alla barra, al nome del logo, ai titoli e al testo.
        Dopo puoi sempre cambiarne uno singolarmente nei pannelli qui sotto.
      </p>
      <div className="form-grid">
        <ThemeFontSelect
          label="Carattere"
          purpose="body"
          value={font}
          onChange={(css) => {
            setFont(css);
            // The new choice isn't in the theme yet, so the status describes the theme again.
            setApplied(false);
          }}
        />
      </div>
      <div className="cluster">
        <button type="button" className="button button--line" disabled={!font} onClick={apply}>
          Applica a tutto il sito
        </button>
        <p className="small soft" role="status">
          {status()}
        </p>
      </div>
    </section>
  );
}
