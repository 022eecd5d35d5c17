/**
 * The page that was drawn first goes as soon as the app shows the same. What the guest was doing there goes on: the
 * same control has the focus, and a tap on something that only the app can do is answered now.
 */

const CONTROLS = 'button, a';

/** Tells a control from the others, in both pages: by its dish and its words. */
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
