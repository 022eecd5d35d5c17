import type { FocusEvent } from 'react';

/**
 * For a field in which the next number takes the place of the one that stands there. Safari puts its cursor where it was
 * clicked only after the focus, which would undo a selection that was made at once.
 */
export function selectOnFocus({ target }: FocusEvent<HTMLInputElement>): void {
  setTimeout(() => target.select());
}
