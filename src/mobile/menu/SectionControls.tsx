/*
 * Puts together what can be done to one section inside its sheet: rename, move, switch on or off,
 * and ask for deletion. All parts report into the same outcome, so the sheet has one place for
 * errors, and they lock together while a switch or a move is under way. Deletion isn't carried out
 * here: the button only tells the caller, who decides what to show next.
 */
import type { ReactNode } from 'react';
import { hapticTap } from '../../core/native/haptics';
import type { MenuSection } from '../../menu/categories/categoriesModel';
import { nounOf } from '../../menu/categories/sectionTexts';
import { useSectionSwitch } from '../../menu/categories/useSectionActions';
import type { SectionOrder } from '../../menu/categories/useSectionOrder';
import { MoveButtons } from '../../ui/sortable/MoveButtons';
import { MobileButton } from '../MobileButton';
import { MobileNameField } from './MobileNameField';
import type { SheetOutcome } from './useSheetOutcome';

interface SectionControlsProps {
  section: MenuSection;
  /**
   * `sections` is the list in which this section is moved. Its index there gives the place for the
   * move buttons, and the length gives the count.
   */
  order: SectionOrder & { sections: readonly MenuSection[] };
  canEdit: boolean;
  outcome: SheetOutcome;
  onRemove: () => void;
  /** Shown between the controls and the delete button. */
  children?: ReactNode;
}

/** The controls of a category or subcategory: its name, its order, whether it is on, and deletion. */
export function SectionControls(props: SectionControlsProps) {
  const { section, order, canEdit, outcome, onRemove, children } = props;
  const switching = useSectionSwitch(section, outcome.saved);
  // Locks the name, the move buttons, the switch and the delete button alike, so that no second
  // change starts from here while one is pending.
  const busy = switching.busy || order.held;

  // Comes after the hook above, because React needs the same hooks on each render even if
  // `canEdit` changes. Without the right to edit, the name is plain text and the children are
  // still shown.
  if (!canEdit)
    return (
      <>
        <p>{section.name}</p>
        {children}
      </>
    );
  return (
    <>
      <MobileNameField section={section} locked={busy} outcome={outcome} />
      <div className="m-section-controls">
        <MoveButtons
          name={section.name}
          place={order.sections.findIndex(({ id }) => id === section.id)}
          count={order.sections.length}
          up="Sposta su"
          down="Sposta giù"
          held={busy}
          className="button--line button--phone"
          onMove={(step) => {
            hapticTap();
            // A move doesn't go through `switching`, so an error left by an earlier action is
            // cleared here by hand.
            outcome.clear();
            order.step(section.id, step);
          }}
        />
        <MobileButton
          variant={section.active ? 'secondary' : 'primary'}
          disabled={busy}
          onClick={() => {
            // Clears first, so that an old error doesn't stay on screen while the new request
            // runs.
            outcome.clear();
            void switching.run();
          }}
        >
          {section.active ? 'Disattiva' : 'Attiva'}
        </MobileButton>
      </div>
      {children}
      <MobileButton variant="danger" block disabled={busy} onClick={onRemove}>
        Elimina {nounOf(section)}
      </MobileButton>
    </>
  );
}
