import { displayEuroCents } from '../../core/text/money';

interface PayBadge {
  state: 'unpaid' | 'partial' | 'paid';
  label: string;
}

export const stayBalanceCents = (totalCents: number, paidCents: number) =>
  Math.max(0, totalCents - paidCents);

/** What was paid online and what is left. While the total is unknown it names no balance. */
export function hotelPayBadge(
  paidCents: number,
  depositCents: number,
  totalCents: number,
  isTotalKnown: boolean,
): PayBadge {
  const paid = displayEuroCents(paidCents);
  if (paidCents <= 0)
    return {
      state: 'unpaid',
      label: `Da saldare ${isTotalKnown ? `${displayEuroCents(totalCents)} ` : ''}sul posto`,
    };
  if (!isTotalKnown) return { state: 'paid', label: `✓ Pagato online ${paid}` };
  if (totalCents <= paidCents) return { state: 'paid', label: '✓ Saldato online' };

  const balance = `saldo ${displayEuroCents(totalCents - paidCents)}`;
  if (depositCents >= paidCents) return { state: 'partial', label: `Acconto online ${paid} · ${balance}` };
  const deposit = depositCents > 0 ? ` · di cui acconto ${displayEuroCents(depositCents)}` : '';
  return { state: 'partial', label: `Pagato online ${paid}${deposit} · ${balance}` };
}
