/*
 * Offers two ways to change the look: whole palettes with one click, or single values in two
 * collapsible panels. A preset hands over a complete `SiteTheme`, while the panels send patches
 * with just the changed keys. Both directions go through the parent, which owns the theme and
 * passes it back in, so the previews follow each edit.
 */
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import type { SiteLook } from './SiteBar';
import type { CtaPrefix, SiteTheme, ThemePatch } from './siteTheme';
import { SiteThemePreview } from './SiteThemePreview';
import { ThemeNavbarPanel } from './ThemeNavbarPanel';
import { ThemePresetGrid } from './ThemePresetGrid';
import { ThemeWelcomePanel } from './ThemeWelcomePanel';
import type { useThemePanels } from './useThemePanels';

export const ThemeSuggestions = (grid: { theme: SiteTheme; onSelect: (theme: SiteTheme) => void }) => (
  <section className="form-section">
    <h2>Temi suggeriti</h2>
    <p className="help">
      Scegli una palette completa con un clic. Per la maggior parte dei locali basta questo passo.
    </p>
    <ThemePresetGrid {...grid} />
  </section>
);

interface ThemeFieldPanelsProps {
  look: SiteLook;
  onChange: (patch: ThemePatch) => void;
  /**
   * Keyed by button prefix, such as `ctaPrimary`. Only the welcome panel receives it, because that
   * is where the buttons' addresses are edited.
   */
  linkErrors?: Partial<Record<CtaPrefix, string>>;
  /**
   * Called with a panel's name, it returns the props that are spread on that
   * `AdminCollapsiblePanel`.
   */
  panel: ReturnType<typeof useThemePanels>['panel'];
}

/** Edits single colours, fonts and buttons. Each group has a preview of its own. */
export function ThemeFieldPanels({ look, onChange, linkErrors, panel }: ThemeFieldPanelsProps) {
  const kit = { theme: look.theme, onChange };
  return (
    <>
      <p className="help">
        Serve una modifica puntuale? Apri <strong>Navbar</strong> o <strong>Sezione Benvenuti</strong> —
        l'anteprima si aggiorna sopra e dentro il pannello mentre modifichi.
      </p>
      <AdminCollapsiblePanel {...panel('navbar')}>
        <div className="stack">
          <SiteThemePreview {...look} focus="navbar" />
          <ThemeNavbarPanel {...kit} />
        </div>
      </AdminCollapsiblePanel>
      <AdminCollapsiblePanel {...panel('welcome')}>
        <div className="stack">
          <SiteThemePreview {...look} focus="welcome" />
          <ThemeWelcomePanel {...kit} linkErrors={linkErrors} />
        </div>
      </AdminCollapsiblePanel>
    </>
  );
}
