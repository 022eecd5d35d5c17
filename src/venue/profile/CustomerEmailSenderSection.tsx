/*
 * Guides the owner through sending guest emails from the venue's own address, showing the current
 * standing and the steps open at that point. One sender object, created by the section, holds the
 * server state, the typed codes, the DNS records, the busy flag and the error, and is passed down
 * to the steps. Which steps appear is derived from the state by senderSteps and not remembered
 * here. Each confirm or request button hands a call that resolves to a sender state to the
 * sender's run function.
 */
import type { ReactNode } from 'react';
import { formatDateTimeIt } from '../../core/text/dates';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { SaveRow, VenueForm } from '../VenueForm';
import { senderApi } from './profileApi';
import { senderSteps, type SenderDnsRecord, type SenderState } from './senderModel';
import { useSender, type CodeName, type Sender } from './useSender';

/** Lets the owner send emails to guests from the venue's own address. */
export function CustomerEmailSenderSection() {
  // Created once here so that all steps share one busy flag: while one request runs, the buttons
  // of the others are disabled as well.
  const sender = useSender();
  const { data: state, error } = sender.read;
  return (
    <section className="card form-section venue-sender">
      <h2>Mittente delle email ai clienti</h2>
      {error && <FailureLine>Non riusciamo a leggere lo stato del mittente adesso.</FailureLine>}
      {!error && !state && <p className="soft">Caricamento…</p>}
      {!error && state && (
        <>
          <Standing state={state} />
          <Steps state={state} sender={sender} />
          <FailureLine>{sender.error}</FailureLine>
        </>
      )}
    </section>
  );
}

/**
 * An active mode takes precedence over a reason text: the green notice names the address, and the
 * reason appears only without a mode. DOMINIO_AUTENTICATO adds that emails are signed for the
 * domain, while another mode just ends the sentence. The last check is shown only for a verified
 * sender that has a check time.
 */
function Standing({ state }: { state: SenderState }) {
  const { modalita, indirizzo, controllatoIl, verificato } = state;
  const { reasonText } = senderSteps(state);
  return (
    <>
      {(modalita || reasonText) && (
        <div className={`notice${modalita ? ' notice--success' : ''}`} role="status">
          {modalita ? (
            <p>
              Le email ai tuoi clienti partono da <strong>{indirizzo}</strong>
              {modalita === 'DOMINIO_AUTENTICATO' ? ', firmate per il tuo dominio.' : '.'}
            </p>
          ) : (
            <p>{reasonText}</p>
          )}
        </div>
      )}
      {!modalita && (
        <p className="help">
          Finché il tuo indirizzo non è attivo, le email ai tuoi clienti (prenotazioni, promozioni, fedeltà)
          partono da un nostro indirizzo con il nome del tuo locale, e chi risponde scrive alla tua email
          attività: non se ne perde nessuna.
        </p>
      )}
      {controllatoIl && verificato && (
        <p className="help">Ultimo controllo del dominio: {formatDateTimeIt(controllatoIl)}.</p>
      )}
    </>
  );
}

/**
 * The blocks are tested separately, so several can show together, such as the domain offer above
 * the button to check again. For the ownership code, codiceInAttesa switches between the button
 * that sends a first code and the form that takes it. The DNS table is left out when the platform
 * manages the domain, since its team publishes the records and the owner has nothing to copy.
 */
function Steps({ state, sender }: { state: SenderState; sender: Sender }) {
  const { needsOwnershipCode, needsProviderCode, offersDomain } = senderSteps(state);
  // The API functions arrive here as bare references and are called without their object, so they
  // must not depend on "this".
  const button = (label: string, step: () => Promise<SenderState>) => (
    <button
      type="button"
      className="button button--line"
      disabled={sender.busy}
      onClick={() => void sender.run(step)}
    >
      {label}
    </button>
  );
  return (
    <>
      {needsOwnershipCode && !state.codiceInAttesa && (
        <div>{button(`Invia un codice a ${state.emailAttivita}`, senderApi.sendCode)}</div>
      )}
      {needsOwnershipCode && state.codiceInAttesa && (
        <CodeForm
          sender={sender}
          name="ownership"
          label={`Codice ricevuto a ${state.indirizzo}`}
          hint="Il codice vale 15 minuti. Controlla anche la posta indesiderata."
          confirm={senderApi.confirm}
        >
          {button('Invia un altro codice', senderApi.sendCode)}
        </CodeForm>
      )}
      {needsProviderCode && (
        <CodeForm
          sender={sender}
          name="provider"
          label="Codice del servizio d’invio"
          confirm={senderApi.confirmProviderCode}
        >
          {button('Chiedi un nuovo codice', senderApi.requestProviderCode)}
        </CodeForm>
      )}
      {offersDomain && (
        <div className="cluster">
          {button(`Autentica il dominio ${state.dominio}`, senderApi.authenticateDomain)}
          <p className="help">
            {state.dominioGestitoDaNoi
              ? 'Il dominio l’abbiamo registrato noi per te: i record li pubblica il nostro team. Fra qualche ora premi «Controlla di nuovo».'
              : 'Ti mostriamo i record da aggiungere nel DNS del tuo dominio (lo gestisce chi te l’ha venduto). Poi premi «Controlla di nuovo».'}
          </p>
        </div>
      )}
      {sender.dnsRecords.length > 0 && !state.dominioGestitoDaNoi && <DnsTable records={sender.dnsRecords} />}
      {state.verificato && (
        <div className="cluster">
          {button('Controlla di nuovo', senderApi.check)}
          <button
            type="button"
            className="button button--danger"
            disabled={sender.busy}
            onClick={sender.disable}
          >
            Smetti di usare il mio indirizzo
          </button>
        </div>
      )}
    </>
  );
}

interface CodeFormProps {
  sender: Sender;
  name: CodeName;
  label: string;
  hint?: string;
  /**
   * Typed after the ownership call, so the provider's call has to accept the same argument and
   * give the same kind of result.
   */
  confirm: typeof senderApi.confirm;
  /** The button that requests another code. */
  children: ReactNode;
}

/**
 * Used for both codes. The typed text lives in the sender under the form's name, so the two forms
 * don't overwrite each other and the text doesn't depend on this component staying mounted.
 */
function CodeForm({ sender, name, label, hint, confirm, children }: CodeFormProps) {
  // The input keeps showing what was typed, while the check and the request use the trimmed text.
  // " 123456 " is sent as "123456", and blanks alone count as empty, which brings up the error and
  // stops the request.
  const code = sender.codes[name].trim();
  const { errors, check } = useFieldErrors({ code: !code && 'Scrivi il codice che hai ricevuto.' });
  return (
    <VenueForm onSave={() => check() && sender.run(() => confirm(code))}>
      <TextField
        label={label}
        hint={hint}
        error={errors.code}
        inputMode="numeric"
        autoComplete="one-time-code"
        maxLength={12}
        placeholder="Es. 123456"
        value={sender.codes[name]}
        onChange={(typed) => sender.typeCode(name, typed)}
      />
      <SaveRow label="Conferma" disabled={sender.busy}>
        {children}
      </SaveRow>
    </VenueForm>
  );
}

/**
 * The row key joins type, host and value because a domain can have several records of the same
 * type on one host. Two TXT records on one name still get different keys through their values.
 */
const DnsTable = ({ records }: { records: SenderDnsRecord[] }) => (
  // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex -- the keyboard scrolls it
  <div className="data-table" tabIndex={0} role="region" aria-label="Record DNS">
    <table>
      <thead>
        <tr>
          <th>Tipo</th>
          <th>Nome</th>
          <th>Valore</th>
          <th>Trovato</th>
        </tr>
      </thead>
      <tbody>
        {records.map(({ tipo, host, valore, presente }) => (
          <tr key={`${tipo} ${host} ${valore}`}>
            <td>{tipo}</td>
            <td>
              <code>{host}</code>
            </td>
            <td>
              <code>{valore}</code>
            </td>
            <td>{presente ? 'sì' : 'non ancora'}</td>
          </tr>
        ))}
      </tbody>
    </table>
  </div>
);
