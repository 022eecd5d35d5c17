import { useQuery } from '@tanstack/react-query';
import { useState, type ReactNode } from 'react';
import { formatDateIt } from '../../core/text/dates';
import { counted } from '../../core/text/values';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import { SwitchField } from '../../ui/fields/Field';
import type { Banner } from './banners';
import { retentionQuery } from './teamApi';
import { RoleOptions } from './teamFields';
import type { MemberChange, StaffMember, StaffRole } from './teamModel';
import { useAccountDeletion, useDeletionCancelling, useMemberChange } from './useTeam';

interface MemberControlsProps {
  member: StaffMember;
  roles: readonly StaffRole[];
  busy: boolean;
  onChange: (change: MemberChange) => void;
  switchLabel?: string;
  children?: ReactNode;
}

/** A member with his switch and his role. Both show what is stored, so a refused change leaves them as they were. */
export function MemberControls({
  member,
  roles,
  busy,
  onChange,
  switchLabel = 'Account attivo',
  children,
}: MemberControlsProps) {
  const { email, active, roleId, deletionScheduledFor } = member;
  const state = active ? 'Attivo' : 'Disattivato';
  return (
    <li className="record team-member">
      <div className="record__main">
        <span className="record__title">{email}</span>
        {deletionScheduledFor ? (
          <span className="state state--danger">
            Accesso tolto · account cancellato dal {formatDateIt(deletionScheduledFor)}
          </span>
        ) : (
          <span className={active ? 'state state--success' : 'state'}>{state}</span>
        )}
      </div>
      <SwitchField
        label={switchLabel}
        checked={active}
        disabled={busy || Boolean(deletionScheduledFor)}
        onChange={(on) => onChange({ active: on })}
      />
      <select
        className="input"
        aria-label={`Ruolo di ${email}`}
        value={roleId ?? ''}
        disabled={busy}
        onChange={({ target }) => onChange({ roleId: Number(target.value) })}
      >
        {!roles.some(({ id }) => id === roleId) && <option value={roleId ?? ''}>—</option>}
        <RoleOptions roles={roles} />
      </select>
      {children}
    </li>
  );
}

interface StaffMemberRowProps {
  member: StaffMember;
  roles: readonly StaffRole[];
  banner: Banner;
  mayDelete?: boolean;
}

export function StaffMemberRow({ member, roles, banner, mayDelete = false }: StaffMemberRowProps) {
  const change = useMemberChange(member, { failed: 'Aggiornamento fallito', onFailed: banner.fail });
  return (
    <MemberControls
      member={member}
      roles={roles}
      busy={change.busy}
      onChange={(fields) => banner.track(() => change.run(fields))}
    >
      {mayDelete && <AccountDeletion member={member} banner={banner} />}
    </MemberControls>
  );
}

function AccountDeletion({ member, banner }: Pick<StaffMemberRowProps, 'member' | 'banner'>) {
  const { email } = member;
  const [isAsking, setIsAsking] = useState(false);
  const cancelling = useDeletionCancelling(member, {
    failed: 'Annullamento non riuscito. Riprova.',
    onFailed: banner.fail,
  });
  const deletion = useAccountDeletion(member, {
    failed: "Errore nell'eliminazione dell'account. Riprova.",
    inPlace: true,
    onDone(day) {
      setIsAsking(false);
      const until = day
        ? ` L'account verrà cancellato dal ${formatDateIt(day)}: fino ad allora puoi annullare.`
        : '';
      banner.succeed(`${email} non ha più accesso.${until}`);
    },
  });
  const cancelled = `Cancellazione di ${email} annullata. L'account resta disattivato: riattivalo con «Account attivo» quando vuoi.`;

  return (
    <>
      {member.deletionScheduledFor ? (
        <button
          type="button"
          className="button button--line button--small"
          title="Annulla la cancellazione dell'account: resta disattivato finché non lo riattivi"
          disabled={cancelling.busy}
          onClick={() => banner.track(cancelling.run, cancelled)}
        >
          Annulla cancellazione
        </button>
      ) : (
        <button
          type="button"
          className="button button--plain button--danger button--small"
          title="Toglie subito l'accesso; l'account si cancella dopo 30 giorni, e fino ad allora si annulla"
          onClick={() => {
            deletion.clearError();
            setIsAsking(true);
          }}
        >
          Elimina account
        </button>
      )}
      {isAsking && (
        <ConfirmDialog
          title={`Togliere ${email} dal team?`}
          confirm="Togli dal team"
          busy={deletion.busy}
          error={deletion.error}
          onConfirm={() => banner.track(deletion.run)}
          onClose={() => setIsAsking(false)}
        >
          <DeletionConsequences />
        </ConfirmDialog>
      )}
    </>
  );
}

function DeletionConsequences() {
  const months = useQuery(retentionQuery).data?.effectiveMonths;
  return (
    <div className="stack">
      <p>
        L'accesso al pannello si toglie SUBITO. L'account e i suoi dati vengono cancellati dopo 30 giorni:
        fino ad allora puoi annullare da qui. La persona riceve un'email che glielo dice.
      </p>
      <p>
        Se ti serve solo sospenderlo per un po', spegni l'interruttore «Account attivo» accanto al suo nome:
        si riaccende quando vuoi.
      </p>
      <p>
        Restano le comande che ha preso — sono la contabilità del locale — e l'attribuzione a lui scade da
        sola {months ? `dopo ${counted(months, 'mese', 'mesi')}` : 'dopo il periodo scelto per il locale'}.
      </p>
    </div>
  );
}
