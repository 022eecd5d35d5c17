import { useState } from 'react';
import type { ChosenOption } from '../../menu/modifiers/modifiersModel';
import { addCartLine, decrementCartLine, removeOneOfDish, type Cart } from '../cart/publicCart';
import type { PublicOptionGroup } from '../cart/publicOptions';
import type { PublicDish } from '../publicVenueModel';
import { isAtLimit } from './tableOrderModel';
import type { DishOptions } from './useTableMenu';

/** What the option picker gives back. */
export interface DishChoice {
  selections: ChosenOption[];
  /** In euros. */
  unitPrice: number;
  label: string;
}

/** The guest's cart, within what the table may order. A dish with options asks for them first. */
export function useTableCart(limitOf: (dish: PublicDish) => number | null, { askGroupsOf }: DishOptions) {
  const [lines, setLines] = useState<Cart>([]);
  const [soldOut, setSoldOut] = useState<readonly string[]>([]);
  const [picking, setPicking] = useState<{ dish: PublicDish; groups: PublicOptionGroup[] }>();

  // The limit is looked at once more in the newest cart: quick taps don't get past it.
  const put = (dish: PublicDish, choice?: DishChoice) =>
    setLines((cart) =>
      isAtLimit(cart, dish, limitOf(dish))
        ? cart
        : addCartLine(cart, {
            dishId: dish.id,
            dishName: dish.name,
            price: choice?.unitPrice ?? dish.price,
            modifiers: choice?.selections,
            modifiersLabel: choice?.label,
          }),
    );

  return {
    lines,
    limitOf,
    async add(dish: PublicDish): Promise<void> {
      const groups = await askGroupsOf(dish);
      if (groups) setPicking({ dish, groups });
      else put(dish);
    },
    picking,
    stopPicking: () => setPicking(undefined),
    confirmPicking(choice: DishChoice): void {
      if (picking) put(picking.dish, choice);
      setPicking(undefined);
    },
    removeDish: (dish: PublicDish) => setLines((cart) => removeOneOfDish(cart, dish.id)),
    /** What has run out goes at once. */
    removeLine: (key: string) =>
      setLines((cart) =>
        soldOut.includes(key) ? cart.filter((line) => line.key !== key) : decrementCartLine(cart, key),
      ),
    /** The lines that the venue can't serve any more. */
    soldOut,
    markSoldOut: (gone: Cart) => setSoldOut(gone.map(({ key }) => key)),
    empty(): void {
      setLines([]);
      setSoldOut([]);
    },
  };
}

export type TableCart = ReturnType<typeof useTableCart>;
