import { useState } from 'react';
import { TextField } from '../../ui/fields/Field';
import { together, useAction } from '../../ui/useAction';
import { downloadGdprExport } from './gdprApi';
import { OutcomeLine } from './OutcomeLine';
import { outcomeOf, useAccountDeletion, type AccountDeletion } from './useAccountDeletion';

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

/** The way out of a blocking gate, for a member who doesn't want to comply: his data, and the deletion. */
export function GdprDataBox({ gate = 'consenso' }: { gate?: keyof typeof GDPR_BOX_TEXTS }) {
  const { title, text, cancelled } = GDPR_BOX_TEXTS[gate];
  const [open, setOpen] = useState(false);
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
      deletion.setDone(undefined);
      return downloadGdprExport();
    },
    {
      failed: 'Non è stato possibile scaricare i dati. Riprova.',
      onDone: () => deletion.setDone('Dati scaricati nel file gdpr-export.json.'),
      inPlace: true,
    },
  );

  const { busy, error } = together(download, deletion);

  return (
    <details className="account-data-box" onToggle={(event) => setOpen(event.currentTarget.open)}>
      <summary>{title}</summary>
      <fieldset className="account-block" disabled={busy}>
        <p>{text}</p>
        <button type="button" className="button button--line" onClick={() => void download.run()}>
          {download.busy ? 'Preparazione…' : 'Scarica i dati del locale'}
        </button>
        {deletion.pending && deletion.date && (
          <>
            <p>
              La cancellazione dell'account è programmata per il <strong>{deletion.date}</strong>.
            </p>
            <button type="button" className="button button--line" onClick={deletion.cancel}>
              {deletion.busy ? 'Annullamento…' : 'Annulla la cancellazione'}
            </button>
          </>
        )}
        {deletion.pending === false && !deletion.requested && <DeletionRequest deletion={deletion} />}
        <OutcomeLine outcome={outcomeOf(error, deletion.done)} />
      </fieldset>
    </details>
  );
}

function DeletionRequest({ deletion }: { deletion: AccountDeletion }) {
  if (!deletion.asking) {
    return (
      <button type="button" className="button button--danger" onClick={() => deletion.setAsking(true)}>
        Chiedi la cancellazione dell'account
      </button>
    );
  }
  return (
    <>
      <p>
        Per sicurezza non cancelliamo subito: ti mandiamo un'email, e la cancellazione parte solo se apri il
        link che contiene. Da quel momento l'account resta attivo e puoi annullare: l'account e tutti i dati
        del locale vengono <strong>cancellati definitivamente dopo 30 giorni</strong>, e non sono
        recuperabili.
      </p>
      <p>
        Restano soltanto i <strong>documenti fiscali già emessi</strong>: la legge obbliga a conservarli, e
        nessuna richiesta di cancellazione può eliminarli.
      </p>
      <p>
        Se sul conto di piattaforma hai del credito, con la cancellazione <strong>decade</strong> e non è
        recuperabile.
      </p>
      <TextField
        label="Vuoi dirci perché? (facoltativo)"
        maxLength={255}
        value={deletion.reason}
        onChange={deletion.setReason}
      />
      <div className="account-buttons">
        <button
          type="button"
          className="button button--danger"
          onClick={() => deletion.request(deletion.reason.trim())}
        >
          {deletion.busy ? 'Invio…' : "Mandami l'email"}
        </button>
        <button type="button" className="button button--plain" onClick={deletion.dismiss}>
          Lascia com'è
        </button>
      </div>
    </>
  );
}
