/*
 * Shows the state of the order PIN and replaces it after a question. The button on the page only
 * opens the sheet; the confirming button inside runs the renewal, and the hook's onRenewed
 * callback closes the sheet. As soon as the hook holds a PIN, the card shows its digits in place
 * of the time of the last update.
 */
import { useState } from 'react';
import { AdminPermissionGuard } from '../../admin/navigation/AdminPermissionGuard';
import { formatDateTimeSecondsIt } from '../../core/text/dates';
import { PIN_REPLACED, useOrderPin } from '../../service/tables/useOrderPin';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { MobileButton } from '../MobileButton';
import { IN_PLACE, withHaptics } from '../outcomes';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import '../../styles/service/tables.css';

/** Renews the PIN that guests need to order. The new one is shown until the screen is closed. */
export default function MobileTablePinScreen() {
  // Covers the question alone. Progress and error of the renewal belong to the hook, so they
  // outlive a closed sheet.
  const [isAsking, setIsAsking] = useState(false);
  // Shared by the sheet's own closing, by "Annulla" and by onRenewed. It has to be declared before
  // the hook call that receives it.
  const close = () => setIsAsking(false);
  // read carries only the time of the last update, shown while pin is empty. isReplaced is
  // independent of both: its notice stands above the digits or the time.
  const { read, pin, isReplaced, renewal } = useOrderPin({
    failed: 'Rigenerazione non riuscita.',
    ...IN_PLACE,
    onRenewed: close,
  });
  useMobileHeader({ title: 'PIN tavoli' });

  // The error has two places. The page shows it only while the sheet is closed, as the sheet has
  // its own line and the message would otherwise appear twice; once the sheet is dismissed, it
  // remains readable on the page. The status role makes the digits a live region for screen
  // readers. A missing update time is read as no PIN configured.
  return (
    <AdminPermissionGuard>
      <div className="stack">
        <p className="help">
          Il PIN è richiesto ai clienti per confermare gli ordini dal tavolo, dopo aver scansionato il QR.
        </p>
        <section className="card form-section">
          <h2>PIN attuale</h2>
          {isReplaced && <p className="notice notice--warning">{PIN_REPLACED}</p>}
          {pin ? (
            <div role="status">
              <p className="table-pin__digits num">{pin}</p>
              <p className="small">
                Salvalo in un luogo sicuro: non verrà più mostrato dopo aver lasciato questa schermata.
              </p>
            </div>
          ) : (
            <AsyncView query={read} what="l'ultimo aggiornamento del PIN">
              {({ orderPinUpdatedAt }) => (
                <p className="small">
                  {orderPinUpdatedAt
                    ? `Ultimo aggiornamento: ${formatDateTimeSecondsIt(orderPinUpdatedAt)}`
                    : 'Nessun PIN configurato'}
                </p>
              )}
            </AsyncView>
          )}
        </section>
        {!isAsking && <FailureLine>{renewal.error}</FailureLine>}
        <MobileButton block disabled={renewal.busy} onClick={() => setIsAsking(true)}>
          Rigenera PIN
        </MobileButton>
        <section className="blank form-section">
          <h2>Come funziona</h2>
          <ul className="small">
            <li>I clienti scansionano il QR del tavolo per vedere il menu.</li>
            <li>Per ordinare, inseriscono il PIN che fornisci tu.</li>
            <li>Il PIN è unico per tutto il locale e resta valido fino a rigenerazione.</li>
          </ul>
        </section>
      </div>
      <MobileSheet open={isAsking} title="Rigenerare il PIN?" busy={renewal.busy} onClose={close}>
        <p>
          Il PIN precedente smetterà subito di funzionare: lo staff e i clienti dovranno usare quello nuovo.
        </p>
        <FailureLine>{renewal.error}</FailureLine>
        <div className="m-pair">
          <MobileButton variant="secondary" disabled={renewal.busy} onClick={close}>
            Annulla
          </MobileButton>
          <MobileButton
            variant="danger"
            disabled={renewal.busy}
            onClick={() => void withHaptics(renewal.run())}
          >
            {renewal.busy ? 'Rigenerazione…' : 'Sì, rigenera'}
          </MobileButton>
        </div>
      </MobileSheet>
    </AdminPermissionGuard>
  );
}
