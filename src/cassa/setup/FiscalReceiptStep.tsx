/*
 * Turns electronic receipts on or off for the venue, and invoices on request. What is shown
 * follows the status read from the server, while the actions and their progress come from the
 * setup object. A venue that isn't configured gets the activation form, and a configured one gets
 * Registration with its state, its switch and the removal button. The guide to the mandate stands
 * above both and is folded once the mandate is given.
 */
import { useQuery } from '@tanstack/react-query';
import { useNavigate } from 'react-router';
import { DishVatNoticeBanner } from '../../menu/dishes/DishVatNoticeBanner';
import { AsyncView } from '../../ui/reading/AsyncView';
import { SuccessLine } from '../../venue/VenueForm';
import { freshFiscalStatusQuery } from '../cassaApi';
import { fiscalConnection, hasMandate, type FiscalCredentialsStatus } from '../fiscal/fiscalStatus';
import { IncaricoTutorial } from './IncaricoTutorial';
import { ReceiptActivationForm, SavedSwitch } from './SetupControls';
import type { FiscalSetup } from './useFiscalSetup';

/** Saves every change at once. */
export function FiscalReceiptStep({ setup }: { setup: FiscalSetup }) {
  const navigate = useNavigate();
  // The result is used twice: AsyncView handles waiting and failure for the receipts, and the
  // invoice section appears once data exists. SavedSwitch shows an undefined value as off, so
  // rendering that section earlier would show a state that isn't known yet.
  const read = useQuery(freshFiscalStatusQuery);
  // The activation form starts with the number in the status or, if that is empty, with
  // setup.formerVatNumber. The "||" matters here, because "??" would keep an empty string and
  // leave the field blank.
  return (
    <>
      <section className="card form-section">
        <h2>Scontrino fiscale elettronico</h2>
        <p className="small soft">
          Attiva l'emissione automatica dello scontrino (documento commerciale) al pagamento con carta,
          tramite A-Cube. Serve la Partita IVA e un'autorizzazione una tantum ad A-Cube nel tuo cassetto
          fiscale: ti guidiamo qui sotto. Puoi saltare questo passo e configurarlo in seguito.
        </p>
        <DishVatNoticeBanner onOpenDishes={() => void navigate('/admin/dishes')} />
        <AsyncView query={read} what="lo stato dello scontrino">
          {(status) => (
            <>
              <IncaricoTutorial isFolded={hasMandate(status)} />
              {status.configured ? (
                <Registration status={status} setup={setup} />
              ) : (
                <ReceiptActivationForm
                  vatNumber={status.vatNumber || setup.formerVatNumber}
                  vatHint="La usiamo per registrare il punto di emissione presso A-Cube. Prima di attivare, conferisci l'incarico ad A-Cube nel tuo cassetto fiscale (vedi la guida qui sopra)."
                  declaration="Ho conferito l'incarico ad A-Cube nel mio cassetto fiscale, come descritto nella guida qui sopra."
                  activation={setup.activation}
                />
              )}
            </>
          )}
        </AsyncView>
      </section>
      {read.data && (
        <section className="card form-section">
          <h2>Fattura elettronica (su richiesta del cliente)</h2>
          <p className="small soft">
            Se attiva, i clienti che lo richiedono al pagamento ricevono la <b>fattura elettronica</b>{' '}
            (A-Cube) al posto dello scontrino: compilano loro i dati di fatturazione al checkout. Utile per
            chi ha Partita IVA.
          </p>
          <SavedSwitch
            label="Abilita fattura elettronica su richiesta"
            isOn={read.data.invoiceEnabled}
            action={setup.invoicing}
          />
        </section>
      )}
    </>
  );
}

/**
 * The parts are independent of each other, so more than one can show. With connection 'off' and no
 * mandate, the owner sees both the "Disattivato" and the "In attesa" line, and the help text adds
 * that issuing must be turned on again below. With any connection other than 'active' or 'off',
 * neither of the first two lines appears.
 */
function Registration({ status, setup }: { status: FiscalCredentialsStatus; setup: FiscalSetup }) {
  // The number can be missing. The lines for "off" and for the pending mandate then leave out the
  // "P.IVA" part together with its separator.
  const { vatNumber } = status;
  const connection = fiscalConnection(status);
  // The switch changes whether receipts are issued, while the red button is about the registration
  // itself. It calls askToRemove instead of running the removal directly, and stays disabled while
  // a removal runs. After an activation, the success line says "Attivato" if the connection is
  // already active, and otherwise just that the number is registered, since the mandate may still
  // be pending.
  return (
    <>
      {connection === 'active' && (
        <p className="small">
          <span className="state state--success">Attivo</span> P.IVA {vatNumber} — ad ogni pagamento con carta
          viene emesso lo scontrino.
        </p>
      )}
      {connection === 'off' && (
        <p className="small">
          <span className="state state--warning">Disattivato</span> <b>Non viene emesso nessuno scontrino</b>
          {vatNumber && ` · P.IVA ${vatNumber}`}.
        </p>
      )}
      {!hasMandate(status) && (
        <>
          <p className="small">
            <span className="state state--warning">In attesa</span>{' '}
            <b>In attesa dell'incarico / attivazione presso l'Agenzia delle Entrate</b>
            {vatNumber && ` · P.IVA ${vatNumber}`}.
          </p>
          <p className="help">
            Se non l'hai ancora fatto, conferisci l'incarico ad A-Cube seguendo la guida qui sopra (operazione
            una tantum). Una volta completato, l'attivazione si conclude da sola in pochi minuti e ogni
            pagamento emetterà lo scontrino{connection === 'off' && ", se riattivi l'emissione qui sotto"}.
          </p>
        </>
      )}
      <SavedSwitch label="Emissione scontrino abilitata" isOn={status.enabled} action={setup.issuing} />
      <div className="cluster">
        <button
          type="button"
          className="button button--danger"
          disabled={setup.removal.busy}
          onClick={setup.askToRemove}
        >
          Disattiva scontrino
        </button>
        <SuccessLine>
          {setup.isJustActivated && (connection === 'active' ? '✓ Attivato' : '✓ P.IVA registrata')}
        </SuccessLine>
      </div>
    </>
  );
}
