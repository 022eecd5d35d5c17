import { useState, type FormEvent } from 'react';
import { Navigate } from 'react-router';
import { useAuth } from '../../core/session/staffSession';
import { AsyncView } from '../../ui/AsyncView';
import { FailureLine } from '../../ui/FailureLine';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { TemplateHead } from '../../venue/team/RoleTemplatePicker';
import { draftOf, isCreatable, resolveRoleTemplates } from '../../venue/team/roleTemplates';
import { InvitationFields } from '../../venue/team/teamFields';
import {
  EMPTY_ROLE,
  memberStateLabel,
  permissionCountLabel,
  type RoleDraft,
  type StaffRole,
  type Team,
} from '../../venue/team/teamModel';
import { useDeclaredCategories, useInvitation, useTeam, useTemplateCreation } from '../../venue/team/useTeam';
import { MobileButton } from '../MobileButton';
import { IN_PLACE } from '../mobileErrors';
import { useMobileHeader } from '../mobileHeader';
import { MobileTile } from '../MobileTile';
import { MobileMemberSheet, MobileRoleSheet } from './teamSheets';
import { withFeedback } from './withFeedback';

export default function MobileTeamRoute() {
  return useAuth().isOwner ? <MobileTeamScreen /> : <Navigate to="/admin" replace />;
}

function MobileTeamScreen() {
  const read = useTeam();
  const [role, setRole] = useState<RoleDraft>();
  const [memberId, setMemberId] = useState<number>();
  const { staff = [], roles = [] } = read.data ?? {};
  const member = staff.find(({ id }) => id === memberId);
  useMobileHeader({
    title: 'Team e ruoli',
    subtitle: staff.length > 0 ? `${staff.length} in squadra · ${roles.length} ruoli` : undefined,
  });

  return (
    <AsyncView query={read} what="il team" loading="Caricamento…">
      {(team) => (
        <div className="stack">
          <MobileRoleTemplates team={team} onCustomize={setRole} />
          <Members team={team} onOpen={setMemberId} />
          <SavedRoles roles={roles} onOpen={setRole} />
          <Invitation roles={roles} />
          {role && (
            <MobileRoleSheet role={role} permissions={team.permissions} onClose={() => setRole(undefined)} />
          )}
          {member && (
            <MobileMemberSheet member={member} roles={roles} onClose={() => setMemberId(undefined)} />
          )}
        </div>
      )}
    </AsyncView>
  );
}

function MobileRoleTemplates({ team, onCustomize }: { team: Team; onCustomize: (role: RoleDraft) => void }) {
  const resolved = resolveRoleTemplates({ ...team, declaredCategories: useDeclaredCategories() });
  const creation = useTemplateCreation((name) => `Creazione del ruolo «${name}» non riuscita.`, IN_PLACE);
  if (resolved.length === 0) return null;

  return (
    <section className="form-section">
      <h2>Ruoli standard</h2>
      <p className="help">
        {resolved.some(isCreatable)
          ? 'Un tocco e il ruolo è pronto, con i permessi del mestiere già scelti.'
          : 'Hai già creato tutti i ruoli standard per il tuo tipo di locale.'}
      </p>
      <FailureLine>{creation.error}</FailureLine>
      {resolved.map((one) => {
        const { template, missingCodes, existingRoleName } = one;
        const create = creation.creatingName === template.name ? 'Creazione…' : 'Crea';
        return (
          <article
            key={template.name}
            className={`team-template${existingRoleName ? ' team-template--created' : ''}`}
            aria-label={template.name}
          >
            <TemplateHead resolved={one} />
            <p>{template.summary}</p>
            {missingCodes.length > 0 ? (
              <p>
                Non disponibile: {missingCodes.length === 1 ? 'manca il permesso' : 'mancano i permessi'}{' '}
                {missingCodes.join(', ')}.
              </p>
            ) : (
              <div className="cluster">
                <MobileButton
                  variant="secondary"
                  disabled={!isCreatable(one) || creation.busy}
                  onClick={() => withFeedback(creation.run(draftOf(one)))}
                >
                  {existingRoleName ? 'Già nel tuo elenco' : create}
                </MobileButton>
                <MobileButton variant="ghost" onClick={() => onCustomize(draftOf(one))}>
                  Personalizza
                </MobileButton>
              </div>
            )}
          </article>
        );
      })}
    </section>
  );
}

function Members({ team: { staff }, onOpen }: { team: Team; onOpen: (id: number) => void }) {
  return (
    <section className="form-section">
      <h2>Membri del team{staff.length > 0 && ` · ${staff.length}`}</h2>
      {staff.length === 0 && <p className="soft">Nessun membro ancora. Invita il primo qui sotto.</p>}
      <div className="team-tiles team-tiles--wide">
        {staff.map((member) => (
          <MobileTile
            key={member.id}
            title={member.email}
            value={member.roleName}
            state={memberStateLabel(member)}
            tone={member.active ? 'neutral' : 'late'}
            ariaLabel={`${member.email}, ruolo ${member.roleName ?? '—'}, ${memberStateLabel(member)}`}
            onClick={() => onOpen(member.id)}
          />
        ))}
      </div>
    </section>
  );
}

function SavedRoles({ roles, onOpen }: { roles: StaffRole[]; onOpen: (role: RoleDraft) => void }) {
  return (
    <section className="form-section">
      <h2>Ruoli salvati{roles.length > 0 && ` · ${roles.length}`}</h2>
      {roles.length === 0 && (
        <p className="soft">Crea il primo ruolo sopra, o da zero con «+ Nuovo ruolo».</p>
      )}
      <div className="team-tiles">
        {roles.map((role) => {
          const count = permissionCountLabel(role.permissionCodes.length);
          return (
            <MobileTile
              key={role.id}
              title={role.name}
              value={count}
              ariaLabel={`Ruolo ${role.name}, ${count}`}
              onClick={() => onOpen(role)}
            />
          );
        })}
      </div>
      <MobileButton variant="ghost" onClick={() => onOpen(EMPTY_ROLE)}>
        + Nuovo ruolo
      </MobileButton>
    </section>
  );
}

const INCOMPLETE = 'Email e ruolo sono obbligatori.';

function Invitation({ roles }: { roles: StaffRole[] }) {
  const invitation = useInvitation(roles, { ...IN_PLACE, failed: "Invio dell'invito non riuscito." });
  const { email, roleId, sending } = invitation;
  const [isSent, setIsSent] = useState(false);
  const hasEmail = email.trim() !== '';
  const { errors, check } = useFieldErrors({
    email: !hasEmail && INCOMPLETE,
    role: hasEmail && roleId === undefined && INCOMPLETE,
  });

  async function send(event: FormEvent): Promise<void> {
    event.preventDefault();
    setIsSent(false);
    if (check()) setIsSent(await withFeedback(sending.run()));
  }

  return (
    <form className="form-section" noValidate onSubmit={send}>
      <h2>Invita un collaboratore</h2>
      <p className="help">Link di attivazione via email, valido 72 ore.</p>
      <InvitationFields invitation={invitation} roles={roles} prompt="Scegli un ruolo…" errors={errors} />
      <FailureLine>{sending.error}</FailureLine>
      {isSent && <p role="status">Invito inviato via email.</p>}
      <MobileButton type="submit" size="hot" block disabled={sending.busy || roles.length === 0}>
        {sending.busy ? 'Invio…' : 'Invia invito'}
      </MobileButton>
      {roles.length === 0 && <p className="help">Crea prima almeno un ruolo.</p>}
    </form>
  );
}
