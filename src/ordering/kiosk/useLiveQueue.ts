import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { openReconnectingEventSource } from '../../core/stream/reconnectingEventSource';
import { parseRecord } from '../../core/text/json';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { kioskQueueQuery, kioskStreamUrl } from './kioskApi';
import type { KioskQueueState } from './kioskModel';

const POLL_MS = 30_000;
/** Browsers wait a few seconds before they reopen a broken stream. Fast polling bridges that time. */
const BRIDGE = { pollMs: 500, lastsMs: 5_000 };

/** Follows the queue with a stream, and polls slowly as a fallback. */
export function useLiveQueue(slug: string) {
  const client = useQueryClient();
  const [isBridging, bridge] = useTimedFlag(BRIDGE.lastsMs);

  useEffect(() => {
    const { queryKey } = kioskQueueQuery(slug, 0);
    return openReconnectingEventSource(kioskStreamUrl(slug), {
      setup(source) {
        source.addEventListener('open', () => {
          // Numbers may have been called while the connection was lost.
          void client.invalidateQueries({ queryKey });
          // Once per break, otherwise a server that stays down would be asked twice a second.
          source.addEventListener('error', bridge, { once: true });
        });
        source.addEventListener('queue_update', ({ data }) => {
          const state = parseRecord(data) as KioskQueueState | undefined;
          if (!state) return;
          // A read that is still running may return an older number.
          void client.cancelQueries({ queryKey }, { revert: false });
          client.setQueryData(queryKey, state);
        });
      },
    });
  }, [client, slug, bridge]);

  return useQuery(kioskQueueQuery(slug, isBridging ? BRIDGE.pollMs : POLL_MS)).data;
}
