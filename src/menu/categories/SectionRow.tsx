/*
 * Shows one category or subcategory as a row with controls for its order, name, state, options and
 * removal. The kind of section decides the wording and which options panel opens, while the rest
 * of the row is shared. Switching and saving options hold the row's buttons together, but the name
 * field works on its own. Unsaved names are kept in the editor, so that they outlive the field and
 * can be shown elsewhere.
 */
import { startTransition, useEffect, useRef, useState, type ComponentProps } from 'react';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { toast } from '../../ui/notices';
import { Skeleton } from '../../ui/reading/AsyncView';
import { lazyScreen } from '../../ui/lazyScreen';
import { MoveButtons } from '../../ui/sortable/MoveButtons';
import { SortableHandle } from '../../ui/sortable/SortableList';
import { isSubCategory, type MenuSection } from './categoriesModel';
import { nounOf } from './sectionTexts';
import { CategoryOptionsPanel } from './CategoryOptionsPanel';
import { RemoveSectionDialog } from './RemoveSectionDialog';
import { useNameField } from './useNameField';
import { useSectionSwitch, useSectionUpdate } from './useSectionActions';
import type { SectionOrder } from './useSectionOrder';
import type { StructureEditor } from './useStructureEditor';

// Loaded on demand, because its text editor is bigger than the rest of the page.
const SubCategoryOptionsPanel = lazyScreen(() => import('./SubCategoryOptionsPanel'));

interface SectionRowProps {
  section: MenuSection;
  editor: StructureEditor;
  order: SectionOrder;
  /** The position among the rows that are shown. */
  place: number;
  /**
   * The number of rows shown, which belongs with place. Places start at 0, so with a count of 3
   * the last row has place 2.
   */
  count: number;
  canEdit: boolean;
}

/** A category or subcategory with all its actions, or just its name if the member can't edit it. */
export function SectionRow({ canEdit, ...row }: SectionRowProps) {
  return canEdit ? <EditableRow {...row} /> : <p className="menu-row__name as-typed">{row.section.name}</p>;
}

/**
 * This is a component of its own because hooks can't be called conditionally: rows that can't be
 * edited thus set up no actions or state.
 */
function EditableRow({ section, editor, order, place, count }: Omit<SectionRowProps, 'canEdit'>) {
  const [isOpen, setOpen] = useState(false);
  const [isRemoving, setRemoving] = useState(false);
  // Switching on or off and saving options are separate actions with their own progress, so both
  // have to be included in busy below.
  const switching = useSectionSwitch(section);
  const saving = useSectionUpdate(section, {
    failed: 'Le opzioni non sono state salvate.',
    done: isSubCategory(section) ? 'Sottocategoria aggiornata.' : 'Categoria aggiornata.',
  });
  // Saving the name doesn't count as busy, otherwise the click that left the name field would be ignored.
  const busy = switching.busy || saving.busy;
  const noun = nounOf(section);
  // Both options panels take the same two props. Their onSave is the run of the action above,
  // which therefore also supplies the success and failure messages.
  const options = { busy, onSave: saving.run };

  // The options panel and the dialog exist only while they are open, so closing the options
  // unmounts the panel and drops its local state. The boundary shows a skeleton while the code for
  // the subcategory panel is loading.
  return (
    <>
      <div className="menu-row" role="group" aria-label={section.name} aria-busy={busy}>
        <div className="menu-row__order">
          <SortableHandle title="Trascina per riordinare" />
          <MoveButtons
            name={section.name}
            place={place}
            count={count}
            up={`Sposta ${noun} su`}
            down={`Sposta ${noun} giù`}
            held={busy || order.held}
            onMove={(step) => order.step(section.id, step)}
          />
        </div>
        <SectionNameField section={section} editor={editor} />
        <div className="menu-row__actions">
          <RowButton
            className={section.active ? 'menu-row__state menu-row__state--on' : 'menu-row__state'}
            held={busy}
            onPress={() => void switching.run()}
          >
            {section.active ? 'Attiva' : 'Disattiva'}
          </RowButton>
          <RowButton aria-expanded={isOpen} held={busy} onPress={() => setOpen(!isOpen)}>
            {isOpen ? 'Chiudi opzioni' : 'Opzioni'}
          </RowButton>
          <RowButton className="menu-row__remove" held={busy} onPress={() => setRemoving(true)}>
            Rimuovi
          </RowButton>
        </div>
      </div>
      {isOpen && (
        <CodeBoundary fallback={<Skeleton />}>
          {isSubCategory(section) ? (
            <SubCategoryOptionsPanel subCategory={section} {...options} />
          ) : (
            <CategoryOptionsPanel category={section} {...options} />
          )}
        </CodeBoundary>
      )}
      {isRemoving && <RemoveSectionDialog section={section} onClose={() => setRemoving(false)} />}
    </>
  );
}

/**
 * The handler is called onPress so that RowButton can decide whether it becomes the onClick.
 */
type RowButtonProps = ComponentProps<'button'> & { held: boolean; onPress: () => void };

/** Stays focusable while it is disabled. */
function RowButton({ held, onPress, className = '', ...button }: RowButtonProps) {
  // Unlike disabled, aria-disabled doesn't block clicks, so the handler is left out while the
  // button is held. The caller's props come first, so they can't override the type or the disabled
  // state.
  return (
    <button
      {...button}
      type="button"
      className={`button button--quiet ${className}`}
      aria-disabled={held}
      onClick={held ? undefined : onPress}
    />
  );
}

/**
 * Orphan rows use this field as well, so it depends on nothing but the section and the editor.
 */
export function SectionNameField({ section, editor }: Pick<SectionRowProps, 'section' | 'editor'>) {
  const input = useRef<HTMLInputElement>(null);
  // The editor's value is only read when the field mounts. A field that was removed by folding the
  // list and is then shown again starts with the name typed before. After that, this state is what
  // the input follows.
  const [typed, setTyped] = useState(editor.typedName(section));
  const noun = nounOf(section);
  // The hook's onChange expects text but an input passes an event, so it is taken out of the other
  // props and wrapped below.
  const { onChange, ...field } = useNameField(section, {
    typed,
    // The local state is updated at once and the editor in a transition, so the input stays
    // current even if the rest of the page lags behind.
    onType: (name) => {
      setTyped(name);
      // The rest of the page shows the name, too, but updating it must not delay typing.
      startTransition(() => editor.typeName(section, name));
    },
    onEmpty: () => toast.error(`Il nome ${noun} non può essere vuoto.`),
  });

  const isNewcomer = editor.isNewcomer(section);
  // Selecting the name lets the first keystroke replace it. The effect depends on isNewcomer
  // alone. If it ran on every render, it would select the text again during typing, and each
  // letter would overwrite the one before.
  useEffect(() => {
    if (!isNewcomer) return;
    input.current?.focus();
    input.current?.select();
  }, [isNewcomer]);

  return (
    <input
      ref={input}
      className="input menu-row__name"
      placeholder={`Nome ${noun}`}
      aria-label={`Nome ${noun}`}
      maxLength={255}
      {...field}
      onChange={({ target }) => onChange(target.value)}
    />
  );
}
