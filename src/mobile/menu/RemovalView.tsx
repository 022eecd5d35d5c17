/*
 * Shows the question before a section is deleted and runs the deletion on confirmation. The result
 * goes to the sheet's shared outcome first and then to the caller, which learns of a success
 * through `onRemoved`.
 */
import type { MenuSection } from '../../menu/categories/categoriesModel';
import { removalConsequence } from '../../menu/categories/sectionTexts';
import { useSectionRemoval } from '../../menu/categories/useSectionActions';
import { RemovalPrompt } from '../RemovalQuestion';
import type { SheetOutcome } from './useSheetOutcome';

interface RemovalViewProps {
  section: MenuSection;
  outcome: SheetOutcome;
  onCancel: () => void;
  onRemoved: () => void;
}

/** Asks inside the sheet before a category or subcategory is deleted. */
export function RemovalView({ section, outcome, onCancel, onRemoved }: RemovalViewProps) {
  const removal = useSectionRemoval(section, {
    ...outcome.saved,
    // Replaces the `onDone` from the spread above, so it has to call that one itself. Otherwise
    // the sheet's earlier error and the success haptic would not be handled.
    onDone: () => {
      outcome.saved.onDone?.();
      onRemoved();
    },
  });
  return (
    <RemovalPrompt
      question={removalConsequence(section)}
      busy={removal.busy}
      onCancel={onCancel}
      onRemove={() => {
        // Removes the error of an earlier attempt before the new one starts.
        outcome.clear();
        void removal.run();
      }}
    />
  );
}
