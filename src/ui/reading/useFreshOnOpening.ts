import { useQueryClient, type QueryKey } from '@tanstack/react-query';
import { useEffect } from 'react';

/**
 * For figures that others change: the cached ones show at once, and are refreshed even if they are recent. `keys` must
 * be a constant.
 */
export function useFreshOnOpening(keys: readonly QueryKey[]): void {
  const client = useQueryClient();
  useEffect(() => {
    for (const queryKey of keys) void client.invalidateQueries({ queryKey }, { cancelRefetch: false });
  }, [client, keys]);
}
