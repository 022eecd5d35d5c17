import { useEffect, useRef } from 'react';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import type { DishEditor } from './useDishEditor';

const EDIT_BUTTON = 'modifica-voce-';
export const editButtonId = (dishId: number) => `${EDIT_BUTTON}${dishId}`;

/** Returns the IDs of the dish's button and of its neighbours', because the dish may leave a filtered list. */
function placesNear(dishId: number): string[] {
  const own = editButtonId(dishId);
  const listed = [...document.querySelectorAll(`[id^=${EDIT_BUTTON}]`)].map(({ id }) => id);
  const at = listed.indexOf(own);
  return at < 0 ? [own] : [...listed.slice(at), ...listed.slice(0, at).toReversed()];
}

/** Returns to the dish when its form closes, so that correcting thirty prices doesn't mean scrolling thirty times. */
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
