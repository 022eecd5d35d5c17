import { scrollAndFocus } from '../ui/scrollAndFocus';

/** As the `ref` of a form that opens in the page, perhaps below the fold. */
export function focusFirstField(form: HTMLElement | null): void {
  const field = form?.querySelector('input');
  if (field) scrollAndFocus(field, 'center');
}
