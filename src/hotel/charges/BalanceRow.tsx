import { displayEuroCents } from '../../core/text/money';

interface BalanceRowProps {
  /** Below 0 it is money to give back. */
  cents: number;
  /** The guest has left, and what he paid at the desk isn't recorded. */
  isClosed?: boolean;
  className?: string;
}

/** The last line of a bill: what to collect from the guest, or to give back to him. */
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
