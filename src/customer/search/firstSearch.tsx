import type { ReactNode } from 'react';
import { SearchHero } from './SearchHero';

/**
 * The marketplace's greeting, while the app is on its way with the fields. The host page draws it without React, so
 * that its element is the document's own.
 */
const greeting: ReactNode = (
  <div className="bk-frame bk-frame--first">
    <header className="bk-header">
      <span className="bk-header__brand">
        <img src="/icon.svg" alt="" width="28" height="28" />
        Orvetta
      </span>
    </header>
    <main className="bk-main">
      <div className="bk-search">
        <SearchHero vertical="mangiare" />
        <div className="bk-search__form bk-search__form--coming" />
      </div>
    </main>
  </div>
);

export function drawFirstView(): void {
  const root = document.getElementById('root');
  const page = greeting as unknown as HTMLElement;
  // Who looks for a bed or the sea finds the picture in other colours.
  if (!root || root.querySelector('h1') || /[?&]m=/.test(location.href)) return;
  root.before(page);
  const observer = new MutationObserver(() => {
    if (!root.querySelector('h1')) return;
    page.remove();
    observer.disconnect();
  });
  observer.observe(root, { childList: true, subtree: true });
}
