import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useAction } from '../../ui/useAction';
import { restaurantQuery, useRestaurantMe } from '../../venue/restaurantApi';
import { renewOrderPin } from './tablesApi';

interface OrderPinOptions {
  failed: string;
  onRenewed?: (pin: string) => void;
  /** Takes the sentence instead of a notice. */
  onFailed?: (message: string) => void;
}

/** The PIN that guests type to order at a table. A new one is known to this screen alone, until it is left. */
export function useOrderPin({ failed, onRenewed, onFailed }: OrderPinOptions) {
  const client = useQueryClient();
  const [pin, setPin] = useState<string>();

  const renewal = useAction(renewOrderPin, {
    failed,
    onFailed,
    onDone: (renewed) => {
      setPin(renewed.pin);
      client.setQueryData(
        restaurantQuery.queryKey,
        (venue) => venue && { ...venue, orderPinUpdatedAt: renewed.updatedAt },
      );
      onRenewed?.(renewed.pin);
    },
  });

  return {
    /** The venue's record tells when the PIN was last changed. */
    read: useRestaurantMe(),
    pin,
    renewal,
  };
}
