import { serverTime } from '../../core/http/serverClock';
import { matchesSearch } from '../../core/text/searchText';
import { pluralize } from '../../core/text/values';
/** Decides who may get emails, and which. The contacts are the holders of the venue's loyalty cards. */

export interface CrmContact {
  /** The id of the loyalty card. */
  id: number;
  name: string | null;
  email: string;
  points: number;
  lastActivityAt: string | null;
  /** True if the customer has ticked the separate box for news and offers. Joining the programme isn't enough. */
  hasConsent: boolean;
  /** True if the customer has unsubscribed with the link in the emails. The venue can't undo that. */
  unsubscribed: boolean;
}

export interface CrmTemplate {
  id: number;
  name: string;
  type: string;
  subject: string;
  bodyHtml: string;
  /** True if the platform maintains the text, and the venue only chooses the subject and the gift. */
  isPreset: boolean;
  giftText: string | null;
  giftTerms: string | null;
}

export interface CrmSequence {
  id: number;
  name: string;
  triggerType: string;
  delayHours: number;
  templateName: string;
  enabled: boolean;
}

export interface CrmCampaign {
  id: number;
  name: string;
  templateId: number;
  templateName: string;
  subjectB?: string | null;
  status: string;
  sentAt: string | null;
}

export const CRM_TEMPLATE_TYPES = ['REVIEW_REQUEST', 'BIRTHDAY', 'WEEKEND_PROMO', 'CUSTOM'] as const;

const CRM_TEMPLATE_TYPE_LABELS: Record<string, string> = {
  REVIEW_REQUEST: 'Recensione Google',
  BIRTHDAY: 'Compleanno',
  WEEKEND_PROMO: 'Promo weekend',
  CUSTOM: 'Personalizzato',
};

export const templateTypeLabel = (type: string) => CRM_TEMPLATE_TYPE_LABELS[type] ?? type;

const GIFT_TEMPLATE_TYPES = ['BIRTHDAY', 'WEEKEND_PROMO'];

export const carriesGift = ({ type }: Pick<CrmTemplate, 'type'>) => GIFT_TEMPLATE_TYPES.includes(type);

export const EMPTY_TEMPLATE_FORM = { name: '', type: 'CUSTOM', subject: '', bodyHtml: '' };

/** True if the customer may get emails. Check this again when sending, not only when contacts are selected. */
export const isContactable = ({ hasConsent, unsubscribed }: CrmContact) => hasConsent && !unsubscribed;

// ── Segments ────────────────────────────────────────────────────────────────────────────────────────

const CRM_RECENT_DAYS = 30;
const CRM_INACTIVE_DAYS = 60;

export const CRM_SEGMENT_OPTIONS = [
  { id: 'all', label: 'Tutti', hint: 'Tutti i clienti fidelizzati' },
  { id: 'recent', label: 'Visti di recente', hint: `Ultima visita negli ultimi ${CRM_RECENT_DAYS} giorni` },
  { id: 'inactive', label: 'Inattivi', hint: `Nessuna visita da oltre ${CRM_INACTIVE_DAYS} giorni` },
  { id: 'top', label: 'Più fedeli', hint: 'Clienti con più punti della media' },
] as const;

export type CrmSegment = (typeof CRM_SEGMENT_OPTIONS)[number]['id'];

const DAY_MS = 86_400_000;

/** Returns the number of whole days since then, and Infinity for never. */
export const daysSince = (instant: string | null | undefined, now = serverTime()) =>
  instant ? Math.floor((now - Date.parse(instant)) / DAY_MS) : Infinity;

export function meanPositivePoints(contacts: readonly CrmContact[]): number {
  const positive = contacts.flatMap(({ points }) => (points > 0 ? [points] : []));
  return positive.length > 0 ? positive.reduce((sum, points) => sum + points, 0) / positive.length : Infinity;
}

export function contactInSegment(contact: CrmContact, segment: CrmSegment, mean: number): boolean {
  const days = daysSince(contact.lastActivityAt);
  if (segment === 'recent') return days <= CRM_RECENT_DAYS;
  if (segment === 'inactive') return days > CRM_INACTIVE_DAYS;
  return segment === 'top' ? contact.points > 0 && contact.points >= mean : true;
}

export function filterCrmContacts(
  contacts: readonly CrmContact[],
  segment: CrmSegment,
  search: string,
): CrmContact[] {
  const mean = meanPositivePoints(contacts);
  return contacts.filter(
    (contact) =>
      contactInSegment(contact, segment, mean) &&
      [contact.name ?? '', contact.email].some((part) => matchesSearch(part, search)),
  );
}

// ── Texts ───────────────────────────────────────────────────────────────────────────────────────────

export function lastVisitText(instant: string | null | undefined): string {
  const days = daysSince(instant);
  if (days === Infinity) return 'mai';
  if (days <= 0) return 'oggi';
  if (days === 1) return 'ieri';
  if (days < 30) return `${days} gg fa`;
  return days < 365 ? `${Math.floor(days / 30)} mesi fa` : `${Math.floor(days / 365)} anni fa`;
}

export function sequenceTriggerText({ triggerType, delayHours }: CrmSequence): string {
  if (triggerType === 'POST_ACTIVITY') return `📩 Inviata ${delayHours}h dopo l'ultima visita`;
  if (triggerType === 'INACTIVITY')
    return `💤 Inviata dopo ${delayHours}h di assenza (${Math.round(delayHours / 24)} giorni)`;
  return triggerType;
}

export const customersText = (count: number) => pluralize(count, 'cliente', 'clienti');

export const TEMPLATE_MISSING = 'Seleziona un template da inviare.';

export const emailSentText = (count: number) => `Email inviata a ${customersText(count)}!`;
