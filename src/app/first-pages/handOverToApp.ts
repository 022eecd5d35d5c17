/**
 * Removes the first page as soon as the app shows the same. The guest can simply continue: the same control has the
 * focus, and a tap that only the app can handle is repeated there.
 */

const CONTROLS = 'button, a';

/** Identifies a control in both pages, by its dish and its text. */
const nameOf = (control: Element) =>
  [control.closest('article')?.querySelector('h3'), control]
    .map((part) => part?.getAttribute('aria-label') ?? part?.textContent)
    .join('|');

export function handOverToApp(page: HTMLElement, root: HTMLElement): void {
  let unanswered: Element | undefined;
  page.addEventListener('click', (event) => {
    const control = (event.target as Element).closest(CONTROLS);
    if (!control || control.closest('.dish-order')) return;
    event.preventDefault();
    unanswered = control;
  });

  const observer = new MutationObserver(() => {
    observer.disconnect();
    const inApp = (control: Element | null | undefined) =>
      control && page.contains(control)
        ? [...root.querySelectorAll<HTMLElement>(CONTROLS)].find((one) => nameOf(one) === nameOf(control))
        : undefined;
    const focused = inApp(document.activeElement);
    const waiting = inApp(unanswered);
    page.remove();
    focused?.focus({ preventScroll: true });
    waiting?.click();
  });
  observer.observe(root, { childList: true });
}
