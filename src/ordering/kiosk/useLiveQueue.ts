import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { openReconnectingEventSource } from '../../core/stream/reconnectingEventSource';
import { parseRecord } from '../../core/text/json';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { kioskQueueQuery, kioskStreamUrl } from './kioskApi';
import type { KioskQueueState } from './kioskModel';

const POLL_MS = 30_000;
/** The browser waits some seconds before it reopens a cut stream. A quick poll bridges them. */
const BRIDGE = { pollMs: 500, lastsMs: 5_000 };

/** The stream tells of each change; a slow poll stands behind it. */
export function useLiveQueue(slug: string) {
  const client = useQueryClient();
  const [isBridging, bridge] = useTimedFlag(BRIDGE.lastsMs);

  useEffect(() => {
    const { queryKey } = kioskQueueQuery(slug, 0);
    return openReconnectingEventSource(kioskStreamUrl(slug), {
      setup(source) {
        source.addEventListener('open', () => {
          // Numbers may have been called while the line was down.
          void client.invalidateQueries({ queryKey });
          // Once for each break: a server that stays away is not asked twice a second.
          source.addEventListener('error', bridge, { once: true });
        });
        source.addEventListener('queue_update', ({ data }) => {
          const state = parseRecord(data) as KioskQueueState | undefined;
          if (!state) return;
          // A read that is under way may bring an older number.
          void client.cancelQueries({ queryKey }, { revert: false });
          client.setQueryData(queryKey, state);
        });
      },
    });
  }, [client, slug, bridge]);

  return useQuery(kioskQueueQuery(slug, isBridging ? BRIDGE.pollMs : POLL_MS)).data;
}
