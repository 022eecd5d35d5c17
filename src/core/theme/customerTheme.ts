/*
 * Keeps the current choice and the watched window in module state, and writes the resulting scheme
 * to the root element. A new choice and a change of the device's scheme both go through `apply`,
 * which also notifies the listeners.
 */
import { Listeners } from '../listeners';
import { isNativeApp } from '../native/plugins';
import { prefersDarkScheme, readChoice, saveChoice, watchDarkScheme } from './deviceChoice';

/** Sets the colour scheme of the guests' and customers' pages, and the phone's system bars to match. */

export const CUSTOMER_THEMES = ['automatico', 'chiaro', 'scuro'] as const;
export type CustomerTheme = (typeof CUSTOMER_THEMES)[number];
export const CUSTOMER_THEME_LABELS: Record<CustomerTheme, string> = {
  automatico: 'Automatico',
  chiaro: 'Chiaro',
  scuro: 'Scuro',
};

const KEY = 'ovt_cliente_tema';

let choice: CustomerTheme = 'automatico';
let watched: Window | undefined;
const listeners = new Listeners();

export const getCustomerTheme = () => choice;

export const subscribeCustomerTheme = listeners.subscribe;

export function setCustomerTheme(next: CustomerTheme): void {
  choice = next;
  // "automatico" is stored as no value, which `watchCustomerTheme` reads back as "automatico".
  saveChoice(KEY, next === 'automatico' ? undefined : next);
  apply(watched ?? globalThis.window);
}

/** Follows the device's colour scheme while the choice is "automatico". Returns a function that stops this. */
export function watchCustomerTheme(page: Window): () => void {
  // A second watch on the same page gets a stop function that does nothing, so it can't end the
  // first one.
  if (watched === page) return () => undefined;
  watched = page;
  choice = readChoice(KEY, CUSTOMER_THEMES) ?? 'automatico';
  apply(page);
  const stop = watchDarkScheme(page, () => choice === 'automatico' && apply(page));
  return () => {
    stop();
    watched = undefined;
  };
}

function apply(page: Window | undefined): void {
  if (page) {
    const dark = choice === 'scuro' || (choice === 'automatico' && prefersDarkScheme(page));
    const root = page.document.documentElement;
    if (dark) root.setAttribute('data-tema', 'scuro');
    else root.removeAttribute('data-tema');
    // `choice` is read only once the import is done, so the bars get the latest choice.
    if (isNativeApp()) void import('./phoneBars').then(({ colourBars }) => colourBars(page, choice));
  }
  listeners.notify();
}
