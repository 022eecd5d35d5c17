import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useAuth, type StaffSession } from '../../core/session/staffSession';
import { useAction } from '../../ui/useAction';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { consentHistoryQuery, saveMarketingConsent } from './gdprApi';
import type { Outcome } from './useAccountDeletion';

const FAILED = 'Errore nel salvataggio. Riprova.';

/** Whether the member wants the platform's offers by mail. */
export function useMarketingConsent() {
  const client = useQueryClient();
  const { me, refreshMe } = useAuth();
  // What was saved holds until a newer session record says otherwise.
  const [saved, setSaved] = useState<{ given: boolean; over: StaffSession | undefined }>();
  const [justSaved, showSaved] = useTimedFlag(3_000);
  const given = saved && saved.over === me ? saved.given : Boolean(me?.marketingConsent);

  const saving = useAction(
    async (next: boolean) => {
      await saveMarketingConsent(next);
      setSaved({ given: next, over: me });
      void client.invalidateQueries({ queryKey: consentHistoryQuery.queryKey });
      // The consent is stored, whether or not the session can be read again.
      await refreshMe().catch(() => undefined);
    },
    { failed: FAILED, describe: () => FAILED, inPlace: true, onDone: showSaved },
  );

  function outcome(): Outcome | undefined {
    if (saving.error) return { text: saving.error, failed: true };
    if (!justSaved || saving.busy) return undefined;
    return { text: given ? 'Consenso marketing attivato.' : 'Consenso marketing revocato.' };
  }

  return { given, busy: saving.busy, outcome: outcome(), change: (next: boolean) => void saving.run(next) };
}
