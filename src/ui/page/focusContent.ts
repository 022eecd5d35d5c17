/** Moves the focus, and with it screen readers, to the page's content. */
export function focusContent(options?: FocusOptions): void {
  const main = document.querySelector('main');
  if (!main || main.contains(document.activeElement)) return;
  main.tabIndex = -1;
  main.focus(options);
}
