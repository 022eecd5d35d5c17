/** As a `ref`: the focus goes to what takes the place of the button that was pressed. */
export const takeFocus = (element: HTMLElement | null | undefined) => element?.focus({ preventScroll: true });
