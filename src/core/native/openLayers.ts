/** What lies over the page, the topmost last. The phone's back button closes that one before it goes back. */
const layers: (() => void)[] = [];

/** Registers the `close` function of an open dialog or sheet. Returns what unregisters it. */
export function addLayer(close: () => void): () => void {
  layers.push(close);
  const stopWatching = watchBackGesture(close);
  return () => {
    layers.splice(layers.indexOf(close), 1);
    stopWatching();
  };
}

/** False when no dialog or sheet is open. */
export function closeTopLayer(): boolean {
  const close = layers.at(-1);
  close?.();
  return close !== undefined;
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
