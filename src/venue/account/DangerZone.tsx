/*
 * Lets users ask for the deletion of their account, or cancel a request that is pending. One call
 * of `useAccountDeletion` supplies the read, the actions and their outcome, and everything below
 * works on that object. The read decides which of the two views appears, while `isOwner` decides
 * which consequences are explained. The outcome line stands outside both views, so a message
 * survives the change from one to the other.
 */
import { useAuth } from '../../core/session/staffSession';
import { AsyncView } from '../../ui/reading/AsyncView';
import { OutcomeLine } from '../VenueForm';
import { formatDeletionDate } from './accountModel';
import { DeletionRequest } from './DeletionRequest';
import { READING_DELETION, useAccountDeletion, type AccountDeletion } from './useAccountDeletion';

/**
 * The labels of the request's buttons in each state, passed to `DeletionRequest`.
 */
const REQUEST_WORDS = {
  ask: 'Richiedi cancellazione account',
  confirm: 'Conferma cancellazione',
  sending: 'Invio...',
  back: 'Annulla',
};

/**
 * Owners and other members get the same steps but different explanations, because an owner's
 * deletion takes the venue along and a member's doesn't.
 */
export function DangerZone() {
  const { isOwner } = useAuth();
  const deletion = useAccountDeletion({
    requestFailed: "Errore nell'invio della richiesta. Riprova.",
    cancelFailed: "Errore nell'annullamento. Riprova.",
    cancelled: 'Richiesta di cancellazione annullata. Il tuo account è al sicuro.',
  });
  // A disabled fieldset disables the controls inside it, so neither a request nor a cancellation
  // can be started while one is running. The buttons in the views need no `disabled` of their own.
  return (
    <fieldset className="account-block account-danger" disabled={deletion.busy}>
      <h3>Zona pericolosa</h3>
      {!isOwner && (
        <p>
          Cancella il tuo account personale: perdi l'accesso a questo locale, il locale e i suoi dati restano
          al titolare.
        </p>
      )}
      <AsyncView query={deletion.read} {...READING_DELETION}>
        {({ accountDeletionPending }) =>
          accountDeletionPending ? (
            <ScheduledDeletion deletion={deletion} />
          ) : (
            <DeletionRequest
              deletion={deletion}
              words={REQUEST_WORDS}
              reasonLabel="Motivazione (opzionale)"
              reasonPlaceholder="es. non utilizzo più il servizio"
            >
              {isOwner ? <WhatTheOwnerLoses /> : <WhatAMemberLoses />}
            </DeletionRequest>
          )
        }
      </AsyncView>
      <OutcomeLine {...deletion} />
    </fieldset>
  );
}

/**
 * Shown while a deletion is pending. It gets the parent's `deletion` instead of calling the hook
 * itself, so that its cancel button shares the busy state and the outcome line with the rest.
 */
function ScheduledDeletion({ deletion }: { deletion: AccountDeletion }) {
  // Without a date, the sentence ends after "programmata" and the button still works.
  const date = formatDeletionDate(deletion.read.data?.accountDeletionScheduledFor);
  return (
    <>
      <div className="notice notice--warning">
        <p>
          <strong>Cancellazione account programmata</strong>
          {date && (
            <>
              {' '}
              per il <strong>{date}</strong>
            </>
          )}
          .
        </p>
        <p>Prima di quella data puoi annullare la richiesta e mantenere il tuo account attivo.</p>
      </div>
      <button type="button" className="button button--line" onClick={deletion.cancel}>
        {deletion.busy ? 'Annullamento...' : 'Annulla cancellazione'}
      </button>
    </>
  );
}

/**
 * Names the venue's data as well as the account, and the fiscal documents that are kept
 * regardless. The 30 days are written into this text and the one for members, so a different
 * period has to be changed in both.
 */
const WhatTheOwnerLoses = () => (
  <>
    <p>
      Per <strong>30 giorni</strong> l'account resta attivo e puoi annullare la richiesta. Poi{' '}
      <strong>cancelliamo l'account</strong> e tutti i dati (locale, menu, ordini, prenotazioni): vengono{' '}
      <strong>cancellati definitivamente dopo 30 giorni</strong>, e una volta eliminati non sono recuperabili.
    </p>
    <p>
      Restano soltanto i <strong>documenti fiscali già emessi</strong>: scontrini, fatture e rettifiche del
      locale, e le fatture che abbiamo emesso noi al locale. La legge obbliga a conservarli, e nessuna
      richiesta di cancellazione può eliminarli.
    </p>
  </>
);

/**
 * Says that the venue and its data stay with the owner, so it must not be shown to owners.
 */
export const WhatAMemberLoses = () => (
  <p>
    Per <strong>30 giorni</strong> il tuo account resta attivo e puoi annullare la richiesta. Poi{' '}
    <strong>cancelliamo il tuo account personale</strong>: perdi l'accesso a questo locale, ma il locale, il
    menu, gli ordini e le prenotazioni restano al titolare. L'account viene{' '}
    <strong>cancellato definitivamente dopo 30 giorni</strong> e non è più recuperabile.
  </p>
);
