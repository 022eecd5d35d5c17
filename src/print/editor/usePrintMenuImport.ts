/*
 * Holds the state of the dialog that imports a price list. The snapshot supplies the options and
 * the first selection, the user's changes are laid over it, and saving checks the result, reads
 * the chosen menu or categories in full and draws them on the sheet.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import type { MenuSource } from '../MenuSourcePicker';
import {
  printMenuSnapshotQuery,
  readPrintedCategories,
  readPrintedMenu,
  type PrintMenuSnapshot,
} from '../printApi';
import { renderMenuImportLayer } from './menuLayer';
import type { PrintSheet } from './PrintSheet';

interface Chosen {
  menuId: number | null;
  menuCategoryIds: number[];
  menuSubCategoryIds: number[];
}

/**
 * Falls back to the first menu if the selected one isn't in the list, and to null if the list is
 * empty.
 */
const firstMenu = ({ menus, selectedMenu }: PrintMenuSnapshot) =>
  (menus.find(({ id }) => id === selectedMenu?.id) ?? menus[0])?.id ?? null;

/** Lets the user choose a price list and add it to the sheet. */
export function usePrintMenuImport(sheet: PrintSheet | undefined, onDone: () => void) {
  // Overrides the query's own setting, so that opening the dialog reads the options again even if
  // they are cached.
  const snapshot = useQuery({ ...printMenuSnapshotQuery, staleTime: 0 });
  const [source, setSource] = useState<MenuSource>();
  // Contains just what the user has changed. The defaults can therefore arrive later without
  // overwriting a choice.
  const [changes, setChanges] = useState<Partial<Chosen>>({});
  // A venue without menus starts with categories. While the snapshot is loading, the mode is
  // "menu".
  const importMode = source ?? (snapshot.data?.menus.length === 0 ? 'categories' : 'menu');
  const chosen: Chosen = {
    menuId: snapshot.data ? firstMenu(snapshot.data) : null,
    menuCategoryIds: [],
    menuSubCategoryIds: [],
    ...changes,
  };
  const { menuId, menuCategoryIds, menuSubCategoryIds } = chosen;
  const { errors, check } = useFieldErrors({
    menu: importMode === 'menu' && menuId === null && 'Scegli un menù.',
    categories:
      importMode === 'categories' &&
      menuCategoryIds.length + menuSubCategoryIds.length === 0 &&
      'Seleziona almeno una categoria o sottocategoria.',
  });

  const importing = useAction(
    async () => {
      if (!sheet) return;
      const printed =
        importMode === 'menu' && menuId !== null
          ? await readPrintedMenu(menuId)
          : await readPrintedCategories(menuCategoryIds, menuSubCategoryIds);
      await renderMenuImportLayer(sheet, printed);
    },
    { failed: 'Importazione menù non riuscita.', inPlace: true, ifUnconfirmed: false, onDone },
  );

  return {
    snapshot,
    importMode,
    setImportMode: setSource,
    ...chosen,
    change: (change: Partial<Chosen>) => setChanges((before) => ({ ...before, ...change })),
    errors,
    busy: importing.busy,
    error: importing.error,
    // The check comes first, because without a menu the action would fall through to reading
    // categories.
    save: () => void (check() && importing.run()),
  };
}

export type MenuImport = ReturnType<typeof usePrintMenuImport>;
