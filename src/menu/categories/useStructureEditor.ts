import { useEffect, useState } from 'react';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import {
  isSubCategory,
  sectionKey,
  type Category,
  type MenuSection,
  type SubCategory,
} from './categoriesModel';
import { searchStructure, type MenuStructure } from './menuStructure';

interface Destination {
  category: Category;
  block: ScrollLogicalPosition;
}

/** The page's state besides the records: unsaved names, collapsed lists and the search. */
export function useStructureEditor(structure: MenuStructure) {
  const { categories, subCategoriesOf } = structure;
  const [typed, setTyped] = useState<Record<string, string | undefined>>({});
  const [folded, setFolded] = useState<readonly number[]>([]);
  const [search, setSearch] = useState('');
  const [isEditingOpen, setEditingOpen] = useState(true);
  const [newcomer, setNewcomer] = useState<number>();
  const goTo = useDestination(categories);

  const unfold = (id: number) => setFolded((now) => now.filter((other) => other !== id));

  return {
    typedName: (section: MenuSection) => typed[sectionKey(section)],
    typeName: (section: MenuSection, name: string | undefined) =>
      setTyped((now) => ({ ...now, [sectionKey(section)]: name })),
    /** Returns the unsaved name if there is one, otherwise the stored one. */
    nameOf,

    search,
    setSearch,
    found: searchStructure(structure, search, nameOf),

    isFolded: ({ id }: Category) => folded.includes(id) && search.trim() === '',
    fold: ({ id }: Category) => setFolded((now) => [...now, id]),
    unfold: ({ id }: Category) => unfold(id),
    foldAll: () =>
      setFolded(categories.filter((category) => subCategoriesOf(category).length > 0).map(({ id }) => id)),
    unfoldAll: () => setFolded([]),

    isEditingOpen,
    setEditingOpen,
    /** Scrolls to a category's card, and reveals it if it was hidden. */
    show: (category: Category, block: ScrollLogicalPosition = 'start') => {
      setEditingOpen(true);
      setSearch('');
      unfold(category.id);
      goTo({ category, block });
    },

    /** True for a subcategory that was just created, so that its name field gets the focus. */
    isNewcomer: (section: MenuSection) => isSubCategory(section) && section.id === newcomer,
    welcome: ({ id, categoryId }: Pick<SubCategory, 'id' | 'categoryId'>) => {
      unfold(categoryId);
      setNewcomer(id);
    },
  };

  function nameOf(section: MenuSection): string {
    return typed[sectionKey(section)]?.trim() || section.name;
  }
}

export type StructureEditor = ReturnType<typeof useStructureEditor>;

/** Returns a function that goes to a category's card as soon as it is rendered. */
function useDestination(categories: readonly Category[]): (destination: Destination) => void {
  const [destination, setDestination] = useState<Destination>();
  const isThere = categories.some(({ id }) => id === destination?.category.id);

  useEffect(() => {
    if (!destination || !isThere) return;
    // Wait until a closing dialog has returned the focus.
    const frame = requestAnimationFrame(() => {
      const card = document.getElementById(sectionKey(destination.category));
      if (card) scrollAndFocus(card, destination.block);
    });
    return () => cancelAnimationFrame(frame);
  }, [destination, isThere]);

  return setDestination;
}
