/**
 * Our typefaces are asked for once the app's first picture is on the screen (`tokens.css`): until then the line
 * belongs to the scripts, and the text stands there in the device's letters, in the measures of ours.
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
