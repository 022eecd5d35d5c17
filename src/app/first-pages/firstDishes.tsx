import type { ReactNode } from 'react';
import { localStore } from '../../core/browserStorage';
import { readOptionGroups, type OptionGroupsByDish } from '../../ordering/cart/publicOptions';
import { ALLERGEN_FILTER_STORAGE_KEY } from '../../ordering/deviceKeys';
import { PublicDishCard } from '../../ordering/dishes/PublicDishCard';
import { ReviewsToggle } from '../../ordering/feedback/ReviewsToggle';
import type { FirstOrder } from '../../ordering/firstReads';
import {
  categoriesOf,
  dishLimit,
  type PublicDish,
  type PublicVenueInfo,
  type SmartMenu,
} from '../../ordering/publicVenueModel';
import type { TableLink } from '../../ordering/tableLink';
import { readTableVenue } from '../../ordering/tableVenue';
import { coursesOf, type CourseProgress } from '../../ordering/table/courseProgressModel';
import { FirstPage } from './FirstPage';
import { handOverToApp } from './handOverToApp';

/**
 * Draws the first dishes while the app is still loading, and already takes the guest's order. These are the app's own
 * components, drawn without React, so nothing moves when the app takes over.
 */

const MOST_DISHES = 8;

interface FirstAnswers {
  menu: SmartMenu | undefined;
  info: PublicVenueInfo | undefined;
  courses: CourseProgress | undefined;
  /** The options of the dishes. They may arrive after the dishes. */
  options: Promise<unknown>;
}

/** In static rendering, components return real DOM elements. */
const elementOf = (drawn: ReactNode) => drawn as unknown as HTMLElement;

/** Returns the guest's order, which changes with every tap. Undefined if the guest has to wait for the app. */
export function drawFirstDishes(link: TableLink, answers: FirstAnswers): FirstOrder | undefined {
  const { menu, info, courses, options } = answers;
  const root = document.getElementById('root');
  const categories = categoriesOf(menu);
  const dishes = categories[0]?.dishes.slice(0, MOST_DISHES);
  if (!root || root.hasChildNodes() || !dishes || info?.ayceEnabled || info?.romanaBillEnabled)
    return undefined;
  // Guests with an allergen filter wait for the app, which checks every dish.
  if (localStore.read(ALLERGEN_FILTER_STORAGE_KEY)) return undefined;

  const venue = readTableVenue(info ?? {});
  const order: FirstOrder = { dishes: [], asked: [] };
  const cards = new Map<PublicDish, HTMLElement>();
  let groups: OptionGroupsByDish | undefined;

  function drawDish(dish: PublicDish): ReactNode {
    const card = (
      <PublicDishCard
        dish={dish}
        quantity={order.dishes.filter((ordered) => ordered === dish).length}
        orderMode="normal"
        limit={dishLimit(dish, false, undefined)}
        isAsked={order.asked.includes(dish)}
        onAdd={add}
        onRemove={remove}
      >
        {venue.dishReviewsEnabled && (
          <div className="reviews">
            <ReviewsToggle isOpen={false} known={undefined} />
          </div>
        )}
      </PublicDishCard>
    );
    cards.set(dish, elementOf(card));
    return card;
  }

  function redraw(dish: PublicDish): void {
    const before = cards.get(dish);
    const hadFocus = before?.contains(document.activeElement);
    const card = elementOf(drawDish(dish));
    before?.replaceWith(card);
    if (hadFocus) [...card.querySelectorAll<HTMLElement>('.dish-order button')].at(-1)?.focus();
  }

  function add(dish: PublicDish): void {
    order.asked.push(dish);
    settle();
    redraw(dish);
  }

  function remove(dish: PublicDish): void {
    order.dishes.splice(order.dishes.lastIndexOf(dish), 1);
    redraw(dish);
  }

  /** Orders the requested dishes without options. Of the others, only the last one is kept, for the app's dialog. */
  function settle(): void {
    if (!groups) return;
    const { asked } = order;
    const withChoice = asked.filter(({ id }) => groups?.has(id));
    order.dishes.push(...asked.filter((dish) => !withChoice.includes(dish)));
    order.asked = withChoice.slice(-1);
    for (const dish of asked) if (!order.asked.includes(dish)) redraw(dish);
  }

  void options.then((answer) => {
    // Without an answer, the app requests the options again.
    if (answer) groups = readOptionGroups(answer);
    settle();
  });

  const page = elementOf(
    <FirstPage link={link} venue={venue} courses={coursesOf(courses)} categories={categories}>
      {dishes.map(drawDish)}
    </FirstPage>,
  );
  root.before(page);
  handOverToApp(page, root);
  return order;
}
