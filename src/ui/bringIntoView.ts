/** Scrolls to a new element if it is outside the viewport. Pass it as `ref`. */
export const bringIntoView = (element: HTMLElement | null) =>
  void element?.scrollIntoView({ block: 'nearest' });
