/*
 * Renders the cart hook and drives it as a guest would, by adding dishes, leaving, coming back and
 * seeing the menu change. The carts live outside the component, in a map by place, so they outlast
 * unmounting and are shared between hooks and tests. That is why each test orders from a place of
 * its own.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { forgetDrafts } from '../../core/session/drafts';
import type { PublicDish } from '../publicVenueModel';
import type { PublicOptionGroup } from './publicOptions';
import { useGuestCart } from './useGuestCart';

const OPTIONS = {
  // Without groups, `add` puts the dish straight into the cart instead of opening the picker.
  groupsOf: () => undefined,
  askGroupsOf: async () => undefined,
  isRead: true,
  isUnreadable: false,
};
const dish = { id: 1, name: 'Caprese', price: 9 } as PublicDish;
const open = (place: string | symbol) => renderHook(() => useGuestCart([], OPTIONS, place));
const count = ({ result }: ReturnType<typeof open>) => result.current.lines.length;

test('keeps the cart when the guest leaves the page, but not after the order, a sign-out, or on a shared device', async () => {
  const page = open('table');
  // `add` waits for the option groups before it changes the cart, so `act` must be awaited.
  await act(() => page.result.current.add(dish));
  page.unmount();
  const again = open('table');
  expect(count(again)).toBe(1);
  expect(count(open('another table'))).toBe(0);

  // The order was still being sent when the guest left the first page.
  act(() => page.result.current.empty());
  // `empty` writes to the shared map rather than to the state of its component, so it works even
  // after unmounting and reaches the second page.
  expect(count(again)).toBe(0);

  await act(() => again.result.current.add(dish));
  forgetDrafts();
  expect(count(open('table'))).toBe(0);

  const kiosk = open(Symbol('one guest'));
  await act(() => kiosk.result.current.add(dish));
  kiosk.unmount();
  expect(count(open(Symbol('the next')))).toBe(0);
});

test('three quick taps on a dish with a limit of two only add two', async () => {
  const { result } = renderHook(() => useGuestCart([], OPTIONS, 'quick taps', () => 2));
  const { add } = result.current;
  // All three calls use the `add` of the first render. The limit still holds because each one
  // reads the newest cart from the map: 0 and 1 are below 2, the third finds 2.
  await act(() => Promise.all([add(dish), add(dish), add(dish)]));
  expect(result.current.lines).toMatchObject([{ quantity: 2 }]);
});

test('keeps the allergens of a dish while the guest looks at another menu', async () => {
  const nuts = { ...dish, allergensDeclared: true, allergenCodes: ['FRUTTA_GUSCIO'] } as PublicDish;
  const menuOf = (...dishes: PublicDish[]) => [{ id: 1, name: 'Dolci', dishes }];
  const { result, rerender } = renderHook(({ menu }) => useGuestCart(menu, OPTIONS, 'two menus'), {
    initialProps: { menu: menuOf(nuts) },
  });
  await act(() => result.current.add(nuts));
  rerender({ menu: menuOf({ ...dish, id: 2 }) });
  // Dish 1 isn't on the second menu, so refreshing leaves its line as it was, including `parts`.
  expect(result.current.lines[0]?.parts).toEqual([nuts]);
});

test('a set menu counts as sold out once its chosen first course has sold out', async () => {
  const soup = { id: 7, name: 'Zuppa', priceDelta: 0, available: true };
  const optionsWith = (available: boolean) => {
    const groups = [{ id: 1, name: 'Primo', options: [{ ...soup, available }] }] as PublicOptionGroup[];
    return { ...OPTIONS, groupsOf: () => groups, askGroupsOf: async () => groups };
  };
  const menu = [{ id: 1, name: 'Menu del giorno', dishes: [dish] }];
  const { result, rerender } = renderHook(({ options }) => useGuestCart(menu, options, 'set menu'), {
    initialProps: { options: optionsWith(true) },
  });
  // This dish has groups, so adding it only opens the picker. The line appears once the choice is
  // confirmed.
  await act(() => result.current.add(dish));
  const choice = { selections: [{ modifierId: 7, quantity: 1 }], unitPrice: 9, label: 'Zuppa' };
  act(() => result.current.confirmPicking(choice));
  expect(result.current.soldOut).toEqual([]);
  rerender({ options: optionsWith(false) });
  // The dish itself is still on the menu. Its line counts as sold out because option 7 is no
  // longer available.
  expect(result.current.soldOut).toHaveLength(1);
  // Removes the whole dish, never only the option: it may be a gluten-free dough.
  act(() => result.current.removeLine(result.current.soldOut[0]!.key));
  expect(result.current.lines).toEqual([]);
});
