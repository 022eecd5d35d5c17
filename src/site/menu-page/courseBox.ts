/*
 * Supplies the texts and colours of the course box, using the page's own values where they are
 * usable and the defaults here otherwise. COURSE_STATES links each order status to its colour
 * field and its Italian name.
 */
import type { OrderStatus } from '../../service/orders/orderStatus';
import type { MenuPageContent, OptionalTextKey } from './menuPageContent';

/** The box that shows guests at a table the status of their courses. */

const TEXTS = { courseBoxTitle: 'Stato delle portate', courseBoxFinishLabel: 'Ho finito di mangiare' };

export const COURSE_BOX_DEFAULT_COLORS = {
  courseBoxHeaderBgColor: '#faf5ff',
  courseBoxHeaderColor: '#5b21b6',
  courseBoxFinishBtnColor: '#15803d',
  courseStatusPendingColor: '#f59e0b',
  courseStatusConfirmedColor: '#3b82f6',
  courseStatusReadyColor: '#10b981',
  courseStatusDeliveredColor: '#8b5cf6',
} satisfies Partial<Record<OptionalTextKey, string>>;

type ColorKey = keyof typeof COURSE_BOX_DEFAULT_COLORS;

/**
 * Each key must be one of the default colours, so a status can't be listed without a colour to
 * fall back on.
 */
export const COURSE_STATES = [
  { status: 'PENDING', key: 'courseStatusPendingColor', name: 'In attesa' },
  { status: 'CONFIRMED', key: 'courseStatusConfirmedColor', name: 'Confermato' },
  { status: 'READY', key: 'courseStatusReadyColor', name: 'Pronto' },
  { status: 'DELIVERED', key: 'courseStatusDeliveredColor', name: 'Consegnato' },
] as const satisfies { status: OrderStatus; key: ColorKey; name: string }[];

/** Blank texts and invalid colours fall back to the defaults. */
export const courseBoxText = (content: MenuPageContent, key: keyof typeof TEXTS) =>
  content[key].trim() || TEXTS[key];

/**
 * Only "#" and six digits count as a colour. "#fff" gives the default, while " #3B82F6 " comes
 * back trimmed with its capitals kept.
 */
export function courseBoxColor(content: MenuPageContent, key: ColorKey): string {
  const typed = content[key].trim();
  return /^#[\da-f]{6}$/i.test(typed) ? typed : COURSE_BOX_DEFAULT_COLORS[key];
}
