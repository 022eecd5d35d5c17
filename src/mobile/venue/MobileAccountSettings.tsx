/*
 * Lets members set their marketing consent, ask for the deletion of their account and take that
 * request back. One deletion object, created in the danger zone, is shared by the parts below it
 * and holds the open state of the sheet, the typed reason, the running call and its outcome. The
 * first button only opens the sheet, and the request is sent from there. When the account data
 * says that a deletion is pending, a notice with a cancel button takes the place of the first
 * button.
 */
import { useAuth } from '../../core/session/staffSession';
import { TextField } from '../../ui/fields/Field';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { formatDeletionDate } from '../../venue/account/accountModel';
import { MarketingConsentSwitch } from '../../venue/account/MarketingConsentSwitch';
import { OwnAccountOnly } from '../../venue/account/OwnAccountOnly';
import {
  READING_DELETION,
  useAccountDeletion,
  type AccountDeletion,
} from '../../venue/account/useAccountDeletion';
import { OutcomeLine } from '../../venue/VenueForm';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import { MobileSheet } from '../MobileSheet';
import '../../styles/venue/account.css';

/**
 * The consent switch stands outside `OwnAccountOnly`, so that condition applies to the danger zone
 * alone. The deletion hook is called inside DangerZone, and therefore runs only if the wrapper
 * renders its children.
 */
export const MobileAccountSettings = () => (
  <section className="card account-settings">
    <h2>Impostazioni account</h2>
    <MarketingConsentSwitch hint="Offerte e aggiornamenti via email. Revocabile in ogni momento." />
    <OwnAccountOnly>
      <DangerZone />
    </OwnAccountOnly>
  </section>
);

function DangerZone() {
  const { isOwner } = useAuth();
  // Called once and passed down, so that the button, the notice and the sheet work on the same
  // state. A separate call in the sheet could leave it with a reason or an open flag that the
  // others don't see.
  const deletion = useAccountDeletion({
    requestFailed: "Errore nell'invio. Riprova.",
    cancelFailed: "Errore nell'annullamento. Riprova.",
    cancelled: 'Cancellazione annullata. Il tuo account è al sicuro.',
    describe: mobileErrorMessage,
  });

  // The outcome line is hidden while the sheet is open, because the sheet has its own line for the
  // error and a failure would otherwise show twice. The sheet stands outside AsyncView, so what
  // that draws doesn't decide whether the sheet is mounted. The introductory text is for members
  // who aren't the owner, whose deletion leaves the venue in place.
  return (
    <>
      <div className="account-block account-danger">
        <h3>Zona pericolosa</h3>
        {!isOwner && (
          <p>
            Cancella il tuo account personale: perdi l'accesso a questo locale, il locale e i suoi dati
            restano al titolare.
          </p>
        )}
        <AsyncView query={deletion.read} {...READING_DELETION}>
          {({ accountDeletionPending }) =>
            accountDeletionPending ? (
              <ScheduledDeletion deletion={deletion} />
            ) : (
              <MobileButton variant="danger" block onClick={() => deletion.setAsking(true)}>
                Richiedi cancellazione account
              </MobileButton>
            )
          }
        </AsyncView>
        {!deletion.asking && <OutcomeLine {...deletion} />}
      </div>
      <DeletionSheet deletion={deletion} isOwner={isOwner} />
    </>
  );
}

function ScheduledDeletion({ deletion }: { deletion: AccountDeletion }) {
  // May be empty, and then the notice simply reads «Cancellazione programmata.» without the part
  // that gives the day.
  const date = formatDeletionDate(deletion.read.data?.accountDeletionScheduledFor);
  // Cancelling asks no question first, since it only keeps the account. The button is disabled
  // while the call runs, so a second tap doesn't send it again.
  return (
    <>
      <div className="notice notice--warning">
        <p>
          Cancellazione programmata
          {date && (
            <>
              {' '}
              per il <strong>{date}</strong>
            </>
          )}
          .
        </p>
      </div>
      <MobileButton variant="secondary" block disabled={deletion.busy} onClick={deletion.cancel}>
        {deletion.busy ? 'Annullamento…' : 'Annulla cancellazione'}
      </MobileButton>
    </>
  );
}

/**
 * Asks for confirmation and an optional reason of at most 255 characters. The text depends on the
 * role because the consequences do: an owner's request takes the venue's data with it, except for
 * the fiscal documents, while another member loses only the personal account and the access.
 */
function DeletionSheet({ deletion, isOwner }: { deletion: AccountDeletion; isOwner: boolean }) {
  // The reason is kept, in case the member wants to think it over.
  const close = () => deletion.setAsking(false);
  // Closing sends nothing, whether by «Annulla» or by the sheet's own `onClose`; only «Conferma»
  // makes the request, and it is disabled while the call runs. Nothing here closes the sheet after
  // a success, so that is left to the deletion hook. The error is shown inside the sheet, next to
  // the reason, so the member can try again without typing it anew.
  return (
    <MobileSheet
      keepsText
      open={deletion.asking}
      onClose={close}
      title="Cancellare l'account?"
      footer={
        <div className="account-buttons account-buttons--even">
          <MobileButton variant="secondary" onClick={close}>
            Annulla
          </MobileButton>
          <MobileButton variant="danger" disabled={deletion.busy} onClick={() => deletion.request()}>
            {deletion.busy ? 'Invio…' : 'Conferma'}
          </MobileButton>
        </div>
      }
    >
      <div className="account-block">
        {isOwner ? (
          <>
            <p>
              Per 30 giorni l’account resta attivo e puoi annullare la richiesta. Poi cancelliamo l’account e
              i dati, che vengono cancellati definitivamente dopo 30 giorni. Locale, menu, ordini e
              prenotazioni non saranno recuperabili.
            </p>
            <p>
              Restano soltanto i documenti fiscali già emessi: scontrini, fatture e rettifiche del locale, e
              le fatture che abbiamo emesso noi al locale. La legge obbliga a conservarli.
            </p>
          </>
        ) : (
          <p>
            Per 30 giorni il tuo account resta attivo e puoi annullare la richiesta. Poi cancelliamo il tuo
            account personale, che viene cancellato definitivamente dopo 30 giorni: perdi l’accesso a questo
            locale, ma il locale, il menu, gli ordini e le prenotazioni restano al titolare.
          </p>
        )}
        <TextField
          label="Motivazione (opzionale)"
          maxLength={255}
          value={deletion.reason}
          onChange={deletion.setReason}
        />
        <FailureLine>{deletion.error}</FailureLine>
      </div>
    </MobileSheet>
  );
}
