import { PAGE_MISSING, reloadIfServerAnswers, SERVER_SILENT } from '../../core/page/reloadIfServerAnswers';

declare global {
  interface Window {
    /** Also called by the app's own start. */
    showLoadFailure?: () => void;
  }
}

/** Replaces the whole page, because the app can't start without its first files. */
function showLoadFailure(): void {
  const message = document.createElement('main');
  message.className = 'page-message';
  message.innerHTML = `<p role="alert">${PAGE_MISSING}</p><button type="button" class="button">Riprova</button>`;
  const [text, button] = message.children as unknown as [HTMLElement, HTMLButtonElement];
  button.onclick = () => {
    button.disabled = true;
    reloadIfServerAnswers().catch(() => {
      text.textContent = SERVER_SILENT;
      button.disabled = false;
    });
  };
  document.body.replaceChildren(message);
}

/** If one of the first files fails to load, shows an error and offers to reload the page, as for later files. */
export function watchFirstFiles(files: string[]): void {
  window.showLoadFailure = showLoadFailure;
  const listen = ({ target }: Event) => {
    const { src, href, rel } = target as HTMLScriptElement & HTMLLinkElement;
    // Firefox reports an error if a script that has already run is preloaded.
    if (rel === 'modulepreload' || !files.some((file) => (src ?? href)?.endsWith(file))) return;
    if (document.readyState === 'loading') addEventListener('DOMContentLoaded', showLoadFailure);
    else showLoadFailure();
  };
  // Use the capture phase, because these events don't bubble.
  addEventListener('error', listen, { capture: true });
}
