/*
 * Offers a button that opens a dialog for inviting a member. The roles come from the team's data,
 * and the button stays disabled until they are there. The dialog is only mounted while it is open,
 * so its component state is dropped on closing.
 */
import { useState } from 'react';
import { FormDialog } from '../../ui/forms/FormDialog';
import { InvitationFields } from './InvitationFields';
import type { StaffRole } from './teamModel';
import { useInvitation } from './useInvitation';
import { useTeam } from './useTeam';

/** Placed above the team, so that it is easy to reach however large the team is. */
export function InviteButton({ look = 'button--main' }: { look?: string }) {
  const roles = useTeam().data?.roles;
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <button type="button" className={`button ${look}`} disabled={!roles} onClick={() => setOpen(true)}>
        Invita un collaboratore
      </button>
      {isOpen && roles && <InviteDialog roles={roles} onClose={() => setOpen(false)} />}
    </>
  );
}

function InviteDialog({ roles, onClose }: { roles: readonly StaffRole[]; onClose: () => void }) {
  // The first role is preselected. With an empty list there is none, and the dialog is marked as
  // incomplete and asks for a role to be created first.
  const invitation = useInvitation(roles, {
    failed: 'Invito fallito',
    incomplete: 'Email e ruolo obbligatori',
    done: "Invito inviato. Il destinatario riceverà un'email con il link.",
    fallbackRoleId: roles[0]?.id,
  });

  // The save function has to come after the spread, so that nothing in the invitation replaces it.
  // The dialog only closes if send() yields a truthy result; otherwise it stays open with its
  // input.
  return (
    <FormDialog
      title="Invita un collaboratore"
      form={{ ...invitation, save: async () => (await invitation.send()) && onClose() }}
      saveLabel="Invia invito"
      busyLabel="Invio…"
      isIncomplete={roles.length === 0}
      onClose={onClose}
    >
      <p className="help">Invio email con link di attivazione (72 ore). Il titolare non va invitato.</p>
      <InvitationFields invitation={invitation} roles={roles} />
      {roles.length === 0 && <p className="help">Crea prima almeno un ruolo.</p>}
    </FormDialog>
  );
}
