import { useQueryClient, type QueryKey } from '@tanstack/react-query';
import { useEffect } from 'react';

/**
 * For figures that others change: what was kept from the last visit shows at once, and is read again however
 * young it is. The same keys are given each time.
 */
export function useFreshOnOpening(keys: readonly QueryKey[]): void {
  const client = useQueryClient();
  useEffect(() => {
    for (const queryKey of keys) void client.invalidateQueries({ queryKey }, { cancelRefetch: false });
  }, [client, keys]);
}
