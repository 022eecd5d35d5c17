/*
 * Downloads the PDF receipt of a stay through `downloadReceipt`. The button is disabled while a
 * download runs, so a second click can't start another one.
 */
import { useAction } from '../../ui/writing/useAction';
import type { HotelStay } from '../stays/staysModel';
import { downloadReceipt } from './chargesApi';

export function ReceiptButton({ stay }: { stay: HotelStay }) {
  const { run, busy } = useAction(downloadReceipt, {
    failed: 'Errore durante il download della ricevuta',
    ifUnconfirmed: false,
  });
  return (
    <button type="button" className="button button--line" disabled={busy} onClick={() => void run(stay.id)}>
      {busy ? 'Download…' : '📄 Scarica Ricevuta PDF'}
    </button>
  );
}
