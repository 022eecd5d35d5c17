/** As a `ref`: the focus goes to what takes the place of the button that was pressed. */
export const takeFocus = (element: HTMLElement | null | undefined) => element?.focus({ preventScroll: true });

/** As a `ref` of a form that a press has opened in the page: the first field takes the focus, and comes into sight. */
export const focusFirstField = (form: HTMLElement | null) =>
  form?.querySelector<HTMLElement>('input, textarea, select')?.focus();
