/*
 * Shows one staff member in a sheet where the switch, the role select and the deletion buttons
 * write straight away, with no save step. Three actions do the writing; they share one way of
 * building their options, and their errors are merged into a single line at the top. The scheduled
 * deletion date picks what the lower part offers: a question to start a removal while there is no
 * date, or the date and a button to cancel it once there is one.
 */
import { useAuth } from '../../core/session/staffSession';
import { formatDateIt } from '../../core/text/dates';
import { FailureLine } from '../../ui/reading/FailureLine';
import { Field, SwitchField } from '../../ui/fields/Field';
import { combineActions } from '../../ui/writing/useAction';
import { MemberRoleSelect } from '../../venue/team/MemberRoleSelect';
import type { StaffMember, StaffRole } from '../../venue/team/teamModel';
import { useMemberChange, useMemberRemoval, useRemovalCancelling } from '../../venue/team/useMembers';
import { MobileButton } from '../MobileButton';
import { hapticOutcome } from '../outcomes';
import { MobileSheet } from '../MobileSheet';
import { RemovalQuestion } from '../RemovalQuestion';

interface MobileMemberSheetProps {
  member: StaffMember;
  roles: readonly StaffRole[];
  onClose: () => void;
}

export function MobileMemberSheet({ member, roles, onClose }: MobileMemberSheetProps) {
  // Taken from the prop and not copied into state, so the switch moves only when the parent passes
  // a changed member.
  const { email, active, deletionScheduledFor } = member;
  // Guards both deletion blocks. The switch and the role select don't depend on it.
  const mayDelete = useAuth().hasPermission('STAFF_DELETE');
  // Gives the three hooks the same onClose, so that they differ only in their failure text.
  const telling = (failed: string) => hapticOutcome(failed, onClose);
  const change = useMemberChange(member, telling('Aggiornamento non riuscito. Riprova.'));
  const removal = useMemberRemoval(member, telling("Eliminazione dell'account non riuscita. Riprova."));
  const cancelling = useRemovalCancelling(member, telling('Annullamento non riuscito. Riprova.'));

  // The merged busy goes to the sheet as a whole. The controls look at their own action instead,
  // so that "Annullamento…" appears for a cancelling and not while the role is being changed.
  const { busy, error } = combineActions(change, removal, cancelling);

  // A set deletion date locks the switch but not the role select. The two deletion blocks test the
  // same date in opposite ways, so they can't show together.
  return (
    <MobileSheet open title={email} busy={busy} onClose={onClose}>
      <FailureLine>{error}</FailureLine>
      <SwitchField
        label="Account attivo"
        hint="Disattivalo per togliere temporaneamente l’accesso, senza eliminarlo."
        checked={active}
        disabled={change.busy || Boolean(deletionScheduledFor)}
        onChange={(on) => void change.run({ active: on })}
      />
      <Field label="Ruolo">
        {(attributes) => (
          <MemberRoleSelect
            {...attributes}
            member={member}
            roles={roles}
            busy={change.busy}
            onChoose={(id) => change.run({ roleId: id })}
          />
        )}
      </Field>
      {mayDelete && deletionScheduledFor && (
        <>
          <p>
            Accesso già tolto. L’account di <b>{email}</b> verrà cancellato dal{' '}
            <b>{formatDateIt(deletionScheduledFor)}</b>: fino ad allora puoi annullare. Annullare non gli ridà
            l’accesso, che resta sospeso finché non lo riattivi.
          </p>
          <MobileButton variant="secondary" disabled={cancelling.busy} onClick={() => void cancelling.run()}>
            {cancelling.busy ? 'Annullamento…' : 'Annulla cancellazione'}
          </MobileButton>
        </>
      )}
      {mayDelete && !deletionScheduledFor && (
        <RemovalQuestion
          label="Elimina account"
          busy={removal.busy}
          onRemove={() => void removal.run()}
          question={
            <>
              <b>{email}</b> perde subito l’accesso. L’account e i suoi dati vengono cancellati dopo 30
              giorni: fino ad allora puoi annullare da qui, e la persona riceve un’email che glielo dice.
            </>
          }
        />
      )}
    </MobileSheet>
  );
}
