import { useQueryClient, type QueryKey } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useLocation } from 'react-router';

/**
 * Tells the server that the member has seen what is new on a page: when he opens it, and when he follows its dot in the
 * menu while it is open. Then the page reads again what the dot has counted.
 */
export function useSeenOnOpening(markViewed: () => Promise<void>, shown: readonly QueryKey[]): void {
  const client = useQueryClient();
  const { key } = useLocation();
  useEffect(() => {
    for (const queryKey of shown) void client.invalidateQueries({ queryKey }, { cancelRefetch: false });
    void markViewed().catch(() => undefined);
  }, [client, key, markViewed, shown]);
}
