/*
 * Draws one staff member with the controls for role and access and, where allowed, the removal of
 * the account. Removal has two phases: access ends at once, while the account itself goes at a
 * later date and can be kept until then. The date on the member decides which button is shown, the
 * one to remove or the one to cancel. The dialog explains the consequences before anything is
 * sent.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { formatDateIt } from '../../core/text/dates';
import { pluralize } from '../../core/text/values';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import { toast } from '../../ui/notices';
import { MemberControls } from './MemberControls';
import { retentionQuery } from './teamApi';
import type { StaffMember, StaffRole } from './teamModel';
import { useMemberChange, useMemberRemoval, useRemovalCancelling } from './useMembers';

interface StaffMemberRowProps {
  member: StaffMember;
  roles: readonly StaffRole[];
  /**
   * Off unless the parent asks for it: a row without it has no button to remove an account or to
   * cancel a removal.
   */
  mayDelete?: boolean;
}

export function StaffMemberRow({ member, roles, mayDelete = false }: StaffMemberRowProps) {
  const change = useMemberChange(member, { failed: 'Aggiornamento fallito' });
  return (
    <MemberControls member={member} roles={roles} busy={change.busy} onChange={change.run}>
      {mayDelete && <AccountRemoval member={member} />}
    </MemberControls>
  );
}

/**
 * The dialog is drawn beside the two buttons and not inside either branch, so it doesn't vanish by
 * itself when the member gains a deletion date. isAsking alone decides whether it is shown.
 */
function AccountRemoval({ member }: { member: StaffMember }) {
  const { email, deletionScheduledFor } = member;
  const [isAsking, setIsAsking] = useState(false);
  const cancelling = useRemovalCancelling(member, {
    failed: 'Annullamento non riuscito. Riprova.',
    done: `Cancellazione di ${email} annullata. L'account resta disattivato: riattivalo con «Account attivo» quando vuoi.`,
  });
  // The dialog shows this action's busy state and error, so a failed attempt can be read and
  // repeated there.
  const removal = useMemberRemoval(member, {
    failed: "Errore nell'eliminazione dell'account. Riprova.",
    inPlace: true,
    // Closes the dialog and says what happened. Without a day, the message stops after the loss of
    // access and promises no time for changing one's mind.
    onDone(day) {
      setIsAsking(false);
      const until = day
        ? ` L'account verrà cancellato dal ${formatDateIt(day)}: fino ad allora puoi annullare.`
        : '';
      toast.success(`${email} non ha più accesso.${until}`);
    },
  });

  return (
    <>
      {deletionScheduledFor ? (
        <button
          type="button"
          className="button button--line button--small"
          title="Annulla la cancellazione dell'account: resta disattivato finché non lo riattivi"
          disabled={cancelling.busy}
          onClick={() => void cancelling.run()}
        >
          Annulla cancellazione
        </button>
      ) : (
        <button
          type="button"
          className="button button--plain button--danger button--small"
          title="Toglie subito l'accesso; l'account si cancella dopo 30 giorni, e fino ad allora si annulla"
          onClick={() => {
            // The error belongs to the action, not to the dialog, and would outlive it. Without
            // this, a dialog opened again would greet the owner with the failure of the last
            // attempt.
            removal.clearError();
            setIsAsking(true);
          }}
        >
          Elimina account
        </button>
      )}
      {isAsking && (
        <ConfirmDialog
          title={`Togliere ${email} dal team?`}
          confirm="Togli dal team"
          busy={removal.busy}
          error={removal.error}
          onConfirm={() => void removal.run()}
          onClose={() => setIsAsking(false)}
        >
          <RemovalConsequences />
        </ConfirmDialog>
      )}
    </>
  );
}

/**
 * Mounted inside the dialog, so a row asks for the retention period only once its dialog is open.
 */
function RemovalConsequences() {
  // Undefined while loading or if the read fails. The text then speaks of the period chosen for
  // the venue instead of naming a number of months.
  const months = useQuery(retentionQuery).data?.effectiveMonths;
  return (
    <div className="stack">
      <p>
        L'accesso al pannello si toglie SUBITO. L'account e i suoi dati vengono cancellati dopo 30 giorni:
        fino ad allora puoi annullare da qui. La persona riceve un'email che glielo dice.
      </p>
      <p>
        Se ti serve solo sospenderlo per un po', spegni l'interruttore «Account attivo» accanto al suo nome:
        si riaccende quando vuoi.
      </p>
      <p>
        Restano le comande che ha preso — sono la contabilità del locale — e l'attribuzione a lui scade da
        sola {months ? `dopo ${pluralize(months, 'mese', 'mesi')}` : 'dopo il periodo scelto per il locale'}.
      </p>
    </div>
  );
}
