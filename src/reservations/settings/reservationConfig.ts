import { validateSiteCtaHref } from '../../site/siteLinks';

/** How the venue takes table bookings. The record is written whole: fields that are not named here go back too. */
export interface ReservationConfig {
  /** What the site's booking button does, unless it has a custom link. */
  mode: 'DISABLED' | 'WHATSAPP' | 'BOOKING_PAGE';
  whatsappNumber: string;
  pageEnabled: boolean;
  /** Between two times that can be booked. */
  slotDurationMinutes: number;
  /** How long a booked table stays taken. */
  reservationOccupancyMinutes?: number;
  /** The guest may settle the rest at the table; only false means no. */
  allowOnsitePayment?: boolean;
  prepayEnabled?: boolean;
  prepayDiscountPercent?: number;
  /** Above 0, paying it is the condition for the booking. */
  prepayDepositPerGuestCents?: number;
  /** The button's custom link; null for none. In a save the empty text clears it. */
  bookingCtaHref?: string | null;
  /** Told by the server: the link leads away, so the site hides the booking page. */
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

/** Fills in what an answer leaves out. */
export const tidyReservationConfig = (sent: Partial<ReservationConfig> | null): ReservationConfig => ({
  ...sent,
  mode: sent?.mode ?? DEFAULT_RESERVATION_CONFIG.mode,
  whatsappNumber: sent?.whatsappNumber ?? '',
  pageEnabled: sent?.pageEnabled ?? true,
  slotDurationMinutes: sent?.slotDurationMinutes ?? DEFAULT_SLOT_MINUTES,
  reservationOccupancyMinutes: occupancyMinutes(sent ?? {}),
});

// ── The booking button ──────────────────────────────────────────────────────────────────────────────

export const RESERVATION_MODES = ['DISABLED', 'WHATSAPP', 'BOOKING_PAGE', 'CUSTOM_LINK'] as const;
export type ReservationMode = (typeof RESERVATION_MODES)[number];

export const RESERVATION_MODE_LABELS: Record<ReservationMode, string> = {
  DISABLED: 'Disabilitato',
  WHATSAPP: 'WhatsApp',
  BOOKING_PAGE: 'Pagina di prenotazione',
  CUSTOM_LINK: 'Link personalizzato',
};

/** The server knows no custom mode: it is DISABLED with an address, empty until one is typed. */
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

// ── Paying ahead ────────────────────────────────────────────────────────────────────────────────────

export const toDiscountPercent = (typed: number | undefined) => clamp(Math.round(typed ?? 0), 0, 50);

/** What is saved: a venue that can't collect online keeps its switch and its discount, but asks no deposit. */
export function reservationPrepay(config: ReservationConfig, paymentsReady: boolean): ReservationConfig {
  const isActive = config.prepayEnabled === true && paymentsReady;
  return {
    ...config,
    prepayDepositPerGuestCents: isActive ? (config.prepayDepositPerGuestCents ?? 0) : 0,
    allowOnsitePayment: !isActive || config.allowOnsitePayment !== false,
  };
}
