import { displayEuroCents } from '../core/text/money';
import { joinWithDots } from '../core/text/values';

/** The beach as the server describes it: umbrellas in rows and sectors, and who rents them. */

export const UMBRELLA_STATUSES = ['LIBERO', 'OCCUPATO', 'PRENOTATO', 'ABBONATO'] as const;
export type BeachUmbrellaStatus = (typeof UMBRELLA_STATUSES)[number];

export const SEA_SIDES = ['TOP', 'BOTTOM', 'LEFT', 'RIGHT'] as const;
export type SeaSide = (typeof SEA_SIDES)[number];
export type BeachLayoutMode = 'FLOW' | 'CANVAS';

export interface BeachUmbrella {
  id: number;
  number: number;
  /** Rows and sectors are referred to by name, which stays valid when the layout no longer lists it. */
  rowLabel: string;
  sector?: string | null;
  lettiniCount?: number | null;
  /** For one day. */
  priceCents?: number | null;
  status: BeachUmbrellaStatus;
  active: boolean;
  /** The centre on the free canvas, as fractions of its width and height. */
  posX?: number | null;
  posY?: number | null;
  rentedToName?: string | null;
  rentedUntil?: string | null;
  rentalDaysRemaining?: number | null;
}

export interface BeachRow {
  id: number;
  name: string;
}
export type BeachSector = BeachRow;

export interface BeachLayout {
  sectors: BeachSector[];
  /** The first is the one at the sea. */
  rows: BeachRow[];
  seaSide: SeaSide;
  layoutMode: BeachLayoutMode;
}

export interface BeachRental {
  id: number;
  umbrellaId: number;
  umbrellaNumber?: number | null;
  renterName: string;
  renterEmail: string;
  renterPhone: string;
  startDate: string;
  endDate: string;
  /** For the whole period. */
  priceCents?: number | null;
  notes: string;
  status?: string;
  active?: boolean;
  daysRemaining?: number | null;
  customerUserId?: number | null;
}

export const UNNAMED_ROW_LABEL = '—';

export const tidyUmbrella = (umbrella: BeachUmbrella): BeachUmbrella => ({
  ...umbrella,
  rowLabel: umbrella.rowLabel ?? '',
  status: umbrella.status ?? 'LIBERO',
  active: umbrella.active !== false,
});

export const tidyLayout = (layout: Partial<BeachLayout>): BeachLayout => ({
  sectors: layout.sectors ?? [],
  rows: layout.rows ?? [],
  seaSide: layout.seaSide ?? 'TOP',
  layoutMode: layout.layoutMode === 'CANVAS' ? 'CANVAS' : 'FLOW',
});

/** Servers tell a rental that was not cancelled by either field, also long after its last day. */
export const isKeptRental = ({ status, active }: Pick<BeachRental, 'status' | 'active'>) =>
  status === 'ACTIVE' || active === true;

export const isRunningRental = (rental: BeachRental, today: string) =>
  isKeptRental(rental) && today <= rental.endDate;

export const rowKeyOf = ({ rowLabel }: { rowLabel?: string | null }) => rowLabel?.trim() || UNNAMED_ROW_LABEL;

export const byNumber = (left: { number: number }, right: { number: number }) => left.number - right.number;

export const formatCentsOrDash = (cents: number | null | undefined) =>
  typeof cents === 'number' ? displayEuroCents(cents) : '—';

export interface AtUmbrella {
  umbrellaId?: number | null;
  umbrellaNumber?: number | null;
  umbrellaRowLabel?: string | null;
}

/** "Ombrellone 17 · Fila B" */
export const umbrellaPlace = ({ umbrellaId, umbrellaNumber, umbrellaRowLabel }: AtUmbrella) =>
  joinWithDots(
    `Ombrellone ${umbrellaNumber ?? umbrellaId ?? '—'}`,
    umbrellaRowLabel && `Fila ${umbrellaRowLabel}`,
  );
