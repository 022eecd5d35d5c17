/*
 * Offers a button that opens a sheet with the invitation form, and mounts that form only once the
 * team's roles are known. The form hands its input to the invitation hook and, when the send
 * resolves to a truthy value, calls back to close the sheet. Any other result leaves the sheet
 * open, with the hook's error above the submit button.
 */
import { useState } from 'react';
import { FailureLine } from '../../ui/reading/FailureLine';
import { Form } from '../../ui/fields/Form';
import { InvitationFields } from '../../venue/team/InvitationFields';
import type { StaffRole } from '../../venue/team/teamModel';
import { useInvitation } from '../../venue/team/useInvitation';
import { useTeam } from '../../venue/team/useTeam';
import { MobileButton } from '../MobileButton';
import { IN_PLACE, withHaptics } from '../outcomes';
import { MobileSheet } from '../MobileSheet';

/** Placed in the top bar, so that it is in reach however large the team is. */
export function MobileInviteButton() {
  // Undefined until the team has been read, which keeps the button disabled. An empty list is
  // truthy, so a venue without roles can still open the sheet.
  const roles = useTeam().data?.roles;
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <button type="button" className="button button--main" disabled={!roles} onClick={() => setOpen(true)}>
        Invita
      </button>
      <MobileSheet open={isOpen} title="Invita un collaboratore" onClose={close}>
        {roles && <InvitationForm roles={roles} onSent={close} />}
      </MobileSheet>
    </>
  );
}

/**
 * Needs roles that are already loaded. With an empty list, submit stays locked and the last line
 * tells why.
 */
function InvitationForm({ roles, onSent }: { roles: StaffRole[]; onSent: () => void }) {
  // IN_PLACE is spread first, so the texts written here win over keys of the same name.
  const invitation = useInvitation(roles, {
    ...IN_PLACE,
    failed: "Invio dell'invito non riuscito.",
    incomplete: 'Email e ruolo sono obbligatori.',
    done: 'Invito inviato via email.',
  });

  return (
    <Form
      className="stack"
      noValidate
      onSubmit={async () => (await withHaptics(invitation.send())) && onSent()}
    >
      <p className="help">Link di attivazione via email, valido 72 ore.</p>
      <InvitationFields invitation={invitation} roles={roles} prompt="Scegli un ruolo…" />
      <FailureLine>{invitation.error}</FailureLine>
      <MobileButton type="submit" size="hot" block disabled={invitation.busy || roles.length === 0}>
        {invitation.busy ? 'Invio…' : 'Invia invito'}
      </MobileButton>
      {roles.length === 0 && <p className="help">Crea prima almeno un ruolo.</p>}
    </Form>
  );
}
