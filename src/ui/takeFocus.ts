/** Focuses an element that replaces the button that was just pressed. Pass it as `ref`. */
export const takeFocus = (element: HTMLElement | null | undefined) => element?.focus({ preventScroll: true });
