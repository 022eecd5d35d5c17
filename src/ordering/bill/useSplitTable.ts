import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useAction } from '../../ui/writing/useAction';
import { FEWEST_GUESTS } from './splitBillModel';
import { openSplitSession, splitSessionQuery, type SplitSession } from './splitSessionApi';
import type { TableLink } from '../tableLink';
import type { TableVenue } from '../tableVenue';
import type { ServiceMode } from '../table/useServiceMode';

/** Lets a table pay in equal shares: the first guest enters how many they are, and the others join automatically. */
export function useSplitTable(
  link: TableLink,
  { romanaBillEnabled }: TableVenue,
  mode: ServiceMode,
  setMode: (mode: ServiceMode) => void,
) {
  const client = useQueryClient();
  const query = splitSessionQuery(link);
  const { data, isFetchedAfterMount, failureCount } = useQuery({ ...query, enabled: romanaBillEnabled });
  const [draft, setDraft] = useState(FEWEST_GUESTS);

  // Only the first answer switches guests to the split bill. Otherwise, they could never choose another mode.
  const [hasLooked, setLooked] = useState(false);
  if (data && isFetchedAfterMount && !hasLooked) {
    setLooked(true);
    if (data.exists && mode === 'selecting') setMode('romana');
  }

  const joining = useAction(() => client.fetchQuery(query), {
    failed: 'Errore nella verifica della sessione. Riprova.',
    onDone: ({ exists }) => setMode(exists ? 'romana' : 'romana-guest-select'),
  });
  const opening = useAction(() => openSplitSession(link, draft), {
    failed: 'Errore nella creazione della sessione. Riprova.',
    // Can simply be repeated after a lost answer, because it then joins the existing session.
    ifUnconfirmed: false,
    onDone: ({ id, guestCount }) => {
      client.setQueryData<SplitSession>(query.queryKey, { exists: true, sessionId: id, guestCount });
      setMode('romana');
    },
  });

  return {
    /** True until it is known whether the table splits its bill, so that guests aren't asked again. */
    isLooking: romanaBillEnabled && !isFetchedAfterMount && failureCount === 0,
    guestCount: data?.guestCount ?? FEWEST_GUESTS,
    join: joining.run,
    draft,
    setDraft,
    open: opening.run,
    isBusy: joining.busy || opening.busy,
  };
}

export type SplitTable = ReturnType<typeof useSplitTable>;
