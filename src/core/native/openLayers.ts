/** What lies over the page, the topmost last. The phone's back button closes that one before it goes back. */
const layers: (() => void)[] = [];

/** Adds a dialog or a sheet by what closes it. Returns what takes it off. */
export function addLayer(close: () => void): () => void {
  layers.push(close);
  const stopWatching = watchBackGesture(close);
  return () => {
    layers.splice(layers.indexOf(close), 1);
    stopWatching();
  };
}

/** False when the page lies bare. */
export function closeTopLayer(): boolean {
  const close = layers.at(-1);
  close?.();
  return close !== undefined;
}

/** In a phone's browser the gesture is heard by a watcher, which is used up by each one that it hears. */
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
