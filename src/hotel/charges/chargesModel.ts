import type { HotelStay } from '../stays/staysModel';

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

export interface StayChargesTotal {
  /** The deposit. It is part of what was paid online, never taken off a second time. */
  caparraCents?: number | null;
}

export const isRemovableChargeType = (type: ChargeType) => type !== 'ROOM_RATE' && type !== 'TASSA_SOGGIORNO';

export const sumAmountCents = (charges: readonly Pick<HotelCharge, 'amountCents'>[]) =>
  charges.reduce((sum, { amountCents }) => sum + amountCents, 0);

type Charge = Pick<HotelCharge, 'chargeType' | 'amountCents'>;

/**
 * What a guest has to pay before he leaves. A forgotten check-in has opened no bill yet, and some towns' tax is
 * collected apart from it: what has no line of its own is taken from the stay.
 */
export function departureSums(stay: HotelStay, charges: readonly Charge[]) {
  const unlessListed = (type: ChargeType, cents?: number | null) =>
    charges.some(({ chargeType }) => chargeType === type) ? 0 : (cents ?? 0);
  const roomCents = unlessListed('ROOM_RATE', stay.totalAmountCents);
  const openTaxCents = (stay.tassaSoggiornoCents ?? 0) - (stay.tassaSoggiornoIncassataOnlineCents ?? 0);
  const taxCents = unlessListed('TASSA_SOGGIORNO', Math.max(0, openTaxCents));
  const chargesCents = sumAmountCents(charges);
  const paidCents = stay.paidAmountCents ?? 0;
  return {
    chargesCents,
    roomCents,
    taxCents,
    paidCents,
    balanceCents: Math.max(0, chargesCents + roomCents + taxCents - paidCents),
  };
}
