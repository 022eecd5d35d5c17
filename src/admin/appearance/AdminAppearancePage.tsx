/*
 * Edits the panel's branding, sidebar entries and venue theme as one draft with one save.
 * `useRecordForm` reads the stored record and turns it into the form; the cards send partial edits
 * up through `change`, and `save` turns the whole form back into a record. The theme card also
 * gets the saved theme, and the bespoke card gets the saved title instead of the draft. The reset
 * goes round the draft: it puts the server's answer into the query cache and then resets the form.
 */
import { useQueryClient } from '@tanstack/react-query';
import { ADMIN_DARK_THEME_ENABLED, parseThemeMode } from '../../core/theme/adminTheme';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { useAction } from '../../ui/writing/useAction';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import {
  customizationQuery,
  resetAdminCustomization,
  saveAdminCustomization,
} from '../navigation/adminCustomizationApi';
import { toAppearanceForm, toCustomization } from './appearanceModel';
import { AppearanceThemeCard } from './AppearanceThemeCard';
import { BespokeThemeCard } from './BespokeThemeCard';
import { BrandCard } from './BrandCard';
import { SidebarEntriesCard } from './SidebarEntriesCard';
import '../../styles/admin/appearance.css';

export default function AdminAppearancePage() {
  const { read, form, change, reset, save, busy } = useRecordForm({
    query: customizationQuery,
    toForm: toAppearanceForm,
    // The whole form is converted, not just the edited fields, so a save sends logo, title, theme
    // and hidden keys together.
    save: (typed) => saveAdminCustomization(toCustomization(typed)),
    failed: 'Salvataggio non riuscito.',
    done: 'Personalizzazione salvata.',
  });
  // The same element is placed in the header and in the bar below the cards, so both buttons share
  // one busy state. Without a form there is nothing to save, so there is no button either.
  const saveButton = form && (
    <button type="button" className="button button--main" disabled={busy} onClick={() => void save()}>
      {busy ? 'Salvataggio…' : 'Salva'}
    </button>
  );

  // The form keeps the hidden keys as a list but the sidebar card works on a set, so they are
  // converted on the way in and spread back into a list on the way out.
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Pannello"
        title="🎨 Personalizzazione"
        subtitle="Logo, titolo e voci della barra laterale. Vale per te e per tutto il tuo staff."
        actions={saveButton}
      />
      <AsyncView query={read} what="la personalizzazione">
        {(saved) =>
          form && (
            <div className="stack">
              <BrandCard form={form} onChange={change} />
              <SidebarEntriesCard
                hidden={new Set(form.hidden)}
                onChange={(hidden) => change({ hidden: [...hidden] })}
              />
              {ADMIN_DARK_THEME_ENABLED && (
                <AppearanceThemeCard
                  localeMode={form.mode}
                  savedLocaleMode={parseThemeMode(saved.theme)}
                  onLocaleMode={(mode) => change({ mode })}
                />
              )}
              <BespokeThemeCard nomeLocale={saved.brandTitle} />
              <ResetCard onReset={reset} />
              <div className="save-bar">{saveButton}</div>
            </div>
          )
        }
      </AsyncView>
    </AdminPageShell>
  );
}

const RESET_QUESTION = {
  title: 'Ripristina i predefiniti',
  text: 'Rimetti il pannello com’era all’inizio: logo e titolo di Orvetta, tutte le voci visibili, nessun tema scelto per il locale. Procedo?',
  confirm: 'Ripristina',
};

function ResetCard({ onReset }: { onReset: () => void }) {
  const client = useQueryClient();
  const confirm = useConfirm();
  // The request is awaited before `setQueryData` runs, so if it fails the cache keeps the old
  // record. The form is reset in `onDone`, once the cache holds the defaults.
  const resetting = useAction(
    async () => client.setQueryData(customizationQuery.queryKey, await resetAdminCustomization()),
    {
      failed: 'Ripristino non riuscito.',
      done: 'Pannello riportato alle impostazioni predefinite.',
      onDone: onReset,
    },
  );
  return (
    <section className="card appearance-card">
      <h2>Ripristina i predefiniti</h2>
      <p className="help">
        Rimette il logo e il titolo di Orvetta e fa ricomparire tutte le voci. Toglie anche il tema scelto per
        il locale: torna a deciderlo ogni dispositivo.
      </p>
      <div className="cluster">
        <button
          type="button"
          className="button button--danger"
          disabled={resetting.busy}
          onClick={() => confirm(RESET_QUESTION, resetting.run)}
        >
          {resetting.busy ? 'Ripristino…' : 'Ripristina i predefiniti'}
        </button>
      </div>
    </section>
  );
}
