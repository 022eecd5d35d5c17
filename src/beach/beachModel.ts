import { displayEuroCents } from '../core/text/money';
import { joinWithDots } from '../core/text/values';

/** The beach as the server stores it: umbrellas, their rows and sectors, and rentals. */

export const UMBRELLA_STATUSES = ['LIBERO', 'OCCUPATO', 'PRENOTATO', 'ABBONATO'] as const;
export type BeachUmbrellaStatus = (typeof UMBRELLA_STATUSES)[number];

export const SEA_SIDES = ['TOP', 'BOTTOM', 'LEFT', 'RIGHT'] as const;
export type SeaSide = (typeof SEA_SIDES)[number];
export type BeachLayoutMode = 'FLOW' | 'CANVAS';

export interface BeachUmbrella {
  id: number;
  number: number;
  /** Umbrellas refer to rows and sectors by name. The name stays valid even if the layout no longer lists it. */
  rowLabel: string;
  sector?: string | null;
  lettiniCount?: number | null;
  /** The price per day. */
  priceCents?: number | null;
  status: BeachUmbrellaStatus;
  active: boolean;
  /** The umbrella's centre on the canvas, as fractions of the canvas's width and height. */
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
  /** The first row is the one nearest the sea. */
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
  /** The price for the whole period. */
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

/** True unless the rental was cancelled, even long after its last day. Servers send one field or the other. */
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

/** Returns "Ombrellone 17 · Fila B". */
export const umbrellaPlace = ({ umbrellaId, umbrellaNumber, umbrellaRowLabel }: AtUmbrella) =>
  joinWithDots(
    `Ombrellone ${umbrellaNumber ?? umbrellaId ?? '—'}`,
    umbrellaRowLabel && `Fila ${umbrellaRowLabel}`,
  );
