/*
 * Builds the parts of the public menu page and the style sheet they depend on. The dishes on offer
 * are grouped by category and subcategory into foldable blocks, and whatever ends up empty is left
 * out. The allergen filter is plain checkboxes: where its markup is placed decides which dishes it
 * covers, and the style sheet does the hiding. Colours and sizes reach the style sheet as custom
 * properties in inline styles, so the markup and the CSS have to change together.
 */
import { html, raw } from 'hono/html';
import { eurosToCents, displayEuroCents } from '../../src/core/text/money';
import { joinWithDots } from '../../src/core/text/values';
import { declaredAllergensText, euAllergens } from '../../src/menu/allergens/allergens';
import { byDisplayOrder } from '../../src/menu/categories/categoriesModel';
import { isAllergenUndeclared, type Dish } from '../../src/menu/dishes/dishesModel';
import { allergenFilterColors, DEFAULT_ALLERGEN_ACCENT } from '../../src/site/menu-page/allergenFilterColors';
import { resolveMenuAppearance } from '../../src/site/menu-page/menuAppearance';
import type { MenuPageContent } from '../../src/site/menu-page/menuPageContent';
import { isChosen } from '../../src/site/menu-page/visibleItems';
import { plainText } from '../kit/plainText';
import type { Stored } from '../kit/store';
import { categories, subCategories } from '../menu/catalogue';
import { availableDishes } from '../menu/dishes';
import { visibleMenus } from '../menu/menus';
import { courseBox } from './courseBox';
import { picture, type SiteVisit } from './pageParts';

/** The menu page as set in its editor: photos, the list of dishes, and an allergen filter that needs no scripts. */

const FOLD = 'padding:.7rem 1rem;border-radius:.5rem;cursor:pointer;font-weight:700;';

/**
 * The last rule gets one selector per allergen code: a checked box hides the dishes with that code
 * anywhere inside the filter's direct parent. `~=` compares whole words, so a dish lists its codes
 * separated by spaces. The filter is a `details` element too, so the category rules also match it.
 * Its separate `[open]` selector is needed because, inside a category, the rule for open
 * subcategories would otherwise win and paint its title white.
 */
export const MENU_STYLE = `
  .slides { position: relative; aspect-ratio: 16 / 9; overflow: hidden; }
  .slides img { position: absolute; inset: 0; width: 100%; height: 100%; object-fit: cover; }
  .slides img:nth-child(n + 2) { animation: var(--effect) calc(var(--count) * var(--pace)) infinite backwards; }
  @keyframes fade { 0% { opacity: 0; transform: none; } 8%, 92% { opacity: 1; } 100% { opacity: 0; transform: scale(1.08); } }
  @keyframes slide { 0% { transform: translateX(100%); } 8%, 92% { transform: none; } 100% { transform: translateX(-100%); } }
  @media (prefers-reduced-motion) { .slides img:nth-child(n + 2) { display: none; } }
  .dishes { display: grid; gap: .5rem; padding: 1rem; color: var(--map-dish-color); background: var(--map-list-bg); }
  .dishes summary { ${FOLD} color: var(--map-cat-color); background: var(--map-cat-accordion-bg); font-size: var(--map-cat-size); }
  .dishes [open] > summary { color: #fff; background: var(--map-cat-color); }
  .dishes details details > summary { color: var(--map-sub-color); background: var(--map-sub-accordion-bg); font-size: var(--map-sub-size); }
  .dishes details details[open] > summary { color: #fff; background: var(--map-sub-color); }
  .dishes details > div { margin-top: .5rem; padding: .75rem; background: var(--map-dish-list-bg); }
  .dishes details > div, .dishes section { display: grid; gap: .75rem; }
  .dish { display: grid; grid-template-columns: 1fr auto; gap: 0 1rem; }
  .dish b { color: var(--map-dish-color); font-size: var(--map-dish-name-size); }
  .dish b + b { color: var(--map-dish-price-color); font-size: var(--map-dish-price-size); }
  .dish span { grid-column: 1 / -1; color: var(--map-dish-desc-color); font-size: var(--map-dish-desc-size); }
  .dishes .filter { border: 1px solid #0002; border-radius: .5rem; background: var(--filter-bg); }
  .dishes .filter > summary, .dishes .filter[open] > summary { color: var(--filter-title); background: none; font-size: 1rem; }
  .dishes .filter > div { display: flex; flex-wrap: wrap; color: var(--filter-text); background: none; font-size: .9rem; }
  .filter label { padding: .5rem .75rem; border: 1px solid #0003; border-radius: 2rem; color: #1a1a1a; background: #fff; }
  .filter label:has(:checked) { border-color: var(--filter-accent); color: var(--filter-chosen); background: var(--filter-chip); }
  ${euAllergens.map(({ code }) => `:has(> .filter [value='${code}']:checked) [data-allergens~='${code}']`).join(',\n  ')} { display: none; }`;

/**
 * The order here is the order on the page. A part with nothing to show is an empty string and
 * leaves no trace.
 */
export const menuSections = (visit: SiteVisit, menu: MenuPageContent) => [
  menu.slideshowEnabled ? slideshow(menu) : '',
  courseBox(visit, menu),
  list(visit, menu),
];

function slideshow({ images, effect, duration }: MenuPageContent) {
  // Empty addresses go first, so that the count and the delays fit the photos really shown: five
  // entries with two filled give `--count:2`.
  const shown = images.filter(Boolean);
  if (shown.length === 0) return '';
  // Any effect other than 'slide' becomes 'fade', so the name always matches one of the two
  // keyframes in MENU_STYLE.
  const pace = `--count:${shown.length};--pace:${duration}ms;--effect:${effect === 'slide' ? 'slide' : 'fade'}`;
  // With a duration of 6000, the second photo starts its animation after 6000 ms and the third
  // after 12000 ms. Until then, the `backwards` fill holds them in their first keyframe, out of
  // sight, so the first photo shows when the page opens.
  return html`<div class="slides" style="${pace}">
    ${shown.map((url, place) =>
      place === 0
        ? picture(url)
        : html`<img src="${url}" alt="" style="animation-delay:${place * duration}ms" />`,
    )}
  </div>`;
}

function list({ venue, theme, now }: SiteVisit, menu: MenuPageContent) {
  const onMenus = visibleMenus(venue, now).flatMap(({ dishIds }) => dishIds);
  // If the visible menus list no dishes at all, or no menu is visible, every available dish is
  // offered instead of an empty page.
  const offered = availableDishes(venue).filter(({ id }) => onMenus.length === 0 || onMenus.includes(id));
  // Made once and inserted wherever the placement asks for it. It is an empty string when the
  // filter is disabled, so the places below don't check that again.
  const filter = allergenFilter(menu);
  const { allergenFilterPlacement: placement } = menu;

  const drawn = categories(venue)
    .where(({ id }) => isChosen(menu.visibleCategories, id))
    .toSorted(byDisplayOrder)
    .map((category, place) => {
      const dishes = offered.filter(({ categoryId }) => categoryId === category.id);
      const direct = dishes.filter(({ subcategoryId }) => subcategoryId === null);
      // Dishes of a subcategory that isn't chosen appear nowhere: they are left out here, and
      // `direct` only takes dishes without a subcategory.
      const below = subCategories(venue)
        .where(({ categoryId, id }) => categoryId === category.id && isChosen(menu.visibleSubCategories, id))
        .toSorted(byDisplayOrder)
        .map(({ id, name }) => ({ name, own: dishes.filter(({ subcategoryId }) => subcategoryId === id) }))
        .filter(({ own }) => own.length > 0);
      // A category whose three dishes are all in a hidden subcategory has 0 direct dishes and 0
      // groups, so its title isn't drawn either.
      if (direct.length + below.length === 0) return '';
      const isOffered = isChosen(menu.allergenFilterCategories, category.id);
      // 'CATEGORY' puts one filter beside all the groups, so it covers the whole category.
      // 'SUBCATEGORY' repeats it inside each group, and the direct dishes have their own `section`
      // so that their filter covers only them. The choice of categories doesn't apply to 'TOP',
      // which is handled at the end.
      const filterOf = (place: string) => (isOffered && placement === place ? filter : '');
      return html`<details ${raw(place === 0 ? 'open' : '')}>
        <summary>${category.name}</summary>
        <div>
          ${filterOf('CATEGORY')}
          ${
            direct.length > 0
              ? html`<section>
                  ${filterOf('SUBCATEGORY')} ${direct.map((dish) => drawDish(dish, menu))}
                </section>`
              : ''
          }
          ${below.map(
            ({ name, own }) =>
              html`<details open>
                <summary>${name}</summary>
                <div>${filterOf('SUBCATEGORY')} ${own.map((dish) => drawDish(dish, menu))}</div>
              </details>`,
          )}
        </div>
      </details>`;
    });

  const look = { ...resolveMenuAppearance(menu), ...filterLook(menu, theme.welcomeBodyColor) };
  // Each entry becomes a declaration, such as `--filter-bg:#fff`, that the rules in MENU_STYLE
  // read through `var()`.
  const style = Object.entries(look)
    .map((entry) => entry.join(':'))
    .join(';');
  // With 'TOP', the filter is a direct child of this section and covers the dishes of all
  // categories. If no category was drawn, the message replaces both the list and the filter.
  return html`<section id="menu-categories" class="dishes" style="${style}">
    ${drawn.some(Boolean) ? [placement === 'TOP' ? filter : '', drawn] : html`<p>Il menu non è ancora online.</p>`}
  </section>`;
}

const drawDish = (dish: Stored<Dish>, { allergenFilterEnabled }: MenuPageContent) => {
  // An undeclared dish is kept apart from one that declares no allergens. It carries no codes, so
  // no checkbox hides it, but whenever the filter is enabled its text says that the allergens are
  // not declared.
  const isUnknown = isAllergenUndeclared(dish);
  const allergens = isUnknown ? 'Allergeni non dichiarati' : declaredAllergensText(dish.allergenCodes);
  const description = plainText(dish.description);
  return html`<div class="dish" data-allergens="${isUnknown ? '' : (dish.allergenCodes ?? []).join(' ')}">
    <b>${dish.name}</b>
    <b>${dish.showPriceOnMenu ? displayEuroCents(eurosToCents(dish.price)) : ''}</b>
    ${description ? html`<span>${description}</span>` : ''}
    ${
      // Include the note, because it mentions traces. Without it, "none of the 14" would promise too much.
      allergenFilterEnabled || dish.showAllergensOnMenu
        ? html`<span>${joinWithDots(allergens, plainText(dish.allergens))}</span>`
        : ''
    }
  </div>`;
};

function filterLook(menu: MenuPageContent, themeText: string) {
  const colors = allergenFilterColors(menu, themeText);
  // Settled first, because it also colours the text of a chosen label when `accentText` is empty.
  const accent = colors.accent || DEFAULT_ALLERGEN_ACCENT;
  return {
    '--filter-bg': colors.bg,
    '--filter-title': colors.fg,
    '--filter-text': colors.mutedFg,
    '--filter-accent': accent,
    '--filter-chosen': colors.accentText || accent,
    '--filter-chip': colors.chipOnBg,
  };
}

/** The style sheet hides dishes with the selected allergens, if they are in the same container as this element. */
const allergenFilter = (menu: MenuPageContent) =>
  menu.allergenFilterEnabled
    ? html`<details class="filter" ${raw(menu.allergenFilterOpenByDefault === true ? 'open' : '')}>
        <summary>⚠️ ${menu.allergenFilterTitle.trim() || 'Hai allergie o intolleranze?'}</summary>
        <div>
          ${euAllergens.map(
            ({ code, displayLabel }) =>
              html`<label><input type="checkbox" value="${code}" /> ${displayLabel}</label>`,
          )}
        </div>
      </details>`
    : '';
