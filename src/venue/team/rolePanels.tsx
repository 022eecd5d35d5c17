/*
 * Lets the owner write a role in an editor panel and manage the saved ones in a list below it. The
 * state of the editor lives in a hook outside both panels, so a row of the list can load its role
 * into the editor or empty it after a removal. Saving and removing both report through the one
 * banner passed in as a prop. Each row has its own removal action, while the editor has a single
 * saving action.
 */
import { useRef, useState, type FormEvent } from 'react';
import { counted } from '../../core/text/values';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { TextField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import { useTimedFlag } from '../../ui/useTimedFlag';
import type { Banner } from './banners';
import { PermissionChecklist, PermissionTags } from './teamFields';
import { EMPTY_ROLE, type RoleDraft, type StaffRole, type Team } from './teamModel';
import { useRoleRemoval, useRoleSaving } from './useTeam';

/** The editor's content belongs to the screen: a template or a saved role is loaded into it from elsewhere. */
export function useRoleEditor() {
  const [draft, setDraft] = useState(EMPTY_ROLE);
  const [open, setOpen] = useState(false);
  const [isHighlighted, highlight] = useTimedFlag();
  const nameField = useRef<HTMLInputElement>(null);

  // Replaces the whole draft, so unsaved edits in the editor are lost. The panel is opened in the
  // same step, because the name field has to be visible before it can take the focus.
  function load(role: RoleDraft): void {
    setDraft(role);
    setOpen(true);
    highlight();
    // Waits for the next frame, to give React time to render the opened panel with the new draft.
    // If the field isn't mounted by then, nothing is scrolled.
    requestAnimationFrame(() => nameField.current && scrollAndFocus(nameField.current, 'center'));
  }

  return { draft, setDraft, open, setOpen, isHighlighted, nameField, load };
}

interface RolePanelProps {
  team: Team;
  /**
   * Taken from the hook's return value, so the type follows when the hook changes.
   */
  editor: ReturnType<typeof useRoleEditor>;
  banner: Banner;
}

export function RoleEditorPanel({ team, editor, banner }: RolePanelProps) {
  const { draft, setDraft, open, setOpen, isHighlighted, nameField } = editor;
  const count = draft.permissionCodes.length;
  const isSaved = draft.id !== undefined;
  const saving = useRoleSaving({ failed: 'Salvataggio fallito', onFailed: banner.fail });
  // Worked out from the draft at each render. A name of three spaces is trimmed to nothing and
  // counts as missing, and the count of permissions must be at least one.
  const { errors, check, reset } = useFieldErrors({
    name: !draft.name.trim() && 'Nome ruolo obbligatorio',
    codes: count === 0 && 'Seleziona almeno un permesso',
  });

  // Used after a save and by the cancel button. An empty draft breaks both rules above, so the
  // errors must be reset along with it. The panel keeps its open state.
  function empty(): void {
    setDraft(EMPTY_ROLE);
    reset();
  }

  // Nothing is sent until `check` passes. If saving fails, the draft stays in the editor so that
  // the owner can try again. The message is built before the request starts and shows the name
  // without outer spaces.
  async function save(event: FormEvent): Promise<void> {
    event.preventDefault();
    if (check() && (await banner.track(() => saving.run(draft), `Ruolo «${draft.name.trim()}» salvato.`)))
      empty();
  }

  // This element is rendered twice, above and below the long list of permissions. Both copies are
  // inside the form, so either submit button calls `save`, and both are disabled while it runs.
  // The cancel button needs its explicit type, or it would submit too.
  const buttons = (
    <div className="cluster">
      <button type="submit" className="button button--main" disabled={saving.busy}>
        {isSaved ? 'Salva modifiche' : 'Crea ruolo'}
      </button>
      {isSaved && (
        <button type="button" className="button" onClick={empty}>
          Annulla
        </button>
      )}
    </div>
  );

  // Both the owner and `load` can open the panel, so its open state is controlled from the editor.
  // The name and the checklist each replace their own part of the draft and copy the rest.
  return (
    <AdminCollapsiblePanel
      title="Nuovo o modifica ruolo"
      subtitle={
        isSaved
          ? `Modifica «${draft.name || '…'}» · ${count} permessi`
          : 'Assegna solo ciò che serve: meno permessi significa meno rischi operativi.'
      }
      count={count}
      countAriaLabel={`${count} permessi selezionati`}
      className={isHighlighted ? 'team-editor--highlighted' : undefined}
      open={open}
      onOpenChange={setOpen}
    >
      <form className="stack" onSubmit={save}>
        <TextField
          ref={nameField}
          label="Nome del ruolo"
          placeholder="Nome ruolo (es. Sala, Cucina, Social)"
          error={errors.name}
          value={draft.name}
          onChange={(name) => setDraft({ ...draft, name })}
        />
        {buttons}
        <FieldError>{errors.codes}</FieldError>
        <div className="team-editor__groups" data-invalid={errors.codes && true}>
          <PermissionChecklist
            permissions={team.permissions}
            selected={draft.permissionCodes}
            onChange={(permissionCodes) => setDraft({ ...draft, permissionCodes })}
          />
        </div>
        {buttons}
      </form>
    </AdminCollapsiblePanel>
  );
}

/**
 * Hands its props on to each row, since a row needs the editor, the banner and the permission
 * catalogue. Without roles there is no list, and the subtitle is left to invite the owner to
 * create one.
 */
export function SavedRolesPanel(props: RolePanelProps) {
  const { roles } = props.team;
  return (
    <AdminCollapsiblePanel
      title="Ruoli salvati"
      subtitle={counted(
        roles.length,
        'ruolo personalizzato',
        'ruoli personalizzati',
        'Crea il primo ruolo nel pannello sopra.',
      )}
      count={roles.length}
      countAriaLabel={`${roles.length} ruoli salvati`}
    >
      {roles.length > 0 && (
        <ul className="records">
          {roles.map((role) => (
            <SavedRole key={role.id} role={role} {...props} />
          ))}
        </ul>
      )}
    </AdminCollapsiblePanel>
  );
}

function SavedRole({ role, team, editor, banner }: RolePanelProps & { role: StaffRole }) {
  const confirm = useConfirm();
  // Belongs to this row, so a running removal disables only this row's delete button.
  const removal = useRoleRemoval({ failed: 'Eliminazione fallita', onFailed: banner.fail });

  // No success text is given to `track`, so a removal that works just clears the last outcome, and
  // only a failure shows a message. The updater form reads the draft as it is when the request
  // ends, because the owner may have loaded or typed something else in the meantime.
  async function remove(): Promise<void> {
    if (await banner.track(() => removal.run(role.id)))
      editor.setDraft((draft) => (draft.id === role.id ? EMPTY_ROLE : draft));
  }

  // The edit button replaces the editor's draft without asking, while deletion goes through a
  // confirmation that names the role on its button.
  return (
    <li className="record">
      <div className="record__main">
        <span className="record__title">{role.name}</span>
        <span className="record__detail">{role.permissionCodes.length} permessi attivi</span>
        <PermissionTags codes={role.permissionCodes} permissions={team.permissions} />
      </div>
      <div className="record__actions">
        <button type="button" className="button button--line button--small" onClick={() => editor.load(role)}>
          Modifica
        </button>
        <button
          type="button"
          className="button button--plain button--danger button--small"
          disabled={removal.busy}
          onClick={() =>
            confirm(
              {
                title: 'Eliminare questo ruolo?',
                text: 'I membri non potranno più usarlo.',
                confirm: `Elimina «${role.name}»`,
              },
              remove,
            )
          }
        >
          Elimina
        </button>
      </div>
    </li>
  );
}
