import { displayEuroCents } from '../../core/text/money';

interface PayBadge {
  state: 'unpaid' | 'partial' | 'paid';
  label: string;
}

/** Returns what the guest still has to pay, and never less than 0. */
export const stayBalanceCents = (totalCents: number, paidCents: number) =>
  Math.max(0, totalCents - paidCents);

/** For a bill that is lower than the amount paid online. */
export const overpaidBadge = (paidCents: number, excessCents: number): PayBadge => ({
  state: 'partial',
  label: `Pagato online ${displayEuroCents(paidCents)} · da rimborsare ${displayEuroCents(excessCents)}`,
});

/** Shows what was paid online, and the balance if the total is known. */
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
  const balanceCents = stayBalanceCents(totalCents, paidCents);
  if (balanceCents === 0) return { state: 'paid', label: '✓ Saldato online' };
  const balance = `saldo ${displayEuroCents(balanceCents)}`;
  if (depositCents >= paidCents) return { state: 'partial', label: `Acconto online ${paid} · ${balance}` };
  const deposit = depositCents > 0 ? ` · di cui acconto ${displayEuroCents(depositCents)}` : '';
  return { state: 'partial', label: `Pagato online ${paid}${deposit} · ${balance}` };
}
