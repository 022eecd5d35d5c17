import { isEventOver, lastEventDay, type PublicEvent } from '../../customer/events/eventsModel';
import { isEmailAddress, pluralize } from '../../core/text/values';
import type { Deposit } from '../booking/advancePayment';
import { isoDatePart, longItalianDate, shortTime } from '../booking/bookingDays';
import type { MenuChoiceTiming } from '../records/reservationRecords';

/** A guest's table booking. Days and times stay as the server wrote them. */

export const TABLE_BOOKING_STEPS = ['guests', 'day', 'time', 'menu-mode', 'dishes', 'contacts'] as const;
export type TableBookingStep = (typeof TABLE_BOOKING_STEPS)[number];

/** The guest's choices and details. Missing values are empty. */
export interface TableBookingState {
  guests: number;
  /** The month in the calendar. Empty until the guest has changed it. */
  currentMonth: string;
  selectedDate: string;
  selectedSlot: string;
  menuMode: MenuChoiceTiming | '';
  /** The number of portions by dish ID. */
  dishQty: Record<number, number>;
  notes: string;
  guestName: string;
  guestPhone: string;
  guestEmail: string;
  /** True if the booking was sent, but no answer came. */
  isInDoubt: boolean;
}

export const NEW_TABLE_BOOKING: TableBookingState = {
  guests: 2,
  currentMonth: '',
  selectedDate: '',
  selectedSlot: '',
  menuMode: '',
  dishQty: {},
  notes: '',
  guestName: '',
  guestPhone: '',
  guestEmail: '',
  isInDoubt: false,
};

/** The reservation as the server returns it to the guest. */
export interface ConfirmedReservation {
  id: number;
  guestName: string;
  guestEmail?: string | null;
  reservationDate: string;
  reservationTime: string;
  guestsCount: number;
  prepay?: Deposit | null;
}

export const reservationSummary = (reservation: ConfirmedReservation) => ({
  Nome: reservation.guestName,
  Data: longItalianDate(reservation.reservationDate),
  Orario: shortTime(reservation.reservationTime),
  Coperti: String(reservation.guestsCount),
});

export interface EventBookingInfo {
  title: string;
  dateMin: string;
  dateMax: string;
  ended: boolean;
}

export const eventBookingInfo = (event: PublicEvent): EventBookingInfo => ({
  title: event.title,
  dateMin: isoDatePart(event.startsAt),
  dateMax: lastEventDay(event),
  ended: isEventOver(event),
});

/** The address names the step. If its data is missing, returns the step that asks for it. */
export function reachedStep(
  named: TableBookingStep,
  { selectedDate, selectedSlot, menuMode }: TableBookingState,
): TableBookingStep {
  const asksFirst: [missing: boolean, step: TableBookingStep][] = [
    [!selectedDate, 'day'],
    [!selectedSlot, 'time'],
    [!menuMode, 'menu-mode'],
  ];
  const [, furthest = named] = asksFirst.find(([isMissing]) => isMissing) ?? [];
  const order = TABLE_BOOKING_STEPS;
  return order.indexOf(named) > order.indexOf(furthest) ? furthest : named;
}

export function previousStep(step: TableBookingStep, { menuMode }: TableBookingState): TableBookingStep {
  if (step === 'contacts' && menuMode === 'AT_RESTAURANT') return 'menu-mode';
  return TABLE_BOOKING_STEPS[TABLE_BOOKING_STEPS.indexOf(step) - 1] ?? 'guests';
}

export const MOST_PORTIONS = 99;

/** Returns a text like "3 porzioni su 2 voci.", or undefined if no dish is selected. */
export function portionsSummary(dishQty: TableBookingState['dishQty']): string | undefined {
  const quantities = Object.values(dishQty);
  const portions = quantities.reduce((sum, quantity) => sum + quantity, 0);
  if (portions === 0) return undefined;
  return `${pluralize(portions, 'porzione', 'porzioni')} su ${pluralize(quantities.length, 'voce', 'voci')}.`;
}

export const validateTableBookingContacts = ({ guestName, guestPhone, guestEmail }: TableBookingState) => ({
  name: !guestName.trim() && 'Il nome è obbligatorio',
  phone: !guestPhone.trim() && 'Il telefono è obbligatorio',
  email: guestEmail.trim()
    ? !isEmailAddress(guestEmail) && 'Formato email non valido'
    : "L'email è obbligatoria per confermare la prenotazione",
});

export function tableReservationBody(state: TableBookingState, menuEventId: number | undefined) {
  // Sorted by ID, because objects list numeric keys in ascending order.
  const items = Object.entries(state.dishQty).map(([id, quantity]) => ({ dishId: Number(id), quantity }));
  return {
    guestName: state.guestName.trim(),
    guestPhone: state.guestPhone.trim(),
    guestEmail: state.guestEmail.trim(),
    notes: state.notes.trim() || null,
    reservationDate: state.selectedDate,
    reservationTime: state.selectedSlot,
    guestsCount: state.guests,
    fixedMenuId: null,
    ayceMode: false,
    menuChoiceTiming: state.menuMode || 'AT_RESTAURANT',
    selectedLineItems: items.length > 0 ? items : null,
    menuEventId: menuEventId ?? null,
  };
}
