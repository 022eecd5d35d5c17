import { useState } from 'react';
import { AsyncView } from '../../ui/AsyncView';
import { Form } from '../../ui/fields/Form';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import type { SiteLook } from './SiteBar';
import { SiteBookingCtaEditor } from './SiteBookingCtaEditor';
import { SiteNavBarEditor } from './SiteNavBarEditor';
import { themeFromPreset } from './siteTheme';
import { SiteThemePreview } from './SiteThemePreview';
import { ThemeAiDialog } from './ThemeAiDialog';
import { ThemeNavbarPanel } from './ThemeNavbarPanel';
import { ThemePresetGrid } from './ThemePresetGrid';
import { ThemeSiteFontPanel } from './ThemeSiteFontPanel';
import { ThemeWelcomePanel } from './ThemeWelcomePanel';
import { useThemeEditor } from './useThemeEditor';

/** The bar and the booking button have forms of their own, so the save buttons name theirs. */
const FORM_ID = 'site-theme';

// oxfmt-ignore
const PANELS = {
  navbar: { title: 'Navbar', subtitle: 'Barra superiore e nome accanto al logo (link menu esterni al logo)', count: 16, countAriaLabel: '16 opzioni in Navbar', variant: 'categories' },
  welcome: { title: 'Sezione Benvenuti', subtitle: 'Sfondo home, testi di benvenuto e pulsanti Prenota / Menu', count: 11, countAriaLabel: '11 opzioni in Sezione Benvenuti', variant: 'categories' },
  navlinks: { title: 'Barra di navigazione — voci e ordine', subtitle: 'Ordine dei pulsanti, lato rispetto al logo, voci nascoste, spaziatura e pulsante in evidenza', count: 5, countAriaLabel: '5 opzioni della barra di navigazione', variant: 'categories' },
  bookingcta: { title: 'Pulsante Prenota — testo e destinazione', subtitle: "Cosa c'è scritto sul pulsante e dove porta: la tua pagina, un'altra pagina del sito o un indirizzo esterno", count: 2, countAriaLabel: '2 opzioni del pulsante Prenota', variant: 'categories' },
  ai: { title: 'AI — proposta tema', subtitle: 'Palette generata automaticamente (opzionale)', count: 1, countAriaLabel: 'Generazione AI tema', variant: 'created' },
} as const;

type PanelId = keyof typeof PANELS;

/** A panel that closes above takes the one that was pressed away with it. */
const keepInView = (panel: HTMLElement | null) =>
  panel?.querySelector('summary')?.scrollIntoView({ block: 'nearest' });

export default function SiteThemePage() {
  const editor = useThemeEditor();
  return (
    <AdminPageShell eventsAdmin>
      <AdminPageHeader
        eyebrow="Personalizzazione sito"
        title="Tema del sito"
        subtitle="Anteprima live, palette suggerite e sezioni per navbar, logo, contenuti e pulsanti."
        marginBottom={20}
      />
      <AsyncView query={editor.view} what="il tema">
        {(site) => <ThemeSections editor={editor} {...site} />}
      </AsyncView>
    </AdminPageShell>
  );
}

function ThemeSections({
  editor,
  socialIcons,
  ...look
}: SiteLook & { editor: ReturnType<typeof useThemeEditor>; socialIcons: number }) {
  const [openPanel, setOpenPanel] = useState<PanelId>();
  const [asksAi, setAsksAi] = useState(false);
  /** The bar and the booking button have a preview and a save of their own, which take the places in view. */
  const savesItself = openPanel === 'navlinks' || openPanel === 'bookingcta';
  const kit = { theme: look.theme, onChange: editor.change };
  const panel = (id: PanelId) => ({
    ...PANELS[id],
    open: openPanel === id,
    panelRef: openPanel === id ? keepInView : undefined,
    onOpenChange: (open: boolean) =>
      setOpenPanel((before) => (open ? id : before === id ? undefined : before)),
  });

  return (
    <div className="stack">
      <aside
        className={savesItself ? undefined : 'site-theme__preview'}
        aria-label="Anteprima tema in tempo reale"
      >
        <SiteThemePreview {...look} />
      </aside>
      <Form id={FORM_ID} onSubmit={editor.save}>
        <fieldset className="stack site-theme__fields" disabled={editor.busy}>
          <div className="stack">
            <section className="form-section">
              <h2>Temi suggeriti</h2>
              <p className="help">
                Scegli una palette completa con un clic. Per la maggior parte dei locali basta questo passo.
              </p>
              <ThemePresetGrid
                theme={look.theme}
                onSelect={(theme) => editor.replace(themeFromPreset(theme))}
              />
            </section>
            <ThemeSiteFontPanel {...kit} />
          </div>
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
              <ThemeWelcomePanel {...kit} linkErrors={editor.linkErrors} />
            </div>
          </AdminCollapsiblePanel>
        </fieldset>
      </Form>
      <AdminCollapsiblePanel {...panel('navlinks')}>
        <SiteNavBarEditor {...look} socialIcons={socialIcons} disabled={editor.busy} />
      </AdminCollapsiblePanel>
      <AdminCollapsiblePanel {...panel('bookingcta')}>
        <SiteBookingCtaEditor disabled={editor.busy} />
      </AdminCollapsiblePanel>
      <AdminCollapsiblePanel {...panel('ai')}>
        <div className="cluster">
          <p className="small">Preferisci una palette generata automaticamente?</p>
          <button
            type="button"
            className="button button--line button--small"
            disabled={editor.busy}
            onClick={() => setAsksAi(true)}
          >
            ✨ Proposta AI
          </button>
        </div>
      </AdminCollapsiblePanel>
      <div className={savesItself ? 'cluster' : 'save-bar'}>
        <button
          type="submit"
          form={FORM_ID}
          className={savesItself ? 'button button--line' : 'button button--main'}
          disabled={editor.busy}
        >
          {editor.saveLabel}
        </button>
      </div>
      {asksAi && <ThemeAiDialog onProposal={editor.replace} onClose={() => setAsksAi(false)} />}
    </div>
  );
}
