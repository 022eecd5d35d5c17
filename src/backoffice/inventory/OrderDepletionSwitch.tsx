/*
 * Shows and changes the setting that lets confirmed orders reduce the stock. The checkbox reflects
 * the cached settings and keeps no state of its own: a click sends the opposite value, and the
 * server's answer is stored under the settings key, from where the new state is drawn.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useId } from 'react';
import { storeAnswer } from '../../core/cache/storeAnswer';
import { formatDateIt } from '../../core/text/dates';
import { AwaitedNotice } from '../../ui/reading/AwaitedNotice';
import { FailureLine } from '../../ui/reading/FailureLine';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { alwaysFallback, useAction } from '../../ui/writing/useAction';
import { INVENTORY_SETTINGS_QUERY_KEY, inventoryApi, inventorySettingsQuery } from './inventoryApi';
import { NOT_SAVED } from './PurchaseVatQuestion';

/** Switches whether confirmed orders reduce the stock of their ingredients. */
export function OrderDepletionSwitch() {
  const client = useQueryClient();
  const { data: settings, isPending } = useQuery(inventorySettingsQuery);
  const { run, busy, error } = useAction(
    async (enabled: boolean): Promise<void> => {
      // Stores the settings as the server returned them, including the time of switching on that
      // the text below needs.
      await storeAnswer(client, INVENTORY_SETTINGS_QUERY_KEY, await inventoryApi.updateSettings(enabled));
    },
    {
      failed: NOT_SAVED,
      describe: alwaysFallback,
      refresh: [INVENTORY_SETTINGS_QUERY_KEY],
      inPlace: true,
      // Judges the write by its effect: it counts as done if the settings hold the value that was
      // requested.
      isDone: (_client, enabled) =>
        confirmedBy(
          inventorySettingsQuery,
          ({ orderDepletionEnabled }) => orderDepletionEnabled === enabled,
        )(client),
    },
  );
  const titleId = useId();
  const noteId = useId();
  // While loading, a placeholder is shown. If there are still no settings afterwards, the switch
  // is left out, because its state would be unknown.
  if (isPending) return <AwaitedNotice />;
  if (!settings) return null;

  const { orderDepletionEnabled: isOn, orderDepletionEnabledAt } = settings;
  // The checkbox is disabled during a write, so a second click can't send a value based on the old
  // state.
  return (
    <div className="notice notice--muted inventory-basis__line" role="group" aria-labelledby={titleId}>
      <label className="check">
        <input
          type="checkbox"
          checked={isOn}
          disabled={busy}
          aria-describedby={noteId}
          onChange={() => void run(!isOn)}
        />
        <strong id={titleId}>Gli ordini scalano il magazzino</strong>
      </label>
      <p id={noteId} className="help">
        {isOn
          ? `Acceso dal ${formatDateIt(orderDepletionEnabledAt)}: da quel momento ogni ordine che confermi scala gli ingredienti della sua distinta base, e se lo annulli rientrano. Se lo spegni, quello che è già stato scalato resta com’è.`
          : 'Spento: gli ordini non toccano le giacenze, e da loro non partono né l’auto-86 né gli avvisi di scorta bassa. Carichi, sprechi e rettifiche che registri tu, distinta base, food cost e porzioni fattibili funzionano lo stesso.'}
      </p>
      <FailureLine>{error}</FailureLine>
    </div>
  );
}
