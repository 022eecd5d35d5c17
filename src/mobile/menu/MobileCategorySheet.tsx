/*
 * Shows one category in a sheet, and lets the user step into one of its subcategories without
 * leaving that sheet. Two pieces of state decide what appears: the ID of the opened subcategory
 * and the key of the section whose removal is being asked about. From them comes a single section,
 * and the controls, the order and the edit right are picked to match it. The child views share one
 * outcome, whose error is shown above them.
 */
import { useState } from 'react';
import { sectionKey, type Category } from '../../menu/categories/categoriesModel';
import type { MenuStructure, StructureRights } from '../../menu/categories/menuStructure';
import { useCategoryOrder, useSubCategoryOrder } from '../../menu/categories/useSectionOrder';
import { MobileButton } from '../MobileButton';
import { MobileSheet } from '../MobileSheet';
import { RemovalView } from './RemovalView';
import { SectionControls } from './SectionControls';
import { SubCategoryRows } from './SubCategoryRows';
import { useSheetOutcome } from './useSheetOutcome';
import '../../styles/menu/catalogue.css';

interface MobileCategorySheetProps extends StructureRights {
  /** The sheet is open while this is set. */
  category: Category | undefined;
  structure: MenuStructure;
  onClose: () => void;
}

/** Edits a category and its subcategories: their names, their order, and whether they are on. Also deletes them. */
export function MobileCategorySheet({ category, ...sheet }: MobileCategorySheetProps) {
  // The key remounts the sheet when the category changes, so an opened subcategory or a pending
  // removal doesn't carry over to the next one.
  return category ? <CategorySheet key={category.id} category={category} {...sheet} /> : null;
}

function CategorySheet(props: MobileCategorySheetProps & { category: Category }) {
  const { category, structure, onClose, canCategories, canSubCategories } = props;
  const [subId, setSubId] = useState<number>();
  // Holds a section key instead of a flag. If the subcategory vanishes while its removal is being
  // asked about, the section becomes the category, the keys no longer match, and the question
  // closes instead of turning on the category.
  const [removing, setRemoving] = useState<string>();
  const outcome = useSheetOutcome();

  const below = structure.subCategoriesOf(category);
  // Both order hooks run on each render, because React doesn't allow conditional hooks. The one
  // that fits the section is chosen further down.
  const categoryOrder = useCategoryOrder(structure.categories, { ...ORDER_FAILED, ...outcome.moved });
  const subOrder = useSubCategoryOrder(category.id, below, { ...ORDER_FAILED, ...outcome.moved });

  // If somebody has deleted the subcategory in the meantime, show its category again.
  const subCategory = below.find(({ id }) => id === subId);
  const section = subCategory ?? category;
  const key = sectionKey(section);
  const isRemoving = removing === key;

  // Without an ID, this returns to the category. The error and the removal question belong to the
  // section being left, so they are cleared as well.
  function show(id?: number): void {
    outcome.clear();
    setRemoving(undefined);
    setSubId(id);
  }

  function close(): void {
    // Back can close the sheet while the name field has the focus. Leaving the field saves what was typed.
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
    // Must come after the blur: once the parent unsets the category, the name field is unmounted
    // and can no longer save.
    onClose();
  }

  return (
    <MobileSheet
      keepsText
      open
      onClose={close}
      title={isRemoving ? `Eliminare «${section.name}»?` : section.name}
    >
      {outcome.error && (
        <p className="dialog__error" role="alert">
          {outcome.error}
        </p>
      )}
      {isRemoving ? (
        <RemovalView
          section={section}
          outcome={outcome}
          onCancel={() => show()}
          onRemoved={subCategory ? () => show() : onClose}
        />
      ) : (
        <>
          {subCategory && (
            <MobileButton variant="ghost" className="m-back" onClick={() => show()}>
              ← {category.name}
            </MobileButton>
          )}
          <SectionControls
            key={key}
            section={section}
            order={subCategory ? subOrder : categoryOrder}
            canEdit={subCategory ? canSubCategories : canCategories}
            outcome={outcome}
            onRemove={() => setRemoving(key)}
          >
            {!subCategory && (
              <SubCategoryRows
                category={category}
                subCategories={subOrder.sections}
                canAdd={canSubCategories}
                outcome={outcome}
                onOpen={show}
              />
            )}
          </SectionControls>
        </>
      )}
    </MobileSheet>
  );
}

const ORDER_FAILED = { failed: 'Ordine non salvato.' };
