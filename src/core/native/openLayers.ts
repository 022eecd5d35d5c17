interface Layer {
  close: () => void;
  /** The page's place in the tab's history, which the router writes into each entry. */
  place: number | undefined;
}

/** What lies over the page, the topmost last. To go back closes that one, and leaves the page where it is. */
const layers: Layer[] = [];

const placeOf = (state: unknown) => (state as { idx?: number } | null)?.idx;

/** Registers the `close` function of an open dialog or sheet. Returns what unregisters it. */
export function addLayer(close: () => void): () => void {
  const layer = { close, place: placeOf(history.state) };
  layers.push(layer);
  const stopWatching = watchBackGesture(close);
  return () => {
    layers.splice(layers.indexOf(layer), 1);
    stopWatching();
  };
}

/** False when no dialog or sheet is open. */
export function closeTopLayer(): boolean {
  const layer = layers.at(-1);
  layer?.close();
  return layer !== undefined;
}

/**
 * For browsers that tell of a step back only once it is done: the step is undone before the router hears of it.
 * Called before the router starts to listen.
 */
export function keepPageUnderLayers(page: Window = window): void {
  let isReturning = false;
  page.addEventListener('popstate', (event) => {
    const steps = (layers.at(-1)?.place ?? NaN) - (placeOf(event.state) ?? NaN);
    if (!isReturning && !steps) return;
    event.stopImmediatePropagation();
    if (isReturning) {
      isReturning = false;
      return;
    }
    isReturning = true;
    page.history.go(steps);
    closeTopLayer();
  });
}

/** In a phone's browser the back gesture comes through a CloseWatcher, which fires only once. */
function watchBackGesture(close: () => void): () => void {
  if (!('CloseWatcher' in globalThis)) return () => undefined;
  let watcher: CloseWatcher | undefined;
  function watch(): void {
    watcher = new CloseWatcher();
    watcher.onclose = () => {
      watch();
      close();
    };
  }
  watch();
  return () => watcher?.destroy();
}
