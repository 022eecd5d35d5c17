/*
 * Shows the state of the PIN that guests need to confirm orders, and lets staff replace it.
 * `useOrderPin` holds both the reading and the renewal. While it has the digits of a PIN, they are
 * shown; otherwise the page only tells when the PIN was last updated. A renewal goes through a
 * confirmation first, then reports success in a toast or failure in a line above the button.
 */
import { formatDateTimeIt } from '../../core/text/dates';
import { toast } from '../../ui/notices';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { PIN_REPLACED, useOrderPin } from './useOrderPin';
import '../../styles/service/tables.css';

export default function TablePinPage() {
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Configurazione locale"
        title="PIN Tavoli"
        subtitle="Il PIN richiesto ai clienti per confermare gli ordini dal tavolo."
      />
      <p className="table-pin__text">
        Il PIN è richiesto ai clienti per confermare gli ordini dal tavolo. Ogni tavolo ha un QR code univoco
        che i clienti scansionano per accedere al menu.
      </p>
      <div className="table-pin">
        <CurrentPin />
        <HowItWorks />
      </div>
    </AdminPageShell>
  );
}

/**
 * Shows the digits or, without them, the time of the last update. The button is the same whether
 * or not a PIN has been set up.
 */
function CurrentPin() {
  const confirm = useConfirm();
  const { read, pin, isReplaced, renewal } = useOrderPin({
    inPlace: true,
    failed: 'Errore nella rigenerazione del PIN',
    // The toast repeats the digits, so they can be read there as well as in the card.
    onRenewed: (renewed) =>
      toast.success(
        `PIN rigenerato con successo: ${renewed} — Comunicalo allo staff e conservalo in un luogo sicuro.`,
      ),
  });
  // Hands `renewal.run` to the dialog instead of calling it, so that a click on the button alone
  // doesn't invalidate the PIN in use.
  const ask = () =>
    confirm(
      {
        title: 'Sei sicuro di voler rigenerare il PIN?',
        text: 'Il PIN precedente non sarà più valido.',
        confirm: 'Rigenera PIN',
      },
      renewal.run,
    );

  return (
    <section className="card table-pin__current" aria-labelledby="pin-attuale">
      <h2 id="pin-attuale">PIN attuale</h2>
      {isReplaced && <p className="notice notice--warning">{PIN_REPLACED}</p>}
      {pin ? (
        <div role="status">
          <p className="table-pin__digits num">{pin}</p>
          <p>
            ⚠️ Salva questo PIN in un luogo sicuro. Non sarà più visualizzato dopo aver lasciato questa
            pagina.
          </p>
        </div>
      ) : (
        <AsyncView query={read} what="l'ultimo aggiornamento del PIN">
          {({ orderPinUpdatedAt }) => (
            <p>
              {orderPinUpdatedAt
                ? `Ultimo aggiornamento: ${formatDateTimeIt(orderPinUpdatedAt)}`
                : 'Nessun PIN configurato'}
            </p>
          )}
        </AsyncView>
      )}
      <FailureLine>{renewal.error}</FailureLine>
      <button type="button" className="button button--main" disabled={renewal.busy} onClick={ask}>
        {renewal.busy ? 'Rigenerazione...' : 'Rigenera PIN'}
      </button>
    </section>
  );
}

/**
 * Fixed text that depends on no data. It states that one PIN serves the whole restaurant and lasts
 * until it is renewed, so it has to be edited by hand if those rules change.
 */
const HowItWorks = () => (
  <section className="table-pin__note" aria-labelledby="pin-come-funziona">
    <h2 id="pin-come-funziona">ℹ️ Come funziona:</h2>
    <ul>
      <li>I clienti scansionano il QR code del tavolo per vedere il menu</li>
      <li>Quando vogliono ordinare, devono inserire il PIN che fornisci loro</li>
      <li>Il PIN è unico per tutto il ristorante e rimane valido fino a rigenerazione</li>
      <li>Puoi rigenerare il PIN in qualsiasi momento per motivi di sicurezza</li>
    </ul>
  </section>
);
