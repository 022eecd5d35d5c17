import { useQueryClient, type QueryKey } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useLocation } from 'react-router';

/**
 * Marks a page's new entries as seen, and refreshes the lists that show them. This happens when the page opens, and
 * when staff press its menu entry again because of the dot there.
 */
export function useSeenOnOpening(markViewed: () => Promise<void>, shown: readonly QueryKey[]): void {
  const client = useQueryClient();
  const { key } = useLocation();
  useEffect(() => {
    for (const queryKey of shown) void client.invalidateQueries({ queryKey }, { cancelRefetch: false });
    void markViewed().catch(() => undefined);
  }, [client, key, markViewed, shown]);
}
