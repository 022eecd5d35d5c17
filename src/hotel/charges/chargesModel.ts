import type { HotelStay } from '../stays/staysModel';
import { stayBalanceCents } from './hotelPayBadge';

export const CHARGE_TYPES = ['ROOM_RATE', 'MINIBAR', 'SERVICE', 'EXTRA', 'TASSA_SOGGIORNO', 'OTHER'] as const;
export type ChargeType = (typeof CHARGE_TYPES)[number];

export const CHARGE_TYPE_LABELS: Record<ChargeType, string> = {
  ROOM_RATE: 'Pernottamento',
  MINIBAR: 'Minibar',
  SERVICE: 'Servizio',
  EXTRA: 'Extra',
  TASSA_SOGGIORNO: 'Tassa di soggiorno',
  OTHER: 'Altro',
};

/** The types that staff can add on the phone. */
export const ADDABLE_CHARGE_TYPES: ChargeType[] = ['EXTRA', 'MINIBAR', 'SERVICE', 'OTHER'];

export const MAX_CHARGE_DESCRIPTION_LENGTH = 255;

/** A line of a room's bill. */
export interface HotelCharge {
  id: number;
  chargeType: ChargeType;
  description: string;
  amountCents: number;
  chargedAt: string;
}

export type NewCharge = Pick<HotelCharge, 'chargeType' | 'description' | 'amountCents'>;

/** Returns why a charge can't be added, with a message for each field. */
export const chargeProblems = ({ description, amountCents }: NewCharge) => ({
  description: !description && 'La descrizione è obbligatoria',
  amount: amountCents <= 0 && 'Inserisci un importo valido',
});

export interface StayChargesTotal {
  /** The deposit. It is part of the amount paid online, so don't deduct it again. */
  caparraCents?: number | null;
}

export const isRemovableChargeType = (type: ChargeType) => type !== 'ROOM_RATE' && type !== 'TASSA_SOGGIORNO';

export const sumAmountCents = (charges: readonly Pick<HotelCharge, 'amountCents'>[]) =>
  charges.reduce((sum, { amountCents }) => sum + amountCents, 0);

type Charge = Pick<HotelCharge, 'chargeType' | 'amountCents'>;

/**
 * Returns what a guest pays when leaving, negative for a refund. Amounts without a line on the bill come from the stay:
 * a forgotten check-in has no bill yet, and some towns' tax is separate. `isEarly` is true before the last day.
 */
export function departureSums(stay: HotelStay, charges: readonly Charge[], isEarly = false) {
  const linesOf = (type: ChargeType) => charges.filter(({ chargeType }) => chargeType === type);
  const priceCents = stay.totalAmountCents ?? 0;
  // There can be several lines: some hotels post each night, and a late check-out has the same type.
  const postedCents = sumAmountCents(linesOf('ROOM_RATE'));
  const missingCents = Math.max(0, priceCents - postedCents);
  // The nights after an early departure are never posted.
  const roomCents = isEarly && postedCents > 0 ? 0 : missingCents;
  const taxCents = linesOf('TASSA_SOGGIORNO').length > 0 ? 0 : (stay.tassaSoggiornoCents ?? 0);
  const chargesCents = sumAmountCents(charges);
  const paidCents = stay.paidAmountCents ?? 0;
  const balanceCents = chargesCents + roomCents + taxCents - paidCents;
  // Until the whole room price is on the bill, nobody can tell that the guest paid too much.
  const isRoomOnBill = priceCents > 0 && missingCents === 0;
  return {
    chargesCents,
    roomCents,
    taxCents,
    paidCents,
    balanceCents: isRoomOnBill ? balanceCents : Math.max(0, balanceCents),
    /** True if the balance includes nights after the early departure. */
    hasNightsAhead: isEarly && priceCents > 0 && postedCents + roomCents >= priceCents,
  };
}

/** Returns the balance of the bill's lines. Online payments for something that isn't on the bill aren't refunded. */
export function billBalanceCents(stay: HotelStay, charges: readonly Charge[]): number {
  const dueCents = stayBalanceCents(sumAmountCents(charges), stay.paidAmountCents ?? 0);
  return dueCents || Math.min(0, departureSums(stay, charges).balanceCents);
}
