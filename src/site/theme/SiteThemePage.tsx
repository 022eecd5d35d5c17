/*
 * Puts together the theme page: a live preview, the theme's own form, and panels for the
 * navigation bar, the booking button and generated palettes. One editor from useThemeEditor
 * supplies the loaded site and handles the theme's changes, saving and busy state. Single fields
 * report through its change method, whole palettes through restyle. The bar and the booking button
 * are saved by their own forms, independently of the theme.
 */
import { useState } from 'react';
import { AsyncView } from '../../ui/reading/AsyncView';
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
import { ThemeFieldPanels, ThemeSuggestions } from './ThemeFieldPanels';
import { ThemeSiteFontPanel } from './ThemeSiteFontPanel';
import { useThemeEditor } from './useThemeEditor';
import { useThemePanels } from './useThemePanels';

/** The save button is outside the theme's form, and refers to it by this id. */
const FORM_ID = 'site-theme';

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

/**
 * A component of its own because it calls hooks, which don't belong in the function passed to
 * AsyncView. It mounts once the site's data is there.
 */
function ThemeSections({
  editor,
  socialIcons,
  ...look
}: SiteLook & { editor: ReturnType<typeof useThemeEditor>; socialIcons: number }) {
  const { openPanel, panel } = useThemePanels();
  // The dialog is mounted only while this is true, so it starts with fresh state each time it
  // opens.
  const [asksAi, setAsksAi] = useState(false);
  /** True while one of the panels that have their own preview and save button is open. Those then stay in view. */
  const savesItself = openPanel === 'navlinks' || openPanel === 'bookingcta';
  // The pair of props that a panel needs to show and edit the theme.
  const kit = { theme: look.theme, onChange: editor.change };

  // The navigation and booking panels stand outside the theme's form because they contain forms,
  // and HTML doesn't allow nested ones. The fieldset's lock doesn't reach that far, so editor.busy
  // is passed to them, to the AI button and to the save button one by one. While one of the two
  // panels is open, the theme's preview and save bar give up their special classes, and the
  // theme's button loses its main style to the panel's own.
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
            <ThemeSuggestions
              theme={look.theme}
              onSelect={(theme) => editor.restyle(themeFromPreset(theme))}
            />
            <ThemeSiteFontPanel {...kit} />
          </div>
          <ThemeFieldPanels
            look={look}
            onChange={editor.change}
            linkErrors={editor.linkErrors}
            panel={panel}
          />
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
      {asksAi && <ThemeAiDialog onProposal={editor.restyle} onClose={() => setAsksAi(false)} />}
    </div>
  );
}
