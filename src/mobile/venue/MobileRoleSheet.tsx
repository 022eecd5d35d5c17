/*
 * Edits a new or a saved role in a sheet. Name and permissions collect in a local draft, which is
 * checked and sent by the button in the footer; a removal leaves the draft aside and needs only
 * the saved id. Both actions receive onClose with their failure text, and their merged error
 * stands above the button.
 */
import { useState } from 'react';
import { pluralize } from '../../core/text/values';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { combineActions } from '../../ui/writing/useAction';
import { PermissionChecklist } from '../../venue/team/PermissionChecklist';
import { roleProblems, type PermissionInfo, type RoleDraft } from '../../venue/team/teamModel';
import { useRoleRemoval, useRoleSaving } from '../../venue/team/useRoles';
import { MobileButton } from '../MobileButton';
import { hapticOutcome } from '../outcomes';
import { MobileSheet } from '../MobileSheet';
import { RemovalQuestion } from '../RemovalQuestion';

interface MobileRoleSheetProps {
  role: RoleDraft;
  permissions: readonly PermissionInfo[];
  onClose: () => void;
}

export function MobileRoleSheet({ role, permissions, onClose }: MobileRoleSheetProps) {
  // Undefined means that the role isn't stored yet: title and button speak of creating, and the
  // removal question is left out.
  const id = role.saved?.id;
  // The prop is read on mount only. To edit another role the parent has to mount the sheet anew,
  // or the old draft stays.
  const [draft, setDraft] = useState(role);
  const saving = useRoleSaving(hapticOutcome('Salvataggio non riuscito. Riprova.', onClose));
  const removal = useRoleRemoval(hapticOutcome('Eliminazione non riuscita. Riprova.', onClose));
  const { busy, error } = combineActions(saving, removal);
  // Checks the draft and not the prop, so that messages follow each edit.
  const { errors, check } = useFieldErrors(roleProblems(draft));
  const count = draft.permissionCodes.length;
  const label = id === undefined ? 'Crea ruolo' : 'Salva modifiche';

  // The title uses the name from the prop, so it stays put while a new one is typed. A running
  // removal also locks the save button, as busy covers both actions. In data-invalid, the && turns
  // a message into a plain true and leaves a missing one undefined, which omits the attribute.
  return (
    <MobileSheet
      open
      title={id === undefined ? 'Nuovo ruolo' : `Modifica «${role.name}»`}
      busy={busy}
      onClose={onClose}
      footer={
        <div className="stack">
          <FailureLine>{error}</FailureLine>
          <MobileButton size="hot" block disabled={busy} onClick={() => check() && void saving.run(draft)}>
            {saving.busy ? 'Salvataggio…' : label}
          </MobileButton>
        </div>
      }
    >
      <TextField
        label="Nome del ruolo"
        placeholder="Es. Sala, Cucina, Social"
        error={errors.name}
        value={draft.name}
        onChange={(name) => setDraft({ ...draft, name })}
      />
      {role.summary && <p>{role.summary}</p>}
      <p className="help">{pluralize(count, 'permesso selezionato', 'permessi selezionati')}</p>
      <FieldError>{errors.codes}</FieldError>
      <div className="stack" data-invalid={errors.codes && true}>
        <PermissionChecklist
          brief
          permissions={permissions}
          selected={draft.permissionCodes}
          onChange={(permissionCodes) => setDraft({ ...draft, permissionCodes })}
        />
      </div>
      {id !== undefined && (
        <RemovalQuestion
          label="Elimina ruolo"
          question="Eliminare questo ruolo? I membri che lo usano non potranno più accedere."
          busy={removal.busy}
          onRemove={() => void removal.run(id)}
        />
      )}
    </MobileSheet>
  );
}
