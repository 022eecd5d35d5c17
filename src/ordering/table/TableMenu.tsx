import { LoadFailure, Skeleton } from '../../ui/AsyncView';
import { asArray } from '../../core/text/values';
import { DishMenu, type DishMenuProps } from '../dishes/DishMenu';
import { MenuList } from '../dishes/MenuList';
import type { TableMenuState } from './useTableMenu';

interface TableMenuProps extends Omit<DishMenuProps, 'categories'> {
  state: TableMenuState;
}

/** What there is to eat: one menu, a choice of menus, or everything that can be ordered. */
export function TableMenu({ state, ...dishMenu }: TableMenuProps) {
  const { menu, categories, menuId, openMenu, isFailed, retry } = state;
  return (
    <>
      {isFailed && <LoadFailure message="Errore nel caricamento del menu" onRetry={retry} />}
      {!menu && !isFailed && <Skeleton />}
      {menu?.mode === 'menu-list' && <MenuList menus={asArray(menu.menus)} onOpen={openMenu} />}
      {menu?.mode === 'single-menu' && menuId !== undefined && (
        <button type="button" className="button button--quiet" onClick={() => openMenu(undefined)}>
          ← Torna ai menu
        </button>
      )}
      {categories.length > 0 && <DishMenu categories={categories} {...dishMenu} />}
    </>
  );
}
