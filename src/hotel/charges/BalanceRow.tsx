import { displayEuroCents } from '../../core/text/money';

interface BalanceRowProps {
  /** Negative if the guest gets money back. */
  cents: number;
  /** True after check-out. Payments at reception aren't recorded. */
  isClosed?: boolean;
  className?: string;
}

/** The last line of a bill: the amount to collect from the guest, or to refund. */
export function BalanceRow({ cents, isClosed = false, className }: BalanceRowProps) {
  const name = cents < 0 ? 'Da rimborsare' : 'Saldo';
  const label = isClosed ? `${name} alla partenza` : cents > 0 ? 'Saldo da incassare' : name;
  const state = cents === 0 ? 'settled' : 'due';
  return (
    <>
      <dt className={className}>{label}</dt>
      <dd className={className} data-balance={isClosed ? undefined : state}>
        {displayEuroCents(Math.abs(cents))}
      </dd>
    </>
  );
}
