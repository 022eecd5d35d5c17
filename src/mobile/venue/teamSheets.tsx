/*
 * Holds two sheets, one for a role and one for a staff member, that close themselves after a
 * successful write. Both wrap their actions in the same helper, which waits for the outcome and
 * calls onClose only if it is truthy; otherwise the sheet stays open and the merged error is
 * shown. They differ in when they write: the role sheet gathers edits in a draft until its button
 * is pressed, while the member sheet sends each change at once.
 */
import { useState } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { formatDateIt } from '../../core/text/dates';
import { FailureLine } from '../../ui/FailureLine';
import { SelectField, SwitchField, TextField } from '../../ui/fields/Field';
import { together } from '../../ui/useAction';
import { PermissionChecklist, RoleOptions } from '../../venue/team/teamFields';
import type { PermissionInfo, RoleDraft, StaffMember, StaffRole } from '../../venue/team/teamModel';
import {
  useAccountDeletion,
  useDeletionCancelling,
  useMemberChange,
  useRoleRemoval,
  useRoleSaving,
} from '../../venue/team/useTeam';
import { RemovalQuestion } from '../RemovalQuestion';
import { MobileButton } from '../MobileButton';
import { IN_PLACE } from '../mobileErrors';
import { MobileSheet } from '../MobileSheet';
import { withFeedback } from './withFeedback';

/**
 * Works in two steps: the first call fixes onClose, the second takes the promise of an action that
 * is already running. The helper therefore starts nothing itself; run() does, before finish is
 * entered.
 */
const closeAfter = (onClose: () => void) => async (running: Promise<boolean>) => {
  // A falsy outcome skips onClose and keeps the input on screen. Nothing is caught here, so a
  // rejection would pass to the caller with the sheet still open.
  if (await withFeedback(running)) onClose();
};

interface MobileRoleSheetProps {
  role: RoleDraft;
  permissions: readonly PermissionInfo[];
  onClose: () => void;
}

export function MobileRoleSheet({ role, permissions, onClose }: MobileRoleSheetProps) {
  // Undefined for a role that isn't stored yet, which switches title and button text and leaves
  // out the removal.
  const { id } = role;
  // Edits go to this copy, taken on mount, so closing the sheet without saving leaves the parent's
  // role untouched.
  const [draft, setDraft] = useState(role);
  // The failure text follows the spread, so it wins over one in IN_PLACE. The removal below does
  // the same.
  const saving = useRoleSaving({ ...IN_PLACE, failed: 'Salvataggio non riuscito. Riprova.' });
  const removal = useRoleRemoval({ ...IN_PLACE, failed: 'Eliminazione non riuscita. Riprova.' });
  const finish = closeAfter(onClose);
  // Counted from the draft, so both the help text and the lock on the button follow each tick.
  const count = draft.permissionCodes.length;
  const label = id === undefined ? 'Crea ruolo' : 'Salva modifiche';

  // Saving needs a name and at least one permission: a name of three spaces trims to nothing and
  // keeps the button disabled, as does a count of 0. The trim serves only this test, and the draft
  // is sent with the name as typed. Either running action locks the button too, so a save can't be
  // started during a removal.
  return (
    <MobileSheet
      open
      title={id === undefined ? 'Nuovo ruolo' : `Modifica «${role.name}»`}
      onClose={onClose}
      footer={
        <div className="stack">
          <FailureLine>{together(saving, removal).error}</FailureLine>
          <MobileButton
            size="hot"
            block
            disabled={saving.busy || removal.busy || !draft.name.trim() || count === 0}
            onClick={() => finish(saving.run(draft))}
          >
            {saving.busy ? 'Salvataggio…' : label}
          </MobileButton>
        </div>
      }
    >
      <TextField
        label="Nome del ruolo"
        placeholder="Es. Sala, Cucina, Social"
        value={draft.name}
        onChange={(name) => setDraft({ ...draft, name })}
      />
      <p className="help">{count} permessi selezionati</p>
      <PermissionChecklist
        brief
        permissions={permissions}
        selected={draft.permissionCodes}
        onChange={(permissionCodes) => setDraft({ ...draft, permissionCodes })}
      />
      {id !== undefined && (
        <RemovalQuestion
          label="Elimina ruolo"
          question="Eliminare questo ruolo? I membri che lo usano non potranno più accedere."
          busy={removal.busy}
          onRemove={() => void finish(removal.run(id))}
        />
      )}
    </MobileSheet>
  );
}

interface MobileMemberSheetProps {
  member: StaffMember;
  roles: readonly StaffRole[];
  onClose: () => void;
}

export function MobileMemberSheet({ member, roles, onClose }: MobileMemberSheetProps) {
  // All four are read straight from the prop, so the controls show the member as stored and not
  // the choice just made.
  const { email, active, roleId, deletionScheduledFor } = member;
  // Without this permission neither deletion block is drawn; the switch and the role select stay.
  const mayDelete = useAuth().hasPermission('STAFF_DELETE');
  const telling = (failed: string) => ({ ...IN_PLACE, failed });
  const change = useMemberChange(member, telling('Aggiornamento non riuscito. Riprova.'));
  const deletion = useAccountDeletion(member, telling("Eliminazione dell'account non riuscita. Riprova."));
  const cancelling = useDeletionCancelling(member, telling('Annullamento non riuscito. Riprova.'));
  // Shared by the four handlers below, so a change of role closes the sheet just as a deletion
  // does.
  const finish = closeAfter(onClose);

  // The extra "—" option covers a role that isn't in the list: with roleId 7 and roles 1 and 2,
  // the select would have no option for its value. It disappears once the id is found. The chosen
  // value goes through Number, as the change expects a numeric id and not text. A scheduled
  // deletion locks the switch and swaps the removal question for the button that cancels it.
  return (
    <MobileSheet open title={email} onClose={onClose}>
      <FailureLine>{together(change, deletion, cancelling).error}</FailureLine>
      <SwitchField
        label="Account attivo"
        hint="Disattivalo per togliere temporaneamente l’accesso, senza eliminarlo."
        checked={active}
        disabled={change.busy || Boolean(deletionScheduledFor)}
        onChange={(on) => finish(change.run({ active: on }))}
      />
      <SelectField
        label="Ruolo"
        value={roleId ?? ''}
        disabled={change.busy}
        onChange={(id) => finish(change.run({ roleId: Number(id) }))}
      >
        {!roles.some(({ id }) => id === roleId) && <option value={roleId ?? ''}>—</option>}
        <RoleOptions roles={roles} />
      </SelectField>
      {mayDelete && deletionScheduledFor && (
        <>
          <p>
            Accesso già tolto. L’account di <b>{email}</b> verrà cancellato dal{' '}
            <b>{formatDateIt(deletionScheduledFor)}</b>: fino ad allora puoi annullare. Annullare non gli ridà
            l’accesso, che resta sospeso finché non lo riattivi.
          </p>
          <MobileButton
            variant="secondary"
            disabled={cancelling.busy}
            onClick={() => finish(cancelling.run())}
          >
            {cancelling.busy ? 'Annullamento…' : 'Annulla cancellazione'}
          </MobileButton>
        </>
      )}
      {mayDelete && !deletionScheduledFor && (
        <RemovalQuestion
          label="Elimina account"
          busy={deletion.busy}
          onRemove={() => finish(deletion.run())}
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
