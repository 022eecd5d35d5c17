interface Overlay {
  close: () => void;
  /** The page's place in the tab's history, which the router writes into each entry. */
  place: number | undefined;
  /** The press that opened it also added an entry ("?tavolo=4"), so one step back closes it by itself. */
  hasEntry: boolean;
}

/** What lies over the page, the topmost last. To go back closes that one, and leaves the page where it is. */
const overlays: Overlay[] = [];

const historyIndex = (state: unknown) => (state as { idx?: number } | null)?.idx;

/** Where the page stood at the last press. */
let placeAtPress: number | undefined;

/** Registers the `close` function of an open dialog or sheet. Returns what unregisters it. */
export function pushOverlay(close: () => void): () => void {
  const place = historyIndex(history.state);
  const overlay = { close, place, hasEntry: (place ?? 0) > (placeAtPress ?? Infinity) };
  overlays.push(overlay);
  const stopWatching = overlay.hasEntry ? undefined : watchBackGesture(close);
  return () => {
    overlays.splice(overlays.indexOf(overlay), 1);
    stopWatching?.();
  };
}

/** False when no dialog or sheet is open. */
export function closeTopOverlay(): boolean {
  const overlay = overlays.at(-1);
  if (overlay?.hasEntry) history.back();
  else overlay?.close();
  return overlay !== undefined;
}

/**
 * For browsers that tell of a step back only once it is done: the step is undone before the router sees it.
 * Called before the router starts to listen.
 */
export function closeOverlaysOnBack(): void {
  for (const press of ['click', 'keydown'])
    window.addEventListener(press, () => (placeAtPress = historyIndex(history.state)), { capture: true });

  let returningTo: Overlay | undefined;
  window.addEventListener('popstate', (event) => {
    const top = overlays.at(-1);
    const steps = (top?.place ?? NaN) - (historyIndex(event.state) ?? NaN);
    if (returningTo) {
      event.stopImmediatePropagation();
      const overlay = returningTo;
      returningTo = undefined;
      // Only now: what it writes into the address belongs to the page's own entry.
      if (overlays.includes(overlay)) overlay.close();
      return;
    }
    if (!top || !steps || (top.hasEntry && steps > 0)) return;
    event.stopImmediatePropagation();
    returningTo = top;
    history.go(steps);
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
