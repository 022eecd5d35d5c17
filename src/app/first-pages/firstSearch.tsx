import type { ReactNode } from 'react';
import { asArray } from '../../core/text/values';
import { PlaceCard } from '../../customer/place/PlaceCard';
import { restaurantSummary } from '../../customer/place/placeSummary';
import type { RestaurantSearchRow } from '../../customer/searchRows';
import { SearchHero } from '../../customer/search/SearchHero';
import { PageLoader } from '../../ui/PageLoader';

/**
 * Draws the marketplace's greeting and its first places while the app is still loading. They are rendered without
 * React, so components return real DOM elements.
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

/** The longest wait for a frame, because hidden windows never draw one. */
const LONGEST_FRAME_MS = 100;

/** Resolves once everything is on the screen. The app must start after that, because it keeps the phone busy. */
const isShown = () =>
  new Promise((shown) => {
    requestAnimationFrame(() => setTimeout(shown));
    setTimeout(shown, LONGEST_FRAME_MS);
  });

/** Resolves once the first places are readable. */
export async function drawFirstView(): Promise<void> {
  const root = document.getElementById('root');
  // Not for hotels (m=dormire) and beaches, because their greeting has other colours.
  if (!root || root.querySelector('h1') || /[?&]m=(?!mangiare\b)/.test(location.href)) return;
  root.before(greeting);
  // After a tap on a place, the list stays until the app draws something.
  let isLeaving = false;
  const leave = () => {
    isLeaving = true;
    greeting.append(elementOf(<PageLoader over />));
  };
  window.addEventListener('hashchange', leave, { once: true });
  const observer = new MutationObserver(() => {
    // Wait for the search itself, or for the message that it couldn't be loaded.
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
