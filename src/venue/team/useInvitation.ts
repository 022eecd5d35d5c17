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

/** The refusals that are about the address: it is no address, it has an account, or it was invited before. */
const ABOUT_THE_ADDRESS = [400, 409];

const BEING_ERASED =
  'Questo account è in cancellazione: non serve un invito. Tra i membri del team premi «Annulla cancellazione», poi riattivalo.';

const folded = (email: string) => email.trim().toLowerCase();

interface InvitationOptions extends Telling {
  /** Said at the field that is still empty. */
  incomplete: string;
  /** Stands in while no role is chosen, or the chosen one has been deleted. */
  fallbackRoleId?: number;
  done?: string;
}

/** Invites a colleague by mail, with the role that he will have. */
export function useInvitation(roles: readonly StaffRole[], options: InvitationOptions) {
  const { incomplete, fallbackRoleId, ...telling } = options;
  const [email, typeEmail] = useState('');
  /** The next colleague often gets the same role, and the dialog has closed by then. */
  const [chosen, keepRole] = useSessionState('invited-role', '', () => false);
  const chooseRole = (id: string) => keepRole(() => id);
  const roleId = roles.find(({ id }) => id === Number(chosen))?.id ?? fallbackRoleId;
  const client = useQueryClient();
  const isBeingErased = (address: string) =>
    client
      .getQueryData(staffQuery.queryKey)
      ?.some((member) => member.deletionScheduledFor && folded(member.email) === folded(address));

  // Read here too, so that an invitation whose answer is lost can be told from earlier ones.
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
    /** What is said at the address isn't said again. */
    error: errors.email ? undefined : sending.error,
    send: async () => check() && sending.run(),
  };
}

export type Invitation = ReturnType<typeof useInvitation>;
