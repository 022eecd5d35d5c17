import { businessVerticalFlags, hasRestaurantVertical } from '../../venue/businessVerticals';
import type { BusinessCategory } from '../../venue/restaurant';
import { isStepVisibleForCategories, SITE_PAGE_CARDS } from '../wizard/wizardSteps';

/** Returns the pages that the venue's site can have. Without tables, the reservations page says where else to book. */
export function sitePageCardsForCategories(categories: readonly BusinessCategory[]) {
  const { hotel, balneazione } = businessVerticalFlags(categories);
  const others = [hotel && 'le camere', balneazione && 'gli ombrelloni'].filter(Boolean);
  const bookedElsewhere =
    !hasRestaurantVertical(categories) &&
    `Hero e impostazioni pagina prenotazioni — ${others.join(' e ')} si prenotano dalla propria pagina`;
  return SITE_PAGE_CARDS.filter(({ step }) => isStepVisibleForCategories(step, categories)).map((card) =>
    card.step === 'RESERVATIONS_PAGE' && bookedElsewhere ? { ...card, description: bookedElsewhere } : card,
  );
}
