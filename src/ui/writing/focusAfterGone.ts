import { focusContent } from '../page/focusContent';

/**
 * Where the way goes on when the pressed button has gone with its row: the row that has taken its place, else the
 * heading of the list, else the open dialog or the page.
 */
export function focusAfterGone(list: Element | null | undefined, place: number): void {
  if (document.activeElement !== document.body) return;
  const isThere = list?.isConnected && !list.closest('[inert]');
  const next = isThere
    ? (list.children[place] ??
      list.lastElementChild ??
      list.closest('section, main')?.querySelector('h1, h2, h3'))
    : undefined;
  if (next instanceof HTMLElement) {
    if (next.tabIndex < 0) next.tabIndex = -1;
    next.focus({ preventScroll: true });
  }
  if (document.activeElement !== document.body) return;
  const dialog = [...document.querySelectorAll<HTMLElement>('[aria-modal=true]')].at(-1);
  if (dialog) dialog.focus({ preventScroll: true });
  else focusContent({ preventScroll: true });
}
