import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useSessionQuestion } from '../../ui/forms/useSessionQuestion';
import { useAction } from '../../ui/writing/useAction';
import { stayInOwnArea, switchToRestaurantPanel } from './consultantSwitch';

/** Takes the consultant into a venue's panel. Until the new page is there, the venue's button stays busy. */
export function useEnterPanel() {
  const client = useQueryClient();
  const askFirst = useSessionQuestion();
  const [entering, setEntering] = useState<number>();
  const { run, error } = useAction(switchToRestaurantPanel, {
    failed: 'Errore durante lo switch.',
    ifUnconfirmed: false,
    inPlace: true,
    // A refusal may mean that the panels were closed to him, or that a venue is his no more.
    onFailed: () => void client.invalidateQueries({ queryKey: ['consultant'] }),
  });

  // Whoever has gone on to another page is never taken away from it.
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
