/*
 * Frames a page editor: a form with a header, the page's own fields and a bar with preview and
 * save. `AsyncView` gets `editor.view` and decides when the fields and the bar are rendered. The
 * submit button leads to `submit`, which calls `editor.save`, and the button's label and disabled
 * state come from the same `editor`.
 */
import type { FormEvent, PropsWithChildren } from 'react';
import { AsyncView } from '../../ui/reading/AsyncView';
import { ExternalLink } from '../../ui/ExternalLink';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import type { ContentEditor } from './useContentEditor';

interface SiteContentPageLayoutProps<Content> {
  title: string;
  subtitle: string;
  saveLabel: string;
  editor: ContentEditor<Content>;
}

/** The layout of a page editor: a single form, whose save button stays in view. */
export function SiteContentPageLayout<Content>({
  title,
  subtitle,
  saveLabel,
  editor,
  children,
}: PropsWithChildren<SiteContentPageLayoutProps<Content>>) {
  function submit(event: FormEvent): void {
    // Ignore the forms in dialogs that a field has opened: React bubbles their submit events up to here.
    if (event.target !== event.currentTarget) return;
    // Otherwise the browser would send the form itself and load a new page.
    event.preventDefault();
    // Repeats the button's `canSave` condition, because the form's submit event is what triggers
    // saving, wherever it came from.
    if (editor.canSave) void editor.save();
  }

  // Only shown while the editor isn't busy; during a save, the button says so instead.
  const restingLabel = editor.isSaved ? '✓ Salvato' : saveLabel;

  return (
    <AdminPageShell eventsAdmin>
      <form className="stack" onSubmit={submit}>
        <AdminPageHeader eyebrow="Sito web" title={title} subtitle={subtitle} marginBottom={20} />
        <AsyncView query={editor.view} what="la pagina">
          {() => (
            <div className="stack">
              {children}
              <div className="save-bar">
                {editor.previewUrl && (
                  <ExternalLink className="button button--quiet" href={editor.previewUrl}>
                    Anteprima sito →
                  </ExternalLink>
                )}
                <button
                  type="submit"
                  className="button button--main"
                  disabled={editor.busy || !editor.canSave}
                >
                  {editor.busy ? 'Salvataggio…' : restingLabel}
                </button>
              </div>
            </div>
          )}
        </AsyncView>
      </form>
    </AdminPageShell>
  );
}

/**
 * Takes the page's name as readers know it. The status role lets screen readers announce the
 * notice without moving the focus.
 */
export const SitePageMissingBanner = ({ pageLabel }: { pageLabel: string }) => (
  <p className="notice notice--warning" role="status">
    ⚠️ Pagina "{pageLabel}" non trovata. Nasce con la configurazione guidata: ripeti lì il suo passo.
  </p>
);
