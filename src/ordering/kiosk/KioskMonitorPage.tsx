import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState, type CSSProperties } from 'react';
import { useLocation, useNavigate, useParams } from 'react-router';
import { usePageTitle } from '../../core/page/pageTitle';
import { pluralize } from '../../core/text/values';
import { Link } from '../../ui/Link';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { venueInfoQuery } from '../publicVenueApi';
import { kioskQrUrl } from './kioskApi';
import { useLiveQueue } from './useLiveQueue';
import { FROM_KIOSK, isVenueScreen } from './venueScreen';
import '../../styles/ordering/kiosk.css';

/** The queue display in the room, which can be read from five metres. It never shows an error. */
export default function KioskMonitorPage() {
  const { slug = '' } = useParams();
  const name = useQuery(venueInfoQuery(slug)).data?.name;
  const queue = useLiveQueue(slug);
  const serving = queue && (queue.currentServing ?? 0);
  const isHighlighted = useChangeHighlight(serving);
  usePageTitle('Monitor ordini');
  useWayBack(`/r/${slug}/kiosk`);

  return (
    <main className="kiosk-monitor dark">
      <p className="kiosk-monitor__venue">{name}</p>
      <div className="kiosk-monitor__queue" aria-live="polite">
        <h1>Numero servito</h1>
        {serving ? (
          <p
            className={`kiosk-monitor__number num${isHighlighted ? ' kiosk-monitor__number--new' : ''}`}
            style={{ '--digits': String(serving).length } as CSSProperties}
          >
            {serving}
          </p>
        ) : (
          <p className="kiosk-monitor__none">
            <span>—</span> In attesa del primo ordine
          </p>
        )}
        {queue && <p>In coda: {pluralize(queue.pendingCount ?? 0, 'ordine', 'ordini')}</p>}
      </div>
      <OrderCode key={slug} slug={slug} />
    </main>
  );
}

/** Returns to the kiosk after a minute, in case a guest has opened the display there and walked away. */
function useWayBack(kiosk: string): void {
  const navigate = useNavigate();
  const isOnKiosk = useLocation().state === FROM_KIOSK && isVenueScreen();
  useEffect(() => {
    if (!isOnKiosk) return;
    const timer = setTimeout(() => navigate(kiosk, { replace: true }), 60_000);
    return () => clearTimeout(timer);
  }, [isOnKiosk, kiosk, navigate]);
}

/** Returns true for two seconds after each change, but not for the first number. */
function useChangeHighlight(serving: number | undefined): boolean {
  const [isOn, highlight] = useTimedFlag(2_000);
  const before = useRef(serving);
  useEffect(() => {
    if (before.current !== undefined && before.current !== serving) highlight();
    before.current = serving;
  }, [serving, highlight]);
  return isOn;
}

function OrderCode({ slug }: { slug: string }) {
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed) return null;
  return (
    <div className="kiosk-monitor__code light">
      {/* A link, so that guests who opened the display on the venue's tablet can get back to the kiosk. */}
      <Link className="kiosk-monitor__order" to={`/r/${slug}/kiosk`}>
        <img src={kioskQrUrl(slug)} alt="QR per ordinare al kiosk" onError={() => setHasFailed(true)} />
        <span>Inquadra per ordinare</span>
      </Link>
      <button type="button" className="button button--plain button--small" onClick={() => window.print()}>
        🖨️ Stampa QR
      </button>
    </div>
  );
}
