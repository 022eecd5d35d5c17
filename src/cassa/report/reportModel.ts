import { asArray } from '../../core/text/values';
import { businessVerticalFlags, joinItalianList } from '../../venue/businessVerticals';

/** The cash desk's takings for a period, as computed by the server. All amounts are in cents. */

export interface MethodTakings {
  method: string;
  count: number;
  grossCents: number;
  tipCents: number;
  platformFeeCents: number;
  estimatedStripeFeeCents: number;
  netCents: number;
}

export interface VatTakings {
  rate: number;
  grossCents: number;
  baseCents: number;
  vatCents: number;
}

export interface DayTakings {
  date: string;
  grossCents: number;
  count: number;
}

interface ReceiptError {
  paymentRequestId: number;
  orderId: number | null;
  errorMessage: string | null;
  createdAt: string;
}

export interface CassaReport {
  /** `grossCents` excludes tips. `netCents` is an estimate, after refunds. */
  totals: { grossCents: number; tipCents: number; netCents: number; count: number };
  refunded: { count: number; grossCents: number };
  methods: MethodTakings[];
  receipts: {
    issued: number;
    failed: number;
    pending: number;
    cancelled: number;
    recentErrors: ReceiptError[];
  };
  vat: VatTakings[];
  pending: { count: number; grossCents: number };
  cancelled: { count: number };
  daily: DayTakings[];
}

export const tidyReport = (sent: CassaReport): CassaReport => ({
  ...sent,
  refunded: { count: sent.refunded?.count ?? 0, grossCents: sent.refunded?.grossCents ?? 0 },
  methods: asArray(sent.methods),
  receipts: {
    ...sent.receipts,
    cancelled: sent.receipts.cancelled ?? 0,
    recentErrors: asArray(sent.receipts.recentErrors),
  },
  vat: asArray(sent.vat),
  daily: asArray(sent.daily),
});

const METHODS: Partial<Record<string, { icon: string; label: string }>> = {
  STRIPE: { icon: '💳', label: 'Carta (Stripe)' },
  TABLE: { icon: '📱', label: 'Tavolo' },
  CASHIER: { icon: '🏪', label: 'Cassa' },
};

export const methodLabel = (method: string) => METHODS[method]?.label ?? method;
export const methodTitle = (method: string) => `${METHODS[method]?.icon ?? '•'} ${methodLabel(method)}`;

export const hasFees = ({ method, platformFeeCents, estimatedStripeFeeCents }: MethodTakings) =>
  method === 'STRIPE' && (platformFeeCents > 0 || estimatedStripeFeeCents > 0);

/** Says which takings the report leaves out, because owners would expect to find all of them. */
export function notCounted(categories: readonly unknown[] | null | undefined): string {
  const { hotel, balneazione } = businessVerticalFlags(categories);
  const places = [
    hotel && 'alla reception',
    balneazione && 'in spiaggia',
    'solo con il registratore di cassa',
  ];
  return `Non comprende ciò che incassi ${joinItalianList(places.filter((place) => place !== false))}.`;
}

/** Returns a percentage. Days without takings keep a short bar, so that they stay visible. */
export const barWidth = (cents: number, highestCents: number) =>
  highestCents > 0 ? Math.max(3, (cents / highestCents) * 100) : 3;
