import {
  byNumber,
  formatCentsOrDash,
  rowKeyOf,
  UNNAMED_ROW_LABEL,
  type BeachUmbrella,
} from '../../beach/beachModel';
import { byListedName, type Names } from '../../beach/plan/planModel';
import {
  beachReservationOverdue,
  reservationCoversDate,
  toConfirmLabel,
  umbrellaReservations,
  type BeachReservation,
} from '../../beach/reservations/beachReservationsModel';
import { groupBy } from '../../core/text/values';
import type { MobileTileTone } from '../MobileTile';

/** How each umbrella stands today. */

const shown = (tone: MobileTileTone, state: string, reservation?: BeachReservation) => ({
  tone,
  state,
  reservation: reservation ?? null,
  reservationPending: reservation?.status === 'PENDING',
});

/** A booking that waits for an answer comes before everything else. A free umbrella tells of its next booking. */
export function umbrellaState(
  umbrella: BeachUmbrella,
  reservations: readonly BeachReservation[],
  today: string,
) {
  const own = umbrellaReservations(umbrella.id, reservations);
  const pending = own.filter(({ status }) => status === 'PENDING');
  const late = pending.find((booking) => beachReservationOverdue(booking, today));
  if (late) return shown('late', 'in ritardo', late);
  const waiting = pending.find((booking) => reservationCoversDate(booking, today));
  if (waiting) return shown('ready', 'da confermare', waiting);
  if (umbrella.status === 'ABBONATO') return shown('selected', 'abbonato');
  if (umbrella.rentedToName || umbrella.status === 'OCCUPATO') return shown('other', 'occupato');
  const booked = own.find(
    (booking) => booking.status === 'CONFIRMED' && reservationCoversDate(booking, today),
  );
  if (booked || umbrella.status === 'PRENOTATO') return shown('other', 'prenotato', booked);
  const [next] = own
    .filter(({ reservationDate }) => reservationDate > today)
    .toSorted((left, right) => left.reservationDate.localeCompare(right.reservationDate));
  return shown('neutral', 'libero', next);
}

export const buildUmbrellaTiles = (
  umbrellas: readonly BeachUmbrella[],
  reservations: readonly BeachReservation[],
  today: string,
) =>
  umbrellas
    .filter(({ active }) => active)
    .toSorted(byNumber)
    .map((umbrella) => ({
      umbrellaId: umbrella.id,
      number: umbrella.number,
      rowLabel: rowKeyOf(umbrella),
      value: formatCentsOrDash(umbrella.priceCents),
      umbrella,
      ...umbrellaState(umbrella, reservations, today),
    }));

export type UmbrellaTile = ReturnType<typeof buildUmbrellaTiles>[number];

export function groupUmbrellaTilesByRow(tiles: readonly UmbrellaTile[], rows: Names) {
  const byRow = byListedName(rows);
  const unnamed = (label: string) => Number(label === UNNAMED_ROW_LABEL);
  return [...groupBy(tiles, ({ rowLabel }) => rowLabel)].toSorted(
    ([left], [right]) => unnamed(left) - unnamed(right) || byRow(left, right),
  );
}

export function umbrellaMapSummary(tiles: readonly UmbrellaTile[]): string {
  if (tiles.length === 0) return 'Nessun ombrellone configurato';
  const taken = tiles.filter(({ tone }) => tone !== 'neutral');
  const pending = taken.filter(({ reservationPending }) => reservationPending).length;
  if (pending > 0) return toConfirmLabel(pending);
  return taken.length === 0 ? 'Tutti gli ombrelloni liberi' : `${taken.length} occupati su ${tiles.length}`;
}
