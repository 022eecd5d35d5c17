import { useQuery } from '@tanstack/react-query';
import { formatDateIt } from '../../core/text/dates';
import { useAction } from '../../ui/writing/useAction';
import { useToday } from '../../ui/reading/useToday';
import { departedStaysQuery } from '../stays/staysApi';
import type { DepartedStay } from '../stays/staysModel';
import { downloadReceipt } from './chargesApi';

/** Today's guests whose bill is closed: the way to their receipt, at the desk and on the phone. */
export function DepartedStays() {
  const today = useToday();
  const departed = (useQuery(departedStaysQuery).data ?? []).filter(({ leftOn }) => leftOn === today);
  if (departed.length === 0) return null;
  return (
    <section className="card form-section" aria-label="Partiti oggi">
      <h2>Partiti oggi</h2>
      <ul className="records">
        {departed.map((stay) => (
          <Departed key={stay.id} stay={stay} />
        ))}
      </ul>
    </section>
  );
}

function Departed({ stay: { id, roomNumber, guestName, checkinAt, checkoutAt } }: { stay: DepartedStay }) {
  const receipt = useAction(() => downloadReceipt(id), {
    failed: 'Errore durante il download della ricevuta',
    ifLost: false,
  });
  return (
    <li className="record">
      <span className="record__main">
        <span className="record__title">{guestName}</span>
        <span className="record__detail">
          Camera {roomNumber} · {formatDateIt(checkinAt)} → {formatDateIt(checkoutAt)}
        </span>
      </span>
      <button
        type="button"
        className="button button--line"
        aria-label={`Scarica la ricevuta di ${guestName}`}
        disabled={receipt.busy}
        onClick={() => void receipt.run()}
      >
        {receipt.busy ? 'Download…' : '📄 Ricevuta PDF'}
      </button>
    </li>
  );
}
