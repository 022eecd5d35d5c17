/*
 * Supplies the data behind the sections of the booking settings. One half turns the stored JSON of
 * the page's hero into a complete `ReservationsHero`, with gaps filled from defaults fitted to the
 * venue's categories, and turns a hero back into JSON. The other half builds the short Italian
 * summaries from the configuration and the hero. No state is kept here: callers pass in what is to
 * be read or described.
 */
import { formatEuroPoint } from '../../core/text/money';
import { fitSampleTexts, TABLE_SUBTITLE } from '../../site/pages/bookingTexts';
import {
  RESERVATION_MODE_LABELS,
  occupancyMinutes,
  resolveReservationMode,
  type ReservationConfig,
} from './reservationConfig';

/** The sections of the booking settings, and the summary that each shows while it is collapsed. */

export interface ReservationsHero {
  heroTitle: string;
  heroSubtitle: string;
  heroImageUrl: string;
  /** Shown if there is no image. */
  heroBgColor: string;
}

export const DEFAULT_RESERVATIONS_HERO: ReservationsHero = {
  heroTitle: 'Prenotazioni',
  heroSubtitle: TABLE_SUBTITLE,
  heroImageUrl: '',
  heroBgColor: '#1a1a1a',
};

/** Keeps unknown fields. Throws if the text isn't JSON. */
export function parseReservationsHero(
  json: string,
  defaults: Partial<ReservationsHero> = {},
): ReservationsHero {
  // A stored null would overwrite a default in the spread below, so it is dropped first:
  // `{"heroTitle":null}` keeps the default title, while an empty string stays empty.
  const stored = Object.entries(JSON.parse(json) as object).filter(([, value]) => value !== null);
  return { ...DEFAULT_RESERVATIONS_HERO, ...defaults, ...Object.fromEntries(stored) };
}

/** Reads the hero from the content of its page. */
export function readReservationsHero(
  json: string | null | undefined,
  categories: readonly unknown[] | null | undefined,
): ReservationsHero {
  const { defaults } = fitSampleTexts({ defaults: DEFAULT_RESERVATIONS_HERO }, categories);
  try {
    // Null, undefined or empty content is read as `{}` and yields the fitted defaults. Text that
    // isn't JSON, or the JSON text `null`, throws and ends in the same defaults.
    return parseReservationsHero(json || '{}', defaults);
  } catch {
    return defaults;
  }
}

export const serializeReservationsHero = (hero: ReservationsHero) => JSON.stringify(hero);

export const RESERVATION_SECTIONS = ['slots', 'hero', 'mode'] as const;
export type ReservationSection = (typeof RESERVATION_SECTIONS)[number];
export const SITE_RESERVATION_SECTIONS: readonly ReservationSection[] = ['hero', 'mode'];
export const MANAGE_RESERVATION_SECTIONS: readonly ReservationSection[] = ['slots'];

export const RESERVATION_SECTION_META: Record<ReservationSection, { title: string; fieldCount: number }> = {
  slots: { title: 'Disponibilità e turni', fieldCount: 2 },
  hero: { title: 'Hero pagina prenotazioni', fieldCount: 4 },
  mode: { title: 'Modalità di prenotazione', fieldCount: 5 },
};

function cut(text: string): string {
  const trimmed = text.trim();
  // Text of exactly 52 characters passes whole, while 53 become the first 52 plus the ellipsis.
  return trimmed.length > 52 ? `${trimmed.slice(0, 52)}…` : trimmed;
}

export function reservationModeSummary(config: ReservationConfig): string {
  const mode = resolveReservationMode(config);
  const label = RESERVATION_MODE_LABELS[mode];
  // This is tested before `pageEnabled`, so a venue with a custom link sees that link here even
  // while its page is disabled.
  if (mode === 'CUSTOM_LINK')
    return `${label} · ${cut(config.bookingCtaHref ?? '') || 'indirizzo da scrivere'}`;
  if (!config.pageEnabled) return 'Pagina nascosta sul sito';
  return mode === 'WHATSAPP'
    ? `${label} · ${config.whatsappNumber.trim() || 'numero da configurare'}`
    : label;
}

export function reservationSectionSummary(
  section: ReservationSection,
  config: ReservationConfig,
  hero: ReservationsHero,
): string {
  if (section === 'mode') return reservationModeSummary(config);
  if (section === 'hero') return cut(hero.heroTitle) || 'Titolo e immagine principale';
  return `Slot ogni ${config.slotDurationMinutes} min · tavolo occupato ${occupancyMinutes(config)} min`;
}

/** For venues that can take online payments. */
export function prepaySummary(config: ReservationConfig): string {
  if (config.prepayEnabled !== true) return 'Disattivato · nessuna caparra';
  // A missing deposit counts as 0 cents, and 0 gives 'nessuna caparra' instead of an amount.
  const cents = config.prepayDepositPerGuestCents ?? 0;
  const deposit = cents > 0 ? `caparra ${formatEuroPoint(cents)}/coperto` : 'nessuna caparra';
  return `Attivo · sconto ${config.prepayDiscountPercent ?? 0}% · ${deposit}`;
}
