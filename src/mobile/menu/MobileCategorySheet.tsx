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
  /** The sheet is open while there is one. */
  category: Category | undefined;
  structure: MenuStructure;
  onClose: () => void;
}

/** One category with its sub-categories: names, order, whether they are on, whether they exist. */
export function MobileCategorySheet({ category, ...sheet }: MobileCategorySheetProps) {
  return category ? <CategorySheet key={category.id} category={category} {...sheet} /> : null;
}

function CategorySheet(props: MobileCategorySheetProps & { category: Category }) {
  const { category, structure, onClose, canCategories, canSubCategories } = props;
  const [subId, setSubId] = useState<number>();
  const [removing, setRemoving] = useState<string>();
  const outcome = useSheetOutcome();

  const below = structure.subCategoriesOf(category);
  const categoryOrder = useCategoryOrder(structure.categories, { ...ORDER_FAILED, ...outcome.moved });
  const subOrder = useSubCategoryOrder(category.id, below, { ...ORDER_FAILED, ...outcome.moved });

  // Somebody may have deleted the sub-category meanwhile: then this is about its category again.
  const subCategory = below.find(({ id }) => id === subId);
  const section = subCategory ?? category;
  const key = sectionKey(section);
  const isRemoving = removing === key;

  function show(id?: number): void {
    outcome.clear();
    setRemoving(undefined);
    setSubId(id);
  }

  function close(): void {
    // Back closes the sheet around a name field that nobody has left: what was typed there is saved.
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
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
