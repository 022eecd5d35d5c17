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

/** What staff add on the phone. */
export const ADDABLE_CHARGE_TYPES: ChargeType[] = ['EXTRA', 'MINIBAR', 'SERVICE', 'OTHER'];

export const MAX_CHARGE_DESCRIPTION_LENGTH = 255;

/** One line of a room's bill. */
export interface HotelCharge {
  id: number;
  chargeType: ChargeType;
  description: string;
  amountCents: number;
  chargedAt: string;
}

export type NewCharge = Pick<HotelCharge, 'chargeType' | 'description' | 'amountCents'>;

/** What keeps it from being added, a sentence for each field. */
export const chargeProblems = ({ description, amountCents }: NewCharge) => ({
  description: !description && 'La descrizione è obbligatoria',
  amount: amountCents <= 0 && 'Inserisci un importo valido',
});

export interface StayChargesTotal {
  /** The deposit. It is part of what was paid online, never taken off a second time. */
  caparraCents?: number | null;
}

export const isRemovableChargeType = (type: ChargeType) => type !== 'ROOM_RATE' && type !== 'TASSA_SOGGIORNO';

export const sumAmountCents = (charges: readonly Pick<HotelCharge, 'amountCents'>[]) =>
  charges.reduce((sum, { amountCents }) => sum + amountCents, 0);

type Charge = Pick<HotelCharge, 'chargeType' | 'amountCents'>;

/**
 * What a guest has to pay before he leaves; below 0 it goes back to him. A forgotten check-in has opened no bill yet,
 * and some towns' tax is collected apart from it: what has no line of its own is taken from the stay. `isEarly`: he
 * leaves before his last day.
 */
export function departureSums(stay: HotelStay, charges: readonly Charge[], isEarly = false) {
  const linesOf = (type: ChargeType) => charges.filter(({ chargeType }) => chargeType === type);
  const priceCents = stay.totalAmountCents ?? 0;
  // Some hotels post the room night by night, and a late check-out is a line of the same type.
  const postedCents = sumAmountCents(linesOf('ROOM_RATE'));
  const missingCents = Math.max(0, priceCents - postedCents);
  // The nights that he doesn't stay are never posted.
  const roomCents = isEarly && postedCents > 0 ? 0 : missingCents;
  const taxCents = linesOf('TASSA_SOGGIORNO').length > 0 ? 0 : (stay.tassaSoggiornoCents ?? 0);
  const chargesCents = sumAmountCents(charges);
  const paidCents = stay.paidAmountCents ?? 0;
  const balanceCents = chargesCents + roomCents + taxCents - paidCents;
  // Before the whole room is on the bill nobody can tell that too much was paid.
  const isRoomOnBill = priceCents > 0 && missingCents === 0;
  return {
    chargesCents,
    roomCents,
    taxCents,
    paidCents,
    balanceCents: isRoomOnBill ? balanceCents : Math.max(0, balanceCents),
    /** He is asked for nights that he doesn't stay, too. */
    hasNightsAhead: isEarly && priceCents > 0 && postedCents + roomCents >= priceCents,
  };
}

/** The balance of the bill's own lines. What isn't on the bill, but was paid online too, is no money to give back. */
export function billBalanceCents(stay: HotelStay, charges: readonly Charge[]): number {
  const dueCents = stayBalanceCents(sumAmountCents(charges), stay.paidAmountCents ?? 0);
  return dueCents || Math.min(0, departureSums(stay, charges).balanceCents);
}
