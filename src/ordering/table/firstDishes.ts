import { localStore } from '../../core/browserStorage';
import { formatEuroCents, eurosToCents } from '../../core/text/money';
import { withoutMarkup } from '../../core/text/withoutMarkup';
import { ALLERGEN_FILTER_STORAGE_KEY } from '../deviceKeys';
import { firstRead } from '../firstReads';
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
        showPriceOnMenu === false ? '' : formatEuroCents(eurosToCents(price)),
      ),
    ),
    element('div', 'dish-card__side', ...(imageUrl ? [element('div', 'dish-card__picture')] : [])),
  );

async function drawFirstDishes(root: HTMLElement): Promise<void> {
  // Whoever must avoid something waits for the page, which compares every dish.
  if (localStore.read(ALLERGEN_FILTER_STORAGE_KEY)) return;
  const [, venuePath = '', table = ''] = /\/r\/([^/]+)\/order\?.*?\bt=([^&]+)/.exec(location.href) ?? [];
  const read = <Answer>(what: string) => firstRead<Answer>(`/api/public/${venuePath}/${what}`);
  const [menu, venue] = await Promise.all([read<SmartMenu>('smart-menu'), read<PublicVenueInfo>('info')]);
  const [category] = categoriesOf(menu);
  if (!category || venue?.ayceEnabled || venue?.romanaBillEnabled || appIsThere(root)) return;

  const page = element(
    'main',
    'table-page',
    element(
      'header',
      'table-header table-header--first',
      element('p', 'soft', `Tavolo ${decodeURIComponent(table)}`),
      element('h1', '', venue?.name ?? ''),
      ...[1, 2, 3].map(() => element('span', 'skeleton')),
    ),
    element('h2', '', category.name),
    element('div', 'dish-grid', ...category.dishes.slice(0, MOST_DISHES).map(drawDish)),
  );
  root.before(page);

  const observer = new MutationObserver(() => {
    if (!appIsThere(root)) return;
    page.remove();
    observer.disconnect();
  });
  observer.observe(root, { childList: true, subtree: true, attributeFilter: ['aria-busy'] });
}

const appIsThere = (root: HTMLElement) =>
  root.hasChildNodes() && !root.querySelector('.page-loader, .table-page[aria-busy="true"]');

function start(): void {
  const root = document.getElementById('root');
  if (root) void drawFirstDishes(root);
  else setTimeout(start, 10);
}

start();
