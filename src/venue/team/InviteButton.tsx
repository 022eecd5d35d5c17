import { useState } from 'react';
import { Dialog } from '../../ui/dialogs/Dialog';
import { InvitationFields } from './InvitationFields';
import type { StaffRole } from './teamModel';
import { useInvitation } from './useInvitation';
import { useTeam } from './useTeam';

/** Stands above the team, so that it is at hand however large that is. */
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
  const invitation = useInvitation(roles, {
    failed: 'Invito fallito',
    incomplete: 'Email e ruolo obbligatori',
    done: "Invito inviato. Il destinatario riceverà un'email con il link.",
    fallbackRoleId: roles[0]?.id,
  });

  return (
    <Dialog
      title="Invita un collaboratore"
      onClose={onClose}
      busy={invitation.busy}
      error={invitation.error}
      onSubmit={async () => (await invitation.send()) && onClose()}
      actions={
        <>
          <button type="button" className="button" onClick={onClose}>
            Annulla
          </button>
          <button type="submit" className="button button--main" disabled={roles.length === 0}>
            Invia invito
          </button>
        </>
      }
    >
      <p className="help">Invio email con link di attivazione (72 ore). Il titolare non va invitato.</p>
      <InvitationFields invitation={invitation} roles={roles} />
      {roles.length === 0 && <p className="help">Crea prima almeno un ruolo.</p>}
    </Dialog>
  );
}
