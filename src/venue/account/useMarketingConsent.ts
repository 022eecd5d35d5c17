import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useAuth, type StaffSession } from '../../core/session/staffSession';
import { useAction } from '../../ui/writing/useAction';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { consentHistoryQuery, saveMarketingConsent } from './gdprApi';

const FAILED = 'Errore nel salvataggio. Riprova.';

/** Manages the member's consent to marketing emails from the platform. */
export function useMarketingConsent() {
  const client = useQueryClient();
  const { me, refreshMe } = useAuth();
  // The saved choice applies until a newer session is loaded.
  const [saved, setSaved] = useState<{ given: boolean; over: StaffSession | undefined }>();
  const [justSaved, showSaved] = useTimedFlag(3_000);
  const given = saved && saved.over === me ? saved.given : Boolean(me?.marketingConsent);

  const saving = useAction(
    async (next: boolean): Promise<void> => {
      await saveMarketingConsent(next);
      setSaved({ given: next, over: me });
      void client.invalidateQueries({ queryKey: consentHistoryQuery.queryKey });
      // The consent is stored, even if the session can't be refreshed.
      await refreshMe().catch(() => undefined);
    },
    {
      failed: FAILED,
      describe: () => FAILED,
      isDone: async (_, next) => (await refreshMe()).marketingConsent === next,
      inPlace: true,
      onDone: showSaved,
    },
  );

  return {
    given,
    busy: saving.busy,
    done:
      justSaved && !saving.busy && (given ? 'Consenso marketing attivato.' : 'Consenso marketing revocato.'),
    error: saving.error,
    change: (next: boolean) => void saving.run(next),
  };
}
