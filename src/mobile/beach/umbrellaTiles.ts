/*
 * Turns umbrellas and their state for the day into tiles, groups the tiles by row and sums them up
 * in one line. The grouping and the summary both work on the built tiles, so they agree with what
 * the map shows.
 */
import {
  byNumber,
  formatCentsOrDash,
  rowKeyOf,
  UNNAMED_ROW_LABEL,
  type BeachUmbrella,
} from '../../beach/beachModel';
import { byListedName, type Names } from '../../beach/plan/planModel';
import { toConfirmLabel } from '../../beach/reservations/beachReservationsModel';
import { UMBRELLA_DAY_LABELS, type UmbrellaDay, type UmbrellaDayState } from '../../beach/umbrellaDay';
import { groupBy } from '../../core/text/values';
import type { MobileTileTone } from '../MobileTile';

/** The tiles of the phone's beach map, which show each umbrella as it is today. */

const TONES: Record<UmbrellaDayState, MobileTileTone> = {
  IN_RITARDO: 'late',
  DA_CONFERMARE: 'ready',
  ABBONATO: 'selected',
  OCCUPATO: 'other',
  PRENOTATO: 'other',
  LIBERO: 'neutral',
};

export const buildUmbrellaTiles = (
  umbrellas: readonly BeachUmbrella[],
  days: ReadonlyMap<number, UmbrellaDay>,
) =>
  umbrellas
    .filter(({ active }) => active)
    .toSorted(byNumber)
    .map((umbrella) => {
      // An umbrella without an entry for the day falls back to its own status and to a null
      // booking.
      const { state, reservation = null } = days.get(umbrella.id) ?? { state: umbrella.status };
      return {
        umbrellaId: umbrella.id,
        number: umbrella.number,
        rowLabel: rowKeyOf(umbrella),
        value: formatCentsOrDash(umbrella.priceCents),
        umbrella,
        dayState: state,
        tone: TONES[state],
        state: UMBRELLA_DAY_LABELS[state].toLowerCase(),
        reservation,
        reservationPending: reservation?.status === 'PENDING',
      };
    });

/**
 * Derived from the builder, so a field added there reaches the sheet and the map without a second
 * declaration.
 */
export type UmbrellaTile = ReturnType<typeof buildUmbrellaTiles>[number];

/**
 * The unnamed row goes last. Against a named row the subtraction gives 1 or -1 and settles the
 * order; between two named rows it gives 0, and the listed order decides.
 */
export function groupUmbrellaTilesByRow(tiles: readonly UmbrellaTile[], rows: Names) {
  const byRow = byListedName(rows);
  const unnamed = (label: string) => Number(label === UNNAMED_ROW_LABEL);
  return [...groupBy(tiles, ({ rowLabel }) => rowLabel)].toSorted(
    ([left], [right]) => unnamed(left) - unnamed(right) || byRow(left, right),
  );
}

/**
 * Bookings to confirm take precedence over the occupancy count. With 20 tiles, 5 of them taken and
 * 2 of those pending, the line is about the 2; with none pending it reads "5 occupati su 20". A
 * pending booking on an umbrella that is free today isn't counted.
 */
export function umbrellaMapSummary(tiles: readonly UmbrellaTile[]): string {
  if (tiles.length === 0) return 'Nessun ombrellone configurato';
  const taken = tiles.filter(({ dayState }) => dayState !== 'LIBERO');
  const pending = taken.filter(({ reservationPending }) => reservationPending).length;
  if (pending > 0) return toConfirmLabel(pending);
  return taken.length === 0 ? 'Tutti gli ombrelloni liberi' : `${taken.length} occupati su ${tiles.length}`;
}
