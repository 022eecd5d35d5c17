import { PAGE_MISSING, reloadIfServerAnswers, SERVER_SILENT } from '../../core/page/reloadIfServerAnswers';

declare global {
  interface Window {
    /** For the app's own start. */
    showLoadFailure?: () => void;
  }
}

/** Takes the place of the whole page: without its first files the app can't start. */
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

/** Where one of the first files doesn't come, the page says so and offers to load again, as it does for later ones. */
export function watchFirstFiles(files: string[]): void {
  window.showLoadFailure = showLoadFailure;
  const listen = ({ target }: Event) => {
    const { src, href, rel } = target as HTMLScriptElement & HTMLLinkElement;
    // Firefox calls it an error when a script that has already run is preloaded.
    if (rel === 'modulepreload' || !files.some((file) => (src ?? href)?.endsWith(file))) return;
    if (document.readyState === 'loading') addEventListener('DOMContentLoaded', showLoadFailure);
    else showLoadFailure();
  };
  // Such events don't bubble.
  addEventListener('error', listen, { capture: true });
}
