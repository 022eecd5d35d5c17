import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useAction } from '../../ui/useAction';
import { freshRestaurantQuery, venueChanged } from '../../venue/restaurantApi';
import { renewOrderPin } from './tablesApi';

interface OrderPinOptions {
  failed: string;
  onRenewed?: (pin: string) => void;
  describe?: (error: unknown, fallback: string) => string;
  inPlace?: boolean;
}

/** The PIN that guests type to order at a table. A new one is known to this screen alone, until it is left. */
export function useOrderPin({ onRenewed, ...wording }: OrderPinOptions) {
  const [pin, setPin] = useState<string>();

  const renewal = useAction(renewOrderPin, {
    ...wording,
    onDone: (renewed) => {
      setPin(renewed.pin);
      void venueChanged({ orderPinUpdatedAt: renewed.updatedAt });
      onRenewed?.(renewed.pin);
    },
  });

  return {
    /** The venue's record tells when the PIN was last changed. */
    read: useQuery(freshRestaurantQuery),
    pin,
    renewal,
  };
}
