import { useDeferredValue, type ReactNode } from 'react';
import { AllergenFilterPanel } from './AllergenFilterPanel';
import type { UndeclaredReason } from './AllergenUndeclaredBadge';
import { CategoryStrip, categorySectionId } from './CategoryStrip';
import type { PublicDish, PublicMenuCategory } from '../publicVenueModel';
import { showsGuess } from './allergenFilter';
import type { AllergenFilterSelection } from './useAllergenFilter';
import { takeFocus } from '../../ui/takeFocus';
import type { DishOptions } from './useDishOptions';
import type { TextLanguage } from './useTextLanguage';

export interface DishMenuProps {
  categories: readonly PublicMenuCategory[];
  languageOf?: TextLanguage;
  options: DishOptions;
  filter: AllergenFilterSelection;
  filterVariant?: 'compact' | 'kiosk';
  /** Renders a dish. `undeclared` says what the filter couldn't judge about it. */
  children: (dish: PublicDish, undeclared: UndeclaredReason | undefined) => ReactNode;
}

/** Shown above a menu that couldn't be refreshed. */
export const MENU_OUT_OF_DATE =
  'Errore nel caricamento del menu: piatti, prezzi e allergeni qui sotto potrebbero essere cambiati.';

/** `isShown` means that the menu of an earlier read is still shown. */
export const menuFailure = (isShown: boolean) =>
  isShown ? MENU_OUT_OF_DATE : 'Errore nel caricamento del menu';

const goToCart = () => takeFocus(document.querySelector<HTMLElement>('.cart-summary__button'));

const dishesOf = (category: PublicMenuCategory) => category.dishes;

/** Shows the dishes by category, without those that the guest must avoid. */
export function DishMenu({
  categories,
  languageOf,
  options,
  filter,
  filterVariant,
  children,
}: DishMenuProps) {
  const menu = filter.partitionMenu(categories, dishesOf, options.groupsOf);
  const optionsUndeclared = new Set(menu.optionsUndeclared);
  // Until the options are loaded, nobody can say which dishes are safe.
  const isComparing = filter.active && !options.isRead;
  // Renders the first category at once, so that guests can order from it while the others follow.
  const drawnCategories = useDeferredValue(Infinity, 1);

  function undeclaredReason(dish: PublicDish): UndeclaredReason | undefined {
    if (dish.allergensDeclared !== true) return filter.active || showsGuess(dish) ? 'piatto' : undefined;
    return optionsUndeclared.has(dish) ? 'opzioni' : undefined;
  }

  return (
    <>
      {!isComparing && menu.categories.length > 1 && (
        <CategoryStrip categories={menu.categories.map(({ category }) => category)} languageOf={languageOf} />
      )}
      <AllergenFilterPanel
        variant={filterVariant}
        selected={filter.selected}
        onToggle={filter.toggle}
        onClear={filter.clear}
        hiddenCount={menu.hidden.length}
        undeclaredCount={menu.undeclared.length}
        optionsUnreadable={options.isUnreadable}
      />
      {isComparing ? (
        <p role="status" data-motivo="opzioni-in-lettura">
          Confronto i tuoi filtri con le opzioni dei piatti…
        </p>
      ) : (
        menu.categories.map(({ category, dishes }, index) => (
          <section key={category.id} id={categorySectionId(category.id)} className="dish-section">
            <h2 className="as-typed" lang={languageOf?.(category.name)} tabIndex={-1}>
              {category.name}
            </h2>
            <button type="button" className="button button--main to-cart" onClick={goToCart}>
              Vai al carrello
            </button>
            <div className="dish-grid" data-later={index >= drawnCategories || undefined}>
              {index < drawnCategories && dishes.map((dish) => children(dish, undeclaredReason(dish)))}
            </div>
          </section>
        ))
      )}
      {filter.active && !isComparing && menu.categories.length === 0 && (
        <p className="blank">Nessun piatto corrisponde ai tuoi filtri.</p>
      )}
    </>
  );
}
