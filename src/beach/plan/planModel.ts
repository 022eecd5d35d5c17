import { groupBy } from '../../core/text/values';
import { byNumber, rowKeyOf, type SeaSide } from '../beachModel';

/** The fields of an umbrella that the plan needs. */
export interface PlanUmbrella {
  id: number;
  number: number;
  rowLabel?: string | null;
  sector?: string | null;
  posX?: number | null;
  posY?: number | null;
}

export interface Position {
  x: number;
  y: number;
}

export type Names = readonly { name: string }[];

export const positionOf = ({ posX, posY }: PlanUmbrella): Position | null =>
  typeof posX === 'number' && typeof posY === 'number' ? { x: posX, y: posY } : null;

const natural = new Intl.Collator('it', { numeric: true, sensitivity: 'base' });

/** Compares names: listed ones come first, in the list's order, then the others in natural order (A2 before A10). */
export function byListedName(listed: Names) {
  const place = (name: string) => {
    const index = listed.findIndex((entry) => entry.name === name);
    return index < 0 ? listed.length : index;
  };
  return (left: string, right: string) => place(left) - place(right) || natural.compare(left, right);
}

/** Groups the umbrellas by sector and row, from the top of the plan to the bottom. */
export function planSections<Umbrella extends PlanUmbrella>(
  umbrellas: readonly Umbrella[],
  { rows = [], sectors = [], seaSide }: { rows?: Names; sectors?: Names; seaSide?: SeaSide },
) {
  const [bySector, byRow] = [byListedName(sectors), byListedName(rows)];
  const facingSea = <Item>(items: Item[]) => (seaSide === 'BOTTOM' ? items.toReversed() : items);
  const groups = [...groupBy(umbrellas, ({ sector }) => sector?.trim() ?? '')];
  const isTitled = groups.some(([sector]) => sector);
  groups.sort(([left], [right]) => Number(!left) - Number(!right) || bySector(left, right));

  return facingSea(groups).map(([sector, members]) => ({
    sector,
    title: isTitled ? sector || '(senza settore)' : undefined,
    rows: facingSea([...groupBy(members, rowKeyOf)].toSorted(([left], [right]) => byRow(left, right))).map(
      ([label, cells]) => ({ label, umbrellas: cells.toSorted(byNumber) }),
    ),
  }));
}
