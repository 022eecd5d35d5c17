/** Takes the keyboard, and a screen reader with it, to the page's content. */
export function focusContent(options?: FocusOptions): void {
  const main = document.querySelector('main');
  if (!main || main.contains(document.activeElement)) return;
  main.tabIndex = -1;
  main.focus(options);
}
