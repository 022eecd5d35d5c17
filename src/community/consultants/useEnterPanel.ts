import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useSessionQuestion } from '../../ui/forms/useSessionQuestion';
import { useAction } from '../../ui/writing/useAction';
import { stayInOwnArea, switchToRestaurantPanel } from './consultantSwitch';

/** Opens a venue's panel. The venue's button stays disabled until the new page has loaded. */
export function useEnterPanel() {
  const client = useQueryClient();
  const askFirst = useSessionQuestion();
  const [entering, setEntering] = useState<number>();
  const { run, error } = useAction(switchToRestaurantPanel, {
    failed: 'Errore durante lo switch.',
    ifUnconfirmed: false,
    inPlace: true,
    // Refresh after a refusal: the panels may have been closed, or the venue may no longer be theirs.
    onFailed: () => void client.invalidateQueries({ queryKey: ['consultant'] }),
  });

  // Call the switch off if the consultant has moved on to another page.
  useEffect(() => stayInOwnArea, []);

  async function enter(restaurantId: number): Promise<void> {
    setEntering(restaurantId);
    if (!(await run(restaurantId))) setEntering(undefined);
  }

  return {
    enter(restaurantId: number): void {
      if (entering === undefined) askFirst(() => enter(restaurantId));
    },
    entering,
    error,
  };
}

export type EnterPanel = ReturnType<typeof useEnterPanel>;
