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

/** What the page of the menu's structure holds besides the records: typed names, folds, the search. */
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
    /** What is being typed counts already; an emptied field does not. */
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
    /** Brings a category's card into view, whatever hid it. */
    show: (category: Category, block: ScrollLogicalPosition = 'start') => {
      setEditingOpen(true);
      setSearch('');
      unfold(category.id);
      goTo({ category, block });
    },

    /** A sub-category that was just created waits for its name. */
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

/** Goes to a category's card as soon as it is drawn. */
function useDestination(categories: readonly Category[]): (destination: Destination) => void {
  const [destination, setDestination] = useState<Destination>();
  const isThere = categories.some(({ id }) => id === destination?.category.id);

  useEffect(() => {
    if (!destination || !isThere) return;
    // A dialog that closes gives the focus back first.
    const frame = requestAnimationFrame(() => {
      const card = document.getElementById(sectionKey(destination.category));
      if (card) scrollAndFocus(card, destination.block);
    });
    return () => cancelAnimationFrame(frame);
  }, [destination, isThere]);

  return setDestination;
}
