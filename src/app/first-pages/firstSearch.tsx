import type { ReactNode } from 'react';
import { asArray } from '../../core/text/values';
import { PlaceCard } from '../../customer/place/PlaceCard';
import { restaurantSummary } from '../../customer/place/placeSummary';
import type { RestaurantSearchRow } from '../../customer/searchRows';
import { SearchHero } from '../../customer/search/SearchHero';
import { PageLoader } from '../../ui/PageLoader';

/**
 * The marketplace's greeting and its first places, while the app is on its way with the fields. The host page draws
 * them without React, so that their elements are the document's own.
 */

const MOST_PLACES = 4;

const elementOf = (drawn: ReactNode) => drawn as unknown as HTMLElement;

const greeting = elementOf(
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
  </div>,
);

const placesOf = (rows: unknown) => (
  <section className="bk-stack bk-search__results" aria-label="Risultati">
    <ul className="bk-list">
      {asArray<RestaurantSearchRow>(rows)
        .slice(0, MOST_PLACES)
        .map((row) => (
          <PlaceCard key={row.slug} place={restaurantSummary(row)} />
        ))}
    </ul>
  </section>
);

/** A hidden window draws no frames. */
const LONGEST_FRAME_MS = 100;

/** The app's start keeps the phone busy: what has been drawn must be on the screen before. */
const isShown = () =>
  new Promise((shown) => {
    requestAnimationFrame(() => setTimeout(shown));
    setTimeout(shown, LONGEST_FRAME_MS);
  });

/** Ends when the first places can be read. */
export async function drawFirstView(): Promise<void> {
  const root = document.getElementById('root');
  // Not for hotels (m=dormire) and beaches: their greeting has other colours.
  if (!root || root.querySelector('h1') || /[?&]m=(?!mangiare\b)/.test(location.href)) return;
  root.before(greeting);
  // Who has tapped a place waits for its page: the list stays until the app draws anything.
  let isLeaving = false;
  const leave = () => {
    isLeaving = true;
    greeting.append(elementOf(<PageLoader over />));
  };
  window.addEventListener('hashchange', leave, { once: true });
  const observer = new MutationObserver(() => {
    // The search itself, or the message that it could not be loaded.
    if (!isLeaving && !root.querySelector('h1, [role=alert]')) return;
    window.removeEventListener('hashchange', leave);
    greeting.remove();
    observer.disconnect();
  });
  observer.observe(root, { childList: true, subtree: true });

  const places = await window.firstPlaces;
  if (places) greeting.querySelector('.bk-search')?.append(elementOf(placesOf(places)));
  await isShown();
}
