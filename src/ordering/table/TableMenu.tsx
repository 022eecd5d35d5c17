/*
 * Turns the state of the table's menu into what guests see: a skeleton, a failure with a retry, a
 * list of menus, or the dishes. Several parts can show at once, for example a failure above dishes
 * that were loaded earlier.
 */
import { asArray } from '../../core/text/values';
import type { PublicMenuSummary } from '../publicVenueModel';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { EmptyNote, LoadFailure, Skeleton } from '../../ui/reading/AsyncView';
import { DishMenu, menuFailure, type DishMenuProps } from '../dishes/DishMenu';
import { lazyScreen } from '../../ui/lazyScreen';
import type { TableMenuState } from './useTableMenu';

// Loaded on demand, because most venues have a single menu.
const MenuList = lazyScreen(() => import('../dishes/MenuList'));

/**
 * The two omitted props come from state, so that callers can't pass dishes that don't match it.
 */
interface TableMenuProps extends Omit<DishMenuProps, 'categories' | 'languageOf'> {
  state: TableMenuState;
}

/** Shows one menu, a choice of menus, or all dishes that can be ordered. */
export function TableMenu({ state, ...dishMenu }: TableMenuProps) {
  const { menu, categories, menuId, openMenu, isFailed, retry } = state;
  const menus = menu?.mode === 'menu-list' ? asArray<PublicMenuSummary>(menu.menus) : [];
  // Also true before the menu has loaded, so the note below checks menu as well.
  const isEmpty = menus.length === 0 && categories.length === 0;
  // The way back to the menus also appears if a chosen menu failed to load, since guests would
  // otherwise be stuck on the failure.
  return (
    <>
      {isFailed && <LoadFailure message={menuFailure(!!menu)} onRetry={retry} />}
      {!menu && !isFailed && <Skeleton />}
      {menus.length > 0 && (
        <CodeBoundary fallback={<Skeleton />}>
          <MenuList menus={menus} onOpen={openMenu} />
        </CodeBoundary>
      )}
      {menuId !== undefined && (menu ? menu.mode === 'single-menu' : isFailed) && (
        <button type="button" className="button button--quiet" onClick={() => openMenu(undefined)}>
          ← Torna ai menu
        </button>
      )}
      {menu && isEmpty && <EmptyNote>Al momento non c'è nulla da ordinare: chiedi al personale.</EmptyNote>}
      {categories.length > 0 && (
        <DishMenu categories={categories} languageOf={state.languageOf} {...dishMenu} />
      )}
    </>
  );
}
