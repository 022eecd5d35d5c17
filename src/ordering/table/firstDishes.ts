import { localStore } from '../../core/browserStorage';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { withoutMarkup } from '../../core/text/withoutMarkup';
import { ALLERGEN_FILTER_STORAGE_KEY } from '../deviceKeys';
import { categoriesOf, type PublicDish, type PublicVenueInfo, type SmartMenu } from '../publicVenueModel';

/**
 * Draws the first dishes while the app is still on its way: plain text in the places where the page will put
 * them. As soon as the app shows something of its own, they make room for it.
 */

const MOST_DISHES = 8;

function element(tag: string, className: string, ...content: (Node | string)[]): HTMLElement {
  const made = document.createElement(tag);
  made.className = className;
  made.append(...content);
  return made;
}

const drawDish = ({ name, description, price, showPriceOnMenu, imageUrl }: PublicDish) =>
  element(
    'article',
    'dish-card',
    element(
      'div',
      'dish-card__text',
      element('h3', 'dish-card__name', name),
      element('p', 'dish-card__description', withoutMarkup(description ?? '')),
      element(
        'p',
        'dish-card__price num',
        showPriceOnMenu === false ? '' : displayEuroCents(eurosToCents(price)),
      ),
    ),
    element('div', 'dish-card__side', ...(imageUrl ? [element('div', 'dish-card__picture')] : [])),
  );

export function drawFirstDishes(table: string, menu?: SmartMenu, venue?: PublicVenueInfo): void {
  const root = document.getElementById('root');
  const [category] = categoriesOf(menu);
  if (!root || root.hasChildNodes() || !category || venue?.ayceEnabled || venue?.romanaBillEnabled) return;
  // Whoever must avoid something waits for the page, which compares every dish.
  if (localStore.read(ALLERGEN_FILTER_STORAGE_KEY)) return;

  const page = element(
    'main',
    'table-page',
    element(
      'header',
      'table-header table-header--first',
      element('p', 'soft', `Tavolo ${table}`),
      element('h1', '', venue?.name ?? ''),
      ...[1, 2, 3].map(() => element('span', 'skeleton')),
    ),
    element('h2', '', category.name),
    element('div', 'dish-grid', ...category.dishes.slice(0, MOST_DISHES).map(drawDish)),
  );
  root.before(page);

  const observer = new MutationObserver(() => {
    page.remove();
    observer.disconnect();
  });
  observer.observe(root, { childList: true });
}
