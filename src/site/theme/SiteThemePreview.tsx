/*
 * Draws a sample of the site in the given theme: the navigation bar, a welcome text and the two
 * call-to-action buttons. The focus picks which of these parts appear and which caption goes with
 * them, so a caller can show just the part being edited. Links and texts are fixed samples, while
 * the name, the logo, the colours, the fonts and the buttons' labels follow the props.
 */
import { SiteBar, SiteBarLink, type SiteLook } from './SiteBar';
import { resolveCta, resolveSiteThemeColors } from './themeDisplay';
import { useSiteFonts } from './useSiteFonts';

/** The parts that each focus shows, and its caption. */
const FOCUSES = {
  full: {
    parts: 'bar texts buttons',
    caption: 'Anteprima live — navbar, logo, testi e pulsanti come sul sito',
  },
  welcome: {
    parts: 'texts buttons',
    caption: 'Anteprima — sfondo Benvenuti, testi e pulsanti Prenota / Menu',
  },
  navbar: { parts: 'bar', caption: 'Anteprima — colori, font e forma dei link di navigazione' },
  logo: { parts: 'bar', caption: 'Anteprima — nome accanto al logo nella barra superiore' },
  content: { parts: 'texts', caption: 'Anteprima — sfondo e testi di benvenuto sulla home' },
  cta: { parts: 'buttons', caption: 'Anteprima — pulsanti Prenota ora e Vai al menu' },
  layout: { parts: 'bar', caption: 'Anteprima — posizione dei link rispetto al logo' },
};

/**
 * Derived from the table's keys, so a new entry there extends the accepted values by itself.
 */
export type ThemePreviewFocus = keyof typeof FOCUSES;

export function SiteThemePreview({ focus = 'full', ...look }: SiteLook & { focus?: ThemePreviewFocus }) {
  useSiteFonts();
  // The parts are one string, tested with includes, which also matches inside words. It works
  // because none of the names "bar", "texts" and "buttons" contains another; a new name must keep
  // to that.
  const { parts, caption } = FOCUSES[focus];
  const theme = resolveSiteThemeColors(look.theme);
  // resolveCta gets the theme as passed in, not the resolved copy used for the colours above. Each
  // result carries its own visible flag, and a button without it is skipped below.
  const buttons = (['ctaPrimary', 'ctaSecondary'] as const).map((cta) => ({
    cta,
    ...resolveCta(look.theme, cta),
  }));

  // The frame sets the section's background and the body font, which the sample text inherits; the
  // title sets a font of its own. The inert attribute keeps clicks and keyboard focus out of the
  // sample.
  return (
    <figure className="site-preview">
      <figcaption className="help">{caption}</figcaption>
      <div
        className="site-preview__frame"
        style={{ backgroundColor: theme.sectionBackgroundColor, fontFamily: theme.welcomeBodyFontFamily }}
        inert
      >
        {parts.includes('bar') && (
          <SiteBar
            {...look}
            left={
              <>
                <SiteBarLink active>Home</SiteBarLink>
                <SiteBarLink>Menu</SiteBarLink>
              </>
            }
            right={
              <>
                <SiteBarLink>Chi siamo</SiteBarLink>
                <SiteBarLink>Contatti</SiteBarLink>
              </>
            }
            placeholder={<span className="site-bar__placeholder">Logo</span>}
          />
        )}
        <div className="site-preview__body">
          {parts.includes('texts') && (
            <div>
              <p
                className="site-preview__title"
                style={{ color: theme.welcomeTitleColor, fontFamily: theme.welcomeTitleFontFamily }}
              >
                Benvenuti
              </p>
              <p style={{ color: theme.welcomeBodyColor }}>Testo di esempio nel corpo del sito.</p>
            </div>
          )}
          {parts.includes('buttons') && (
            <div className="site-preview__buttons">
              {buttons.map(
                ({ cta, visible, label, style }) =>
                  visible && (
                    <span key={cta} style={style}>
                      {label}
                    </span>
                  ),
              )}
            </div>
          )}
        </div>
      </div>
    </figure>
  );
}
