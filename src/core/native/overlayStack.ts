interface Overlay {
  close: () => void;
  /** The page's position in the tab's history, which the router writes into each entry. */
  place: number | undefined;
  /** True if opening it also added a history entry ("?tavolo=4"), so that one step back closes it by itself. */
  hasEntry: boolean;
}

/** The open dialogs and sheets, topmost last. Going back closes the topmost one, and leaves the page where it is. */
const overlays: Overlay[] = [];

const historyIndex = (state: unknown) => (state as { idx?: number } | null)?.idx;

/** The page's position in the history at the last press. */
let placeAtPress: number | undefined;

/** Registers the `close` function of an open dialog or sheet. Returns a function that unregisters it. */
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

/** Returns false if no dialog or sheet is open. */
export function closeTopOverlay(): boolean {
  const overlay = overlays.at(-1);
  if (overlay?.hasEntry) history.back();
  else overlay?.close();
  return overlay !== undefined;
}

/**
 * For browsers that report a step back only once it is done: reverts the step before the router sees it, and closes the
 * topmost dialog instead. Must be called before the router starts to listen.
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
      // Close it only now, so that any change to the address goes into the page's own history entry.
      if (overlays.includes(overlay)) overlay.close();
      return;
    }
    if (!top || !steps || (top.hasEntry && steps > 0)) return;
    event.stopImmediatePropagation();
    returningTo = top;
    history.go(steps);
  });
}

/** Catches the back gesture of a phone's browser. It comes through a CloseWatcher, which fires only once. */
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
