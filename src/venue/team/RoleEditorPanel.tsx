/*
 * Edits one role at a time, new or saved, and keeps the unsaved draft beyond the life of the page.
 * The hook owns the draft, the open state and the name field's ref, and the panel draws them and
 * saves. The hook is separate from the panel so that a parent can call it once and give the same
 * editor to other panels, which load roles into it or make it forget one. A successful save
 * empties the draft again.
 */
import { useEffect, useRef, useState } from 'react';
import { errorStatus } from '../../core/http/errors';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { isSame } from '../../ui/forms/mergeEdits';
import { useSessionState } from '../../ui/forms/useSessionState';
import { toast } from '../../ui/notices';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { PermissionChecklist } from './PermissionChecklist';
import { EMPTY_ROLE, permissionCountLabel, roleProblems, type RoleDraft, type Team } from './teamModel';
import { useRoleSaving } from './useRoles';

/** The role in the editor, and the same role as it was loaded. */
const NO_ROLE = { draft: EMPTY_ROLE, loaded: EMPTY_ROLE };
/**
 * Both tests are needed. A saved role with a new name differs from its loaded copy and from the
 * empty role, so it has changes. An emptied editor differs from the role loaded before, but there
 * is nothing in it to lose.
 */
const hasChanges = ({ draft, loaded }: typeof NO_ROLE) =>
  !isSame(draft, loaded) && !isSame(draft, EMPTY_ROLE);

/** Holds the role in the editor. Other panels load roles into it. Unsaved changes survive a visit to other pages. */
export function useRoleEditor() {
  const [kept, keep] = useSessionState('role-editor', NO_ROLE, hasChanges);
  // Read once, when the hook mounts: the panel starts open if a draft with changes was kept, so
  // that the owner sees it.
  const [open, setOpen] = useState(() => hasChanges(kept));
  const [isHighlighted, highlight] = useTimedFlag();
  const nameField = useRef<HTMLInputElement>(null);
  const confirm = useConfirm();
  const { draft } = kept;
  // Don't keep a role without changes: the owner might overwrite its name to create a new one.
  useEffect(() => () => keep((now) => (hasChanges(now) ? now : NO_ROLE)), [keep]);

  // Draft and loaded start as the same role, so hasChanges is false until the first edit.
  function show(role: RoleDraft): void {
    keep(() => ({ draft: role, loaded: role }));
    setOpen(true);
    highlight();
    // Waits for the next frame, since the panel may have been closed until now. The ref is checked
    // because the field may be gone by then.
    requestAnimationFrame(() => nameField.current && scrollAndFocus(nameField.current, 'center'));
  }

  /** Asks before another role replaces unsaved changes. */
  function load(role: RoleDraft): void {
    // Reads draft and kept from the current render. A role without changes is replaced at once;
    // otherwise show runs only from the dialog's callback.
    if (!hasChanges(kept)) return show(role);
    const text = `«${draft.name.trim() || 'Nuovo ruolo'}» ha modifiche non salvate.`;
    confirm({ title: 'Scartare le modifiche?', text, confirm: 'Scarta le modifiche' }, () => show(role));
  }

  return {
    draft,
    // Changes the draft and leaves loaded alone, because hasChanges compares the two.
    setDraft: (next: RoleDraft) => keep((now) => ({ ...now, draft: next })),
    open,
    setOpen,
    isHighlighted,
    nameField,
    load,
    /** Removes a deleted role from the editor, too. */
    forget: (id: number) => keep((now) => (now.draft.saved?.id === id ? NO_ROLE : now)),
  };
}

/**
 * Inferred from the hook, so a change to what it returns also reaches the other panels that take
 * an editor.
 */
export type RoleEditor = ReturnType<typeof useRoleEditor>;

interface RoleEditorPanelProps {
  team: Team;
  editor: RoleEditor;
}

export function RoleEditorPanel({ team, editor }: RoleEditorPanelProps) {
  const { draft, setDraft, open, setOpen, isHighlighted, nameField } = editor;
  const count = draft.permissionCodes.length;
  // Decides between creating and changing a role in the texts and buttons. It also turns false
  // when a save fails with 404, as saved is then dropped.
  const isSaved = draft.saved !== undefined;
  const { errors, check, refuse, reset } = useFieldErrors(roleProblems(draft));
  const saving = useRoleSaving({
    failed: 'Salvataggio fallito',
    inPlace: true,
    // Name and permissions stay as typed in both cases, so the owner can correct them or press
    // save again. For a 409 the message goes to the name field, and the general failure line stays
    // blank while that field has an error.
    onFailed(message, error) {
      // Another role already has this name.
      if (errorStatus(error) === 409) refuse({ name: message });
      // The role was deleted in another window. The next save creates it as a new one.
      if (errorStatus(error) === 404) setDraft({ ...draft, saved: undefined });
    },
    onDone() {
      toast.success(`Ruolo «${draft.name.trim()}» salvato.`);
      empty();
    },
  });

  // Leaves loaded as it was. That is harmless for hasChanges, which treats an empty draft as
  // unchanged, and the hook's cleanup later swaps the pair for NO_ROLE.
  function empty(): void {
    setDraft(EMPTY_ROLE);
    reset();
  }

  // The request starts only if check passes, and it sends the draft of the current render.
  const save = () => check() && saving.run(draft);

  // Rendered twice, above and below the long checklist. Both copies sit inside the form, so either
  // submit button runs the same save.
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

  return (
    <AdminCollapsiblePanel
      title="Nuovo o modifica ruolo"
      subtitle={
        isSaved
          ? `Modifica «${draft.name || '…'}» · ${permissionCountLabel(count)}`
          : 'Assegna solo ciò che serve: meno permessi significa meno rischi operativi.'
      }
      count={count || undefined}
      countAriaLabel={`${count} permessi selezionati`}
      className={isHighlighted ? 'team-editor--highlighted' : undefined}
      open={open}
      onOpenChange={setOpen}
    >
      <PermissionsHelp />
      <Form className="stack" onSubmit={save}>
        <TextField
          ref={nameField}
          label="Nome del ruolo"
          placeholder="Nome ruolo (es. Sala, Cucina, Social)"
          error={errors.name}
          value={draft.name}
          onChange={(name) => setDraft({ ...draft, name })}
        />
        {buttons}
        <FailureLine>{!errors.name && saving.error}</FailureLine>
        <FieldError>{errors.codes}</FieldError>
        <div className="team-editor__groups" data-invalid={errors.codes && true}>
          <PermissionChecklist
            permissions={team.permissions}
            selected={draft.permissionCodes}
            onChange={(permissionCodes) => setDraft({ ...draft, permissionCodes })}
          />
        </div>
        {buttons}
      </Form>
    </AdminCollapsiblePanel>
  );
}

const PermissionsHelp = () => (
  <p className="help team-help">
    <strong>Come leggere i permessi</strong> Ogni voce sotto corrisponde a sezioni reali del pannello (menu
    laterale e API). Tutto lo staff può aprire la scheda profilo del locale in <em>lettura</em>; per{' '}
    <b>salvare</b> nome, logo, SEO, AYCE e impostazioni serve il permesso «Impostazioni del locale».
    L'assistente AI e la Gestione Documenti condividono il permesso «Assistente AI e documenti»: chi lo riceve
    legge, scarica ed elimina anche i file dell'archivio, contratti compresi.
  </p>
);
