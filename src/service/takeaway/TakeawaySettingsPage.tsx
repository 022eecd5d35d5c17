/*
 * Lets staff set how many takeaway orders fit into a slot and how far apart pickup times lie, and
 * shows the opening hours beside them for reading. useTakeawayCapacity owns the query, the typed
 * text, the errors and the save; the page passes them to the fields and calls save on submit. The
 * blocked notice and the week are drawn from the settings as read, so typing in the fields doesn't
 * change them.
 */
import type { FormEvent } from 'react';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { declaredWeek, type TakeawaySettings } from './takeawayModel';
import { CapacityFields, NO_HOURS, OpeningWeek, TakeawayBlocked } from './takeawayParts';
import { useTakeawayCapacity } from './useTakeawayDesk';

export default function TakeawaySettingsPage() {
  const { read, form, errors, change, save, busy } = useTakeawayCapacity({
    failed: 'Salvataggio non riuscito',
    done: 'Capienza salvata.',
  });

  function submit(event: FormEvent): void {
    // Without this, the browser would submit the form itself and reload the page, and the typed
    // values would be lost.
    event.preventDefault();
    // Sends nothing if a field fails its check. The result isn't needed here, because the errors
    // come back through the hook.
    void save();
  }

  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Asporto"
        title="🕒 Fasce e capienza"
        subtitle="Quanti ordini accetti per fascia e ogni quanto proporre un orario di ritiro. Gli orari sono quelli di apertura del locale: si ritira quando sei aperto."
        marginBottom={20}
      />
      <AsyncView query={read} what="le impostazioni dell'asporto">
        {(settings) => (
          <form className="stack" onSubmit={submit}>
            <TakeawayBlocked settings={settings} />
            <div className="card">
              <CapacityFields
                form={form}
                errors={errors}
                onChange={change}
                limitHint="Vuoto = nessun tetto. Con un tetto, le fasce piene appaiono al cliente come non selezionabili — non spariscono, altrimenti sembra che tu sia chiuso."
              />
            </div>
            <OpeningHours settings={settings} />
            <div className="save-bar">
              <button type="submit" className="button button--main" disabled={busy}>
                {busy ? 'Salvataggio…' : 'Salva capienza'}
              </button>
            </div>
          </form>
        )}
      </AsyncView>
    </AdminPageShell>
  );
}

function OpeningHours({ settings }: { settings: TakeawaySettings }) {
  // Undefined unless there are seven days and at least one has a shift. A week of seven closed
  // days therefore shows NO_HOURS, not seven lines of "Chiuso".
  const week = declaredWeek(settings);
  return (
    <section className="card form-section">
      <h2>Orari di apertura</h2>
      <p className="help">
        Sono gli stessi orari che pubblica il tuo sito e che usano le prenotazioni: si compilano in un posto
        solo.
      </p>
      {week ? <OpeningWeek week={week} /> : <p>{NO_HOURS}</p>}
      <div className="cluster">
        <Link className="button button--quiet button--small" to="/admin/settings">
          ✏️ Modifica in Impostazioni → Orari di lavoro →
        </Link>
      </div>
    </section>
  );
}
