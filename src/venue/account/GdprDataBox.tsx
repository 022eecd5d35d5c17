/*
 * Renders a folded box, for a member who is held up by a gate, that offers the export of the
 * venue's data and the request or cancellation of an account deletion. One deletion hook holds the
 * state, and the download writes its success message there too, so a single outcome line serves
 * all three operations. The deletion status is read only while the box is open. Its answer picks
 * what follows: the scheduled date with a cancel button, the request form, or nothing once a
 * request has been sent.
 */
import { useState } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { AsyncView } from '../../ui/reading/AsyncView';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { OutcomeLine } from '../VenueForm';
import { formatDeletionDate } from './accountModel';
import { WhatAMemberLoses } from './DangerZone';
import { DeletionRequest } from './DeletionRequest';
import { downloadGdprExport } from './gdprApi';
import { READING_DELETION, useAccountDeletion, type AccountDeletion } from './useAccountDeletion';

/**
 * The keys are also the allowed values of the `gate` prop. `cancelled` differs by gate because,
 * after a cancellation, the member still has to get past the gate that is on screen.
 */
const GDPR_BOX_TEXTS = {
  consenso: {
    title: 'Non vuoi accettare?',
    text: 'Anche senza accettare puoi scaricare i dati del locale e chiedere la cancellazione dell’account o, se l’hai già chiesta, vederla o annullarla.',
    cancelled: 'Cancellazione annullata. Per continuare a usare il pannello accetta i testi aggiornati.',
  },
  dac7: {
    title: 'Non vuoi completare i dati?',
    text: 'Anche senza completarli puoi scaricare i dati del locale e chiedere la cancellazione dell’account o, se l’hai già chiesta, vederla o annullarla.',
    cancelled: 'Cancellazione annullata. Per continuare a usare il pannello completa i dati richiesti.',
  },
};

/**
 * The confirm label speaks of an email because pressing it deletes nothing yet: the request only
 * sends the link that confirms the deletion.
 */
const REQUEST_WORDS = {
  ask: "Chiedi la cancellazione dell'account",
  confirm: "Mandami l'email",
  sending: 'Invio…',
  back: "Lascia com'è",
};

/** Lets members who don't want to comply with a blocking gate download their data or delete their account. */
export function GdprDataBox({ gate = 'consenso' }: { gate?: keyof typeof GDPR_BOX_TEXTS }) {
  const { title, text, cancelled } = GDPR_BOX_TEXTS[gate];
  const { isOwner } = useAuth();
  const [open, setOpen] = useState(false);
  // `open` decides whether the status is read, so a member who never unfolds the box causes no
  // request for it.
  const deletion = useAccountDeletion(
    {
      requestFailed: 'Non è stato possibile inviare la richiesta. Riprova.',
      cancelFailed: 'Non è stato possibile annullare la cancellazione. Riprova.',
      cancelled,
    },
    open,
  );
  const download = useAction(
    () => {
      // Removes the message of an earlier operation, so that it can't stand beside the result of
      // this one.
      deletion.setDone(undefined);
      return downloadGdprExport();
    },
    {
      failed: 'Non è stato possibile scaricare i dati. Riprova.',
      onDone: () => deletion.setDone('Dati scaricati nel file gdpr-export.json.'),
      inPlace: true,
    },
  );

  // `deletion` already combines requesting and cancelling. Adding the download lets one `busy`
  // disable the whole fieldset, so that the three operations don't overlap.
  const { busy, error } = combineActions(download, deletion);

  // The browser folds and unfolds the box by itself, and `open` just follows it. The form calls
  // `request` without an argument, so the wrapper passed to it trims the reason first: a reason of
  // blanks only becomes an empty string, which `requestAccountDeletion` sends as null.
  return (
    <details className="account-data-box" onToggle={(event) => setOpen(event.currentTarget.open)}>
      <summary>{title}</summary>
      <fieldset className="account-block" disabled={busy}>
        <p>{text}</p>
        <button type="button" className="button button--line" onClick={() => void download.run()}>
          {download.busy ? 'Preparazione…' : 'Scarica i dati del locale'}
        </button>
        <AsyncView query={deletion.read} {...READING_DELETION}>
          {({ accountDeletionPending }) =>
            accountDeletionPending ? (
              <ScheduledDeletion deletion={deletion} />
            ) : (
              !deletion.requested && (
                <DeletionRequest
                  deletion={{ ...deletion, request: () => deletion.request(deletion.reason.trim()) }}
                  words={REQUEST_WORDS}
                  reasonLabel="Vuoi dirci perché? (facoltativo)"
                >
                  {isOwner ? <WhatTheOwnerLoses /> : <WhatAMemberLoses />}
                </DeletionRequest>
              )
            )
          }
        </AsyncView>
        <OutcomeLine error={error} done={deletion.done} />
      </fieldset>
    </details>
  );
}

/**
 * Takes the place of the form while a deletion is pending. A successful cancellation writes the
 * new status into the query cache, which makes this block disappear.
 */
function ScheduledDeletion({ deletion }: { deletion: AccountDeletion }) {
  const date = formatDeletionDate(deletion.read.data?.accountDeletionScheduledFor);
  // An empty string stands for a missing or invalid date.
  if (!date) return null;
  return (
    <>
      <p>
        La cancellazione dell'account è programmata per il <strong>{date}</strong>.
      </p>
      <button type="button" className="button button--line" onClick={deletion.cancel}>
        {deletion.busy ? 'Annullamento…' : 'Annulla la cancellazione'}
      </button>
    </>
  );
}

/**
 * Shown to owners only, because their deletion takes the venue's data with it. The 30 days are
 * fixed text, while the date in `ScheduledDeletion` comes from the server, so a change of the
 * period must be made here by hand.
 */
const WhatTheOwnerLoses = () => (
  <>
    <p>
      Per sicurezza non cancelliamo subito: ti mandiamo un'email, e la cancellazione parte solo se apri il
      link che contiene. Da quel momento l'account resta attivo e puoi annullare: l'account e tutti i dati del
      locale vengono <strong>cancellati definitivamente dopo 30 giorni</strong>, e non sono recuperabili.
    </p>
    <p>
      Restano soltanto i <strong>documenti fiscali già emessi</strong>: la legge obbliga a conservarli, e
      nessuna richiesta di cancellazione può eliminarli.
    </p>
    <p>
      Se sul conto di piattaforma hai del credito, con la cancellazione <strong>decade</strong> e non è
      recuperabile.
    </p>
  </>
);
