/*
 * Checks the pure rules behind the booking settings: how the button's mode is stored and
 * summarised, which configurations are refused, how typed numbers are corrected, and when a
 * deposit is kept. Most cases start from the default configuration and change just the fields
 * under test.
 */
import { describe, expect, it } from 'vitest';
import {
  DEFAULT_RESERVATION_CONFIG,
  applyReservationMode,
  bookingCtaHrefValue,
  reservationPrepay,
  resolveReservationMode,
  toDiscountPercent,
  toOccupancyMinutes,
  toSlotMinutes,
  validateReservationConfig,
  type ReservationConfig,
} from './reservationConfig';
import { parseReservationsHero, reservationModeSummary } from './reservationSections';

/**
 * A field given as undefined overwrites its default, so a case can also stand for a configuration
 * without that field.
 */
const config = (fields: Partial<ReservationConfig>) => ({ ...DEFAULT_RESERVATION_CONFIG, ...fields });

describe('the booking button', () => {
  it('stores a custom link as a disabled mode with an address, and removes it if the mode changes', () => {
    const custom = applyReservationMode(
      config({ mode: 'WHATSAPP', whatsappNumber: '+39333' }),
      'CUSTOM_LINK',
    );
    // The WhatsApp number is cleared and the missing address becomes an empty text, not null.
    expect(custom).toMatchObject({ mode: 'DISABLED', whatsappNumber: '', bookingCtaHref: '' });
    // The empty text is enough to count as a custom link, although the stored mode is `DISABLED`.
    expect(resolveReservationMode(custom)).toBe('CUSTOM_LINK');
    // Leaving the custom link has to set the address to null. If `/camere` stayed, the mode would
    // still resolve to `CUSTOM_LINK`.
    const back = applyReservationMode({ ...custom, bookingCtaHref: '/camere' }, 'BOOKING_PAGE');
    expect([resolveReservationMode(back), bookingCtaHrefValue(back)]).toEqual(['BOOKING_PAGE', '']);
  });

  // These cases fix the priorities. A hidden page beats the missing WhatsApp number, but a custom
  // link beats the hidden page. Its 60 characters are cut to 52 plus an ellipsis.
  it.each<[Partial<ReservationConfig>, string]>([
    [{ mode: 'WHATSAPP', pageEnabled: false }, 'Pagina nascosta sul sito'],
    [{ mode: 'WHATSAPP' }, 'WhatsApp · numero da configurare'],
    [{ bookingCtaHref: 'x'.repeat(60), pageEnabled: false }, `Link personalizzato · ${'x'.repeat(52)}…`],
  ])('with %o reads "%s"', (fields, summary) => expect(reservationModeSummary(config(fields))).toBe(summary));
});

// The order of checks shows in the rows with a slot of 10: an occupancy of 45 is reported first,
// while a missing one counts as 120 and lets the slot's message through. Spaces around a WhatsApp
// number are trimmed, but spaces inside it are refused.
it.each<[Partial<ReservationConfig>, string | null]>([
  [{ bookingCtaHref: '' }, 'Scrivi l’indirizzo'],
  [{ bookingCtaHref: '//altrove.example' }, "L'indirizzo non può iniziare"],
  [{ bookingCtaHref: 'javascript:alert(1)' }, 'L’indirizzo deve iniziare'],
  [{ mode: 'WHATSAPP', whatsappNumber: '+39 333 1234567' }, 'Il numero WhatsApp'],
  [{ mode: 'WHATSAPP', whatsappNumber: ' +393331234567 ' }, null],
  [{ reservationOccupancyMinutes: 45, slotDurationMinutes: 10 }, "L'occupazione"],
  [{ reservationOccupancyMinutes: undefined, slotDurationMinutes: 10 }, 'La durata slot'],
  [{ reservationOccupancyMinutes: 1440, slotDurationMinutes: 240 }, null],
])('validates %o', (fields, beginning) => {
  // Compares just the beginning of the message. When null is expected, the slice has no end and
  // keeps the full text, so an unexpected message still fails.
  expect(validateReservationConfig(config(fields))?.slice(0, beginning?.length) ?? null).toBe(beginning);
});

it('keeps typed numbers within their limits', () => {
  expect([undefined, 7, 20, 500].map(toSlotMinutes)).toEqual([30, 15, 20, 240]);
  // 10 rounds to 0 and therefore gives the default 120, not the minimum 30. 15 is half a step and
  // rounds up to 30, and 2000 rounds to 2010 before it is capped at 1440.
  expect([undefined, 10, 15, 44, 45, 2000].map(toOccupancyMinutes)).toEqual([120, 120, 30, 30, 60, 1440]);
  expect([undefined, -3, 12.6, 75].map(toDiscountPercent)).toEqual([0, 0, 13, 50]);
});

// Either condition alone is not enough: the deposit goes to 0 and payment at the table is allowed
// again if online payments are missing or the switch is off. In the first case the switch itself
// stays on.
it('saves a deposit only if the venue can take online payments', () => {
  const asked = config({ prepayEnabled: true, prepayDepositPerGuestCents: 500, allowOnsitePayment: false });
  const waived = { prepayDepositPerGuestCents: 0, allowOnsitePayment: true };
  expect(reservationPrepay(asked, true)).toEqual(asked);
  expect(reservationPrepay(asked, false)).toEqual({ ...asked, ...waived });
  expect(reservationPrepay({ ...asked, prepayEnabled: false }, true)).toMatchObject(waived);
});

// A null counts as missing, so the title gets its default. `later` stands for a field this code
// doesn't know, which must survive parsing.
it("fills in a hero's missing fields, and keeps unknown ones", () => {
  expect(parseReservationsHero('{"heroTitle":null,"later":1}')).toMatchObject({
    heroTitle: 'Prenotazioni',
    later: 1,
  });
});
