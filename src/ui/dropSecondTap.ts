import type { MouseEvent } from 'react';

/**
 * For the `onClickCapture` of a list whose cards move on a press: a wet finger taps twice, and the second tap would
 * hit whatever has come under it.
 */
export function dropSecondTap(event: MouseEvent): void {
  if (event.detail > 1) event.stopPropagation();
}
