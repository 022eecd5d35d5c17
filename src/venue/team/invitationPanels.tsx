/*
 * Renders the form that invites a colleague and the list of invitations not yet accepted, where
 * each can be resent or revoked. The form reports through a banner that its caller owns, and calls
 * `onPending` when the invitation went out, was lost track of, or met a 409. The list has a banner
 * of its own and shares it with its rows, so a message outlives the row it is about. Its data
 * comes from the query cache, which a revocation edits directly.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState, type FormEvent } from 'react';
import { errorStatus } from '../../core/http/errors';
import { formatDateTimeIt } from '../../core/text/dates';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { useAction } from '../../ui/useAction';
import { OutcomeBanner, useBanner, type Banner } from './banners';
import { invitesQuery, resendInvite, revokeInvite } from './teamApi';
import { InvitationFields } from './teamFields';
import type { StaffInvite, StaffRole } from './teamModel';
import { INVITE_NOT_KNOWN, useInvitation } from './useTeam';

interface InvitationPanelProps {
  roles: readonly StaffRole[];
  banner: Banner;
  /** An invitation is pending now, or was so already. */
  onPending: () => void;
}

/**
 * One message covers both fields, because the form checks only whether the invitation is complete.
 * It is shown at the email field.
 */
const INCOMPLETE = 'Email e ruolo obbligatori';

export function InvitationPanel({ roles, banner, onPending }: InvitationPanelProps) {
  // The message is shown for every failure passed here. A 409 also counts as pending: the
  // invitation exists already, so the caller should hear of it just as after a success.
  function onFailed(message: string, error: unknown): void {
    banner.fail(message);
    if (errorStatus(error) === 409) onPending();
  }
  // The first role is chosen beforehand, since this form passes no `prompt` to `InvitationFields`
  // and so has no blank option. Without roles the ID is undefined, and the submit button is
  // disabled.
  const invitation = useInvitation(
    roles,
    { failed: 'Invito fallito', ifLost: { say: INVITE_NOT_KNOWN, onLost: onPending }, onFailed },
    roles[0]?.id,
  );
  const { errors, check } = useFieldErrors({ email: !invitation.isComplete && INCOMPLETE });

  // The order matters: `check` stops an incomplete form before `track` clears the last outcome and
  // sends the request. `onPending` follows only if the request worked; failures reach it through
  // the handlers given to `useInvitation`.
  async function send(event: FormEvent): Promise<void> {
    event.preventDefault();
    const done = "Invito inviato. Il destinatario riceverà un'email con il link.";
    if (check() && (await banner.track(invitation.sending.run, done))) onPending();
  }

  // `noValidate` turns off the browser's own check of the email field, so that submitting reaches
  // `send` and its messages.
  return (
    <AdminCollapsiblePanel
      title="Invita un collaboratore"
      subtitle="Invio email con link di attivazione (72 ore). Il titolare non va invitato."
      count={roles.length}
      countAriaLabel={`${roles.length} ruoli disponibili per l'invito`}
    >
      <form className="stack" noValidate onSubmit={send}>
        <InvitationFields invitation={invitation} roles={roles} errors={errors} />
        <div className="cluster">
          <button
            type="submit"
            className="button button--main"
            disabled={roles.length === 0 || invitation.sending.busy}
          >
            Invia invito
          </button>
          {roles.length === 0 && <p className="help">Crea prima almeno un ruolo.</p>}
        </div>
      </form>
    </AdminCollapsiblePanel>
  );
}

/** Opens by itself when it has invitations, and again with each new `reloadKey`; in between the owner decides. */
export function PendingInvitesPanel({ reloadKey }: { reloadKey: number }) {
  const { data: invites, isError } = useQuery(invitesQuery);
  const [choice, setChoice] = useState<{ reloadKey: number; open: boolean }>();
  const banner = useBanner();
  // After a failed refetch the query can hold old invitations and an error together. The panel
  // disappears then too, rather than offer actions on a stale list.
  if (!invites || isError) return null;
  // The outcome counts as well: when the last invitation is revoked the list is empty, yet the
  // panel must stay open to show the message.
  const byItself = invites.length > 0 || banner.outcome !== undefined;

  // A choice is valid only for the key under which it was made. If the owner closes the panel at
  // key 1, the stored choice no longer matches at key 2, and `byItself` decides again without an
  // effect to reset it.
  return (
    <AdminCollapsiblePanel
      title="Inviti in attesa"
      subtitle="Inviti mandati e non ancora accettati: puoi rimandarli o revocarli."
      count={invites.length}
      countAriaLabel={`${invites.length} inviti in attesa`}
      open={choice?.reloadKey === reloadKey ? choice.open : byItself}
      onOpenChange={(open) => setChoice({ reloadKey, open })}
    >
      <div className="stack">
        <OutcomeBanner banner={banner} />
        {invites.length === 0 ? (
          <p className="soft">Nessun invito in attesa.</p>
        ) : (
          <ul className="records">
            {invites.map((invite) => (
              <InviteRow key={invite.id} invite={invite} banner={banner} />
            ))}
          </ul>
        )}
      </div>
    </AdminCollapsiblePanel>
  );
}

function InviteRow({
  invite: { id, email, roleName, expiresAt },
  banner,
}: {
  invite: StaffInvite;
  banner: Banner;
}) {
  const client = useQueryClient();
  const confirm = useConfirm();
  // Both actions fail alike: they use the panel's banner and name the invitations query as the one
  // to refresh.
  const telling = { ifLost: INVITE_NOT_KNOWN, onFailed: banner.fail, refresh: [invitesQuery.queryKey] };
  const resending = useAction(() => resendInvite(id), { failed: 'Rinvio non riuscito', ...telling });
  const revoking = useAction(
    async () => {
      await revokeInvite(id);
      // Takes the row out at once, after the server has accepted the revocation. If nothing is
      // cached, the updater returns undefined and the cache stays as it is.
      client.setQueryData(invitesQuery.queryKey, (invites) => invites?.filter((other) => other.id !== id));
    },
    { failed: 'Revoca non riuscita', ...telling },
  );
  // Either action disables both buttons of this row, so an invitation can't be resent while it is
  // being revoked. Other rows stay usable.
  const busy = resending.busy || revoking.busy;
  const revoke = () =>
    confirm(
      {
        title: `Revocare l'invito a ${email}?`,
        text: 'Il link che ha ricevuto smette di funzionare.',
        confirm: 'Revoca l’invito',
      },
      () => banner.track(revoking.run, `Invito a ${email} revocato.`),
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
          onClick={() =>
            banner.track(resending.run, `Invito rimandato a ${email}. Il link precedente non funziona più.`)
          }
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
