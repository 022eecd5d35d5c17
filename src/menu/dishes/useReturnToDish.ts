import { useEffect, useRef } from 'react';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import type { DishEditor } from './useDishEditor';

const EDIT_BUTTON = 'modifica-voce-';
export const editButtonId = (dishId: number) => `${EDIT_BUTTON}${dishId}`;

/**
 * The dish's own place, and its neighbours': once its allergens are confirmed, it leaves the list of those that lack
 * them.
 */
function placesNear(dishId: number): string[] {
  const own = editButtonId(dishId);
  const listed = [...document.querySelectorAll(`[id^=${EDIT_BUTTON}]`)].map(({ id }) => id);
  const at = listed.indexOf(own);
  return at < 0 ? [own] : [...listed.slice(at), ...listed.slice(0, at).toReversed()];
}

/**
 * The form stands above the list: when it closes, the person is led back to the dish from which he opened it. Who
 * corrects thirty prices would look for his place thirty times.
 */
export function useReturnToDish({ edited }: DishEditor): void {
  const before = useRef<string[]>([]);
  useEffect(() => {
    const left = before.current;
    before.current = edited?.id === undefined ? [] : placesNear(edited.id);
    const place = !edited && left.find((id) => document.getElementById(id));
    const button = place && document.getElementById(place);
    if (button) scrollAndFocus(button, 'center');
  }, [edited]);
}
