/** Publishes an element's size on `host`, as `<name>-width` and `<name>-height`. Returns a function that stops it. */
export function watchSize(element: HTMLElement, host: HTMLElement | null, name: string): () => void {
  if (!host || typeof ResizeObserver === 'undefined') return () => undefined;
  const observer = new ResizeObserver(() => {
    host.style.setProperty(`${name}-width`, `${element.offsetWidth}px`);
    host.style.setProperty(`${name}-height`, `${element.offsetHeight}px`);
  });
  observer.observe(element);
  return () => {
    observer.disconnect();
    host.style.removeProperty(`${name}-width`);
    host.style.removeProperty(`${name}-height`);
  };
}
