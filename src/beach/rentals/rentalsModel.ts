import { displayEuroCents } from '../../core/text/money';
import { joinWithDots } from '../../core/text/values';
import { isKeptRental, type BeachRental, type BeachUmbrella } from '../beachModel';
import type { BeachOrder } from '../orders/beachOrdersModel';
import { priceInput, typedCents } from '../priceText';

/** The rentals and beach orders of a registered customer. */
export interface BeachCustomerCard {
  name?: string;
  email?: string;
  totalSpentCents?: number;
  loyaltyPoints?: number;
  rentals?: BeachRental[];
  orders?: BeachOrder[];
}

export const newRentalForm = (today: string) => ({
  name: '',
  email: '',
  phone: '',
  startDate: today,
  endDate: today,
  /** Undefined until staff type a price. */
  price: undefined as string | undefined,
  notes: '',
});

export type RentalForm = ReturnType<typeof newRentalForm>;

const DAY_MS = 86_400_000;

/** Returns at least 1, even while the dates are still being typed. */
function daysOf({ startDate, endDate }: RentalForm): number {
  const days = (Date.parse(endDate) - Date.parse(startDate)) / DAY_MS + 1;
  return days > 1 ? days : 1;
}

/** Returns the price that staff typed, or else the umbrella's price for all days. */
export const rentalPrice = ({ priceCents }: BeachUmbrella, form: RentalForm) =>
  form.price ?? priceInput(priceCents && priceCents * daysOf(form));

/** Returns "7 giorni a 35,00 € = 245,00 €". */
export function periodPrice({ priceCents }: BeachUmbrella, form: RentalForm) {
  const days = daysOf(form);
  if (!priceCents || days === 1) return undefined;
  return `${days} giorni a ${displayEuroCents(priceCents)} = ${displayEuroCents(priceCents * days)}`;
}

export function rentalProblems({ name, startDate, endDate }: RentalForm) {
  const noDate = 'Indica le date di inizio e fine';
  return {
    name: !name.trim() && 'Il nome del cliente è obbligatorio',
    startDate: !startDate && noDate,
    endDate: endDate
      ? startDate > endDate && 'La data di inizio deve precedere (o coincidere con) quella di fine'
      : noDate,
  };
}

export const rentalBody = (umbrella: BeachUmbrella, form: RentalForm) => ({
  umbrellaId: umbrella.id,
  renterName: form.name.trim(),
  renterEmail: form.email.trim(),
  renterPhone: form.phone.trim(),
  startDate: form.startDate,
  endDate: form.endDate,
  priceCents: typedCents(rentalPrice(umbrella, form)) ?? 0,
  notes: form.notes.trim(),
});

/** Recognises the rental that this form has created, if the server's answer was lost. */
export const isRentalOf = (rental: BeachRental, umbrellaId: number, form: RentalForm) =>
  isKeptRental(rental) &&
  rental.umbrellaId === umbrellaId &&
  rental.renterName === form.name.trim() &&
  rental.startDate === form.startDate &&
  rental.endDate === form.endDate;

/** Returns "Affittato a Giulia · scade 09 lug (6gg)". */
export const rentedLine = (
  { rentedToName, rentedUntil, rentalDaysRemaining }: BeachUmbrella,
  until: (day: string) => string,
) =>
  joinWithDots(`Affittato a ${rentedToName}`, rentedUntil && until(rentedUntil)) +
  (typeof rentalDaysRemaining === 'number' ? ` (${rentalDaysRemaining}gg)` : '');

/** Returns the umbrella's current rental. Next week's rental is also active, so a matching end date is preferred. */
export function currentRental(
  rentals: readonly BeachRental[],
  { rentedUntil }: Pick<BeachUmbrella, 'rentedUntil'>,
) {
  const running = rentals.filter(isKeptRental);
  return running.find(({ endDate }) => endDate === rentedUntil) ?? running[0];
}

/** Returns what a new rental changes about its umbrella: nothing, unless it includes today. */
export function afterRenting(
  { renterName, startDate, endDate }: Pick<BeachRental, 'renterName' | 'startDate' | 'endDate'>,
  { status }: BeachUmbrella,
  today: string,
): Partial<BeachUmbrella> {
  if (today < startDate || endDate < today) return {};
  return {
    rentedToName: renterName,
    rentedUntil: endDate,
    status: status === 'LIBERO' ? 'OCCUPATO' : status,
  };
}

/** Returns what a cancelled rental changes about its umbrella: nothing, unless it was the current one. */
export function afterCancelling(rental: BeachRental, umbrella: BeachUmbrella): Partial<BeachUmbrella> {
  const { rentedToName, rentedUntil, status } = umbrella;
  if (!rentedToName || (rentedUntil && rentedUntil !== rental.endDate)) return {};
  return {
    rentedToName: null,
    rentedUntil: null,
    rentalDaysRemaining: null,
    status: status === 'OCCUPATO' ? 'LIBERO' : status,
  };
}
