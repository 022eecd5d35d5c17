import { usePushSubscription } from './usePushSubscription';
import { SettingsPanel } from './SettingsPanel';

const STATES = { subscribed: 'Attive', unsubscribed: 'Disattivate', unsupported: 'Non supportate' };

/** An iPad calls itself a Mac, but no Mac has a touch screen. */
const isIosDevice = () =>
  (/iPhone|iPad|iPod/.test(navigator.userAgent) && !('MSStream' in window)) ||
  (/Macintosh/.test(navigator.userAgent) && navigator.maxTouchPoints > 1);

const isOnHomeScreen = () => window.matchMedia('(display-mode: standalone)').matches;

export function PushNotificationsPanel() {
  const { isSupported, isSubscribed, status, loading, subscribe, unsubscribe } = usePushSubscription();
  const step = isSubscribed
    ? { label: 'Disattiva notifiche', running: 'Disattivazione…', look: 'line', take: unsubscribe }
    : { label: 'Attiva notifiche', running: 'Attivazione…', look: 'main', take: subscribe };
  // There a site can notify only from its icon on the Home screen.
  const needsHomeScreen = !isSupported && isIosDevice() && !isOnHomeScreen();

  return (
    <SettingsPanel
      title="Notifiche push ordini"
      state={STATES[needsHomeScreen ? 'unsubscribed' : status]}
      isOn={isSubscribed}
    >
      <p className="help">
        Ricevi una notifica sul telefono ogni volta che arriva un nuovo ordine, anche quando il pannello non è
        aperto.
      </p>
      {isSupported ? (
        <div className="cluster">
          <button
            type="button"
            className={`button button--${step.look}`}
            disabled={loading}
            onClick={() => void step.take()}
          >
            {loading ? step.running : step.label}
          </button>
          <span className="small" role="status">
            {isSubscribed ? '✓ Attive' : 'Disattivate'}
          </span>
        </div>
      ) : needsHomeScreen ? (
        <div className="notice">
          <p>Su iOS installa il sito nella schermata Home per ricevere notifiche push.</p>
          <ol>
            <li>Apri questa pagina in Safari e tocca Condividi.</li>
            <li>Scegli «Aggiungi alla schermata Home».</li>
            <li>Apri Orvetta dalla nuova icona, accedi e attiva qui le notifiche.</li>
          </ol>
          <p className="small">Serve iOS 16.4 o più recente.</p>
        </div>
      ) : (
        <p className="small">Le notifiche push non sono supportate su questo dispositivo o browser.</p>
      )}
    </SettingsPanel>
  );
}
