/*
 * Passes the page's colours to the native plugin for the system bars. `colourBars` reads them from
 * the computed style, so the root element must already carry its theme attribute when it is
 * called. A missing plugin or a refusal is logged and doesn't reach the caller.
 */
import type { BarColorPlugin } from '../native/pluginLoaders';
import { importPlugin } from '../native/plugins';
import type { CustomerTheme } from './customerTheme';

/** The build shortens "#ffffff" to "#fff", which the plugin doesn't understand. */
const sixDigits = (colour: string) => colour.replace(/^#(.)(.)(.)$/, '#$1$1$2$2$3$3');

/** Gives the phone's system bars the colours of the page, or returns them to the phone's own scheme. */
export async function colourBars(page: Window, choice: CustomerTheme): Promise<void> {
  const automatic = choice === 'automatico';
  const style = page.getComputedStyle(page.document.documentElement);
  const [alto = '', basso = ''] = ['--bk-paper', '--bk-surface'].map((name) =>
    sixDigits(style.getPropertyValue(name).trim().toLowerCase()),
  );
  // The phone's own scheme needs no colours. A fixed choice sends both or none, so an empty
  // variable leaves the bars as they are.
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

function loadBarColorPlugin(): Promise<BarColorPlugin | undefined> {
  // The promise is kept, so the import runs once, and after a failure later calls do nothing. The
  // wrapper object keeps the promise from looking for a `then` on the plugin itself.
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
