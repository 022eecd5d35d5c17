let region: HTMLElement | undefined;

function openRegion(): HTMLElement {
  const element = document.createElement('div');
  element.className = 'visually-hidden';
  element.role = 'status';
  document.body.append(element);
  return element;
}

/** A region that comes with its text is not read out: the text follows a moment later. */
const AFTER_REGION_MS = 100;

/** Says to screen readers what others see at a glance: a new order, how much a search has found. */
export function announce(text: string): void {
  const open = (region ??= openRegion());
  open.textContent = '';
  setTimeout(() => (open.textContent = text), AFTER_REGION_MS);
}
