import { Listeners } from '../listeners';
import { importPlugin, isNativeApp, type BarColorPlugin } from '../native/plugins';
import { prefersDarkScheme, readChoice, saveChoice, watchDarkScheme } from './deviceChoice';

/** The colour scheme of the guests' and customers' pages, and with it the phone's system bars. */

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
  saveChoice(KEY, next === 'automatico' ? undefined : next);
  apply(watched ?? globalThis.window);
}

/** Follows the device while the choice is "automatico". Returns what ends it. */
export function watchCustomerTheme(page: Window): () => void {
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
    void colourBars(page);
  }
  listeners.notify();
}

async function colourBars(page: Window): Promise<void> {
  const automatic = choice === 'automatico';
  const style = page.getComputedStyle(page.document.documentElement);
  const [alto = '', basso = ''] = ['--bk-paper', '--bk-surface'].map((name) =>
    style.getPropertyValue(name).trim().toLowerCase(),
  );
  if (!automatic && ![alto, basso].every((colour) => /^#[0-9a-f]{6}$/.test(colour))) return;
  const bars = await loadBarColorPlugin();
  try {
    await (automatic ? bars?.automatico() : bars?.imposta({ alto, basso }));
  } catch (error) {
    console.error(
      automatic
        ? '[tema] il nativo non è tornato al tema del telefono:'
        : '[tema] il nativo ha rifiutato i colori delle barre:',
      error,
    );
  }
}

let barColours: Promise<BarColorPlugin | undefined> | undefined;

/** The plugin that colours the phone's bars; nothing in a browser tab. */
export function loadBarColorPlugin(): Promise<BarColorPlugin | undefined> {
  if (!isNativeApp()) return Promise.resolve(undefined);
  return (barColours ??= importPlugin('bar-colours').then(
    ({ TemaDelleBarre }) => ({
      imposta: (colours) => TemaDelleBarre.imposta(colours),
      automatico: () => TemaDelleBarre.automatico(),
    }),
    (error) => {
      console.error('[tema] plugin TemaDelleBarre non disponibile:', error);
      return undefined;
    },
  ));
}
