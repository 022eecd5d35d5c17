import type { MenuSection } from '../../menu/categories/categoriesModel';
import { removalConsequence } from '../../menu/categories/sectionTexts';
import { useSectionRemoval } from '../../menu/categories/useSectionActions';
import { MobileButton } from '../MobileButton';
import type { SheetOutcome } from './useSheetOutcome';

interface RemovalViewProps {
  section: MenuSection;
  outcome: SheetOutcome;
  onCancel: () => void;
  onRemoved: () => void;
}

/** Asks, inside the sheet, before a category or sub-category is deleted. */
export function RemovalView({ section, outcome, onCancel, onRemoved }: RemovalViewProps) {
  const removal = useSectionRemoval(section, {
    ...outcome.saved,
    onDone: () => {
      outcome.saved.onDone?.();
      onRemoved();
    },
  });
  return (
    <>
      <p>{removalConsequence(section)}</p>
      <div className="m-pair">
        <MobileButton variant="secondary" disabled={removal.busy} onClick={onCancel}>
          Annulla
        </MobileButton>
        <MobileButton
          variant="danger"
          disabled={removal.busy}
          onClick={() => {
            outcome.clear();
            void removal.run();
          }}
        >
          Sì, elimina
        </MobileButton>
      </div>
    </>
  );
}
