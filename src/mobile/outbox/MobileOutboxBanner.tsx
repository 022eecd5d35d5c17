/*
 * Draws the queue's state for the signed-in member: one shared warning for everything that is
 * pending, then a notice for each given-up action and for each one a colleague left. The data
 * comes from `useOutbox`, so the banner redraws when the queue changes. Its buttons don't edit
 * that state: they call `flushOutbox` or `abandonOutboxAction`, and the result comes back through
 * the hook.
 */
import { pluralize } from '../../core/text/values';
import { useAction } from '../../ui/writing/useAction';
import { abandonOutboxAction, flushOutbox, useOutbox } from './outbox';
import '../../styles/ui/notices.css';
import '../../styles/mobile/outbox.css';

/** Shows which actions are waiting for the network, and which ones somebody has to repeat. */
export function MobileOutboxBanner() {
  const { pending, givenUp, colleagues, flushing } = useOutbox();
  // `abandonOutboxAction` rejects if the stored queue can't be read or written. The displayed
  // lists are then unchanged, as this message says.
  const remove = useAction(abandonOutboxAction, { failed: "La coda è rimasta com'era: riprova." });
  // `pending` is in sending order, so this is the action that goes out next, and the one that the
  // last button cancels. It is undefined if nothing is pending.
  const [first] = pending;
  if (!first && givenUp.length + colleagues.length === 0) return null;

  return (
    <div className="m-outbox" role="status">
      {first && (
        <div className="notice notice--warning">
          <p>
            <b>{pluralize(pending.length, 'azione', 'azioni')} in attesa di rete</b>
            <span>{pending.map(({ label }) => label).join(' · ')}</span>
          </p>
          <button
            type="button"
            className="button button--line"
            disabled={flushing}
            onClick={() => void flushOutbox()}
          >
            {flushing ? 'Invio…' : 'Riprova ora'}
          </button>
        </div>
      )}
      {givenUp.map(({ id, label }) => (
        <div key={id} className="notice notice--danger">
          <p>
            <b>Non è passata: {label}</b>
            <span>Va rifatta a mano.</span>
          </p>
          <button type="button" className="button button--line" onClick={() => void remove.run(id)}>
            Ho capito
          </button>
        </div>
      ))}
      {colleagues.map(({ id, label }) => (
        <div key={id} className="notice notice--warning">
          <p>
            <b>Di un collega, non ancora inviata: {label}</b>
            <span>Parte quando rientra su questo dispositivo. Se la fai tu, toglila prima da qui.</span>
          </p>
          <button type="button" className="button button--line" onClick={() => void remove.run(id)}>
            Toglila, la faccio io
          </button>
        </div>
      ))}
      {first && (
        <button type="button" className="button button--quiet" onClick={() => void remove.run(first.id)}>
          Annulla «{first.label}»
        </button>
      )}
    </div>
  );
}
