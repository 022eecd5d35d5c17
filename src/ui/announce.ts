let region: HTMLElement | undefined;
let waiting: ReturnType<typeof setTimeout> | undefined;

function openRegion(): HTMLElement {
  const element = document.createElement('div');
  element.className = 'visually-hidden';
  element.role = 'status';
  // If it were below the page, a short page would become a pixel too high and get a scroll bar.
  element.style.top = '0';
  document.body.append(element);
  return element;
}

/** Screen readers ignore a region that is added with its text, so the text follows a moment later. */
const AFTER_REGION_MS = 100;

/** Tells screen reader users what others see at a glance: a new order, or how many results a search has. */
export function announce(text: string): void {
  if (!region?.isConnected) region = openRegion();
  const open = region;
  open.textContent = '';
  clearTimeout(waiting);
  waiting = setTimeout(() => (open.textContent = text), AFTER_REGION_MS);
}

/** Announces the new position of an item in a list: "Pizze: posizione 2 di 8". */
export const announceMove = (name: string | undefined, place: number, count: number) =>
  announce(`${name ? `${name}: posizione` : 'Posizione'} ${place + 1} di ${count}`);
