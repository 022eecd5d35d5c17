/** As a `ref`: what has just come onto the screen is scrolled to, if it stands outside the view. */
export const bringIntoView = (element: HTMLElement | null) =>
  void element?.scrollIntoView({ block: 'nearest' });
