/*
 * Shows the order PIN if it is known in this session, or else when it was last changed, and lets
 * the owner generate a new one. The button only opens a confirmation; the renewal runs from its
 * callback, since it makes the previous PIN invalid. The new PIN then reaches the owner through a
 * toast and through `pin`.
 */
import { formatDateTimeSecondsIt } from '../../core/text/dates';
import { useOrderPin } from '../../service/tables/useOrderPin';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import '../../styles/onboarding/settings.css';
import { toast } from '../../ui/notices';

/** The PIN with which guests confirm an order. It is changed immediately, not with the step. */
export function OrderPinSection() {
  const confirm = useConfirm();
  const { pin, read, renewal } = useOrderPin({
    failed: 'Errore nella rigenerazione del PIN.',
    // Gets the new PIN itself, so the message doesn't depend on the next render.
    onRenewed: (renewed) =>
      toast.success(`PIN rigenerato: ${renewed} — Comunicalo allo staff e conservalo in un luogo sicuro.`),
  });
  // Undefined both before the status is read and when there is no date. That is why the request to
  // create a PIN below also tests `read.data`: otherwise it would appear during loading.
  const updatedAt = read.data?.orderPinUpdatedAt;

  return (
    <section className="form-section">
      <h3>Ordinazione al tavolo (PIN)</h3>
      <p className="help">
        Il PIN serve ai clienti per confermare gli ordini dal tavolo. Puoi rigenerarlo qui (come in
        /admin/settings); comunica il nuovo PIN allo staff.
      </p>
      {pin ? (
        <div>
          <output className="setup-settings__pin">{pin}</output>
          <p className="help">
            Salvalo in un luogo sicuro: non verrà mostrato di nuovo dopo aver lasciato il passo.
          </p>
        </div>
      ) : (
        <p>
          {updatedAt
            ? `Ultimo aggiornamento PIN: ${formatDateTimeSecondsIt(updatedAt)}`
            : 'Nessun PIN visualizzato in questa sessione.'}
          {read.data && !updatedAt && (
            <strong> Crealo adesso: senza, gli ospiti non possono ordinare dal tavolo.</strong>
          )}
        </p>
      )}
      <div>
        <button
          type="button"
          className="button button--line"
          disabled={renewal.busy}
          onClick={() =>
            confirm(
              {
                title: 'Rigenerare il PIN?',
                text: 'Il PIN precedente non sarà più valido. Comunica il nuovo PIN allo staff.',
                confirm: 'Rigenera PIN',
              },
              () => renewal.run(),
            )
          }
        >
          {renewal.busy ? 'Rigenerazione…' : 'Rigenera PIN'}
        </button>
      </div>
    </section>
  );
}
