import { usePushSubscription } from './usePushSubscription';
import { SettingsPanel } from './SettingsPanel';

const STATES = { subscribed: 'Attive', unsubscribed: 'Disattivate', unsupported: 'Non supportate' };

const isIosDevice = () => /iPhone|iPad|iPod/.test(navigator.userAgent) && !('MSStream' in window);

export function PushNotificationsPanel() {
  const { isSupported, isSubscribed, status, loading, subscribe, unsubscribe } = usePushSubscription();
  const step = isSubscribed
    ? { label: 'Disattiva notifiche', running: 'Disattivazione…', look: 'line', take: unsubscribe }
    : { label: 'Attiva notifiche', running: 'Attivazione…', look: 'main', take: subscribe };

  return (
    <SettingsPanel title="Notifiche push ordini" state={STATES[status]} isOn={isSubscribed}>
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
      ) : (
        <p className="small">Le notifiche push non sono supportate su questo dispositivo o browser.</p>
      )}
      {isSupported && isIosDevice() && (
        <p className="notice">Su iOS installa il sito nella schermata Home per ricevere notifiche push.</p>
      )}
    </SettingsPanel>
  );
}
