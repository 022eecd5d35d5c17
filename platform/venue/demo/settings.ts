/*
 * Fills in the demo's opening hours, and gives one venue a history of WhatsApp conversations that
 * stopped at different points.
 */
import { WEEK_DAYS } from '../../../src/venue/weekSchedule';
import type { Demo } from '../../kit/area';
import { DAY } from '../../kit/clock';
import type { Venue } from '../../kit/store';
import { openingHours } from '../openingHours';
import { restaurants } from '../venues';
import { whatsAppConversations } from '../whatsapp';

/**
 * Each span becomes one shift, repeated on all days of the week. Two spans leave a break between
 * lunch and dinner.
 */
function openDaily(venue: Venue, ...spans: [start: string, end: string][]): void {
  const days = WEEK_DAYS.map((dayOfWeek) => ({
    dayOfWeek,
    enabled: true,
    shifts: spans.map(([startTime, endTime]) => ({ startTime, endTime })),
  }));
  openingHours(venue).change({ days });
}

const ENDINGS = [
  'DONE',
  'BROWSING_MENU',
  'DONE',
  'CART_REVIEW',
  'DONE',
  'BROWSING_MENU',
  'DONE',
  'INIT',
  'DONE',
];

export function createSettings({ platform, osteria, belvedere, lido }: Demo): void {
  openDaily(osteria, ['12:00', '14:30'], ['19:00', '22:30']);
  openDaily(belvedere, ['12:30', '14:30'], ['19:30', '22:00']);
  openDaily(lido, ['08:30', '19:30']);

  restaurants(platform).change(osteria.id, { deliveryFeatureEnabled: true, whatsappFeatureEnabled: true });
  // Going through the endings twice gives 18 conversations on every second day: index 0 is 1 day
  // ago, index 17 is 35 days ago. Ten of them end in 'DONE'.
  for (const [index, state] of [...ENDINGS, ...ENDINGS].entries()) {
    const at = new Date(platform.clock.now().getTime() - (2 * index + 1) * DAY).toISOString();
    whatsAppConversations(osteria).add({ at, state });
  }
}
