import { validateSiteCtaHref } from '../../site/siteLinks';

/** How the venue takes table bookings. A save replaces the whole record, so unlisted fields are sent back, too. */
export interface ReservationConfig {
  /** The target of the site's booking button, unless it has a custom link. */
  mode: 'DISABLED' | 'WHATSAPP' | 'BOOKING_PAGE';
  whatsappNumber: string;
  pageEnabled: boolean;
  /** The time between two bookable slots. */
  slotDurationMinutes: number;
  /** How long a booked table stays occupied. */
  reservationOccupancyMinutes?: number;
  /** Whether guests can pay the rest at the table. Only false means no. */
  allowOnsitePayment?: boolean;
  prepayEnabled?: boolean;
  prepayDiscountPercent?: number;
  /** If this is above 0, guests can't book without paying it. */
  prepayDepositPerGuestCents?: number;
  /** The button's custom link. Null if there is none. To remove it, save an empty text. */
  bookingCtaHref?: string | null;
  /** Set by the server. True if the link leads to another site, which hides the booking page. */
  bookingCtaExternal?: boolean;
}

const DEFAULT_SLOT_MINUTES = 30;
const DEFAULT_OCCUPANCY_MINUTES = 120;

export const DEFAULT_RESERVATION_CONFIG: ReservationConfig = {
  mode: 'BOOKING_PAGE',
  whatsappNumber: '',
  pageEnabled: true,
  slotDurationMinutes: DEFAULT_SLOT_MINUTES,
  reservationOccupancyMinutes: DEFAULT_OCCUPANCY_MINUTES,
};

/** Fills in the fields that the server leaves out. */
export const tidyReservationConfig = (sent: Partial<ReservationConfig> | null): ReservationConfig => ({
  ...sent,
  mode: sent?.mode ?? DEFAULT_RESERVATION_CONFIG.mode,
  whatsappNumber: sent?.whatsappNumber ?? '',
  pageEnabled: sent?.pageEnabled ?? true,
  slotDurationMinutes: sent?.slotDurationMinutes ?? DEFAULT_SLOT_MINUTES,
  reservationOccupancyMinutes: occupancyMinutes(sent ?? {}),
});

// ── Booking button ──────────────────────────────────────────────────────────────────────────────────

export const RESERVATION_MODES = ['DISABLED', 'WHATSAPP', 'BOOKING_PAGE', 'CUSTOM_LINK'] as const;
export type ReservationMode = (typeof RESERVATION_MODES)[number];

export const RESERVATION_MODE_LABELS: Record<ReservationMode, string> = {
  DISABLED: 'Disabilitato',
  WHATSAPP: 'WhatsApp',
  BOOKING_PAGE: 'Pagina di prenotazione',
  CUSTOM_LINK: 'Link personalizzato',
};

/** The server has no mode for a custom link. It is stored as DISABLED with an address, which is empty at first. */
export const resolveReservationMode = (config: ReservationConfig): ReservationMode =>
  typeof config.bookingCtaHref === 'string' ? 'CUSTOM_LINK' : config.mode;

export const bookingCtaHrefValue = (config: ReservationConfig) => config.bookingCtaHref ?? '';

export const applyReservationMode = (config: ReservationConfig, mode: ReservationMode): ReservationConfig =>
  mode === 'CUSTOM_LINK'
    ? { ...config, mode: 'DISABLED', whatsappNumber: '', bookingCtaHref: bookingCtaHrefValue(config) }
    : { ...config, mode, bookingCtaHref: null };

export function validateReservationMode(config: ReservationConfig): string | null {
  const mode = resolveReservationMode(config);
  if (mode === 'CUSTOM_LINK') return validateSiteCtaHref(config.bookingCtaHref);
  if (mode !== 'WHATSAPP') return null;
  const number = config.whatsappNumber.trim();
  return number ? validateWhatsappNumber(number) : 'Inserisci un numero WhatsApp valido.';
}

export const validateWhatsappNumber = (number: string) =>
  /^\+\d{7,15}$/.test(number)
    ? null
    : 'Il numero WhatsApp deve essere nel formato internazionale (es. +39XXXXXXXXXX).';

// ── Times ───────────────────────────────────────────────────────────────────────────────────────────

const clamp = (value: number, lowest: number, highest: number) => Math.min(highest, Math.max(lowest, value));

export const occupancyMinutes = (config: Partial<ReservationConfig>) =>
  config.reservationOccupancyMinutes ?? DEFAULT_OCCUPANCY_MINUTES;

export const toSlotMinutes = (typed: number | undefined) => clamp(typed || DEFAULT_SLOT_MINUTES, 15, 240);

export const toOccupancyMinutes = (typed: number | undefined) =>
  clamp(Math.round((typed ?? 0) / 30) * 30 || DEFAULT_OCCUPANCY_MINUTES, 30, 1440);

export function validateReservationSlots(config: ReservationConfig): string | null {
  const occupancy = occupancyMinutes(config);
  if (occupancy !== toOccupancyMinutes(occupancy))
    return "L'occupazione tavolo deve essere tra 30 e 1440 minuti, a passi di 30 (ogni mezz'ora).";
  return config.slotDurationMinutes === toSlotMinutes(config.slotDurationMinutes)
    ? null
    : 'La durata slot deve essere tra 15 e 240 minuti.';
}

export const validateReservationConfig = (config: ReservationConfig) =>
  validateReservationMode(config) ?? validateReservationSlots(config);

// ── Advance payments ────────────────────────────────────────────────────────────────────────────────

export const toDiscountPercent = (typed: number | undefined) => clamp(Math.round(typed ?? 0), 0, 50);

/** Returns the settings to save. Without online payments, a venue keeps its switch and discount, but no deposit. */
export function reservationPrepay(config: ReservationConfig, paymentsReady: boolean): ReservationConfig {
  const isActive = config.prepayEnabled === true && paymentsReady;
  return {
    ...config,
    prepayDepositPerGuestCents: isActive ? (config.prepayDepositPerGuestCents ?? 0) : 0,
    allowOnsitePayment: !isActive || config.allowOnsitePayment !== false,
  };
}
