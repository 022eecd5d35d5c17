/*
 * Shows the open invitations, each with buttons to send it again or revoke it. Each row runs its
 * two requests through useAction, which also gets a check against the invitation list, to tell
 * whether a request took effect although its answer was lost. Both name that list as the one to
 * refresh.
 */
import { useQueryClient } from '@tanstack/react-query';
import { formatDateTimeIt } from '../../core/text/dates';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { invitesQuery, resendInvite, revokeInvite } from './teamApi';
import type { StaffInvite } from './teamModel';

/** Lists the pending invitations, which can be sent again or revoked. */
export const PendingInvites = ({ invites }: { invites: readonly StaffInvite[] }) =>
  invites.length === 0 ? (
    <p className="soft">Nessun invito in attesa.</p>
  ) : (
    <ul className="records">
      {invites.map((invite) => (
        <InviteRow key={invite.id} invite={invite} />
      ))}
    </ul>
  );

function InviteRow({ invite: { id, email, roleName, expiresAt } }: { invite: StaffInvite }) {
  const client = useQueryClient();
  const confirm = useConfirm();
  const refresh = [invitesQuery.queryKey];
  // Looks for this invitation by its id and applies a further condition to the entry found, so
  // each action can state what its success looks like in the list.
  const isInList = (matches: (invite: StaffInvite) => boolean) =>
    confirmedBy(invitesQuery, (invites) => invites.some((invite) => invite.id === id && matches(invite)))(
      client,
    );

  const resending = useAction(() => resendInvite(id), {
    failed: 'Rinvio non riuscito',
    done: `Invito rimandato a ${email}. Il link precedente non funziona più.`,
    // Sending again is recognised by a new expiry date. The entry from the list is compared with
    // the date this row was rendered with.
    isDone: () => isInList((now) => now.expiresAt !== expiresAt),
    refresh,
  });
  const revoking = useAction(
    async (): Promise<void> => {
      await revokeInvite(id);
      // Runs only after the server has revoked the invitation, and takes the row away without
      // waiting for the list to be read again. If no list is cached, the updater returns undefined
      // and the cache stays as it is.
      client.setQueryData(invitesQuery.queryKey, (invites) => invites?.filter((other) => other.id !== id));
    },
    {
      failed: 'Revoca non riuscita',
      done: `Invito a ${email} revocato.`,
      // Revoking removes the entry, so here success means that the id is gone, whatever its expiry
      // date.
      isDone: async () => !(await isInList(() => true)),
      refresh,
    },
  );
  // Either request locks both buttons, so an invitation can't be revoked from this row while it is
  // being sent again.
  const busy = resending.busy || revoking.busy;
  const revoke = () =>
    confirm(
      {
        title: `Revocare l'invito a ${email}?`,
        text: 'Il link che ha ricevuto smette di funzionare.',
        confirm: "Revoca l'invito",
      },
      revoking.run,
    );

  return (
    <li className="record">
      <div className="record__main">
        <span className="record__title">{email}</span>
        <span className="record__detail">
          Ruolo: {roleName || '—'} · Scade il {formatDateTimeIt(expiresAt)}
        </span>
      </div>
      <div className="record__actions">
        <button
          type="button"
          className="button button--line button--small"
          disabled={busy}
          onClick={() => void resending.run()}
        >
          Rimanda
        </button>
        <button
          type="button"
          className="button button--plain button--danger button--small"
          disabled={busy}
          onClick={revoke}
        >
          Revoca
        </button>
      </div>
    </li>
  );
}
