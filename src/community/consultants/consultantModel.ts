import type { StaffSession } from '../../core/session/staffSession';
import { asArray } from '../../core/text/values';

/** Consultants bring venues to the platform, and earn a share of what these venues pay. */

export interface ConsultantAccount {
  companyName: string;
  email: string;
  totalRestaurants: number;
  activePayingRestaurants: number;
  /** The maximum amount, in euros. */
  estimatedMonthlyCommission: number;
  /** A fraction: 0.3 means 30 %. */
  commissionRate: number;
  restaurantSwitchEnabled: boolean;
}

export interface ConsultantRestaurant {
  id: number;
  name: string;
  slug: string;
  ownerEmail: string;
  lastPaymentAt: string | null;
  lastRenewalAt: string | null;
  /** True if the platform expects the venue to leave. */
  churnRisk: boolean;
  ordersThisMonth: number;
  dishCount: number;
  tableCount: number;
  /** The maximum amount per month, in euros. */
  estimatedCommission: number;
}

export interface CommissionSummary {
  totalEstimatedMonthly: number;
}

export type CommissionEventType = 'SIGNUP' | 'FIRST_PAYMENT' | 'RENEWAL';

/** The commission for one payment of a venue. */
export interface CommissionEvent {
  id: number;
  createdAt: string;
  restaurantId: number;
  restaurantName: string;
  eventType: CommissionEventType;
  /** The amount in euros. */
  amount: number;
  notes: string | null;
}

export const COMMISSION_TYPES: Record<string, { label: string; tone: string } | undefined> = {
  SIGNUP: { label: 'Registrazione', tone: 'violet' },
  FIRST_PAYMENT: { label: 'Primo pagamento', tone: 'success' },
  RENEWAL: { label: 'Rinnovo', tone: 'warning' },
};

/** A closed month, for which the consultant can write an invoice. */
export interface CommissionPeriod {
  id: number;
  year: number;
  month: number;
  totalTaxableCents: number;
  withholdingCents: number;
  netPayableCents: number;
  status: string;
  payable: boolean;
  missing: string | null;
  notes: string | null;
}

export interface ConsultantFiscalData {
  vatNumber: string;
  taxCode: string;
  countryCode: string;
  address: string;
  postalCode: string;
  city: string;
  province: string;
  taxRegime: '' | 'ORDINARIO' | 'FORFETTARIO';
  withholdingBasePct: 50 | 20 | null;
  withholdingDeclarationAt: string | null;
  /** Set by the server, and sent back unchanged. */
  withholdingDeclarationYear: number | null;
  iban: string;
  ibanHolder: string;
  billingSdiCode: string;
  billingPec: string;
  /** The data that is still missing before the platform can pay the consultant. */
  missing: string[] | null;
}

export interface ConsultantOnboardRequest {
  restaurantName: string;
  slug: string;
  vatNumber: string;
  ownerEmail: string;
  ownerFirstName: string;
  phone: string;
  address: string;
}

export interface ConsultantApplication {
  firstName: string;
  lastName: string;
  email: string;
  phone: string;
  vatNumber: string;
  companyName: string;
}

/**
 * True for a consultant who is outside a venue's panel, and has none of their own. Inside one, they count as its owner.
 * Every member may read the profile, so that permission alone doesn't mean that they work somewhere.
 */
export const hasNoPanel = (me: StaffSession | undefined) =>
  Boolean(me?.consultant) &&
  !me?.owner &&
  !asArray(me?.permissions).some((permission) => permission !== 'RESTAURANT_PROFILE_READ');

// ── Venues ──────────────────────────────────────────────────────────────────────────────────────────

export const RESTAURANT_SWITCH_SUSPENDED_NOTICE =
  'L’accesso diretto al pannello del locale è sospeso: stiamo completando il registro degli accessi e gli strumenti che il titolare deve avere per vederli e revocarli. I tuoi locali restano assegnati a te e le provvigioni non cambiano; per le modifiche al pannello, in questo periodo, serve il titolare.';

/** Requires exactly `true`: any other value keeps the panels closed. */
export const isRestaurantSwitchEnabled = (account: Pick<ConsultantAccount, 'restaurantSwitchEnabled'>) =>
  account.restaurantSwitchEnabled === true;

/** Sorts venues by their estimated commission. Equal ones keep the server's order. */
export const byEstimate = (venues: readonly ConsultantRestaurant[], direction: 'asc' | 'desc') =>
  venues.toSorted((a, b) => (a.estimatedCommission - b.estimatedCommission) * (direction === 'asc' ? 1 : -1));

/** Turns typed or pasted text into a slug. Other characters are removed, not replaced. */
export const slugFromTyping = (typed: string) => typed.toLowerCase().replace(/[^a-z0-9-]/g, '');

/** Returns "43%", or a dash if there are no venues. */
export const payingShare = (account: ConsultantAccount) =>
  account.totalRestaurants > 0
    ? `${Math.round((account.activePayingRestaurants / account.totalRestaurants) * 100)}%`
    : '—';

// ── Amounts, such as "€1.234,50" ────────────────────────────────────────────────────────────────────

const NOT_KNOWN = '—';

function euros(amount: unknown, decimals: number): string {
  if (typeof amount !== 'number' || !Number.isFinite(amount)) return NOT_KNOWN;
  const [whole = '', cents] = Math.abs(amount).toFixed(decimals).split('.');
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, '.');
  return `${amount < 0 ? '-' : ''}€${grouped}${cents ? `,${cents}` : ''}`;
}

export const wholeEuros = (amount: unknown) => euros(amount, 0);
export const eurosWithCents = (amount: unknown) => euros(amount, 2);
export const centsAsEuros = (cents: unknown) => euros(typeof cents === 'number' ? cents / 100 : cents, 2);

/** Returns "13%" for 0.125. */
export const ratePercent = (fraction: number) =>
  Number.isFinite(fraction) ? `${Math.round(fraction * 100)}%` : NOT_KNOWN;

// ── Commissions ─────────────────────────────────────────────────────────────────────────────────────

/** Adds up cents, to avoid rounding errors. */
export const accruedTotal = (events: readonly CommissionEvent[]) =>
  events.reduce((cents, { amount }) => cents + Math.round(amount * 100), 0) / 100;

const FIRST_YEAR = 2024;

/** Returns the years that can be exported, up to the current one. */
export const exportYears = (thisYear: number) =>
  Array.from({ length: Math.max(1, thisYear - FIRST_YEAR + 1) }, (_, index) => FIRST_YEAR + index);

const MONTHS =
  'gennaio febbraio marzo aprile maggio giugno luglio agosto settembre ottobre novembre dicembre'.split(' ');

/** Returns "marzo 2026". */
export const periodName = ({ month, year }: Pick<CommissionPeriod, 'month' | 'year'>) =>
  `${MONTHS[month - 1] ?? ''} ${year}`.trim();

// ── Tax data ────────────────────────────────────────────────────────────────────────────────────────

export const FISCAL_DATA_DEFAULTS: ConsultantFiscalData = {
  vatNumber: '',
  taxCode: '',
  countryCode: 'IT',
  address: '',
  postalCode: '',
  city: '',
  province: '',
  taxRegime: '',
  withholdingBasePct: null,
  withholdingDeclarationAt: null,
  withholdingDeclarationYear: null,
  iban: '',
  ibanHolder: '',
  billingSdiCode: '',
  billingPec: '',
  missing: null,
};

/** Fills in defaults, because the server omits unknown values, or sends null. */
export function readFiscalData(answer: Partial<ConsultantFiscalData>): ConsultantFiscalData {
  const known = Object.entries(answer).filter(([, value]) => value !== null && value !== undefined);
  return { ...FISCAL_DATA_DEFAULTS, ...Object.fromEntries(known) };
}
