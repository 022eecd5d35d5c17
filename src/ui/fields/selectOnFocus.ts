import type { FocusEvent } from 'react';

/**
 * Selects a field's number on focus, so that typing replaces it. The delay is for Safari: it only places the cursor
 * after the focus event, which would undo an immediate selection.
 */
export function selectOnFocus({ target }: FocusEvent<HTMLInputElement>): void {
  setTimeout(() => target.select());
}
