/**
 * Loads our typefaces once the app has rendered for the first time (`tokens.css`). Until then, the connection is left
 * to the scripts, and texts appear in the device's own font, adjusted to the metrics of ours.
 */
export function loadTypefacesAfter(root: Element): void {
  const observer = new MutationObserver(() => {
    observer.disconnect();
    requestAnimationFrame(() =>
      setTimeout(() => root.ownerDocument.documentElement.setAttribute('data-drawn', '')),
    );
  });
  observer.observe(root, { childList: true });
}
