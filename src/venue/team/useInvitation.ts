import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { errorStatus } from '../../core/http/errors';
import { isEmailAddress } from '../../core/text/values';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useSessionState } from '../../ui/forms/useSessionState';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { useAction } from '../../ui/writing/useAction';
import { invitesQuery, sendStaffInvite, staffQuery } from './teamApi';
import type { StaffRole, StaffInvite } from './teamModel';
import type { Telling } from './useTeam';

/** Errors about the address: it is invalid, already has an account, or was already invited. */
const ABOUT_THE_ADDRESS = [400, 409];

const BEING_ERASED =
  'Questo account è in cancellazione: non serve un invito. Tra i membri del team premi «Annulla cancellazione», poi riattivalo.';

const folded = (email: string) => email.trim().toLowerCase();

interface InvitationOptions extends Telling {
  /** The error message for an empty field. */
  incomplete: string;
  /** Used while no role is selected, or if the selected one was deleted. */
  fallbackRoleId?: number;
  done?: string;
}

/** Invites a colleague by email, and gives them a role. */
export function useInvitation(roles: readonly StaffRole[], options: InvitationOptions) {
  const { incomplete, fallbackRoleId, ...telling } = options;
  const [email, typeEmail] = useState('');
  /** Remembered after the dialog has closed, because the next colleague often gets the same role. */
  const [chosen, keepRole] = useSessionState('invited-role', '', () => false);
  const chooseRole = (id: string) => keepRole(() => id);
  const roleId = roles.find(({ id }) => id === Number(chosen))?.id ?? fallbackRoleId;
  const client = useQueryClient();
  const isBeingErased = (address: string) =>
    client
      .getQueryData(staffQuery.queryKey)
      ?.some((member) => member.deletionScheduledFor && folded(member.email) === folded(address));

  // Read the invitations here, too: after a lost answer, a new invitation can only be told from older ones this way.
  useQuery(invitesQuery);

  const hasEmail = email.trim() !== '';
  const { errors, check, refuse, reset } = useFieldErrors({
    email: !hasEmail ? incomplete : !isEmailAddress(email) && 'Scrivi un indirizzo email valido.',
    role: hasEmail && roleId === undefined && incomplete,
  });

  const sendOnce = useSendOnce();
  const isInvited = {
    list: invitesQuery,
    key: folded(email),
    matches: (invite: StaffInvite) => folded(invite.email) === folded(email),
  };
  const sending = useAction(() => sendOnce(() => sendStaffInvite(email, Number(roleId)), isInvited), {
    ...telling,
    ifUnconfirmed:
      "Non sappiamo se l'invito è partito. Puoi premere di nuovo: se c'è già, non ne parte un altro.",
    refresh: [invitesQuery.queryKey],
    inPlace: true,
    onFailed: (message, error) =>
      ABOUT_THE_ADDRESS.includes(errorStatus(error) ?? 0) &&
      refuse({ email: isBeingErased(email) ? BEING_ERASED : message }),
    onDone: () => typeEmail(''),
  });

  return {
    email,
    setEmail(typed: string): void {
      reset();
      typeEmail(typed);
    },
    roleId,
    chooseRole,
    errors,
    busy: sending.busy,
    /** Undefined if the error is already shown at the address field. */
    error: errors.email ? undefined : sending.error,
    send: async () => check() && sending.run(),
  };
}

export type Invitation = ReturnType<typeof useInvitation>;
