/*
 * Lists the venue's menus in two collapsible panels, active and switched off, and lets the user
 * create, edit or delete them. The page owns the state: which menu is in the form, which is about
 * to be deleted, whether the assistant is open and what error it left. The cards only call back to
 * set this state, and the form and dialogs are drawn outside the panels, so they survive when a
 * panel is remounted. Form and deletion dialog each run their own request and then clear the state
 * that opened them.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { AsyncView } from '../../ui/reading/AsyncView';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import { FailureLine } from '../../ui/reading/FailureLine';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { useAction } from '../../ui/writing/useAction';
import { MenuAdminCard } from './MenuAdminCard';
import { MenuAiAssistantModal } from './MenuAiAssistantModal';
import { MenuForm } from './MenuForm';
import { deleteMenu, menuKeys, menusQuery } from './menusApi';
import { menuPanelSubtitle, waitsForDishes, type Menu } from './menusModel';
import '../../styles/menu/menus.css';

/**
 * The order here is the order on the page. `state` goes into the title, the accessible count and
 * the key of the panel.
 */
const PANELS = [
  { active: true, state: 'attivi', variant: 'categories' },
  { active: false, state: 'disattivati', variant: 'created' },
] as const;

/** The venue's menus, for example for lunch, dinner or the summer. */
export default function MenusPage() {
  const read = useQuery(menusQuery);
  // Undefined means no form, "new" an empty one, a number the menu with that id.
  const [editing, setEditing] = useState<number | 'new'>();
  // Taken from the latest list, so a menu that has gone from it closes its form.
  const edited = read.data?.find(({ id }) => id === editing);
  const showsForm = editing === 'new' || edited !== undefined;
  // Holds the menu itself and not its id, so the dialog can still name it if the list is refreshed
  // without it.
  const [menuToDelete, setMenuToDelete] = useState<Menu>();
  const [isAssisted, setAssisted] = useState(false);
  // Kept here because the message is drawn on the page and not in the assistant's dialog, so it
  // stays readable once that is closed.
  const [assistantError, setAssistantError] = useState('');

  // The assistant's button waits for the list, as the dialog is told how many menus there are and
  // would otherwise be given 0. The "new" button leaves an open edit form in place by setting the
  // same id again; only without one does it switch to "new".
  return (
    <AdminPageShell eventsAdmin>
      <AdminPageHeader
        eyebrow="Struttura del menu"
        title="Gestione menù"
        marginBottom={20}
        actions={
          <>
            <button
              type="button"
              className="button button--line"
              disabled={!read.data}
              onClick={() => setAssisted(true)}
            >
              ✨ Crea con AI
            </button>
            <button
              type="button"
              className={`button button--${showsForm ? 'line' : 'main'}`}
              onClick={() => setEditing(edited?.id ?? 'new')}
            >
              + Nuovo menù
            </button>
          </>
        }
      />
      <div className="stack">
        <FailureLine sign>{assistantError}</FailureLine>
        {showsForm && <MenuForm key={editing} menu={edited} onClose={() => setEditing(undefined)} />}
        <AsyncView
          query={read}
          what="i menù"
          loading="Caricamento..."
          failed="Errore nel caricamento dei menù"
          empty='Nessun menù creato. Clicca su "+ Nuovo menù" per iniziare.'
        >
          {(menus) => (
            <>
              <p className="help">
                I menù sono raggruppati per stato. Apri un riquadro per vedere le schede, gestire voci e
                schedulazioni.
              </p>
              {PANELS.map(({ active, state, variant }) => {
                const listed = menus.filter((menu) => menu.active === active);
                // A state without menus gets no panel at all. When there are no menus of either
                // kind, the empty message given to AsyncView covers it.
                if (listed.length === 0) return null;
                // With three menus off and one of them waiting for dishes, the key is "disattivati
                // 1" and the panel starts open. A second waiting menu makes it "disattivati 2",
                // which mounts the panel anew and opens it even if it had been folded. Once none
                // is waiting, the key ends in 0 and the panel starts closed. The active panel
                // starts open in any case.
                const waiting = listed.filter(waitsForDishes).length;
                return (
                  <AdminCollapsiblePanel
                    // New menus are switched off. The key changes with their number, which opens their panel.
                    key={`${state} ${waiting}`}
                    title={`Menù ${state}`}
                    subtitle={menuPanelSubtitle(listed)}
                    count={listed.length}
                    countAriaLabel={`${listed.length} menù ${state}`}
                    variant={variant}
                    defaultOpen={active || waiting > 0}
                  >
                    <div className="menus-grid">
                      {listed.map((menu) => (
                        <MenuAdminCard
                          key={menu.id}
                          menu={menu}
                          onEdit={() => setEditing(menu.id)}
                          onDelete={() => setMenuToDelete(menu)}
                        />
                      ))}
                    </div>
                  </AdminCollapsiblePanel>
                );
              })}
            </>
          )}
        </AsyncView>
        <HowMenusWork />
      </div>
      {menuToDelete && (
        <MenuDeleteConfirmModal menu={menuToDelete} onClose={() => setMenuToDelete(undefined)} />
      )}
      {isAssisted && (
        <MenuAiAssistantModal
          menuCount={read.data?.length ?? 0}
          onError={setAssistantError}
          onClose={() => setAssisted(false)}
        />
      )}
    </AdminPageShell>
  );
}

/**
 * Fixed help text, shown below the list even while it is loading or has failed.
 */
const HowMenusWork = () => (
  <section className="menus-help small soft">
    <h2>ℹ️ Come funzionano i Menù</h2>
    <p>
      I menù organizzano i piatti per momento della giornata (Pranzo, Cena, Brunch) o per stagione (Estate,
      Inverno). Dopo averne creato uno, con «Gestisci» puoi:
    </p>
    <ul>
      <li>aggiungere i piatti;</li>
      <li>impostare gli orari (es. attivo da lunedì a venerdì, 12:00-15:00);</li>
      <li>impostare un periodo stagionale (es. menù estivo dal 1/6 al 30/9);</li>
      <li>scegliere i giorni della settimana (es. brunch solo sabato e domenica, 10:00-15:00).</li>
    </ul>
  </section>
);

/**
 * Mounted only while a menu is waiting for deletion, so an error from an earlier attempt isn't
 * there at the next opening.
 */
function MenuDeleteConfirmModal({ menu, onClose }: { menu: Menu; onClose: () => void }) {
  // The deletion counts as done when no menu in the list has this id. An empty list passes too, as
  // `every` is true for it, which is right after deleting the last menu.
  const { run, busy, error } = useAction(() => deleteMenu(menu.id), {
    failed: "Errore nell'eliminazione del menù",
    isDone: confirmedBy(menusQuery, (menus) => menus.every(({ id }) => id !== menu.id)),
    refresh: menuKeys,
    inPlace: true,
    onDone: onClose,
  });
  // The dialog shows the progress and the error itself and is closed only by onDone or by the
  // user, so a failure can be retried on the spot.
  return (
    <ConfirmDialog
      title="⚠️ Conferma Eliminazione"
      confirm="Elimina Menù"
      busy={busy}
      error={error}
      onConfirm={() => void run()}
      onClose={onClose}
    >
      <p>
        Sei sicuro di voler eliminare questo menù? <strong>{menu.name}</strong>
      </p>
      <p>
        Questa azione è irreversibile. Il menù verrà eliminato definitivamente insieme a tutte le sue
        schedulazioni.
      </p>
    </ConfirmDialog>
  );
}
