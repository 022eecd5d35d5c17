import { useEffect, useRef } from 'react';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import type { DishEditor } from './useDishEditor';

export const editButtonId = (dishId: number) => `modifica-voce-${dishId}`;

/**
 * The form stands above the list: when it closes, the person is led back to the dish from which he opened it. Who
 * corrects thirty prices would look for his place thirty times.
 */
export function useReturnToDish({ edited }: DishEditor): void {
  const before = useRef<number>(undefined);
  useEffect(() => {
    const left = before.current;
    before.current = edited?.id;
    const button = left !== undefined && !edited && document.getElementById(editButtonId(left));
    if (button) scrollAndFocus(button, 'center');
  }, [edited]);
}
