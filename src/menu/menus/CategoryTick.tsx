/*
 * Counts how many of a category's dishes are chosen and shows this as a ticked, partly ticked or
 * empty box. A click hands the IDs of all its dishes to `choice.toggle`.
 */
import type { DishSection } from '../dishes/dishListModel';
import type { DishChoice } from './useMenuDishes';
import '../../styles/menu/menus.css';

/** A checkbox for all dishes of a category. */
export function CategoryTick({ category, dishes, choice }: DishSection & { choice: DishChoice }) {
  const ids = dishes.map(({ id }) => id);
  const count = ids.filter((id) => choice.chosen.includes(id)).length;
  const isAll = count === ids.length;
  // With 2 of 5 dishes chosen, the box is partly ticked.
  const isMixed = count > 0 && !isAll;
  const look = isAll ? ' menus-row--chosen' : isMixed ? ' menus-row--partly' : '';
  return (
    <label className={`check menus-row menus-row--category${look}`}>
      <input
        type="checkbox"
        ref={(box) => {
          // HTML has no attribute for this state, so it has to be set on the element itself.
          if (box) box.indeterminate = isMixed;
        }}
        checked={isAll}
        onChange={() => choice.toggle(ids)}
      />
      📁 {category.name} ({ids.length} piatti)
    </label>
  );
}
