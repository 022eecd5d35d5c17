let region: HTMLElement | undefined;
let waiting: ReturnType<typeof setTimeout> | undefined;

function openRegion(): HTMLElement {
  const element = document.createElement('div');
  element.className = 'visually-hidden';
  element.role = 'status';
  // Below the page it made a short one a pixel too high, and a scroll bar came.
  element.style.top = '0';
  document.body.append(element);
  return element;
}

/** A region that comes with its text is not read out: the text follows a moment later. */
const AFTER_REGION_MS = 100;

/** Says to screen readers what others see at a glance: a new order, how much a search has found. */
export function announce(text: string): void {
  if (!region?.isConnected) region = openRegion();
  const open = region;
  open.textContent = '';
  clearTimeout(waiting);
  waiting = setTimeout(() => (open.textContent = text), AFTER_REGION_MS);
}

/** The place of what was moved in a list: "Pizze: posizione 2 di 8". */
export const announceMove = (name: string | undefined, place: number, count: number) =>
  announce(`${name ? `${name}: posizione` : 'Posizione'} ${place + 1} di ${count}`);
