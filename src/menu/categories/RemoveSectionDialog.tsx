/*
 * Asks for confirmation before a category or subcategory is removed, and keeps the dialog informed
 * about the progress and error of the removal.
 */
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import { isSubCategory, type MenuSection } from './categoriesModel';
import { nounOf, removalConsequence } from './sectionTexts';
import { useSectionRemoval } from './useSectionActions';

interface RemoveSectionDialogProps {
  section: MenuSection;
  onClose: () => void;
}

export function RemoveSectionDialog({ section, onClose }: RemoveSectionDialogProps) {
  // The removal gets onClose as its onDone, so confirming alone doesn't close the dialog.
  const removal = useSectionRemoval(section, { inPlace: true, onDone: onClose });
  // Only the title for a category warns that the linked entries go, too.
  const all = isSubCategory(section) ? '' : ' e tutte le voci collegate';

  return (
    <ConfirmDialog
      title={`Eliminare la ${nounOf(section)} «${section.name}»${all}?`}
      confirm={`Elimina la ${nounOf(section)}`}
      onConfirm={() => void removal.run()}
      onClose={onClose}
      busy={removal.busy}
      error={removal.error}
    >
      {removalConsequence(section)}
    </ConfirmDialog>
  );
}
