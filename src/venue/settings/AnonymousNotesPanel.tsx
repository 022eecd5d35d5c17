/*
 * Shows a switch for a single venue setting and saves it as soon as it is flipped, without a form
 * or a save button. While the save runs, the switch shows the wanted value and is disabled;
 * otherwise it follows the `venue` prop. After a successful save, `saveVenue` stores the server's
 * answer in the shared venue record.
 */
import { useState } from 'react';
import { CheckField } from '../../ui/fields/Field';
import { toast } from '../../ui/notices';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import type { Restaurant } from '../restaurant';
import { restaurantQuery, saveVenue } from '../restaurantApi';
import { SettingsPanel } from './SettingsPanel';

export function AnonymousNotesPanel({ venue }: { venue: Restaurant }) {
  // Only read while a save is running, so the initial false never overrides the stored setting.
  const [wanted, setWanted] = useState(false);
  const saving = useAction(
    async (anonymousNotesEnabled: boolean): Promise<void> =>
      void (await saveVenue({ anonymousNotesEnabled })),
    {
      failed: 'Errore nel salvataggio delle note anonime',
      // Compares the stored setting with the requested value instead of testing for true, so that
      // switching off can be confirmed as well.
      isDone: (client, on) =>
        confirmedBy(restaurantQuery, ({ anonymousNotesEnabled }) => anonymousNotesEnabled === on)(client),
      onDone: (_, on) => toast.success(on ? 'Note anonime attivate' : 'Note anonime disattivate'),
    },
  );
  // An optimistic update: the switch moves at once, and goes back if the save fails.
  const isOn = saving.busy ? wanted : venue.anonymousNotesEnabled === true;

  function saveAnonymousNotes(on: boolean): void {
    // Without this, the switch would show the value of an earlier attempt as soon as the action is
    // busy.
    setWanted(on);
    void saving.run(on);
  }

  return (
    <SettingsPanel title="Note anonime dai clienti" state={isOn ? 'Attive' : 'Spente'} isOn={isOn}>
      <p className="help">
        Dopo un ordine al tavolo, un assistente propone al cliente di lasciarti un consiglio anonimo e
        privato. Le note arrivano in «📮 Note anonime» e le leggi solo tu: non sono mai visibili
        pubblicamente, e con la nota non salviamo nome, tavolo o contatti.
      </p>
      <div className="cluster">
        <CheckField
          role="switch"
          aria-checked={isOn}
          label="Proponi ai clienti di lasciare un consiglio anonimo dopo l’ordine"
          checked={isOn}
          disabled={saving.busy}
          onChange={saveAnonymousNotes}
        />
        {saving.busy && <span className="small soft">Salvataggio…</span>}
      </div>
    </SettingsPanel>
  );
}
