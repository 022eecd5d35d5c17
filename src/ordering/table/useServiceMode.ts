import { useState } from 'react';
import type { TableVenue } from '../tableVenue';

/**
 * All-you-can-eat has a price for each person and limits for each dish; "alla romana" the table pays in equal
 * shares, once it has said how many they are ("romana-guest-select"); "selecting" asks the guest.
 */
export type ServiceMode = 'normal' | 'ayce' | 'romana' | 'romana-guest-select' | 'selecting';

/**
 * How the guest orders. Only the first answer about the venue decides whether he is asked: a later one never
 * takes back what he chose.
 */
export function useServiceMode({ isKnown, ayceEnabled, romanaBillEnabled }: TableVenue) {
  const [mode, setMode] = useState<ServiceMode>();
  if (mode === undefined && isKnown) setMode(ayceEnabled || romanaBillEnabled ? 'selecting' : 'normal');
  return [mode ?? 'normal', setMode] as const;
}
