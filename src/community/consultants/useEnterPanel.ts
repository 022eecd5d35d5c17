import { useState } from 'react';
import { hardNavigate } from '../../core/page/address';
import { useAction } from '../../ui/useAction';
import { switchToRestaurantPanel } from './consultantSwitch';

/** Takes the consultant into a venue's panel. Until the new page is there, the venue's button stays busy. */
export function useEnterPanel() {
  const [entering, setEntering] = useState<number>();
  const { run, error } = useAction(switchToRestaurantPanel, {
    failed: 'Errore durante lo switch.',
    // Entering twice does no harm.
    ifLost: false,
    inPlace: true,
    onDone: () => hardNavigate('/admin'),
  });

  async function enter(restaurantId: number): Promise<void> {
    if (entering !== undefined) return;
    setEntering(restaurantId);
    if (!(await run(restaurantId))) setEntering(undefined);
  }

  return { enter, entering, error };
}

export type EnterPanel = ReturnType<typeof useEnterPanel>;
