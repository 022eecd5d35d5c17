import { useState } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { TextField } from '../../ui/fields/Field';
import { takeFocus } from '../../ui/takeFocus';
import { OutcomeLine } from './OutcomeLine';
import { useAccountDeletion, type AccountDeletion } from './useAccountDeletion';

export function DangerZone() {
  const { isOwner } = useAuth();
  const deletion = useAccountDeletion({
    requestFailed: "Errore nell'invio della richiesta. Riprova.",
    cancelFailed: "Errore nell'annullamento. Riprova.",
    cancelled: 'Richiesta di cancellazione annullata. Il tuo account è al sicuro.',
  });
  return (
    <fieldset className="account-block account-danger" disabled={deletion.busy}>
      <h3>Zona pericolosa</h3>
      {!isOwner && (
        <p>
          Cancella il tuo account personale: perdi l'accesso a questo locale, il locale e i suoi dati restano
          al titolare.
        </p>
      )}
      {deletion.pending ? (
        <ScheduledDeletion deletion={deletion} />
      ) : (
        <DeletionRequest deletion={deletion} isOwner={isOwner} />
      )}
      <OutcomeLine outcome={deletion.outcome} />
    </fieldset>
  );
}

function ScheduledDeletion({ deletion }: { deletion: AccountDeletion }) {
  return (
    <>
      <div className="notice notice--warning">
        <p>
          <strong>Cancellazione account programmata</strong>
          {deletion.date && (
            <>
              {' '}
              per il <strong>{deletion.date}</strong>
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

function DeletionRequest({ deletion, isOwner }: { deletion: AccountDeletion; isOwner: boolean }) {
  const [wasOpen, setWasOpen] = useState(false);
  if (deletion.asking && !wasOpen) setWasOpen(true);
  if (!deletion.asking) {
    return (
      <button
        type="button"
        className="button button--danger"
        ref={wasOpen ? takeFocus : undefined}
        onClick={() => deletion.setAsking(true)}
      >
        Richiedi cancellazione account
      </button>
    );
  }
  return (
    <div className="account-block" ref={takeFocus} tabIndex={-1}>
      {isOwner ? <WhatTheOwnerLoses /> : <WhatAMemberLoses />}
      <TextField
        label="Motivazione (opzionale)"
        placeholder="es. non utilizzo più il servizio"
        maxLength={255}
        value={deletion.reason}
        onChange={deletion.setReason}
      />
      <div className="account-buttons">
        <button type="button" className="button button--danger" onClick={() => deletion.request()}>
          {deletion.busy ? 'Invio...' : 'Conferma cancellazione'}
        </button>
        <button type="button" className="button button--plain" onClick={deletion.dismiss}>
          Annulla
        </button>
      </div>
    </div>
  );
}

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

const WhatAMemberLoses = () => (
  <p>
    Per <strong>30 giorni</strong> il tuo account resta attivo e puoi annullare la richiesta. Poi{' '}
    <strong>cancelliamo il tuo account personale</strong>: perdi l'accesso a questo locale, ma il locale, il
    menu, gli ordini e le prenotazioni restano al titolare. L'account viene{' '}
    <strong>cancellato definitivamente dopo 30 giorni</strong> e non è più recuperabile.
  </p>
);
