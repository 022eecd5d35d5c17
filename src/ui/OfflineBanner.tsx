/*
 * Shows a status message while the device is offline, and renders nothing while it is online.
 */
import { useOnlineStatus } from '../core/native/onlineStatus';

export function OfflineBanner() {
  const online = useOnlineStatus();
  if (online) return null;
  return (
    <div className="offline-banner" role="status">
      <span className="offline-banner__dot" />
      Sei offline — controlla la connessione
    </div>
  );
}
