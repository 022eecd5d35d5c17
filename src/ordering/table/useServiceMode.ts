import { useState } from 'react';
import type { TableVenue } from '../tableVenue';

/**
 * How guests order. "ayce" has a price per person, and limits for each dish. With "romana", the table pays in equal
 * shares, once "romana-guest-select" has asked how many they are. "selecting" asks for the mode.
 */
export type ServiceMode = 'normal' | 'ayce' | 'romana' | 'romana-guest-select' | 'selecting';

/** Only the first answer about the venue decides whether to ask for the mode, so later ones never undo a choice. */
export function useServiceMode({ isKnown, ayceEnabled, romanaBillEnabled }: TableVenue) {
  const [mode, setMode] = useState<ServiceMode>();
  if (mode === undefined && isKnown) setMode(ayceEnabled || romanaBillEnabled ? 'selecting' : 'normal');
  return [mode ?? 'normal', setMode] as const;
}
