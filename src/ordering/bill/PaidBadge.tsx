import type { ReactNode } from 'react';
import { paidLabel } from './postPaymentModel';
import type { usePostPayment } from './usePostPayment';

export interface FarewellProps {
  payment: ReturnType<typeof usePostPayment>;
  venue: { name?: string; slug: string };
  /** The email address that the guest entered for the receipt when paying. */
  email: string;
  /** The link to the venue's reviews. */
  review: ReactNode;
}

export const farewellTitle = ({ marker }: FarewellProps['payment']) =>
  marker?.withOrder ? '🎉 Ordine ricevuto' : '🎉 Il tuo pasto è terminato';

/** Shows "✓ Conto pagato" where guests look first. */
export function PaidBadge({ payment, venue }: Pick<FarewellProps, 'payment' | 'venue'>) {
  const { status, marker } = payment;
  // The bill may include earlier orders that staff have already collected.
  const newOrderId = marker?.withOrder ? marker.orderIds?.at(-1) : undefined;
  const mode = status?.sessionMode ?? marker?.mode ?? 'NORMAL';
  return (
    <div className="farewell">
      {venue.name && <p className="soft">{venue.name}</p>}
      <p className="farewell__paid">✓ {paidLabel(mode, status?.coverCount || marker?.coverCount || 1)}</p>
      {newOrderId && <p>Ordine #{newOrderId}</p>}
    </div>
  );
}
