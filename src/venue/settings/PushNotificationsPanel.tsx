/*
 * Lets the owner turn order notifications on or off for the browser in use. The subscription and
 * its state come from usePushSubscription, and this panel only picks what to show: a button where
 * push is supported, installation steps where the site must first be on the home screen, or a
 * plain refusal.
 */
import { NOTIFICATIONS_BLOCKED, usePushSubscription } from './usePushSubscription';
import { SettingsPanel } from './SettingsPanel';

/**
 * The keys are the values of status from the hook.
 */
const STATES = { subscribed: 'Attive', unsubscribed: 'Disattivate', unsupported: 'Non supportate' };

export function PushNotificationsPanel() {
  const push = usePushSubscription();
  const { isSupported, needsHomeScreen, isSubscribed, status, loading, subscribe, unsubscribe } = push;
  // Chooses label, progress text, style and action together, so the button can't say one thing and
  // do another. When subscribed, it reads "Disattiva notifiche" and calls unsubscribe.
  const step = isSubscribed
    ? { label: 'Disattiva notifiche', running: 'Disattivazione…', look: 'line', take: unsubscribe }
    : { label: 'Attiva notifiche', running: 'Attivazione…', look: 'main', take: subscribe };

  // A device that only lacks the home screen icon shows "Disattivate" whatever its status, since
  // notifications can still be turned on after the installation.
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
          {push.isBlocked && <p className="help">{NOTIFICATIONS_BLOCKED}</p>}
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
