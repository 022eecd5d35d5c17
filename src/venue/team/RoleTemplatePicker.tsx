/*
 * Offers the standard roles resolved for the venue, as rows in a collapsible panel. Each row works
 * from one resolved template, which says what it grants, which codes the system lacks and whether
 * a role for it already exists. These facts choose between a notice without buttons, a full row
 * with creation, and a shorter row for reference. The rows save nothing: they turn the template
 * into a draft and pass it to the parent's callbacks.
 */
import { useState } from 'react';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import {
  draftOf,
  isCreatable,
  resolveRoleTemplates,
  type ResolvedRoleTemplate,
  type TemplateContext,
} from './roleTemplates';
import { PermissionTags } from './PermissionTags';
import { groupPermissionsByLabel, type RoleDraft } from './teamModel';
import { TemplateName } from './TemplateName';
import '../../styles/venue/team.css';

interface TemplateActions {
  onCreate: (role: RoleDraft) => void;
  /**
   * Without this callback, the rows have no «Personalizza» button.
   */
  onCustomize?: (role: RoleDraft) => void;
}

interface RoleTemplatePickerProps extends TemplateContext, TemplateActions {
  /**
   * Name of the template being created now. It is matched against each template's name, so just
   * that row shows as busy.
   */
  creatingName?: string;
  title?: string;
}

/** The standard roles that suit the venue. Each can be created with a single press. */
export function RoleTemplatePicker(props: RoleTemplatePickerProps) {
  const { title = 'Ruoli standard', creatingName, onCreate, onCustomize } = props;
  const resolved = resolveRoleTemplates(props);
  // With no template for this venue, the whole panel is left out rather than shown empty.
  if (resolved.length === 0) return null;
  // Drives the subtitle, the count and whether the panel starts open. With five templates and two
  // creatable, it shows 2 and starts open; with none creatable, it starts closed but still lists
  // the rows.
  const creatable = resolved.filter(isCreatable).length;

  return (
    <AdminCollapsiblePanel
      title={title}
      subtitle={
        creatable > 0
          ? 'Un tocco e il ruolo è pronto, con i permessi del mestiere già scelti. Puoi sempre modificarli dopo.'
          : 'Hai già creato tutti i ruoli standard per il tuo tipo di locale. Qui restano per riferimento.'
      }
      count={creatable}
      countAriaLabel={`${creatable} ruoli standard ancora da creare`}
      defaultOpen={creatable > 0}
    >
      <ul className="records">
        {resolved.map((one) => (
          <RoleTemplateRow
            key={one.template.name}
            resolved={one}
            busy={creatingName === one.template.name}
            onCreate={onCreate}
            onCustomize={onCustomize}
          />
        ))}
      </ul>
    </AdminCollapsiblePanel>
  );
}

/**
 * Keeps its own state for the details, so opening them in one row leaves the others as they are.
 */
function RoleTemplateRow({
  resolved,
  busy,
  onCreate,
  onCustomize,
}: TemplateActions & { resolved: ResolvedRoleTemplate; busy: boolean }) {
  const { template, granted, missingCodes, existingRoleName } = resolved;
  const [showsDetails, setShowsDetails] = useState(false);
  // An existing role hides the summary, the tags and «Crea», so it can't be created twice from
  // here. The details stay, and so does «Personalizza» when the parent supports it.
  const isNew = existingRoleName === null;

  // Comes after useState, because hooks must run in the same order on every render. One missing
  // code is enough to end here, so neither «Crea» nor «Personalizza» can pass on a draft of an
  // incomplete role. The codes are listed for the owner, with the sentence in the singular for one
  // and in the plural for more.
  if (missingCodes.length > 0)
    return (
      <li className="record team-template team-template--unavailable">
        <TemplateName resolved={resolved} />
        <p>
          Non disponibile su questo sistema:{' '}
          {missingCodes.length === 1 ? 'manca il permesso' : 'mancano i permessi'}{' '}
          <code>{missingCodes.join(', ')}</code>. Crea il ruolo a mano dal pannello sotto, così non nasce con
          metà dei permessi senza che nessuno se ne accorga.
        </p>
      </li>
    );

  return (
    <li className="record team-template">
      <div className="record__main">
        <TemplateName resolved={resolved} />
        {isNew && (
          <>
            <span className="record__detail">{template.summary}</span>
            <PermissionTags described codes={granted.map(({ code }) => code)} permissions={granted} />
          </>
        )}
      </div>
      <div className="record__actions">
        <button
          type="button"
          className="button button--plain button--small"
          aria-expanded={showsDetails}
          onClick={() => setShowsDetails(!showsDetails)}
        >
          {showsDetails ? 'Nascondi' : 'Cosa potrà fare'}
        </button>
        {onCustomize && (
          <button
            type="button"
            className="button button--plain button--small"
            onClick={() => onCustomize(draftOf(resolved))}
          >
            Personalizza
          </button>
        )}
        {isNew && (
          <button
            type="button"
            className="button button--line button--small"
            aria-label={busy ? undefined : `Crea «${template.name}»`}
            disabled={busy}
            onClick={() => onCreate(draftOf(resolved))}
          >
            {busy ? 'Creazione…' : 'Crea'}
          </button>
        )}
      </div>
      {showsDetails && <TemplateDetails resolved={resolved} />}
    </li>
  );
}

/**
 * Spells out the granted permissions under the same kind of group headings as the editor's
 * checklist. Excluded areas appear by group name alone, and their heading is dropped when there
 * are none.
 */
function TemplateDetails({ resolved: { granted, excludedGroups } }: { resolved: ResolvedRoleTemplate }) {
  return (
    <div className="team-template__details">
      <h4>Potrà:</h4>
      {groupPermissionsByLabel(granted).map(({ label, items }) => (
        <div key={label}>
          <p className="help">{label}</p>
          {items.map((item) => (
            <p key={item.code}>
              <b>{item.label}</b> — {item.description}
            </p>
          ))}
        </div>
      ))}
      {excludedGroups.length > 0 && (
        <>
          <h4>Non potrà entrare in:</h4>
          <ul className="team-tags">
            {excludedGroups.map((group) => (
              <li key={group}>{group}</li>
            ))}
          </ul>
        </>
      )}
      <p className="help">
        Tutto lo staff può comunque <em>leggere</em> la scheda profilo del locale.
      </p>
    </div>
  );
}
