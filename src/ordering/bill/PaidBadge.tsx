import type { ReactNode } from 'react';
import { paidLabel } from './postPaymentModel';
import type { usePostPayment } from './usePostPayment';

export interface FarewellProps {
  payment: ReturnType<typeof usePostPayment>;
  venue: { name?: string; slug: string };
  /** Where the guest wanted his receipt when he paid. */
  email: string;
  /** The way to the venue's reviews. */
  review: ReactNode;
}

export const farewellTitle = ({ marker }: FarewellProps['payment']) =>
  marker?.withOrder ? '🎉 Ordine ricevuto' : '🎉 Il tuo pasto è terminato';

/** "✓ Conto pagato", where the guest looks first. */
export function PaidBadge({ payment, venue }: Pick<FarewellProps, 'payment' | 'venue'>) {
  const { status, marker } = payment;
  const mode = status?.sessionMode ?? marker?.mode ?? 'NORMAL';
  return (
    <div className="farewell">
      {venue.name && <p className="soft">{venue.name}</p>}
      <p className="farewell__paid">✓ {paidLabel(mode, status?.coverCount || marker?.coverCount || 1)}</p>
    </div>
  );
}
